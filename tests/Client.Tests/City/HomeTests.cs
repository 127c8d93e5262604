/*
 * Drives a played game at its home city through taps, cheats and direct calls, then checks what
 * the player would see: counters, menus, screens, badges and the pointing arrow. Each test starts
 * its own game with PlayedGame.AtHome and disposes it at the end, so no state passes between
 * tests. Within a test the order matters, since each step starts from the screen and the player
 * data the previous one left. Time moves through Step and the WaitFor calls, so effects that need
 * time are checked only after one of them.
 */
using Game.Character;
using Game.City;
using Game.Home;
using Game.Inventory;
using Game.Item;
using Game.Option;
using Game.Quest;
using Game.Shop;
using Game.Social;

namespace Client.Tests;

public class HomeTests
{
    [Fact]
    public void The_counters_follow_the_player_and_take_what_flies_to_them()
    {
        using var game = PlayedGame.AtHome(isDeveloper: true);
        var bar = game.WaitFor<ResourcePanel>().Node;
        // Reads the four counters afresh on each call, in the order gems, rice, iron, mana; index
        // 3 below is therefore mana.
        string[] Shown() => [.. new[] { "Gems", "Rice", "Iron", "Mana" }.Select(name => bar.Find(name)!.Get<ResourceCounter>()!.Text)];

        var player = game.Player.BaseComp;
        // The cheats add an amount, so the difference to the current total is passed to land on an
        // exact figure whatever the player started with.
        game.Cheat(CheatCodeType.AddGem, 99_999 - player.Gems);
        game.Cheat(CheatCodeType.AddResource, (int)ResourceType.Rice, 1_234_567 - game.Player.BaseComp.Rice);
        int mana = game.Player.BaseComp.Mana;
        // In this developer game a tap on the mana counter itself raises mana. The amount is left
        // open, so only an increase is awaited.
        game.Tap("ResourcePanel/Mana");
        game.WaitFor(() => game.Player.BaseComp.Mana > mana, "Mana");
        game.Step(1);
        Assert.Equal(["99999", "1234K", $"{player.Iron}", $"{game.Player.BaseComp.Mana}"], Shown());

        // Changing the field alone is followed by a PlayerSync event so the counter picks it up.
        // Mana is written in full, whereas the same 1,234,567 of rice was cut to 1234K.
        game.Player.BaseComp.Mana = 1_234_567;
        game.Run(() => GameEvent.Trigger(GameEventData.PlayerSync));
        game.Step(1);
        Assert.Equal("1234567", Shown()[3]);

        bool hasArrived = false;
        // The callback must run only when the flight ends, hence the check that it is still false
        // straight after the call.
        game.Run(() => RewardCollect.Instance.Collect(new() { Type = ObjType.Iron, Num = 5 }, new Vector2(540, 900), () => hasArrived = true));
        Assert.False(hasArrived);
        game.WaitFor(() => hasArrived, "The iron");

        game.Step(1);
        var flights = game.Run(() => RewardCollect.Instance.Node.Find(nameof(RewardCollect))!.Children);
        var start = game.Run(() => CityController.Instance.GetCellToUiCanvasLocalPos(new(0, 0)));
        // The icon count does not simply follow the value: zero rice still sends 3 icons, 500 mana
        // sends 5 and material sends none. The child list is fetched once and must reflect later
        // changes, being full after Set and empty .7 seconds on.
        foreach (var (value, type, icons) in new[] { (0, ObjType.Rice, 3), (500, ObjType.Mana, 5), (500, ObjType.Material, 0) })
        {
            game.Run(() => CollectResource.Instance.Set(value, type, start));
            Assert.Equal(icons, flights.Count);
            game.Step(.7);
            Assert.Empty(flights);
        }
    }

    [Fact]
    public void The_side_menu_leads_to_the_news_and_the_options()
    {
        using var game = PlayedGame.AtHome();
        var menu = game.WaitFor<MenuPanel>();

        game.Press("Escape");
        game.TapAndWait("ButtonMenu");
        Assert.True(menu.IsOpen);
        game.Tap(new Vector2(200, 900));
        Assert.False(menu.IsOpen);

        game.TapAndWait("ButtonMenu");
        game.TapAndWait("ButtonInfo");
        game.WaitFor<DialogWebView>();
        game.TapAndWait("ButtonOk");

        game.TapAndWait("ButtonMenu");
        game.TapAndWait("ButtonOption");
        var options = game.WaitFor<OptionMenu>();
        game.TapAndWait("BackButton");
        // Going back destroys the options and must not bring the side menu back with them.
        Assert.True(options.IsDestroyed);
        Assert.False(menu.IsOpen);
    }

