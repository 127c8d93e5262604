using Game.Master.Shop;
using Msg;

namespace Game.Players;

/// <summary>Items by kind and id, and what was bought in the resource shop.</summary>
public sealed class ItemComponent(PlayerState player)
{
    public Records<ObjData> ObjList { get; } = player.Hold(s => s.ObjList, c => c.ResultSet.Items, item => Key(item.Type, item.Id), item => item.Num < 1);
    public Records<ResourceShopPurchaseRecord> ShopPurchaseRecordList { get; } =
        player.Hold(s => s.ResourceShopList, c => c.ResultSet.ResourceShopPurchaseRecords, r => r.Id, r => r.CurNum < 1);

    public int GetItemNum(ObjType type, int id) => ObjList[Key(type, id)]?.Num ?? 0;

    static long Key(ObjType type, int id) => (long)type << 32 | (uint)id;

    /// <summary>How many more the player may buy until the shop's next reset; most goods have no limit.</summary>
    public int GetShopResourceStockNum(ResourcesShopRecord goods) =>
        goods.MaxPurchaseNum <= 0 ? int.MaxValue : Math.Max(0, goods.MaxPurchaseNum - (ShopPurchaseRecordList[goods.Id]?.CurNum ?? 0));
}
