using System.Numerics;
using SkiaSharp;

namespace Tavix.Engine;

/// <summary>
/// A jointed figure as an asset: parts cut from one picture, the clips that move them, and named points such as "Top" to which other things can be
/// attached. Lengths are in units from the figure's feet, with y down.
/// </summary>
public sealed record FigureData(
    SKImage Picture, FigurePart[] Parts, IReadOnlyDictionary<string, FigureClip> Clips, IReadOnlyDictionary<string, Vector2> Points);

/// <summary>A part of a figure. It turns about its joint, whose place is relative to the parent.</summary>
/// <param name="Parent">The index of the parent; -1 for none.</param>
/// <param name="Order">Parts with a higher number are drawn later.</param>
/// <param name="Face">The face with which the part is shown; empty for always.</param>
/// <param name="Cell">Its pixels in the picture; empty for a joint without a picture.</param>
/// <param name="Place">Where the cell is drawn, relative to the joint.</param>
public sealed record FigurePart(string Name, int Parent, Vector2 Joint, int Order, float Scale, string Face, SKRect Cell, SKRect Place);

/// <summary>The angle of a part in degrees, and its offset from the joint.</summary>
public readonly record struct PartTurn(float Angle, float X, float Y);

/// <param name="At">The time, from 0 at the start of the clip to 1 at its end.</param>
/// <param name="Turns">One for each part.</param>
public sealed record FigureKey(float At, string Face, PartTurn[] Turns);

/// <summary>A motion of all parts between key poses.</summary>
public sealed record FigureClip(float Seconds, bool Loops, FigureKey[] Keys)
{
    /// <summary>Computes the turns of all parts at a time, and returns the face. A clip that does not loop stays at its end.</summary>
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
