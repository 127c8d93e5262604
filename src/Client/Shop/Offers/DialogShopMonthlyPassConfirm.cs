using Game.Master.Shop;

namespace Game.Shop;

/// <summary>Shows what a pass contains. There is no request that buys one, so gems and items do not change.</summary>
public sealed class DialogShopMonthlyPassConfirm : DialogShopConfirm
{
    VipPassRecord record = null!;
    ShopUI shopUi = null!;
    Action? onBuySuccessful;

    public void Set(VipPassRecord record, Action? onBuySuccessful, ShopUI shopUi)
    {
        this.record = record;
        this.onBuySuccessful = onBuySuccessful;
        this.shopUi = shopUi;
        Icon.Add<OfferIcon>().Show(record, count: "1");
        Show(Localize(record.ObjName), OfferContents.GetPassInfo(record, record.ObjInfo), record.Price);
    }

    protected override void OnBuyBtnClicked() => shopUi.BuyConfirm(record.Price, () => Answer(onBuySuccessful));
}
