/*
 * Drives a MenuUIManager through opening, covering, hiding and closing menus, often while an
 * earlier fade still runs. The constructor builds a headless game with one Room scene and takes
 * the manager from it. Small pages note their clicks and returns in Heard, and a handler collects
 * the open and close events, so the tests compare what was heard with what the manager reports.
 * Open lets time pass after creating a menu, while Back does not, which lets a test act in the
 * middle of a closing.
 */
using Tavix.Engine;
using Tavix.Event;
using Tavix.Inputs;
using Tavix.Menu;
using Tavix.Scene;

namespace Framework.Tests;

public sealed class MenuTests : IDisposable
{
    sealed class Room : SceneController;

    /// <summary>A menu with one button, each a little further right.</summary>
    abstract class Page(int place) : MenuUIBase
    {
        public List<string> Heard { get; } = [];

        protected override void Build()
        {
            base.Build();
            // The places 0, 1 and 2 put the buttons side by side, so no button covers another and
            // a tap that goes unheard was blocked by the manager. Each button's node carries the
            // type's name, by which the tests tap it.
            Node.Add(GetType().Name).FromTop(200 * place, 0, 200, 200).Add<Button>().OnClickExt(() => Heard.Add("click"));
        }

        /// <summary>
        /// When set, the page closes itself on becoming the top again, so one closing sets off the
        /// next.
        /// </summary>
        public bool ClosesOnBack { get; set; }

        protected override void OnBack()
        {
            Heard.Add("back");
            if (ClosesOnBack) CloseUi();
        }
    }

    sealed class Heroes() : Page(0);
    sealed class Team() : Page(1);
    sealed class Gear() : Page(2);

    readonly HeadlessGame game;
    readonly MenuUIManager menus;
    readonly List<GameEventData> events = [];

    public MenuTests()
    {
        game = new(new FontStack(), host =>
        {
            host.Scenes.Persistent.Add<InputManager>();
            host.Scenes.Add("Room", scene => scene.Add<Room>());
            host.Scenes.Load("Room");
            GameEvent.OnEvent += (happened, _, _) =>
            {
                // Other game events are ignored, so the counts in the tests are of menus alone.
                if (happened == GameEventData.MenuOpen || happened == GameEventData.MenuClose) events.Add(happened);
            };
        });
        menus = game.WaitFor<Room>().MenuUIManager;
    }

    T Open<T>() where T : MenuUIBase, new()
    {
        // The .3 s are for the opening fade. Tests that need a menu still fading in call
        // CreateMenuUi directly.
        var menu = game.Run(() => menus.CreateMenuUi<T>());
        game.Step(.3);
        return menu;
    }

    void Back(Action? onFin = null) => game.Run(() => menus.Back(onFin));

    [Fact]
    public void Only_the_top_menu_can_be_used()
    {
        var heroes = Open<Heroes>();
        var team = Open<Team>();
        game.TapAtOnce("Heroes");
        game.TapAtOnce("Team");
        Assert.Equal((0, 1), (heroes.Heard.Count, team.Heard.Count));

        Assert.Same(heroes, Open<Heroes>()); // the existing menu comes to the top
        // Bringing an existing menu to the top is no opening: three calls of Open, two events.
        Assert.Equal([GameEventData.MenuOpen, GameEventData.MenuOpen], events);
        game.TapAtOnce("Heroes");
        game.TapAtOnce("Team");
        Assert.Equal((1, 1), (heroes.Heard.Count, team.Heard.Count));
    }

    [Fact]
    public void A_menu_that_is_turned_on_again_can_be_used_below_another()
    {
        var heroes = Open<Heroes>();
        var team = Open<Team>();
        // Turning input on by hand overrides the block that a covering menu puts on the one below.
        game.Run(() => heroes.EnableInput(true));
        game.Tap("Heroes");
        game.Tap("Team");
        Assert.Equal((1, 1), (heroes.Heard.Count, team.Heard.Count));
    }

    [Fact]
    public void Every_closing_closes_its_own_menu_and_is_answered()
    {
        var answers = new List<string>();
        Open<Heroes>().ClosesOnBack = true;
        Open<Team>();
        Back(() => answers.Add("team"));
        // Gear is created while Team is still closing. Heroes closes itself when it comes back, so
        // two calls of Back are enough to empty three menus, and each answer must belong to its
        // own call.
        game.Run(() => menus.CreateMenuUi<Gear>());
        Back(() => answers.Add("gear"));
        game.Step(1);
        Assert.Equal(["team", "gear"], answers);
        Assert.True(menus.IsEmpty);
    }

    [Fact]
    public void Opening_twice_at_once_makes_one_menu()
    {
        var first = game.Run(() => menus.CreateMenuUi<Heroes>());
        Assert.Same(first, Open<Heroes>());
        Back();
        // Right after Back the menu no longer counts, although only its MenuOpen has been heard by
        // then.
        Assert.Equal((true, 1), (menus.IsEmpty, events.Count));
    }

