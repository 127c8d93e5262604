using SkiaSharp;
using static Art.Ink;

namespace Art;

/// <summary>A sheet with a lantern.</summary>
static class Ghost
{
    public static Figure Build(SKColor cloth, SKColor flame) => new Figure()
        .Add("body", null, 0, -24, 10, ink =>
        {
            var path = Path("M-54,4 C-66,-40 -58,-112 0,-118 C58,-112 64,-46 58,0 C60,14 74,22 84,20 C72,38 48,36 38,24 C30,36 12,36 6,22 " +
                "C-4,36 -22,34 -28,20 C-38,30 -56,24 -54,4Z");
            ink.Shape(path, cloth, 5, 12);
            ink.Inside(path, () => ink.Glow(-6, -50, 60, SKColors.White.WithAlpha(120), add: false));
            foreach (float x in new[] { -28f, 14f })
            {
                ink.Fill(Path($"M{x - 12},-66 C{x - 10},-82 {x + 12},-82 {x + 12},-64 C{x + 10},-46 {x - 10},-48 {x - 12},-66Z"), Line);
                ink.Fill(Oval(x - 3, -69, 4.5f, 5.5f), flame);
            }
            ink.Fill(Path("M-18,-38 C-10,-42 0,-42 6,-38 C6,-26 -2,-22 -6,-22 C-12,-22 -18,-28 -18,-38Z"), Line);
        })
        .Add("armFar", "body", -50, -40, 9,
            ink => ink.Shape(Path("M8,-10 C-14,-16 -34,-8 -36,6 C-34,16 -20,16 -12,10 C-4,14 6,12 10,6Z"), cloth, 4.5f, 5))
        .Add("arm", "body", 50, -42, 12, ink =>
        {
            ink.Stroke(Path("M30,6 L30,20"), Line, 5);
            ink.Shape(Path("M14,20 L46,20 L42,52 L18,52Z"), Hex("6a5a7a"), 4.5f, 3);
            ink.Fill(Path("M20,25 L40,25 L37,47 L23,47Z"), Hex("fff3b8"));
            ink.Glow(30, 37, 34, flame.WithAlpha(200));
            ink.Shape(Path("M-8,-10 C14,-16 34,-8 38,4 C36,14 22,14 12,8 C4,12 -6,10 -10,6Z"), cloth, 4.5f, 5);
        });
}
