/*
 * Breaks off battles at chosen moments, starts the game again and checks that the battle kept in
 * LocalData is resumed, settled or given up. A test plays with the bot, reads what it needs from
 * the running battle and calls Restart, which replaces the game field and waits for the dialog
 * about the kept battle. It then answers that dialog, usually through GoOn. Controllers fetched
 * before a restart belong to the ended game, so a test that plays on must take the one GoOn
 * returns; the bot likewise stays with the game it was made for.
 */
using Game.Battle;
using Game.Battle.Dialogs;
using Game.Battle.Results;
using Game.InGame.Battle;
using Game.Story;

namespace Client.Tests;

/// <summary>The game ends in the middle of a battle, and is started again.</summary>
public sealed class InterruptedBattleTests : IDisposable
{
    /// <summary>
    /// QuestWithEnding has to be a quest with a closing story, because tests wait for the scenario
    /// player after its win.
    /// </summary>
    const int QuestWithEnding = 210, HopelessQuest = 710, Mighty = 60;

    PlayedGame game = PlayedGame.AtHome(isDeveloper: true);
    BattleTour bot;

    public InterruptedBattleTests() => bot = new(game);

    public void Dispose() => game.Dispose();

    /// <summary>Ends the game and enters the garden again, on the next day.</summary>
    void Restart()
    {
        // The field is replaced first, so that the steps below, Dispose and the calling test work
        // on the new game.
        game = game.Restart(TimeSpan.FromDays(1));
        game.EnterCity();
        // This wait fails when no question about a kept battle comes, so a test that expects none
        // must restart without this helper.
        game.WaitFor<DialogConfirm>();
        game.WaitForScene(SceneType.CityScene);
    }

    CoreGameController GoOn(string button) => GoOn(game, button);

    /// <summary>
    /// Returns the controller of the resumed battle, which replaces the one the caller may still
    /// hold. The game is a parameter because one test resumes its battle in a second game.
    /// </summary>
    static CoreGameController GoOn(PlayedGame game, string button)
    {
        game.Step(1);
        game.Tap(button);
        game.WaitForScene(SceneType.CoreGame);
        return game.WaitFor<CoreGameController>();
    }

    /// <summary>Plays until the battle is decided. The last action is still to be shown.</summary>
    void Decide(CoreGameController battle)
    {
        // The wait stands before the action, so the loop ends as soon as the rules have decided,
        // while the view still lags behind. At most 200 actions are played: the check fails when
        // turn reaches 200, before another one.
        for (int turn = 0; battle.BattleCore.GameSet == GameSets.Undecided; turn++)
        {
            Assert.True(turn < 200, "The battle does not end.");
            game.WaitForIdle(battle);
            game.Act(battle);
        }
    }

    /// <summary>
    /// Without the story, the restart follows the deciding action directly, when Exp is still 0;
    /// with it, the win is already booked and Exp is StageExp. Afterwards both cases must come to
    /// StageExp and one play, so a second payment would show as twice StageExp.
    /// </summary>
    [Theory, InlineData(false), InlineData(true)]
    public void A_win_whose_last_blow_or_closing_story_was_cut_off_is_paid_once_and_shown_with_its_story(bool reachesStory)
    {
        bot.Train(Mighty);
        var quest = game.Player.Tables.Core.NormalAreaQuest[QuestWithEnding];
        game.Run(() => ScenarioManager.Forget([quest], QuestScenarioType.After));
        var battle = bot.StartQuest(QuestWithEnding);
        Decide(battle);
        if (reachesStory) game.WaitFor<ScenarioPlayerController>(timeout: 60);
        Assert.Equal(reachesStory ? quest.StageExp : 0, game.Player.BaseComp.Exp);

        Restart();
        // The dialog about a won battle is answered with ButtonOk, the one about an undecided or
        // lost battle with ButtonYes or ButtonNo.
        GoOn("ButtonOk");
        game.WaitFor<ScenarioPlayerController>();
        game.WaitForLine();
        game.Run(() => ScenarioManager.Instance.StopScenario());
        var menu = game.WaitFor<BattleResultWin>();
        game.Step(5);
        Assert.Contains($"+{quest.StageExp}", Shown.Texts(menu.Node));
        // Here battle is still the controller from before the restart; its stars are the reference
        // for the rows of the new menu.
        Assert.Equal(battle.BattleCore.Stars, Shown.All<ConditionRow>(menu.Node).Select(row => row.IsLit));
        Assert.Equal((quest.StageExp, 1), (game.Player.BaseComp.Exp, game.Player.Profile.S1QuestPlayCount));

        game = game.Restart(TimeSpan.FromMinutes(1));
        game.EnterCity();
        game.WaitForScene(SceneType.CityScene);
        Assert.False(game.Shows<DialogConfirm>());
    }

