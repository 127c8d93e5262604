/*
 * Plays the shop through its screens: buying, stock, tabs, badges, touches and what survives a
 * restart. Most tests start a PlayedGame with a chosen number of gems, call Open and then tap
 * nodes by their path, such as "Offer11/ButtonBuy" for the goods with id 11. They compare the
 * player's gems and items, as well as the texts shown, before and after. Ids, prices and counts
 * come from the game's tables, so changed goods may need new numbers here.
 */
using Game.Inventory;
using Game.Item;
using Game.Shop;

namespace Client.Tests;

public class ShopTests
{
    /// <summary>
    /// Ids of goods, used in the names of their Offer nodes. Apple also serves as the item id
    /// passed to Held.
    /// </summary>
    const int Apple = 11, GoldenTicket = 33, Breeze = 51;

    /// <summary>
    /// OpenShop only begins the opening, so the game plays on for a while before the ShopUI is
    /// looked for.
    /// </summary>
    static ShopUI Open(PlayedGame game, ShopType tab = ShopType.Resource)
    {
        game.Run(() => ShopRequests.OpenShop(tab));
        game.Step(Playing.Rest);
        return game.WaitFor<ShopUI>();
    }

    static Tab TabAt(PlayedGame game, string path) => game.Find(path).Get<Tab>()!;

    [Fact]
    public void Every_one_of_the_goods_is_bought_and_recycled_cards_keep_nothing_of_another()
    {
        // The player gets exactly the sum of all prices, so each purchase must take its own price
        // and nothing more for the last one to succeed.
        using var game = PlayedGame.AtHome(player => player.BaseComp.FreeGem = player.Tables.Shop.ResourcesShop.Records.Values.Sum(goods => goods.Price));
        var list = Open(game).Node.Find<ListView>()!;
        bool asks = true;
        foreach (var goods in game.Player.Tables.Shop.ResourcesShop.Records.Values)
        {
            var (gems, held) = (game.Player.BaseComp.Gems, game.Held(goods.ObjId));
            game.TapAndWait($"SubTabs/Tab{goods.ChildTag}");
            // This card lies further down its list, so the list is scrolled to its end before the
            // card is looked up.
            if (goods.Id == 59) game.Run(() => list.Normalized = new(1));
            // Stock and reset marks are checked both when they must show and when they must not,
            // because a reused card could still carry those of earlier goods.
            Assert.Equal(goods.MaxPurchaseNum > 0, game.Find($"Offer{goods.Id}/Stock").Get<Label>()!.Text != "");
            Assert.Equal(goods.ResetMode > 0, game.Find($"Offer{goods.Id}").Find("Reset")!.Active);

            game.TapAndWait($"Offer{goods.Id}/ButtonBuy", "ButtonConfirm");
            // The question about spending gems comes with the first purchase. Ticking NotToday
            // there silences it for the rest of the loop.
            if (asks) game.TapAndWait("NotToday", "ButtonOk");
            asks = false;
            Assert.Equal((gems - goods.Price, held + goods.ObjNum), (game.Player.BaseComp.Gems, game.Held(goods.ObjId)));
            // One piece was bought, so goods limited to 1 are now sold out, while unlimited goods
            // and those with a higher limit are not.
            Assert.Equal(goods.MaxPurchaseNum == 1, game.TextsIn($"Offer{goods.Id}").Contains("Sold out"));
        }
        Assert.Equal(0, game.Player.BaseComp.Gems); // the last one was bought with exactly enough
        game.AssertServerAgrees();
    }

