using SkiaSharp;
using static Art.Ink;

namespace Art;

/// <summary>It frowns under a cap like a nightcap.</summary>
static class Mushroom
{
    public static Figure Build(SKColor cap, SKColor spot, SKColor stem)
    {
        void Foot(Ink ink) => ink.Shape(Path("M-18,0 C-18,-16 16,-16 18,0 C18,10 -20,10 -18,0Z"), Dark(stem, .7f), 4.5f, 4);
        void Arm(Ink ink) => ink.Shape(Path("M-8,-6 C2,-12 12,-4 10,8 C10,22 2,32 -8,30 C-18,26 -14,10 -8,-6Z"), stem, 4.5f, 4);
        return new Figure()
            .Add("body", null, 0, -10, 10,
                ink => ink.Shape(Path("M-42,-70 C-52,-30 -52,-8 -40,4 C-20,12 22,12 40,4 C52,-8 50,-30 42,-70Z"), stem, 5, 9))
            .Add("footFar", "body", -22, 4, 8, Foot)
            .Add("foot", "body", 20, 5, 9, Foot)
            .Add("armFar", "body", -44, -40, 9, Arm)
            .Add("arm", "body", 44, -42, 12, Arm)
            .Add("face", "body", -8, -34, 11, ink =>
            {
                MonsterEye.Draw(ink, -18, 0, 10, Hex("5a3a2a"), -2, 5);
                MonsterEye.Draw(ink, 18, 0, 11, Hex("5a3a2a"), -2, -5);
                ink.Shape(Path("M-12,20 C-4,13 8,13 14,20 L10,25 L5,20 L0,25 L-5,20 L-9,25Z"), Hex("fffaf0"), 3.5f, 1, 0);
            })
            .Add("cap", "body", 0, -62, 14, ink =>
            {
                var path = Path("M-84,10 C-96,-2 -74,-24 -62,-46 C-46,-80 -24,-118 22,-122 C36,-122 40,-108 32,-100 C40,-84 52,-64 64,-44 " +
                    "C76,-24 96,-4 84,10 C72,22 58,6 44,12 C30,20 18,6 2,12 C-14,20 -28,6 -42,12 C-58,18 -72,22 -84,10Z");
                ink.Shape(path, cap, 5, 12);
                ink.Inside(path, () =>
                {
                    ink.Stroke(Path("M-100,-14 C-50,4 50,4 100,-16"), spot, 9);
                    var moon = Path("M4,-14 C-8,-13 -14,-5 -13,4 C-11,13 -2,17 6,14 C12,12 14,9 15,6 C6,8 0,4 -2,-3 C-3,-8 0,-12 4,-14Z");
                    foreach (var (x, y, scale) in new[] { (-36f, -36f, .8f), (8, -60, 1), (40, -30, .7f) })
                        ink.At(x, y, () => ink.Shape(moon, spot, 3, 2), scale);
                    ink.Fill(Path("M-46,-52 C-30,-86 -12,-104 8,-112 C-6,-96 -26,-76 -36,-48Z"), SKColors.White.WithAlpha(110));
                });
            });
    }
}
