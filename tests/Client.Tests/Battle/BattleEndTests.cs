/*
 * Plays the game through its screens against a server that can be stopped, started again or
 * reached through a relay, and checks how a battle ends: won, lost, continued, retired, refused or
 * cut off. xUnit builds a new instance for each test, so each has its own game and its own bot.
 * The usual path is to start a quest, let the bot fight, wait for the dialog or result menu that
 * follows, and then compare the player's data, the tracked events and the scene. The waits keep
 * the order: an answer needs its dialog on the screen first.
 */
using Game.Battle;
using Game.Battle.Dialogs;
using Game.Battle.Results;
using Game.Item;
using Game.Samples;
using Game.Story;
using PlaybackState = Game.Battle.Playback.PlaybackState;

namespace Client.Tests;

/// <summary>From the garden into a battle and back, with a real server: how a battle ends, and what may go wrong then.</summary>
public sealed class BattleEndTests : IDisposable
{
    /// <summary>
    /// StartEasyQuest trains the team with Mighty before EasyQuest, so that the fight is won;
    /// LoseQuest enters HopelessQuest without training, so that it is lost.
    /// </summary>
    const int EasyQuest = 201, HopelessQuest = 710, Mighty = 60;

    readonly PlayedGame game = PlayedGame.AtHome(isDeveloper: true);
    readonly BattleTour bot;

    /// <summary>
    /// The tour needs the game, and a field initialiser cannot read another instance field, so it
    /// is built here.
    /// </summary>
    public BattleEndTests() => bot = new(game);

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Evaluated at each use rather than held, so a comparison reads the object that the game has
    /// at that moment, also after entering the city again.
    /// </summary>
    PlayerData Me => game.Player.BaseComp;

    CoreGameController StartEasyQuest()
    {
        bot.Train(Mighty);
        return bot.StartQuest(EasyQuest);
    }

    /// <summary>
    /// Returns with the offer to continue still open, for the caller to answer. The speed button is
    /// pressed before the fight, so the battle itself runs at 2; callers can therefore tell the
    /// normal clock during the offer from the battle's own speed after it.
    /// </summary>
    CoreGameController LoseQuest()
    {
        var battle = bot.StartQuest(HopelessQuest);
        game.Tap("ButtonSpeed");
        bot.Fight(battle);
        game.WaitFor<DialogCoreContinue>();
        return battle;
    }

    /// <summary>
    /// The text is looked up inside the game, so the check does not depend on the language. The
    /// shown texts are joined because the message may be only a part of them. The dialog stays
    /// open, and the test has to answer it.
    /// </summary>
    void AssertSaid(string textId) =>
        Assert.Contains(game.Run(() => Localize(textId)), string.Concat(Shown.Texts(game.WaitFor<MessageDialog>().Node)));

    [Fact]
    public void A_bot_plays_quests_and_a_duel_and_retires_without_a_fault()
    {
        const int Quest = 1, Duel = 4, GivenUp = 49; // the tour chooses the kind of battle by these numbers
        Assert.Equal(BattleEnd.Won, bot.Play(Quest));
        bot.Play(Duel);
        // One quest and one duel have been played by now, and only the duel may have been counted
        // here.
        Assert.Equal(1, game.Player.Profile.PvpPlayCount);
        Assert.Equal(BattleEnd.Retired, bot.Play(GivenUp));
    }

    [Fact]
    public void Giving_up_stops_a_cascade_that_hurries_to_the_next_wave()
    {
        // The seed is chosen for a cascade that still runs after the last enemy of the first wave
        // has fallen; a short one would be over before the retreat could interrupt it.
        var stage = new StagedBattle(game, SampleBattle.Quest(BattleStageTests.TwoWaves, seed: BattleStageTests.SeedOfLongCascade));
        stage.WeakenEnemies().Explode().Press("ButtonRetire");
        game.WaitFor(() => game.Host.TimeScale > 1, "The leftover cascade");
        // In this dialog ButtonNo is the button that gives up: the city follows it.
        bot.Answer<DialogCoreRetire>("ButtonNo");
        // The clock stands still from the answer until the scene has changed, so the cascade
        // cannot run on into the second wave. In the city it has to be back at 1, or everything
        // there would stand still too.
        Assert.Equal(0, game.Host.TimeScale);
        game.WaitForScene(SceneType.CityScene);
        Assert.Equal(1, game.Host.TimeScale);
    }

