/*
 * Feeds touches, wheel turns and drags into a headless game and checks which gestures answer. The
 * constructor puts seven gestures on one GestureArea, so they compete for the same fingers as they
 * would in a game. Their beginnings and ends go as text into the shared list heard, which the
 * tests read and empty through Events. Touches take effect when the game steps, so the order and
 * length of the steps are part of each case.
 */
using System.Numerics;

namespace Tavix.Engine.Tests;

public sealed class GestureTests : IDisposable
{
    readonly HeadlessGame game = Played.Game();
    readonly List<string> heard = [];
    readonly GestureArea ground;
    readonly PanGesture pan;
    readonly PinchGesture pinch;

    public GestureTests()
    {
        ground = game.Host.Root.Add("Ground").FromTop(0, 0, 1080, 1920).Add<GestureArea>();
        game.Host.Touches.UnitsPerInch = 200;
        // Created from three taps down to one, because each tap gesture needs the one it waits for
        // to exist already.
        var triple = Add("triple", new TapGesture { Taps = 3 });
        var twice = Add("double", new TapGesture { Taps = 2, WaitsFor = triple });
        Add("single", new TapGesture { WaitsFor = twice });
        pan = Add("pan", new PanGesture());
        Add("pan2", new PanGesture { Fingers = 2 });
        pinch = Add("pinch", new PinchGesture());
        Add("long", new LongPressGesture());
    }

    T Add<T>(string name, T gesture) where T : Gesture
    {
        // Other states are left out, so a tap, which has no beginning, shows up as a single Ended.
        ground.Add(gesture).Changes.Listen(ground, state =>
        {
            if (state is GestureState.Began or GestureState.Ended) heard.Add($"{name} {state}");
        });
        return gesture;
    }

    /// <summary>
    /// Reading this also empties the list, so each assertion sees what has happened since the one
    /// before. Looking at it in a debugger changes the outcome.
    /// </summary>
    string Events
    {
        get
        {
            string all = string.Join(", ", heard);
            heard.Clear();
            return all;
        }
    }

    /// <summary>
    /// The text is a small script with one word per action. "tap rest tap" gives two single taps
    /// because the pause is too long for a double one, and "tap far" does so because the second tap
    /// lands elsewhere.
    /// </summary>
    [Theory]
    [InlineData("tap", "single Ended")]
    [InlineData("tap tap", "double Ended")]
    [InlineData("tap tap tap", "triple Ended")]
    [InlineData("tap rest tap", "single Ended, single Ended")]
    [InlineData("tap far", "single Ended, single Ended")]
    [InlineData("lost", "")]
    [InlineData("hold", "long Began, long Ended")]
    public void Taps_count_when_no_further_one_comes(string taps, string expected)
    {
        foreach (string tap in taps.Split(' '))
        {
            // One number sets both coordinates, so "far" is at (900, 900) and the other words are
            // at (300, 300).
            var at = new Vector2(tap == "far" ? 900 : 300);
            if (tap != "rest") game.Touch(TouchPhase.Began, at);
            // A hold keeps the finger down for .7 seconds; a rest lets the same time pass without
            // a finger.
            game.Step(tap is "hold" or "rest" ? .7 : .05);
            if (tap != "rest") game.Touch(tap == "lost" ? TouchPhase.Canceled : TouchPhase.Ended, at);
            game.Step(.05);
        }
        // A single tap is reported only once the double and triple have given up waiting, so time
        // has to pass before the check.
        game.Step(1);
        Assert.Equal(expected, Events);
    }

    [Fact]
    public void A_late_frame_takes_no_tap_away()
    {
        game.Touch(TouchPhase.Began, new(300));
        game.Step();
        game.Touch(TouchPhase.Ended, new(300));
        var usual = game.FrameTime;
        // The release is already queued when this slow frame begins. Its .6 seconds must not count
        // as time the finger was held, or the tap would be lost or become a long press.
        game.FrameTime = TimeSpan.FromSeconds(.6);
        game.Step();
        game.FrameTime = usual;
        game.Step(1);
        Assert.Equal("single Ended", Events);
    }

