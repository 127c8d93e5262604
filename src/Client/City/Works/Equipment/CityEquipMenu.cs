/*
 * Lists the pieces in the chosen order, or shows an empty shelf when there are none. Refresh is
 * registered through Follow and takes the pieces anew from SortedPieces. The upgrade page is
 * opened with the current order and with OnSort, so an order chosen there is applied here too.
 */
using Game.Character;
using Game.UI;

namespace Game.City;

/// <summary>All equipment of the player. A tap on a piece opens its upgrade.</summary>
public sealed class CityEquipMenu : CityEquipMenuBase
{
    const int FirstVisitTrigger = 4;

    EmptyShelf emptyShelf = null!;

    protected override void Build()
    {
        base.Build();
        AddPage("Label_gear_title", Page.Top);
        emptyShelf = Node.Add("Empty").CoverCanvas().Add<EmptyShelf>();
        emptyShelf.Show(KeeperRoom.GetKeeperId(BuildingTaskType.CraftEquipment), Localize("Label_gear_none"), Localize("Label_items_where_gear"));
    }

    protected override void OnUiAwake()
    {
        base.OnUiAwake();
        SetSorting(SortingMode, SortingOrderMode);
        this.Follow(Refresh);
        Scroller.RefreshList(isUseAnimation: true);
        ParameterManager.Instance.TutorialParameter.PlayTrigger(FirstVisitTrigger, DlgMgr, afterTutorial: true);
    }

    protected override void Refresh()
    {
        EquipmentData[] pieces = [.. SortedPieces];
        emptyShelf.Node.Active = pieces.Length == 0;
        ShowTiles(pieces, OpenUpgrade);
    }

    void OpenUpgrade(EquipInfoView tile) => MenuMgr.CreateMenuUi<CityEquipUpgradeMenu>(menu => menu.Set(tile.Piece.Id, SortingMode, SortingOrderMode, OnSort));

    void OnSort(EquipSortingMode mode, SortingOrderMode orderMode)
    {
        // SetSorting also hands the order to this page's sorting panel, but does not redraw the
        // tiles, hence the Refresh after it.
        SetSorting(mode, orderMode);
        Refresh();
    }
}
