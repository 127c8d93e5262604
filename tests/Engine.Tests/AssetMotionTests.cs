/*
 * Checks how the pose of a figure's clip and the particles of an effect follow from time alone:
 * each test asks for a given moment directly, without a running game.
 */
namespace Tavix.Engine.Tests;

public class AssetMotionTests
{
    [Fact]
    public void A_clip_moves_between_its_poses_and_stops_at_its_end_or_repeats()
    {
        FigureKey[] keys = [new(0, "calm", [new(0, 0, 0)]), new(.5f, "angry", [new(40, 0, -10)]), new(1, "happy", [new(0, 4, 0)])];
        (string Face, PartTurn Turn) At(bool loops, float seconds)
        {
            var turns = new PartTurn[1];
            return (new FigureClip(2, loops, keys).At(seconds, turns), turns[0]);
        }

        // Key times are fractions of the clip's 2 seconds, so .5 s is a quarter, halfway from the
        // first key to the second: 40 becomes 20. The face is already that of the key ahead.
        Assert.Equal(("calm", new(0, 0, 0)), At(false, 0));
        Assert.Equal(("angry", new(20, 0, -5)), At(false, .5f));
        Assert.Equal(("angry", new(40, 0, -10)), At(false, 1));
        Assert.Equal(("happy", new(0, 4, 0)), At(false, 9));
        Assert.Equal(("angry", new(20, 0, -5)), At(true, 4.5f));
    }

    [Fact]
    public void An_effect_ends_unless_it_loops()
    {
        var burst = new Emitter("spark", 20, .4f, Speed: 300, Over: .2f);
        bool HasAny(EffectPlan plan, float time) => Enumerable.Range(0, burst.Count).Any(n => plan.Place(0, n, time) is not null);

        Assert.True(HasAny(new("once", .6f, false, burst), .5f));
        Assert.False(HasAny(new("once", .6f, false, burst), .7f));
        Assert.True(HasAny(new("for ever", .6f, true, burst), 100));
    }
}
