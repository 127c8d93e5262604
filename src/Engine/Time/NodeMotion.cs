using System.Numerics;
using SkiaSharp;

namespace Tavix.Engine;

/// <summary>Short methods that animate a node from its current state. A new motion replaces an older one of the same kind.</summary>
public static class NodeMotion
{
    /// <summary>Fades a node with everything below it.</summary>
    public static Tween DoFade(this Node node, float alpha, double seconds)
    {
        float from = 0;
        return node.Host.Tweens.Start(node, seconds, t => node.Alpha = from + (alpha - from) * t, () => from = node.Alpha).As("fade");
    }

    /// <summary>Moves a node to another position relative to its parent.</summary>
    public static Tween DoMove(this Node node, Vector2 to, double seconds) => Moving(node, seconds, (from, t) => Vector2.Lerp(from, to, t));

    public static Tween DoMoveBy(this Node node, Vector2 way, double seconds) => Moving(node, seconds, (from, t) => from + way * t);

    /// <summary>Moves a node through all points, on a smooth curve at constant speed.</summary>
    public static Tween DoPath(this Node node, double seconds, params Vector2[] points)
    {
        Curve path = null!;
        return node.Host.Tweens.Start(node, seconds, t => node.Position = path.At(t), () => path = Curve.Through([node.Position, .. points])).As("move");
    }

    public static Tween DoPath(this Node node, double seconds, Curve path) => Moving(node, seconds, (_, t) => path.At(t));

    public static Tween DoScale(this Node node, float to, double seconds) => node.DoScale(new Vector2(to), seconds);

    public static Tween DoScale(this Node node, Vector2 to, double seconds) => Scaling(node, seconds, (from, t) => Vector2.Lerp(from, to, t));

    /// <summary>Turns a node to an angle in degrees, counter-clockwise. Differences of more than 360 make full turns.</summary>
    public static Tween DoTurn(this Node node, float to, double seconds)
    {
        float from = 0;
        return node.Host.Tweens.Start(node, seconds, t => node.Turn = from + (to - from) * t, () => from = node.Turn).As("turn");
    }

    public static Tween DoSize(this Node node, Vector2 to, double seconds)
    {
        Vector2 from = default;
        return node.Host.Tweens.Start(node, seconds, t => node.Size = Vector2.Lerp(from, to, t), () => from = node.Size).As("size");
    }

    /// <summary>Changes the tint of a visual, including its opacity.</summary>
    public static Tween DoTint(this Visual visual, SKColor to, double seconds)
    {
        SKColor from = default;
        return visual.Host.Tweens.Start(visual, seconds, t => visual.Tint = Mix(from, to, t), () => from = visual.Tint).As("tint");
    }

    static SKColor Mix(SKColor from, SKColor to, float t)
    {
        byte Part(byte a, byte b) => (byte)Math.Clamp(a + (b - a) * t + .5f, 0, 255);
        return new(Part(from.Red, to.Red), Part(from.Green, to.Green), Part(from.Blue, to.Blue), Part(from.Alpha, to.Alpha));
    }

    public static Sequence DoSequence(this Node node) => node.Host.Tweens.Sequence(node);

    /// <summary>Pushes a node away, from where it swings back to its place.</summary>
    /// <param name="swings">The number of swings.</param>
    /// <param name="elasticity">How far it swings to the other side, from 0 to 1.</param>
    public static Tween DoPunch(this Node node, Vector2 way, double seconds, int swings = 10, float elasticity = 1) =>
        Moving(node, seconds, (home, t) => home + way * Punch(t, swings, elasticity)).Returning();

    /// <inheritdoc cref="DoPunch"/>
    public static Tween DoPunchScale(this Node node, float more, double seconds, int swings = 10, float elasticity = 1) =>
        Scaling(node, seconds, (home, t) => home + new Vector2(more * Punch(t, swings, elasticity))).Returning();

    /// <summary>Shakes a node around its place, with decreasing strength.</summary>
    public static Tween DoShake(this Node node, float strength, double seconds, int swings = 10) =>
        Moving(node, seconds, (home, t) => home + strength * Shake(t, swings)).Returning();

    /// <inheritdoc cref="DoShake"/>
    public static Tween DoShakeScale(this Node node, float strength, double seconds, int swings = 10) =>
        Scaling(node, seconds, (home, t) => home + strength * Shake(t, swings)).Returning();

    /// <param name="at">Returns the position for the one at the start and the progress of the motion.</param>
    static Tween Moving(Node node, double seconds, Func<Vector2, float, Vector2> at)
    {
        Vector2 from = default;
        return node.Host.Tweens.Start(node, seconds, t => node.Position = at(from, t), () => from = node.Position).As("move");
    }

    static Tween Scaling(Node node, double seconds, Func<Vector2, float, Vector2> at)
    {
        Vector2 from = default;
        return node.Host.Tweens.Start(node, seconds, t => node.Scale = at(from, t), () => from = node.Scale).As("scale");
    }

    /// <summary>Returns the distance from its place: full at once, then back and forth, decreasing.</summary>
    static float Punch(float t, int swings, float elasticity)
    {
        float way = MathF.Sin(t * MathF.PI * Math.Max(swings, 1)) * (1 - t);
        return way < 0 ? way * elasticity : way;
    }

    /// <summary>Two oscillations of different speed, so that the shaking looks irregular. Both end at rest.</summary>
    static Vector2 Shake(float t, int swings) =>
        new Vector2(MathF.Sin(t * MathF.Tau * swings), MathF.Sin(t * MathF.Tau * (swings * .7f + .3f))) * (1 - t);
}
