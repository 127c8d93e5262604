/*
 * Tests the ways of turning pages: SwipePage by touch and by call, the dots that follow it, the
 * tutorial dialog built from pages, and PageTransition with its fades. All run in a SampleGame,
 * whose scene, dialogs and input manager are already there. Drag plays a finger's movement over
 * game time, since both its length and its duration decide whether a page turns. The tests then
 * let the movement settle before they compare page numbers and positions.
 */
using System.Numerics;
using Game.Master.Core;
using Game.Samples;
using Tavix.Controls;
using Tavix.Dialog;
using Tavix.Engine;
using Tavix.Inputs;
using Tavix.Menu;
using Tavix.Scene;

namespace Framework.Tests;

public sealed class PageTests : IDisposable
{
    sealed class Sheet : ListCell;

    /// <summary>Records its events in a list that all pages of a game share.</summary>
    abstract class Written : PageTransition.IPage
    {
        /// <summary>
        /// The list belongs to the host, so the lines of different pages stand in the order in
        /// which they happened. Trim removes the space that a null parameter leaves after "enters".
        /// </summary>
        void Write(string what) => Host.GetOrCreate<List<string>>().Add($"{GetType().Name} {what}".Trim());
        protected override void OnEntry(object? param) => Write($"enters {param}");
        protected override void OnBack() => Write("back");
        protected override void OnExit() => Write("exits");
    }

    sealed class Areas : Written;
    sealed class Stages : Written;

    readonly SampleGame game = new();

    /// <summary>
    /// Moves a finger from the middle of the canvas in five equal steps, spread over the given
    /// time, lifts it at the end point and waits a second for the page to come to rest.
    /// </summary>
    void Drag(float x, float y, double seconds)
    {
        var start = new Vector2(540, 960);
        game.Touch(TouchPhase.Began, start);
        for (int i = 1; i <= 5; i++)
        {
            game.Touch(TouchPhase.Moved, start + new Vector2(x, y) * i / 5);
            game.Step(seconds / 5);
        }
        game.Touch(TouchPhase.Ended, start + new Vector2(x, y));
        game.Step(1);
    }

    /// <summary>
    /// 120 units in .2 s turn the page and 40 do not. Speed alone does not decide: 800 units in .8
    /// s are faster than the first case, yet turn nothing. A swipe that goes mostly up or down is
    /// ignored, and without Loops the first page has none before it.
    /// </summary>
    [Theory]
    [InlineData(0, -120, 0, .2, false, 1)]
    [InlineData(0, -40, 0, .2, false, 0)]
    [InlineData(0, -800, 0, .8, false, 0)] // a slow swipe does not turn the page
    [InlineData(0, -120, 200, .2, false, 0)]
    [InlineData(0, 120, 0, .2, false, 0)]
    [InlineData(0, 120, 0, .2, true, 2)]
    [InlineData(2, -120, 0, .2, true, 0)]
    public void A_quick_swipe_turns_the_page(int from, float x, float y, double seconds, bool loops, int to)
    {
        var turned = new List<int>();
        var pager = game.Run(() =>
        {
            var pager = game.Host.Root.Add("Pager").CoverCanvas().Add<SwipePage>();
            // Lifts the pager above the sample game's own scene, so that the touches reach it.
            pager.Node.Sorting = new(Layers.Cover);
            pager.Loops = loops;
            pager.Set<Sheet>(3, (_, _) => { });
            pager.GoToScreen(from, true);
            // Subscribed after the jump to the first page, so the list holds only what the swipe
            // caused.
            pager.OnScreenChanged += turned.Add;
            return pager;
        });
        game.Step(.1);
        Drag(x, y, seconds);
        Assert.Equal(to, pager.CurrentScreen);
        Assert.Equal(from == to ? [] : [to], turned);
        // The page has to rest in the middle, 540, and not just be the current one by number.
        Assert.InRange(pager.Find(to)!.Node.ToCanvas(default).X, 530, 550);
    }

    [Theory, InlineData(-300, 1), InlineData(-200, 0), InlineData(300, 0)]
    public void A_slow_drag_turns_a_page_that_it_pulls_far_enough(float x, int to)
    {
        var pager = game.Run(() =>
        {
            var pager = game.Host.Root.Add("Pager").CoverCanvas().Add<SwipePage>();
            pager.Node.Sorting = new(Layers.Cover);
            // A quarter of the page must be pulled: 270 of 1080 units, so 300 are enough and 200
            // are not. Taking 1.5 s, the drag does not pass for a quick swipe. Pulling the other
            // way leads nowhere from page 0.
            pager.SnapPull = (.25f, .25f);
            pager.Set<Sheet>(3, (_, _) => { });
            return pager;
        });
        Drag(x, 0, 1.5);
        Assert.Equal(to, pager.CurrentScreen);
    }

