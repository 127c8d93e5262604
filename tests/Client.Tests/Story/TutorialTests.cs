/*
 * Plays the tutorial in a hosted game and checks that the player ends with the same goods however
 * the run is disturbed: by closing, broken lines, refusals, lost battles or stray input. A test
 * gets its game from Begin, or from AtStep for a later step, and hands it to a TutorialBot. The
 * bot's PlayUntil plays on until a condition holds, while a callback watches or disturbs the run.
 * A Relay harms or answers commands where a test needs that, and Ear stands in for the waiting
 * step to count its reports. AssertEndedWell compares the result with ExpectedInventory, which one
 * undisturbed run supplies to all tests.
 */
using System.Collections.Concurrent;
using Game.Battle;
using Game.Battle.Playback;
using Game.Battle.Results;
using Game.Home;
using Game.Story;
using Result = Msg.Result;

namespace Client.Tests;

public class TutorialTests
{
    /// <summary>
    /// Steps count from 1 to LastStep. The same numbers stand in TutorialId and in the chapter
    /// names, so a change here must agree with both.
    /// </summary>
    const int MirrorStep = 4, BattleStep = 5, LastStep = 9;

    /// <summary>The longest frame with which the game still runs at full speed. With fewer frames, the tests take less time.</summary>
    static readonly TimeSpan LongFrame = TimeSpan.FromSeconds(.1);

    /// <summary>
    /// Gives 0 while no step is in progress, so a comparison such as Step(game) &gt; BattleStep
    /// does not hold by accident after a step was dropped.
    /// </summary>
    static int Step(PlayedGame game) => game.Run(() => ParameterManager.Instance.TutorialParameter.Record?.Id ?? 0);

    /// <summary>What a player owns at the end when nothing has gone wrong.</summary>
    static readonly Lazy<string> ExpectedInventory = new(() =>
    {
        // This whole run is played on the first read of Value. Lazy keeps the string, so later
        // readers pay nothing, and other threads wait instead of playing it again.
        using var game = Begin();
        var tutorialBot = new TutorialBot(game);
        tutorialBot.PlayUntil(() => tutorialBot.IsDone);
        return Gains(game.Player);
    });

    /// <summary>
    /// The frame time belongs to the game object, not to the saved data. A game that comes from
    /// Restart therefore has to be given LongFrame again.
    /// </summary>
    static PlayedGame Begin(Action<PlayerState>? prepare = null, string? dataFolder = null)
    {
        var game = PlayedGame.BeforeTutorial(prepare, dataFolder: dataFolder);
        game.FrameTime = LongFrame;
        return game;
    }

    /// <summary>Rice is left out, since it grows during play.</summary>
    static string Gains(PlayerState player)
    {
        // An anonymous object prints its names and values, as in "{ Gems = 5, Iron = 7 }", so
        // players are compared as text and a failure shows which amount differs. Shards are added
        // up, so it does not matter here which hero holds them.
        var (me, heroes) = (player.BaseComp, player.CharaComp.CharaList);
        return $"{new { me.Gems, me.Iron, me.Mana, me.Exp, Heroes = heroes.Count(), Shards = heroes.Sum(hero => hero.ShardNum) }}";
    }

    /// <summary>A player at the start of a step, as far as that step can tell.</summary>
    static PlayedGame AtStep(int step, Relay? relay = null)
    {
        // Only the number of the step is written. What the earlier steps would have paid and given
        // is not made up for, so such a game is not to be checked with AssertEndedWell.
        var game = Begin(player => player.BaseComp.TutorialId = step);
        if (relay != null) game.Reroute(relay.Before);
        return game;
    }

    /// <summary>Asserts that everything that the tutorial pays for and gives is there exactly once, and that the player is free.</summary>
    static void AssertEndedWell(PlayedGame game)
    {
        var player = game.Player;
        Assert.Equal((true, 101), (player.BaseComp.IsTutorialFinished, player.BaseComp.S1QuestId));
        Assert.False(player.BaseComp.HasFlag(PlayerFlagsType.IsFreeChangeNameUsed));
        Assert.Equal(2, player.CityComp.GetBuilding(CityComponent.BaseId)!.Level);
        // A step that is repeated after a lost reply must not build again, which would give 2
        // here.
        Assert.Equal(1, player.CityComp.GetBuildingNumByMasterId((int)BuildingType.Mine));
        // First levels differ by rarity, so each hero is measured from its own. The sum of 1 means
        // one level gained among all heroes together.
        Assert.Equal(1, player.CharaComp.CharaList.Sum(hero => hero.Level - player.Tables.Core.CharaRarity.GetFirstLevel(hero.Rarity)));
        Assert.Equal(ExpectedInventory.Value, Gains(player));
        // What is still moving gets time to end before the game has to be free. The tap then
        // proves it with real input, since a block left behind would keep the dialog from opening.
        game.Step(Playing.Rest);
        game.AssertFree();
        game.Tap(TargetNames.Character);
        game.WaitFor<DialogImageTutorial>();
    }

