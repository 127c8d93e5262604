/*
 * Builds the mirror from stacked sketches: the frame at the back, then a white disc over the
 * glass, then five stars on the rim. They are children of one node and are exposed so that other
 * code can animate them; the properties hold nothing useful before Build has run. Frame draws in
 * unscaled units around the middle of the glass and applies Zoom once, while Build and AddStar
 * multiply their own sizes and positions by it.
 */
using Art;
using static Art.Ink;

namespace Game.Gacha;

/// <summary>The mirror through which new heroes arrive, in the size of the show. The node is the middle of its glass.</summary>
sealed class Mirror : Component
{
    /// <summary>The scale of the mirror, whose paths are defined for a glass of 256 by 328.</summary>
    const float Zoom = 1.9f;

    public Sketch Body { get; private set; } = null!;
    /// <summary>The stars on its rim, from left to right.</summary>
    public IReadOnlyList<Sketch> RimStars { get; private set; } = [];
    /// <summary>The light that fills the glass. Its opacity is the alpha of its node.</summary>
    public Sketch Light { get; private set; } = null!;

    protected override void Build()
    {
        Body = Node.Add("Frame").At(0, 0, 760 * Zoom, 700 * Zoom).AddSketch(new Frame());
        Body.Overflows = true;
        // Twice the radii of the pane in Glass, 128 and 164, so that the light covers it exactly.
        // Change both together.
        Light = Node.Add("Light").At(0, 0, 256 * Zoom, 328 * Zoom).AddSketch(new Disc(Look.White));
        Light.Node.Alpha = 0;
        RimStars = [.. Enumerable.Range(-2, 5).Select(AddStar)];
    }

    Sketch AddStar(int place)
    {
        // Places -2 to 2 give angles from -54 to 54 degrees. The middle star is larger and sits
        // further out, at 210 instead of 196.
        var (x, y) = OnCircle(float.DegreesToRadians(place * 27), (place == 0 ? 210 : 196) * Zoom);
        float size = (place == 0 ? 125 : 75) * Zoom;
        var star = Node.Add("Star").At(x, y, size, size).AddSketch();
        star.Node.Turn = -place * 27;
        star.Drawing = new Stars(1);
        return star;
    }

    sealed record Frame : Drawing
    {
        /// <summary>
        /// Only positive x is listed, because Pillar draws the flowers inside Mirrored.
        /// </summary>
        static readonly (float X, float Y, float Radius, string Color)[] Flowers =
            [(306, 244, 22, "c77df0"), (272, 254, 26, "ff9fc0"), (222, 292, 20, "ffd24a"), (188, 296, 23, "fff6ea")];

        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Ink(canvas);
            // Later parts cover earlier ones: the rim's lower edge, at about 207, overlaps the
            // upper step, which begins at 206.
            ink.At(width / 2, height / 2, () =>
            {
                ink.Glow(0, 0, 350, Hex("c9a0ff").WithAlpha(190), add: false);
                Steps(ink);
                ink.Mirrored(() => Pillar(ink));
                Glass(ink);
            }, Zoom);
        }

        static void Steps(Ink ink)
        {
            ink.Fill(Oval(0, 300, 376, 36), Hex("4a3588").WithAlpha(90));
            ink.Shape(Box(-330, 252, 660, 48, 16), Hex("cfc8e8"), 4.5f, 12, 4);
            // Ends at 256, so it overlaps the lower step by 4 and leaves no gap.
            ink.Shape(Box(-256, 206, 512, 50, 16), Hex("e4dff4"), 4.5f, 12, 4);
        }

        static void Pillar(Ink ink)
        {
            ink.Shape(Box(196, -70, 56, 282, 10), Hex("e9e4f8"), 4.5f, 12, 4);
            ink.Shape(Box(186, -84, 76, 30, 10), Hex("ffcf4a"), 4.5f, 6, 3);
            ink.Shape(Soft(8, (188, -84), (224, -176), (260, -84)), Hex("ffb92e"), 4.5f, 10, 4);
            ink.Shape(Oval(224, -184, 14, 14), Hex("fff0b8"), 4.5f, 4, 2);
            ink.Shape(Box(186, 186, 76, 30, 10), Hex("cfc8e8"), 4.5f, 6, 3);
            foreach (var (x, y, radius, color) in Flowers) ink.At(x, y, () => Things.Flower(ink, Hex(color), radius));
        }

        static void Glass(Ink ink)
        {
            ink.Wire(Oval(0, 0, 154, 190), Hex("e8962a"), 51, 60);
            // Narrower and shifted up and left, so more of the darker rim shows at the lower
            // right.
            ink.Stroke(Oval(-2, -3, 154, 190), Hex("ffc93c"), 40);
            ink.Stroke(Oval(-4, -6, 154, 190), Hex("fff0b8"), 8);
            var pane = Oval(0, 0, 128, 164);
            ink.Stroke(pane, Line, 9);
            ink.Fill(pane, Down(pane.Bounds, Hex("33339a"), Hex("8a5ae0"), Hex("f0a0e8")));
            // The clip is needed: the shine starts at x -140, beyond the pane's -128, and sparks
            // can land in corners outside the oval.
            ink.Inside(pane, () =>
            {
                ink.Glow(0, 30, 150, Look.White.WithAlpha(120), add: false);
                ink.Fill(Path("M-140,-60 C-110,-170 0,-190 80,-150 C0,-150 -80,-110 -110,10Z"), Look.White.WithAlpha(80));
                for (int i = 0; i < 9; i++)
                    ink.At(View.Chance(i, 5) * 220 - 110, View.Chance(i, 6) * 280 - 140, () => Fx.Spark(ink, Look.White, 5 + i % 3 * 3));
            });
        }
    }
}
