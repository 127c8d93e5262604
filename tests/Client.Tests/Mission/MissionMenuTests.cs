/*
 * Plays the mission menus, the mission line on the home screen and the week's event as a player
 * would, by tapping named nodes in a running game. A test usually passes PlayedGame.AtHome a
 * callback that shapes the player before play starts, then taps, lets game time pass with Step or
 * WaitFor, and compares the screen with the player's state and the tracked events. Rewards fly and
 * rows move over many frames, so the moment of a tap or check is often the very thing under test.
 * Other tests refuse requests, lose a reply or stop the server to see that the menus recover.
 */
using Game.Character;
using Game.City;
using Game.Gacha;
using Game.Item;
using Game.Mission;
using Game.Quest;
using Game.Utility;

namespace Client.Tests;

public class MissionMenuTests
{
    /// <summary>
    /// A player whose S1QuestId is FirstQuest has the garden mission QuestMission ready to collect;
    /// many tests start from that state through ClearFirstQuest.
    /// </summary>
    const int FirstQuest = 201, QuestMission = 102, Dumplings = 14;
    const long Day = DateTimeEx.OneDayMilliseconds;
    /// <summary>
    /// Both menu buttons are named ButtonMission, so the parent's name is needed to tell them
    /// apart.
    /// </summary>
    const string Missions = "Mission/ButtonMission", Week = "SevenDays/ButtonMission", Line = "ButtonLine";

    static void ClearFirstQuest(PlayerState player) => player.BaseComp.S1QuestId = FirstQuest;
    /// <summary>
    /// A node without a badge gives an empty text, the same as a badge without text, so "" means
    /// that nothing is waiting.
    /// </summary>
    static string BadgeOf(PlayedGame game, string name) => game.Find(name).Find<Badge>()?.Text ?? "";
    static MissionState StateOf(PlayedGame game, int id) => game.Player.Tables.Core.GardenMission[id].GetState(game.Player);
    /// <summary>
    /// Looks the row up anew at each call. After a collected mission has moved away, the same call
    /// returns the row that took its place.
    /// </summary>
    static Node FirstRow(PlayedGame game) => game.Find("Missions/List").Get<ListView>()!.Find(0)!.Node;
    static MenuUIBase? TopMenu(PlayedGame game) => game.Run(() => SceneController.Top.MenuUIManager.GetTopMenu());
    /// <summary>
    /// Reads the wall that the city displays, which can lag behind the chapter in the player's data
    /// while a dialog is open.
    /// </summary>
    static int ShownWall(PlayedGame game) => game.Run(() => WallManager.Instance.WallLevel);

    /// <summary>Changes the tables on the game's side only.</summary>
    static void AddReward(PlayedGame game, int lootId, ObjType type, int id) =>
        ((List<ObjData>)game.Player.Tables.Core.MissionLoot[lootId].Rewards).Add(new() { Type = type, Id = id, Num = 1 });

