/*
 * Drives the controls and layouts of a headless game with touches, wheel turns and time, and
 * checks what their listeners hear and where things end up. Add and AddButton place components by
 * their distance from the parent's top left corner, and AddList fills a scroll view with such
 * buttons. Input goes in through the game, time passes in Step, and listeners write to the shared
 * list heard, in which order counts. Each test has its own game.
 */
using System.Numerics;
using R3;

namespace Tavix.Engine.Tests;

public sealed class ControlTests : IDisposable
{
    readonly HeadlessGame game = Played.Game();
    readonly List<string> heard = [];

    T Add<T>(string name, float x, float y, float width = 200, float height = 100, Node? parent = null) where T : Component, new() =>
        (parent ?? game.Host.Root).Add(name).FromTop(x, y, width, height).Add<T>();

    Button AddButton(string name, float x, float y, Node? parent = null)
    {
        var button = Add<Button>(name, x, y, parent: parent);
        button.Clicks.Listen(button, b => heard.Add(b.Node.Name));
        return button;
    }

    /// <summary>
    /// The limit for a long press lies between .7 and .8 seconds. A finger that slips off earlier
    /// causes neither click nor long press, even though it stays down another second; once the long
    /// press has begun, its end is reported wherever the finger lifts.
    /// </summary>
    [Theory]
    [InlineData(.7, false, "click")]
    [InlineData(.8, false, "long,end")]
    [InlineData(.7, true, "")]
    [InlineData(.8, true, "long,end")]
    public void A_press_that_lasts_is_no_click(double seconds, bool slipsOff, string expected)
    {
        var button = Add<HoldingButton>("Button", 0, 0);
        button.Clicks.Listen(button, _ => heard.Add("click"));
        button.LongPresses.Listen(button, _ => heard.Add("long"));
        button.LongReleases.Listen(button, _ => heard.Add("end"));
        game.Touch(TouchPhase.Began, Played.Point(50, 50));
        game.Step(seconds);
        if (slipsOff)
        {
            game.Touch(TouchPhase.Moved, Played.Point(500, 50));
            game.Step(1);
        }
        game.Touch(TouchPhase.Ended, Played.Point(slipsOff ? 500 : 50, 50));
        game.Step();
        Assert.Equal(expected, string.Join(',', heard));
    }

    /// <summary>
    /// Clicks are ignored for one second. With untilMove, a pointer that has really moved ends this
    /// early: 70 away from the last tap at 50 is enough after .1 seconds, 10 away is not.
    /// </summary>
    [Theory]
    [InlineData(false, .9, 60, 0)]
    [InlineData(false, 1.1, 50, 1)]
    [InlineData(true, .9, 60, 0)] // the hand trembles a little while it clicks
    [InlineData(true, .1, 120, 1)]
    [InlineData(true, 1.1, 50, 1)]
    public void A_button_that_appears_under_the_pointer_can_ignore_clicks_for_a_moment(bool untilMove, double seconds, float x, int clicks)
    {
        game.Touch(TouchPhase.Moved, Played.Point(35, 50)); // the pointer was here before
        game.Tap(Played.Point(50, 50));
        var button = AddButton("Go", 0, 0);
        button.IgnoreClicks(1, untilMove);
        game.Step(seconds);
        game.Tap(Played.Point(x, 50));
        Assert.Equal(clicks, heard.Count);
    }

    [Fact]
    public void Only_one_toggle_of_a_group_is_on_and_the_old_one_notifies_first()
    {
        var group = Add<ToggleGroup>("Group", 0, 0, 600, 100);
        Toggle[] toggles = [.. Enumerable.Range(0, 3).Select(i => Add<Toggle>($"{i}", 200 * i, 0, parent: group.Node))];
        foreach (var toggle in toggles) toggle.Changes.Listen(toggle, t => heard.Add(t.Node.Name + (t.IsOn ? " on" : " off")));

        game.Tap("1");
        game.Tap("2");
        // While AllowsNone is off, a second tap leaves the selected toggle on and raises nothing.
        game.Tap("2");
        Assert.Equal(["1 on", "1 off", "2 on"], heard);
        group.AllowsNone = true;
        game.Tap("2");
        Assert.Null(group.Selected);
        // The group learns of a silent change, but the listeners do not.
        toggles[0].SetSilently(true);
        Assert.Equal(toggles[0], group.Selected);
        Assert.Equal(["1 on", "1 off", "2 on", "2 off"], heard);
    }