    [Fact]
    public void A_battle_goes_on_where_it_stopped_and_counts()
    {
        bot.Train(30);
        var battle = bot.StartQuest(QuestWithEnding);
        // The record to be resumed covers a used item, a change of wave and one turn in the new
        // wave.
        int waves = battle.Combat.EnemyWaves;
        Assert.True(bot.UseItem(battle));
        game.WaitForIdle(battle);
        while (battle.Combat.EnemyWaves == waves) bot.Fight(battle, turns: 1);
        bot.Fight(battle, turns: 1);
        string record = battle.BattleCore.Record;
        string[] dropped = Shown.Texts(battle.Rewards.Node);
        // The arrays are filled before the restart, since a lazy query would be read only later.
        // Enemies are sorted, so their order in the dictionary does not count; that of the heroes
        // does.
        var team = battle.HeroDict.Values.Select(hero => (hero.HP, hero.MP)).ToArray();
        var enemies = battle.EnemyDict.Values.Select(enemy => (enemy.Chara.Index, enemy.HP)).Order().ToArray();

        Restart();
        battle = GoOn("ButtonYes");
        game.WaitForIdle(battle);
        Assert.Equal(record, battle.BattleCore.Record);
        Assert.Equal(team, battle.HeroDict.Values.Select(hero => (hero.HP, hero.MP)));
        Assert.Equal(enemies, battle.EnemyDict.Values.Select(enemy => (enemy.Chara.Index, enemy.HP)).Order());
        Assert.Equal(dropped, Shown.Texts(battle.Rewards.Node));

        game.Tap("ButtonAuto");
        game.WaitFor(() => battle.IsOver, "The end", timeout: 600);
        game.WaitFor<BattleResultWin>(); // the server has accepted the whole battle
    }

    /// <summary>
    /// The quest is started with 40 rewards of its own making, to be spread over the enemies.
    /// Fighting goes on until a fallen enemy stands behind a living one: [killed, standing]
    /// continues, [standing, killed] stops, because only the leading fallen ones are skipped. Order
    /// of falling and order of standing then differ.
    /// </summary>
    [Fact]
    public void Every_enemy_drops_the_same_things_as_before_the_interruption()
    {
        var things = Enumerable.Range(1, 40).Select(id => new ObjData { Type = ObjType.Material, Id = id, Num = 1 });
        game.Run(() =>
        {
            var quest = Player.Tables.Core.NormalAreaQuest[QuestWithEnding];
            ParameterManager.Instance.QuestParameter.SetStarted(quest, 1, new() { Objs = { things } });
            CoreGameController.Open();
        });
        var battle = bot.WaitForBattle();
        // An enemy falls before one who stands further to the front.
        while (!battle.Combat.Enemies.OfType<BattleChara>().SkipWhile(enemy => enemy.IsKilled).Any(enemy => enemy.IsKilled)) bot.Fight(battle, turns: 1);
        game.Step(2);
        var before = GetDrops();

        Restart();
        battle = GoOn("ButtonYes");
        game.WaitForIdle(battle);
        Assert.Equal(before, GetDrops());

        // Reads the captured variable battle, so the second call describes the resumed battle,
        // once that has been assigned.
        string[] GetDrops() =>
            [.. Shown.Texts(battle.Rewards.Node), .. battle.EnemyDict.Values.Select(enemy => $"{enemy.Chara.Index}: {enemy.Rewards!.Count}")];
    }