    [Fact]
    public void A_win_pays_what_its_screen_shows_and_retry_starts_the_same_quest()
    {
        // Read before the battle, since the reward is added to what the player already has.
        int riceBefore = Me.Rice;
        var battle = StartEasyQuest();
        Assert.Equal(battle.Combat.Quest!.Bgm, game.Music());
        game.Picture(320, 180).Dispose(); // the window is wide before the result is built
        bot.Fight(battle);
        game.Tap("ButtonSpeed"); // applies to the next battle; the end of this one keeps its speed
        var menu = game.WaitFor<BattleResultWin>();
        game.Step(5);

        var quest = battle.Combat.Quest!;
        // Experience is compared with the quest's value alone, because this player starts with
        // none, while rice comes on top of riceBefore. The 1 shows that the result screen runs at
        // normal speed although the speed button has just been pressed.
        Assert.Equal((quest.StageExp, riceBefore + quest.DropRice, 1), (Me.Exp, Me.Rice, game.Host.TimeScale));
        Assert.Contains($"+{quest.StageExp}", Shown.Texts(menu.Node));
        Assert.Contains($"+{quest.DropRice}", Shown.Texts(menu.Node));
        Assert.Equal([$"{quest.DropRice + quest.DropIron}"], Shown.Texts(battle.Rewards.Node.Find("Food")!)); // what the enemies have dropped
        Assert.Equal("kq7_bgm_jingle_victory", game.Music());
        bool[] stars = battle.BattleCore.Stars;
        Assert.Equal(stars, Shown.All<ConditionRow>(menu.Node).Select(row => row.IsLit));
        // The stars are read as decimal digits: true, false, true is joined to "101" and becomes
        // 101, while false, true, true is "011" and becomes 11, without its leading zero.
        int digits = int.Parse(string.Concat(stars.Select(star => star ? 1 : 0)));
        Assert.Equal($$"""Battle_Win {"mission":"{{EasyQuest}}","star":"{{digits}}"}""", game.Tracked("Battle_")[^1]);

        // The comparison uses the numeric order of ObjType: finds of the kinds below Material are
        // passed over.
        var find = Shown.All<FindCell>(menu.Node).Select(cell => cell.Node.Find<ItemInfoUI>()!).First(icon => icon.Type >= ObjType.Material);
        game.Tap(find.Node.CanvasPosition);
        game.Step(Playing.Rest);
        Assert.True(game.Shows<DialogItemDetail>());
        // The detail dialog is closed first, so that the tap on the retry button reaches the menu.
        game.Run(menu.DlgMgr.CloseAllDialog);

        int stamina = game.Player.QuestComp.QuestStamina;
        game.Tap("ButtonRetry");
        var again = bot.WaitForBattle();
        // The retry costs stamina once more, and it runs at 2, the speed chosen at the end of the
        // battle before.
        Assert.Equal((quest, stamina - quest.Stamina, 2), (again.Combat.Quest, game.Player.QuestComp.QuestStamina, game.Host.TimeScale));
        // With the old seed the retry would deal the same battle again.
        Assert.NotEqual(battle.BattleCore.Start.Seed, again.BattleCore.Start.Seed);
    }

