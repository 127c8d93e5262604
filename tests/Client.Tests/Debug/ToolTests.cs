/*
 * Drives the developers' scenes as a person would: it opens each tool, goes through its drop-downs
 * and buttons, and leaves by the back button. Most tests of a single tool begin with OpenCold, so
 * the tool has to manage without an earlier log-in, while others start in the garden, at the title
 * or before the tutorial. Each selects options lazily, so the checks in a loop run while that
 * option is chosen. Where a tool must cover everything, the expected number comes from the assets
 * or the tables and grows with them.
 */
using Game.Battle.Effects;
using Game.City;
using Game.Debug;
using Game.Gacha;
using Game.Quest;
using Game.Settings;
using Game.Story;
using Tavix.Language;

namespace Client.Tests;

/// <summary>The developers' scenes. A played game fails when it has logged an error.</summary>
public class ToolTests
{
    static T Get<T>(PlayedGame game, string name) where T : class => game.Find(name).Get<T>()!;

    /// <summary>Selects the options of a drop-down one after the other.</summary>
    static IEnumerable<string> Each(PlayedGame game, string name)
    {
        // Runs lazily: an option is selected only when the caller asks for it and stays selected
        // during the body of the loop. A caller that stops early leaves its last option selected,
        // and a second enumeration starts again at the first.
        var dropdown = Get<DropDown>(game, name);
        for (int i = 0; i < dropdown.Options.Count; i++)
        {
            game.Run(() => dropdown.Selected = i);
            yield return dropdown.Caption;
        }
    }

    static int CountAssets<T>(PlayedGame game, string text) => game.Host.Assets.Find(typeof(T), text).Count;

    /// <summary>
    /// Looks for the back button below the given screen only, so a button of another screen that is
    /// still present can't be hit instead.
    /// </summary>
    static void TapBack(PlayedGame game, Node screen) => game.Tap(screen.FindRunning<BackButton>()!.Node.CanvasPosition);

    static void GoBack(PlayedGame game, SceneType scene)
    {
        game.Tap(TargetNames.BackButton);
        game.WaitForScene(scene);
    }

    /// <summary>A game that has neither logged in nor downloaded anything, since its title found no server.</summary>
    static PlayedGame OpenCold(SceneType scene)
    {
        var game = PlayedGame.AtTitle(isDeveloper: true);
        // The order matters: the server goes down before the title can reach it, and the dialog
        // proves that the attempt has failed. Only then does the server return, or the title might
        // log in after all.
        game.StopServer();
        game.WaitFor<DialogYesNoOk>();
        game.StartServer();
        game.OpenTool(scene);
        return game;
    }

    static void LogIn(PlayedGame game, params (string Field, string Text)[] inputs)
    {
        game.OpenTool(SceneType.DebugLoginScene);
        foreach (var (field, text) in inputs) game.Write(field, text);
        // Returns as soon as the title scene is there, before the log-in has ended. Callers must
        // still wait, either for the finished title or for the dialog that reports a failure.
        game.Tap("ButtonLogin");
        game.WaitForScene(SceneType.TitleScene);
    }

    [Fact]
    public void Every_scene_opens_from_the_garden_and_leads_back()
    {
        using var game = PlayedGame.AtHome(isDeveloper: true);
        foreach (var scene in DebugScenes.All.Select(entry => entry.Scene).Reverse())
        {
            game.OpenTool(scene);
            // The story speaks its test chapter at once, so it is stopped before the search for a
            // way back.
            if (scene == SceneType.Story)
            {
                game.WaitFor(() => game.Host.Root.FindRunning<ScenarioStage>() is { IsSpeaking: true }, "The test chapter");
                game.Run(() => ScenarioManager.Instance.StopScenario());
            }
            // The second sheet was opened from the first, so they are closed in the reverse order.
            if (scene == SceneType.MenuTest) game.TapAndWait("ButtonShowMenu", "Next", "Second/Sheet/CloseButton", "First/Sheet/CloseButton");
            // The back button belongs to the topmost menu if one is open, and otherwise to the
            // scene itself.
            TapBack(game, game.Run(() => SceneController.Top.MenuUIManager.GetTopMenu()?.Node ?? SceneController.Top.Node));
            game.WaitForScene(scene == SceneType.DebugLoginScene ? SceneType.TitleScene : SceneType.CityScene);
        }
    }