    [Fact]
    public void A_hasty_player_gets_from_the_title_to_the_last_words()
    {
        // Taken from BeforeTutorial and not from Begin, so that this run keeps the default frame
        // time.
        using var game = PlayedGame.BeforeTutorial();
        var tutorialBot = new TutorialBot(game);
        List<string> chapters = [], subSteps = [];
        // Subscribed before the first deed, so that the earliest reports are in the list. A line
        // such as "Gacha:Next:GachaMenuOpened" names the step and its report.
        game.Host.Log.OnAddLog += line =>
        {
            if (line.Text.Contains(":Next:")) subSteps.Add(line.Text);
        };
        tutorialBot.PlayUntil(() => tutorialBot.IsDone, () =>
        {
            Assert.False(tutorialBot.HasBox);
            AssertNoMessageOverSpeech(game);
            // The same chapter is seen many times while it runs, and only a change of name is
            // added. Seeing opening, opening, tutorial-1 gives two entries.
            if (game.Host.Root.FindRunning<ScenixAssetFileEngineStarter>() is { FirstChapter: not "" and var name } && chapters.LastOrDefault() != name)
                chapters.Add(name);
        });
        // Twelve chapters in this order: the opening, nine steps and two endings.
        string[] expected = ["opening", .. Enumerable.Range(1, LastStep).Select(step => $"tutorial-{step}"), "after-tutorial", "tutorial-after"];
        Assert.Equal(expected.Select(name => name + ".chapter"), chapters);
        Assert.Empty(game.Warnings);
        AssertEndedWell(game);
        Assert.Equal(["UseBuildingCommand:Next:RingPressed", "UseBuildingCommand:Next:End", "Gacha:Next:GachaMenuOpened"], subSteps[..3]);
        Assert.Equal("StrengthCommand:Next:End", subSteps[^1]);
        string[] tracked = game.Tracked("Tutorial");
        // The space before the brace matters: without it the Tutorial_Trigger lines would be
        // counted as well.
        Assert.Equal(LastStep, tracked.Count(line => line.StartsWith("Tutorial {")));
        Assert.Contains("""Tutorial_Trigger {"step":"8"}""", tracked);
    }

    static void AssertNoMessageOverSpeech(PlayedGame game)
    {
        if (game.Host.Root.FindActive("Message") is not { } message) return;
        // There is nothing to compare when the speech is missing, inactive or faded out with its
        // parent.
        if (game.Run(() => ScenarioManager.Instance.TutorialSpeech)?.Window.Node is not { Active: true, Parent.Alpha: > 0 } speech) return;
        // Only heights count. Boxes 100 and 60 high need more than 80 plus Look.Space between
        // their positions, which are taken as their middles.
        float distance = Math.Abs(message.CanvasPosition.Y - speech.CanvasPosition.Y);
        Assert.True(distance > (message.Size.Y + speech.Size.Y) / 2 + Look.Space, $"\"{message.Find<Label>()!.Text}\" lies over the speech.");
    }

