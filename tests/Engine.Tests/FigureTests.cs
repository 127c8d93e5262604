/*
 * Plays the clips of a small figure and the keys of a timeline in a headless game, and checks what
 * is seen and which events are raised. Figure builds picture, parts and clips in code so that each
 * state has a colour and a place: red at x = 200 is idle, blue at 400 is attack. Tests step the
 * game by parts of a clip and compare what the listeners heard, in order.
 */
using System.Numerics;
using SkiaSharp;

namespace Tavix.Engine.Tests;

public class FigureTests
{
    /// <summary>A red square on a joint, which the clips move to the right. One clip shows another face, which is blue.</summary>
    static FigureData Figure()
    {
        using var surface = SKSurface.Create(new SKImageInfo(40, 10));
        surface.Canvas.Clear(SKColors.Red);
        // Clear fills only the clipped area, so the right half turns blue and the left stays red.
        surface.Canvas.ClipRect(new(20, 0, 40, 10));
        surface.Canvas.Clear(SKColors.Blue);
        var place = SKRect.Create(-50, -50, 100, 100);
        // Both faces hang on part 0, the body, and take their cells 2 pixels inside their own
        // colour, away from the border between the two.
        FigurePart[] parts =
        [
            new("body", -1, default, 0, 1, "", default, default),
            new("calm", 0, default, 1, 1, "calm", new(2, 2, 8, 8), place),
            new("angry", 0, default, 1, 1, "angry", new(22, 2, 28, 8), place),
        ];
        // Both keys hold the same pose, so the figure stands at x for the whole clip. The first of
        // the three turns moves the body, and the faces follow it.
        static FigureClip Clip(float seconds, bool loops, string face, float x) =>
            new(seconds, loops, [new(0, face, [new(0, x, 0), default, default]), new(1, face, [new(0, x, 0), default, default])]);
        Dictionary<string, FigureClip> clips = new() { ["idle"] = Clip(.5f, true, "calm", 0), ["attack"] = Clip(.2f, false, "angry", 200) };
        return new(surface.Snapshot(), parts, clips, new Dictionary<string, Vector2>());
    }

    [Fact]
    public void Queued_clips_follow_each_other_and_report_their_end()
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
        // The first clip lasts .5 seconds and the second .2: at .45 idle still runs, at .55
        // attack, and at .75 idle again. A looping clip gives way to the queue at the end of a
        // round.
        game.Step(.45);
        Assert.Equal((SKColors.Red, SKColors.Black), Seen());
        game.Step(.1);
        Assert.Equal((SKColors.Black, SKColors.Blue), Seen());
        game.Step(.2);
        Assert.Equal((SKColors.Red, SKColors.Black), Seen());
        Assert.Equal(["idle", "attack"], ended);
        // The idle that began at .7 ends its rounds at 1.2 and 1.7 and reports each.
        game.Step(1);
        Assert.Equal(["idle", "attack", "idle", "idle"], ended);

        view.Play("attack");
        game.Step(3);
        Assert.Equal(["idle", "attack", "idle", "idle", "attack"], ended);
        Assert.Equal((SKColors.Black, SKColors.Blue), Seen());

        view.Face = view.Figure.Parts[1].Face;
        Assert.Equal((SKColors.Black, SKColors.Red), Seen());
        // A face that no part carries leaves the choice to the clip.
        view.Face = "unknown";
        Assert.Equal((SKColors.Black, SKColors.Blue), Seen());
    }

    [Fact]
    public void A_figure_reports_its_marks_and_moves_what_is_attached_to_its_parts()
    {
        using var game = Played.Game();
        var view = game.Host.Root.Add("Hero").FromTop(200, 200, 0, 0).Add<FigureView>();
        view.Figure = Figure();
        view.Mark("attack", 0, "begin");
        view.Mark("attack", .1f, "hit");
        view.Mark("attack", .2f, "end");
        var heard = new List<string>();
        view.Events.Listen(view, heard.Add);
        view.Completed.Listen(view, heard.Add);

        view.Play("attack");
        game.Step(.15);
        Assert.Equal(["begin", "hit"], heard);
        Assert.Equal(400, view.Point("body")!.CanvasPosition.X, .1f);
        Assert.Null(view.Point("tail"));
        game.Step(.1);
        Assert.Equal(["begin", "hit", "end", "attack"], heard);

        heard.Clear();
        view.Play("attack", true);
        // Rounds end at .2 and .4 seconds, and the third begins. A mark at the very end is heard
        // before the clip's completion.
        game.Step(.5);
        Assert.Equal(["begin", "hit", "end", "attack", "begin", "hit", "end", "attack", "begin"], heard);
        view.Finish();
        game.Step();
        Assert.Equal(["end", "attack", "begin"], heard[^3..]);

        FigureData High(float height) => Figure() with { Points = new Dictionary<string, Vector2> { ["Top"] = new(0, -height) } };
        view.Figure = High(90);
        Assert.Equal(90, view.Point("Top")!.Position.Y);
        view.Figure = High(300);
        Assert.Equal(300, view.Point("Top")!.Position.Y);

        // A listener may destroy the view while the view is raising its events.
        view.Events.Listen(view, _ => view.Node.Destroy());
        view.Play("attack");
        game.Step(1);
        Assert.Empty(game.TakeErrors());
    }

    [Fact]
    public void A_timeline_moves_values_between_its_keys_and_raises_its_events()
    {
        using var game = Played.Game();
        var timeline = game.Host.Root.Add("Cut-in").Add<Timeline>();
        float x = 0;
        var heard = new List<string>();
        timeline.Add("in", 1).Keys(v => x = v, Eases.Linear, (.2f, 10), (.7f, 60)).Event(0, "begin").Event(.5f, "middle").Event(1, "end");
        timeline.Events.Listen(timeline, heard.Add);

        // At speed 0 the time stands still: x already has the first key's 10, which holds before
        // .2 too, and no event is raised.
        timeline.Play("in", 0);
        game.Step(1);
        Assert.Equal((10, 0), (x, timeline.Time));
        // The time .45 is halfway from .2 to .7, so x is halfway from 10 to 60. Setting the time
        // raises no events.
        timeline.Time = .45f;
        Assert.Equal(35, x, .01f);
        Assert.Empty(heard);
        timeline.Speed = 2;
        // At double speed .1 seconds lead from .45 to .65, past the event at .5.
        game.Step(.1);
        Assert.Equal(["middle"], heard);
        game.Step(1);
        Assert.Equal(["middle", "end"], heard);
        Assert.Equal((60, true), (x, timeline.IsDone));
        timeline.Play("in");
        game.Step(2);
        Assert.Equal(["middle", "end", "begin", "middle", "end"], heard);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_timeline_keeps_the_game_at_full_speed_unless_it_idles(bool idles)
    {
        using var game = Played.Game();
        var timeline = game.Host.Root.Add<Timeline>();
        timeline.Add("long", 60).Idles = idles;
        timeline.Play("long");
        // After 10 of its 60 seconds the timeline is still running, so Idles alone decides whether
        // the host stays active.
        game.Step(10);
        Assert.Equal(!idles, game.Host.IsActive);
    }
}
