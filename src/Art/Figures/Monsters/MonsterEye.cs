using SkiaSharp;
using static Art.Ink;

namespace Art;

static class MonsterEye
{
    /// <param name="look">How far the pupil stands beside the middle.</param>
    /// <param name="frown">How far the brow's left end lies above its middle; without one the eye is wide open.</param>
    public static void Draw(Ink ink, float x, float y, float radius, SKColor iris, float look = -2, float frown = 0)
    {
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
            ink.Fill(Oval(x + look, y + 1, radius * .66f, radius * .84f),
                Down(new SKRect(x - radius, y - radius, x + radius, y + radius), Mix(Dark(iris), Line, .5f), iris, Light(iris, 1.4f)));
            ink.Fill(Oval(x + look, y, radius * .32f, radius * .46f), Line);
            ink.Fill(Oval(x + look - radius * .25f, y - radius * .35f, radius * .24f, radius * .24f), SKColors.White);
        });
        if (frown != 0) ink.Stroke(Path($"M{x - half},{brow - frown} L{x + half},{brow + frown}"), Line, 7);
    }
}
