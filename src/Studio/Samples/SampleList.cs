using Game.Character;
using Game.UI;

namespace Game.Samples;

/// <summary>A minimal menu with a list of entries to choose from.</summary>
public sealed class SampleList : UISortingListMenuBase<EquipSortingMode, int>
{
    protected override float Top => 900;

    public IReadOnlyList<int> Numbers => DataList;

    protected override void AddDataToList() => DataList.AddRange([3, 1, 2, 5, 4, 7, 6, 9, 8]);

    /// <summary>Sorts by level, ascending or descending; in any other mode, odd numbers come first.</summary>
    protected override int Sort(int x, int y)
    {
        int order = SortingOrderMode == SortingOrderMode.ASCENDING ? x.CompareTo(y) : y.CompareTo(x);
        int oddFirst = (y % 2).CompareTo(x % 2);
        return SortingMode == EquipSortingMode.Lv || oddFirst == 0 ? order : oddFirst;
    }

    protected override void Refresh() => Scroller.Show<Tray>(DataList.Count, 220, (tray, i) => tray.Number = DataList[i], 4);

    sealed class Tray : ListCell
    {
        Label label = null!;

        public int Number { set => label.Text = $"{value}"; }

        protected override void Build()
        {
            Node.AddSketch(new Row());
            label = Node.Add("Number").FromTop(0, 0, Node.Size.X, Node.Size.Y).AddLabel(new(Look.Huge, Look.Dark));
        }
    }
}
