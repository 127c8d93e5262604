using Game.Master.Shop;

namespace Game.Item;

/// <summary>
/// What a row offers: an owned item, one that is bought for gems and used at once, items chosen by the game, or the end of the whole wait for gems.
/// </summary>
public enum ItemUseType { Item, Gem, Auto, Quick }

/// <summary>The number of items that can usefully be used at once, and whether the player owns that many.</summary>
public readonly record struct ItemCountResult(int Count, bool IsMax);

/// <summary>
/// A row of a list in which items or gems are used for one purpose, with its requests. Sounds and messages of success follow only when the server has
/// accepted the request.
/// </summary>
public abstract class GeneralItemCellData : IGeneralItemRequest
{
    public const int NoLimit = -1;

    public ItemUseType UseType { get; init; }

    /// <summary>The id of the general item. Finishing at once for gems has none.</summary>
    public int MasterId { get; init; }

    public GeneralRecord? Record => Player.Tables.Core.General.Find(MasterId);
    public int OwnedNum => Player.ItemComp.GetItemNum(ObjType.GeneralItem, MasterId);

    protected ResourcesShopRecord? Goods => Record is { } item ? Player.Tables.Shop.ResourcesShop.Find(item.ShopId) : null;

    /// <summary>Returns a row for each of these items that the player owns, followed by one for each that the shop sells.</summary>
    public static List<GeneralItemCellData> MakeRows(Func<GeneralRecord, bool> isOffered, Func<int, ItemUseType, GeneralItemCellData> make)
    {
        var items = Player.Tables.Core.General.Records.Values.Where(isOffered).ToList();
        return
        [
            .. items.Select(item => make(item.Id, ItemUseType.Item)).Where(row => row.OwnedNum > 0),
            .. items.Where(item => item.ShopId >= 0).Select(item => make(item.Id, ItemUseType.Gem)),
        ];
    }

    public bool IsSameOffer(GeneralItemCellData other) => (UseType, MasterId) == (other.UseType, other.MasterId);

    /// <summary>Returns the price of one item in gems, or 0 if it is not sold.</summary>
    public int GetCost() => Goods?.Price ?? 0;

    /// <summary>Returns how many can still be bought, or <see cref="NoLimit"/>.</summary>
    public int GetStock() => Goods is { MaxPurchaseNum: > 0 } goods ? Player.ItemComp.GetShopResourceStockNum(goods) : NoLimit;

    public ItemCountResult GetUsableItemCount()
    {
        if (OwnedNum == 0) return default;
        int useful = UsefulNum < 0 ? OwnedNum : UsefulNum;
        return new(Math.Min(OwnedNum, useful), OwnedNum >= useful);
    }

    /// <summary>Returns the items that an automatic use would take. No row supports this yet, so it is null.</summary>
    public virtual AutoFillResult? GetAutoRefillItems() => null;

    /// <summary>How many can be used without wasting any, or <see cref="NoLimit"/>.</summary>
    protected virtual int UsefulNum => 1;

    public void UseGemConfirm(DialogManager dlg, Action ok) => dlg.CreateUseGemConfirm(Words.SpendGemsQuestion, GetCost(), ok);

    public void RequestItem(DialogManager dlg, int num, Action? onOk = null) => RequestItemUse(dlg, num, () =>
    {
        OnItemUsed();
        onOk?.Invoke();
    });

    protected virtual void RequestItemUse(DialogManager dlg, int num, Action onOk) => ShopRequests.RequestItemUse(MasterId, num, dlg, onOk);

    protected virtual void OnItemUsed() { }

    public virtual void RequestGem(DialogManager dlg)
    {
        if (Goods is { } goods) BuyAndUse(goods.Id, dlg);
    }

    protected abstract void BuyAndUse(int shopId, DialogManager dlg);

    public virtual void RequestAuto(DialogManager dlg) => throw new NotSupportedException($"{GetType().Name} has no automatic use.");
    public virtual void RequestQuick(DialogManager dlg) => throw new NotSupportedException($"{GetType().Name} has no wait to end.");
}