    [Fact]
    public void Fingers_pan_and_pinch_and_so_do_wheel_and_second_button()
    {
        // The button shares the area with the gestures: a swipe from it has to pan without a
        // click, and a tap on it has to click without a tap gesture being heard.
        var button = ground.Node.Add("Button").FromTop(0, 0, 200, 200).Add<Button>();
        button.Clicks.Listen(button, _ => heard.Add("click"));
        game.Swipe(Played.Point(100, 100), Played.Point(100, 500));
        Assert.Equal("pan Began, pan Ended", Events);
        // The speed is negative although the second number of Point grows from 100 to 500, so the
        // two count in opposite directions.
        Assert.InRange(pan.Velocity.Y, -5000, -2500);
        game.Drag(Played.Point(100, 100), Played.Point(100, 500));
        Assert.Equal(default, pan.Delta);
        game.Tap("Button");
        game.Step(1);
        Assert.Equal("pan Began, pan Ended, click", Events);

        float scale = 1;
        // Scale is the factor since the last change, so the whole zoom is the product of the
        // factors.
        pinch.Changes.Listen(ground, _ => scale *= pinch.Scale);
        var focus = Vector2.Zero;
        pan.Changes.Listen(ground, _ => focus += pan.Delta);
        game.Touch(TouchPhase.Began, new(400, 500), 1);
        game.Step();
        game.Touch(TouchPhase.Began, new(600, 500), 2);
        game.Step();
        // The fingers start 200 apart and end at 200 and 800, which is 600 apart, a factor of 3.
        // The range below allows less, as some of the way passes before the pinch is recognised.
        for (int i = 1; i <= 20; i++)
        {
            game.Touch(TouchPhase.Moved, new(400 - 10 * i, 500), 1);
            game.Touch(TouchPhase.Moved, new(600 + 10 * i, 500), 2);
            game.Step();
        }
        game.Touch(TouchPhase.Ended, new(200, 500), 1);
        game.Step(.1);
        // The fingers are lifted one after the other, and the one that stays down meanwhile must
        // not start a pan.
        game.Touch(TouchPhase.Ended, new(800, 500), 2);
        game.Step();
        Assert.Equal("pinch Began, pinch Ended", Events);
        Assert.Equal(default, focus);
        Assert.InRange(scale, 2.2f, 3);

        scale = 1;
        game.Wheel(new(500, 500), 2);
        // Two notches of the wheel give 1.1 times 1.1.
        Assert.Equal(1.21f, scale, 3);
        Assert.Equal("pinch Began, pinch Ended", Events);
        // The second button stands in for one finger and for two, so both pans begin.
        game.Touch(TouchPhase.Began, new(500, 500), Finger.SecondButton);
        game.Step();
        game.Touch(TouchPhase.Moved, new(600, 500), Finger.SecondButton);
        game.Step();
        // Switching the area off ends the running pans, though the button is still down.
        ground.Active = false;
        Assert.Equal("pan Began, pan2 Began, pan Ended, pan2 Ended", Events);
        game.Tap(new Vector2(900));
        game.Step(1);
        Assert.Equal("", Events);
    }

    [Fact]
    public void What_is_dragged_is_dropped_before_its_drag_ends()
    {
        DragAndDrop Place(string name, float x)
        {
            var place = game.Host.Root.Add(name).FromTop(x, 0, 100, 100).Add<DragAndDrop>();
            var button = place.Node.Add<Button>();
            button.Clicks.Listen(button, _ => heard.Add("click"));
            place.Begins.Listen(place, _ => heard.Add($"{name} begins"));
            // The finger's place is on the canvas and the node's is relative to the root, hence
            // the subtraction.
            place.Drags.Listen(place, f => place.Node.Position = f.At - game.Host.Root.Position);
            place.Ends.Listen(place, _ => heard.Add($"{name} ends"));
            place.Drops.Listen(place, other => heard.Add($"{other.Node.Name} on {name}"));
            return place;
        }
        Place("A", 0);
        // B can still be dropped on; it just cannot be picked up.
        Place("B", 500).CanBeDragged = false;
        game.Host.Root.Add<DragAndDropGroup>().OnDropEvent += (dragged, target) => heard.Add($"group: {dragged.Node.Name} on {target.Node.Name}");
        // Moving by 10 units is too little for a drag, and the last drag starts on B, so of the
        // three only the middle one leaves events.
        game.Drag(Played.Point(50, 50), Played.Point(60, 60));
        game.Drag(Played.Point(50, 50), Played.Point(550, 50));
        game.Drag(Played.Point(550, 50), Played.Point(700, 500));
        Assert.Equal("A begins, A on B, group: A on B, A ends", Events);
    }

    public void Dispose() => game.Dispose();
}