    [Fact]
    public void Clicks_for_the_closing_story_or_the_battles_buttons_do_not_start_the_quest_again()
    {
        var quest = game.Player.Tables.Core.NormalAreaQuest[210];
        // The closing story has to count as unseen, or it would not play after the win and the
        // wait for its line would fail.
        game.Run(() => ScenarioManager.Forget([quest], QuestScenarioType.After));
        bot.Train(Mighty);
        bot.Fight(bot.StartQuest(quest.Id));
        game.WaitForLine();
        var retry = new Vector2(285, 130);
        game.Tap(retry);
        game.Run(() => ScenarioManager.Instance.StopScenario());
        // After the tap during the story, three more follow at .4, .8 and 1.2 seconds after its
        // end, each 20 further right: x is 285, 305 and 325.
        for (int click = 0; click < 3; click++)
        {
            game.Step(.4);
            game.Tap(retry + new Vector2(20 * click, 0));
        }
        game.Step(5);
        Assert.True(game.Shows<BattleResultWin>());
        // The button must still work after the stray clicks; otherwise the check above would also
        // pass with a dead button.
        game.Tap("ButtonRetry");
        bot.WaitForBattle();
    }

    [Fact]
    public void A_lost_quest_goes_on_for_gems_and_is_reported_only_when_it_is_given_up()
    {
        var battle = LoseQuest();
        Assert.Equal(1, game.Host.TimeScale);
        int gems = Me.Gems, price = game.Player.SystemConst.ContinueGem;
        Assert.Equal([$"{price}"], game.TextsIn("DialogCoreContinue/Root/Price"));
        foreach (string button in new[] { "ButtonYes", "ButtonNo" }) game.TapAtOnce(button); // these clicks were meant for the board
        // The back key must not answer the offer either, because the next step needs it open.
        game.Press("Escape");
        bot.Answer<DialogCoreContinue>("ButtonYes");
        game.WaitFor(() => !battle.BlockInput, "The player's turn");
        Assert.Equal((gems - price, 2), (Me.Gems, game.Host.TimeScale));
        // The continue brings back the whole team with full health, the fallen included.
        Assert.All(battle.HeroDict.Values, hero => Assert.Equal(hero.Chara.CalcMaxHp, hero.HP));

        bot.Fight(battle);
        game.WaitFor<DialogCoreContinue>();
        // The team has now lost twice, but the quest counts as played only after the offer is
        // declined and the result is reported.
        Assert.Equal(0, game.Player.Profile.S1QuestPlayCount);
        bot.Answer<DialogCoreContinue>("ButtonNo");
        game.WaitFor<BattleResultLose>();
        Assert.Equal("kq7_bgm_jingle_lose", game.Music());
        bot.Answer<BattleResultLose>("ButtonOk");
        game.WaitForScene(SceneType.CityScene);
        Assert.Equal((1, 0), (game.Player.Profile.S1QuestPlayCount, Me.Exp));
        // The name of an event is the part before the first space. Item events are dropped, so
        // that the expected list does not depend on how many items the bot used. Both defeats are
        // tracked, although the profile counts one play.
        var events = game.Tracked("Battle_").Select(line => line.Split(' ')[0]).Where(name => name != "Battle_Item");
        Assert.Equal(["Battle_Start", "Battle_Lose", "Battle_Lose"], events);
    }

    [Fact]
    public void A_continue_that_finds_no_server_outlasts_the_back_key_and_leaves_the_battle_saved()
    {
        LoseQuest();
        game.StopServer();
        bot.Answer<DialogCoreContinue>("ButtonYes");
        game.WaitFor<DialogConfirm>();
        // The message about the lost server has to survive the back key and two more seconds;
        // AssertSaid then reads it.
        game.Press("Escape");
        game.Step(2);
        game.StartServer();
        AssertSaid("Label_battle_saved");
        // No ends the attempts to continue. After entering the city again, Yes takes up the saved
        // battle, which must stand at the same offer as before.
        bot.Answer<DialogConfirm>("ButtonNo");
        game.EnterCity();
        bot.Answer<DialogConfirm>("ButtonYes");
        game.WaitFor<DialogCoreContinue>();
    }

