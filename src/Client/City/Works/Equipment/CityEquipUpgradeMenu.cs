/*
 * Lets the player pick materials for one target piece and sends the upgrade. Set stores the target
 * and follows the player's data; Refresh rebuilds the candidates, trims the selection to them and
 * ends in OnSelected, which updates the preview and the button. OnYes leads to the resource
 * dialog, a confirmation or straight to Upgrade. During the request isUpgrading holds Refresh
 * back, so the used tiles are still there for ShowGrowth.
 */
using Game.Character;
using Game.Item;
using Game.Sdk;
using Game.UI;

namespace Game.City;

/// <summary>Upgrades a piece by using up others of its colour that are in no team.</summary>
public sealed partial class CityEquipUpgradeMenu : CityEquipMenuBase
{
    /// <summary>
    /// Holds ids rather than pieces, so the selection outlasts a new order and the rebuilding of
    /// candidates.
    /// </summary>
    readonly HashSet<int> selectedIds = [];
    EquipmentData[] candidates = [];
    int targetId;
    /// <summary>Whether a request is running. The page keeps the earlier state, from which the growth starts.</summary>
    bool isUpgrading;
    Action<EquipSortingMode, SortingOrderMode> onSort = null!;

    /// <summary>The selected pieces, in the order of the list.</summary>
    EquipmentData[] Selected => [.. candidates.Where(piece => selectedIds.Contains(piece.Id))];

    static EquipmentTableRecord GetKind(EquipmentData piece) => Player.Tables.Core.EquipmentTable[piece.MasterId];

    protected override void OnUiAwake()
    {
        base.OnUiAwake();
        yesButton.OnClickExt(_ => OnYes(), UiSound.Select);
    }

    /// <param name="onSort">Called when the player changes the order on this page.</param>
    public void Set(int id, EquipSortingMode sortingMode, SortingOrderMode sortingOrderMode, Action<EquipSortingMode, SortingOrderMode> onSort)
    {
        targetId = id;
        this.onSort = onSort;
        SetSorting(sortingMode, sortingOrderMode);
        this.Follow(Refresh);
        Scroller.RefreshList(isUseAnimation: true);
    }

    protected override void OnSortingModeChange(EquipSortingMode mode, SortingOrderMode orderMode)
    {
        base.OnSortingModeChange(mode, orderMode);
        onSort(mode, orderMode);
    }

    /// <summary>Shows the current state. Pieces that have been used up or locked are no longer selected.</summary>
    protected override void Refresh()
    {
        // Also leaves the page as it is when the target's id gives no piece, since the code below
        // needs its kind.
        if (isUpgrading || Player.CharaComp.GetEquipment(targetId) is not { } target) return;
        int attribute = GetKind(target).Attribute;
        candidates = [.. SortedPieces.Where(piece => piece.Id != targetId && GetKind(piece).Attribute == attribute && !Player.CharaComp.IsInUse(piece))];
        // Locked pieces stay in the list but cannot stay selected: if 3, 5 and 8 are selected and
        // 5 gets locked, 3 and 8 remain.
        selectedIds.IntersectWith(candidates.Where(piece => piece.Protected == 0).Select(piece => piece.Id));
        noCandidates.Active = candidates.Length == 0;
        ShowTiles(candidates, Toggle, piece => selectedIds.Contains(piece.Id));
        OnSelected();
    }

    void Toggle(EquipInfoView tile)
    {
        // Only selecting is checked. Deselecting must work even at a limit, or the player could
        // not swap one piece for another.
        if (!tile.IsSelected && GetObstacle(tile.Piece) is { } reason)
        {
            TipPopup.Instance.ShowDialogMessage(reason, time: 1);
            return;
        }
        if (!selectedIds.Remove(tile.Piece.Id)) selectedIds.Add(tile.Piece.Id);
        tile.IsSelected = selectedIds.Contains(tile.Piece.Id);
        OnSelected();
    }

    /// <summary>Returns why a further piece cannot be selected, or null if it can.</summary>
    string? GetObstacle(EquipmentData piece)
    {
        if (piece.Protected != 0) return Localize(nameof(Result.EquipmentIsSetProtected));
        if (equipSpecView.IsLimit) return Localize("Label_gear_at_limit");
        // The count does not yet include the new piece, so reaching MaxMaterials is enough to
        // refuse it.
        return selectedIds.Count >= LevelUpEquipmentCmd.MaxMaterials ? Localize("Label_gear_too_many", LevelUpEquipmentCmd.MaxMaterials) : null;
    }

    void OnSelected()
    {
        // The view must get the selection first, because NotEnoughList is read from it for the
        // button's text.
        equipSpecView.Set(Player.CharaComp.GetEquipment(targetId)!, Selected);
        yesButton.Text = Localize(equipSpecView.NotEnoughList.Count == 0 ? Words.Strengthen : "Common_btn_replenish");
        yesButton.Interactable = selectedIds.Count > 0;
    }

    /// <summary>
    /// Missing resources come first, then the confirmation. Rarities 1, 1 and 2 ask for it, while 1
    /// and 1 go straight to Upgrade.
    /// </summary>
    void OnYes()
    {
        int[] rarities = [.. Selected.Select(piece => GetKind(piece).Rarity)];
        if (equipSpecView.NotEnoughList is { Count: > 0 } lacking) DlgMgr.CreateDialog<DialogResourceItemList>(dialog => dialog.Set(lacking));
        else if (rarities.Any(rarity => rarity > 1)) DlgMgr.CreateDialog<DialogCityConfirm>(dialog => dialog.Set(rarities, Upgrade));
        else Upgrade();
    }

    void Upgrade()
    {
        var cmd = new LevelUpEquipmentCmd { Id = targetId, UsedEquipmentIds = { Selected.Select(piece => piece.Id) } };
        // The selection is checked again because a Refresh may have emptied it while the
        // confirmation was open.
        if (selectedIds.Count == 0 || !cmd.Passes(DlgMgr)) return;
        // A copy of the state before the request, kept as the starting point for the growth.
        var before = Player.CharaComp.GetEquipment(targetId)!.Clone();
        isUpgrading = true;
        cmd.Request(DlgMgr, _ => Track(cmd.Id)).Finally(this, request =>
        {
            // Must be reset before either branch, as Refresh returns at once while it is true.
            isUpgrading = false;
            if (request.IsError) Refresh();
            else ShowGrowth(before);
        });
    }

    static void Track(int id) =>
        NMBApplication.Instance.Track("Equipment_Levelup", new() { ["id"] = id, ["level"] = Player.CharaComp.GetEquipment(id)!.Level });

    /// <summary>
    /// The marked tiles must be collected before Refresh, which drops the used pieces from the
    /// list. Only tiles that are active in the list take part.
    /// </summary>
    void ShowGrowth(EquipmentData before)
    {
        double arrival = equipSpecView.Absorb([.. Scroller.ActiveCells.OfType<EquipInfoView>().Where(tile => tile.IsSelected)]);
        equipSpecView.Grow(before, Player.CharaComp.GetEquipment(targetId)!, arrival);
        Refresh();
    }
}
