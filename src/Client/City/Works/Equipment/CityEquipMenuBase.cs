/*
 * Holds the sort order of an equipment page and draws its tiles. A derived page calls AddPage in
 * Build, which creates the list, the button and the panel that the other methods use, and then
 * SetSorting. Its Refresh takes pieces from SortedPieces and passes them to ShowTiles. A choice in
 * the panel arrives at OnSortingModeChange, which stores the order and refreshes.
 */
using Game.Character;
using Game.UI;
using Tavix.Language;

namespace Game.City;

/// <summary>A page with the player's equipment as tiles, in an order that can be chosen.</summary>
public abstract class CityEquipMenuBase : MenuUIBase
{
    SortButton sortingBtn = null!;
    SortingPanel sortingPanel = null!;

    protected EquipSortingMode SortingMode { get; private set; } = EquipSortingMode.Id;
    protected SortingOrderMode SortingOrderMode { get; private set; } = SortingOrderMode.DESCENDING;
    protected ListView Scroller { get; private set; } = null!;

    protected IEnumerable<EquipmentData> SortedPieces => CharacterUtility.SortEquipList(Player, SortingMode, SortingOrderMode == SortingOrderMode.DESCENDING);

    /// <summary>Shows the current state of the pieces, and keeps the scroll position.</summary>
    protected abstract void Refresh();

    protected void AddPage(string titleId, float listTop, float listBottom = ListCard.Bottom)
    {
        var bar = Node.Add<Page>().Bar;
        bar.Title = Localize(titleId);
        bar.Room = 540;
        Scroller = EquipInfoView.AddGrid(Node, listTop, listBottom);
        sortingBtn = Node.Add("ButtonSort").FromTop(724, 20, 320, SortButton.Height).Add<SortButton>();
        sortingPanel = Node.Add("SortingPanel").CoverCanvas().Add<SortingPanel>();
    }

    /// <summary>
    /// Derived pages add nodes after AddPage, so the panel is moved behind them in the order of
    /// children here, once Build is done; otherwise they could cover it.
    /// </summary>
    protected override void OnUiAwake() => sortingPanel.Node.MoveLast();

    /// <summary>Applies an order that was chosen on another page.</summary>
    protected void SetSorting(EquipSortingMode mode, SortingOrderMode orderMode)
    {
        sortingPanel.Set(sortingBtn, mode, orderMode, OnSortingModeChange, UiSound.Confirm);
        ShowSorting(mode, orderMode);
    }

    protected virtual void OnSortingModeChange(EquipSortingMode mode, SortingOrderMode orderMode)
    {
        ShowSorting(mode, orderMode);
        Refresh();
    }

    /// <summary>
    /// The one place that changes the two sorting properties, so the button's text and icon cannot
    /// differ from the order in use.
    /// </summary>
    void ShowSorting(EquipSortingMode mode, SortingOrderMode orderMode)
    {
        (SortingMode, SortingOrderMode) = (mode, orderMode);
        sortingBtn.Text = mode.Description() + (orderMode == SortingOrderMode.DESCENDING ? "▼" : "▲");
        sortingBtn.Icon = StatusSymbols.Of(mode);
    }

    /// <summary>
    /// The tile height depends on SortingMode, so a new order must be stored before this is called.
    /// Without isSelected the mark is set to false, which clears one left on a tile from earlier
    /// content.
    /// </summary>
    protected void ShowTiles(IReadOnlyList<EquipmentData> pieces, Action<EquipInfoView> onTap, Func<EquipmentData, bool>? isSelected = null) =>
        Scroller.Show<EquipInfoView>(pieces.Count, EquipInfoView.GetHeight(SortingMode), (tile, i) =>
        {
            tile.Set(new(pieces[i], SortingMode), DlgMgr, onTap);
            tile.IsSelected = isSelected?.Invoke(pieces[i]) ?? false;
        }, EquipInfoView.Columns);
}
