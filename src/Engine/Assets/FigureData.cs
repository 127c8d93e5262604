using System.Numerics;
using SkiaSharp;

namespace Tavix.Engine;

/// <summary>
/// A jointed figure as an asset: parts cut from one picture, the clips that move them, and points for what follows it, such as "Top".
/// Lengths are in units about its feet, with y down.
/// </summary>
public sealed record FigureData(
    SKImage Picture, FigurePart[] Parts, IReadOnlyDictionary<string, FigureClip> Clips, IReadOnlyDictionary<string, Vector2> Points);

/// <summary>A part turns about its joint, which lies in the space of its parent.</summary>
/// <param name="Parent">Its index; -1 for a part that hangs on none.</param>
/// <param name="Order">Higher ones are drawn later.</param>
/// <param name="Face">It shows only while the figure makes this face; empty for always.</param>
/// <param name="Cell">In the picture, in pixels; empty for a mere joint.</param>
/// <param name="Place">Where the cell is drawn about the joint.</param>
public sealed record FigurePart(string Name, int Parent, Vector2 Joint, int Order, float Scale, string Face, SKRect Cell, SKRect Place);

/// <summary>How a part is turned, in degrees, and moved out of its joint.</summary>
public readonly record struct PartTurn(float Angle, float X, float Y);

/// <param name="At">From 0 at the start of the clip to 1 at its end.</param>
/// <param name="Turns">One for each part.</param>
public sealed record FigureKey(float At, string Face, PartTurn[] Turns);

/// <summary>A motion of all parts between key poses.</summary>
public sealed record FigureClip(float Seconds, bool Loops, FigureKey[] Keys)
{
    /// <summary>Writes how the parts are turned at a time, and tells the face. A clip that does not loop stays at its end.</summary>
    public string At(float seconds, Span<PartTurn> turns)
    {
        float t = seconds / Seconds;
        t = Loops ? t - MathF.Floor(t) : Math.Clamp(t, 0, 1);
        int next = 1;
        while (next < Keys.Length - 1 && Keys[next].At < t) next++;
        var (from, to) = (Keys[next - 1], Keys[Math.Min(next, Keys.Length - 1)]);
        float way = to.At > from.At ? Math.Clamp((t - from.At) / (to.At - from.At), 0, 1) : 1;
        way *= way * (3 - 2 * way);
        for (int i = 0; i < turns.Length; i++)
        {
            var (a, b) = (from.Turns[i], to.Turns[i]);
            turns[i] = new(a.Angle + (b.Angle - a.Angle) * way, a.X + (b.X - a.X) * way, a.Y + (b.Y - a.Y) * way);
        }
        return way < .5f ? from.Face : to.Face;
    }
}
