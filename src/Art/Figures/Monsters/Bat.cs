using SkiaSharp;
using static Art.Ink;

namespace Art;

/// <summary>A bat that hovers on wide wings, with an accessory for its time of day.</summary>
static class Bat
{
    public static Figure Build(SKColor fur, SKColor wing, Action<Ink>? worn = null) => new Figure()
        .Add("body", null, 0, -70, 10, ink =>
        {
            foreach (float x in new[] { -14f, 16f }) ink.Shape(Path($"M{x - 8},18 L{x - 6},36 L{x},30 L{x + 6},36 L{x + 8},18Z"), Dark(fur, .8f), 4, 3);
            var path = Path("M-38,-34 C-48,-62 -48,-84 -42,-98 C-24,-88 -12,-72 -6,-56 C2,-58 8,-58 14,-56 C20,-74 34,-90 50,-98 " +
                "C54,-80 52,-58 42,-32 C56,-6 40,28 2,30 C-36,28 -52,-6 -38,-34Z");
            ink.Shape(path, fur, 4.6f, 9);
            var insideEars = Path("M-36,-52 C-40,-66 -40,-76 -37,-84 C-28,-76 -22,-68 -18,-58Z M40,-52 C46,-64 46,-76 44,-84 C34,-76 28,-68 24,-58Z");
            ink.Fill(insideEars, Mix(wing, Hex("ffd0d8"), .4f));
            ink.Inside(path, () => ink.Fill(Path("M-26,34 L-24,16 L-14,22 L-8,14 L2,22 L12,14 L18,22 L28,16 L30,34Z"), Light(fur, 1.2f)));
        })
        .AddFaces("body", 0, 0, 11, (ink, isHurt) =>
        {
            MonsterFace.DrawEyes(ink, isHurt, (-19, -15, 14), (19, -15, 14), Hex("e8b02a"), 4);
            ink.Fill(Path("M-6,0 L4,0 L-1,5Z"), Line);
            ink.Stroke(Path("M-14,8 Q-7,14 -1,8 Q6,14 13,8"), Line, 4);
            ink.Shape(Path("M-11,10 l3,8 l4,-7Z M4,11 l4,7 l3,-8Z"), Hex("fffaf0"), 2, 1, 0);
        })
        .Add("worn", "body", 0, 0, 12, worn)
        .Add("wingL", "body", -36, -10, 6, ink => ink.At(0, 0, () => Wing(ink, fur, wing), flip: true))
        .Add("wingR", "body", 38, -10, 6, ink => Wing(ink, fur, wing));

    /// <summary>Draws the lamp of a miner.</summary>
    public static void Lamp(Ink ink)
    {
        ink.Wire(Path("M-40,-40 Q2,-56 43,-40"), Hex("8a5636"), 7, 14);
        ink.Shape(Oval(1, -50, 13, 13), Things.Steel, 4, 4);
        ink.Fill(Oval(1, -50, 8, 8), Hex("fff6c0"));
        ink.Glow(1, -50, 34, Hex("fff0a0").WithAlpha(190), add: false);
    }

    /// <summary>Draws sunglasses for a bat that flies by day.</summary>
    public static void Sunglasses(Ink ink)
    {
        ink.Stroke(Path("M-40,-24 L42,-24"), Line, 6);
        foreach (float x in new[] { -19f, 20f })
        {
            var glass = Soft(7, (x - 18, -27), (x + 18, -27), (x + 14, 0), (x - 13, 0));
            ink.Shape(glass, Hex("4a3a6a"), 4, 0, 0);
            ink.Inside(glass, () => ink.Fill(Poly((x - 14, -2), (x - 2, -30), (x + 6, -30), (x - 6, -2)), SKColors.White.WithAlpha(130)));
        }
    }

    static void Wing(Ink ink, SKColor fur, SKColor color)
    {
        var wing = Path("M-6,-4 C16,-50 54,-66 100,-52 C88,-34 90,-16 98,4 C82,-6 68,0 62,16 C48,6 32,10 26,26 C12,20 0,14 -6,-4Z");
        ink.Shape(wing, color, 4.6f, 7);
        ink.Inside(wing, () => ink.Stroke(Path("M0,0 C30,-36 62,-50 100,-52 M4,2 C34,-18 66,-20 98,4 M4,4 C28,-4 48,0 62,16"), Dark(color, 1.1f), 4));
        ink.Wire(Path("M-4,-6 C18,-42 56,-62 98,-53"), fur, 4, 11);
    }
}