    [Fact]
    public async Task A_battle_goes_on_where_another_game_with_the_same_data_has_left_it()
    {
        bot.Fight(bot.StartQuest(QuestWithEnding), turns: 1);
        // The second game reads the same data folder, so the battle has to be on disk before it
        // starts.
        await game.Host.Settings.Save();
        string record;
        using (var other = PlayedGame.BeforeTutorial(dataFolder: game.Host.DataFolder))
        {
            other.EnterCity();
            other.WaitFor<DialogConfirm>();
            var battle = GoOn(other, "ButtonYes");
            other.WaitForIdle(battle);
            string before = battle.BattleCore.Record;
            other.Act(battle);
            other.WaitForIdle(battle);
            record = battle.BattleCore.Record;
            Assert.NotEqual(before, record);
        }

        // The first game learns by a push that the garden was opened elsewhere. Its answer leads
        // out of the garden, which is why it enters again without a restart.
        game.WaitForPush(() => game.Shows("OpenElsewhere"));
        game.Answer("OpenElsewhere", "ButtonOk");
        game.EnterCity();
        game.WaitFor<DialogConfirm>();
        Assert.Equal(record, GoOn("ButtonYes").BattleCore.Record);
    }

    [Fact]
    public void A_battle_that_was_still_loading_is_not_lost()
    {
        var quest = game.Player.Tables.Core.NormalAreaQuest[201];
        game.Run(() => ParameterManager.Instance.QuestParameter.Start(quest, 1, SceneController.Top.GetDialogManager(), CoreGameController.Open));
        // Only the loading screen is awaited, so the game ends before any battle controller has
        // been fetched.
        game.WaitFor<LoadingTransitionController>();
        Restart();
        var battle = GoOn("ButtonYes");
        game.WaitForIdle(battle);
        Assert.Equal(quest.Id, battle.Combat.Quest!.Id);
    }

    [Fact]
    public void Impatient_clicks_on_the_title_do_not_give_the_battle_up()
    {
        // The place of ButtonNo in the dialog, checked below, so that the taps on the title
        // continue on that button once the dialog has opened.
        Vector2 giveUp = new(340, 806);
        bot.StartQuest(QuestWithEnding);
        game = game.Restart(TimeSpan.FromDays(1));
        game.WaitForTitle();
        game.Tap(giveUp);
        game.WaitFor<DialogConfirm>();
        for (int click = 0; click < 4; click++)
        {
            game.Tap(giveUp);
            game.Step(.5);
        }
        Assert.NotNull(game.Manager().LocalData.Battle);
        Assert.Equal(giveUp, game.Find("ButtonNo").CanvasPosition);
        // Taps that stay on the same spot were ignored. After the pointer has been elsewhere, a
        // tap on the button counts.
        game.Touch(TouchPhase.Moved, default);
        game.Tap("ButtonNo");
        game.WaitFor(() => game.Manager().LocalData.Battle is null, "The end of the battle");
    }

    [Fact]
    public void A_bell_that_was_rung_before_the_interruption_still_changes_the_board()
    {
        const int Bell = 7;
        var battle = bot.StartQuest(QuestWithEnding);
        game.WaitForIdle(battle);
        var board = battle.BattleCore.Board.Pieces.ToArray();
        game.Tap(battle.ItemDict.Single(slot => battle.Combat.ItemInfos[slot.Key]!.Master.Id == Bell).Value.Node.CanvasPosition);
        game.Tap(battle.HeroDict[0].Center);
        // Restarting at this moment leaves the shuffle due but not yet carried out; the resumed
        // battle has to make up for it.
        game.WaitFor(() => battle.BattleCore.IsShuffleDue, "The bell");

        Restart();
        battle = GoOn("ButtonYes");
        game.WaitForIdle(battle);
        Assert.False(battle.BattleCore.IsShuffleDue);
        Assert.NotEqual(board, battle.BattleCore.Board.Pieces);
    }

