/*
 * Builds the dialog's layout and fills its texts. Build makes the head and the heading with the
 * lock, but no rows for the values; ShowSpecs adds those when it first gets specs. ShowWords is
 * called from Set, as its texts depend on the kind alone, while ShowSpecs is called from Refresh
 * and follows the level shown.
 */
using Tavix.Language;

namespace Game.City;

partial class DialogCityEquipInfo
{
    const float TextLeft = 270, SpecHeight = 98;

    readonly List<Label> specValues = [];
    DialogPanel panel = null!;
    DialogColumn column = null!;
    EquipInfoView equipInfoView = null!;
    Label description = null!, getInfo = null!, statusText = null!;
    IconButton lockButton = null!;
    GelButton maxButton = null!;

    protected override void Build()
    {
        base.Build();
        panel = AddClosablePanel();
        maxButton = panel.AddButton("ButtonMax", Role.Secondary);
        column = AddColumn(inset: 70);
        var head = column.AddRow("Head", 264);
        float width = head.Size.X;
        equipInfoView = head.Add("Tile").FromTop(6, 12, GearTile.Width, GearTile.Height).Add<EquipInfoView>();
        // The tile only shows the piece here; a tap on it would otherwise open a further dialog
        // with details.
        equipInfoView.Node.Interactable = false;
        description = head.Add("Description").FromTop(TextLeft, 0, width - TextLeft, 166).AddLabel(Styles.Body.Left() with { LineHeight = 1.25f });
        getInfo = head.Add("Source").FromTop(TextLeft, 170, width - TextLeft, 94).AddLabel(Styles.SoftSmall.Left());
        description.Wraps = getInfo.Wraps = true;

        var heading = column.AddRow("Heading", Look.Touch);
        statusText = heading.Add("Status").FromTop(14, 0, width - 130, Look.Touch).AddLabel(Styles.Large.Left());
        lockButton = IconButton.Make(heading, "ButtonLock", Role.Tool, Symbols.Padlock);
        lockButton.Node.At(width - 54, Look.Touch / 2, Look.Touch, Look.Touch);
    }

    void ShowWords(EquipmentTableRecord kind)
    {
        panel.Title = Localize(kind.NameId);
        description.Text = Localize(kind.DescId);
        getInfo.Text = Localize(kind.GetInfoTextId);
    }

    void ShowSpecs(EquipSpec[] specs)
    {
        // Adds rows only for specs that have none yet: a first call with 3 specs adds 3, a second
        // with 3 adds none. Symbol and name are set just once, so later calls must give the specs
        // in the same order. Skip receives the count before the loop starts, so adding to
        // specValues inside it does not shift the start.
        foreach (var spec in specs.Skip(specValues.Count))
        {
            var line = column.AddRow("Spec", SpecHeight);
            line.AddSketch(new Tray());
            line.Add("Symbol").At(62, SpecHeight / 2, 54, 54).AddSketch(spec.Symbol);
            line.Add("Name").FromTop(120, 0, 260, SpecHeight).AddLabel(Styles.Large.Left(), spec.Status.Description());
            specValues.Add(line.Add("Value").FromTop(380, 0, line.Size.X - 420, SpecHeight).AddLabel(Styles.Large.Right() with { Color = Look.Good }));
        }
        foreach (var (value, spec) in specValues.Zip(specs)) value.Text = $"▲{spec.Percent}" + (isMax ? $" ({Localize(Words.Max)})" : "");
    }
}