    [Fact]
    public void A_slider_follows_the_finger_in_whole_steps_and_reports_the_release()
    {
        var slider = Add<Slider>("Slider", 100, 0, 420, 100);
        slider.WholeSteps = true;
        slider.Inset = 10;
        // The start value 9 is clamped to the maximum of 4.
        slider.Set(0, 4, 9);
        slider.Changes.Listen(slider, v => heard.Add($"{v}"));
        slider.Releases.Listen(slider, v => heard.Add($"left at {v}"));

        Assert.Equal(4, slider.Value);
        // The inset leaves 400 of the 420, from x = 110 to 510. A tap at 215 is .2625 of the way,
        // which is 1.05 on a range of 4 and rounds to 1.
        game.Tap(Played.Point(215, 50));
        game.Drag(Played.Point(215, 50), Played.Point(900, 400));
        Assert.Equal(["1", "left at 1", "2", "3", "4", "left at 4"], heard);

        heard.Clear();
        game.Touch(TouchPhase.Began, Played.Point(500, 50));
        game.Touch(TouchPhase.Moved, Played.Point(300, 50));
        game.Step(.1);
        // Losing the focus takes back a drag that has not been released: the value returns to the
        // 4 it had when the press began, and no release is reported.
        game.Host.LoseFocus(); // the player has not decided yet
        Assert.Equal(["2", "4"], heard);
        slider.Interactable = false;
        game.Tap(Played.Point(215, 50));
        Assert.Equal(4, slider.Value);
    }

    ScrollView AddList(int rows, Axes axes = Axes.Vertical, Node? parent = null)
    {
        var list = Add<ScrollView>("List", 0, 0, 400, 400, parent);
        list.Axes = axes;
        list.Content.Size = axes == Axes.Vertical ? new(400, 100 * rows) : new(200 * rows, 400);
        for (int i = 0; i < rows; i++) AddButton($"{i}", axes == Axes.Vertical ? 0 : 200 * i, axes == Axes.Vertical ? 100 * i : 0, list.Content);
        return list;
    }

    [Fact]
    public void A_drag_on_a_button_scrolls_the_list_and_clicks_nothing()
    {
        var list = AddList(20);
        game.Drag(Played.Point(50, 350), Played.Point(50, 50));
        // Part of the 300 that the finger moves is used up before the press counts as a drag.
        Assert.InRange(list.Offset.Y, 260, 300);
        game.Tap(Played.Point(50, 10));
        // The tap hits the content at offset + 10, so row 3, which starts at 300, lies under it
        // from an offset of 290 on.
        Assert.Equal([list.Offset.Y >= 290 ? "3" : "2"], heard);
        game.Tap(Played.Point(50, 450)); // what is cut off cannot be touched
        Assert.Single(heard);

        game.Swipe(Played.Point(50, 350), Played.Point(50, 150));
        float left = list.Offset.Y;
        game.Step(.2);
        Assert.True(list.Offset.Y > left + 50);
        game.Tap(Played.Point(50, 50)); // only stops the motion
        Assert.Single(heard);
        left = list.Offset.Y;
        game.Step(1);
        Assert.Equal(left, list.Offset.Y);

        game.Swipe(Played.Point(50, 50), Played.Point(50, 2500));
        game.Step(3);
        Assert.Equal(0, list.Offset.Y);
        for (int i = 0; i < 3; i++) game.Host.Touches.Enqueue(new Input.Wheel(Played.Point(50, 50), -1));
        game.Step(1);
        // Three notches scroll 480, so one is 160. A hundred would pass the end, which is at 2000
        // - 400 = 1600.
        Assert.Equal(480, list.Offset.Y);
        game.Wheel(Played.Point(50, 50), -100);
        Assert.Equal((1600, 1), (list.Offset.Y, list.Normalized.Y));
    }

