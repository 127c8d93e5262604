using SkiaSharp;
using static Art.Ink;

namespace Art;

/// <summary>It hovers.</summary>
static class Bat
{
    public static Figure Build(SKColor fur, SKColor wing) =>
        new Figure()
            .Add("body", null, 0, -70, 10, ink =>
            {
                ink.Shape(Path("M-36,-36 C-44,-62 -44,-76 -38,-88 C-24,-80 -12,-68 -6,-54 C2,-56 8,-56 14,-54 C20,-70 32,-82 46,-88 " +
                    "C50,-74 48,-56 40,-34 C52,-8 38,24 2,26 C-34,24 -48,-8 -36,-36Z"), fur, 5, 9);
                MonsterEye.Draw(ink, -18, -14, 13, Hex("e8b02a"), -2, 4);
                MonsterEye.Draw(ink, 18, -14, 13, Hex("e8b02a"), -2, -4);
                ink.Stroke(Path("M-10,8 C-2,14 6,14 14,8"), Line, 4.5f);
                ink.Shape(Path("M-8,9 l4,9 l4,-7Z M6,11 l4,7 l3,-9Z"), Hex("fffaf0"), 2, 1, 0);
            })
            .Add("wingL", "body", -36, -10, 6, ink => BatWing(ink, wing, flip: true))
            .Add("wingR", "body", 38, -10, 6, ink => BatWing(ink, wing, flip: false));

    static void BatWing(Ink ink, SKColor color, bool flip)
    {
        var wing = Path("M-6,-4 C20,-44 56,-56 96,-44 C84,-30 84,-14 90,4 C76,-4 62,0 56,14 C44,4 30,8 24,22 C12,18 0,14 -6,-4Z");
        ink.At(0, 0, () => ink.Shape(wing, color, 5, 7), flip: flip);
    }
}
