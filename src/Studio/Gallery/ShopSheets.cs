/*
 * Describes the shop's lists and purchase dialogs as sheets. Open does the common work: it
 * requests the shop, waits for it, selects a list and taps on from there. Some sheets first send a
 * purchase, so the list reflects it. Others change the views after opening, to show passes, fund
 * rewards or gem offers in states that the player's own data does not give.
 */
using Game.Item;
using Game.Shop;
using Game.Utility;
using static Game.Gallery.ScreenSheet;

namespace Game.Gallery;

sealed class ShopSheets : IScreenSheets
{
    /// <summary>
    /// Here the id names an offer of the shop, both in the purchase command and in the node name
    /// Offer11.
    /// </summary>
    const int Apple = 11;

    public IEnumerable<ScreenSheet> Sheets =>
    [
        OfNewPlayer("shop-goods", game => Open(game, ShopType.Resource)),
        OfNewPlayer("shop-limited", game =>
        {
            game.Send(new ShopPurchaseItemCmd { Id = Apple, Num = 5 });
            Open(game, ShopType.Resource, "SubTabs/Tab2");
        }),
        OfVeteran("shop-buy", game => Open(game, ShopType.Resource, "SubTabs/Tab2", $"Offer{Apple}/ButtonBuy", "ButtonPlus", "ButtonPlus")),
        OfNewPlayer("shop-gems", game => Open(game, ShopType.Gem)),
        OfNewPlayer("shop-gem-offers", ShowGemOffers),
        OfVeteran("shop-packs", game => Open(game, ShopType.Package)),
        OfVeteran("shop-pack-buy", game => Open(game, ShopType.Package, "Offer1/ButtonBuy")),
        OfVeteran("shop-passes", game => Open(game, ShopType.GrowthFund)),
        OfVeteran("shop-pass-buy", game => Open(game, ShopType.GrowthFund, "Offer1/ButtonBuy")),
        OfVeteran("shop-passes-running", game =>
        {
            Open(game, ShopType.GrowthFund);
            // The two sheets below the list need at least two pass views: the first gets 20 days
            // left and something to receive, the second one hour and nothing.
            var passes = Shown.All<ShopMonthlyPassView>(game.Host.Root).ToList();
            game.Run(() => passes[0].ShowRunning(Player.CurrentServerTime + 20 * DateTimeEx.OneDayMilliseconds, canReceive: true));
            game.Run(() => passes[1].ShowRunning(Player.CurrentServerTime + DateTimeEx.OneHourMilliseconds, canReceive: false));
        }),
        OfVeteran("shop-fund", game => Open(game, ShopType.GrowthFund, "ButtonMore")),
        OfVeteran("shop-fund-joined", game =>
        {
            Open(game, ShopType.GrowthFund, "ButtonMore");
            foreach (var reward in Shown.All<GrowthFundItem>(game.Host.Root)) game.Run(() => ShowJoined(reward));
            game.Run(() =>
            {
                // Marks one reward as taken by swapping its button for the sign. This follows the
                // loop, so that no RefreshCellView runs after it.
                var taken = game.Host.Root.FindRunning<GrowthFundItem>()!.Node;
                (taken.Find("ButtonGet")!.Active, taken.Find("Got")!.Active) = (false, true);
            });
        }),
    ];

    static ShopUI Open(PlayedGame game, ShopType list, params string[] taps)
    {
        game.Run(() => ShopRequests.OpenShop());
        var shop = game.WaitFor<ShopUI>();
        game.Run(() => shop.ShowList(list));
        // The chosen list must be at rest before the taps, because they look for nodes inside it.
        game.Step(Playing.Rest);
        game.TapAndWait(taps);
        return shop;
    }

    static void ShowJoined(GrowthFundItem reward)
    {
        // The flag is set before the refresh, which redraws the cell from it.
        reward.IsBuy = true;
        reward.RefreshCellView();
    }

    /// <summary>Adds offers to the shop's list that it does not contain otherwise.</summary>
    static void ShowGemOffers(PlayedGame game)
    {
        var shop = Open(game, ShopType.Gem);
        // A list gives access by index, which the cells need to find their offer.
        var offers = game.Player.Tables.Shop.GemsShopNew.Records.Values.ToList();
        game.Run(() =>
        {
            shop.Node.Find("NoGems")!.Active = false;
            // Replaces the content with one cell per record in two columns, so 5 offers take 3
            // rows. The cells get the shop as well, which is why Open returns it.
            shop.Node.Find<ListView>()!.Show<ShopGemView>(offers.Count, ShopOfferView.Height, (cell, i) => cell.Set(offers[i], shop), columns: 2);
        });
    }
}