    [Fact]
    public void Of_two_pages_in_a_ring_the_next_always_comes_from_the_right()
    {
        var pager = game.Run(() => game.Host.Root.Add("Pager").CoverCanvas().Add<SwipePage>());
        game.Run(() =>
        {
            pager.Loops = true;
            pager.Set<Sheet>(2, (_, _) => { });
        });
        for (int turn = 0; turn < 4; turn++)
        {
            game.Run(pager.GoToNextScreen);
            game.Step(.1);
            // In a ring of two the other page is both the next and the previous one. A tenth of a
            // second into the turn it must still be to the right of the middle, 540.
            Assert.InRange(pager.Find(pager.CurrentScreen)!.Node.CanvasPosition.X, 560, 1640);
            game.Step(.5);
        }
    }

    [Fact]
    public void Pages_one_below_the_other_turn_upwards_and_know_their_number()
    {
        var pager = game.Run(() =>
        {
            var pager = game.Host.Root.Add("Pager").CoverCanvas().Add<SwipePage>();
            pager.Node.Sorting = new(Layers.Cover);
            pager.Axes = Axes.Vertical;
            pager.Set<Sheet>(100, (_, _) => { });
            return pager;
        });
        // On the vertical axis growing y leads to the next page, whereas across it is shrinking x.
        Drag(0, 120, .2);
        Assert.Equal(1, pager.CurrentScreen);
        // A number out of range is reported as an error and leaves the page as it is, so the next
        // call goes from 1 to 2.
        game.Run(() => pager.GoToScreen(100));
        Assert.Contains("Invalid screen number '100'. Must be between 0 and 99", Assert.Single(game.TakeErrors()));
        game.Run(pager.GoToNextScreen);
        game.Tap("Pager"); // does not leave it between two pages
        game.Step(1);
        // A point near the edge of the canvas must lie on just one page, which would not hold if
        // the tap had stopped the turn halfway.
        Assert.Equal(2, Assert.Single(pager.ActiveCells, page => page.Node.Contains(new(540, 10))).DataIndex);
        Assert.Equal(960, pager.Find(2)!.Node.CanvasPosition.Y, 1f);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(3)]
    public void An_explanation_can_be_left_when_its_last_page_was_seen(int count)
    {
        var dialogs = game.WaitFor<SceneController>().GetDialogManager();
        var pages = game.Run(() => SamplePlayer.Tables.Core.TutorialTrigger.GetParts(1)[0].Take(count).ToList());
        bool isLeft = false;
        var dialog = game.Run(() => dialogs.CreateDialog<DialogImageTutorial>(d => d.Setup(pages, () => isLeft = true)));
        bool CanLeave() => dialog.Node.Find("Root/ButtonOk")!.Active;

        // Runs for all pages but the last. With no page or a single one the dialog can be left
        // right away.
        for (int page = 1; page < count; page++)
        {
            game.Step(.5);
            Assert.False(CanLeave());
            game.Tap("ButtonNext");
        }
        game.Step(.5);
        // Going back must not take the button away again: having seen the last page once is
        // enough.
        if (count > 1) game.Tap("ButtonPrevious");
        game.Step(.5);
        Assert.True(CanLeave());
        game.Tap("ButtonOk");
        Assert.True(isLeft);
    }

    [Fact]
    public void Dots_follow_the_number_of_pages()
    {
        var pager = game.Run(() => game.Host.Root.Add("Pager").FromTop(0, 0, 100, 100).Add<SwipePage>());
        var dots = game.Host.Root.Add("Dots").Add<PageController>();
        dots.Follow(pager);
        var pages = new List<int>();
        dots.OnPageChanged += pages.Add;
        // Five pages start at 0, SetPage goes to 4, three pages push that down to 2, and none at
        // all gives 0.
        foreach (int count in new[] { 5, 3, 0 })
        {
            game.Run(() => pager.Set<Sheet>(count, (_, _) => { }));
            game.Step();
            if (count == 5) dots.SetPage(4);
        }
        Assert.Equal([0, 4, 2, 0], pages);
    }

    [Fact]
    public void A_page_that_comes_back_while_it_fades_away_stays()
    {
        var pages = game.Host.Root.Add("Pages").Add<PageTransition>();
        var areas = pages.Add<Areas>();
        var stages = pages.Add<Stages>();
        // Tells Stages where Back leads. Areas has no such page, so the second Back below does
        // nothing.
        stages.BackTo<Areas>();
        game.Run(() => pages.Change<Areas>("forest"));
        game.Step(1);
        game.Run(() => pages.Change<Stages>());
        game.Step(.1);
        // Areas is still fading out after .1 s. It must end up active and fully opaque, and hear
        // "back" instead of entering anew.
        game.Run(pages.Back);
        game.Step(1);
        game.Run(pages.Back); // leads nowhere
        Assert.Equal((true, 1f, false), (areas.Node.Active, areas.Node.Alpha, stages.Node.Active));
        Assert.Equal(["Areas enters forest", "Areas exits", "Stages enters", "Stages exits", "Areas back"], game.Host.GetOrCreate<List<string>>());

        game.Run(() => pages.Change<Stages>());
        pages.Node.Destroy(); // in the middle of a fade
        game.Run(() =>
        {
            // A fade that is cut off must give the input back exactly once. If it did so twice,
            // the single EnableInput(false) below would not turn it off.
            Assert.True(InputManager.Instance.Enabled);
            InputManager.Instance.EnableInput(false);
            Assert.False(InputManager.Instance.Enabled);
        });
    }

    public void Dispose() => game.Dispose();
}
