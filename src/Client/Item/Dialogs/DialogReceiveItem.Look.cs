/*
 * Lays out the reward dialog. Build makes the panel before the number of rewards is known; AddRows
 * then fits it to that number and returns the unfilled cells in order, for Set to fill.
 */
namespace Game.Item;

partial class DialogReceiveItem
{
    const int MaxInRow = 5, GridColumns = 4;
    const float ListTop = 76, Side = 36, Air = 26, MaxRows = 4.5f, PopTime = .25f, PopDelay = .04f;

    DialogPanel panel = null!;
    GelButton okBtn = null!;

    protected override void Build()
    {
        base.Build();
        panel = AddPanel();
        panel.HasClose = true;
        panel.Title = Localize("Label_shop_received");
        okBtn = panel.AddButton("ButtonOk", Role.Primary, Localize("Common_btn_ok"));
    }

    /// <summary>Adds the rewards. Up to five are shown in a centred row in the light; more are shown in a grid that scrolls.</summary>
    List<MailItemUI> AddRows(int count)
    {
        bool isFew = count <= MaxInRow, isTight = count == MaxInRow;
        // Five in one row get smaller cells and gaps, and take 5 × 138 + 4 × 24 = 786 in width.
        float side = isTight ? 138 : 168, gap = isTight ? 24 : Look.Space, width = DialogPanel.Width - 2 * Side;
        int columns = isFew ? MaxInRow : GridColumns, lines = GridLayout.RowsFor(count, columns);
        float height = isFew ? 280 : Math.Min(lines, MaxRows) * (side + gap) - gap + 2 * Air;
        Fit(ListTop + height + DialogPanel.Foot + (isFew ? Look.Gap : Look.Space));
        if (isFew) Root.Add("Light").At(DialogPanel.Width / 2, ListTop + height / 2, 400, 400).AddSketch(new Glow(Look.Gold.WithAlpha(190)));

        var list = Root.Add(isFew ? "LessFive" : "MoreFive").FromTop(Side, ListTop, width, height).Add<ScrollView>();
        Root.Add("ScrollBar").FromTop(Side + width - 10, ListTop + Air, ScrollBar.Width, height - 2 * Air).Add<ScrollBar>().View = list;
        // The light and the list were added after the close button, so it is moved to the end to
        // stay above them.
        panel.Close.Node.MoveLast();
        // The content is at least as high as the view, so that a few lines are centred in the
        // whole view and not in their own height.
        list.Content.Size = new(width, Math.Max(height, lines * (side + gap) - gap + 2 * Air));
        var grid = list.Content.Add<GridLayout>();
        (grid.Columns, grid.CellSize, grid.Spacing, grid.Align) = (columns, new(side), new(gap), new(.5f));
        List<MailItemUI> rows = [.. Enumerable.Range(0, count).Select(_ => list.Content.Add("Reward").At(0, 0, side, side).Add<MailItemUI>())];
        grid.Rebuild();
        // The delay stops growing at index 3 × columns. In the grid of 4 columns that is 12, so no
        // cell waits longer than .48 seconds.
        foreach (var (i, row) in rows.Index()) row.Node.DoPop(0, PopTime).After(Math.Min(i, 3 * columns) * PopDelay).InRealTime();
        return rows;
    }
}
