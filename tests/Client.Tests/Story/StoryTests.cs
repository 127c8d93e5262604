/*
 * Plays the game's stories and checks their reading, their order, their effects on sound and on
 * the game, and whether their texts fit. Play hands a chapter to ScenarioManager, which calls back
 * when it ends. ReadToChoice, Answer and Skip then act as the reader would, by tapping, and each
 * waits for the state that it needs. One test drives ScenarioEngine directly on a stage of its
 * own, to reach single commands without a chapter file.
 */
using Game.Battle;
using Game.Character;
using Game.Home;
using Game.Story;

namespace Client.Tests;

public class StoryTests
{
    const string Opening = "Story/opening.chapter", AfterTutorial = "Story/after-tutorial.chapter";

    static void Play(PlayedGame game, string chapter, Action? onComplete = null) => game.Run(() => ScenarioManager.Instance.PlayScenario(chapter, onComplete));

    static bool IsOver(PlayedGame game) => !game.Shows<ScenarioPlayerController>();

    /// <summary>
    /// Returns each line as "speaker: text", beginning with the one on screen, up to a choice or
    /// the end of the story. At a choice it returns without answering, so Answer has to follow.
    /// </summary>
    static string[] ReadToChoice(PlayedGame game)
    {
        List<string> lines = [];
        while (!IsOver(game) && !game.Shows<SelectionButton>())
        {
            var window = game.WaitForLine();
            lines.Add($"{window.Name}: {window.Text}");
            game.Tap("Window");
            // One of three things follows a line: the end, a choice, or another line that stands
            // complete and waits for a tap.
            game.WaitFor(() => IsOver(game) || game.Shows<SelectionButton>() || window.HasMore, "What follows a line");
        }
        return [.. lines];
    }

    static void Answer(PlayedGame game, int number)
    {
        game.Step(Playing.Rest);
        game.Tap($"Answer{number}");
        // The buttons must be gone before returning, or a ReadToChoice that follows would stop at
        // the old choice with no lines.
        game.WaitFor(() => !game.Shows<SelectionButton>(), "The end of the choice");
    }

    /// <summary>
    /// Returns once the question is answered; a caller that needs the story's end has to wait for
    /// it.
    /// </summary>
    static void Skip(PlayedGame game)
    {
        game.WaitForLine();
        game.Tap("ButtonSkip");
        game.Answer(Words.SkipStoryQuestion, "ButtonYes");
    }

    [Fact]
    public void A_story_is_read_line_by_line_follows_the_answer_and_gives_the_music_back()
    {
        using var game = PlayedGame.AtHome();
        var sound = game.Run(() => SoundManager.Instance);
        // Noted before the story starts its own music, to be compared after the end.
        string music = sound.CurrentBgmClipName;
        int completions = 0;
        Play(game, AfterTutorial, () => completions++);

        var stage = game.WaitFor<ScenarioStage>();
        // The tap has to come while the line is still appearing, as a tap on a complete line would
        // lead on.
        game.WaitFor(() => stage.IsSpeaking, "The first line");
        game.Tap(new Vector2(-200, 900));
        Assert.True(stage.Window.HasMore, "A tap, also in a wide window's margin, shows the whole line, and does not lead on yet.");
        Assert.StartsWith("Well? Well!", stage.Window.Text);
        Assert.Equal("town", sound.CurrentBgmClipName);
        Assert.Contains("The old well", Shown.Texts(stage.PlaceName!.Node));
        game.Step(Playing.Rest);
        // The speaker is shown in plain white and the listener tinted: here the second figure
        // speaks.
        Assert.Equal([("calm", false), ("happy", true)], Shown.All<FigureView>(stage.Node).Select(figure => (figure.Face!, figure.Tint == SKColors.White)));

        Assert.Contains(ReadToChoice(game), line => line.StartsWith("The old well: “I know"));
        Answer(game, 2);
        // The name is read from the tables in the current language, since the story puts it into
        // its line.
        string area = game.Run(() => Localize(game.Player.Tables.Core.NormalArea[2].Name));
        Assert.Equal(
            ["Mirra: At last, a leader after my own heart.", $"Rosie: {area} is just behind the wall. I can smell the clover from here!"], ReadToChoice(game));
        // The story has called back exactly once, and the music from before it plays again.
        Assert.Equal((1, music), (completions, sound.CurrentBgmClipName));
        game.AssertFree();
    }

