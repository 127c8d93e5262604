using Game.Samples;
using Tavix.Engine;
using Tavix.Widgets;

namespace Framework.Tests;

public class WidgetTests
{
    [Fact]
    public void A_click_just_inside_the_edge_counts_although_the_button_gives_way()
    {
        using var game = new SampleGame();
        var scene = game.WaitFor<Backdrop>();
        int clicks = 0;
        game.Run(() => scene.Node.Add("Button").FromTop(40, 600, 1000, GelButton.Large).Add<GelButton>().Clicks.Listen(scene, _ => clicks++));
        game.Step(.5);
        game.Touch(TouchPhase.Began, new(1037, 1260));
        game.Step(.2);
        game.Touch(TouchPhase.Ended, new(1037, 1260));
        game.Step();
        Assert.Equal(1, clicks);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(20)]
    public void A_button_gives_way_and_stands_as_before_however_short_the_press(int frames)
    {
        using var game = new SampleGame();
        var scene = game.WaitFor<Backdrop>();
        var button = game.Run(() => scene.Node.Add("Button").FromTop(290, 600, 500, GelButton.Large).Add<GelButton>());
        game.Step(.5);
        var before = Shown();

        Touch(TouchPhase.Began);
        for (int frame = 0; frame <= frames; frame++) game.Step();
        Assert.True(Shown().Scale < 1);
        Assert.True(Shown().Body.Lip < Gel.Out);

        Touch(TouchPhase.Ended);
        game.Step(.5);
        Assert.Equal(before, Shown());

        (float Scale, Gel Body) Shown() => (button.Node.Scale.X, (Gel)button.Node.Get<Sketch>()!.Drawing!);

        void Touch(TouchPhase phase) => game.Touch(phase, button.Node.ToCanvas(button.Node.Middle));
    }
}