    [Fact]
    public void Lists_in_a_list_each_take_their_own_direction()
    {
        var outer = Add<ScrollView>("Outer", 0, 0, 400, 800);
        outer.Content.Size = new(400, 2000);
        var inner = AddList(10, Axes.Horizontal, outer.Content);

        // Both drags start on the inner list. This one goes 200 across and 20 down, so the inner
        // list takes it; the later one goes mostly up, so the outer list moves and the inner one
        // stays where it was.
        game.Drag(Played.Point(350, 50), Played.Point(150, 70));
        Assert.True(inner.Offset.X > 150 && outer.Offset.Y == 0);
        float before = inner.Offset.X;
        game.Drag(Played.Point(50, 350), Played.Point(70, 150));
        Assert.Equal((before, 187), (inner.Offset.X, MathF.Round(outer.Offset.Y)));
        Assert.Empty(heard);
    }

    /// <summary>
    /// A tap where the second option should be chooses index 1. The button Behind lies under the
    /// tapped point and must stay silent, also when a tap beside the list only closes it.
    /// </summary>
    [Theory]
    [InlineData(100, 350, "1")] // below it
    [InlineData(1800, 1750, "1")] // no room there
    [InlineData(100, 1000, "")] // beside the list
    public void A_drop_down_opens_where_there_is_room(float y, float tap, string expected)
    {
        var choice = Add<DropDown>("Choice", 100, y);
        choice.Changes.Listen(choice, i => heard.Add($"{i}"));
        choice.Options = ["one", "two"];
        AddButton("Behind", 100, tap - 50);
        game.Tap("Choice");
        Assert.True(choice.IsOpen);
        game.Tap(Played.Point(150, tap));
        Assert.False(choice.IsOpen);
        Assert.Equal(expected, string.Join(',', heard));
        Assert.Equal(expected == "" ? "one" : "two", choice.Caption);
    }

    [Fact]
    public void Nothing_reacts_while_input_is_off()
    {
        var list = AddList(20);
        AddButton("Other", 500, 0).Node.Interactable = false;
        game.Tap("Other");
        game.Touch(TouchPhase.Began, Played.Point(50, 350));
        game.Touch(TouchPhase.Moved, Played.Point(50, 250));
        game.Step();
        // Input is switched off in the middle of a drag, so the rest of that touch must have no
        // effect either.
        game.Host.Touches.Enabled = false;
        float left = list.Offset.Y;
        game.Touch(TouchPhase.Moved, Played.Point(50, 50));
        game.Touch(TouchPhase.Ended, Played.Point(50, 50));
        game.Step(1);
        game.Wheel(Played.Point(50, 50), -3);
        game.Tap(Played.Point(50, 50));
        Assert.Equal(left, list.Offset.Y);
        Assert.Empty(heard);
    }

    [Fact]
    public void Layouts_follow_their_children_in_the_same_frame()
    {
        var column = game.Host.Root.Add("Column").FromTop(100, 100, 300, 0);
        var layout = column.Add<VerticalLayout>();
        layout.Spacing = new(10);
        layout.Padding = 20;
        layout.Align = new(.5f, 1);
        column.Add<ContentFit>().Axes = Axes.Vertical;
        var row = column.Add("Row").FromTop(0, 0, 0, 0);
        row.Add<HorizontalLayout>().Spacing = new(5);
        row.Add<ContentFit>();
        Node[] boxes = [.. Enumerable.Range(0, 3).Select(i => row.Add($"{i}").FromTop(0, 0, 40, 30 + 10 * i))];
        var last = column.Add("Last").FromTop(0, 0, 100, 50);
        game.Step();

        // The row is 3 × 40 + 2 × 5 = 130 wide and as high as its tallest box, 50. The column is
        // 20 + 50 + 10 + 50 + 20 = 150 high and keeps its width, since it fits only the vertical
        // axis.
        Assert.Equal(new Vector2(130, 50), row.Size);
        Assert.Equal(new Vector2(300, 150), column.Size);
        boxes[1].Active = false;
        // Rebuild works at once, without a step. With the middle box gone the row is 2 × 40 + 5 =
        // 85 wide.
        Layout.Rebuild(column);
        Assert.Equal(new Vector2(85, 50), row.Size);
        // A layout that is off leaves its children where they are put.
        layout.Active = false;
        last.Position = default;
        last.Size = new(10);
        game.Step();
        Assert.Equal(default, last.Position);
    }

    public void Dispose() => game.Dispose();
}
