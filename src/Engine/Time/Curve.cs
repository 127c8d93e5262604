using System.Numerics;

namespace Tavix.Engine;

/// <summary>A smooth curve through points that is followed at constant speed.</summary>
public sealed class Curve
{
    const int StepsPerPart = 10;

    readonly Vector2[] places;
    readonly float[] reached;

    Curve(int parts, Func<float, Vector2> place)
    {
        int steps = Math.Max(1, parts * StepsPerPart);
        places = new Vector2[steps + 1];
        reached = new float[steps + 1];
        for (int i = 0; i <= steps; i++)
        {
            places[i] = place(i * parts / (float)steps);
            reached[i] = i == 0 ? 0 : reached[i - 1] + Vector2.Distance(places[i - 1], places[i]);
        }
    }

    public float Length => reached[^1];

    /// <summary>Returns a curve that passes through all points.</summary>
    public static Curve Through(params Vector2[] points)
    {
        Vector2 Point(int i) => i < 0 ? 2 * points[0] - points[Math.Min(1, points.Length - 1)]
            : i >= points.Length ? 2 * points[^1] - points[Math.Max(0, points.Length - 2)] : points[i];
        return new(points.Length - 1, at =>
        {
            int i = Math.Min((int)at, Math.Max(0, points.Length - 2));
            return CatmullRom(Point(i - 1), Point(i), Point(i + 1), Point(i + 2), at - i);
        });
    }

    /// <summary>Returns a curve that bends towards a control point without reaching it.</summary>
    public static Curve Bezier(Vector2 start, Vector2 control, Vector2 end) => new(3, at =>
    {
        float t = at / 3;
        return Vector2.Lerp(Vector2.Lerp(start, control, t), Vector2.Lerp(control, end, t), t);
    });

    /// <param name="t">The distance along the curve, from 0 to 1. Outside of this range the curve continues in a straight line.</param>
    public Vector2 At(float t)
    {
        float way = t * Length;
        int next = Array.BinarySearch(reached, way);
        next = Math.Clamp(next < 0 ? ~next : next, 1, places.Length - 1);
        float part = reached[next] - reached[next - 1];
        return part == 0 ? places[next] : Vector2.Lerp(places[next - 1], places[next], (way - reached[next - 1]) / part);
    }

    static Vector2 CatmullRom(Vector2 before, Vector2 from, Vector2 to, Vector2 after, float t) =>
        .5f * (2 * from + (to - before) * t + (2 * before - 5 * from + 4 * to - after) * t * t + (3 * from - before - 3 * to + after) * t * t * t);
}
