/*
 * Checks the dialogs that use, buy or hand out items: the lists for lacking resources and stamina,
 * the speed-up rows, and the displays of received rewards. Most tests set exact amounts of
 * resources, stamina or gems first, so that the effect of a single tap can be worked out. TapRow
 * presses a button in an open list, while some tests call the row's request methods directly with
 * the top scene's dialog manager. Forced refusals and counted callbacks show what happens when a
 * step fails or ends late.
 */
using Game.Item;
using Game.Server;
using Game.Shop;

namespace Client.Tests;

public class ItemDialogTests
{
    const int Apple = 11, Dumplings = 14, Breeze = 51, RicePack = 61, Hero = 10004;

    /// <summary>
    /// The change is relative, so adding 1 minus the present amount leaves exactly 1, whatever the
    /// player began with.
    /// </summary>
    static void Tired(PlayerState player) => player.QuestComp.ChangeQuestStamina(1 - player.QuestComp.QuestStamina);

    /// <summary>Taps the button of a row in the list of the top dialog.</summary>
    static void TapRow(PlayedGame game, int index)
    {
        // Goes by index through the list, and then taps the middle of that row's button in canvas
        // coordinates. A row that has no cell at the moment makes this throw.
        var button = game.Find("Root/List").Get<ListView>()!.Find(index)!.Node.Get<ItemRow>()!.Button.Node;
        game.Tap(button.ToCanvas(button.Middle));
        game.Step(Playing.Rest);
    }

    [Fact]
    public void The_list_of_what_is_lacking_uses_and_buys_packs_and_follows_its_tabs()
    {
        using var game = PlayedGame.AtHome(player =>
        {
            (player.BaseComp.Rice, player.BaseComp.Iron, player.BaseComp.FreeGem) = (1000, 10, 21);
            player.Give(ObjType.GeneralItem, 1, RicePack);
        });
        // Counts the calls rather than setting a flag, so that a missing call and one too many
        // both fail.
        int calls = 0;
        var lacking = new Dictionary<ResourceType, int> { [ResourceType.Rice] = 1800, [ResourceType.Iron] = 600 };
        game.OpenDialog<DialogResourceItemList>(dialog => dialog.Set(lacking, () => calls++));
        TapRow(game, 0);
        Assert.Equal(["1500 / 1800"], game.TextsIn("Root/Target"));
        // The only pack went with the first tap (1000 + 500 = 1500), so the same row is now
        // refused.
        TapRow(game, 0);
        game.Answer("ItemNotEnough", "ButtonOk");
        TapRow(game, 1);
        game.TapAndWait("ButtonOk");
        Assert.Equal(["1800 / 1800"], game.TextsIn("Root/Target"));
        // The callback ran for the use and for the purchase, but not for the refused tap. The
        // purchase took 20 of the 21 gems, and the one left is too few for the iron below.
        Assert.Equal((2, 1), (calls, game.Player.BaseComp.Gems));

        game.TapAndWait("Tabs/Tab2");
        Assert.Equal(["10 / 600"], game.TextsIn("Root/Target"));
        TapRow(game, 0);
        game.WaitFor<DialogLackGemConfirm>();
        game.TapAndWait("ButtonOk");
        Assert.True(game.Shows<ShopUI>() && game.Shows("Label_shop_empty"));
    }

    [Fact]
    public void The_counter_of_rice_offers_packs_of_rice()
    {
        using var game = PlayedGame.AtHome(player => player.Give(ObjType.GeneralItem, 1, RicePack));
        int rice = game.Player.BaseComp.Rice;
        game.TapAndWait("ResourcePanel/Rice");
        TapRow(game, 0);
        Assert.Equal(rice + 500, game.Player.BaseComp.Rice);
    }

