/*
 * Paints a ring of light, or a small glowing charm, in a light tone of the hero's piece colour,
 * and sets the hero's motif on it, or a star if there is none.
 */
using SkiaSharp;
using static Art.Ink;

namespace Art;

/// <summary>The golden ring and the light around the rarest heroes, decorated with their motif.</summary>
public static class Aura
{
    const float Radius = 122;
    const int MotifCount = 16;

    /// <summary>Draws the ring behind head and shoulders.</summary>
    public static void Ring(Brush brush)
    {
        var ink = brush.Ink;
        // A width of 18 around radius 113 fills 104 to 122, exactly between the two lines drawn
        // next.
        ink.Stroke(Oval(0, 0, Radius - 9, Radius - 9), Shine(brush).WithAlpha(120), 18);
        ink.Wire(Oval(0, 0, Radius, Radius), Things.Gold, 3, 6);
        ink.Stroke(Oval(0, 0, Radius - 18, Radius - 18), Hex("fff0a8"), 1.6f);
        // Large and small motifs alternate every 22.5 degrees; an odd count would put two large
        // ones together.
        for (int i = 0; i < MotifCount; i++)
            ink.At(0, 0, () => brush.Put(0, -Radius, () => Motif(brush), i % 2 == 0 ? 1 : .55f), turn: 360f * i / MotifCount);
    }

    public static void Charm(Brush brush)
    {
        brush.Ink.Glow(0, 0, 24, Shine(brush).WithAlpha(200), add: false);
        Motif(brush);
    }

    static SKColor Shine(Brush brush) => Light(Pieces.All[brush.Hero.Colour].Color, .9f);

    static void Motif(Brush brush) => brush.Ink.Shape(brush.Hero.Motif ?? Motifs.Star, Hex("fff0a8"), 1.6f, 1.5f, 0);
}