    [Fact]
    public void Too_few_gems_for_a_continue_open_the_shop_and_a_refusal_leads_back_to_the_offer()
    {
        var battle = LoseQuest();
        while (Me.Gems >= game.Player.SystemConst.ContinueGem) game.Send(new ContinueQuestBattleCmd { QuestId = HopelessQuest });
        // The continues sent above go past the dialog and only burn gems, one price at a time,
        // until fewer are left than one continue costs. The open offer must notice this and point
        // to the shop.
        var offer = game.WaitFor<DialogCoreContinue>();
        Assert.True(game.Shows(Words.ToTheShop));
        bot.Answer<DialogCoreContinue>("ButtonYes");
        game.WaitForScene(SceneType.ShopScene);
        game.Step(Playing.Rest);
        // The offer still exists while the shop is open. A tap at its No from here must not give
        // the battle up, which is checked by offer.IsRunning after the return.
        game.TapAtOnce("DialogCoreContinue/Root/ButtonNo");
        game.Step(Playing.Rest);
        game.Run(() => SceneController.Top.GetDialogManager().CloseAllDialog());
        game.Tap("BackButton");
        game.WaitForScene(SceneType.CoreGame);
        Assert.True(offer.IsRunning);

        // These gems exist only in the game's state, not on the server.
        Me.FreeGem += 1000;
        // With 1000 more gems in its own state the game sends the continue, and the server refuses
        // it by its own count.
        bot.Answer<DialogCoreContinue>("ButtonYes");
        AssertSaid("GemsNotEnough");
        bot.Answer<DialogYesNoOk>("ButtonOk");
        // The continues that burned the gems did not pass through this battle, and the refused one
        // must not count, so its own number is still 0.
        Assert.Equal(0, battle.BattleCore.Conditions.ContinueCount);
        bot.Answer<DialogCoreContinue>("ButtonNo");
        game.WaitFor<BattleResultLose>();
    }

    [Fact]
    public void A_battle_report_without_a_server_says_that_the_win_is_saved_ignores_the_back_key_and_is_paid_once()
    {
        var battle = StartEasyQuest();
        // The server goes away after the start and before the win, so it is the report that fails
        // and not the start of the quest.
        game.StopServer();
        bot.Fight(battle);
        game.WaitFor<DialogConfirm>();
        game.Step(.5);
        game.Press("Escape");
        game.Step(2);
        AssertSaid("ConnectFailed");
        AssertSaid("Label_battle_saved");
        Assert.False(game.Shows<ResultMenu>());

        game.StartServer();
        bot.Answer<DialogConfirm>("ButtonYes");
        game.WaitFor<BattleResultWin>();
        // The report was tried more than once, so a second payment would show here as twice the
        // experience or a play count of 2.
        Assert.Equal((battle.Combat.Quest!.StageExp, 1), (Me.Exp, game.Player.Profile.S1QuestPlayCount));
    }

    [Fact]
    public void A_dungeon_whose_reply_is_lost_is_paid_once_and_has_no_stars()
    {
        var player = game.Player;
        // The stage is searched for and not fixed: the first one that the start command's own
        // check accepts for this player.
        var dungeon = player.Tables.Core.DailyDungeonStage.Records.Values
            .First(stage => new StartQuestBattleCmd { QuestType = stage.QuestType, QuestId = stage.Id, DeckId = 1 }.Check(player).IsSuccess);
        bot.Train(Mighty);
        bot.Fight(bot.StartQuest(dungeon));
        var line = game.Run(() => PlayerManager.Instance.Player);
        game.WaitFor(() => game.Shows<DialogLoading>() && line.ReplyArrived is not null, "The report");
        game.Run(() =>
        {
            // The server has paid and replied, but the game never reads the reply.
            line.ReplyArrived!.Wait();
            // The order matters: a line cut before the reply has arrived might lose the report
            // itself, and then the repeated report would be the first one the server sees.
            line.Disconnect();
        });

        var menu = game.WaitFor<BattleResultWin>();
        Assert.Empty(Shown.All<ConditionRow>(menu.Node));
        // The second report must be recognised: paid again, it would double the experience and
        // raise ClearCount to 2.
        Assert.Equal((dungeon.StageExp, 1), (Me.Exp, player.QuestComp.GetDailyDungeonRecord(dungeon.Id)!.ClearCount));
        Assert.EndsWith("\"star\":\"0\"}", game.Tracked("Battle_")[^1]);
    }

