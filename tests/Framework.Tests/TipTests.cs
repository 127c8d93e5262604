/*
 * Checks how tips and messages appear, where they lie and what closes them, in a headless game
 * with real fonts. The constructor adds the input manager, the popup and a toggle named "Switch"
 * in the middle of the screen, which writes "on" or "off" into "heard". Tests open tips through
 * TipPopup.Instance, let time pass, then tap or press keys and look for nodes by name.
 */
using Tavix.Controls;
using Tavix.Engine;
using Tavix.Inputs;
using Tavix.Utility;

namespace Framework.Tests;

public sealed class TipTests : IDisposable
{
    readonly FontStack fonts = Game.Start.LoadFonts();
    readonly HeadlessGame game;
    readonly List<string> heard = [];

    public TipTests()
    {
        game = new(fonts, host =>
        {
            host.Scenes.Persistent.Add<InputManager>();
            host.Scenes.Persistent.Add<TipPopup>();
            host.Root.Add("Switch").FromTop(440, 860, 200, 200).Add<Toggle>().Changes.Listen(TipPopup.Instance, t => heard.Add(t.IsOn ? "on" : "off"));
        });
    }

    /// <summary>
    /// False for a node that doesn't exist as well as for one that is hidden, itself or through a
    /// parent.
    /// </summary>
    bool IsSeen(string name) => game.Host.Root.FindChild(name) is { IsActiveInTree: true };

    [Theory]
    [InlineData(false, "Text")]
    [InlineData(true, "Tip")]
    public void The_press_that_closes_a_tip_also_presses_the_control_below(bool beside, string name)
    {
        game.Run(() =>
        {
            // A tip beside a target appears as the node "Tip", a tip of text alone as "Text"; the
            // theory's name must fit the form.
            if (beside) TipPopup.Instance.Set(game.Host.Root.Find("Switch")!, "Turns the light on.", "Switch", 3);
            else TipPopup.Instance.Set("Turns the light on.");
        });
        game.Step(1);
        Assert.True(IsSeen(name));
        game.Tap("Switch");
        Assert.False(IsSeen(name));
        // One tap has done both: the tip is gone and the toggle has changed once.
        Assert.Equal(["on"], heard);
    }

    [Fact]
    public void The_back_key_closes_a_tip_and_leaves_messages()
    {
        game.Run(() =>
        {
            TipPopup.Instance.Set("Turns the light on.");
            TipPopup.Instance.ShowDialogMessage("The light is on.", 2);
        });
        // Well within the message's 2 seconds, so its own end can't be mistaken for an effect of
        // the key.
        game.Step(.5);
        game.Press("Escape");
        Assert.False(IsSeen("Text"));
        Assert.True(IsSeen("Message"));
    }

    [Theory]
    [InlineData(0, 0), InlineData(980, 1820)]
    public void A_tip_beside_something_in_a_corner_neither_covers_it_nor_leaves_the_screen(float x, float y)
    {
        var thing = game.Host.Root.Add("Thing").FromTop(x, y, 100, 100);
        game.Run(() => TipPopup.Instance.Set(thing, "Heals one hero.", "Honey", 3));
        game.Step(.5); // waits for the end of the entry animation
        var tip = game.Host.Root.FindChild("Tip")!;
        // Canvas heights count from the bottom up, so subtracting half the size gives the lower
        // left corner. The tip may touch the sides but stays 99 away from top and bottom.
        var lowerLeft = tip.ToCanvas(tip.Middle - tip.Size / 2);
        Assert.InRange(lowerLeft.X, 0, Canvas.Width - tip.Size.X);
        Assert.InRange(lowerLeft.Y, 99, Canvas.Height - 99 - tip.Size.Y);
    }

    [Theory]
    [InlineData(490, 100, 540, 1620), InlineData(490, 1700, 540, 320), InlineData(980, 100, 830, 1620)]
    public void A_custom_tip_lies_below_its_target_unless_it_would_leave_the_screen(float x, float y, float middleX, float middleY)
    {
        var thing = game.Host.Root.Add("Thing").FromTop(x, y, 100, 100);
        Node tip = null!;
        game.Run(() => TipPopup.Instance.Set(new Template("Own", node => node.Size = new(400, 200)), thing, made => tip = made));
        Assert.Equal(new(middleX, middleY), tip.ToCanvas(tip.Middle));
        game.Step(.1);
        game.Tap("Switch");
        // A tip made from a template is destroyed when it closes, not merely hidden.
        Assert.True(tip.IsDestroyed);
    }

    [Fact]
    public void A_tip_stays_under_the_finger_that_has_opened_it()
    {
        // The finger goes down before the tip exists. Its release belongs to that earlier press
        // and must not close the tip.
        game.Touch(TouchPhase.Began, new(100, 100));
        game.Step(1);
        game.Run(() => TipPopup.Instance.Set("Held for long."));
        game.Step(1);
        game.Touch(TouchPhase.Ended, new(100, 100));
        game.Step(1);
        Assert.True(IsSeen("Text"));
    }

    [Fact]
    public void Messages_do_not_overlap_and_disappear_by_themselves()
    {
        game.Run(() =>
        {
            // A message with a duration of 0 is not shown at all, hence the count of two below.
            TipPopup.Instance.ShowDialogMessage("never", 0);
            TipPopup.Instance.ShowDialogMessage("one", 2);
            TipPopup.Instance.ShowDialogMessage("two", 2);
        });
        game.Step(1);
        var messages = game.Host.Root.FindChild("TipPopup")!.Children.Where(node => node.Name == "Message").ToList();
        Assert.Equal(2, messages.Count);
        Assert.InRange(messages[0].Position.Y - messages[1].Position.Y, 92, 150);
        Assert.Equal(1, messages[0].Alpha);
        // Makes 2.1 seconds in all, just past the duration of 2.
        game.Step(1.1);
        Assert.False(IsSeen("Message"));
    }

    [Fact]
    public void A_menu_is_notified_of_presses_outside_it_and_its_buttons()
    {
        var menu = game.Host.Root.Add("Menu").FromTop(0, 0, 100, 100).Add<PushOutside>();
        // An added node counts as inside the menu, although it lies apart from it.
        menu.Addition.Add(game.Host.Root.Add("Button").FromTop(200, 0, 100, 100));
        game.Host.Root.Add("Elsewhere").FromTop(400, 0, 100, 100);
        menu.OnPushOutside += () => heard.Add("push");
        menu.OnReleaseOutside += () => heard.Add("release");
        game.Tap("Menu");
        game.Tap("Button");
        Assert.Empty(heard);
        game.TapAtOnce("Elsewhere");
        // With input switched off the second tap must add nothing, which leaves a single push and
        // release.
        game.Run(() => InputManager.Instance.EnableInput(false));
        game.TapAtOnce("Elsewhere");
        Assert.Equal(["push", "release"], heard);
    }

    /// <summary>
    /// The game goes first, since it was built with these fonts.
    /// </summary>
    public void Dispose()
    {
        game.Dispose();
        fonts.Dispose();
    }
}
