using SkiaSharp;
using static Art.Ink;

namespace Art;

/// <summary>A small sitting dragon.</summary>
static class Drake
{
    /// <param name="tailTip">Draws the end of the tail, upwards from (0, 0), in the colour of the wings.</param>
    public static Figure Build(SKColor color, SKColor belly, SKColor wing, SKColor horn, Action<Ink, SKColor> tailTip)
    {
        void Wing(Ink ink)
        {
            var path = Path("M0,0 C10,-40 34,-78 78,-96 C78,-78 84,-66 100,-58 C88,-50 86,-36 92,-22 C76,-24 66,-16 64,-2 C50,-10 36,-6 28,8 " +
                "C18,12 4,12 0,0Z");
            ink.Shape(path, wing, 5, 8);
            ink.Inside(path,
                () => ink.Stroke(Path("M4,2 C20,-34 44,-66 78,-96 M8,4 C36,-16 62,-36 100,-58 M10,6 C38,-4 60,-12 92,-22"), Dark(color), 5));
        }
        void Arm(Ink ink)
        {
            ink.Shape(Path("M-9,-8 C0,-14 12,-10 13,0 C14,14 8,26 2,34 C-8,40 -20,34 -18,24 C-14,14 -14,4 -9,-8Z"), color, 4.5f, 5);
            ink.Shape(Path("M-18,26 l-6,8 l9,-2Z M-9,31 l-2,9 l7,-7Z"), horn, 2.5f, 1, 0);
        }
        void Leg(Ink ink)
        {
            ink.Shape(Path("M-20,-22 C-2,-34 24,-26 26,-4 C28,12 22,22 16,26 L-34,26 C-42,24 -40,12 -28,10 C-24,2 -26,-12 -20,-22Z"), color, 5, 7);
            ink.Shape(Path("M-37,25 l-7,-3 l5,-7Z M-26,26 l-6,-4 l6,-6Z M-14,26 l-6,-4 l6,-6Z"), horn, 2.5f, 1, 0);
        }
        return new Figure()
            .Add("body", null, 6, -48, 10, ink =>
            {
                var trunk = Path("M-36,14 C-48,-20 -40,-60 -14,-78 C16,-84 44,-54 50,-14 C54,16 42,40 10,42 C-16,42 -30,34 -36,14Z");
                var front = Path("M-38,12 C-46,-18 -38,-56 -18,-70 C-4,-56 6,-30 4,-4 C4,20 -4,36 -14,37 C-26,34 -34,26 -38,12Z");
                var plates = Path("M-50,-44 C-30,-38 -10,-40 8,-46 M-50,-26 C-30,-20 -10,-20 12,-26 M-50,-8 C-30,0 -10,0 12,-6 " +
                    "M-50,10 C-30,18 -10,18 12,12 M-40,26 C-30,30 -10,30 8,26");
                ink.Shape(trunk, color, 5, 10);
                ink.Inside(trunk, () =>
                {
                    ink.Shape(front, belly, 3, 5);
                    ink.Inside(front, () => ink.Stroke(plates, Dark(belly), 3.5f));
                });
            })
            .Add("tail", "body", 38, 22, 6, ink =>
            {
                ink.Shape(Path("M-12,-22 C22,-12 50,-16 62,-42 C74,-36 80,-16 70,2 C54,26 10,32 -18,18Z"), color, 5, 8);
                ink.At(68, -32, () => tailTip(ink, wing));
            })
            .Add("legFar", "body", -14, 24, 8, Leg, 0.92f)
            .Add("leg", "body", 18, 22, 14, Leg)
            .Add("wingFar", "body", -2, -56, 4, Wing, 0.9f)
            .Add("wing", "body", 26, -46, 12, Wing)
            .Add("armFar", "body", -34, -36, 9, Arm, 0.95f)
            .Add("arm", "body", 0, -34, 15, Arm)
            .Add("head", "body", -12, -72, 20, ink =>
            {
                ink.Shape(Path("M14,-70 C22,-96 44,-112 66,-110 C60,-92 52,-74 40,-58Z"), horn, 4.5f, 6);
                ink.Shape(Path("M-34,-80 C-34,-104 -20,-122 -2,-128 C0,-108 -4,-92 -12,-76Z"), horn, 4.5f, 6);
                ink.Shape(Path("M40,-40 C62,-48 76,-44 86,-34 C76,-16 58,-8 42,-14Z"), wing, 4.5f, 5);
                var skull = Path("M-52,-62 C-36,-92 16,-96 40,-66 C60,-38 54,0 24,14 C4,24 -20,22 -44,18 C-74,20 -94,8 -96,-10 " +
                    "C-96,-28 -78,-36 -62,-38 C-60,-46 -58,-54 -52,-62Z");
                ink.Shape(skull, color, 5, 10);
                ink.Inside(skull, () =>
                {
                    ink.Fill(Path("M-100,2 C-70,14 -30,10 -6,2 C0,14 -6,26 -20,30 L-100,30Z"), belly);
                    ink.Glow(12, -8, 18, Hex("ff7a8c").WithAlpha(120), add: false);
                });
                ink.Stroke(Path("M-92,0 C-70,12 -34,10 -10,-4"), Line, 4.5f);
                ink.Shape(Path("M-68,7 l5,11 l7,-10Z M-38,7 l6,10 l6,-13Z"), Hex("fffaf0"), 2.5f, 1, 0);
                ink.Fill(Oval(-84, -18, 3.6f, 3), Line);
                ink.Fill(Oval(-68, -22, 3.6f, 3), Line);
            })
            .AddFaces("head", 0, 0, 21, (ink, isHurt) => MonsterFace.DrawEyes(ink, isHurt, (-40, -44, 11), (2, -42, 14), Hex("e0872a"), 5.5f));
    }

    public static void Fin(Ink ink, SKColor color) =>
        ink.Shape(Path("M-2,2 C-22,-2 -30,-18 -24,-30 C-14,-26 -8,-32 4,-56 C14,-32 22,-26 34,-26 C36,-10 20,2 -2,2Z"), color, 4.5f, 6);

    public static void Flame(Ink ink, SKColor color)
    {
        ink.Glow(2, -24, 48, color.WithAlpha(150), add: false);
        ink.At(2, -28, () => Things.Flame(ink, color), .86f);
    }

    public static void Icicles(Ink ink, SKColor color)
    {
        foreach (var (x, height, turn) in new[] { (-10f, 38f, -34f), (13, 40, 32), (1, 56, 0) })
            ink.At(x, 6, () => Things.Crystal(ink, Light(color, .7f), 11, height), turn: turn);
    }
}
