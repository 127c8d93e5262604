using SkiaSharp;
using static Art.Ink;

namespace Art;

/// <summary>
/// A hero's head without hair. The neck joint is (0, 0), the top of the skull at y = -162; it looks a little to the right. The skin is drawn once;
/// eyes, mouth and brows are drawn for each <see cref="Expression"/>.
/// </summary>
public static class Head
{
    /// <summary>The point between the eyes, and the distance of each eye from it.</summary>
    public const float Middle = 6, EyeLevel = -54, EyeApart = 35;

    public static SKPath Outline(Face face) => Path($"M-72,-82 {face.Jaw.Outline} C76,-132 44,-162 0,-162 C-46,-162 -71,-132 -72,-82Z");

    public static void Skin(Brush brush)
    {
        var (ink, face) = (brush.Ink, brush.Hero.Face);
        var outline = Outline(face);
        face.Ears?.Invoke(brush);
        ink.Shape(outline, brush.Skin, Hero.HeadLine, 5, 0);
        ink.Inside(outline, () =>
        {
            ink.Fill(Move(brush.Hero.Hair.Front.Shape, 1, 8), Mix(brush.Skin, Hex("c0506e"), .32f));
            BothSides(ink, _ => ink.Glow(12, 30, 22, Hex("ff6a80").WithAlpha((byte)(230 * face.Blush)), add: false));
        });
        foreach (var mark in face.Marks) mark(brush);
        face.Nose(brush);
    }

    public static void EyesAndMouth(Brush brush, Expression expression)
    {
        var face = brush.Hero.Face;
        BothSides(brush.Ink, side => face.Eye.Draw(brush, expression, side));
        brush.Put(Middle + 2, -19 + face.Jaw.Chin * .5f, () => (expression.Mouth ?? face.Mouth)(brush), expression.Mouth is null ? 1 : face.Voice);
    }

    /// <summary>Draws the brows above the hair in front, so that the expression is visible with any hair.</summary>
    public static void Brows(Brush brush, Expression expression) => BothSides(brush.Ink, side =>
    {
        var (length, thickness, arch, slope, cocked) = brush.Hero.Face.Brow;
        if (expression.Frown != 0) slope = slope * .3f + 14 * expression.Frown * length / 34;
        float level = -brush.Hero.Face.Eye.Top - 11 - thickness / 3 - expression.BrowLift - (side > 0 ? cocked : 0);
        float inner = level + slope / 2, outer = level - slope / 2, top = level - arch, half = length / 2, round = thickness / 2;
        var brow = Path($"M{-half},{inner - round} Q0,{top - thickness * .7f} {half},{outer - round * .4f} " +
            $"Q{half + round},{outer} {half},{outer + round * .4f} Q0,{top + thickness * .5f} {-half},{inner + round} " +
            $"Q{-half - round},{inner} {-half},{inner - round}Z");
        bool isBushy = thickness >= Brow.Bushy.Thickness;
        if (isBushy) brush.Patch(brow, brush.Hair);
        else brush.Ink.Fill(brow, Mix(Dark(brush.Hair, 1.2f), Line, .55f));
    });

    /// <summary>Draws at the centre of each eye, with x pointing outwards. The side is -1 for the left and 1 for the right.</summary>
    public static void BothSides(Ink ink, Action<int> draw)
    {
        foreach (int side in new[] { -1, 1 }) ink.At(Middle + side * EyeApart, EyeLevel, () => draw(side), side > 0 ? .95f : 1, flip: side < 0);
    }
}