    [Fact]
    public void The_hub_logs_in_by_itself_and_each_of_its_buttons_leads_back()
    {
        using var game = OpenCold(SceneType.Home);
        game.Run(FirstVisits.MarkSeen);
        // Two special ways out: with "Back" the loop taps the back button found inside the screen,
        // and with the empty text it taps nothing and waits for the screen to end. Other values
        // are names of nodes to tap.
        const string back = "Back", byItself = "";
        (string Button, string Screen, string WayOut)[] doors =
        [
            ("ButtonDeckEdit", "DeckEditMenu", back), ("ButtonCharaList", "CharaListTopMenu", back), ("ButtonQuest", "QuestUI", "CloseButton"),
            ("ButtonMail", "MailBoxMenu", back), ("ButtonShop", "ShopUI", back), ("ButtonInventory", "InventoryMenu", back),
            ("ButtonRanking", "RankingSubMenu", back), ("ButtonWebView", "DialogWebView", "ButtonOk"),
            ("ButtonGachaResult", "GachaGetCharaMenu", "ButtonSkip"), ("PlayGachaType", "GachaAnimViewerMenu", byItself),
            ("ButtonWinResult", "BattleResultWin", "ButtonOk"), ("ButtonLoseResult", "BattleResultLose", "ButtonOk"),
            ("ButtonSkillCutin", "BattleSkillCutin", byItself), ("ButtonUnmaskTest", "Unmask", "ButtonUnmaskTest"), ("ButtonGachaTop", "GachaTopMenu", back),
        ];
        game.Run(() => Get<DropDown>(game, "GachaType").Selected = GachaAnimData.GachaAnimList.Count - 1);
        foreach (var (button, screen, wayOut) in doors)
        {
            game.Tap(button);
            // The screen alone isn't enough: as long as the input is disabled, the tap on the way
            // out would have no effect.
            game.WaitFor(() => game.Host.Root.FindActive(screen) is not null && InputManager.Instance.Enabled, screen);
            game.Step(Playing.Rest);
            if (wayOut == back) TapBack(game, game.Find(screen));
            else if (wayOut != byItself) game.Tap(wayOut);
            // The next button lies on the hub, so the screen must be gone and the hub back in
            // front before the loop goes on.
            game.WaitFor(() => game.Host.Root.FindActive(screen) is null, $"The end of {screen}");
            game.WaitForScene(SceneType.Home);
            game.Step(Playing.Rest);
        }
        GoBack(game, SceneType.TitleScene);
    }

    [Fact]
    public void Every_figure_plays_each_of_its_clips()
    {
        using var game = OpenCold(SceneType.CharacterViewer);
        var view = Get<FigureView>(game, "SpineRoot/Figure");
        // A set, so a figure that appears under two ids counts once, and the comparison with the
        // tables at the end would fail.
        HashSet<FigureData> figures = [];
        foreach (string kind in Each(game, "Kind"))
            foreach (string _ in Each(game, "Id"))
            {
                game.WaitFor(() => view.Figure is not null, "The figure");
                figures.Add(view.Figure!);
                // ToList runs through the drop-down at once and notes the clip that the view
                // really plays for each option. The result must match the figure's own clips in
                // number and order.
                Assert.Equal(view.Figure!.Clips.Keys, Each(game, "Animation").Select(_ => view.Clip).ToList());
                Assert.Equal(kind == "Characters", game.Host.Root.FindActive("Pictures/Thumb") is not null);
            }
        Assert.Equal(game.Player.Tables.Core.CharacterTable.Records.Count + game.Player.Tables.Core.MonsterTable.Records.Count, figures.Count);

        // The same button moves the figure to the "Enemies" node and back again, which the name of
        // its parent shows.
        game.TapAndWait("ButtonViewer");
        Assert.Equal("Enemies", view.Node.Parent!.Name);
        game.TapAndWait("ButtonViewer");
        Assert.Equal("SpineRoot", view.Node.Parent!.Name);
    }

    [Fact]
    public void Every_effect_plays_and_takes_the_place_of_the_last()
    {
        using var game = OpenCold(SceneType.VfxViewer);
        var pool = game.WaitFor<VfxBehaviorManager>();
        HashSet<EffectData> effects = [];
        foreach (string _ in Each(game, "Effect"))
        {
            game.Tap("ButtonPlay");
            var view = game.WaitFor<EffectView>();
            effects.Add(view.Effect!);
            // One running effect after every tap means that the effect played before has made room
            // for the new one.
            Assert.Equal((1, $"Duration( {view.Seconds} ) isLoop( {view.Loops} )"), (pool.Running, Get<Label>(game, "Info").Text));
            game.Step(.3);
        }
        Assert.Equal(CountAssets<EffectData>(game, "VFX/"), effects.Count);
    }

