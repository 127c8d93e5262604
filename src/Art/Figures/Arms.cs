/*
 * Draws one weapon or tool, chosen by name, as a stack of outlined shapes. Draw has one case per
 * kind, and in each case the order of the calls is the order of the layers: later shapes hide the
 * joints of earlier ones. The caller supplies the trim and gem colours, while steel and wood are
 * fixed. Negative y is up, so blades and heads have large negative coordinates.
 */
using SkiaSharp;
using static Art.Ink;

namespace Art;

/// <summary>Held things; the grip is (0, 0) and the business end points up.</summary>
public static class Arms
{
    static readonly SKColor Steel = Hex("d8e2f0"), Wood = Hex("a5683c");

    /// <summary>
    /// A kind without a case draws nothing and raises no error. Not every kind uses both colours:
    /// the bow and the lute ignore gem, and the book ignores trim.
    /// </summary>
    public static void Draw(Ink ink, string kind, SKColor trim, SKColor gem)
    {
        switch (kind)
        {
            case "sword":
                ink.Shape(Path("M-8,-16 L-9,-104 L0,-122 L9,-104 L8,-16Z"), Steel, 4, 5);
                ink.Stroke(Path("M0,-24 L0,-98"), Hex("9fb0cb"), 3.5f);
                ink.Shape(Path("M-24,-22 C-14,-14 14,-14 24,-22 C26,-12 18,-6 0,-6 C-18,-6 -26,-12 -24,-22Z"), trim, 4, 4);
                ink.Shape(Box(-4, -6, 8, 20, 3), Hex("6b3b4a"), 3.5f, 2);
                // The pommel spans y 10 to 24 and covers the end of the handle, which stops at 14.
                ink.Shape(Oval(0, 17, 7, 7), gem, 3.5f, 3);
                break;
            case "staff":
                ink.Shape(Box(-4.5f, -88, 9, 172, 4), Wood, 4, 3);
                ink.Shape(Path("M-24,-122 C-30,-98 -18,-84 0,-82 C18,-84 30,-98 24,-122 C18,-104 10,-98 0,-98 C-10,-98 -18,-104 -24,-122Z"), trim, 4,
                    5);
                ink.Shape(Oval(0, -116, 15, 15), gem, 4, 6);
                ink.Fill(Oval(-5, -122, 4, 4), SKColors.White.WithAlpha(230));
                break;
            case "spear":
                ink.Shape(Box(-4, -96, 8, 190, 4), Wood, 4, 3);
                ink.Shape(Path("M0,-142 C14,-122 14,-106 5,-94 L-5,-94 C-14,-106 -14,-122 0,-142Z"), Steel, 4, 5);
                // The collar hides the seam at y = -94, where the head overlaps the shaft by 2
                // units.
                ink.Shape(Path("M-7,-94 L7,-94 L9,-82 L-9,-82Z"), trim, 3.5f, 3);
                ink.Shape(Path("M-6,-82 C-20,-74 -20,-58 -14,-50 C-10,-60 -4,-66 0,-80Z"), gem, 3.5f, 3);
                break;
            case "bow":
                // The string comes first so that the wood covers its ends. It is bent to x = -22
                // at the grip, as if drawn.
                ink.Stroke(Path("M-3,-64 L-22,0 L-3,64"), Hex("fff3d6"), 2.5f);
                ink.Shape(Path("M-6,-68 C10,-54 20,-28 17,0 C20,28 10,54 -6,68 C2,48 8,26 6,0 C8,-26 2,-48 -6,-68Z"), Wood, 4, 4);
                ink.Shape(Box(4, -13, 15, 26, 5), trim, 3.5f, 3);
                break;
            case "hammer":
                ink.Shape(Box(-5, -84, 10, 108, 4), Wood, 4, 3);
                ink.Shape(Soft(9, (-40, -118), (40, -118), (44, -72), (-44, -72)), Steel, 4.5f, 9);
                // The band stands out 4 units above and below the head, and its middle, y = -95,
                // is where the gem sits.
                ink.Shape(Box(-13, -122, 26, 54, 5), trim, 3.5f, 5);
                ink.Shape(Oval(0, -95, 8, 8), gem, 3, 3);
                break;
            case "axe":
                ink.Shape(Box(-5, -104, 10, 128, 4), Wood, 4, 3);
                ink.Shape(Path("M-4,-98 C-22,-112 -44,-116 -54,-112 C-46,-96 -46,-72 -56,-56 C-40,-52 -20,-58 -4,-70Z"), Steel, 4.5f, 6);
                ink.Shape(Path("M4,-96 C14,-104 26,-106 34,-104 C30,-92 30,-78 34,-66 C24,-64 12,-68 4,-74Z"), Steel, 4.5f, 5);
                // The collar covers the roots of both blades, which start inside the shaft at x =
                // -4 and x = 4.
                ink.Shape(Box(-8, -102, 16, 36, 4), trim, 3.5f, 3);
                break;
            case "fan":
                // Seven leaves from -54 to 54 degrees, each over the one before. The lambda reads
                // the loop's shared i, so it has to run before the next step.
                for (int i = -3; i <= 3; i++)
                    ink.At(0, 0, () => ink.Shape(Path("M-4,4 L-13,-56 L13,-56 L4,4Z"), i % 2 == 0 ? trim : gem, 3.5f, 3), turn: i * 18);
                ink.Shape(Oval(0, 0, 6, 6), Hex("ffd75e"), 3.5f, 2);
                break;
            case "lute":
                ink.Shape(Path("M-5,-96 L5,-96 L6,-30 L-6,-30Z"), Dark(Wood), 4, 3);
                ink.Shape(Path("M-10,-112 L10,-112 L7,-92 L-7,-92Z"), trim, 3.5f, 3);
                ink.Shape(Path("M0,-40 C24,-34 32,-8 26,10 C18,30 -18,30 -26,10 C-32,-8 -24,-34 0,-40Z"), Hex("e09a52"), 4.5f, 7);
                ink.Fill(Oval(0, -4, 9, 9), Line);
                ink.Stroke(Path("M-3,-92 L-3,16 M3,-92 L3,16"), Hex("fff3d6"), 1.6f);
                break;
            case "book":
                ink.Shape(Path("M-34,-30 L0,-22 L34,-30 L34,16 L0,24 L-34,16Z"), gem, 4, 4);
                ink.Shape(Path("M-29,-32 C-16,-34 -6,-30 0,-24 C6,-30 16,-34 29,-32 L29,10 C16,8 6,12 0,18 C-6,12 -16,8 -29,10Z"),
                    Hex("fff6e0"), 3, 4);
                ink.Stroke(Path("M0,-22 L0,16 M-22,-22 L-8,-18 M-22,-12 L-8,-8 M-22,-2 L-8,2 M8,-18 L22,-22 M8,-8 L22,-12 M8,2 L22,-2"),
                    Hex("c49a78"), 2.4f);
                break;
        }
    }
}
