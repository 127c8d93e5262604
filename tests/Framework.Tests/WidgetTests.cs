using Game.Samples;
using Tavix.Engine;
using Tavix.Widgets;

namespace Framework.Tests;

public class WidgetTests
{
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
