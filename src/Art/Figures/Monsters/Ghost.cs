using SkiaSharp;
using static Art.Ink;

namespace Art;

/// <summary>A floating sheet with something in its hand.</summary>
static class Ghost
{
    /// <param name="glow">The colour of the eyes and of the light in the hand.</param>
    /// <param name="held">Draws the thing in the hand, which is at (0, 0).</param>
    public static Figure Build(SKColor cloth, SKColor glow, Action<Ink, SKColor> held, Action<Ink>? hat = null, bool isAsleep = false) => new Figure()
        .Add("body", null, 0, -30, 10, ink =>
        {
            var path = Path("M-56,2 C-68,-46 -56,-112 2,-116 C58,-112 66,-50 58,-8 C58,10 72,20 90,12 C84,38 54,44 38,26 C30,38 14,38 6,24 " +
                "C-4,38 -22,36 -28,22 C-40,32 -56,22 -56,2Z");
            ink.Shape(path, cloth, 4.6f, 12);
            ink.Inside(path, () =>
            {
                ink.Glow(-6, -52, 62, SKColors.White.WithAlpha(120), add: false);
                ink.Stroke(Path("M-28,24 Q-30,8 -26,-4 M6,26 Q4,10 6,0 M38,28 Q34,14 34,4"), Dark(cloth, 1.1f), 3.4f);
                ink.Fill(Path("M-44,-54 C-42,-84 -28,-100 -8,-104 C-24,-92 -32,-76 -34,-52 C-36,-46 -44,-46 -44,-54Z"), SKColors.White.WithAlpha(170));
            });
        })
        .AddFaces("body", 0, 0, 11, (ink, isHurt) => DrawFace(ink, glow, isAsleep, isHurt))
        .Add("hat", "body", 0, 0, 12, hat)
        .Add("armFar", "body", -50, -34, 8, ink => Arm(ink, cloth))
        .Add("arm", "body", 50, -34, 9, ink => ink.At(0, 0, () => Arm(ink, cloth), flip: true))
        .Add("held", "arm", 32, 8, 12, ink => held(ink, glow));

    static void Arm(Ink ink, SKColor cloth) => ink.Shape(Path("M10,-14 C-10,-22 -38,-14 -42,4 C-42,18 -26,20 -16,12 C-6,16 6,14 12,6Z"), cloth, 4.4f, 5);

    public static void Lantern(Ink ink, SKColor light)
    {
        ink.Stroke(Path("M-11,16 C-11,-4 11,-4 11,16"), Line, 4.4f);
        ink.Shape(Soft(3, (-15, 16), (15, 16), (19, 48), (-19, 48)), Hex("6a5a7a"), 4, 3);
        ink.Fill(Soft(2, (-9, 22), (9, 22), (12, 42), (-12, 42)), Hex("fff6c8"));
        ink.Glow(0, 32, 40, light.WithAlpha(150), add: false);
        ink.Fill(Oval(0, 33, 5, 7), SKColors.White);
    }

    public static void TeaCup(Ink ink, SKColor tea)
    {
        ink.Stroke(Path("M-6,-48 q-7,-8 0,-15 q6,-7 0,-14 M8,-48 q-6,-8 1,-15"), SKColors.White.WithAlpha(220), 4);
        ink.Wire(Oval(22, -26, 7, 8), Hex("fffaf4"), 4, 11);
        ink.Shape(Path("M-20,-40 L22,-40 C22,-16 14,-8 1,-8 C-12,-8 -20,-16 -20,-40Z"), Hex("fffaf4"), 4, 5);
        ink.Fill(Path("M-18,-31 h38 v6 h-37Z"), tea);
        ink.Shape(Soft(3, (-26, -8), (28, -8), (20, -1), (-18, -1)), Hex("fffaf4"), 3.4f, 2);
    }

    public static void Candle(Ink ink, SKColor light)
    {
        ink.Glow(0, -54, 40, light.WithAlpha(200), add: false);
        ink.At(0, -54, () => Things.Flame(ink, Hex("ff9a4a")), .4f);
        ink.Shape(Box(-7, -38, 14, 32, 3), Hex("fff3e0"), 3.6f, 3);
        ink.Shape(Soft(3, (-22, -10), (22, -10), (15, 0), (-15, 0)), Things.Gold, 3.6f, 3);
    }

    /// <summary>Draws a nightcap whose tip hangs down on the side of the empty hand.</summary>
    public static void Nightcap(Ink ink) => ink.At(2, 0, () =>
    {
        ink.Shape(Path("M-44,-86 C-42,-128 8,-150 54,-128 C74,-118 84,-100 80,-76 C66,-92 54,-96 42,-94 Q0,-106 -44,-86Z"), Hex("f0a0c8"), 4.4f, 7);
        ink.Stroke(Path("M-16,-126 Q-4,-112 -2,-98 M16,-136 Q32,-120 36,-94"), Hex("fff0f8"), 5);
        ink.Shape(Soft(7, (-52, -86), (0, -102), (50, -86), (52, -72), (0, -86), (-50, -72)), Hex("fffaf4"), 4, 4);
        ink.Shape(Oval(80, -70, 11, 11), Hex("fffaf4"), 4, 4);
    }, flip: true);

    static void DrawFace(Ink ink, SKColor glow, bool isAsleep, bool isHurt)
    {
        foreach (float x in new[] { -44f, 28f }) ink.Glow(x, -40, 15, Hex("ff7f9a").WithAlpha(170), add: false);
        if (isHurt) MonsterFace.DrawShut(ink, (-28, -60, 12), (14, -60, 12));
        else if (isAsleep) ink.Stroke(Path("M-40,-58 q12,10 24,0 M4,-58 q12,10 24,0"), Line, 6);
        else
            foreach (float x in new[] { -28f, 14f })
            {
                ink.Fill(Oval(x, -60, 12, 16), Line);
                ink.Fill(Oval(x, -54, 8, 8), glow.WithAlpha(210));
                ink.Fill(Oval(x - 4, -67, 4.4f, 5), SKColors.White);
                ink.Fill(Oval(x + 4, -53, 2, 2.4f), SKColors.White);
            }
        var mouth = Path("M-17,-36 Q-7,-32 3,-36 C3,-20 -17,-20 -17,-36Z");
        ink.Fill(mouth, Line);
        ink.Inside(mouth, () => ink.Fill(Oval(-7, -24, 7, 5), Hex("ff8f98")));
    }
}