    [Fact]
    public void A_lost_battle_stays_lost_and_costs_its_items()
    {
        var battle = bot.StartQuest(HopelessQuest);
        // The number is taken before the item is used, because the test expects exactly one less
        // after the battle is given up.
        int item = battle.Combat.ItemInfos[0]!.Master.Id, owned = game.Player.ItemComp.GetItemNum(ObjType.BattleItem, item);
        Assert.True(bot.UseItem(battle));
        game.WaitForIdle(battle);
        Decide(battle);

        Restart();
        GoOn("ButtonYes");
        game.WaitFor<DialogCoreContinue>();
        // The offer to continue is left unanswered, so the lost battle is still kept and the
        // dialog comes once more. GoOn does not fit the refusal, as it would wait for the battle
        // scene.
        Restart();
        game.Step(1);
        game.Tap("ButtonNo");
        game.WaitFor(() => game.Player.ItemComp.GetItemNum(ObjType.BattleItem, item) == owned - 1, "The used item");
        Assert.Null(game.Manager().LocalData.Battle);
    }

    [Fact]
    public void A_won_duel_brings_its_trophies()
    {
        bot.Train(Mighty);
        var battle = bot.StartDuel();
        Decide(battle);
        Restart();
        GoOn("ButtonOk");
        game.WaitFor<BattleResultDummy>();
        Assert.Equal(1, game.Player.Profile.PvpWinCount);
        Assert.NotEqual(0, game.Player.BaseComp.Trophy);
    }

    /// <summary>
    /// Restart moves on by a day, which makes the news due. The duel is given up either in the
    /// first dialog or, after going on, through ButtonRetire; both ways end with a ButtonNo and the
    /// same result menu.
    /// </summary>
    [Theory, InlineData(false), InlineData(true)]
    public void The_news_of_the_day_wait_for_the_result_of_a_duel_that_is_given_up(bool goesOn)
    {
        bot.StartDuel();
        Restart();
        if (goesOn)
        {
            game.WaitForIdle(GoOn("ButtonYes"));
            game.TapAndWait("ButtonRetire");
        }
        game.TapAndWait("ButtonNo");
        var result = game.WaitFor<BattleResultDummy>();
        game.WaitForScene(SceneType.CityScene);
        // Time passes with the result open, so that news which did not wait would have appeared by
        // now.
        game.Step(Playing.Rest);
        Assert.False(game.Shows<DialogWebView>());
        game.TapAndWait("ButtonOk");
        Assert.True(result.IsDestroyed);
        if (goesOn) game.TapAndWait("BackButton");
        Assert.True(game.Shows<DialogWebView>());
    }

    [Fact]
    public void A_battle_from_before_an_update_ends_with_a_message_and_a_win_with_its_story()
    {
        bot.Train(Mighty);
        bot.StartQuest(QuestWithEnding);
        Update();
        game.Answer("Label_battle_outdated", "ButtonOk");
        Assert.Null(game.Manager().LocalData.Battle);

        // The old bot belongs to the game that Update has replaced.
        bot = new(game);
        var quest = game.Player.Tables.Core.NormalAreaQuest[QuestWithEnding];
        game.Run(() => ScenarioManager.Forget([quest], QuestScenarioType.After));
        Decide(bot.StartQuest(QuestWithEnding));
        game.WaitFor<ScenarioPlayerController>(timeout: 60);
        Update();
        game.WaitFor<ScenarioPlayerController>();
        Assert.Equal(quest.StageExp, game.Player.BaseComp.Exp);

        // Puts a 0 in front of the record's key, so that "HashKey":"ab" becomes "HashKey":"0ab"
        // and no longer matches. A battle must be kept at this point. The undecided one is then
        // dropped with a message, while the win, paid before its story began, still shows the
        // story and is not paid twice.
        void Update()
        {
            // With other rules, the same inputs lead to another board.
            game.Run(() => PlayerManager.Instance.Remember(data =>
                data.Battle = data.Battle! with { Record = data.Battle.Record.Replace("HashKey\":\"", "HashKey\":\"0") }));
            game = game.Restart(TimeSpan.FromHours(1));
            game.EnterCity();
        }
    }
}
