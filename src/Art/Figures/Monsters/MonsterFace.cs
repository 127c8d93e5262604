using SkiaSharp;
using static Art.Ink;

namespace Art;

/// <summary>The common parts of monsters' faces. Each monster has a face at rest, and one for the moment in which it is hit.</summary>
static class MonsterFace
{
    public const string Hurt = "hurt";

    /// <param name="draw">Draws the face. The second argument is whether the monster is hurt.</param>
    public static Figure AddFaces(this Figure figure, string parent, float x, float y, int order, Action<Ink, bool> draw) => figure
        .Add("face", parent, x, y, order, ink => draw(ink, false), face: new Pose().Face)
        .Add("faceHurt", parent, x, y, order, ink => draw(ink, true), face: Hurt);

    /// <summary>Draws both eyes, which look to the left.</summary>
    /// <param name="frown">How much higher the outer ends of the brows are than their centres. Without it, the eyes are wide open.</param>
    public static void DrawEyes(Ink ink, bool isHurt, (float X, float Y, float Radius) left, (float X, float Y, float Radius) right, SKColor iris,
        float frown = 0)
    {
        if (isHurt)
        {
            DrawShut(ink, left, right);
            return;
        }
        DrawEye(ink, left.X, left.Y, left.Radius, iris, frown);
        DrawEye(ink, right.X, right.Y, right.Radius, iris, -frown);
    }

    /// <summary>Draws both eyes, tightly closed.</summary>
    public static void DrawShut(Ink ink, (float X, float Y, float Radius) left, (float X, float Y, float Radius) right)
    {
        ink.Stroke(Tip(left, 1), Line, 6);
        ink.Stroke(Tip(right, -1), Line, 6);

        static SKPath Tip((float X, float Y, float Radius) eye, int side)
        {
            float back = eye.X - eye.Radius * side, tip = eye.X + eye.Radius * .8f * side, high = eye.Radius * .8f;
            return Path($"M{back},{eye.Y - high} L{tip},{eye.Y} L{back},{eye.Y + high}");
        }
    }

    static void DrawEye(Ink ink, float x, float y, float radius, SKColor iris, float frown)
    {
        const float Look = -2;
        float half = radius * 1.15f, brow = y - radius * .76f;
        var white = Oval(x, y, radius, radius * 1.16f);
        if (frown != 0)
        {
            var belowBrow = Poly((x - half, brow - frown), (x + half, brow + frown), (x + half, y + 2 * radius), (x - half, y + 2 * radius));
            white = white.Op(belowBrow, SKPathOp.Intersect);
        }
        ink.Stroke(white, Line, 6);
        ink.Fill(white, SKColors.White);
        ink.Inside(white, () =>
        {
            ink.Fill(Oval(x + Look, y + 1, radius * .66f, radius * .84f),
                Down(new SKRect(x - radius, y - radius, x + radius, y + radius), Mix(Dark(iris), Line, .5f), iris, Light(iris, 1.4f)));
            ink.Fill(Oval(x + Look, y, radius * .32f, radius * .46f), Line);
            ink.Fill(Oval(x + Look - radius * .25f, y - radius * .35f, radius * .24f, radius * .24f), SKColors.White);
        });
        if (frown != 0) ink.Stroke(Path($"M{x - half},{brow - frown} L{x + half},{brow + frown}"), Line, 7);
    }
}
