using SkiaSharp;
using static Art.Ink;

namespace Art;

/// <summary>The shape of a hero's eyes. One eye is drawn around its centre, with x pointing to its outer corner.</summary>
/// <param name="Half">Half of the width.</param>
/// <param name="Top">How far the eye opens above its corners. <paramref name="Bottom"/> is the same below.</param>
/// <param name="Roundness">From 0 for pointed corners to 1.</param>
/// <param name="Tilt">How much the outer corner rises per unit.</param>
/// <param name="Iris">The size of the iris, as a share of the eye's width.</param>
public sealed record Eye(float Half, float Top, float Bottom, float Roundness, float Tilt, float Iris, int Lashes)
{
    public static readonly Eye
        Round = new(19, 21, 21, 1, 0, .82f, Lashes: 2),
        Doe = new(21, 20, 21, .9f, -.24f, .82f, Lashes: 2),
        Almond = new(21, 16, 17, .7f, .12f, .7f, Lashes: 2),
        Sharp = new(22, 12, 14, .5f, .3f, .6f, Lashes: 1),
        Feline = new(21, 18, 18, .7f, .34f, .76f, Lashes: 1),
        Button = new(12, 16, 15, 1, 0, 1.05f, Lashes: 1),
        Boyish = new(18, 16, 15, .95f, .12f, .66f, Lashes: 0),
        Keen = new(20, 9, 11, .6f, .2f, .5f, Lashes: 0),
        Mild = new(18, 12, 12, .75f, -.24f, .6f, Lashes: 0),
        Bead = new(8, 10, 10, 1, 0, 1.1f, Lashes: 0);

    /// <summary>The share of the upper half that the lid covers at rest.</summary>
    public float Lid { get; init; }
    /// <summary>How far the iris looks to the right.</summary>
    public float Glance { get; init; } = 1.5f;
    /// <summary>Whether the eye is closed in a smile at rest.</summary>
    public bool Smiles { get; init; }
    /// <summary>The colour of the eyeshadow.</summary>
    public string? Paint { get; init; }
    /// <summary>Replaces the round pupil. It is about 20 units high.</summary>
    public SKPath? Pupil { get; init; }

    public static readonly SKPath Slit = Path("M0,-16 Q7,0 0,16 Q-7,0 0,-16Z");

    /// <summary>A distance that is greater than the size of any eye.</summary>
    const float Beyond = 40;

    static readonly SKColor Lash = Hex("33192e");

    public void Draw(Brush brush, Expression expression, int side)
    {
        bool isShut = expression.Gaze == Gaze.Shut || expression.Gaze == Gaze.Winking && side < 0 || Smiles && expression.Mouth is null;
        if (isShut) Shut(brush);
        else Open(brush, expression, side);
    }

    void Shut(Brush brush)
    {
        float half = Math.Max(Half, 14), rise = Math.Max(Top, 12) * .9f, outer = 6 - Tilt * half * .6f;
        string arc = $"M{-half},6 Q0,{-rise - 4} {half},{outer} Q0,{-rise + 6} {-half},6Z";
        brush.Flat(arc, Lash);
        brush.Stroke(arc, Lash, 2.6f);
        if (Lashes > 0) brush.Stroke($"M{half - 3},{outer - 3} l8,-3", Lash, 3);
    }