    [Fact]
    public void A_refused_report_says_why_and_is_sent_again_until_the_player_leaves()
    {
        var battle = StartEasyQuest();
        int reports = 0;
        // The server accepts the win, but this handler turns each reply to the report into a
        // refusal as it arrives, and counts it.
        game.Run(() => PlayerManager.Instance.Player.Received += (message, _) =>
        {
            if (message is not EndQuestBattleReply reply) return;
            reply.Rcode = Result.EventIsEnded;
            reports++;
        });
        bot.Fight(battle);
        AssertSaid("EventIsEnded");
        AssertSaid("Label_battle_win_at_stake");
        game.Step(.5);
        game.Press("Escape");
        bot.Answer<DialogConfirm>("ButtonYes");
        bot.Answer<DialogConfirm>("ButtonNo");
        game.WaitForScene(SceneType.CityScene);
        // The first report and the one repeated by Yes make 2. The back key and No must not send
        // another.
        Assert.Equal(2, reports);
    }

    [Fact]
    public void A_win_that_the_server_does_not_believe_shows_no_reward()
    {
        var battle = StartEasyQuest();
        game.Run(() =>
        {
            // This shuffle is forced from outside the play, so the server does not accept the win
            // that follows. Synchronise hands the new pieces to the shown board, so that the bot's
            // moves fit the core.
            battle.BattleCore.Shuffle();
            battle.Board.Synchronise(battle.BattleCore.Board.Pieces);
        });
        bot.Fight(battle);
        AssertSaid("Label_battle_not_counted");
        Assert.False(game.Shows<ResultMenu>());
        bot.Answer<DialogYesNoOk>("ButtonOk");
        game.WaitForScene(SceneType.CityScene);
    }

    [Fact]
    public void Retiring_needs_a_clear_yes_and_costs_the_items_that_were_used()
    {
        var battle = bot.StartQuest(EasyQuest);
        int item = battle.Combat.ItemInfos[0]!.Master.Id, owned = game.Player.ItemComp.GetItemNum(ObjType.BattleItem, item);
        Assert.True(bot.UseItem(battle));
        game.WaitForIdle(battle);
        game.Tap("ButtonRetire");
        game.Step(.5);
        game.Press("Escape");
        game.Step(.5);
        // The back key closes the question without an answer: the dialog is gone and the battle
        // goes on.
        Assert.False(battle.IsRetired || game.Shows<DialogCoreRetire>());

        // The retreat comes while the enemies strike one after the other.
        foreach (var enemy in battle.EnemyDict.Values) enemy.Chara.AddTurn(1 - enemy.Chara.CurrTurn);
        // AddTurn has brought each enemy to a count of 1; one at 3 gets 1 - 3 = -2. All of them
        // are therefore due after this move, and blows are still to come when the first one lands.
        game.Act(battle);
        game.WaitFor(() => battle.Playback.CurrentState == PlaybackState.EnemyAttack, "The first blow");
        game.Tap("ButtonRetire");
        bot.Answer<DialogCoreRetire>("ButtonNo");
        game.WaitForScene(SceneType.CityScene);
        Assert.Empty(battle.EnemyDict);
        // The item stays spent although the battle was given up.
        Assert.Equal(owned - 1, game.Player.ItemComp.GetItemNum(ObjType.BattleItem, item));
        // A quest that stayed held would be played again by the next plain change to the battle
        // scene.
        Assert.False(game.Run(() => ParameterManager.Instance.QuestParameter.HasParam));
        Assert.Equal($$"""Battle_Item {"mission":"{{EasyQuest}}","item_id":"{{item}}"}""", game.Tracked("Battle_")[^2]);
        Assert.Equal($$"""Battle_Exit {"mission":"{{EasyQuest}}"}""", game.Tracked("Battle_")[^1]);
    }