    [Fact]
    public void A_garden_mission_is_collected_goes_to_the_end_and_the_next_one_leads_on()
    {
        using var game = PlayedGame.AtHome(ClearFirstQuest);
        Assert.Equal("1", BadgeOf(game, Missions));
        Assert.StartsWith("[Done] Clear", game.TextsIn(Line)[0]);
        int mana = game.Player.BaseComp.Mana;

        game.TapAndWait(Missions);
        // Only one mission of the chapter is done, so the chapter's own reward must not be open to
        // a tap yet.
        Assert.False(game.Find("ButtonChapter").Get<Button>()!.Interactable);
        game.Tap("ButtonCollect");
        var rows = game.Find("Missions/List").Get<ListView>()!.ActiveCells;
        // Checks every frame of the move, not just its end: Y grows upwards, and each row must
        // stay at least its own height above the next, so that rows do not overlap on the way.
        for (int frame = 0; frame < 90; frame++)
        {
            game.Step();
            Assert.All(rows.Zip(rows.Skip(1)), pair => Assert.InRange(pair.First.Node.Position.Y - pair.Second.Node.Position.Y, pair.First.Node.Size.Y, 1e4));
        }
        Assert.Equal((MissionState.Taken, mana + 50), (StateOf(game, QuestMission), game.Player.BaseComp.Mana));
        Assert.Equal("Build the Mine", game.TextsIn("Missions")[0]);

        game.TapAndWait("BackButton");
        Assert.Equal(("", "[0/1] Build the Mine"), (BadgeOf(game, Missions), game.TextsIn(Line)[0]));
        game.TapAndWait(Line);
        game.WaitFor<DialogCitySelect>();
        Assert.Equal(["""Mission_Garden {"id":"102"}"""], game.Tracked("Mission_"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_chapter_widens_the_wall_by_one_level_from_the_menu_and_from_the_line(bool inMenu)
    {
        using var game = PlayedGame.AtHome(player => player.FinishChapter(1));
        // The menu first shows the reward in a dialog, and the wall keeps level 1 until ButtonOk
        // closes it. A tap on the line needs no such step, so both ways meet only at the tap
        // below.
        if (inMenu)
        {
            game.TapAndWait(Missions, "ButtonChapter");
            Assert.True(game.Shows<DialogReceiveItem>() && game.Shows("Garden_mission_chclear"));
            Assert.Equal(1, ShownWall(game));
        }
        game.TapAndWait(inMenu ? "ButtonOk" : Line);
        game.Step(4);

        Assert.Equal((2, 2, false), (ShownWall(game), game.Player.BaseComp.GardenMissionChapter, game.Shows<MissionUI>()));
        Assert.Equal("[0/1] Build the Academy", game.TextsIn(Line)[0]);
        game.AssertFree();
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Drinks_are_used_and_stories_offered_in_turn_even_if_the_menu_closes_during_the_flight(bool inMenu)
    {
        // The player owns one drink from the start, because AddReward changes only the game's
        // tables and not what the server knows of the mission.
        using var game = PlayedGame.AtHome(player =>
        {
            ClearFirstQuest(player);
            player.ItemComp.ObjList.Put(new() { Type = ObjType.GeneralItem, Id = Dumplings, Num = 1 });
        });
        AddReward(game, QuestMission, ObjType.GeneralItem, Dumplings);
        AddReward(game, QuestMission, ObjType.Scenario, 1);
        AddReward(game, QuestMission, ObjType.Scenario, 2);
        if (inMenu) game.TapAndWait(Missions);
        // Tap is used here instead of TapAndWait, so that the menu can be closed while the rewards
        // are still on their way.
        game.Tap(inMenu ? "ButtonCollect" : Line);
        game.WaitFor(() => game.Held(Dumplings) == 0, "The use of the drink");
        if (inMenu) game.Tap("BackButton");

        // The first story is declined on purpose: the answer No must not drop the second one from
        // the queue.
        game.Answer("Story_opening", "ButtonNo");
        game.Answer("Story_after_tutorial", "ButtonYes");
        game.WaitForLine();
        Assert.False(game.Shows<MissionUI>());
    }

    [Fact]
    public void A_mission_that_others_wait_for_says_so()
    {
        using var game = PlayedGame.AtHome(player =>
        {
            Veteran.Prepare(player);
            // Set after Prepare, so that this chapter stands whatever the preparation has written.
            player.BaseComp.GardenMissionChapter = 2;
        });
        game.TapAndWait(Line);
        Assert.True(game.Shows("Garden_mission_unlock"));
    }

    [Fact]
    public void A_refused_claim_says_why_and_can_be_tried_again()
    {
        using var game = PlayedGame.AtHome(ClearFirstQuest);
        using var relay = game.Refuse<GetGardenMissionRewardCmd>(Result.MissionNotOpened);
        game.TapAndWait(Missions, "ButtonCollect");
        game.Answer(nameof(Result.MissionNotOpened), "ButtonOk");

        // An answer of null lets the request through to the server, so the second try is a real
        // claim. The single tracked event then shows that the refused one was not counted.
        relay.Answer = _ => null;
        game.TapAndWait("ButtonCollect");
        Assert.Equal(MissionState.Taken, StateOf(game, QuestMission));
        Assert.Single(game.Tracked("Mission_"));
    }

    [Fact]
    public void A_lost_reply_and_hasty_taps_pay_once()
    {
        using var game = PlayedGame.AtHome(ClearFirstQuest);
        using var relay = game.Intercept();
        // With the reply lost, the server may have paid already while the game does not know it.
        // Repeating the claim must therefore bring the 50 mana once and show no error dialog.
        relay.HarmNext<GetGardenMissionRewardCmd>(Fault.ReplyLost);
        int mana = game.Player.BaseComp.Mana;
        game.TapAndWait(Missions);
        // The position is taken once, because the button moves away with its row. The five taps,
        // .05 seconds apart, hit the same spot whatever lies there by then.
        var button = game.Find("ButtonCollect").CanvasPosition;
        for (int i = 0; i < 5; i++, game.Step(.05)) game.Tap(button);

        game.WaitFor(() => game.TextsIn("Missions")[0] == "Build the Mine", "The list without the mission");
        Assert.Equal((mana + 50, false), (game.Player.BaseComp.Mana, game.Shows<DialogYesNoOk>()));
        game.AssertFree();
        game.AssertServerAgrees();
    }

    [Theory]
    [InlineData(Missions, "Tab1")]
    [InlineData(Missions, "Tab2")]
    [InlineData(Week, "Tab1")]
    public void Clicks_that_go_on_after_the_last_collect_do_not_leave_the_missions(string menu, string tab)
    {
        using var game = PlayedGame.AtHome(player =>
        {
            player.Reset();
            ClearFirstQuest(player);
            player.Profile.GachaPlayCount = 2;
            player.MissionComp.CountDailyMission(DailyMissionType.PveNormalTimes, 5);
        });
        game.TapAndWait(menu, tab);
        var missions = TopMenu(game);
        var button = game.Find("ButtonCollect").CanvasPosition;
        // Twelve clicks over 1.2 seconds outlast the rewards that are ready. As the rows close up,
        // a ButtonGo comes to lie under the resting pointer, and clicking on must not follow it.
        for (int click = 0; click < 12; click++, game.Step(.1)) game.Tap(button);
        Assert.True(FirstRow(game).FindChild("ButtonGo")!.Active);
        Assert.Same(missions, TopMenu(game));

        game.Tap(button + new Vector2(70, 0)); // the pointer moves, but stays on the button
        game.Step(Playing.Rest);
        Assert.NotSame(missions, TopMenu(game));
    }

    /// <summary>
    /// Unlike the test before, the pointer does move between the two clicks here, so it is the
    /// short time since the rows moved that must hold the second click back.
    /// </summary>
    [Theory]
    [InlineData(Missions, "Tab1")]
    [InlineData(Missions, "Tab2")]
    [InlineData(Week, "Tab1")]
    public void A_click_where_the_next_reward_was_does_not_leave_the_missions_when_the_rows_have_just_moved(string menu, string tab)
    {
        using var game = PlayedGame.AtHome(player =>
        {
            player.Reset();
            player.BaseComp.S1QuestId = 203;
            player.Profile.CharaLevelUpCount = 10;
            player.MissionComp.CountDailyMission(DailyMissionType.PveNormalTimes, 5);
            player.MissionComp.CountDailyMission(DailyMissionType.CollectRiceTimes, 1);
        });
        game.TapAndWait(menu, tab);
        var missions = TopMenu(game);
        var list = game.Find("Missions/List").Get<ListView>()!;
        Node ButtonOf(int row, string name) => list.Find(row)!.Node.FindChild(name)!;
        // Stored before the first claim. Two rewards are ready, so after it the second mission
        // moves up to row 0 and this spot lies on the ButtonGo of the new row 1.
        var next = ButtonOf(1, "ButtonCollect").CanvasPosition;
        game.Tap(ButtonOf(0, "ButtonCollect").CanvasPosition);
        game.WaitFor(() => ButtonOf(1, "ButtonGo").Active, "The list without the first mission");
        game.Step(.5);
        game.Tap(next);
        game.Step(Playing.Rest);
        Assert.Same(missions, TopMenu(game));

        // After a further pause the same spot works again, which shows that the click is held back
        // for a time and not for good.
        game.Step(1);
        game.Tap(next);
        game.Step(Playing.Rest);
        Assert.NotSame(missions, TopMenu(game));
    }

    [Fact]
    public void A_second_click_on_the_line_that_has_paid_does_not_open_the_next_mission()
    {
        using var game = PlayedGame.AtHome(ClearFirstQuest);
        var line = game.Find(Line).CanvasPosition;
        // The first click collects the reward. The other two, .4 seconds apart, land on the line
        // when it may already show the next mission, and only a click from another spot may open
        // that one.
        for (int click = 0; click < 3; click++, game.Step(.4)) game.Tap(line);
        Assert.Equal((MissionState.Taken, false), (StateOf(game, QuestMission), game.Shows<DialogCitySelect>()));

        game.Tap(line + new Vector2(40, 0));
        game.WaitFor<DialogCitySelect>();
    }

    [Fact]
    public void Items_among_the_rewards_and_the_point_counter_explain_themselves()
    {
        using var game = PlayedGame.AtHome(ClearFirstQuest);
        game.TapAndWait(Missions);
        TapReward(FirstRow(game), 0);
        Assert.False(game.Shows<DialogBehaviour>());
        TapReward(FirstRow(game), 1);
        Assert.True(game.Shows<DialogItemDetail>());
        game.TapAndWait("CloseButton", "Tab2", "ButtonPoints");
        game.Answer(Words.DailyMissionsInfo, "ButtonOk");

        game.TapAndWait("Chest5");
        TapReward(game.Find("Column"), 1);
        // Both dialogs must be up: the item's detail opens above the chest's dialog without
        // closing it.
        Assert.True(game.Shows<DialogItemDetail>() && game.Shows<DialogDailyMissionReward>());

        void TapReward(Node within, int index)
        {
            game.Tap(Shown.All<ItemInfoUI>(within).ElementAt(index).Node.CanvasPosition);
            game.Step(Playing.Rest);
        }
    }

    [Fact]
    public void A_days_tab_counts_a_reward_that_falls_due_and_items_alone_leap_before_their_row_moves()
    {
        using var game = PlayedGame.AtHome(player => player.Profile.GachaPlayCount = 2);
        game.TapAndWait(Week);
        // The quest is set while the menu is open, so the tab's badge has to be counted again
        // without reopening the menu.
        game.Cheat(CheatCodeType.SetS1OpenedQuest, 204);
        Assert.Equal("2", BadgeOf(game, "Tab1"));

        string title = game.TextsIn("Missions")[0];
        game.Tap(FirstRow(game).FindChild("ButtonCollect")!.CanvasPosition);
        // The title is compared during the leap, when the icon is more than 1.1 times its size, to
        // show that the row waits for it. The order changes only afterwards.
        game.WaitFor(() => FirstRow(game).Find<ItemInfoUI>()!.Node.Scale.X > 1.1f, "The leap");
        Assert.Equal(title, game.TextsIn("Missions")[0]);
        game.WaitFor(() => game.TextsIn("Missions")[0] != title, "The new order");
    }

    [Fact]
    public void Points_open_a_chest_and_the_reset_takes_both_back_while_the_menu_is_open()
    {
        using var game = PlayedGame.AtHome(player =>
        {
            player.Reset();
            // The reset falls due 20 seconds into the game, so the checks of points and chests
            // below have to finish within that time.
            player.BaseComp.NextDailyResetTime = player.CurrentServerTime + 20_000;
            player.MissionComp.CountDailyMission(DailyMissionType.PveNormalTimes, 5);
        });
        int rice = game.Player.BaseComp.Rice;
        game.TapAndWait(Missions, "ButtonCollect", "Chest2");
        // One daily mission brings 20 points: too few for Chest2, which asks for 40, but enough
        // for Chest1, which pays 200 rice.
        Assert.Contains("20 of 40 points", game.TextsIn("Column"));
        game.TapAndWait("CloseButton", "Chest1", "ButtonOk");
        game.WaitFor(() => !game.Shows<DialogDailyMissionReward>(), "The end of the chest's dialog");
        Assert.Equal(rice + 200, game.Player.BaseComp.Rice);
        game.TapAndWait("Chest1");
        Assert.True(game.Shows(Words.RewardCollected));
        game.TapAndWait("CloseButton");

        game.WaitFor(() => game.TextsIn("ButtonPoints") is ["0"], "The new day", timeout: 20);
        game.Step(1);
        Assert.Equal(["Go on quests ×5", "0/5"], game.TextsIn("Missions")[..2]);
        // The countdown must have started again for the new day and not stand at zero.
        Assert.DoesNotContain("00:00:00", game.TextsIn("Remain")[0]);
        Assert.Equal(["""Mission_dailys {"id":"1"}"""], game.Tracked("Mission_"));
    }

    [Fact]
    public void The_list_stays_where_it_was_scrolled_when_a_day_ends_without_a_connection()
    {
        using var game = PlayedGame.AtHome(player => player.BaseComp.NextDailyResetTime = player.CurrentServerTime + 20_000);
        game.FollowLink("[menu:mission:Daily]");
        game.StopServer();
        game.Run(() => PlayerManager.Instance.Player.Disconnect());
        // One second more than the 20 left until the reset, so the day is over but no server can
        // confirm it. Whatever the menu does while it waits must not throw the list back to its
        // start.
        game.Step(21);
        var list = game.Find("Daily/Missions/List").Get<ListView>()!;
        game.Run(() => list.Normalized = Vector2.One);
        var end = list.Offset;
        game.Step(2);
        Assert.Equal(end, list.Offset);
    }

    [Fact]
    public void A_chest_shines_when_its_points_arrive_even_if_more_are_on_the_way()
    {
        using var game = PlayedGame.AtHome(player =>
        {
            player.Reset();
            player.MissionComp.CountDailyMission(DailyMissionType.PveNormalTimes, 5);
            player.MissionComp.CountDailyMission(DailyMissionType.CollectRiceTimes, 1);
        });
        game.TapAndWait(Missions);
        // Taps .3 seconds apart put the second mission's points on their way before the first have
        // landed. The counter at 20 marks the moment between the two arrivals.
        for (int mission = 0; mission < 2; mission++, game.Step(.3)) game.Tap(FirstRow(game).FindChild("ButtonCollect")!.CanvasPosition);
        game.WaitFor(() => game.TextsIn("ButtonPoints") is ["20"], "The first points");
        Assert.True(game.Find("Chest1/Chest").FindChild("Light")!.Active);
    }

    [Fact]
    public void A_waiting_reward_is_recommended_first_and_the_day_before_the_garden()
    {
        using var game = PlayedGame.AtHome();
        Assert.Equal((1, 0), Ask());
        game.Cheat(CheatCodeType.SetS1OpenedQuest, FirstQuest);
        Assert.Equal((QuestMission, 1), Ask());
        // Mission 12 is finished before 9, yet 9 is recommended, so the latest to finish does not
        // win. The badge counts both together with the garden mission, which makes 3.
        game.Cheat(CheatCodeType.SetDailyMissionFinishedWithOneMissionId, 12);
        game.Cheat(CheatCodeType.SetDailyMissionFinishedWithOneMissionId, 9);
        Assert.Equal((9, 3), Ask());

        (int, int) Ask() => game.Run(() =>
            (MissionParameter.RecommendMission(MissionParameter.MissionType.All)!.Id, MissionParameter.Badge(MissionParameter.MissionType.All)));
    }

    [Fact]
    public void A_link_chooses_the_tab_once()
    {
        using var game = PlayedGame.AtHome();
        // The link must be used up by the first opening. Otherwise the second one, by the button,
        // would land on the daily tab again and not on the garden.
        game.Run(() => ParameterManager.Instance.JumpParameter.Exec("[menu:mission:Daily]"));
        Assert.True(game.Shows("daily_mission_title"));
        game.TapAndWait("BackButton", Missions);
        Assert.True(game.Shows("Garden_mission_title"));
    }

    [Fact]
    public void The_week_opens_on_the_day_with_a_reward_and_a_new_day_unlocks_its_tab()
    {
        using var game = PlayedGame.AtHome(player =>
        {
            // Moves the start back by two days less 15 seconds, so the third day begins 15 seconds
            // into the game. Both counts fulfil a mission, but the badge shows 1 because the chat
            // mission belongs to the third day, still locked.
            player.BaseComp.StartOnTime -= 2 * Day - 15_000;
            (player.Profile.GachaPlayCount, player.Profile.SendGlobalMessageCount) = (2, 1);
        });
        Assert.Equal("1", BadgeOf(game, Week));
        game.TapAndWait(Week, "ButtonCollect", "Tab3/ButtonLock");
        Assert.True(game.Shows("days_mission_close") && game.Player.MissionComp.IsSevenDaysMissionRewardTaken(13));

        game.WaitFor<DialogYesNoOk>(timeout: 15);
        game.Answer("DailyMission_Update", "ButtonOk");
        Assert.True(game.Find("Tab1").Get<Toggle>()!.IsOn);
        Assert.Equal("1", BadgeOf(game, "Tab3"));
        game.TapAndWait("Tab3");
        Assert.Equal("Say hello in the chat", game.TextsIn("Missions")[0]);
        Assert.Equal(["""Mission_3days {"id":"13"}"""], game.Tracked("Mission_"));
    }

    [Fact]
    public void The_last_days_keep_all_tabs_and_the_end_waits_for_the_return_from_a_link()
    {
        // Ten days less 10 seconds: the event ends shortly after the game starts, while the menu
        // is covered by the quests that ButtonGo opens.
        using var game = PlayedGame.AtHome(player => player.BaseComp.StartOnTime -= 10 * Day - 10_000);
        game.TapAndWait(Week);
        Assert.Equal(7, Shown.All<Toggle>(game.Find("Tabs")).Count(tab => tab.Interactable));
        game.TapAndWait("Tab2", "Tab6", "ButtonGo");
        game.WaitFor<QuestUI>();
        game.Step(10);
        // The end has passed by now, but the news of it must not break into the menu that the link
        // led to. It comes after Back.
        Assert.False(game.Shows<DialogYesNoOk>());

        game.Run(() => SceneController.Top.MenuUIManager.Back());
        game.Answer("days_mission_end", "ButtonOk");
        game.Step(Playing.Rest);
        Assert.False(game.Shows<WeekMissionUI>());

        // Opening the menu after the end must repeat the message and close again, not leave an
        // event that is over on the screen.
        game.OpenMenu<WeekMissionUI>();
        game.Answer("days_mission_end", "ButtonOk");
        game.Step(Playing.Rest);
        Assert.False(game.Shows<WeekMissionUI>());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_last_hero_is_revealed_and_marked_as_new_only_if_not_owned(bool isOwned)
    {
        using var game = PlayedGame.AtHome(player =>
        {
            player.FinishDays(7);
            if (isOwned) player.CharaComp.CharaList.Put(new() { MasterId = player.Tables.Core.WeekMission.Hero.Id, Rarity = 5, Level = 1 });
        });
        game.TapAndWait(Week, "ButtonDetail");
        Assert.True(game.Shows<DialogCharaDetail>());
        game.TapAndWait("ButtonOk", "ButtonHero");
        var reveal = game.WaitFor<GachaGetCharaMenu>();
        game.Step(5);
        // An owned hero turns into shards, so the presence of a ShardIcon tells the two cases
        // apart.
        Assert.Equal(isOwned, Shown.All<ShardIcon>(reveal.Node).Any());

        game.TapAndWait("ButtonSkip");
        Assert.Equal(["Collected"], game.TextsIn("ButtonHero"));
    }

    /// <summary>
    /// The event lasts ten days: on day 9 the hero still greets unless already taken, and at 10
    /// full days no greeting comes even if the reward was left.
    /// </summary>
    [Theory]
    [InlineData(9, false, true)]
    [InlineData(9, true, false)]
    [InlineData(10, false, false)]
    public void After_the_news_the_hero_greets_until_taken_or_until_the_event_ends(int daysPassed, bool isTaken, bool greets)
    {
        using var game = PlayedGame.AtHome(player =>
        {
            player.BaseComp.StartOnTime -= daysPassed * Day;
            if (isTaken) player.BaseComp.SetFlag(PlayerFlagsType.IsSevenDaysMissionLastRewardTaken);
        });
        game.Run(() => Game.Home.LoginPopupManager.MarkSeen(0));
        game.Run(Game.Home.LoginPopupManager.Check);
        game.Run(() => Game.Home.LoginPopupManager.Popup(CityController.Instance));
        game.WaitFor<DialogWebView>();
        // The greeting has to wait behind the news, so it is checked once before the news is
        // closed and once after.
        Assert.False(game.Shows<MissionLoginPopup>());
        game.TapAndWait("ButtonOk");
        Assert.Equal(greets, game.Shows<MissionLoginPopup>());
    }

    [Theory]
    [InlineData(AppLanguageType.En)]
    [InlineData(AppLanguageType.Ja)]
    [InlineData(AppLanguageType.ZhHans)]
    [InlineData(AppLanguageType.ZhHant)]
    public void Every_title_and_condition_fits_its_row_and_the_line(AppLanguageType language)
    {
        using var game = PlayedGame.AtHome(language: language);
        var tables = game.Player.Tables.Core;
        var line = game.Find(Line).Find<Label>()!;
        game.TapAndWait(Missions);
        foreach (var mission in tables.GardenMission.Records.Values.Concat<IMission>(tables.WeekMission.Records.Values))
            AssertFits(Row().FindChild("Title")!.Get<Label>()!, mission.Title!);
        // The long prefix with two digits on both sides takes more room than a count such as
        // [0/1], so the line is measured near its widest.
        foreach (var mission in tables.GardenMission.Records.Values.Concat<IMission>(tables.GardenChapter.Records.Values))
            AssertFits(line, mission.Title! with { Prefix = "[10/24]" });
        foreach (IMission chapter in tables.GardenChapter.Records.Values) AssertFits(game.Find("Strip").Find<Label>()!, chapter.Title!);

        game.TapAndWait("Tab2");
        foreach (var mission in tables.DailyMission.Records.Values)
        {
            AssertFits(Row().FindChild("Title")!.Get<Label>()!, mission.Title);
            if (mission.ConditionText(game.Player) is { } condition) AssertFits(Row().FindChild("Condition")!.Get<Label>()!, condition);
        }

        // Searches again at each call, because a change of tab changes the rows under Missions.
        Node Row() => Shown.All<ListCell>(game.Find("Missions")).First().Node;

        void AssertFits(Label label, Phrase phrase) => game.Run(() =>
        {
            label.Text = phrase.Say(Localize);
            // A label may shrink its text to 85% of its size and no further. In a label 200 wide,
            // a text that wants 235 passes (199.75) and one that wants 240 fails (204).
            Assert.True(label.PreferredSize.X * .85f <= label.Node.Size.X, $"\"{label.Text}\" shrinks too much in {label.Node}.");
        });
    }
}
