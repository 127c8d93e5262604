/*
 * Checks single controls and widgets in a headless game that has only fonts and an input manager:
 * buttons, scrolling texts, sliders, toggles, timelines, fades and lists. Add and AddButton put a
 * component on a new node under the root, and the tests then drive it by touches and by Step.
 * Since time moves only with Step, the expected values follow from adding up the steps.
 */
using System.Numerics;
using Game.Bots;
using Game.UI;
using Tavix.Controls;
using Tavix.Dialog;
using Tavix.Engine;
using Tavix.Inputs;
using Tavix.Sound;
using Tavix.Utility;
using Tavix.Widgets;

namespace Framework.Tests;

public sealed class WidgetTests : IDisposable
{
    sealed class Line : ListCell;

    /// <summary>
    /// Has 50 rows of height 100 in a scroller 500 high, so only a few rows have cells at a time.
    /// Each cell is named after its row, which lets a test tell which rows are shown.
    /// </summary>
    sealed class LinesDialog : DialogCommonScroll<Line>
    {
        public ListView List => Scroller;

        protected override float CellHeight => 100;
        protected override int GetNumberOfCells() => 50;
        protected override void FillCell(Line cell, int dataIndex) => cell.Node.Name = $"Line{dataIndex}";

        protected override void Build()
        {
            base.Build();
            AddPanel(900);
            AddScroller(80, 80, 740, 500);
            // Comes last, as it fills the scroller made just before.
            ReloadData();
        }
    }

    readonly FontStack fonts = Game.Start.LoadFonts();
    readonly HeadlessGame game;

    public WidgetTests() => game = new(fonts, host => host.Scenes.Persistent.Add<InputManager>());

    public void Dispose()
    {
        game.Dispose();
        fonts.Dispose();
    }

    T Add<T>(string name) where T : Component, new() => game.Run(() => game.Host.Root.Add(name).FromTop(0, 0, 600, 200).Add<T>());

    [Fact]
    public void A_click_just_inside_the_edge_counts_although_the_button_gives_way()
    {
        int clicks = 0;
        var button = AddButton();
        button.Clicks.Listen(button, _ => clicks++);
        // Three units inside the right edge of a button 1000 wide, 497 from its middle. Once the
        // button shrinks below 497 / 500 of its size, the finger is outside the picture, yet the
        // release must still count.
        var edge = button.Node.ToCanvas(button.Node.Middle + new Vector2(button.Node.Size.X / 2 - 3, 0));
        game.Touch(TouchPhase.Began, edge);
        game.Step(.2);
        game.Touch(TouchPhase.Ended, edge);
        game.Step();
        Assert.Equal(1, clicks);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(20)]
    public void A_button_gives_way_and_stands_as_before_however_short_the_press(int frames)
    {
        var button = AddButton();
        var middle = button.Node.ToCanvas(button.Node.Middle);
        var before = Shown();
        game.Touch(TouchPhase.Began, middle);
        // Steps once more than the number says, so the shortest press lasts two frames.
        for (int frame = 0; frame <= frames; frame++) game.Step();
        Assert.True(Shown().Scale < 1);
        Assert.True(Shown().Body.Lip < Gel.Out);

        game.Touch(TouchPhase.Ended, middle);
        game.Step(.5);
        Assert.Equal(before, Shown());

        (float Scale, Gel Body) Shown() => (button.Node.Scale.X, (Gel)button.Node.Get<Sketch>()!.Drawing!);
    }

    GelButton AddButton() => game.Run(() => game.Host.Root.Add("Button").FromTop(40, 600, 1000, GelButton.Large).Add<GelButton>());

    [Fact]
    public void A_long_text_rolls_on_by_itself_rests_and_begins_again()
    {
        var view = Add<ScrollView>("View");
        // The content is 300 high in a view of 200, which leaves 100 to scroll.
        view.Content.Size = new(600, 300);
        view.Node.Add<AutoScroll>();
        // Time adds up over the calls, so the checks below follow one another on a single
        // timeline.
        float After(double seconds)
        {
            game.Step(seconds);
            return view.Offset.Y;
        }
        Assert.Equal(0, After(.9));
        // At 2 seconds: one second of rest, then one of rolling at 50 a second. The end, 100, is
        // reached at 3 and held for a second; at 4.5 the text has begun again and stands at 25.
        Assert.Equal(50, After(1.1), 2f);
        Assert.Equal(100, After(1.9));
        Assert.Equal(25, After(.6), 3f);

        // A finger on the text stops it, so two more seconds change nothing.
        game.Touch(TouchPhase.Began, view.Node.CanvasPosition);
        Assert.Equal(25, After(2), 3f);
    }

