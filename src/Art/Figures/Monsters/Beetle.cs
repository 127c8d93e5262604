using SkiaSharp;
using static Art.Ink;

namespace Art;

/// <summary>A horned beetle.</summary>
static class Beetle
{
    public static Figure Build(SKColor shell, SKColor horn, SKColor legs)
    {
        void Leg(Ink ink)
        {
            ink.Wire(Path("M0,0 L-10,16 L-2,30 L-14,32"), legs, 7, 15);
        }
        return new Figure()
            .Add("body", null, 10, -32, 10, ink =>
            {
                var path = Path("M-50,10 C-60,-40 -20,-84 26,-82 C72,-78 92,-34 82,8 C60,22 -30,24 -50,10Z");
                ink.Shape(path, shell, 5, 13);
                ink.Inside(path, () =>
                {
                    ink.Stroke(Path("M20,-86 C-6,-50 -10,-20 -6,24"), Line, 5);
                    ink.Stroke(Path("M40,-84 C70,-56 80,-20 78,16"), Dark(shell, 1.2f), 5);
                    foreach (var (x, y, radius) in new[] { (36f, -44f, 11f), (52f, -14f, 9f), (16f, -10f, 8f) })
                        ink.Fill(Oval(x, y, radius, radius), Light(shell, 1.2f).WithAlpha(170));
                    ink.Fill(Path("M-34,-30 C-26,-56 -8,-70 12,-74 C0,-62 -18,-50 -22,-28Z"), SKColors.White.WithAlpha(150));
                });
            })
            .Add("legFar", "body", -34, 8, 6, Leg)
            .Add("leg", "body", 6, 12, 12, Leg)
            .Add("legBack", "body", 58, 10, 11, Leg)
            .Add("head", "body", -52, -12, 14, ink =>
            {
                ink.Shape(Path("M-14,-22 C-30,-44 -34,-74 -16,-96 C-14,-84 -6,-80 4,-84 C-2,-66 2,-44 14,-28Z"), horn, 5, 7);
                ink.Shape(Path("M-34,2 C-38,-26 -12,-38 12,-32 C30,-26 32,8 18,20 C-2,28 -30,24 -34,2Z"), Dark(shell, .5f), 5, 7);
                MonsterEye.Draw(ink, -16, -4, 10, Hex("ff9a3c"), -2, 4);
                MonsterEye.Draw(ink, 9, -5, 10, Hex("ff9a3c"), -2, -4);
            });
    }
}