    [Fact]
    public void The_fog_stands_behind_the_heroes_also_while_it_speaks_and_its_face_follows_its_lines()
    {
        using var game = PlayedGame.AtHome();
        Play(game, "Story/quest-710.chapter");
        game.WaitForLine();
        var stage = game.WaitFor<ScenarioStage>();
        game.Tap("Window");
        Assert.Equal("The fog", game.WaitForLine().Name);
        game.Step(Playing.Rest);
        var figures = Shown.All<FigureView>(stage.Node).ToList();
        // The fog is the first of the three figures although it is the one speaking, so being lit
        // up does not bring it forward.
        Assert.Equal([("sad", true), ("calm", false), ("calm", false)], figures.Select(figure => (figure.Face!, figure.Tint == SKColors.White)));
        Assert.Equal("sad", figures[0].Clip);
        ReadToChoice(game);
        Answer(game, 2);
        game.WaitForLine();
        // The same figure is looked at again: the second answer leads to a line that changes both
        // its face and the clip it plays.
        Assert.Equal(("happy", "happy"), (figures[0].Face, figures[0].Clip));
    }

    [Fact]
    public void Auto_and_fast_go_on_by_themselves_up_to_a_choice_and_the_sound_stays_as_it_was_switched()
    {
        using var game = PlayedGame.AtHome();
        var sound = game.Run(() => SoundManager.Instance);
        float volume = sound.BgmVolume;
        Play(game, Opening);
        var window = game.WaitForLine();
        string first = window.Text;
        game.TapAndWait("ButtonAuto");
        game.WaitFor(() => window.Text != first, "The next line");

        // Auto and sound go off, then fast goes on. The presses on sound and auto during fast must
        // leave no trace: further down the volume is still 0, and the line stands still after fast
        // is off.
        game.TapAndWait("ButtonAuto", "ButtonSound", "ButtonForward", "ButtonSound", "ButtonAuto");
        // The short limit tells fast from auto, as many lines must pass within a second.
        game.WaitFor<SelectionButton>(timeout: 1);
        game.TapAndWait("ButtonForward");
        Assert.Equal(0, sound.BgmVolume);
        Answer(game, 1);
        string line = game.WaitForLine().Text;
        // Eight seconds without a new line show that neither auto nor fast is still on after the
        // choice.
        game.Step(8);
        Assert.Equal(line, window.Text);

        Skip(game);
        game.WaitFor(() => IsOver(game), "The end");
        // The muting belonged to the story, so its end brings back the volume from before.
        Assert.Equal(volume, sound.BgmVolume);
        Assert.Equal(["""Story {"chapter":"opening.chapter"}""", """Story_Skip {"chapter":"opening.chapter"}"""], game.Tracked("Story"));
    }

    [Fact]
    public void A_story_pauses_while_the_skip_question_is_open()
    {
        using var game = PlayedGame.AtHome();
        Play(game, Opening);
        var window = game.WaitForLine();
        // Auto is on, so only the open question can hold the line for the ten seconds below. After
        // "no" the story goes on without a tap.
        game.Tap("ButtonAuto");
        string line = window.Text;
        game.Press("Escape");
        game.Step(10);
        Assert.Equal(line, window.Text);
        game.Answer(Words.SkipStoryQuestion, "ButtonNo");
        game.WaitFor(() => window.Text != line, "The next line");
    }

    [Fact]
    public void Every_story_completes_in_its_turn_also_one_that_cannot_be_loaded()
    {
        using var game = PlayedGame.AtHome();
        List<string> ended = [];
        // All three are asked for at once, so the second and third have to wait for their turn.
        foreach (string chapter in new[] { Opening, AfterTutorial, "Story/none.chapter" }) Play(game, chapter, () => ended.Add(chapter));
        Skip(game);
        game.WaitFor(() => ended.Count == 1, "The first end");
        // The second story must be on screen before it is stopped, or the stop could fall between
        // two stories.
        game.WaitForLine();
        game.Run(() => ScenarioManager.Instance.StopScenario());
        game.Step(1);
        // The third cannot be loaded. It logs one error, whose two spaces belong to the text, and
        // still calls back, so that whoever waits for it is not stuck.
        Assert.Contains("Story/none.chapter is  not scenario file", Assert.Single(game.TakeErrors()));
        Assert.Equal([Opening, AfterTutorial, "Story/none.chapter"], ended);
        Assert.True(IsOver(game));
    }

