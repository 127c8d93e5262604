using Game.Item;
using Game.Master.Shop;

namespace Game.Shop;

/// <summary>A pass that would bring something every day.</summary>
public sealed class ShopMonthlyPassView : ShopOfferView
{
    OfferIcon itemIcon = null!;
    VipPassRecord record = null!;

    protected override string Info => OfferContents.GetPassInfo(record, record.ObjInfo2);

    protected override void Build()
    {
        base.Build();
        itemIcon = Icon.Add<OfferIcon>();
    }

    public ShopMonthlyPassView Set(VipPassRecord record, ShopUI shopUi)
    {
        this.record = record;
        itemIcon.Show(record);
        Show(shopUi, record.Id, Localize(record.ObjName));
        ShowNote(Localize("VIPSystem_text_16", record.Day));
        SetSpecialEventUI(isPopular: record.Pop == 1);
        return this;
    }

    public override void RefreshCellView() => BuyBtn.Set(record.Price);

    protected override void OnBuyBtnClicked() => ShopUi.DlgMgr.CreateDialog<DialogShopMonthlyPassConfirm>(dialog => dialog.Set(record, OnBought, ShopUi));

    void OnBought() => ItemTexts.PlaySE((ObjType)record.BuyType, record.BuyId);
}