    /// <summary>Between the arrows the machine stalls in every frame, and at each arrow the player goes away for a day.</summary>
    [Fact]
    public void Every_arrow_is_in_view_and_clear_of_the_speech_and_no_step_is_given_up_for_slowness()
    {
        using var game = Begin();
        var tutorialBot = new TutorialBot(game);
        int arrows = 0;
        while (!tutorialBot.IsDone)
        {
            // The end is part of the condition because no further arrow comes after the last one.
            // The loop then leaves through the break below.
            tutorialBot.PlayUntil(() => tutorialBot.IsDone || tutorialBot.Target is not null, beforeEachDeed: Stall);
            game.FrameTime = LongFrame;
            if (tutorialBot.Target is not { } target) break;
            // The day passes in a single step of the host, so everything that depends on time
            // falls due at once.
            game.Host.Step(TimeSpan.FromDays(1));
            game.Step(4);
            // Listeners may redraw at this event and replace the node under the arrow. The target
            // is therefore compared by its text and then fetched anew before it is measured.
            game.Run(() => GameEvent.Trigger(GameEventData.PlayerStateChanged));
            game.Step(Playing.Rest);
            Assert.Equal($"{target}", $"{tutorialBot.Target}");
            target = tutorialBot.Target!;
            arrows++;
            var arrow = target.Find<Attention>()!.Arrow!;
            var speech = game.Run(() => ScenarioManager.Instance.TutorialSpeech)!.Window.Node;
            // Three points are tested: the arrow's position, a point 150 along its own upright
            // axis, and the middle of the target. Each must lie inside the root and, while the
            // speech is visible, outside its window.
            foreach (var end in new[] { arrow.CanvasPosition, arrow.ToCanvas(new(0, 150)), target.ToCanvas(target.Middle) })
                Assert.True(game.Host.Root.Contains(end) && !(speech.Parent!.Alpha > 0 && speech.Contains(end)), $"The arrow at {target}");
            tutorialBot.Step();
            // The arrow gets a moment to go, so that the next round does not count it twice.
            game.Step(.1);
        }
        Assert.Equal(24, arrows);
        // Stalls and a day's absence may cost the connection, so that warning is allowed. Any
        // other, such as one about a step given up, fails the test.
        Assert.DoesNotContain(game.Warnings, warning => !warning.Contains("lost connection"));

        // Battles are not slowed down: a touch that lasts a stalled frame is too long to set off a special piece.
        void Stall() => game.FrameTime = game.Host.Root.FindRunning<CoreGameController>() is { IsOver: false } ? LongFrame : TimeSpan.FromSeconds(3);
    }

    [Fact]
    public void A_step_points_without_a_tap_on_its_line_and_waits_for_a_slow_reply()
    {
        using var relay = new Relay();
        using var game = AtStep(2, relay);
        relay.HarmNext<CollectResourceCmd>(Fault.ReplyLate);
        var tutorialBot = new TutorialBot(game);
        game.EnterCity();
        game.WaitFor(() => tutorialBot.Target is not null, "The arrow");
        // Frames must go on while the reply is held back, so the game may not wait for it. The
        // setting is restored after the release, before the next line is expected.
        game.WaitsForThreads = false;
        tutorialBot.Step();
        game.Step(10);
        // This wait runs in real time, up to a minute, and makes sure that the reply has really
        // been held before it is released.
        Assert.True(SpinWait.SpinUntil(() => relay.Holding.IsCompleted, TimeSpan.FromMinutes(1)));
        relay.Release();
        game.WaitsForThreads = true;
        Assert.StartsWith("Fresh rice", game.WaitForLine().Text);
        Assert.Empty(game.Warnings);
    }

    /// <summary>A step that was accepted before the game was closed is not played again, so its later reports need further runs.</summary>
    [Fact]
    public void The_game_may_be_closed_at_every_report()
    {
        // The number of different pairs of step and report that must be heard. It has to change
        // whenever a step sends more or fewer reports.
        const int reports = 31;
        HashSet<(int Step, int Report)> tried = [];
        while (tried.Count < reports)
        {
            // Each round starts a new player in an empty folder and must hear at least one new
            // report. Otherwise the assertion at its end stops what would be an endless loop.
            int before = tried.Count;
            string folder = Directory.CreateTempSubdirectory("tutorial-").FullName;
            for (bool isDone = false; !isDone;)
            {
                // Disposing the game at the end of each pass is the closing. The next pass opens
                // the same folder and goes on from what was saved.
                using var game = Begin(dataFolder: folder);
                var tutorialBot = new TutorialBot(game);
                bool closes = false;
                // Add is true only for a pair not heard before. The first game closes at a step's
                // report 0; if that report comes again, the next one plays past it and closes at
                // report 1. The |= keeps the wish to close until PlayUntil looks at it.
                var ear = new Ear(game, report => closes |= tried.Add(report));
                tutorialBot.PlayUntil(() => closes || tutorialBot.IsDone, ear.Listen);
                // The assignment is intended: only a run that was not closed ends the inner loop
                // and has its result checked.
                if (isDone = !closes) AssertEndedWell(game);
            }
            Directory.Delete(folder, recursive: true);
            Assert.True(tried.Count > before, $"Only {before} reports were heard.");
        }
    }

