/*
 * Draws each tool from back to front, so that later parts cover the joints of earlier ones.
 * Negative y lies above the hand, and callers place, turn and scale the tool through the canvas.
 * Most methods take a colour for the gem or cover, which tells variants of one tool apart.
 */
using SkiaSharp;
using static Art.Ink;
using static Art.Things;

namespace Art;

/// <summary>
/// Weapons and tools for symbols and pictures; those of the heroes are in <see cref="Weapons"/>. The grip is (0, 0), and the tool points up.
/// </summary>
public static class Tools
{
    static readonly SKColor Haft = Hex("a5683c");

    public static void Sword(Ink ink, SKColor gem)
    {
        // The blade ends at y = -16, where the guard drawn after it hides its foot.
        ink.Shape(Path("M-8,-16 L-9,-104 L0,-122 L9,-104 L8,-16Z"), Steel, 4, 5);
        ink.Stroke(Path("M0,-24 L0,-98"), Hex("9fb0cb"), 3.5f);
        ink.Shape(Path("M-24,-22 C-14,-14 14,-14 24,-22 C26,-12 18,-6 0,-6 C-18,-6 -26,-12 -24,-22Z"), Gold, 4, 4);
        ink.Shape(Box(-4, -6, 8, 20, 3), Hex("6b3b4a"), 3.5f, 2);
        ink.Shape(Oval(0, 17, 7, 7), gem, 3.5f, 3);
    }

    public static void Staff(Ink ink, SKColor gem)
    {
        // The shaft runs from -88 to 84, so the hand holds it near its middle. The gold crescent
        // covers its upper end.
        ink.Shape(Box(-4.5f, -88, 9, 172, 4), Haft, 4, 3);
        ink.Shape(Path("M-24,-122 C-30,-98 -18,-84 0,-82 C18,-84 30,-98 24,-122 C18,-104 10,-98 0,-98 C-10,-98 -18,-104 -24,-122Z"), Gold, 4, 5);
        ink.Shape(Oval(0, -116, 15, 15), gem, 4, 6);
        ink.Fill(Oval(-5, -122, 4, 4), SKColors.White.WithAlpha(230));
    }

    public static void Spear(Ink ink, SKColor gem)
    {
        ink.Shape(Box(-4, -96, 8, 190, 4), Haft, 4, 3);
        ink.Shape(Path("M0,-142 C14,-122 14,-106 5,-94 L-5,-94 C-14,-106 -14,-122 0,-142Z"), Steel, 4, 5);
        // This collar hides the joint of shaft and head, and is itself overlapped by the ribbon.
        ink.Shape(Path("M-7,-94 L7,-94 L9,-82 L-9,-82Z"), Gold, 3.5f, 3);
        ink.Shape(Path("M-6,-82 C-20,-74 -20,-58 -14,-50 C-10,-60 -4,-66 0,-80Z"), gem, 3.5f, 3);
    }

    public static void Hammer(Ink ink, SKColor gem)
    {
        ink.Shape(Box(-5, -84, 10, 108, 4), Haft, 4, 3);
        ink.Shape(Soft(9, (-40, -118), (40, -118), (44, -72), (-44, -72)), Steel, 4.5f, 9);
        // The band reaches from -122 to -68, 4 units beyond the head on both sides; the gem at -95
        // is the centre of both.
        ink.Shape(Box(-13, -122, 26, 54, 5), Gold, 3.5f, 5);
        ink.Shape(Oval(0, -95, 8, 8), gem, 3, 3);
    }

    public static void Axe(Ink ink)
    {
        ink.Shape(Box(-5, -104, 10, 128, 4), Haft, 4, 3);
        ink.Shape(Path("M-4,-98 C-22,-112 -44,-116 -54,-112 C-46,-96 -46,-72 -56,-56 C-40,-52 -20,-58 -4,-70Z"), Steel, 4.5f, 6);
        ink.Shape(Path("M4,-96 C14,-104 26,-106 34,-104 C30,-92 30,-78 34,-66 C24,-64 12,-68 4,-74Z"), Steel, 4.5f, 5);
        // Both blades begin inside the haft, at x = -4 and 4, so this sleeve must come last to
        // cover their inner edges.
        ink.Shape(Box(-8, -102, 16, 36, 4), Gold, 3.5f, 3);
    }

    public static void Book(Ink ink, SKColor cover)
    {
        ink.Shape(Path("M-34,-30 L0,-22 L34,-30 L34,16 L0,24 L-34,16Z"), cover, 4, 4);
        // The pages end at x = 29 and the cover at 34, which leaves a rim of it visible.
        ink.Shape(Path("M-29,-32 C-16,-34 -6,-30 0,-24 C6,-30 16,-34 29,-32 L29,10 C16,8 6,12 0,18 C-6,12 -16,8 -29,10Z"), Paper, 3, 4);
        ink.Stroke(Path("M0,-22 L0,16 M-22,-22 L-8,-18 M-22,-12 L-8,-8 M-22,-2 L-8,2 M8,-18 L22,-22 M8,-8 L22,-12 M8,2 L22,-2"),
            Hex("c49a78"), 2.4f);
    }
}
