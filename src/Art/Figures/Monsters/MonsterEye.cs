using SkiaSharp;
using static Art.Ink;

namespace Art;

static class MonsterEye
{
    /// <param name="look">How far the pupil stands beside the middle.</param>
    /// <param name="lid">How steep a frown is.</param>
    public static void Draw(Ink ink, float x, float y, float radius, SKColor iris, float look = -2, float lid = 0)
    {
        var white = Oval(x, y, radius, radius * 1.16f);
        ink.Stroke(white, Line, 6);
        ink.Fill(white, SKColors.White);
        ink.Inside(white, () =>
        {
            ink.Fill(Oval(x + look, y + 1, radius * .66f, radius * .84f),
                Down(new SKRect(x - radius, y - radius, x + radius, y + radius), Mix(Dark(iris), Line, .5f), iris, Light(iris, 1.4f)));
            ink.Fill(Oval(x + look, y, radius * .32f, radius * .46f), Line);
            ink.Fill(Oval(x + look - radius * .25f, y - radius * .35f, radius * .24f, radius * .24f), SKColors.White);
        });
        if (lid != 0) ink.Stroke(Path($"M{x - radius * 1.15f},{y - radius * .9f - lid} L{x + radius * 1.15f},{y - radius * .9f + lid}"), Line, 7);
    }
}