    [Theory, InlineData("after-tutorial.chapter"), InlineData("tutorial-after.chapter")]
    public void An_ending_that_was_cut_off_plays_at_the_next_start(string chapter)
    {
        using var before = AtStep(LastStep);
        new TutorialBot(before).PlayUntil(() => before.Host.Root.FindRunning<ScenixAssetFileEngineStarter>()?.FirstChapter == chapter);
        using var game = before.Restart(TimeSpan.FromDays(2));
        game.FrameTime = LongFrame;
        var tutorialBot = new TutorialBot(game);
        HashSet<string> chapters = [];
        // The set also collects "" for moments without a chapter, which the superset check allows.
        // Both endings must appear, whichever of them was cut off.
        tutorialBot.PlayUntil(() => tutorialBot.IsDone, () => chapters.Add(game.Host.Root.FindRunning<ScenixAssetFileEngineStarter>()?.FirstChapter ?? ""));
        Assert.Superset(new HashSet<string> { "after-tutorial.chapter", "tutorial-after.chapter" }, chapters);
        game.WaitFor<DialogWebView>(); // the news of the day
        Assert.Empty(game.Warnings);
    }

    [Theory]
    [InlineData(Fault.RequestLost)]
    [InlineData(Fault.ReplyLost)]
    public void The_line_may_break_at_every_report_and_in_every_request(Fault fault)
    {
        using var relay = new Relay();
        using var game = Begin();
        game.Reroute(relay.Before);
        // Concurrent because the relay may ask from another thread than the test's.
        ConcurrentDictionary<string, bool> harmed = [];
        // TryAdd succeeds once for each name and content, so a request fails the first time and
        // its repetition gets through. With ReplyLost the command has been carried out although
        // the game does not know, so the repetition must not pay or give twice. The login is
        // spared.
        relay.Harm = cmd => cmd is not LoginCmd && harmed.TryAdd($"{cmd.Descriptor.Name} {cmd}", true) ? fault : Fault.None;
        var tutorialBot = new TutorialBot(game);
        // The ear passes the report on before it calls back, so the line breaks just after the
        // step has dealt with it.
        var ear = new Ear(game, _ => PlayerManager.Instance.Player.Disconnect());
        tutorialBot.PlayUntil(() => tutorialBot.IsDone, () =>
        {
            ear.Listen();
            if (tutorialBot.HasBox && game.Host.Root.FindActive("ButtonYes") is not null) game.TapAtOnce("ButtonYes");
        });
        AssertEndedWell(game);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Stray_presses_drags_and_keys_do_no_harm(int seed)
    {
        using var game = Begin();
        var tutorialBot = new TutorialBot(game);
        // A fixed seed repeats the same choices, so a failure can be played again.
        var random = new Random(seed);
        // The margins of a wide window are hit too.
        Vector2 Anywhere() =>
            tutorialBot.Target is { } target && random.Next(4) == 0 ? target.ToCanvas(target.Middle) : new(random.Next(-400, 1480), random.Next(1920));
        // The disturbance waits until a first step is in progress.
        tutorialBot.PlayUntil(() => game.Run(() => ParameterManager.Instance.TutorialParameter.Record) != null);
        tutorialBot.PlayUntil(() => game.Player.BaseComp.IsTutorialFinished, () =>
        {
            // Each draw is from 0 to 7, and 0 ends the burst. The draws 3, 5, 0 make a tap and a
            // swipe before the bot goes on; on average seven actions come between two deeds. The
            // burst also ends once the tutorial is finished.
            for (int action; (action = random.Next(8)) > 0 && !game.Player.BaseComp.IsTutorialFinished;)
                if (action <= 4) game.Tap(Anywhere());
                else if (action == 5) game.Swipe(Anywhere(), Anywhere());
                else if (action == 6) game.Wheel(Anywhere(), -3);
                else game.Press("Escape");
        });
        // The finished flag is set before the last chapters have played, so the bot plays the rest
        // undisturbed.
        tutorialBot.PlayUntil(() => tutorialBot.IsDone);
        Assert.Empty(game.Warnings);
        AssertEndedWell(game);
    }

    [Theory]
    [InlineData(2, typeof(CollectResourceCmd))]
    [InlineData(3, typeof(UpgradeBuildingCmd))]
    [InlineData(MirrorStep, typeof(RequestTutorialGachaCmd))]
    [InlineData(BattleStep, typeof(SetDeckCmd))]
    [InlineData(BattleStep, typeof(StartQuestBattleCmd))]
    [InlineData(BattleStep, typeof(EndQuestBattleCmd))]
    [InlineData(7, typeof(LevelUpCharaCmd))]
    [InlineData(8, typeof(UpgradeBuildingCmd))]
    [InlineData(LastStep, typeof(FinishTutorialCmd))]
    public void A_refusal_is_shown_and_the_step_can_be_repeated(int step, Type refused)
    {
        using var relay = new Relay();
        using var game = AtStep(step, relay);
        // Each command of this type is refused until Answer is replaced. Null leaves the others to
        // their usual reply.
        relay.Answer = cmd => cmd.GetType() == refused ? cmd.CreateReply(Result.MasterDataError) : null;
        var tutorialBot = new TutorialBot(game);
        tutorialBot.PlayUntil(() => tutorialBot.HasBox);
        // Replaced before the box is answered, because the step may send the command again at
        // once.
        relay.Answer = _ => null;
        game.Step(4);
        Assert.True(game.Shows(nameof(Result.MasterDataError)));
        var box = game.WaitFor<MessageDialog>().Node;
        // Some refusals offer only ButtonOk, others a choice, in which ButtonNo closes the box.
        var answer = box.FindActive("ButtonOk") ?? box.FindActive("ButtonNo")!;
        game.Tap(answer.CanvasPosition);
        // The last step has no successor to move on to, so there the finished flag decides.
        tutorialBot.PlayUntil(() => game.Player.BaseComp.IsTutorialFinished || game.Player.BaseComp.TutorialId > step);
    }

    [Fact]
    public void A_lost_battle_is_fought_again()
    {
        using var game = AtStep(BattleStep);
        var tutorialBot = new TutorialBot(game);
        // The battle can only be ended by hand once it has begun to take input.
        tutorialBot.PlayUntil(() => game.Host.Root.FindRunning<CoreGameController>() is { BlockInput: false });
        var battle = game.WaitFor<CoreGameController>();
        game.Run(() => battle.Playback.ChangeState(PlaybackState.Result)); // a battle that is not won counts as lost
        tutorialBot.PlayUntil(game.Shows<BattleResultLose>);
        tutorialBot.PlayUntil(() => Step(game) > BattleStep);
        Assert.Empty(game.Warnings);
    }

    [Fact]
    public void Leaving_for_the_title_ends_the_step_and_the_garden_restarts_it()
    {
        using var game = AtStep(MirrorStep);
        var tutorialBot = new TutorialBot(game);
        tutorialBot.PlayUntil(() => tutorialBot.Target is not null);
        game.Run(() => PlayerManager.Instance.LogOut());
        game.WaitForTitle();
        // Nothing of the step may outlive the logout: no record, no speech and no step waiting for
        // reports.
        Assert.Equal((0, false, false), (Step(game), game.Shows<TutorialSpeech>(), game.Run(() => CommandStepService.IsWaiting)));
        tutorialBot.PlayUntil(() => Step(game) == MirrorStep + 1);
    }

    [Fact]
    public void A_step_whose_building_is_missing_is_logged_and_restarted()
    {
        using var game = Begin(player =>
        {
            player.BaseComp.TutorialId = MirrorStep;
            // With another MasterId the building is still in the list, but a search for the Gacha
            // finds nothing.
            player.CityComp.BuildingList.Single(thing => thing is { Category: BuildingCategoryType.Building, MasterId: (int)BuildingType.Gacha }).MasterId = 3;
        });
        new TutorialBot(game).PlayUntil(() => game.Warnings.Count > 0);
        Assert.Contains("the garden has no Gacha", game.Warnings.Single());
        Assert.StartsWith("Five of us", game.WaitForLine().Text);
    }

    /// <summary>Receives each report to the waiting step, with its number within that step.</summary>
    sealed class Ear(PlayedGame game, Action<(int Step, int Report)> onReport) : ICommandStep
    {
        /// <summary>
        /// The step whose place the ear has taken. Listen sets it before it registers the ear, so
        /// it is never null when Next is called.
        /// </summary>
        ICommandStep? waiting;
        (int Step, int Report) last;

        /// <summary>
        /// Has to be called again and again, since each new step registers itself and thereby
        /// displaces the ear. It does nothing while no step waits or the ear is already in place.
        /// </summary>
        public void Listen() => game.Run(() =>
        {
            if (ServiceLocator<ICommandStep>.Instance is not { } step || step == this) return;
            waiting = step;
            ServiceLocator<ICommandStep>.SetLocator(this);
        });

        public void Next(StepReport report)
        {
            // The step handles the report first, so the number of the step is read afterwards.
            // Reports that leave the game at steps 2, 2 and 3 are counted as (2, 0), (2, 1) and
            // (3, 0).
            waiting!.Next(report);
            last = last.Step == Step(game) ? (last.Step, last.Report + 1) : (Step(game), 0);
            onReport(last);
        }
    }
}
