using SkiaSharp;
using static Art.Ink;

namespace Art;

/// <summary>Blocks of stone about a shining heart.</summary>
static class Golem
{
    public static Figure Build(SKColor stone, SKColor glow)
    {
        void Fist(Ink ink)
        {
            ink.Shape(Soft(7, (-14, -14), (14, -12), (16, 26), (-12, 28)), Dark(stone, .4f), 5, 6);
            ink.Shape(Soft(11, (-26, 24), (24, 20), (30, 62), (4, 72), (-28, 64)), stone, 5, 9);
            ink.Stroke(Path("M-8,64 L-7,48 M8,66 L8,48"), Line, 4);
        }
        return new Figure()
            .Add("body", null, 0, -40, 10, ink =>
            {
                var path = Soft(14, (-50, -74), (46, -78), (62, -30), (36, 10), (-38, 12), (-60, -26));
                ink.Shape(path, stone, 5, 12);
                ink.Glow(0, -30, 40, glow.WithAlpha(150));
                ink.Shape(Path("M0,-52 L16,-32 L0,-10 L-16,-32Z"), glow, 4, 6);
                ink.Stroke(Path("M-40,-50 l12,8 l-4,10 M34,-4 l-8,-10 l8,-8"), Dark(stone, 1.5f), 4);
            })
            .Add("legFar", "body", -24, 8, 7, ink => ink.Shape(Soft(8, (-18, -10), (16, -10), (20, 32), (-24, 32)), Dark(stone, .4f), 5, 7))
            .Add("leg", "body", 24, 8, 8, ink => ink.Shape(Soft(8, (-16, -10), (18, -10), (24, 32), (-20, 32)), Dark(stone, .4f), 5, 7))
            .Add("armFar", "body", -64, -56, 9, Fist)
            .Add("arm", "body", 66, -58, 14, Fist)
            .Add("head", "body", -4, -78, 12, ink =>
            {
                ink.Shape(Soft(12, (-38, -8), (-34, -52), (4, -62), (36, -48), (40, -6), (0, 8)), stone, 5, 9);
                ink.Shape(Soft(5, (-34, -50), (-14, -66), (20, -64), (37, -46), (4, -40)), Hex("7cc46a"), 4, 5);
                foreach (float x in new[] { -18f, 14f })
                {
                    ink.Shape(Soft(4, (x - 9, -30), (x + 9, -30), (x + 7, -18), (x - 7, -18)), glow, 4, 0, 0);
                    ink.Glow(x, -24, 20, glow.WithAlpha(160));
                }
                ink.Stroke(Path("M-14,-6 L12,-6"), Line, 5);
            });
    }
}
