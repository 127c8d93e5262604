/*
 * Lets the player browse owned things by main tab and sub tab, and opens the dialog that fits a
 * pressed one. Both kinds of tab press end in Switch, which sets curShelf and then calls Reload to
 * fill the list from it. curInventory indexes pages and subTabs, so it has to be set before Switch
 * runs. isTabSubCategory tells Save whether the current shelf may be marked as seen.
 */
using Game.Equip;
using Game.Item;

namespace Game.Inventory;

/// <summary>
/// Everything that the player owns, except for resources. A sub tab counts as seen only if the player has pressed it, and then changes to another one
/// or closes the menu. The badges are counted when the menu opens, and again when an item was used.
/// </summary>
public sealed partial class InventoryMenu : MenuUIBase
{
    readonly InventoryPage[] pages = InventoryPage.All(Player);
    InventoryType curInventory;
    InventoryShelf curShelf = null!;

    /// <summary>Whether the list was opened by a press on its sub tab.</summary>
    bool isTabSubCategory;

    protected override void OnUiAwake()
    {
        mainTabs.OnPressed(index => OnTabBtnClicked((InventoryType)index, hideBadge: true));
        foreach (var tabs in subTabs) tabs.OnPressed(OnSubTabBtnClicked);
        foreach (var shelf in pages.SelectMany(page => page.Shelves)) Host.Log.Debug($"Inventory sub tab {shelf.Name}");
        // Counted before a tab opens, because the first count writes to every tab and would bring
        // back the badge that opening a requested sub tab clears.
        CountBadges(isFirst: true);
        OnTabBtnClicked(InventoryType.General, hideBadge: false);
        var parameter = ParameterManager.Instance.InventoryParameter;
        // The requested index means a sub tab of the General page, which has just been selected.
        // The request is cleared afterwards, so the next opening does not jump there again.
        if (parameter.Tab is { } tab) OnSubTabBtnClicked((int)tab);
        parameter.Tab = null;
    }

    protected override void OnBack() => Reload();

    protected override void OnUiDestroy()
    {
        Save();
        base.OnUiDestroy();
    }

    /// <summary>Badges that the player has already dismissed do not come back.</summary>
    void CountBadges(bool isFirst = false)
    {
        foreach (var (i, page) in pages.Index())
        {
            int[] counts = page.GetBadgeNums(Player, LocalData);
            Show(mainTabs.All[i], counts.Sum());
            foreach (var (tab, count) in subTabs[i].All.Zip(counts)) Show(tab, count);
        }

        void Show(Tab tab, int count)
        {
            if (isFirst || tab.Badge != "") tab.Badge = Badge.Count(count, max: 99);
        }
    }

    void OnTabBtnClicked(InventoryType inventoryType, bool hideBadge)
    {
        curInventory = inventoryType;
        isTabSubCategory = false;
        mainTabs.Selected = (int)inventoryType;
        if (hideBadge) mainTabs.All[(int)inventoryType].Badge = "";
        foreach (var (i, tabs) in subTabs.Index()) tabs.Node.Active = i == (int)inventoryType;
        Switch(0, scrollRate: 0);
    }

    void OnSubTabBtnClicked(int index)
    {
        // Save has to come first, because it still needs the old shelf and the old flag. If sub
        // tab 1 was pressed before and 2 is pressed now, the things of 1 are marked as seen, and
        // those of 2 wait for a later Save.
        Save();
        isTabSubCategory = true;
        subTabs[(int)curInventory].All[index].Badge = "";
        Switch(index, scroller.Normalized.Y);
    }

    void Switch(int index, float scrollRate)
    {
        subTabs[(int)curInventory].Selected = index;
        curShelf = pages[(int)curInventory].Shelves[index];
        Reload();
        scroller.RefreshList(isUseAnimation: false, scrollRate);
        FadeListIn();
    }

    void Save()
    {
        if (isTabSubCategory) PlayerManager.Existing?.Remember(local => curShelf.Save(Player, local));
    }

    void Reload()
    {
        // Kind and ids are kept in locals, so the callbacks of the cells use the list they were
        // made from, even after curShelf has changed.
        var kind = curShelf.Kind;
        var ids = curShelf.GetIds(Player);
        scroller.Show<InventoryItem>(ids.Count, InventoryItem.Height, (cell, i) => cell.Set(kind, ids[i], () => OnItemIconClicked(kind, ids[i])), Columns);
        ShowEmpty(ids.Count == 0, curShelf.WhereId);
    }

    void OnItemIconClicked(ObjType kind, int id)
    {
        if (kind == ObjType.Equipment)
        {
            DlgMgr.CreateDialog<DialogEquipDetail>(dialog => dialog.Set(id));
            return;
        }
        // The type is looked up for general items only; other kinds become Unknown and get the
        // plain detail dialog. So do general types without a case of their own, such as SpeedUp.
        switch (kind == ObjType.GeneralItem ? (GeneralItemType)Player.Tables.Core.General[id].Type : GeneralItemType.Unknown)
        {
            case GeneralItemType.RecoverStamina: Open<DialogUseRecoverItem>(kind, id); break;
            case GeneralItemType.Boost: Open<DialogUseBoosterItem>(kind, id); break;
            case GeneralItemType.GachaToken: Open<DialogUseGachaTicket>(kind, id); break;
            case GeneralItemType.AddResource: Open<DialogUseResourceItem>(kind, id); break;
            default: Open<DialogItemDetail>(kind, id); break;
        }
    }

    void Open<T>(ObjType kind, int id) where T : DialogItemDetail, new() => DlgMgr.CreateDialog<T>(dialog =>
    {
        dialog.Set(kind, id);
        (dialog as DialogUseItem)?.SetUsedItemCallback(OnUsedItem);
    });

    void OnUsedItem()
    {
        // GetIds leaves out an item whose owned number has dropped to 0, so the list has to be
        // read again after a use.
        Reload();
        CountBadges();
    }
}