    [Fact]
    public void A_quest_without_stamina_offers_food_and_a_full_player_only_what_goes_beyond()
    {
        using var game = PlayedGame.AtHome(player =>
        {
            Tired(player);
            player.BaseComp.S1QuestId = 201;
            player.Give(ObjType.GeneralItem, 1, 12);
        });
        var quest = game.Player.Tables.Core.NormalAreaQuest[201];
        // The last argument is the action that starts the quest; with 1 stamina it must not run,
        // and the food dialog comes instead.
        game.Run(() => ParameterManager.Instance.QuestParameter.Start(quest, 1, SceneController.Top.GetDialogManager(), () => Assert.Fail("It began.")));
        game.Step(Playing.Rest);
        Assert.Equal(["<color=red>1</color>/120"], game.TextsIn("Store"));

        TapRow(game, 1);
        game.TapAndWait("ButtonOk");
        Assert.True(game.Shows(Words.BoughtAndUsed));
        // The bought food adds 20 to the 1 that was there.
        Assert.Equal(["21/120"], game.TextsIn("Store"));
        Assert.Contains("Left: 4", game.TextsIn("Root/List"));

        TapRow(game, 0);
        Assert.Equal(["<color=green>120</color>/120"], game.TextsIn("Store"));
        // With full stamina a single row remains. The filter drops the description, which begins
        // with "Gives".
        Assert.Equal(["Festival Dumplings", "30", "Left: 3"], game.TextsIn("Root/List").Where(text => !text.StartsWith("Gives")));
        Assert.Empty(game.Tracked("Gem_Spend"));
    }

    [Fact]
    public void A_finger_that_keeps_tapping_when_the_food_is_used_up_buys_none()
    {
        using var game = PlayedGame.AtHome(player =>
        {
            Tired(player);
            player.Give(ObjType.GeneralItem, 1, Apple);
            player.BaseComp.FreeGem = 10;
        });
        // With the confirmation switched off, one tap is enough to buy. Otherwise a dialog would
        // catch the extra taps and the test would prove nothing.
        game.Run(() => PlayerManager.Instance.Remember(local => ShopUtility.SetShowGemConfirmDialog(game.Player, local, show: false)));
        game.OpenDialog<DialogStaminaRecovery>(dialog => dialog.Setup(10));
        for (int i = 0; i < 3; i++) TapRow(game, 0);
        // Of three taps only the first counts: it eats the apple, 1 + 20 = 21. The row then offers
        // a purchase, but the gems stay at 10.
        Assert.Equal((10, 21), (game.Player.BaseComp.Gems, game.Player.QuestComp.QuestStamina));
        // The finger's movement ends the run of taps, so the next tap on the same row does buy: 10
        // gems go and stamina rises from 21 to 41.
        game.Touch(TouchPhase.Moved, default);
        TapRow(game, 0);
        Assert.Equal((0, 41), (game.Player.BaseComp.Gems, game.Player.QuestComp.QuestStamina));
    }

    [Fact]
    public void The_bar_of_food_shows_the_present_stamina_and_what_will_be_added()
    {
        using var game = PlayedGame.AtHome(player =>
        {
            Tired(player);
            player.Give(ObjType.GeneralItem, 1, Apple);
        });
        game.OpenDialog<DialogUseRecoverItem>(dialog => dialog.Set(ObjType.GeneralItem, Apple, 1));
        var bar = game.Find("Root/Bar").Get<Gauge>()!;
        // Held as a float, because whole-number division would turn both expected fractions into
        // 0.
        float max = game.Player.QuestComp.MaxQuestStamina;
        // Gain is the added part alone, 20 / max, and not the sum of 21 / max.
        Assert.Equal((1 / max, 20 / max), (bar.Value, bar.Gain));
    }

    [Fact]
    public void Food_bought_but_not_used_is_kept_and_no_success_is_shown()
    {
        using var game = PlayedGame.AtHome(Tired);
        // Only the use is refused; the purchase before it goes through, which is why one more
        // apple is held at the end.
        using var relay = game.Refuse<UseGeneralItemCmd>(Result.StaminaIsAlreadyFull);
        int apples = game.Held(Apple);
        game.OpenDialog<DialogStaminaRecovery>(dialog => dialog.Setup(10));
        TapRow(game, 0);
        game.TapAndWait("ButtonOk");
        Assert.False(game.Shows(Words.BoughtAndUsed));
        game.Answer("StaminaIsAlreadyFull", "ButtonOk");
        Assert.Equal(apples + 1, game.Held(Apple));
    }

