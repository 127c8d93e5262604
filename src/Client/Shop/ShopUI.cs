using Game.Item;
using Game.Master.Shop;
using Tavix.Language;

namespace Game.Shop;

/// <summary>
/// The shop. Only the goods can be bought: the tabs for growth and packs open them too, and the gem tab is empty. The badges are counted once, when
/// the shop opens. Goods count as seen when their sub tab is pressed.
/// </summary>
public sealed partial class ShopUI : MenuUIBase
{
    /// <summary>The product id of an offer that has none yet.</summary>
    internal const string NoProduct = "0";

    Dictionary<ShopType, ShopViewList> shopViewListDict = null!;
    ResourceShopViewList resources = null!;
    GrowthFundShopViewList growthFund = null!;
    ShopType curShopType;

    ShopViewList CurList => shopViewListDict[curShopType];

    protected override void OnUiAwake()
    {
        resources = new(this);
        growthFund = new(this);
        shopViewListDict = new()
        {
            [ShopType.Gem] = new GemShopViewList(this),
            [ShopType.Resource] = resources,
            [ShopType.GrowthFund] = growthFund,
            [ShopType.Package] = new PackageShopViewList(this),
        };
        mainTabs.OnPressed(index => SwitchShop((ShopType)index, isHideBadge: true));
        subTabs.OnPressed(index => SwitchResource(SubTypes[index]));
        backBtn.OnClickExt(() => CurList.OnBackBtnClicked(), UiSound.Cancel);
        moneySettleBtn.OnClickExt(() => DlgMgr.CreateWebView(Words.PaymentNotice, "page_payment.html"), UiSound.Select);
        commericalBtn.OnClickExt(() => DlgMgr.CreateWebView(Words.TradeNotice, "page_trade.html"), UiSound.Select);

        mainTabs.All[(int)ShopType.Resource].Badge = Badge.Count(ShopUtility.GetNewCommodityNum(Player, LocalData, ShopType.Resource), max: 99);
        foreach (var (tab, subType) in subTabs.All.Zip(SubTypes))
            tab.Badge = Badge.Count(ShopUtility.GetNewCommodityNum(Player, LocalData, subType), max: 99);

        var parameter = ParameterManager.Instance.ShopParameter;
        SwitchShop(parameter.ToShop, isHideBadge: false);
        parameter.Reset();
        this.Follow(Refresh);
    }

    /// <summary>Closes the shop together with its scene.</summary>
    public override void CloseUi() => MenuMgr.Back(() => TransitionManager.Instance.UnloadAdditive());

    void Refresh()
    {
        gems.Text = CommonFunc.ConvertNumber(Player.BaseComp.Gems);
        scroller.RefreshCells();
    }

    void SwitchShop(ShopType type, bool isHideBadge)
    {
        bool isShut = type is ShopType.GrowthFund or ShopType.Package;
        ShowList(isShut ? ShopType.Resource : type);
        if (!isHideBadge) return;
        if (isShut) TipPopup.Instance.ShowDialogMessage(Localize("Label_shop_only_goods"), time: 2);
        if (curShopType != ShopType.Resource) CurList.Save();
        mainTabs.All[(int)curShopType].Badge = "";
    }

    /// <summary>Shows a list from its beginning, even one that no tab opens.</summary>
    public void ShowList(ShopType key)
    {
        curShopType = key;
        mainTabs.Selected = (int)key;
        subTabs.Selected = Array.IndexOf(SubTypes, resources.SubType);
        CurList.Switch();
        Reload();
    }

    void SwitchResource(ShopResourceSubType subType)
    {
        resources.SubType = subType;
        ShowList(ShopType.Resource);
        subTabs.All[subTabs.Selected].Badge = "";
        resources.Save();
    }

    /// <summary>Shows the current list again, from its top.</summary>
    internal void Reload()
    {
        bool hasLaw = curShopType == ShopType.GrowthFund && LanguageManager.Instance.CurrentLanguage == AppLanguageType.Ja;
        UpdateLayout(hasSubTabs: curShopType == ShopType.Resource, CurList.HasBackBtn, hasLaw);
        cbtForGemShop.Active = curShopType == ShopType.Gem;
        scroller.Source = CurList;
        scroller.RefreshList(isUseAnimation: true);
    }

    /// <summary>Shows the rewards of the growth fund instead of the passes.</summary>
    public void OnGrowthFundBannerMoreBtnClicked()
    {
        growthFund.ShowDetail();
        Reload();
    }

    // The dialogs that buy something. The actions run after the purchase.

    public void ShowResourceConfirmDialog(ResourcesShopRecord record, Action onBuySuccessful) =>
        DlgMgr.CreateDialog<DialogShopResourceConfirm>(dialog => dialog.Set(record, onBuySuccessful, this));

    public void ShowPackageConfirmDialog(GiftPackListRecord record, Action onBuySuccessful) =>
        DlgMgr.CreateDialog<DialogShopPackageConfirm>(dialog => dialog.Set(record, onBuySuccessful, this));

    public void ShowMonthlyPassConfirmDialog(VipPassRecord record, Action onBuySuccessful) =>
        DlgMgr.CreateDialog<DialogShopMonthlyPassConfirm>(dialog => dialog.Set(record, onBuySuccessful, this));

    /// <summary>Asks before spending gems, unless the offer is free.</summary>
    public void BuyConfirm(int price, Action onYes)
    {
        if (price <= 0) onYes();
        else DlgMgr.CreateUseGemConfirm(Words.SpendGemsQuestion, price, onYes);
    }

    /// <summary>Buys something for money. The game accepts no money, so the action never runs.</summary>
    public void Buy(string productId, Action onBuySuccessful)
    {
        if (Pay(productId) == PaymentResult.Successful) onBuySuccessful();
    }

    static PaymentResult Pay(string productId) => PaymentResult.Failure;

    public void ShowMessage(string text) => DlgMgr.CreateOkDialog("", text);

    public void ShoItemDetail(ObjType objType, int itemId) => ItemInfoUI.ShowItemDetail(DlgMgr, objType, itemId);
}
