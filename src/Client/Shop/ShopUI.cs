using Game.Item;
using Game.Master.Shop;
using Tavix.Language;

namespace Game.Shop;

/// <summary>
/// The shop. Only its goods are for sale: the tabs of growth and packs lead to them, and the gem tab is empty. Its badges are counted once, at
/// the opening, and goods count as seen when their sub tab is pressed.
/// </summary>
public sealed partial class ShopUI : MenuUIBase
{
    /// <summary>The product id of whatever has none yet.</summary>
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

        mainTabs.All[(int)ShopType.Resource].Badge = Badge.Count(ShopUtility.GetNewCommodityNum(Player, LocalData, ShopType.Resource), most: 99);
        foreach (var (tab, subType) in subTabs.All.Zip(SubTypes))
            tab.Badge = Badge.Count(ShopUtility.GetNewCommodityNum(Player, LocalData, subType), most: 99);

        var parameter = ParameterManager.Instance.ShopParameter;
        SwitchShop(parameter.ToShop, isHideBadge: false);
        parameter.Reset();
        this.Follow(Refresh);
    }

    /// <summary>Its scene goes with it.</summary>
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

    /// <summary>Shows a list from its beginning, also one to which no tab leads.</summary>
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

    /// <summary>Shows the present list anew, from its top.</summary>
    internal void Reload()
    {
        bool hasLaw = curShopType == ShopType.GrowthFund && LanguageManager.Instance.CurrentLanguage == AppLanguageType.Ja;
        Lay(hasSubTabs: curShopType == ShopType.Resource, CurList.HasBackBtn, hasLaw);
        cbtForGemShop.Active = curShopType == ShopType.Gem;
        scroller.Source = CurList;
        scroller.RefreshList(isUseAnimation: true);
    }

    /// <summary>Shows the rewards of the growth fund in place of the passes.</summary>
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

    /// <summary>Asks before gems are spent, unless it is free.</summary>
    public void BuyConfirm(int price, Action onYes)
    {
        if (price <= 0) onYes();
        else DlgMgr.CreateUseGemConfirm(Words.SpendGemsQuestion, price, onYes);
    }

    /// <summary>Buys something for money, which the game does not take: the action never runs.</summary>
    public void Buy(string productId, Action onBuySuccessful)
    {
        if (Pay(productId) == PaymentResult.Successful) onBuySuccessful();
    }

    static PaymentResult Pay(string productId) => PaymentResult.Failure;

    public void ShowMessage(string text) => DlgMgr.CreateOkDialog("", text);

    public void ShoItemDetail(ObjType objType, int itemId) => ItemInfoUI.ShowItemDetail(DlgMgr, objType, itemId);
}
