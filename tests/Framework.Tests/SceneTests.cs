/*
 * Tests TransitionManager: changing scenes, laying one scene over another, recovering from scenes
 * that cannot be built, and keeping input off meanwhile. The constructor registers small scenes
 * that write their life events into one diary of the host, then changes to the title, so that each
 * test starts with an open scene. Tests compare the diary, the manager's state and the input.
 * Several finish with a single EnableInput(false), which turns input off only if it was not turned
 * on too often before.
 */
using System.Numerics;
using Tavix;
using Tavix.Dialog;
using Tavix.Engine;
using Tavix.Inputs;
using Tavix.Menu;
using Tavix.Scene;
using Tavix.Utility;

namespace Framework.Tests;

public sealed class SceneTests : IDisposable
{
    abstract class Stage(SceneType type) : SceneController
    {
        /// <summary>What happened in all scenes, in order.</summary>
        public sealed class Diary
        {
            public readonly List<string> Lines = [];
        }

        public override SceneType CurrScene => type;
        void Write(string what) => Host.GetOrCreate<Diary>().Lines.Add($"{type} {what}");
        protected override void OnAwake() => Write("awake");
        /// <summary>
        /// Notes whether input is on at that moment: a scene opened by a change starts with it, one
        /// laid over another starts without.
        /// </summary>
        protected override void OnStart() => Write(InputManager.Instance.Enabled ? "starts" : "starts without input");
        protected override void OnQuit() => Write("quits");
        protected override void OnBackKey() => Write("back");
    }

    sealed class Title() : Stage(SceneType.TitleScene);
    sealed class City() : Stage(SceneType.CityScene);
    sealed class Shop() : Stage(SceneType.ShopScene);
    sealed class Story() : Stage(SceneType.ScenarioPlayer);
    sealed class Persistent : SceneController;

    /// <summary>
    /// Fails while it is being built. Tests register it under the name of another scene to make
    /// that scene unbuildable.
    /// </summary>
    sealed class Broken : SceneController
    {
        protected override void OnAwake() => throw new InvalidDataException("There is no such wall.");
    }

    sealed class Garden : SingletonBehaviour<Garden>;

    /// <summary>
    /// Field initialisers run before the constructor body, which hands the fonts to the game.
    /// </summary>
    readonly FontStack fonts = Game.Start.LoadFonts();
    readonly HeadlessGame game;

    public SceneTests()
    {
        game = new(fonts, host =>
        {
            host.Scenes.Persistent.Add<InputManager>();
            host.Scenes.Persistent.Add<TransitionManager>();
            Add<Title>(SceneType.TitleScene);
            Add<City>(SceneType.CityScene);
            Add<Shop>(SceneType.ShopScene);
            Add<Story>(SceneType.ScenarioPlayer);
            // Registers a recipe under the scene's name; the scene itself is built at each load,
            // which is why a reload writes "awake" again.
            void Add<T>(SceneType type) where T : Component, new() => host.Scenes.Add(type.Name, node => node.Add<T>());
        });
        Change(SceneType.TitleScene);
    }

    TransitionManager Transition => game.Run(() => TransitionManager.Instance);
    bool InputIsOn => game.Run(() => InputManager.Instance.Enabled);
    List<string> Diary => game.Host.GetOrCreate<Stage.Diary>().Lines;

    /// <summary>
    /// Changes the scene with the usual fades and gives them 1.3 s. Input must be on afterwards,
    /// even if the call had nothing to change.
    /// </summary>
    void Change(SceneType scene, bool isReload = false)
    {
        game.Run(() => TransitionManager.Instance.ChangeScene(scene, isReload: isReload));
        game.Step(1.3);
        Assert.True(InputIsOn);
    }

    [Fact]
    public void A_scene_starts_when_the_player_sees_it_and_can_press_something()
    {
        Change(SceneType.CityScene);
        Change(SceneType.CityScene); // this scene is already open
        // Neither the scene that is already open nor None starts a change, so the diary shows one
        // CityScene up to the reload.
        Change(SceneType.None);
        // The fades must run on time that is not scaled, or the change would never end.
        game.Host.TimeScale = 0; // a halted game can be left too
        Change(SceneType.CityScene, isReload: true);
        Assert.Equal(["TitleScene awake", "TitleScene starts", "TitleScene quits", "CityScene awake",
            "CityScene starts", "CityScene quits", "CityScene awake", "CityScene starts"], Diary);
        // After a reload the previous scene is the reloaded one itself.
        Assert.Equal((SceneType.CityScene, SceneType.CityScene), (Transition.PrevScene, Transition.CurrScene));
    }

