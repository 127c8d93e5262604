using Game.Master.Shop;

namespace Game.Shop;

/// <summary>The list of a tab of the shop, with two offers in a row.</summary>
abstract class ShopViewList(ShopUI shopUi) : IListSource
{
    protected const int OffersInRow = 2;

    protected ShopUI ShopUi => shopUi;
    protected static ShopTables Tables => Player.Tables.Shop;

    /// <summary>Whether the list shows a page that has a button back to the previous one.</summary>
    public virtual bool HasBackBtn => false;

    /// <summary>Loads the offers, before the tab is shown.</summary>
    public abstract void Switch();

    /// <summary>Marks all listed offers as seen.</summary>
    public abstract void Save();

    public virtual void OnBackBtnClicked() { }

    public abstract int GetNumberOfCells(ListView list);
    public abstract ListCell GetCellView(ListView list, int dataIndex);
    public virtual float GetCellViewSize(ListView list, int dataIndex) => ShopOfferView.Height;
    public virtual int GetColumns(ListView list, int dataIndex) => OffersInRow;

    protected static void UpdateCommodity(ShopType tab, IReadOnlyCollection<int> ids)
    {
        if (ids.Count == 0) return;
        PlayerManager.Instance.Remember(local => ShopUtility.UpdateCommodity(local, tab, ids));
        GameEvent.Trigger(GameEventData.ShopCommodityChanged);
    }
}

/// <summary>The goods of one sub tab.</summary>
sealed class ResourceShopViewList(ShopUI shopUi) : ShopViewList(shopUi)
{
    List<ResourcesShopRecord> records = [];

    public ShopResourceSubType SubType { get; set; } = ShopResourceSubType.Boost;

    public override void Switch() =>
        records = [.. Tables.ResourcesShop.Records.Values.Where(goods => goods.ChildTag == (int)SubType).OrderByDescending(goods => goods.Order)];

    public override void Save() => UpdateCommodity(ShopType.Resource, records.ConvertAll(goods => goods.Id));
    public override int GetNumberOfCells(ListView list) => records.Count;
    public override ListCell GetCellView(ListView list, int dataIndex) => list.Take<ShopResourceView>().Set(records[dataIndex], ShopUi);
}
