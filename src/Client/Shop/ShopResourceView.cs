/*
 * Shows one record of the goods table on an offer card and starts its purchase. Set must store the
 * record before it calls Show, because Show ends in RefreshCellView, which reads it.
 * RefreshCellView can also run alone later, to show a changed stock.
 */
using Game.Item;
using Game.Master.Shop;

namespace Game.Shop;

/// <summary>One of the goods that are sold for gems.</summary>
public sealed class ShopResourceView : ShopOfferView
{
    ItemInfoUI itemInfo = null!;
    ResourcesShopRecord record = null!;

    protected override string Info => ItemTexts.Desc((ObjType)record.ObjType, record.ObjId);

    protected override void Build()
    {
        // The base creates Icon, to which the next line adds the item's picture.
        base.Build();
        itemInfo = Icon.Add<ItemInfoUI>();
        itemInfo.HasStars = false;
    }

    public ShopResourceView Set(ResourcesShopRecord record, ShopUI shopUi)
    {
        this.record = record;
        itemInfo.Set((ObjType)record.ObjType, record.ObjId);
        Show(shopUi, record.Id, ItemTexts.Name((ObjType)record.ObjType, record.ObjId), record.ResetMode);
        return this;
    }

    public override void RefreshCellView()
    {
        int left = Player.ItemComp.GetShopResourceStockNum(record);
        ShowStock(record.MaxPurchaseNum, left);
        BuyBtn.Set(record.Price);
        // Sold out wins over popular in SetSpecialEventUI, so a popular record with no stock left
        // shows only the sold-out flag.
        SetSpecialEventUI(isSoldOut: left == 0, isPopular: record.Pop == 1);
    }

    protected override void OnBuyBtnClicked() => ShopUi.ShowResourceConfirmDialog(record, OnBought);

    void OnBought()
    {
        ItemTexts.PlaySE((ObjType)record.ObjType, record.ObjId);
        ItemTexts.ShowUsed("Label_shop_bought");
        Icon.DoPop(1.3f, .35);
    }
}
