/*
 * Offers effects that other drawings place on top of or behind their shapes. Spark, Circle and
 * Burst are centred on (0, 0), start with a glow and paint sharper parts over it, whereas Cloud
 * takes its own position. All sizes are shares of the given radius or scale.
 */
using SkiaSharp;
using static Art.Ink;

namespace Art;

/// <summary>Draws lights and other things without an outline.</summary>
public static class Fx
{
    public static void Spark(Ink ink, SKColor color, float radius)
    {
        ink.Glow(0, 0, radius, color.WithAlpha(200), add: false);
        ink.Fill(Poly(Corners(8, radius, radius * .1556f)), SKColors.White);
    }

    /// <summary>Draws a magic circle.</summary>
    public static void Circle(Ink ink, SKColor color, float radius)
    {
        ink.Glow(0, 0, radius * 1.15f, color.WithAlpha(90), add: false);
        foreach (var (share, width) in new[] { (1f, 3.5f), (.86f, 1.8f), (.45f, 2.4f) })
            ink.Stroke(Oval(0, 0, radius * share, radius * share), Light(color, 1f), width);
        // The corners lie on the middle ring, which has the same share of .86. Drawn twice, 45
        // degrees apart, the square becomes a star with eight points.
        var square = Poly(Corners(4, radius * .86f));
        foreach (float turn in new[] { 0f, 45f }) ink.At(0, 0, () => ink.Stroke(square, Light(color, 1.4f), 2.4f), turn: turn);
        // 24 marks at 15 degrees fill the circle, in the gap between the rings at .86 and 1.
        for (int i = 0; i < 24; i++) ink.At(0, 0, () => ink.Stroke(Path($"M0,{-radius * .9f} L0,{-radius * .96f}"), SKColors.White, 2), turn: i * 15);
    }

    public static void Burst(Ink ink, SKColor color, float radius)
    {
        ink.Glow(0, 0, radius, color.WithAlpha(230), add: false);
        // The fixed seed gives the same rays on each call, so a burst drawn again for another
        // frame doesn't flicker.
        var random = new Random(4);
        for (int i = 0; i < 14; i++)
        {
            // Rays are .6 to 1.1 times the radius long, so they can reach a tenth beyond it.
            float length = radius * (.6f + random.NextSingle() * .5f);
            var ray = Poly((-radius * .05f, -radius * .15f), (0, -length), (radius * .05f, -radius * .15f));
            ink.At(0, 0, () => ink.Fill(ray, i % 2 == 0 ? SKColors.White : Light(color, 1f)), turn: i * 360f / 14);
        }
        ink.Fill(Oval(0, 0, radius * .2f, radius * .2f), SKColors.White);
    }

    /// <summary>Draws a soft cloud as a single shape, so that a translucent one shows no seams.</summary>
    public static void Cloud(Ink ink, float x, float y, float scale, SKColor color)
    {
        var builder = new SKPathBuilder();
        foreach (var (dx, dy, radius) in new[] { (-1.5f, .1f, .7f), (-.6f, -.35f, 1f), (.5f, -.2f, .85f), (1.4f, .15f, .6f) })
            builder.AddOval(new SKRect(x + (dx - radius) * scale, y + (dy - radius) * scale, x + (dx + radius) * scale, y + (dy + radius) * scale));
        // The rounded bar closes the gaps between the ovals and flattens the base. With a scale of
        // 10 the cloud spans x - 22 to x + 20 and y - 13.5 to y + 8.
        builder.AddRoundRect(new SKRoundRect(new SKRect(x - 2.1f * scale, y + .1f * scale, x + 2f * scale, y + .78f * scale), .34f * scale));
        ink.Fill(builder.Detach(), color);
    }
}