    [Fact]
    public void A_retreat_whose_reply_was_lost_leads_home_also_when_the_server_has_long_forgotten_it()
    {
        bot.StartQuest(EasyQuest);
        using var relay = game.Intercept();
        // Two faults are lined up, so that the repeated retreat loses its reply as well before the
        // dialog comes up.
        relay.HarmNext<EndQuestBattleCmd>(Fault.ReplyLost, Fault.ReplyLost);
        game.Tap("ButtonRetire");
        bot.Answer<DialogCoreRetire>("ButtonNo");
        game.WaitFor<DialogYesNoOk>();
        // Seventy seconds are long enough for the server to drop the player, so the next answer
        // meets ClientDisconnected instead of a late reply.
        game.Step(70);
        game.Answer("ClientDisconnected", "ButtonYes");
        game.WaitForScene(SceneType.CityScene);
    }

    [Fact]
    public void A_link_to_the_dungeons_does_not_open_the_area_of_a_quest_that_was_left_for_the_title()
    {
        bot.StartQuest(EasyQuest);
        game.StopServer();
        game.Tap("ButtonRetire");
        bot.Answer<DialogCoreRetire>("ButtonNo");
        // No gives up waiting for the server and leads to the title, from where EnterCity begins
        // anew.
        bot.Answer<DialogYesNoOk>("ButtonNo");
        game.StartServer();
        game.EnterCity();
        game.WaitForScene(SceneType.CityScene);
        game.FollowLink("[menu:quest:daily]");
        // The quest that was left behind must not decide what the link opens: the header of the
        // daily page has to show.
        Assert.True(game.Shows("Label_quest_daily_header"));
    }

    [Fact]
    public void Retiring_from_a_duel_loses_it_also_after_a_quest()
    {
        // The player needs trophies to lose, or the defeat could not be seen in their number.
        game.Cheat(CheatCodeType.SetTrophy, 500);
        // A quest is played first, because anything it left behind could make the retreat from the
        // duel end like one from a quest.
        bot.Play(1);
        bot.StartDuel();
        game.Tap("ButtonRetire");
        bot.Answer<DialogCoreRetire>("ButtonNo");
        game.WaitForScene(SceneType.CityScene);
        game.WaitFor<BattleResultDummy>();
        game.Step(3);
        Assert.True(Me.Trophy < 500);
        Assert.StartsWith($"{Me.Trophy} ", game.TextsIn("Trophies")[0]);
        // The position is taken before the answer, since the button goes away with its menu.
        var ok = game.Find("ButtonOk").CanvasPosition;
        bot.Answer<BattleResultDummy>("ButtonOk");
        game.Tap(ok); // one click too many does not begin the next duel
        game.Step(Playing.Rest);
        Assert.True(game.Shows<Game.Arena.ArenaTop>());
    }

    [Fact]
    public void Who_retires_while_the_winning_blow_is_on_its_way_has_won()
    {
        var battle = StartEasyQuest();
        // The rules know the win as soon as the move is made, while the screen has yet to play it.
        // The loop waits only between moves, so it ends with the winning blow still on its way.
        for (game.Act(battle); !battle.IsWon; game.Act(battle)) game.WaitForIdle(battle);
        game.Tap("ButtonRetire");
        game.WaitFor(() => battle.IsOver, "The end", timeout: 60);
        game.Step(3);
        // The result waits behind the open question. The answer below asks to retire, but the
        // battle is already won, and the win is kept.
        Assert.False(game.Shows<ResultMenu>());
        bot.Answer<DialogCoreRetire>("ButtonNo");
        game.WaitFor<BattleResultWin>();
        Assert.NotEqual(0, Me.Exp);
    }

