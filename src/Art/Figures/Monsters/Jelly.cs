/*
 * Builds a jelly as a jointed figure with a body, a sprout behind it and two faces on it. The
 * sprout calls the topping that Monsters chose, one of Cherry, Blossom and Grapes, at the tip of
 * its stalk. MonsterClips moves the body and the sprout by these names.
 */
using SkiaSharp;
using static Art.Ink;

namespace Art;

/// <summary>A dome of jelly with fruit inside, and more fruit on a stalk.</summary>
static class Jelly
{
    /// <param name="topping">Draws the fruit on the stalk, hanging from (0, 0).</param>
    public static Figure Build(SKColor color, SKColor leaf, SKColor fruit, Action<Ink, SKColor> topping) => new Figure()
        .Add("body", null, 0, 0, 10, ink =>
        {
            var path = Path("M-78,0 C-98,-6 -90,-34 -78,-56 C-66,-84 -44,-92 0,-92 C44,-92 66,-84 78,-56 C90,-34 98,-6 78,0 C66,6 58,-6 44,0 " +
                "C30,7 18,-5 2,1 C-14,7 -28,-5 -42,1 C-56,7 -66,-4 -78,0Z");
            ink.Shape(path, color, 5, 12);
            // The clip keeps the glow and the shine within the dome. The glow comes first, since
            // it would otherwise veil the fruit.
            ink.Inside(path, () =>
            {
                ink.Glow(0, -16, 74, Light(color, 1.5f).WithAlpha(170), add: false);
                foreach (var (x, y, radius) in new[] { (48f, -52f, 11f), (62f, -30f, 8f), (-62f, -24f, 8f) })
                {
                    ink.Fill(Oval(x, y, radius, radius), Mix(fruit, color, .25f));
                    // The shine sits up and to the left by .3 of the radius: for radius 11 that is
                    // 3.3 units.
                    ink.Fill(Oval(x - radius * .3f, y - radius * .3f, radius * .35f, radius * .35f), SKColors.White.WithAlpha(180));
                }
                ink.Fill(Path("M-66,-48 C-58,-72 -42,-80 -14,-82 C-26,-74 -48,-70 -56,-46 C-58,-40 -68,-40 -66,-48Z"), SKColors.White.WithAlpha(190));
            });
        })
        .Add("sprout", "body", 4, -90, 9, ink =>
        {
            // The stalk starts 8 below its joint, at y -82 in the body. The dome's top is at -92
            // and has the higher order, so it hides the stalk's foot.
            ink.Wire(Path("M0,8 C0,-4 2,-10 6,-20"), leaf, 6, 13);
            ink.Shape(Path("M6,-18 C-6,-40 -30,-42 -42,-32 C-34,-14 -12,-8 6,-18Z"), leaf, 4.5f, 5);
            ink.At(8, -22, () => topping(ink, fruit));
        })
        .AddFaces("body", -12, -40, 11, (ink, isHurt) =>
        {
            ink.Glow(-42, 14, 14, Hex("ff6f8c").WithAlpha(150), add: false);
            ink.Glow(42, 14, 14, Hex("ff6f8c").WithAlpha(150), add: false);
            MonsterFace.DrawEyes(ink, isHurt, (-26, 0, 10), (26, 0, 10), Hex("5a2f4a"));
            ink.Stroke(Path("M-12,12 C-11,20 -2,20 0,12 C2,20 11,20 12,12"), Line, 4.5f);
        });

    public static void Cherry(Ink ink, SKColor color)
    {
        ink.Shape(Oval(9, -6, 14, 14), color, 4.5f, 5);
        ink.Fill(Oval(4, -11, 4, 3.4f), SKColors.White.WithAlpha(210));
    }

    public static void Blossom(Ink ink, SKColor color) => ink.At(9, -8, () => Things.Flower(ink, Light(color, 1.3f), 21));

    public static void Grapes(Ink ink, SKColor color)
    {
        // Neighbours overlap, as (2, -20) and (20, -22) are about 18 apart with radii of 9.5. Each
        // shine is drawn with its grape, so that later grapes cover it properly.
        foreach (var (x, y) in new[] { (2f, -20f), (20, -22), (32, -10), (12, -6), (23, 4) })
        {
            ink.Shape(Oval(x, y, 9.5f, 9.5f), color, 4, 4);
            ink.Fill(Oval(x - 3, y - 4, 2.6f, 2.2f), SKColors.White.WithAlpha(210));
        }
    }
}