    [Fact]
    public void A_row_that_showed_the_quick_price_keeps_neither_that_nor_a_stock()
    {
        using var game = PlayedGame.AtHome();
        var list = game.Run(() => SceneController.Top.Node.Add("Rows").FromTop(0, 0, 800, 400).Add<ListView>());
        // The row gets a function that reads this variable, so the change to 89 must appear
        // without the row being set again.
        int price = 90;
        Show(new SpeedUpItemCellData { UseType = ItemUseType.Quick });
        price = 89;
        game.Step(1.1);
        Assert.Contains("89", game.TextsIn("Rows"));

        // The same cell now shows a food and then a speed-up item, so anything it fails to reset
        // would remain in view.
        Show(new StaminaRecoveryCellData { UseType = ItemUseType.Gem, MasterId = Dumplings });
        Show(new SpeedUpItemCellData { UseType = ItemUseType.Gem, MasterId = Breeze });
        // Longer than the 1.1 seconds in which the price was renewed above, so a renewal still
        // running would write its 89 again.
        game.Step(2);
        Assert.Equal(["10m", "Breeze", "Shortens any wait.", "3"], game.TextsIn("Rows"));

        var auto = new SpeedUpItemCellData { UseType = ItemUseType.Auto, MasterId = Breeze };
        Show(auto);
        Assert.Null(game.Host.Root.FindActive("ButtonGem"));
        Assert.Null(auto.GetAutoRefillItems());
        Assert.Throws<NotSupportedException>(() => game.Run(() => auto.RequestAuto(SceneController.Top.GetDialogManager())));

        void Show(GeneralItemCellData row) => game.Run(() =>
            list.Show<GeneralItemCellView>(1, GeneralItemCellView.Height, (cell, _) => cell.Set(row, SceneController.Top.GetDialogManager(), () => price)));
    }

    [Fact]
    public void Speed_up_rows_use_buy_and_finish_and_only_gems_that_were_spent_are_tracked()
    {
        using var game = PlayedGame.AtHome(Veteran.Prepare);
        var city = game.Player.CityComp;
        int field = city.BuildingList.First(building => building.MasterId == (int)BuildingType.RiceField).Id, breezes = game.Held(Breeze);
        game.Send(new UpgradeBuildingCmd { BuildingId = field });
        // The end time is taken before any request, as the fixed point from which the shortening
        // is measured.
        long end = city.GetActionEndTime(city.GetBuilding(field)!);
        var row = new SpeedUpItemCellData { BuildingId = field, MasterId = Breeze };

        Do(dialogs => row.RequestItem(dialogs, 1));
        Do(row.RequestGem);
        // A Breeze takes off 10 minutes, or 600,000 ms. One came from the stock and one was bought
        // for gems, so the time falls by 1,200,000 while the stock falls by only 1.
        Assert.Equal((end - 1_200_000, breezes - 1), (city.GetActionEndTime(city.GetBuilding(field)!), game.Held(Breeze)));
        Do(row.RequestQuick);
        Assert.Equal(0, city.GetUpgradeSkipCost(field));
        // The upgrade is finished by now, so both requests must be refused, and neither may add an
        // entry to the tracked spending.
        foreach (Action<DialogManager> request in new[] { row.RequestQuick, row.RequestGem })
        {
            Do(request);
            game.Answer("BuildingIsNotInUpgrading", "ButtonOk");
        }

        // The first entry belongs to the bought Breeze, whose id is 51, and the second to the
        // quick finish. Using a held item spends no gems and leaves no entry.
        Assert.Equal(["""Gem_Spend {"type":"2","product_id":"51"}""", """Gem_Spend {"type":"3"}"""], game.Tracked("Gem_Spend"));

        // Runs the request inside the game and then lets time pass, so that its outcome is there
        // before the next assertion.
        void Do(Action<DialogManager> request)
        {
            game.Run(() => request(SceneController.Top.GetDialogManager()));
            game.Step(Playing.Rest);
        }
    }

