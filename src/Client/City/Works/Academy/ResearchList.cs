/*
 * Feeds a list view with researches and keeps their order up to date. Show loads the researches of
 * a category and makes this object the view's source; the view then asks for the count, the
 * heights and the cells by index. All of these read the same rows, so rows has to be replaced
 * before the scroller is told to refresh or reload.
 */
namespace Game.City;

/// <summary>The recipes that the academy can discover: the open ones first, then a divider and the finished ones.</summary>
sealed class ResearchList(ListView scroller, Action<ResearchCellData> onOpen) : IListSource
{
    const float SectionHeight = 128;

    List<ResearchCellData> researches = [];
    /// <summary>The rows. Null is the divider.</summary>
    List<ResearchCellData?> rows = [];
    string allDoneTextId = "";

    public void Show(int buildingId, ResearchCategory category)
    {
        researches = ResearchCellData.Of(buildingId, category);
        allDoneTextId = category == ResearchCategory.BattleItem ? Words.AllItemRecipesKnown : Words.AllGearRecipesKnown;
        rows = Arrange();
        scroller.Source = this;
        scroller.RefreshList(isUseAnimation: true);
    }

    public void Refresh()
    {
        // The researches are kept, but their IsDone is read again. If B of [A, B] gets finished,
        // the rows become [A, null, B] and the indices shift, so a reload is needed. With
        // unchanged rows, updating the cells is enough.
        var before = rows;
        rows = Arrange();
        if (rows.SequenceEqual(before)) scroller.RefreshCells();
        else scroller.Reload();
    }

    /// <summary>Scrolls to a group's row, and returns its button.</summary>
    public Node? Reveal(int groupId)
    {
        // The divider gives a null id here, which equals no group id.
        int index = rows.FindIndex(row => row?.GroupId == groupId);
        if (index < 0) return null;
        scroller.JumpTo(Math.Max(0, index - 1), inCell: -.1f); // leaves a little space above the row
        return (scroller.Find(index) as ResearchCellView)?.Target;
    }

    List<ResearchCellData?> Arrange()
    {
        // A lookup keeps the order within each half and returns an empty sequence for a missing
        // key. If everything is finished, the divider is therefore row 0, which GetCellView uses
        // to choose its text.
        var byDone = researches.ToLookup(research => research.IsDone);
        return byDone.Contains(true) ? [.. byDone[false], null, .. byDone[true]] : [.. researches];
    }

    public int GetNumberOfCells(ListView list) => rows.Count;
    public float GetCellViewSize(ListView list, int dataIndex) => rows[dataIndex] is null ? SectionHeight : ResearchCellView.Height;

    public ListCell GetCellView(ListView list, int dataIndex)
    {
        if (rows[dataIndex] is not { } research)
        {
            var section = list.Take<SectionRow>();
            section.Divider.Text = dataIndex == 0 ? Localize(allDoneTextId) : "";
            return section;
        }
        var cell = list.Take<ResearchCellView>();
        cell.Set(research, onOpen);
        return cell;
    }

    sealed class SectionRow : ListCell
    {
        public Divider Divider { get; private set; } = null!;

        protected override void Build() => Divider = Node.Add("Section").FromTop(Look.Space, 0, Node.Size.X - 2 * Look.Space, SectionHeight).Add<Divider>();
    }
}
