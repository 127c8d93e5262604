using SkiaSharp;
using static Art.Ink;

namespace Art;

/// <summary>A mass of hair in the space of a <see cref="Head"/>, and the lines that part it into strands.</summary>
public sealed record Tress(SKPath Shape, string Strands = "M0,0")
{
    public Tress(string shape, string strands = "M0,0") : this(Path(shape), strands) { }
}

/// <summary>Hair that swings about its own joint. It is drawn for the left side, and mirrored on the right.</summary>
public sealed record Tail(Tress Tress, float X, float Y, float Scale = 1, bool IsTied = true)
{
    /// <summary>Whether it falls over the shoulder, in place of hanging behind the back.</summary>
    public bool IsInFront { get; init; }


    public Tail[] Pair => [this, this with { X = 4 - X }];
}

/// <param name="Front">The hair in front of the face, see <see cref="Bangs"/>.</param>
/// <param name="Back">The hair behind the body, see <see cref="Manes"/>.</param>
public sealed record Hairdo(string Color, Tress Front, Tress? Back = null, params Tail[] Tails);

/// <summary>Draws the parts of a <see cref="Hairdo"/>.</summary>
public static class Hair
{
    /// <summary>The height of the joint about which the hair at the back swings. There it is always hidden by the hair in front.</summary>
    public const float ManeJoint = -100;

    /// <summary>A highlight in the shape of a zigzag band that follows the skull.</summary>
    static readonly SKPath Shine = ShineBand();

    /// <summary>Draws the hair in front. The part under a hat is left out, so that no hair shows through it.</summary>
    public static void Front(Brush brush) => brush.Ink.Inside(Box(-200, brush.Hero.Hat?.Brim ?? Hat.Open, 400, 600, 0), () =>
        Draw(brush, brush.Hero.Hair.Front, brush.Hair, () => brush.Ink.Fill(Shine, Sheen(brush.Hair))));

    public static void Back(Brush brush, Tress mane) => brush.Put(0, -ManeJoint, () =>
        Draw(brush, mane, Dark(brush.Hair, .3f), () => brush.Ink.Fill(Oval(2, -10, 70, 74), Dark(brush.Hair, 1.7f).WithAlpha(170))));

    public static void Tail(Brush brush, Tail tail) => brush.Ink.At(0, 0, () =>
    {
        Draw(brush, tail.Tress, Dark(brush.Hair, .12f), null);
        if (tail.IsTied) brush.Put(0, 0, () => brush.Patch(Box(-9, -17, 18, 34, 8), brush.Trim), turn: 28);
    }, flip: tail.X > 0);

    static void Draw(Brush brush, Tress tress, SKColor color, Action? shading) => brush.Shape(tress.Shape, color, () =>
    {
        shading?.Invoke();
        brush.Stroke(tress.Strands, Mix(Dark(color, 1.2f), Line, .12f), 2.8f);
    });

    /// <summary>Returns the colour of the highlight, which is brighter but not paler, since white on dark hair looks like dust.</summary>
    static SKColor Sheen(SKColor hair)
    {
        hair.ToHsl(out float hue, out float saturation, out float lightness);
        return SKColor.FromHsl(hue, Math.Min(100, saturation + 8), Math.Min(98, lightness + 15));
    }

    static SKPath ShineBand()
    {
        const int Teeth = 18;
        return Soft(2, [.. Edge(5, -1), .. Edge(-15, -6).Reverse()]);

        static IEnumerable<(float, float)> Edge(float tooth, float gap) => Enumerable.Range(0, Teeth + 1).Select(i =>
        {
            float angle = MathF.PI * (1.12f + .76f * i / Teeth), radius = 70 + (i % 2 == 0 ? tooth : gap) * MathF.Sin(MathF.PI * i / Teeth);
            return (2 + MathF.Cos(angle) * radius * 1.14f, -104 + MathF.Sin(angle) * radius * .72f);
        });
    }
}