    [Fact]
    public void Closing_twice_at_once_closes_one_menu()
    {
        var heroes = Open<Heroes>();
        var team = Open<Team>();
        var answers = new List<string>();
        Back(() => answers.Add("first"));
        // Team is already closing, so the second call joins that closing instead of taking Heroes
        // too. Both answers come when it ends, and Heroes hears "back" once.
        Back(() => answers.Add("second"));
        game.TapAtOnce("Heroes"); // still covered
        Assert.Empty(answers);
        game.Step(.3);
        Assert.Equal(["first", "second"], answers);
        Assert.True(team.IsDestroyed);
        game.TapAtOnce("Heroes");
        Assert.Equal(["back", "click"], heroes.Heard);

        Back();
        game.Step(.3);
        Back(() => answers.Add("nothing to close"));
        // Back with no menu open gives no answer, so there are still two. The four events are two
        // openings and two closings.
        Assert.Equal((true, 2, 4), (menus.IsEmpty, answers.Count, events.Count));
    }

    [Fact]
    public void A_closing_menu_can_be_opened_again()
    {
        var old = Open<Heroes>();
        var team = Open<Team>();
        Back();
        // Unlike a menu that Back was told to keep, a closing one is not revived: a new Team is
        // made and the old one is destroyed.
        var again = Open<Team>();
        Assert.True(team.IsDestroyed);
        Assert.False(again.IsDestroyed);
        Assert.Equal((again, 0), (menus.GetTopMenu(), old.Heard.Count)); // another one lies over it, so it is not back yet
        game.Run(menus.CloseAllUi);
        // Opened right after CloseAllUi, Gear must not be swept away with the menus that are
        // closing.
        Open<Gear>();
        Assert.Equal((true, true, false), (old.IsDestroyed, again.IsDestroyed, menus.IsEmpty));
        game.Tap("Gear");
        Assert.Equal(["click"], ((Gear)menus.GetTopMenu()!).Heard);
    }

    [Fact]
    public void A_menu_that_is_hidden_twice_still_leads_back()
    {
        Open<Heroes>();
        var team = Open<Team>();
        game.Run(() => menus.SetUiActive(team, isActive: false));
        // The repeated hiding must change nothing. With Team hidden, Back closes Heroes, and no
        // top menu is left.
        game.Run(() => menus.SetUiActive(team, isActive: false));
        game.Step(.6);
        game.Run(() => menus.Back());
        Assert.Null(menus.GetTopMenu());
    }

    [Fact]
    public void A_kept_menu_takes_no_touches_and_comes_back_as_it_was()
    {
        var heroes = Open<Heroes>();
        // An inactive menu exists but does not cover Heroes, which still gets the tap. Opening it
        // later returns the same instance.
        var team = game.Run(() => menus.CreateMenuUi<Team>(isActive: false));
        game.Step(.3);
        game.Tap("Heroes");
        Assert.Same(team, Open<Team>());

        bool isAnswered = false;
        // With unLoad false the menu is only put away. Opening it during the fade-out returns the
        // same instance, and the closing is answered all the same.
        game.Run(() => menus.Back(unLoad: false, () => isAnswered = true));
        Assert.Same(team, Open<Team>()); // during its fade-out
        game.Tap("Team");
        game.Run(menus.Reset);
        game.Step(.3);
        // Reset hides the menus without destroying them: the manager is not empty, yet has no top
        // menu.
        Assert.Equal((true, false, null), (isAnswered, menus.IsEmpty, menus.GetTopMenu()));
        Assert.Equal([GameEventData.MenuOpen, GameEventData.MenuOpen], events);
        Assert.All<Page>([heroes, team], menu => Assert.Equal(("click", false), (menu.Heard.Single(), menu.Node.Active)));

        game.Run(() => menus.DestroyMenu(MenuUIManager.GetMenuName<Team>()));
        Assert.Equal((true, null), (team.IsDestroyed, menus.GetMenuUi("Menu/Team")));
    }

    [Fact]
    public void Hidden_menus_keep_their_order_and_are_shown_when_the_player_comes_back()
    {
        Page[] pages = [Open<Heroes>(), Open<Team>(), Open<Gear>()];
        // Heroes moves from the bottom to the top, which makes the order Team, Gear, Heroes. Only
        // the top one is opaque.
        Open<Heroes>();
        Assert.Equal([1, 0, 0], pages.Select(page => page.Node.Alpha));
        game.Run(() => menus.HideTopUi());
        game.Run(pages[0].CloseUi);
        Assert.Same(pages[0], menus.GetTopMenu());
        game.Run(menus.DestroyTopMenu);
        game.Step(.3);
        game.Tap("Gear");
        // With Heroes destroyed the next in order is Gear, not Team, and it has to be visible and
        // usable again.
        Assert.Equal((0, 1, "click"), (pages[1].Node.Alpha, pages[2].Node.Alpha, pages[2].Heard.Single()));
    }

    public void Dispose() => game.Dispose();
}