    [Fact]
    public void Every_sound_is_listed_once_and_plays_on_its_channel()
    {
        using var game = OpenCold(SceneType.SoundPlayer);
        // The name of the list serves twice: "Bgm" is the drop-down and "PlayBgm" its button. The
        // result is a finished list, so all clips have been played when the function returns.
        List<string> Play(AudioType type, string list) =>
        [
            .. Each(game, list).Select(clip =>
            {
                game.Tap($"Play{list}");
                // Collects the channels that are sounding and accepts only the expected one: a
                // voice that went on during the music would keep the wait from ending.
                game.WaitFor(() => Enum.GetValues<AudioType>().Where(SoundManager.Instance.IsPlaying).SequenceEqual([type]), clip);
                game.Step(.3);
                return clip;
            }),
        ];

        var music = Play(AudioType.BGM, "Bgm");
        // SelectMany asks for the next category only after Play has gone through the sounds of the
        // present one, so the "Se" list belongs to the selected category. The speakers work the
        // same way.
        var effects = Each(game, "SeCategory").SelectMany(_ => Play(AudioType.SE, "Se")).ToList();
        var voices = Each(game, "Speaker").ToDictionary(speaker => speaker, _ => Play(AudioType.VOICE, "Voice"));

        // Subset takes the larger set first: the three named pieces must be among the music, which
        // may hold more.
        Assert.Subset(music.ToHashSet(), new HashSet<string> { "battle-fog", "town", "kq7_bgm_home_type-a" });
        Assert.Contains("voice_brave_attack1", voices["brave"]);
        // Distinct counts a clip once even if it turns up in several lists. A clip that no list
        // offers makes the number smaller than that of the assets.
        Assert.Equal(CountAssets<SoundClip>(game, "Sound/"), music.Concat(effects).Concat(voices.Values.SelectMany(clips => clips)).Distinct().Count());
    }

    [Fact]
    public void Every_chapter_is_previewed_to_its_end_without_a_log_in()
    {
        using var game = OpenCold(SceneType.ScenarioViwer);
        // Option 1 is Japanese, as the check after the loop shows. The choice holds only inside
        // this scene: on the way back to the title the language is English again.
        game.Run(() => Get<DropDown>(game, "Language").Selected = 1);
        // With an empty list "ButtonPlay" has nothing to play and must do no harm; "ButtonUpdate"
        // then has to fill the list again.
        game.Run(() => Get<DropDown>(game, "Chapter").Options = []);
        game.TapAndWait("ButtonPlay", "ButtonUpdate");
        game.WaitFor(() => game.Host.Root.FindActive("Chapter")!.Get<DropDown>()!.Options.Count > 0, "The list of chapters");
        int played = 0;
        foreach (string chapter in Each(game, "Chapter"))
        {
            game.Tap("ButtonPlay");
            var story = game.WaitFor<ScenixAssetFileEngineStarter>();
            story.Engine.IsForward = true;
            for (int step = 0; !story.IsDestroyed; step++)
            {
                // Turns an endless chapter into a failure that names it. The limit of 200 steps
                // applies to each chapter anew.
                Assert.True(step < 200, $"{chapter} hangs.");
                // A story waits at a question until it is answered, so the first answer found is
                // taken.
                if (game.Host.Root.FindRunning<SelectionButton>() is { } answer) game.Tap(answer.Node.CanvasPosition);
                game.Step(Playing.Rest);
            }
            played++;
        }
        Assert.Equal((CountAssets<string>(game, ".chapter"), false), (played, game.Manager().IsConnected));
        Assert.Equal(AppLanguageType.Ja, game.Run(() => LanguageManager.Instance.CurrentLanguage));
        GoBack(game, SceneType.TitleScene);
        Assert.Equal(AppLanguageType.En, game.Run(() => LanguageManager.Instance.CurrentLanguage));
    }

