/*
 * Creates the parts of the shop screen and fits the list between whatever stands above and below
 * it. Build makes tabs, list and buttons without any behaviour; OnUiAwake then attaches the
 * actions, so it relies on Build having run. Reload calls UpdateLayout each time a list is shown,
 * and only there do the list and its scroll bar get their place.
 */
using Game.UI;

namespace Game.Shop;

partial class ShopUI
{
    const int GemHero = 10011;
    const float ListLeft = 58, ListWidth = 952, TopBelowSubTabs = 406, Top = 300, Bottom = 1864, FootTop = 1756;

    /// <summary>In the order of their tabs.</summary>
    static readonly ShopResourceSubType[] SubTypes = Enum.GetValues<ShopResourceSubType>();

    Tabs mainTabs = null!;
    SecondTabs subTabs = null!;
    ResourceCounter gems = null!;
    ListView scroller = null!;
    Node scrollBar = null!, cbtForGemShop = null!;
    GelButton backBtn = null!, moneySettleBtn = null!, commericalBtn = null!;

    protected override void Build()
    {
        base.Build();
        var bar = Node.Add<Page>().Bar;
        bar.Title = Localize("Label_shop");
        gems = bar.Node.Add("Gems").FromTop(804, 38, 240, ResourceCounter.Height).Add<ResourceCounter>();
        gems.Symbol = Symbols.Gem;
        gems.HasMore = gems.Interactable = false;

        mainTabs = Node.Add("Tabs").FromTop(60, Page.TopWithTabs - Tabs.Height, 960, Tabs.Height).Add<Tabs>();
        // The order must match the numbers of ShopType, because the index of a pressed tab is cast
        // to that type.
        foreach (string id in (string[])["Label_shop_gems", "Label_shop_goods", "Label_shop_growth", "Label_shop_packs"]) mainTabs.AddTab(Localize(id));
        Node.Add("Card").FromTop(Look.Margin, Page.TopWithTabs, 1008, 1608).AddSketch(new Card());
        subTabs = Node.Add("SubTabs").FromTop(66, 302, 948, SecondTabs.Height).Add<SecondTabs>();
        // The order must match SubTypes: a pressed tab's index picks its entry there, and the
        // badges are paired with the tabs in the same way.
        foreach (string id in (string[])["Label_shop_speed", "Label_shop_other", "Label_shop_boosts", "Label_shop_resources"]) subTabs.AddTab(Localize(id));

        AddEmptyGemTab();
        scroller = Node.Add("List").Add<ListView>();
        scroller.Spacing = Look.Gap;
        scroller.Padding = new(6, 8, 6, 12);
        scrollBar = Node.Add("ScrollBar");
        scrollBar.Add<ScrollBar>().View = scroller;
        backBtn = AddFootButton("ButtonStepBack", 64, 220, Role.Secondary, "Label_back");
        // The three foot buttons span 64 to 284, 300 to 650 and 666 to 1016, so they fit side by
        // side if all are shown.
        moneySettleBtn = AddFootButton("ButtonPayment", 300, 350, Role.Tool, Words.PaymentNotice);
        commericalBtn = AddFootButton("ButtonTrade", 666, 350, Role.Tool, Words.TradeNotice);
    }

    GelButton AddFootButton(string name, float left, float width, Role role, string textId) =>
        Node.Add(name).FromTop(left, FootTop + 12, width, GelButton.Small).AddButton(role, Localize(textId));

    void AddEmptyGemTab()
    {
        cbtForGemShop = Node.Add("NoGems").CoverCanvas();
        cbtForGemShop.Add<EmptyShelf>().Show(GemHero, Localize("Label_shop_empty"), Localize("Label_shop_empty_text"));
        // Each entry holds the centre, the side length and the turn of one gem.
        foreach (var (x, y, size, turn) in new[] { (236, 820, 110, 12), (850, 760, 140, -14), (800, 1050, 90, 10), (260, 1070, 130, -18) })
        {
            var gem = cbtForGemShop.Add("Gem").At(x, y, size, size);
            gem.AddSketch(Symbols.Gem);
            gem.Turn = turn;
        }
    }

    void UpdateLayout(bool hasSubTabs, bool hasBack, bool hasLaw)
    {
        subTabs.Node.Active = hasSubTabs;
        backBtn.Node.Active = hasBack;
        moneySettleBtn.Node.Active = commericalBtn.Node.Active = hasLaw;
        // The list gives up room only for what is shown. With sub tabs and no foot buttons it runs
        // from 406 to 1864, so it is 1458 high. With any foot button it ends one gap above 1756.
        float top = hasSubTabs ? TopBelowSubTabs : Top, height = (hasBack || hasLaw ? FootTop - Look.Gap : Bottom) - top;
        scroller.Node.FromTop(ListLeft, top, ListWidth, height);
        scrollBar.FromTop(1018, top + Look.Gap, ScrollBar.Width, height - 2 * Look.Gap);
    }
}