    [Fact]
    public void The_count_button_uses_all_packs_that_are_not_wasted()
    {
        const int ManaPack = 65;
        using var game = PlayedGame.AtHome(player =>
        {
            player.BaseComp.Mana = player.BaseComp.ManaMaxNum - 1000;
            foreach (int id in new[] { ManaPack, RicePack }) player.Give(ObjType.GeneralItem, 5, id);
        });
        // The first use leaves 4 of 5 packs. Rice has room for them all, so x4 is offered and 0
        // remain; mana began only 1000 below its maximum, so x2 is offered and 2 remain.
        foreach (var (resource, pack, offered, left) in new[] { (ResourceType.Mana, ManaPack, "x2", 2), (ResourceType.Rice, RicePack, "x4", 0) })
        {
            var row = game.OpenDialog<DialogResourceItemList>(dialog => dialog.Set(resource)).Node.Find<GeneralItemCellView>()!;
            game.Run(row.UseItemAndShowCountButton);
            game.Step(Playing.Rest);
            Assert.Equal([offered], game.TextsIn("ButtonCount"));
            game.TapAndWait("ButtonCount");
            Assert.Equal((left, null), (game.Held(pack), game.Host.Root.FindActive("ButtonCount")));
            // Closes the dialog, so that the next round finds its own row and count button.
            game.Press("Escape");
            game.Step(Playing.Rest);
        }
    }

    [Fact]
    public void What_was_received_is_shown_until_a_tap_sends_it_to_its_counters()
    {
        using var game = PlayedGame.AtHome();
        ObjData[] rewards = [new() { Type = ObjType.Rice, Num = 500 }, new() { Type = ObjType.Material, Id = 2, Num = 3 }];
        int closed = 0;
        game.Run(() => RewardCollect.Instance.ShowRewardTaken(rewards, () => closed++));
        game.TapAndWait("ButtonFullscreen"); // it is still fading in
        Assert.Equal(0, closed);
        game.TapAndWait("ButtonFullscreen");
        Assert.Equal(1, closed);
        Assert.Equal(3, game.Host.Scenes.Persistent.Find(nameof(RewardCollect))!.Children.Count);
    }

    [Fact]
    public void A_hero_received_twice_becomes_shards_and_the_callback_runs_after_the_animation()
    {
        using var game = PlayedGame.AtHome();
        // Starts empty and is filled by the dialog: the first hero is new, and the second is then
        // found here and turned into shards.
        Dictionary<int, CharaDataForCheck> roster = [];
        ObjData[] rewards =
            [new() { Type = ObjType.Chara, Id = Hero, Num = 3 }, new() { Type = ObjType.Chara, Id = Hero, Num = 4 }, new() { Type = ObjType.Rice, Num = 5 }];
        int closed = 0;
        var receipt = game.OpenDialog<DialogReceiveItem>(dialog => dialog.Set(rewards, roster, () => closed++));
        // For a character, Num is the rarity. The shards follow the second hero's rarity of 4, and
        // the roster is raised from 3 to 4 as well.
        int shards = game.Player.Tables.Core.CharaRarity[4].TransformRankupItem;
        Assert.Equal(["NEW", $"×{shards}", "×5"], game.TextsIn("LessFive"));
        Assert.Equal(4, roster[Hero].Rarity);

        game.TapAndWait("ButtonOk");
        game.TapAtOnce("ButtonOk");
        // The closing has begun but not ended; the callback must wait until the receipt is gone,
        // and then run once.
        Assert.Equal(0, closed);
        game.WaitFor(() => receipt.IsDestroyed, "The end of the receipt");
        Assert.Equal(1, closed);
        game.AssertFree();
    }
}