    [Fact]
    public void A_plain_change_to_the_scene_plays_the_held_quest_or_opens_the_set_up()
    {
        // Both halves of the test use this same change of scene; only the quest held in
        // QuestParameter differs.
        void Change() => TransitionManager.Instance.ChangeScene(SceneType.CoreGame);
        CoreGameController WaitForTurn()
        {
            game.WaitForScene(SceneType.CoreGame);
            var opened = game.WaitFor<CoreGameController>();
            game.WaitForIdle(opened);
            return opened;
        }
        // No quest is held yet, so the change opens the set-up dialog, and the battle started from
        // it is a practice.
        game.Run(Change);
        bot.Answer<DialogDebugCore>("ButtonOk");
        Assert.True(WaitForTurn().IsPractice);
        game.Run(CoreGameController.Leave);
        game.WaitForScene(SceneType.CityScene);

        var quest = game.Player.Tables.Core.NormalAreaQuest[EasyQuest];
        game.Cheat(CheatCodeType.SetS1OpenedQuest, EasyQuest);
        // Start takes the quest first and then calls Change, so the change that opened the set-up
        // before now leads into the quest.
        game.Run(() => ParameterManager.Instance.QuestParameter.Start(quest, 1, SceneController.Top.GetDialogManager(), Change));
        var battle = WaitForTurn();
        Assert.Equal((quest, false), (battle.Combat.Quest, battle.IsPractice));
    }

    [Fact]
    public void Practice_needs_no_server_and_brings_nothing()
    {
        game.StopServer();
        game.Run(() => CoreGameController.Open(SampleBattle.Quest(EasyQuest, Mighty)));
        bot.Fight(bot.WaitForBattle());
        bot.Answer<BattleResultWin>("ButtonOk");
        game.WaitForScene(SceneType.CityScene);
        Assert.Equal(0, Me.Exp);
        // Neither the start nor the end of a practice is tracked.
        Assert.Empty(game.Tracked("Battle_"));
    }

    [Fact]
    public void A_quick_pass_is_held_only_when_it_is_granted_and_its_screen_closes_in_place()
    {
        var city = game.WaitFor<Game.City.CitySceneController>();
        var held = game.Run(() => ParameterManager.Instance.QuestParameter);
        var quest = game.Player.Tables.Core.NormalAreaQuest[EasyQuest];
        int pass = game.Player.QuestComp.PassId;
        // Asks for two passes at once. The last argument runs only when they are granted, and
        // builds the result menu in the city itself, without a change of scene.
        void Pass() => game.Run(() =>
            held.QuickPass(quest, 2, city.GetDialogManager(), () => city.MenuUIManager.CreateMenuUi<BattleResultWin>().Set(BattleRewards.OfCurrentQuest())));
        game.Cheat(CheatCodeType.SetS1OpenedQuest, EasyQuest);
        game.Cheat(CheatCodeType.SetQuestAchievement, quest.AreaId, 0b111);

        // These passes exist only in the game's state, not on the server.
        game.Player.ItemComp.ObjList.Put(new() { Type = ObjType.GeneralItem, Id = pass, Num = 2 });
        Pass();
        // The game sees two passes and asks, but the server has none and refuses. A refused pass
        // must not leave the quest held.
        AssertSaid("ItemNotEnough");
        bot.Answer<DialogYesNoOk>("ButtonOk");
        Assert.False(held.HasParam);

        // Now the passes are added on the server as well, so the same request is granted.
        game.Cheat(CheatCodeType.AddItem, (int)AddObjType.GeneralItem, pass, 2);
        Pass();
        string[] shown = Shown.Texts(game.WaitFor<BattleResultWin>().Node);
        Assert.Contains($"+{2 * quest.StageExp}", shown); // at once, for players in a hurry
        bot.Answer<BattleResultWin>("ButtonOk");
        // After the menu closes, the quest has been paid twice, none is held and no menu is left
        // open. The same city object is still alive, so no scene was loaded.
        Assert.Equal((2 * quest.StageExp, false, true), (Me.Exp, held.HasParam, city.MenuUIManager.IsEmpty));
        Assert.False(city.IsDestroyed);
    }
}