    [Fact]
    public void Every_button_leads_to_its_screen()
    {
        using var game = PlayedGame.AtHome(Gardens.Busy);
        var scene = game.WaitFor<CitySceneController>();
        (string[] Buttons, Type Screen)[] doors =
        [
            (["ButtonQuest"], typeof(QuestUI)), ([TargetNames.Character], typeof(CharaListTopMenu)), (["ButtonWorld"], typeof(DialogShowWorldCBT)),
            (["ButtonProfile"], typeof(ProfileUI)), (["Boost1"], typeof(DialogBoostItemEffects)), (["ResourcePanel/Iron"], typeof(DialogResourceItemList)),
            (["ButtonMenu", "ButtonMail"], typeof(MailBoxMenu)), (["ButtonMenu", "ButtonInventory"], typeof(InventoryMenu)),
        ];
        // The buttons of a row are tapped in order, and a component of the row's type must then be
        // showing under the scene.
        foreach (var (buttons, screen) in doors)
        {
            game.TapAndWait(buttons);
            Assert.Contains(Shown.All<Component>(scene.Node), screen.IsInstanceOfType);
            // Rows open either menus or dialogs, so both kinds are closed to give the next row a
            // clear city.
            game.Run(scene.MenuUIManager.CloseAllUi);
            game.Run(scene.GetDialogManager().CloseAllDialog);
        }
        // Both buttons lead to the same shop scene, and the way back must reach the city before
        // the next one can be tapped.
        foreach (string button in new[] { "ButtonShop", "ResourcePanel/Gems" })
        {
            game.Tap(button);
            game.WaitForScene(SceneType.ShopScene);
            game.Tap("BackButton");
            game.WaitForScene(SceneType.CityScene);
        }
        // Comes last because the test does not return from this scene.
        game.Tap("ButtonGacha");
        game.WaitForScene(SceneType.GachaScene);
    }

    [Fact]
    public void One_click_too_many_on_what_closes_a_screen_presses_nothing_below_it()
    {
        using var game = PlayedGame.AtHome();
        // The last name in each row is the control that gets the double press; the names before it
        // open the screen holding it.
        string[][] ways = [["ButtonMission", "BackButton"], ["ButtonShop", "BackButton"], [TargetNames.Builed, "Tab2", "Card1"]];
        foreach (string[] way in ways)
        {
            game.TapAndWait(way[..^1]);
            // The position is taken before the first press, because that press may remove the
            // control and the second must land on the same spot.
            var place = game.Find(way[^1]).CanvasPosition;
            for (int i = 0; i < 2; i++)
            {
                game.Tap(place);
                game.Step(Playing.Rest);
            }
            Assert.False(game.Shows<ShopUI>() || game.Shows<ChatUI>(), $"After {way[^1]}");
        }
        // Shows that chat does open when pressed on purpose, so its absence above means something.
        game.TapAndWait("ButtonChat");
        Assert.True(game.Shows<ChatUI>());
    }

    [Fact]
    public void Badges_boosts_and_the_seven_days_follow_the_player_and_the_clock()
    {
        using var game = PlayedGame.AtHome(player =>
        {
            // Moves the start back by the whole mission period less 20 seconds, at 86,400,000 ms a
            // day. With a period of 7 days that is 604,780,000 ms, leaving 20 seconds to run, the
            // same as the boost below.
            player.BaseComp.StartOnTime -= player.Tables.Core.WeekMission.Attribute.MissionOpenTime * 86_400_000L - 20_000;
            player.BoostItemEffectList.Put(new() { EffectType = BoostItemEffectType.IronBoost, EndTime = player.CurrentServerTime + 20_000 });
            // With no mana the character badge starts empty, so the 1000 added later is what makes
            // it appear.
            player.BaseComp.Mana = 0;
        });
        var build = game.Find(TargetNames.Builed).Get<Tile>()!;
        Node[] passing = [game.Find("SevenDays"), game.Find("Boost1")];
        Assert.Equal("3", build.Badge);
        var heroes = game.Find(TargetNames.Character).Get<Tile>()!;
        Assert.Equal("", heroes.Badge);
        game.Cheat(CheatCodeType.AddResource, (int)ResourceType.Mana, 1000);
        Assert.Equal("!", heroes.Badge);

        // Starting this upgrade takes one off the build badge, from 3 to 2.
        game.Send(new UpgradeBuildingCmd { Category = BuildingCategoryType.Building, MasterId = (int)BuildingType.Mine, X = -7, Y = 4 });
        Assert.Equal("2", build.Badge);
        // One second past the 20 given to both the seven days and the boost, so both nodes must
        // have gone inactive.
        game.Step(21);
        Assert.All(passing, node => Assert.False(node.Active));
    }

    [Fact]
    public void The_arrow_goes_at_any_press_unless_it_demands_one_on_its_control()
    {
        using var game = PlayedGame.AtHome();
        var target = game.Find(TargetNames.Builed);
        // Left puts the arrow on the right of its target, at a larger X. Without Forced, a press
        // elsewhere removes it.
        var loose = game.Run(() => Attention.Create(target, AttentionDirection.Left));
        Assert.True(loose.Arrow!.CanvasPosition.X > target.CanvasPosition.X);
        game.Tap(new Vector2(200, 700));
        Assert.Null(loose.Arrow);

        var forced = game.Run(() => Attention.Create(target));
        game.Run(() => forced.Forced(target));
        Assert.True(forced.Arrow!.CanvasPosition.Y > target.CanvasPosition.Y, "Below the footer there is no room for it.");
        // While forced, a press on another control neither opens its screen nor ends the arrow;
        // the press on the target does both.
        game.TapAndWait("ButtonQuest");
        Assert.False(game.Shows<QuestUI>() || forced.IsDestroyed);
        game.TapAndWait(TargetNames.Builed);
        Assert.True(game.Shows<DialogCitySelect>() && forced.IsDestroyed);
    }
}