    void Open(Brush brush, Expression expression, int side)
    {
        var ink = brush.Ink;
        bool isWide = expression.Gaze == Gaze.Wide;
        float top = isWide ? Math.Max(Top, 16) : Top;
        var whole = Outline(top);
        // The edge of the lid is a straight line: its height in the centre, and how much lower it is at the inner end.
        float covered = Math.Max(Lid, Math.Abs(expression.Frown) * .4f);
        float lid = isWide ? -Beyond : -top * (1 - covered) - 1;
        float slant = isWide ? 0 : Beyond * (expression.Frown * .36f + Tilt * .5f);
        var white = whole.Op(Poly((-Beyond, lid + slant), (Beyond, lid - slant), (Beyond, Beyond), (-Beyond, Beyond)), SKPathOp.Intersect);

        if (Paint is not null) ink.Fill(Map(whole, SKMatrix.CreateScaleTranslation(1.12f, .8f, 2, -9)), Hex(Paint).WithAlpha(170));
        ink.Stroke(white, Mix(Lash, brush.Skin, Lashes > 0 ? .55f : .3f), 2.6f);
        DrawUpperRim(ink, white);
        for (int i = 0; i < Lashes; i++)
        {
            float x = Half * (1 - i * .2f), onRim = -Tilt * Half - i * top * .42f, onLid = lid - slant * x / Beyond;
            float y = Math.Max(onRim, onLid) - 3;
            brush.Flat($"M{x - 5},{y - 4} Q{x + 4},{y - 2} {x + 11 - i},{y - 7 - i * 2} Q{x + 7},{y + 4} {x - 2},{y + 5}Z", Lash);
        }
        ink.Fill(white, SKColors.White);
        ink.Inside(white, () =>
        {
            ink.At(Glance * side, (Bottom - top) / 2, () => Ball(brush, isWide ? .6f : 1), flip: side < 0);
            ink.Edge(white, 0, 5, Hex("4a2a6a").WithAlpha(70));
        });
        if (expression.Gaze == Gaze.Tearful) ink.At(Half * .7f, Bottom + 3, () => ink.Shape(Motifs.Drop, Brush.Ice, 1.6f, 2, 1.5f), .7f);
    }

    /// <summary>Returns the outline of the whole eye, without the lid.</summary>
    SKPath Outline(float top)
    {
        // The middle of a curve lies at three quarters of the height of its control points.
        const float Handle = 1.33f;
        float bulge = Half * Roundness, outer = -Tilt * Half, inner = -outer;
        return Path($"M{-Half},{inner} C{-bulge},{-top * Handle + inner} {bulge},{-top * Handle + outer} {Half},{outer} " +
            $"C{bulge},{Bottom * Handle} {-bulge},{Bottom * Handle} {-Half},{inner}Z");
    }

    /// <summary>Draws the thick dark line above the white.</summary>
    void DrawUpperRim(Ink ink, SKPath white)
    {
        var upperHalf = Poly((-Beyond, 2 + Tilt * Beyond), (Beyond, 7 - Tilt * Beyond), (Beyond, -50), (-Beyond, -50));
        var rim = Map(white, SKMatrix.CreateScaleTranslation(1.08f, 1, 1, Lashes > 0 ? -4.6f : -3.4f));
        ink.Inside(upperHalf, () =>
        {
            ink.Fill(rim, Lash);
            ink.Stroke(rim, Lash, 2.4f);
        });
    }

    void Ball(Brush brush, float size)
    {
        var ink = brush.Ink;
        SKColor iris = Hex(brush.Hero.Face.Iris), deep = Mix(Dark(iris, 1.3f), Lash, .6f);
        float rx = Half * Iris * size, ry = Math.Max(rx * 1.1f, (Top + Bottom) * .53f * Math.Min(1, Iris + .25f) * size);
        ink.Fill(Oval(0, 0, rx, ry), deep);
        ink.Fill(Oval(0, 0, rx - 1.6f, ry - 1.6f), Down(new SKRect(-rx, -ry, rx, ry), deep, Dark(iris, .5f), iris, Light(iris, 1.2f)));
        if (Pupil is null) ink.Fill(Oval(0, -ry * .06f, rx * .46f, ry * .48f), Lash);
        else ink.At(0, 0, () => ink.Fill(Pupil, Pupil == Slit ? Lash : Hex("fff6c8")), rx / 17);
        ink.Fill(Oval(0, ry * .66f, rx * .52f, ry * .17f), Light(iris, 1.7f).WithAlpha(170));
        ink.Fill(Oval(-rx * .42f, -ry * (.4f - Lid * .6f), rx * .32f, rx * .34f), SKColors.White);
        ink.Fill(Oval(rx * .48f, ry * .34f, rx * .15f, rx * .15f), SKColors.White.WithAlpha(230));
    }
}