    [Theory]
    [InlineData(209, QuestScenarioType.After, true)]
    [InlineData(209, QuestScenarioType.Before, false)]
    [InlineData(301, QuestScenarioType.After, false)]
    public void A_quests_story_plays_once_unless_the_quest_lies_behind(int lastWon, QuestScenarioType type, bool plays)
    {
        // The player's progress decides: after 209 the closing story of 210 is still to come, its
        // opening one counts as played, and at 301 both lie behind.
        using var game = PlayedGame.AtHome(player => player.BaseComp.S1QuestId = lastWon);
        game.ForgetFirstVisits();
        int completions = 0;
        void Ask() => game.Run(() => ScenarioManager.Instance.PlayQuestScenario(game.Player.Tables.Core.NormalAreaQuest[210], type, () => completions++));
        Ask();
        // A story that plays has not called back yet (0), while one that is passed over calls back
        // at once (1).
        Assert.Equal(plays ? 0 : 1, completions);
        Ask();
        // The second request is passed over in either case and adds one: 0 + 1 while the first
        // story still runs, or 1 + 1.
        Assert.Equal(plays ? 1 : 2, completions);
    }

    [Fact]
    public void A_closing_story_that_an_earlier_version_lost_with_its_win_plays_again()
    {
        using var before = PlayedGame.AtHome(player => player.BaseComp.S1QuestId = 309); // whose stories all count as played
        using var game = before.Restart(TimeSpan.FromMinutes(1));
        game.WaitForTitle();
        var played = game.Manager().LocalData.PlayedStories;
        // With 309 won, the closing story of 210 lies behind and counts as played. That of 310
        // must stay open, so that it comes when 310 is won.
        Assert.Equal([true, false], new[] { 210, 310 }.Select(quest => played.Contains($"Quest-S1Quest-{quest}-After")));
    }

    [Fact]
    public void The_first_battle_shows_its_guide_and_a_beaten_boss_starts_its_story_before_the_reward()
    {
        using var game = PlayedGame.AtHome(player =>
        {
            Veteran.Prepare(player);
            // Set after Prepare, so that 209 stands whatever progress Prepare gives. Quest 210 is
            // then the next to win.
            player.BaseComp.S1QuestId = 209;
        });
        game.ForgetFirstVisits();
        var quest = game.Player.Tables.Core.NormalAreaQuest[210];
        game.Run(() => ParameterManager.Instance.QuestParameter.Start(quest, 1, SceneController.Top.GetDialogManager(), CoreGameController.Open));
        game.ReadGuide();
        Assert.Contains(1, game.Manager().LocalData.TutorialTrigger);

        game.Tap("ButtonAuto");
        // The battle is fought out on auto before the story comes, hence the long limit.
        game.WaitFor<ScenarioPlayerController>(timeout: 600);
        Assert.Equal(210, game.Player.BaseComp.S1QuestId); // the story may be long, and the win must not depend on it
        Skip(game);
        // The result appears only now that the story is over.
        game.WaitFor<Game.Battle.Results.BattleResultWin>();
    }