    [Fact]
    public void The_picker_ends_at_the_stock_and_what_cannot_be_bought_says_so()
    {
        using var game = PlayedGame.AtHome(player => player.BaseComp.FreeGem = 100);
        // Three apples are bought by command, past the screen, which leaves 2 of the day's 5 and
        // 70 of the 100 gems at 10 each.
        game.Send(new ShopPurchaseItemCmd { Id = Apple, Num = 3 });
        int apples = game.Held(Apple);
        Open(game);
        game.TapAndWait("SubTabs/Tab2", $"Offer{GoldenTicket}/ButtonBuy");
        Assert.False(game.Shows<DialogShopResourceConfirm>());

        // The picker starts at 1, and two taps on plus would make 3, but it stops at the 2 that
        // are left. Hence the price of 20, and 70 - 20 = 50 gems afterwards.
        game.TapAndWait($"Offer{Apple}/ButtonBuy", "ButtonPlus", "ButtonPlus");
        Assert.Equal(["20"], game.TextsIn("ButtonConfirm"));
        game.TapAndWait("ButtonConfirm");
        Assert.Contains("20", game.TextsIn("Cost"));
        game.TapAndWait("ButtonOk");
        Assert.Equal((50, apples + 2), (game.Player.BaseComp.Gems, game.Held(Apple)));
        Assert.Equal(["50"], game.TextsIn("ShopUI/Bar/Gems"));

        // With nothing left the dialog still opens, and the refusal comes on confirming. The
        // dialog stays open behind the message and has to be closed separately.
        game.TapAndWait($"Offer{Apple}/ButtonBuy", "ButtonConfirm", "ButtonOk");
        game.Answer("ShopExceedMaxPurchaseNum", "ButtonOk");
        game.TapAndWait("DialogShopResourceConfirm/Root/CloseButton");

        game.Host.Step(TimeSpan.FromDays(1));
        game.WaitFor(() => game.TextsIn($"Offer{Apple}").Contains("Left: 5"), "The new delivery");
    }

