using System.Numerics;
using SkiaSharp;

namespace Tavix.Engine.Tests;

public class FigureTests
{
    /// <summary>A red square on a joint, which the clips move to the right; in one of them another, blue face shows.</summary>
    static FigureData Figure()
    {
        using var surface = SKSurface.Create(new SKImageInfo(40, 10));
        surface.Canvas.Clear(SKColors.Red);
        surface.Canvas.ClipRect(new(20, 0, 40, 10));
        surface.Canvas.Clear(SKColors.Blue);
        var place = SKRect.Create(-50, -50, 100, 100);
        FigurePart[] parts = [new("body", -1, default, 0, 1, "", default, default), new("calm", 0, default, 1, 1, "calm", new(2, 2, 8, 8), place), new("angry", 0, default, 1, 1, "angry", new(22, 2, 28, 8), place)];
        static FigureClip Clip(float seconds, bool loops, string face, float x) => new(seconds, loops, [new(0, face, [new(0, x, 0), default, default]), new(1, face, [new(0, x, 0), default, default])]);
        return new(surface.Snapshot(), parts, new Dictionary<string, FigureClip> { ["idle"] = Clip(.5f, true, "calm", 0), ["attack"] = Clip(.2f, false, "angry", 200) }, new Dictionary<string, Vector2>());
    }

    [Fact]
    public void Queued_clips_follow_each_other_and_tell_when_they_end()
    {
        using var game = Played.Game();
        var view = game.Host.Root.Add("Hero").FromTop(200, 200, 0, 0).Add<FigureView>();
        var ended = new List<string>();
        view.Completed.Listen(view, ended.Add);
        view.Figure = Figure();
        (SKColor, SKColor) Seen()
        {
            using var picture = game.Picture();
            return (picture.At(200, 200), picture.At(400, 200));
        }

        view.Play("idle");
        view.Queue("attack");
        view.Queue("idle");
        game.Step(.45);
        Assert.Equal((SKColors.Red, SKColors.Black), Seen());
        game.Step(.1);
        Assert.Equal((SKColors.Black, SKColors.Blue), Seen());
        game.Step(.2);
        Assert.Equal((SKColors.Red, SKColors.Black), Seen());
        Assert.Equal(["idle", "attack"], ended);
        game.Step(1);
        Assert.Equal(["idle", "attack", "idle", "idle"], ended);

        view.Play("attack");
        game.Step(3);
        Assert.Equal(["idle", "attack", "idle", "idle", "attack"], ended);
        Assert.Equal((SKColors.Black, SKColors.Blue), Seen());
    }
}