    [Fact]
    public void Commands_reach_into_the_game_and_hold_the_story_until_they_are_done()
    {
        using var game = PlayedGame.AtHome();
        var stage = game.Run(() => Template.Of<TutorialSpeech>().Make(game.Host.Scenes.Persistent).Get<TutorialSpeech>()!);
        var engine = game.Run(() => new ScenarioEngine(stage, new()));
        // Reads the lines as a small chapter, fails on a line that the reader rejects, and starts
        // it on the stage. The routine is returned so that a test can see whether the commands are
        // done.
        Routine Perform(params string[] lines) => game.Run(() =>
            stage.StartRoutine(engine.Play("test", ChapterReader.Read(string.Join('\n', lines), (_, what) => Assert.Fail(what))).GetEnumerator()));
        string[] PointedAt() => [.. Shown.All<Attention>(game.Host.Root).Select(arrow => arrow.Node.Parent!.Name)];

        // Each id that StoryCommands lists must have a command that can be created.
        game.Run(() => Assert.All(StoryCommands.All, id => ScenixCustomCommandManager.Instance.CreateCustomCommand(new(id, []), engine)));
        Perform("* command Tutorial_Attention Builed", "* command Tutorial_Attention Character Menu/City/Attention Down", "* command PauseGameBgm");
        game.TapAtOnce(TargetNames.Character);
        // The second call has moved the arrow, so just one is left. The tap above came too early
        // to open the heroes.
        Assert.Equal([TargetNames.Character], PointedAt());
        Assert.False(game.Shows<CharaListTopMenu>() || game.Run(() => SoundManager.Instance.IsPlaying(AudioType.BGM)));

        Perform("* command Tutorial_Attention Builed Menu/City/Arrow");
        Assert.Equal("Tutorial_Attention: there is no arrow Menu/City/Arrow", game.TakeErrors().Single());
        Perform("* command Tutorial_AttentionOff", "* menu hide Footer", "* command Raycast false", "* command SkipCancel", "* command HidePlaceName");
        Assert.Empty(PointedAt());
        Assert.Null(game.Host.Root.FindActive(TargetNames.Character));
        var moving = Perform("* menu show", "* command Tutorial_CameraMove 3 3 1");
        // The camera takes one second, so at .9 the chapter must still be held up by it.
        game.Step(.9);
        Assert.False(moving.IsDone);
        game.TapAndWait(TargetNames.Character);
        Assert.True(moving.IsDone && game.Shows<CharaListTopMenu>());
    }

    [Fact]
    public void Every_line_and_answer_of_every_chapter_fits_in_every_language()
    {
        using var game = PlayedGame.AtHome();
        var tables = game.Player.Tables.Core;
        var speeches = tables.TutorialFlag.Records.Values.Select(step => step.Scenario)
            .Concat(tables.TutorialTrigger.Records.Values.Select(page => page.Scenario));
        game.Run(() =>
        {
            Check<ScenarioStage>(tables.Scenario.Records.Values.Select(story => story.Scenix));
            // Steps and pages without a speech have an empty address, which cannot be loaded.
            Check<TutorialSpeech>(speeches.Where(address => address != ""));
        });

        void Check<T>(IEnumerable<string> chapters) where T : StoryStage, new()
        {
            var stage = Template.Of<T>().Make(game.Host.Root).Get<T>()!;
            var label = stage.Window.Node.Find("Text")!.Get<Label>()!;
            // The rows are kept in a list because they are gone through once per language, and the
            // chapters need to be loaded only once.
            var rows = chapters.Select(address => game.Load<string>(address))
                .SelectMany(text => ChapterReader.Read(text, (_, what) => Assert.Fail(what)).Rows).ToList();
            foreach (var language in StoryText.Languages)
            {
                // Has to come before Localized is called, which gives the text of the language
                // that is set.
                Tavix.Language.LanguageManager.Instance.Switch(language);
                foreach (var row in rows.OfType<SpeechRow>())
                {
                    stage.Window.Text = row.Text.Localized();
                    // The text may be at most as high as the window less 96, which is 48 taken off
                    // twice.
                    Assert.True(label.PreferredHeight <= stage.Window.Node.Size.Y - 2 * 48, $"{language}: {label.Text}");
                }
                // The answers of all chapters are put into one question, so that each gets a real
                // button to be measured on.
                stage.Ask([.. rows.OfType<ChoiceRow>().SelectMany(row => row.Answers).Select(answer => (answer.Text.Localized(), false))], _ => { });
                foreach (var answer in Shown.All<SelectionButton>(stage.Node).Select(button => button.Node.Find<Label>()!))
                    Assert.True(answer.Layout.Size >= .8f * answer.Style.Size, $"{language}: {answer.Text}");
            }
        }
    }
}
