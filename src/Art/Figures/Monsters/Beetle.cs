using SkiaSharp;
using static Art.Ink;

namespace Art;

/// <summary>A horned beetle whose wing cases look like its food.</summary>
static class Beetle
{
    public static Figure Build(SKColor shell, SKColor horn, SKColor legs, Action<Ink, SKColor> pattern) => new Figure()
        .Add("body", null, 10, -34, 10, ink =>
        {
            var path = Path("M-52,12 C-64,-40 -22,-88 28,-86 C76,-82 98,-34 86,10 C62,26 -30,28 -52,12Z");
            ink.Shape(path, shell, 4.6f, 13);
            ink.Inside(path, () =>
            {
                pattern(ink, shell);
                ink.Stroke(Path("M0,-78 C46,-84 80,-48 92,8"), Line, 3.6f);
                ink.Fill(Path("M-34,-30 C-26,-56 -8,-70 12,-74 C0,-62 -18,-50 -22,-28Z"), SKColors.White.WithAlpha(170));
            });
            // The plate behind the head.
            ink.Shape(Path("M-50,14 C-66,-34 -38,-78 2,-84 C14,-56 4,-12 -14,20 Q-34,22 -50,14Z"), Dark(shell, .45f), 4.4f, 8);
            ink.Fill(Path("M-44,-26 C-38,-50 -24,-64 -8,-70 C-16,-56 -30,-44 -34,-24Z"), SKColors.White.WithAlpha(110));
        })
        .Add("legFar", "body", -26, 10, 6, ink => Leg(ink, legs))
        .Add("leg", "body", 14, 14, 12, ink => Leg(ink, legs))
        .Add("legBack", "body", 60, 12, 11, ink => Leg(ink, legs))
        .Add("head", "body", -48, -10, 14, ink =>
        {
            Things.Cord(ink, "M-6,-30 C-30,-42 -46,-58 -48,-84 C-58,-86 -68,-94 -70,-108 M-48,-84 C-38,-88 -32,-98 -34,-112", horn, 11, 9);
            ink.Shape(Path("M-42,2 C-46,-28 -16,-42 12,-36 C34,-30 36,8 20,22 C-2,32 -38,26 -42,2Z"), Dark(shell, .25f), 4.6f, 7);
        })
        .AddFaces("head", 0, 0, 15, (ink, isHurt) =>
        {
            MonsterFace.DrawEyes(ink, isHurt, (-21, -5, 12), (9, -6, 12.5f), Hex("ff9a3c"), 4);
            ink.Stroke(Path("M-18,15 Q-8,20 2,14"), Line, 3.6f);
        });

    /// <summary>Draws the veins of a leaf.</summary>
    public static void Veins(Ink ink, SKColor shell) =>
        ink.Stroke(Path("M-10,-18 Q40,-20 86,14 M14,-18 L40,-58 M34,-15 L66,-42 M26,-17 L26,14 M50,-10 L46,18"), Light(shell, 1.3f), 4);

    public static void Rivets(Ink ink, SKColor shell)
    {
        ink.Stroke(Path("M0,-28 Q46,-34 88,-14"), Dark(shell, 1.3f), 4);
        foreach (var (x, y) in new[] { (20f, -58f), (44, -54), (20, -10), (46, -12), (70, -4) }) ink.Shape(Oval(x, y, 5, 5), Things.Steel, 2, 2, 0);
    }

    public static void Facets(Ink ink, SKColor shell)
    {
        ink.Fill(Poly((0, -78), (46, -68), (20, -34)), Light(shell, 1.2f));
        ink.Fill(Poly((46, -68), (78, -36), (56, -12), (20, -34)), Light(shell, .5f));
        ink.Fill(Poly((20, -34), (56, -12), (44, 26), (0, 26)), Dark(shell, .7f));
        ink.Stroke(Path("M46,-68 L20,-34 L56,-12 L44,26 M20,-34 L-4,4 M78,-36 L56,-12 L90,8"), Dark(shell, 1.2f), 2.6f);
    }

    static void Leg(Ink ink, SKColor color) => ink.Wire(Path("M0,-4 L-8,10 L0,26 L-14,30"), color, 6.5f, 14.5f);
}
