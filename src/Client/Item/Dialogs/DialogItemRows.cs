namespace Game.Item;

/// <summary>A dialog that offers items to use and to buy, in a list below other contents.</summary>
public abstract class DialogItemRows : DialogCommonScroll<GeneralItemCellView>
{
    protected const float Side = 50;

    /// <summary>The most rows that are visible. The half row at the end shows that a longer list can be scrolled.</summary>
    const float MaxRows = 4.5f;

    List<GeneralItemCellData> rows = [];

    protected DialogPanel Panel { get; private set; } = null!;

    protected override float CellHeight => GeneralItemCellView.Height;

    protected override void Build()
    {
        base.Build();
        Panel = AddPanel();
        Panel.HasClose = true;
    }

    /// <summary>Adds the list, and makes the panel high enough for a number of rows. It keeps that height, whatever the list shows later.</summary>
    protected void AddList(float top, int rowCount)
    {
        float height = Math.Clamp(rowCount, 1, MaxRows) * (CellHeight + Look.Gap);
        Fit(top + height + Side);
        AddScroller(Side, top, DialogPanel.Width - 2 * Side, height);
        Scroller.Padding = 4;
    }

    /// <summary>
    /// Shows these rows. Hasty clicks on a new row are ignored. Otherwise a player who taps "Use" repeatedly would pay with gems when the item is used up and
    /// another row moves to its place.
    /// </summary>
    protected void ShowRows(List<GeneralItemCellData> rows)
    {
        var before = this.rows;
        this.rows = rows;
        ReloadData();
        foreach (var cell in Scroller.ActiveCells.Cast<GeneralItemCellView>())
            if (before.ElementAtOrDefault(cell.DataIndex)?.IsSameOffer(rows[cell.DataIndex]) != true) cell.IgnoreHastyClicks();
    }

    protected override int GetNumberOfCells() => rows.Count;
    protected override void FillCell(GeneralItemCellView cell, int dataIndex) => cell.Set(rows[dataIndex], Manager);
}
