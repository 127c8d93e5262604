namespace Game.City;

/// <summary>Asks for confirmation before gems are spent to finish something at once, or before rare equipment is used up.</summary>
public sealed class DialogCityConfirm : CityDialog
{
    /// <summary>The rarities that need a warning, highest first.</summary>
    static readonly int[] Rare = [5, 4, 3, 2];

    DialogColumn column = null!;
    GelButton yesButton = null!, noButton = null!;
    Action? yesAction;

    protected override void Build()
    {
        base.Build();
        var panel = AddClosablePanel();
        noButton = panel.AddButton("ButtonNo", Role.Secondary, Localize("Common_btn_no"));
        yesButton = panel.AddButton("ButtonYes", Role.Primary, Localize("Common_btn_yes"));
        yesButton.IgnoreHastyClicks();
        column = AddColumn(inset: 70);
    }

    protected override void Init()
    {
        noButton.OnClickExt(_ => CloseDialog(), UiSound.Cancel);
        yesButton.OnClickExt(_ => Answer(yesAction), UiSound.Select);
    }

    /// <param name="msg">The text id of the work that is finished.</param>
    /// <param name="isEnough">Whether the player has the resources. If not, the price in gems includes them.</param>
    public void Set(int num, string msg, bool isEnough, Action onYes)
    {
        yesAction = onYes;
        column.AddText("Content1", Styles.Title, Localize(Words.FinishForGemsQuestion, CommonFunc.ConvertNumber(num), Localize(msg)));
        var note = column.AddRow("Content2", 132);
        note.AddSketch(new Tray());
        note.Add("Icon").At(62, 66, 90, 90).AddSketch(isEnough ? Symbols.Clock : Symbols.Gem);
        string text = isEnough ? Localize(Words.GemsPayForTime) : Localize(Words.GemsPayForResources, Localize(msg));
        note.Add("Text").FromTop(120, 10, note.Size.X - 140, 112).AddLabel(Styles.Body.Left(), text).Wraps = true;
    }

    /// <param name="rarities">The rarity of each piece that would be used up.</param>
    public void Set(IReadOnlyCollection<int> rarities, Action onYes)
    {
        yesAction = onYes;
        yesButton.Role = Role.Danger;
        column.AddText("Content1", Styles.Large, Localize(Words.UseUpRareGearQuestion));
        column.AddText("Legend", Styles.Body, Localize("Label_stars_and_pieces"));
        foreach (int rarity in Rare.Where(rarities.Contains))
        {
            var note = column.AddRow("Note", 84).Add("Tray").At(column.Node.Size.X / 2, 42, 380, 84);
            note.AddSketch(new Tray());
            note.Add("Star").At(110, 41, 64, 64).AddSketch(Symbols.Star);
            note.Add("Num").FromTop(160, 0, 200, 84).AddLabel(Styles.Title.Left(), $"{rarity}×{rarities.Count(other => other == rarity)}");
        }
    }
}
