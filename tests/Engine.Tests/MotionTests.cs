/*
 * Starts motions on nodes of a headless game, steps its clock by known amounts and compares
 * position, scale, alpha and turn with values worked out by hand. Callbacks write to the list
 * heard, which shows their order and number. The tests cover sequences, loops, motions that
 * replace one another, early ends and paths. The eases are tested apart from the game, as plain
 * functions.
 */
using System.Numerics;

namespace Tavix.Engine.Tests;

public sealed class MotionTests : IDisposable
{
    readonly HeadlessGame game = Played.Game();
    readonly List<string> heard = [];
    readonly Node node;

    public MotionTests() => node = game.Host.Root.Add("Node");

    [Fact]
    public void A_sequence_plays_its_parts_in_order_and_goes_on_from_where_each_left()
    {
        // The move lasts from 0 to 1 second with the fade joined from 0 to .5, and the turn is
        // inserted from .25 to .5. The call comes at 1, the pause lasts until 2 and the second
        // move until 3.
        node.DoSequence().Append(node.DoMove(new(100, 0), 1).With(Eases.Linear)).Join(node.DoFade(0, .5)).Call(() => heard.Add("there"))
            .Interval(1).Append(node.DoMoveBy(new(0, 50), 1)).Insert(.25, node.DoTurn(90, .25)).OnComplete(() => heard.Add("done"));
        game.Step(.5);
        Assert.Equal((50, 0, 90), (MathF.Round(node.Position.X), node.Alpha, node.Turn));
        game.Step(1);
        Assert.Equal(["there"], heard);
        Assert.Equal(new Vector2(100, 0), node.Position);
        // Brings the clock to 3 seconds, the exact end of the sequence.
        game.Step(1.5);
        Assert.Equal(new Vector2(100, 50), node.Position);
        Assert.Equal(["there", "done"], heard);
    }

    [Fact]
    public void A_loop_restarts_or_reverses()
    {
        var other = game.Host.Root.Add("Other");
        node.DoSequence().Append(node.DoMove(new(60, 0), 1).With(Eases.Linear)).Call(() => heard.Add("turn")).Swing(4);
        // Waits half a second and then runs from .5 to 1.5 and from 1.5 to 2.5, while the swing
        // goes there and back twice in 4 seconds.
        other.DoMove(new(60, 0), 1).With(Eases.Linear).After(.5).Repeat(2).OnComplete(() => heard.Add("done"));
        float[] Seen()
        {
            game.Step(.5);
            return [MathF.Round(node.Position.X), MathF.Round(other.Position.X)];
        }
        Assert.Equal([30, 0], Seen());
        Assert.Equal([60, 30], Seen());
        // At 1.5 seconds the repeated motion shows the end of its first pass, 60, and not yet the
        // start of the second.
        Assert.Equal([30, 60], Seen());
        Assert.Equal([0, 30], Seen());
        Assert.Equal([30, 60], Seen());
        game.Step(2);
        // The call is heard once in each of the four passes, also in those that run backwards. The
        // other motion ends at 2.5 seconds, between the second and the third.
        Assert.Equal(["turn", "turn", "done", "turn", "turn"], heard);
        Assert.Equal(0, node.Position.X);
    }

    [Fact]
    public void A_newer_motion_takes_over_and_the_older_still_completes()
    {
        node.DoMove(new(100, 0), 1).OnComplete(() => heard.Add("old"));
        node.DoScale(2, .1).Swing();
        game.Step(.2);
        // Ends at .5 seconds and the older move at 1, so "new" is heard first. The older one keeps
        // its time and its callback but no longer moves the node.
        node.DoMove(new(0, 100), .3).OnComplete(() => heard.Add("new"));
        node.DoScale(0, .1);
        game.Step(2);
        Assert.Equal((new Vector2(0, 100), default(Vector2)), (node.Position, node.Scale));
        Assert.Equal(["new", "old"], heard);
    }

    [Fact]
    public void Repeated_shakes_and_punches_end_at_the_original_position_and_scale()
    {
        // A shake lasts .5 seconds and the next begins after .08, while the node is displaced. If
        // a motion took that place for its origin, the node would drift away.
        for (int i = 0; i < 5; i++)
        {
            node.DoShake(20, .5);
            node.DoPunchScale(.3f, .5);
            game.Step(.08);
        }
        game.Step(1);
        Assert.Equal((Vector2.Zero, Vector2.One), (node.Position, node.Scale));
    }

    [Fact]
    public void A_motion_can_be_brought_to_its_end_or_broken_off()
    {
        // Complete does its work at once: values and callbacks are checked before the game has
        // taken a step.
        node.DoSequence().Append(node.DoMove(new(100, 0), 1)).Call(() => heard.Add("call")).Append(node.DoFade(.5f, 1))
            .OnComplete(() => heard.Add("done")).Complete();
        Assert.Equal((100, .5f), (node.Position.X, node.Alpha));
        Assert.Equal(["call", "done"], heard);
        var other = game.Host.Root.Add("Other");
        other.DoSequence().Append(node.DoMove(default, 1)).Append(other.DoMove(new(9, 9), 1));
        // Breaks off the node's part of a sequence that belongs to the other node. The node stays
        // at 100 instead of going to 0, and the other part still runs.
        game.Host.Tweens.Kill(node);
        game.Step(3);
        Assert.Equal((100, 9), (node.Position.X, other.Position.X));
        Assert.Equal(2, heard.Count);
    }

    [Fact]
    public void A_path_leads_through_its_points_at_an_even_speed()
    {
        node.DoPath(1, new(100, 0), new(100, 300)).With(Eases.Linear);
        var steps = new List<float>();
        for (int i = 0; i < 60; i++)
        {
            var before = node.Position;
            game.Step();
            // The first frame is not measured.
            if (i > 0) steps.Add(Vector2.Distance(before, node.Position));
        }
        Assert.Equal(new Vector2(100, 300), node.Position);
        // The second leg is three times as long as the first, so equal time for each would fail
        // this ratio.
        Assert.InRange(steps.Max() / steps.Min(), 1, 1.3);
        // Halfway, the middle point counts for one half and the two ends for a quarter each, so
        // the height is half of 100.
        Assert.Equal(50, Curve.Bezier(default, new(50, 100), new(100, 0)).At(.5f).Y, 2);
    }

    /// <summary>
    /// Finds the eases by reflection, so a new one is tested without being listed here. A public
    /// method that returns a float but takes other parameters would make CreateDelegate throw.
    /// </summary>
    public static readonly TheoryData<Func<float, float>> All = [.. typeof(Eases).GetMethods()
        .Where(m => m.ReturnType == typeof(float)).Select(m => m.CreateDelegate<Func<float, float>>())];

    /// <summary>
    /// Delegates cannot be serialized for test discovery, so the cases are listed when the test
    /// runs.
    /// </summary>
    [Theory, MemberData(nameof(All), DisableDiscoveryEnumeration = true)]
    public void An_ease_leads_from_start_to_end_without_a_jump(Func<float, float> ease)
    {
        Assert.Equal(0, ease(0), 3);
        Assert.Equal(1, ease(1), 3);
        // A change of at most .02 in a step of .001 allows a steep ease, up to a slope of 20, but
        // no jump.
        for (float t = 0; t < 1; t += .001f) Assert.InRange(Math.Abs(ease(t + .001f) - ease(t)), 0, .02f);
    }

    public void Dispose() => game.Dispose();
}
