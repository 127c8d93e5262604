/*
 * Fills an offer cell from a pack's record. Set stores the record for Info, the price and the
 * click handler, then shows the name, stock and popularity mark. A click opens the confirmation
 * dialog, which receives RefreshCellView as its success callback.
 */
using Game.Item;
using Game.Master.Shop;

namespace Game.Shop;

/// <summary>A box with several things. Purchases are not counted, so the stock equals the limit.</summary>
public sealed class ShopPackageView : ShopOfferView
{
    OfferIcon itemIcon = null!;
    GiftPackListRecord record = null!;

    /// <summary>
    /// Lists each thing's name on its own line, without its amount.
    /// </summary>
    protected override string Info =>
        Localize("pass_info_common_pack", string.Join('\n', OfferContents.OfPack(record.PackId).Select(thing => "・" + ItemTexts.Name(thing.Type, thing.Id))));

    protected override void Build()
    {
        base.Build();
        itemIcon = Icon.Add<OfferIcon>();
    }

    public ShopPackageView Set(GiftPackListRecord record, ShopUI shopUi)
    {
        this.record = record;
        itemIcon.Show(record);
        Show(shopUi, record.PackId, Localize(record.PackName), record.ResetMode);
        ShowStock(record.MaxPurchaseNum, record.MaxPurchaseNum);
        SetSpecialEventUI(isPopular: record.Pop == 1);
        return this;
    }

    /// <summary>
    /// Needs a record from Set, and checks the price against the current gems again.
    /// </summary>
    public override void RefreshCellView() => BuyBtn.Set(record.Price);

    protected override void OnBuyBtnClicked() => ShopUi.ShowPackageConfirmDialog(record, RefreshCellView);
}
