using SkiaSharp;
using static Art.Ink;

namespace Art;

/// <summary>Trees and flowers of the garden, standing on (0, 0).</summary>
public static class Plants
{
    /// <summary>Draws the shadow of something on a lawn.</summary>
    public static void Shade(Ink ink, float width) => ink.Fill(Oval(2, 2, width, width * .4f), Hex("2a5a3a").WithAlpha(90));

    /// <param name="fruit">The colour of its blossoms or fruits; null for none.</param>
    public static void Tree(Ink ink, SKColor leaf, SKColor? fruit = null)
    {
        Shade(ink, 24);
        ink.Shape(Path("M-6,2 C-4,-8 -5,-16 -4,-24 L6,-24 C6,-14 6,-8 9,2Z"), Buildings.Timber, 3.6f, 3);
        ink.Shape(Path("M-24,-24 C-38,-32 -32,-50 -20,-52 C-20,-70 8,-76 18,-62 C34,-62 38,-40 27,-29 C18,-15 -12,-13 -24,-24Z"), leaf, 4, 9);
        ink.Fill(Path("M-18,-46 C-14,-60 -4,-64 4,-64 C-2,-56 -8,-52 -10,-43Z"), Light(leaf, 1.6f).WithAlpha(170));
        if (fruit is not { } color) return;
        foreach (var (x, y) in new[] { (-17f, -33f), (2f, -28f), (19f, -40f), (-2f, -50f), (13f, -57f) })
            ink.Shape(Oval(x, y, 4.4f, 4.2f), color, 2.4f, 1.6f, 0);
    }

    /// <summary>Draws four small flowers.</summary>
    public static void Flowers(Ink ink)
    {
        foreach (var (x, y, color) in new[] { (-14f, 2f, "ff7f93"), (0f, -5f, "ffd24a"), (13f, 3f, "c77df0"), (-2f, 7f, "fff6ea") })
        {
            ink.Fill(Oval(x, y + 5, 8, 3.5f), Hex("3f8a42").WithAlpha(150));
            ink.Shape(Oval(x, y, 6.5f, 6), Hex(color), 2.6f, 2, 0);
            ink.Fill(Oval(x, y, 2, 2), Hex("fff3b0"));
        }
    }
}