    [Fact]
    public void The_log_in_scene_makes_new_players_and_moves_the_tutorial_but_opens_no_foreign_account()
    {
        using var game = PlayedGame.BeforeTutorial(language: AppLanguageType.Ja, isDeveloper: true);
        game.WaitForTitle();

        // The log-in makes a player who stands at step 5 of the tutorial; the 10 in the next
        // log-in counts as finished.
        LogIn(game, ("ZovId", "4711"), ("TutorialFlag", "5"));
        game.WaitForTitle();
        Assert.Equal((5, false), (game.Player.BaseComp.TutorialId, game.Player.BaseComp.IsTutorialFinished));

        LogIn(game, ("TutorialFlag", "10"));
        game.WaitForTitle();
        Assert.True(game.Player.BaseComp.IsTutorialFinished);

        // The device id 7 doesn't open an account: the log-in ends in a dialog, and the connection
        // reports TokenExpired.
        LogIn(game, ("DeviceId", "7"));
        game.WaitFor<DialogYesNoOk>();
        Assert.Equal(Result.TokenExpired, game.Manager().ConnectResult);

        // "abc" is no number and counts as 0, so the new player stands at the very beginning of
        // the tutorial.
        LogIn(game, ("ZovId", ""), ("DeviceId", "0"), ("TutorialFlag", "abc"));
        game.WaitForTitle();
        Assert.Equal((0, false), (game.Player.BaseComp.TutorialId, game.Player.BaseComp.IsTutorialFinished));
        Assert.Equal(AppLanguageType.Ja, game.Run(() => LanguageManager.Instance.CurrentLanguage));
    }

    [Fact]
    public void The_chosen_server_is_the_one_that_is_asked()
    {
        using var game = PlayedGame.AtHome(isDeveloper: true);
        game.OpenTool(SceneType.DebugLoginScene);
        game.TapAndWait("Server", "Staging", "ButtonLogin");
        // A dialog instead of the title shows that the log-in really went to the chosen server and
        // failed there. The choice outlasts the failure, so "Develop" must be selected by hand
        // afterwards.
        game.WaitFor<DialogYesNoOk>();

        game.OpenTool(SceneType.DebugLoginScene);
        Assert.Equal("Staging", Get<DropDown>(game, "Server").Caption);
        game.TapAndWait("Server", "Develop", "ButtonLogin");
        game.WaitForTitle();
    }

    [Fact]
    public void The_console_lies_over_dialogs_and_lets_the_fog_lift()
    {
        using var game = PlayedGame.AtHome(isDeveloper: true);
        game.Press("F1");
        game.TapAndWait("ButtonSetUp");
        game.Press("F1");
        game.TapAndWait("WallLevel/Stepper/ButtonMinus", "TestExpandFog");
        game.WaitFor(() => WallManager.Instance.WallLevel == 1, "The wall");
    }

    [Fact]
    public void The_console_works_under_the_arrow_of_the_tutorial_which_goes_on_afterwards()
    {
        using var game = PlayedGame.BeforeTutorial(isDeveloper: true);
        var bot = new TutorialBot(game);
        bot.PlayUntil(() => bot.Target is not null && game.Shows<CitySceneController>());
        var target = bot.Target;
        game.Press("F1");
        game.TapAndWait("TimeScale/Stepper/ButtonPlus", "CheatCode", "AddResource");
        // The target of the tutorial is compared with the one from before: the taps in the console
        // must not have counted as its steps.
        Assert.Equal((1.1f, "AddResource", target), (game.Host.TimeScale, Get<DropDown>(game, "CheatCode").Caption, bot.Target));
        Assert.False(Get<Button>(game, "ButtonSetUp").Interactable);

        game.Press("F1");
        game.Step();
        // Leaves the garden in the middle of the tutorial and returns, after which the bot must
        // still be able to play to the end.
        game.OpenTool(SceneType.VfxViewer);
        game.Tap(TargetNames.BackButton);
        bot.PlayUntil(() => bot.IsDone);
    }

    /// <summary>
    /// The id 11 exists in both kinds, so the type decides which one is meant. The last column is
    /// what a single tap gives: 1 item but 10 materials.
    /// </summary>
    [Theory]
    [InlineData("Item 11:", ObjType.GeneralItem, 11, 1)]
    [InlineData("Material 11:", ObjType.Material, 11, 10)]
    public void The_bar_counts_and_gives_items_of_both_kinds(string option, ObjType type, int id, int given)
    {
        using var game = PlayedGame.AtHome(isDeveloper: true);
        int before = game.Player.ItemComp.GetItemNum(type, id);
        // First stops the enumeration at the wanted option, which therefore stays selected for the
        // tap. The colon in the text keeps "Item 11:" from matching an item 110.
        _ = Each(game, "ItemCheat/Item").First(caption => caption.StartsWith(option));
        game.TapAndWait("ItemCounter");
        Assert.Equal($"{before + given}", Get<ResourceCounter>(game, "ItemCounter").Text);
    }
}