    [Fact]
    public void Tabs_lead_to_the_goods_which_are_seen_by_their_sub_tabs_only()
    {
        using var game = PlayedGame.AtHome();
        // Counts the goods not yet seen from the stored data, independently of the badges on the
        // screen.
        int Unseen() => ShopUtility.GetNewCommodityNum(game.Player, game.Manager().LocalData, ShopType.Resource);
        Open(game, ShopType.Gem);
        Assert.True(game.Shows("Label_shop_empty_text"));
        Assert.Equal(ShopType.Package, game.Run(() => ParameterManager.Instance.ShopParameter.ToShop));
        Assert.Equal("29", TabAt(game, "Tabs/Tab2").Badge);

        game.TapAndWait("Tabs/Tab4");
        // Opening the list clears the badge on its tab, but the goods still count as unseen: 29
        // remain until a sub tab is opened. The first sub tab holds 9 of them, which leaves 20.
        Assert.Equal((true, "", 29), (TabAt(game, "Tabs/Tab2").IsOn, TabAt(game, "Tabs/Tab2").Badge, Unseen()));
        Assert.True(game.Shows("Label_shop_only_goods"));
        game.TapAndWait("SubTabs/Tab1");
        Assert.Equal(("", 20), (TabAt(game, "SubTabs/Tab1").Badge, Unseen()));

        Assert.Contains("!", game.TextsIn("ButtonShop"));
        // The mark on the shop button goes away once the remaining sub tabs have been opened too.
        game.TapAndWait("SubTabs/Tab2", "SubTabs/Tab3", "SubTabs/Tab4");
        Assert.DoesNotContain("!", game.TextsIn("ButtonShop"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Nothing_beneath_takes_a_touch_and_the_counter_beneath_is_right_afterwards(bool isOverSummoning)
    {
        using var game = PlayedGame.AtHome(player => player.BaseComp.FreeGem = 777);
        var below = isOverSummoning ? SceneType.GachaScene : SceneType.CityScene;
        game.Run(() => TransitionManager.Instance.ChangeScene(below));
        game.WaitForScene(below);
        var shop = Open(game);
        // The grid reaches 400 units beyond both sides of the canvas, so that scene parts lying
        // outside it are tested as well. At each point the topmost node that takes touches must
        // belong to the shop.
        for (int x = -400; x < Canvas.Width + 400; x += 100)
            for (int y = 10; y < Canvas.Height; y += 100)
                if (game.Run(() => game.Host.Touches.Under(new(x, y)).FirstOrDefault()) is { Node: var top })
                    Assert.True(top.IsWithin(shop.Node), $"{top} takes a touch.");

        game.TapAndWait($"Offer{Breeze}/ButtonBuy", "ButtonConfirm", "ButtonOk", "BackButton");
        game.WaitForScene(below);
        // The purchase costs 3, so the counter of the scene beneath must have gone from 777 to 774
        // while the shop covered it.
        Assert.Contains("774", game.TextsIn(below.Name));
        game.AssertFree();
    }

    [Fact]
    public void Packs_passes_and_the_fund_cost_nothing_and_give_nothing()
    {
        using var game = PlayedGame.AtHome(player => player.BaseComp.FreeGem = 1000);
        var shop = Open(game);
        foreach (var list in new[] { ShopType.Package, ShopType.GrowthFund })
        {
            game.Run(() => shop.ShowList(list));
            game.TapAndWait("Offer1/ButtonBuy", "ButtonConfirm", "ButtonOk");
            Assert.False(game.Shows<DialogShopConfirm>());
        }
        // The number on ButtonMore disappears after joining, and the button's only text is then
        // "See more".
        Assert.Contains("3", game.TextsIn("ButtonMore"));
        game.TapAndWait("ButtonMore", "ButtonJoin", "ButtonStepBack");
        Assert.Equal(["See more"], game.TextsIn("ButtonMore"));
        // A single check at the end covers the package, the fund and the joining above, since a
        // charge by any of them would lower the 1000.
        Assert.Equal(1000, game.Player.BaseComp.Gems);
    }

    [Fact]
    public void Seen_marks_and_not_today_survive_a_restart_and_the_question_returns_the_next_day()
    {
        string folder = Directory.CreateTempSubdirectory().FullName;
        int spent = 0;
        // The first game must be disposed of before the second begins, because both use the same
        // folder and the second is to find what the first one stored.
        using (var game = Begin())
        {
            Open(game);
            game.TapAndWait("SubTabs/Tab1", "BackButton");
            game.OpenMenu<InventoryMenu>();
            game.TapAndWait("Tabs/Tab1", "SubTabs/Tab1", "SubTabs/Tab2", "BackButton");
            Spend(game);
            // The question is declined, so spent stays 0, but NotToday is remembered. The next
            // session therefore spends at once and reaches 1 without asking.
            game.TapAndWait("NotToday", "ButtonNo");
        }
        using (var game = Begin())
        {
            Spend(game);
            Assert.Equal(1, spent);
            Assert.NotEmpty(game.Manager().LocalData.PreviousItemNumList[ObjType.BattleItem]);
            Open(game);
            // One sub tab with 9 of the 29 goods was seen before the restart, so 20 are left.
            Assert.Equal("20", TabAt(game, "Tabs/Tab2").Badge);
            game.Host.Step(TimeSpan.FromDays(1));
            Spend(game);
            Assert.True(game.Shows<DialogUseGemRequest>());
        }
        Directory.Delete(folder, recursive: true);

        PlayedGame Begin()
        {
            var game = PlayedGame.AtTitle(folder);
            // The login popups are marked as seen at the game's own time before the city is
            // entered, so that they do not get in the way of the taps.
            game.Run(() => Game.Home.LoginPopupManager.MarkSeen(game.Host.RealTime.GetUtcNow().ToUnixTimeMilliseconds()));
            game.EnterCity();
            game.WaitForScene(SceneType.CityScene);
            return game;
        }

        void Spend(PlayedGame game) => game.Run(() => SceneController.Top.GetDialogManager().CreateUseGemConfirm(Words.SpendGemsQuestion, 1, () => spent++));
    }
}