    [Fact]
    public void A_scene_change_takes_its_delay_and_lets_the_caller_uncover_the_new_scene()
    {
        Action? uncovered = null;
        Diary.Clear();
        // A delay and a fade of 1 s each pass before the old scene is unloaded, so after 1.9 s the
        // diary is still empty. The given fadeOut takes over the uncovering: the new scene is
        // loaded, but does not start until the caller invokes done.
        game.Run(() => TransitionManager.Instance.ChangeScene(SceneType.CityScene, () => Diary.Add("loaded"), fadeOut: done => uncovered = done,
            onCurrentSceneUnload: () => Diary.Add("unloaded"), fadeTime: 1, delayTime: 1));
        game.Step(1.9);
        Assert.Empty(Diary);
        game.Step(2);
        Assert.Equal(["TitleScene quits", "unloaded", "CityScene awake", "loaded"], Diary);
        game.Run(uncovered!);
        game.Step(.1);
        Assert.Equal(("CityScene starts", false), (Diary[^1], game.Host.Root.FindChild("Cover")!.Active));
    }

    [Fact]
    public void Nothing_turns_controls_on_while_scenes_change()
    {
        var dialogs = game.WaitFor<Title>().GetDialogManager();
        // The answer starts the change while the dialog is just handing the input back, so the two
        // compete for it.
        game.Run(() => dialogs.CreateOkDialog("", "Go?", () => TransitionManager.Instance.ChangeScene(SceneType.CityScene)));
        game.Step(.3);
        game.Tap("ButtonOk");
        game.WaitFor(() => Transition.IsLoadingScene, "the change");
        // Keeps disturbing the change until it is over. The pairs of off and on cancel out, and no
        // "back" appears in the diary, so the Escape presses are ignored as well.
        for (; Transition.IsLoadingScene; game.Press("Escape"))
        {
            game.Run(() =>
            {
                InputManager.Instance.EnableInput(false);
                InputManager.Instance.EnableInput(true);
                TransitionManager.Instance.ChangeScene(SceneType.TitleScene); // refused
            });
            Assert.False(InputIsOn);
        }
        game.Step();
        Assert.Equal(["TitleScene awake", "TitleScene starts", "TitleScene quits", "CityScene awake", "CityScene starts"], Diary);
        game.Run(() => InputManager.Instance.EnableInput(false));
        Assert.False(InputIsOn); // turning it off once is enough, since it was not turned on too often
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_scene_that_cannot_be_built_leads_back_to_the_title_with_a_message(bool isOverlay)
    {
        // A controller outside the scenes, which is still there when the broken one has failed to
        // appear.
        game.Run(() => game.Host.Scenes.Persistent.Add<Persistent>());
        // Replaces the recipe that the constructor registered for the shop.
        game.Host.Scenes.Add(SceneType.ShopScene.Name, node => node.Add<Broken>());
        if (isOverlay)
        {
            Change(SceneType.CityScene);
            // As before a battle: the change waits for the overlay to cover the old scene.
            game.Run(() => TransitionManager.Instance.ChangeScene(SceneType.TitleScene,
                fadeIn: done => TransitionManager.Instance.LoadAdditive(SceneType.ShopScene, done)));
            game.Step(1.3);
        }
        else Change(SceneType.ShopScene);
        Assert.Contains("no such wall", game.TakeErrors().Single());
        game.WaitFor<DialogYesNoOk>();
        // Leaves only what follows the press of the button.
        Diary.Clear();
        game.Tap("ButtonOk");
        game.Step(2);
        Assert.Equal(["TitleScene awake", "TitleScene starts"], Diary);
        // The failed overlay must not stay registered, or the place for the next one would be
        // taken.
        Assert.Equal((SceneType.TitleScene, SceneType.None), (Transition.CurrScene, Transition.AdditiveScene));
    }

    [Fact]
    public void A_title_that_cannot_be_built_ends_the_game()
    {
        // The title is where other failures lead back to. When it fails itself nothing is left to
        // show, so the exception comes out of Step.
        game.Host.Scenes.Add(SceneType.TitleScene.Name, node => node.Add<Broken>());
        game.Run(() => TransitionManager.Instance.ChangeScene(SceneType.TitleScene, isReload: true));
        Assert.Throws<InvalidDataException>(() => game.Step(2));
    }

    [Fact]
    public void A_scene_over_another_waits_for_its_place_and_takes_the_back_key()
    {
        var loaded = new List<string>();
        game.Run(() =>
        {
            // The shop takes the only place for an overlay. The change needs that place for its
            // ScenarioPlayer, so it has to wait until the shop is unloaded.
            TransitionManager.Instance.LoadAdditive(SceneType.ShopScene, () => loaded.Add("shop"));
            TransitionManager.Instance.ChangeScene(SceneType.CityScene,
                fadeIn: done => TransitionManager.Instance.LoadAdditive(SceneType.ScenarioPlayer, done));
        });
        // Drops the lines of the title and the shop's "awake", which are written by now.
        Diary.Clear();
        game.Step(1);
        Assert.Equal(SceneType.ShopScene, Transition.TopScene);
        Assert.Equal(["ShopScene starts without input"], Diary);

        // Frees the place: the ScenarioPlayer is loaded, calls done, and the waiting change goes
        // on to the city.
        game.Run(() => TransitionManager.Instance.UnloadAdditive(() => loaded.Add("gone")));
        game.Step(1.3);
        // The first Escape reaches the overlay, and the second, after its unloading, the city
        // below.
        game.Press("Escape");
        game.Run(() => TransitionManager.Instance.UnloadAdditive());
        game.Press("Escape");
        Assert.Equal(["shop", "gone"], loaded);
        Assert.Equal(["ShopScene starts without input", "ShopScene quits", "ScenarioPlayer awake",
            "ScenarioPlayer starts without input", "TitleScene quits", "CityScene awake",
            "CityScene starts", "ScenarioPlayer back", "ScenarioPlayer quits", "CityScene back"], Diary);
        // Unloading with no overlay open still answers, unlike Back on an empty menu manager.
        game.Run(() => TransitionManager.Instance.UnloadAdditive(() => loaded.Add("nothing there")));
        Assert.Equal(3, loaded.Count);
    }

    sealed class Page : MenuUIBase;
    sealed class OtherPage : MenuUIBase;

    /// <summary>Whatever happens at the same time, in the end the player can go on, and input has not been turned on too often.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void Random_actions_during_scene_changes_never_leave_the_input_turned_off(int seed)
    {
        // A fixed seed gives the same choices in each run, so a failure can be repeated.
        var random = new Random(seed);
        SceneType[] scenes = [SceneType.TitleScene, SceneType.CityScene];
        // Looks the scene up anew each time, because a change destroys the old controller.
        SceneController? Top() => game.Host.Root.Find(Transition.TopScene.Name)?.Get<SceneController>(); // none between two scenes
        void Go() => TransitionManager.Instance.ChangeScene(scenes[random.Next(2)], isReload: random.Next(2) == 0);
        Action<SceneController>[] actions =
        [
            scene => scene.GetDialogManager().CreateOkDialog("", "Go?", Go),
            scene => scene.GetDialogManager().CreateYesNoDialog("", "Go?", Go, scene.MenuUIManager.CloseAllUi),
            scene => scene.GetDialogManager().CreateDialog<DialogLoading>(wait => RoutineRunner.CallWaitForTime(.3f, () =>
            {
                // Another action may have closed the dialog during the .3 s.
                if (!wait.IsDestroyed) wait.Manager.CloseDialog(wait.Id);
            })),
            scene => scene.GetDialogManager().CloseAllDialog(),
            scene => scene.MenuUIManager.CreateMenuUi<Page>(),
            scene => scene.MenuUIManager.CreateMenuUi<OtherPage>(),
            scene => scene.MenuUIManager.Back(),
            scene => scene.MenuUIManager.Back(Go),
            _ => TransitionManager.Instance.LoadAdditive(SceneType.ShopScene),
            _ => TransitionManager.Instance.UnloadAdditive(),
            _ => Go(),
            _ => game.Host.Touches.Enqueue(new Input.Key("Escape")),
            _ => game.Host.Touches.Enqueue(new Input.Key("Escape")),
        ];
        for (int i = 0; i < 400; i++)
        {
            // Skips the action when there is no scene; the tap and the passing of time below still
            // happen.
            if (Top() is { } top) game.Run(() => actions[random.Next(actions.Length)](top));
            // Taps at random places press whatever buttons happen to be there, which may start
            // further changes.
            if (random.Next(3) == 0) game.Tap(new Vector2(random.Next(Canvas.Width), random.Next(Canvas.Height)));
            // Steps of up to .3 s let actions fall before, into and after the fades.
            game.Step(random.NextDouble() * .3);
        }
        game.Step(3);
        // Answering a dialog may begin a change of scene, so each press gets 2 s. The limit keeps
        // a dialog that never closes from hanging the test; the assertion below then fails.
        for (int i = 0; i < 500 && Top()!.GetDialogManager().HasDialog; i++)
        {
            game.Press("Escape");
            game.Step(2);
        }
        Assert.Equal((true, false, false), (InputIsOn, Transition.IsLoadingScene, Top()!.GetDialogManager().HasDialog));
        game.Run(() => InputManager.Instance.EnableInput(false));
        Assert.False(InputIsOn);
    }

    [Fact]
    public void A_singleton_is_garbage_collected_after_its_node_is_destroyed()
    {
        // A method of its own, so that no local of the test still refers to the node or the
        // singleton when the collector runs. Only the weak reference leaves it.
        WeakReference FindAndDestroy()
        {
            var node = game.Host.Root.Add("Garden");
            node.Add<Garden>();
            // Reading Instance first makes the lookup hold the object, which is the reference that
            // destroying the node must release.
            var found = game.Run(() => Garden.Instance);
            node.Destroy();
            return new(found);
        }

        var gone = FindAndDestroy();
        game.Step();
        GC.Collect();
        Assert.False(gone.IsAlive);
    }

    public void Dispose()
    {
        // The game goes first, since it draws with the fonts.
        game.Dispose();
        fonts.Dispose();
    }
}