    [Fact]
    public void A_long_text_is_cut_into_blocks_of_whole_lines()
    {
        var view = Add<ScrollView>("View");
        var style = new TextStyle(40, Look.Dark);
        float line = style.Size * style.LineHeight;
        string text = string.Join(' ', Enumerable.Range(0, 10).Select(i => $"{i}wwwwwwwwwww"));
        // The next call must replace this text, not add to it.
        UiCommonFunc.CreateScrollRectMessage("old", view, style, 4.5f * line);
        UiCommonFunc.CreateScrollRectMessage(text, view, style, 4.5f * line);
        var blocks = view.Content.Children.Select(block => block.Get<Label>()!).ToList();
        // Each of the ten words fills a line. A limit of 4.5 lines holds four whole ones, so the
        // blocks get 4, 4 and 2.
        Assert.Equal([4, 4, 2], blocks.Select(block => block.Layout.Lines.Count));
        // Trimmed because a block may keep the space at which the text was cut; no word may be
        // lost or doubled.
        Assert.Equal(text, string.Join(' ', blocks.Select(block => block.Text.Trim())));
        Assert.Equal(10 * line, view.Content.Size.Y, 1f);

        UiCommonFunc.CreateScrollRectMessage("", view, style, line);
        Assert.Empty(view.Content.Children);
    }

    [Fact]
    public void A_slider_steps_within_its_ends_and_shows_its_number_for_a_moment()
    {
        var slider = Add<SliderEx>("Slider");
        var heard = new List<float>();
        slider.Set(1, 3, 2);
        // Set after the first values, so those are not heard. The first tap goes from 2 to 3, and
        // the second is already at the end and reports nothing.
        slider.OnSliderValueChangedCallback = heard.Add;
        var bubble = slider.Node.FindChild("Bubble")!;
        for (int i = 0; i < 2; i++)
        {
            game.Tap("ButtonPlus");
            game.Step(.4);
        }
        Assert.Equal([3], heard);
        Assert.True(bubble.Active);
        game.Step(.4);
        Assert.False(bubble.Active);

        // Reports 3 although the value was 3 before: Set calls back even without a change.
        slider.Set(1, 5, 3);
        slider.Set(1, 5, 4);
        Assert.Equal([3, 3, 4], heard);
    }

    [Fact]
    public void A_toggle_shows_its_page_and_a_name_its_picture()
    {
        var page = game.Host.Root.Add("Page");
        var toggle = Add<Toggle>("Toggle");
        game.Run(() => toggle.Node.Add<TogglePage>().Set(page));
        // The toggle is off, so attaching the page has hidden it at once.
        Assert.False(page.Active);
        game.Tap("Toggle");
        Assert.True(page.Active);

        var switcher = page.Add<SpriteSwitcher>();
        switcher.Sprites["gem"] = Symbols.Gem;
        switcher.Set("gem");
        Assert.Same(Symbols.Gem, page.Get<Sketch>()!.Drawing);
        // A name without a picture clears the drawing; the gem does not stay.
        switcher.Set("unknown");
        Assert.Null(page.Get<Sketch>()!.Drawing);
    }

    [Fact]
    public void A_timeline_plays_the_sounds_that_its_events_name()
    {
        var heard = game.RecordSounds();
        var timeline = Add<Timeline>("Hero");
        timeline.Add("Bow", 1).Event(.1f, "Other").Event(.2f, "PlaySE:heal").Event(.9f, "PlaySE:late");
        timeline.Node.Add<SoundAnimEvent>();
        game.Run(() => timeline.Play("Bow"));
        game.Step(.5);
        Assert.Equal(["heal"], heard);
    }

    [Fact]
    public void An_object_fades_again_each_time_it_is_shown_until_its_timer_ends()
    {
        var thing = Add<AlphaAnimation>("Thing").Node;
        bool? wasGone = null;
        // The timer runs on while the node is hidden and shown again: 1.5 + .5 is too early, and a
        // further 1.1 passes 3. The callback already finds the node destroyed.
        thing.Add<TimerDestroy>().Create(3, () => wasGone = thing.IsDestroyed);
        game.Step(1.5);
        Assert.Equal(0, thing.Alpha);
        // Showing the node again restarts its fade, which is half done after .5 seconds.
        thing.Active = false;
        thing.Active = true;
        game.Step(.5);
        Assert.Equal(.5f, thing.Alpha, .05f);
        Assert.Null(wasGone);
        game.Step(1.1);
        Assert.True(wasGone);
    }

    [Fact]
    public void The_rows_of_a_list_come_in_one_after_the_other()
    {
        var list = Add<LinesDialog>("Dialog").List;
        // A scroll rate of 1 goes to the end of the list, so the last cell is row 49.
        list.RefreshList(isUseAnimation: true, scrollRate: 1);
        game.Step(.1);
        Assert.Equal("Line49", list.ActiveCells[^1].Node.Name);
        // After .1 seconds the first row is ahead of the second and the last has not begun. Half a
        // second later all are fully visible.
        Assert.True(list.ActiveCells[0].Node.Alpha > list.ActiveCells[1].Node.Alpha);
        Assert.Equal(0, list.ActiveCells[^1].Node.Alpha);
        game.Step(.5);
        Assert.All(list.ActiveCells, cell => Assert.Equal(1, cell.Node.Alpha));
    }
}
