/*
 * Builds and sizes the dialog in two steps. Build adds the panel and the close button that Init
 * wires, while UpdateLayout, called from Setup, adds what depends on the quest: the condition
 * rows, a shelf of finds, and a shelf for the first win if it has items. Positions run downwards,
 * each part starting below the height of the one before, and the panel is fitted to their sum.
 * Both shelves come from AddShelf, whose rows report clicks to OnClick.
 */
using Game.Battle.Results;
using Game.Item;

namespace Game.Quest;

partial class DialogStageClearCondition
{
    const float Left = 70, Inner = DialogPanel.Width - 2 * Left, Top = 88;
    const float ConditionStep = ConditionRow.Height + Look.Gap, HeadingHeight = 68, ShelfInset = 16, ShelfRow = 144;

    DialogPanel panel = null!;
    GelButton btnClose = null!;

    protected override void Build()
    {
        base.Build();
        panel = AddPanel();
        panel.Title = Localize("Label_quest_stars");
        btnClose = panel.AddButton("ButtonClose", Role.Secondary, Localize("Label_close"));
    }

    void UpdateLayout((string Text, bool IsWon)[] conditions, List<ObjData> drops, List<ObjData> firstItems)
    {
        if (conditions.Length == 0) panel.Title = Localize("Label_ranking_rewards");
        // Without conditions above them, there is room for more rows of items.
        float dropsTop = Top + conditions.Length * ConditionStep, dropsHeight = GetShelfHeight(drops, maxRows: conditions.Length > 0 ? 2.5f : 4.5f);
        // A shelf takes 68 + 2 * 16, plus 144 per row, and counts at least one row, so an empty
        // list of finds still gets 244. Here two rows or more are cut to 1.5, which gives 316.
        // Without first items the height is 0 and no shelf is added.
        float firstTop = dropsTop + dropsHeight + Look.Gap, firstHeight = firstItems.Count > 0 ? GetShelfHeight(firstItems, maxRows: 1.5f) : 0;
        Fit(firstTop + firstHeight + Look.Space + DialogPanel.Foot);
        foreach (var (i, (text, isWon)) in conditions.Index())
        {
            var row = Root.Add("Condition").FromTop(Left, Top + i * ConditionStep, Inner, ConditionRow.Height).Add<ConditionRow>();
            row.Text = text;
            if (isWon) row.LightAtOnce();
        }
        AddShelf(Root.Add("Finds").FromTop(Left, dropsTop, Inner, dropsHeight), "Label_quest_finds", drops);
        if (firstItems.Count > 0) AddShelf(Root.Add("FirstWin").FromTop(Left, firstTop, Inner, firstHeight), "Label_quest_first_win", firstItems);
    }

    /// <summary>
    /// GetShelfHeight counts rows with this number and AddShelf splits the items by it, so the
    /// height and the list agree on how many rows there are.
    /// </summary>
    static int IconMax => ItemInfoUIList.IconMax(Inner - 2 * ShelfInset, ShelfRow);

    /// <summary>Returns the height of a group of items. The half row at the end shows that there are more.</summary>
    static float GetShelfHeight(List<ObjData> things, float maxRows) =>
        HeadingHeight + 2 * ShelfInset + ShelfRow * Math.Clamp(MathF.Ceiling(things.Count / (float)IconMax), 1, maxRows);

    void AddShelf(Node shelf, string headingId, List<ObjData> things)
    {
        float height = shelf.Size.Y - HeadingHeight;
        shelf.Add("Heading").FromTop(4, 4, Inner, HeadingHeight - 12).Add<Heading>().Text = Localize(headingId);
        shelf.Add("Tray").FromTop(0, HeadingHeight, Inner, height).AddSketch(new Tray());
        // The list starts 5 below the tray's edge and its top padding is 5 smaller, so the first
        // row still begins 16 below that edge.
        var list = shelf.Add("List").FromTop(0, HeadingHeight + 5, Inner, height - 5).Add<ListView>();
        list.Padding = new(ShelfInset, ShelfInset - 5, ShelfInset, ShelfInset);
        shelf.Add("ScrollBar").FromTop(Inner + Look.Gap / 2, HeadingHeight, ScrollBar.Width, height).Add<ScrollBar>().View = list;
        if (things.Count == 0) shelf.Add("Nothing").FromTop(0, HeadingHeight, Inner, height).AddLabel(Styles.SoftBody, Localize("Label_quest_no_finds"));
        ObjData[][] rows = [.. things.Chunk(IconMax)];
        list.Show<ItemInfoUIList>(rows.Length, ShelfRow, (row, i) =>
        {
            row.OnClick = OnClick;
            row.SetRaw(rows[i]);
        });
    }
}
