/*
 * Paints fifteen named landscapes, looked up in All and run with a View. Each painter works from
 * back to front: sky first, then sun, clouds, ridges and rows of trees as the place has them, then
 * mostly ground and foreground, so a later call covers an earlier one and the order of lines is
 * the depth of the picture. x is 0 in the middle and runs from -view.Half to view.Half, and y
 * grows downwards to view.Deep. Row and Scatter hand a running number to their callbacks, which
 * use it with View.Chance or a remainder to vary size, colour and kind. The class keeps no state
 * between calls; shared detail sits in Lawn and Flower.
 */
using SkiaSharp;
using static Art.Ink;

namespace Art;

/// <summary>The landscapes around the garden, by day.</summary>
static class Landscapes
{
    /// <summary>
    /// The painters are private, so a landscape can be reached only through its key here, and a new
    /// method needs an entry. Keys are compared exactly, with case. Because the entries are written
    /// with indexers, a key given twice silently keeps the later painter instead of throwing. Homes
    /// uses five of these names for its own places.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Action<View>> All = new Dictionary<string, Action<View>>
    {
        ["gate"] = Gate, ["meadow"] = Meadow, ["woods"] = Woods, ["dunes"] = Dunes, ["lake"] = Lake, ["castle"] = Castle,
        ["fog"] = Fog, ["brook"] = Brook, ["mill"] = Mill, ["trail"] = Trail, ["clouds"] = Clouds, ["arena"] = Arena,
        ["well"] = Well, ["orchard"] = Orchard, ["heights"] = Heights,
    };

    /// <summary>
    /// Takes the remainder by 5, so number 7 gives index 2, "ffd24a". The number must not be
    /// negative: in C# -1 % 5 is -1, which is outside the array.
    /// </summary>
    static SKColor Flower(int number) => Hex(new[] { "fff6ea", "ff9fbe", "ffd24a", "c79af0", "ff8f6a" }[number % 5]);

    /// <summary>
    /// Two remainders work together: the one by 7 decides whether a tuft has a flower, the one by 5
    /// in Flower picks its colour. With flowers at 3, numbers 0 to 2 of each seven bloom; number 8
    /// has remainder 1, so it blooms, in colour 3. A value of 7 or more puts a flower on each tuft.
    /// Pass the same near colour as the middle one of view.Ground, since the blades are a darkened
    /// form of it.
    /// </summary>
    static void Lawn(View view, string near, int seed, int flowers = 3) =>
        view.Scatter(seed, 74, number => view.Tuft(Dark(Hex(near), .5f).WithAlpha(190), number % 7 < flowers ? Flower(number) : null));

    /// <summary>Area 1: the garden's old gate, from outside.</summary>
    static void Gate(View view)
    {
        var ink = view.Ink;
        view.Sky("4fb4f2", "9fdcfa", "e8f8ff");
        view.Sun(220, -335, 34, Hex("fff6c8"));
        view.Clouds(3, SKColors.White);
        view.Ridge(5, -60, 90, 240, Hex("a9d3ec"));
        view.Ridge(6, -20, 60, 190, Hex("9fdca0"));
        // A remainder compared with zero also works for negative numbers, so this choice of colour
        // needs no Math.Abs, unlike the places where a number becomes an array index.
        view.Row(8, 96, (x, number) => view.Tree(x, 6, .72f + .3f * View.Chance(number, 9), Hex(number % 4 == 0 ? "ffa8c0" : "5fb866")), 150);
        view.Ground(4, Hex("a8e078"), Hex("6cc158"), Hex("46a055"));
        Lawn(view, "6cc158", 21);
        // The path widens from 92 at the gate to 600 at y 1600, far down so that a deep view
        // doesn't show its end. The gradient below stops at 400, and its last colour is meant for
        // the rest.
        var path = Path("M-46,4 C-40,60 -150,120 -110,240 C-70,420 -260,700 -300,1600 L300,1600 C250,700 190,420 120,240 C70,120 60,60 46,4Z");
        ink.Fill(path, Down(new SKRect(0, 0, 1, 400), Hex("f6e2b4"), Hex("e8c890")));
        ink.Edge(path, 7, 0, Hex("c9a468"));
        // Draws one stretch of wall from x0 to x1, which must be in rising order: the body, the
        // coping on top, then single stones. It is called once for each side of the gateway.
        void Wall(float x0, float x1)
        {
            ink.Fill(Box(x0, -84, x1 - x0, 96, 0), Down(new SKRect(0, -84, 1, 12), Hex("dcd8e8"), Hex("b4aecb")));
            ink.Fill(Box(x0, -94, x1 - x0, 14, 4), Hex("eeeaf6"));
            // Starts on a multiple of 34 at or left of x0, so the stones stay in place when
            // view.Half changes. Floor matters for negative x0: -400 starts at -408, while cutting
            // off the fraction would start at -374 and lose the stone at -391.
            for (float x = MathF.Floor(x0 / 34) * 34; x < x1; x += 34)
                for (int row = 0; row < 4; row++)
                {
                    // Odd rows move by 17, half of the step of 34, which gives the bond of a brick
                    // wall.
                    float left = x + (row & 1) * 17;
                    // A stone is drawn only if its full width of 26 lies inside the wall. For x0 =
                    // 118 the loop starts at 102, so the first stone of row 0 is dropped, but row
                    // 1 begins at 119 and may stay. The chance then leaves gaps, so that the wall
                    // looks old.
                    if (left > x0 && left + 26 < x1 && View.Chance((int)left, row) > .45f)
                        ink.Fill(Box(left, -74 + row * 21, 26, 12, 4), Hex("a8a0c4").WithAlpha(120));
                }
        }
        // The walls stop at 118 on both sides. The posts drawn later reach from 71 to 121, so they
        // cover the ends of the walls; move one and the other has to follow.
        Wall(-view.Half, -118);
        Wall(118, view.Half);
        view.Row(14, 150, (x, number) =>
        {
            // Subtracting .5 centres the leaves on x, up to 50 to each side, and their height runs
            // from -92 to -42, over the upper part of the wall. Height and side use different
            // keys, or the leaves would lie on a slanted line.
            for (int i = 0; i < 9; i++)
                ink.Fill(Oval(x + (View.Chance(i, number) - .5f) * 100, -92 + View.Chance(i, number + 5) * 50, 13, 10),
                    Hex(i % 3 == 0 ? "7fcf6a" : "4fa85a"));
            ink.Fill(Oval(x + 12, -78, 6, 6), Hex("ff9fbe"));
            ink.Fill(Oval(x - 20, -66, 5, 5), Hex("fff0f6"));
        }, 170);
        foreach (float x in new[] { -96f, 96f })
        {
            ink.Fill(Box(x - 25, -142, 50, 156, 5), Down(new SKRect(0, -142, 1, 14), Hex("f0ecf8"), Hex("b8b0d0")));
            ink.Fill(Box(x + 8, -142, 17, 156, 4), Hex("9a90b8").WithAlpha(90));
            ink.Fill(Box(x - 32, -156, 64, 18, 6), Hex("e4dff2"));
            ink.Fill(Oval(x, -172, 18, 18), Hex("ffd75e"));
            view.Lamp(x, -172, 18, Hex("ffd27a"));
            ink.Fill(Oval(x - 5, -178, 7, 6), Hex("fff6cc"));
        }
        ink.Stroke(Path("M-74,-138 C-60,-196 60,-196 74,-138"), Hex("5a6a98"), 8);
        // Only the right wing of the gate is written out, with positive x; Mirrored supplies the
        // other one.
        ink.Mirrored(() =>
        {
            // The bars go from x 70 to 37 while growing at both ends: the first runs from -128 to
            // 2, the last from -155 to 17. That makes the wing look as if it opened towards the
            // viewer.
            for (int i = 0; i < 4; i++) ink.Stroke(Path($"M{70 - i * 11},{-128 - i * 9} L{70 - i * 11},{2 + i * 5}"), Hex("5a6a98"), 5);
            ink.Stroke(Path("M72,-98 L36,-104 M72,-30 L36,-22"), Hex("5a6a98"), 5);
            ink.Stroke(Path("M70,-64 C52,-88 48,-44 36,-66"), Hex("ffd75e"), 4);
        });
    }

    /// <summary>Area 2: a meadow with clovers as high as trees.</summary>
    static void Meadow(View view)
    {
        var ink = view.Ink;
        view.Sky("3fa8f0", "8fd6fa", "eafaff");
        view.Sun(205, -320, 44, Hex("fff2b0"));
        view.Clouds(12, SKColors.White, size: 38);
        view.Ridge(2, -70, 110, 260, Hex("a8cff0"));
        view.Ridge(3, -34, 70, 230, Hex("a4e0a0"));
        // a windmill
        ink.At(-250, -62, () =>
        {
            ink.Fill(Path("M-22,0 L-15,-84 L15,-84 L22,0Z"), Down(new SKRect(0, -84, 1, 0), Hex("fffaf0"), Hex("e4d8e0")));
            ink.Fill(Path("M-20,-82 L0,-112 L20,-82Z"), Hex("f08a7a"));
            // Each sail is drawn upright from the hub at (0,-82) and then turned, to 24, 114, 204
            // and 294 degrees. The hub is relative to the mill's own origin, as the calls are
            // nested.
            for (int i = 0; i < 4; i++) ink.At(0, -82, () =>
            {
                ink.Fill(Box(-2, -62, 4, 62, 1), Hex("b08a78"));
                ink.Fill(Box(2, -60, 14, 46, 2), SKColors.White.WithAlpha(230));
            }, turn: i * 90 + 24);
        });
        view.Ridge(4, 2, 56, 280, Hex("86d070"));
        view.Row(5, 130, (x, number) => view.Tree(x, -4, .5f + .34f * View.Chance(number, 6), Hex(number % 3 == 0 ? "7fc85a" : "58b25a")));
        view.Ground(16, Hex("9ade66"), Hex("62bd54"), Hex("3f9a50"));
        // The clovers stand in front of the ground, so this row must come after view.Ground.
        view.Row(7, 310, (x, number) =>
        {
            float scale = .8f + .5f * View.Chance(number, 8);
            ink.At(x, 42, () =>
            {
                ink.Stroke(Path("M0,0 C4,-30 -6,-50 0,-78"), Hex("4f9f4a"), 9);
                // The leaf is drawn pointing up from the top of the stem and turned to 45, 135,
                // 225 and 315 degrees.
                for (int i = 0; i < 4; i++) ink.At(0, -96, () =>
                {
                    var leaf = Path("M0,2 C-30,-8 -38,-40 -20,-46 C-8,-49 0,-42 0,-36 C0,-42 8,-49 20,-46 C38,-40 30,-8 0,2Z");
                    // Leaves 0 and 3, at 45 and 315 degrees, are the two upper ones and get the
                    // brighter green, as if lit from above.
                    ink.Fill(leaf, i is 0 or 3 ? Hex("8fdc6a") : Hex("62bf58"));
                    ink.Stroke(Path("M-17,-28 Q0,-14 17,-28"), Hex("d0f8a8"), 5);
                }, turn: i * 90 + 45);
            }, scale);
        }, 250);
        Lawn(view, "62bd54", 31, 4);
    }

    /// <summary>Area 3: a forest where lamps hang between the trunks.</summary>
    static void Woods(View view)
    {
        var ink = view.Ink;
        view.Sky("2f8a8f", "6fc8a8", "d8f4b0");
        ink.Glow(60, -120, 420, Hex("fff6b0").WithAlpha(190), add: false);
        // Draws one layer of forest: the trunks, whose feet are near y, and then their crowns.
        // Nearer layers are called with a larger step, y and width. The seed is also used as seed
        // + 1 and seed + 4, so the seeds of the layers are kept apart.
        void Trunks(int seed, float step, float y, float width, string bark, string leaf, float free)
        {
            view.Row(seed, step, (x, number) =>
            {
                float girth = width * (.7f + .6f * View.Chance(number, seed + 1));
                var path = Path($"M{x - girth * 1.7f},{y + 10} C{x - girth * .8f},{y - 14} {x - girth},{y - 120} {x - girth * .9f},-520 " +
                    $"L{x + girth * .9f},-520 C{x + girth},{y - 120} {x + girth * .8f},{y - 14} {x + girth * 1.8f},{y + 10} " +
                    $"Q{x},{y - 4} {x - girth * 1.7f},{y + 10}Z");
                ink.Fill(path, Hex(bark));
                // The shadow and the knothole are clipped to the trunk. The shadow needs it: its
                // box reaches 2.15 girths to the right and ends 30 below the foot, well outside
                // the bark.
                ink.Inside(path, () =>
                {
                    ink.Fill(Box(x + girth * .15f, -520, girth * 2, 560 + y, 0), Dark(Hex(bark), .6f));
                    ink.Fill(Oval(x - girth * .2f, y - 150 - 90 * View.Chance(number, 9), girth * .22f, girth * .42f), Dark(Hex(bark), 1.4f));
                });
            }, free);
            // Crowns come at half the step and are .52 of a step to each side, so neighbours
            // overlap and close the roof of leaves: for a step of 88 they are about 44 apart and
            // 45.76 to each side.
            view.Row(seed + 4, step * .5f, (x, number) => ink.Fill(Oval(x, -500 + 70 * View.Chance(number, seed), step * .52f, 62 + width),
                Hex(leaf)));
        }
        Trunks(2, 88, -14, 12, "7fc0a0", "6fbf98", 0);
        Trunks(6, 150, -4, 20, "5a9a88", "4fa080", 50);
        view.Row(9, 110, (x, number) => view.Bush(x, 8, .7f + .4f * View.Chance(number, 3), Hex("4f9f78")));
        // The ground comes between the layers. It covers the feet of the two far ones, while the
        // thick trunks of the next call stand on it.
        view.Ground(6, Hex("8fd08a"), Hex("4f9f6a"), Hex("2f7060"));
        Trunks(11, 330, 44, 40, "6a5a6a", "2f8068", 210);
        view.Shafts(4, Hex("fff4b0").WithAlpha(60));
        // The lamp hangs down from (0,0), its point of suspension, so that the garland can place
        // it and the scale doesn't lift it off the string.
        void Lamp(float scale) => ink.At(0, 0, () =>
        {
            view.Lamp(0, 22, 16, Hex("ffc85a"));
            ink.Glow(0, 20, 62, Hex("ffd46a").WithAlpha(200), add: false);
            ink.Fill(Box(-1.5f, 0, 3, 8, 0), Hex("4a3a50"));
            ink.Fill(Path("M-15,10 L15,10 L11,4 L-11,4Z"), Hex("c8604c"));
            ink.Fill(Soft(5, (-15, 10), (15, 10), (12, 36), (-12, 36)), Down(new SKRect(0, 10, 1, 36), Hex("fff6c0"), Hex("ffc04a")));
            ink.Fill(Box(-12, 34, 24, 5, 2), Hex("c8604c"));
        }, scale);
        // Each garland spans 330, from x - 170 to x + 160, the same as the step of the row, so
        // that one begins where the last ended. Lamps alternate between scale 1 and 1.2.
        view.Row(17, 330, (x, number) => view.Garland(x - 170, -300 - 40 * View.Chance(number, 2), x + 160, -280, 46, 3,
            i => Lamp(1 + .2f * (i % 2))));
        view.Scatter(23, 86, number =>
        {
            // The test for a mushroom comes first and wins: number 6 has remainder 1 by 5 and
            // would otherwise be a flower, while number 1 is a tuft with a flower. The shapes are
            // drawn around (0,0), since Scatter gives its callback no position.
            if (number % 6 == 0)
            {
                ink.Fill(Box(-4, -14, 8, 15, 3), Hex("fff0d8"));
                ink.Fill(Path("M-15,-11 C-13,-30 13,-30 15,-11Z"), Hex("ffb45a"));
                ink.Fill(Oval(-4, -18, 3, 2.4f), Hex("fff3d0"));
            }
            else view.Tuft(Hex("3f8a62").WithAlpha(200), number % 5 == 1 ? Hex("d8f8ff") : null);
        });
    }

    /// <summary>Area 4: a desert with the hives of very large bees.</summary>
    static void Dunes(View view)
    {
        var ink = view.Ink;
        view.Sky("42b0ea", "b8e4f0", "fff3cc");
        view.Sun(-220, -380, 40, Hex("fffbe0"));
        view.Clouds(22, Hex("fff8ea"), size: 24);
        view.Ridge(4, -50, 70, 330, Hex("f6d49a"));
        view.Row(5, 290, (x, number) =>
        {
            float scale = .8f + .5f * View.Chance(number, 6);
            ink.At(x, -20, () =>
            {
                // The tiers go from the bottom up, and each is 40 high but set only 34, 32 and 28
                // above the last. So each upper tier covers the round top of the one below, and no
                // sky shows between them.
                foreach (var (y, width) in new[] { (0f, 76f), (-34f, 66f), (-66f, 50f), (-94f, 30f) })
                {
                    var tier = Box(-width, y - 38, width * 2, 40, 19);
                    ink.Fill(tier, Down(tier.Bounds, Hex("ffd27a"), Hex("eaa04a")));
                    ink.Edge(tier, 0, 6, Hex("ffecb0"));
                }
                ink.Fill(Path("M-15,2 L-15,-14 C-15,-34 15,-34 15,-14 L15,2Z"), Hex("9a5638"));
                view.Lamp(0, -12, 13, Hex("ffb04a"));
                ink.Fill(Oval(34, -52, 8, 9), Hex("b06a3c"));
                var drip = Path("M-66,-44 C-58,-60 -20,-60 -8,-48 C-8,-30 -18,-28 -20,-42 C-26,-50 -32,-44 -32,-26 C-32,-8 -46,-8 -46,-26 " +
                    "C-46,-42 -56,-36 -66,-44Z");
                ink.Fill(drip, Hex("ffb02e"));
                ink.Edge(drip, 3, 4, Hex("fff0b0"));
            }, scale);
        }, 150);
        view.Ridge(9, 14, 74, 370, Hex("f2bf78"));
        view.Ground(26, Hex("ffdc9a"), Hex("eeb060"), Hex("d08a48"));
        // This ridge comes after the ground on purpose: it is a dune in the foreground, and the
        // cactuses of the next row are painted over it.
        view.Ridge(10, 92, 60, 480, Hex("f6c47c"));
        view.Row(12, 230, (x, number) => ink.At(x, 58, () =>
        {
            var color = Hex("6fae62");
            ink.Fill(Oval(0, 2, 32, 6), Line.WithAlpha(36));
            // Trunk, then an upright and a crosspiece for each arm. The crosspieces reach from -34
            // to -4 and from 4 to 34, into the trunk that spans -11 to 11, so the joints have no
            // gap. Each part is shaded over its own bounds.
            foreach (var path in new[] { Box(-11, -74, 22, 78, 11), Box(-36, -54, 15, 32, 7), Box(-34, -34, 30, 13, 6), Box(21, -62, 15, 32, 7),
                    Box(4, -42, 30, 13, 6) })
                ink.Fill(path, Down(path.Bounds, Light(color, .8f), color, Dark(color, .8f)));
            ink.Fill(Oval(0, -76, 8, 6), Hex("ff8fa8"));
        }, .7f + .5f * View.Chance(number, 13)), 200);
        view.Scatter(41, 110, number =>
        {
            if (number % 4 == 0) view.Rock(0, 0, .34f, Hex("e0a868"));
            else ink.Stroke(Path("M-34,0 Q0,-12 34,0"), Hex("fff0c4").WithAlpha(170), 4);
        }, 110);
    }

    /// <summary>Area 5: a frozen lake with bells of ice.</summary>
    static void Lake(View view)
    {
        var ink = view.Ink;
        view.Sky("6fb8ee", "bfe2fa", "f6fbff");
        view.Sun(220, -330, 36, SKColors.White);
        view.Clouds(31, SKColors.White, size: 28);
        view.Ridge(3, -30, 250, 240, Hex("a4c0ea"), true, Hex("f8fcff"));
        view.Ridge(7, -10, 50, 210, Hex("e2effc"));
        view.Row(8, 74, (x, number) => view.Pine(x, 4, .62f + .4f * View.Chance(number, 9), Hex("5f9fa8"), Hex("f4fbff")));
        view.Ground(6, Hex("d4f0fc"), Hex("8fccf0"), Hex("5f9fdc"));
        // Pale reflections on the ice, 100 wide at the far edge and 24 at the near end. Only one
        // of the lower corners varies, from 90 to 140, so the ends are slanted differently.
        view.Row(11, 150, (x, number) => ink.Fill(Poly((x - 50, 8), (x + 50, 8), (x + 14, 90 + 50 * View.Chance(number, 2)), (x - 10, 90)),
                SKColors.White.WithAlpha(60)));
        view.Scatter(13, 190, number =>
        {
            // Even numbers get the long crack with two branches, odd ones the short crack.
            ink.Stroke(Path(number % 2 == 0 ? "M-46,0 L-12,6 L4,-4 L40,4 M-12,6 L-22,18 M4,-4 L12,-16" : "M-30,2 L0,-4 L34,4 M0,-4 L6,12"),
                SKColors.White.WithAlpha(170), 3);
        }, 40);
        view.Row(15, 400, (x, number) => ink.At(x, 44, () =>
        {
            ink.Fill(Oval(0, 2, 56, 10), Hex("3f7fc0").WithAlpha(60));
            // The top of this curve lies at three quarters of its control points, at -90, and the
            // stroke of 11 ends at about -84. The bell begins at -82, just beneath, so a change of
            // the arch has to move the bell too.
            ink.Stroke(Path("M-46,0 C-46,-120 46,-120 46,0"), Hex("eaf6ff"), 11);
            ink.Stroke(Path("M-43,0 C-43,-114 43,-114 43,0"), Hex("a8d4f4"), 3.4f);
            var bell = Path("M-7,-82 L7,-82 C22,-74 18,-48 30,-36 L-30,-36 C-18,-48 -22,-74 -7,-82Z");
            ink.Fill(bell, Down(bell.Bounds, SKColors.White, Hex("9fdcf8"), Hex("6fb0ec")));
            ink.Fill(Oval(0, -33, 7, 7), Hex("ffd75e"));
            view.Lamp(0, -56, 12, Hex("8fd8ff"));
            ink.Fill(Path("M-12,-70 C-8,-74 -4,-74 -4,-68 L-10,-48 C-16,-46 -16,-60 -12,-70Z"), SKColors.White.WithAlpha(200));
        }, .8f + .3f * View.Chance(number, 16)), 190);
        view.Row(19, 270, (x, number) =>
        {
            // Drifts of snow at the near edge. view.Deep is how far down the picture goes, so a
            // view deeper than 500 has them at 330; at exactly 500 or less they lie at 170.
            var path = Oval(x, view.Deep > 500 ? 330 : 170, 150, 34);
            ink.Fill(path, Down(path.Bounds, SKColors.White, Hex("d4ecfa")));
        }, 260);
    }

    /// <summary>Area 6: a castle behind rows of pillars.</summary>
    static void Castle(View view)
    {
        var ink = view.Ink;
        view.Sky("6f9ce8", "b8d0fa", "ffe8ec");
        view.Sun(-240, -380, 34, Hex("fff6dc"));
        view.Clouds(42, Hex("fffafc"), size: 30);
        view.Ridge(5, -40, 170, 250, Hex("b4bce8"), true);
        // x is the middle of the tower and y its foot. The body goes 40 below y, so that the
        // castle wall drawn afterwards hides the lower end. Shade, cornice and roof are fractions
        // of the width, so a wider tower also gets a higher roof.
        void Tower(float x, float y, float width, float height, string wall, string roof)
        {
            var path = Box(x - width / 2, y - height, width, height + 40, 3);
            ink.Fill(path, Down(path.Bounds, Light(Hex(wall), .6f), Hex(wall)));
            ink.Fill(Box(x + width * .12f, y - height, width * .38f, height + 40, 3), Dark(Hex(wall), .5f));
            ink.Fill(Box(x - width * .62f, y - height - 6, width * 1.24f, 14, 4), Light(Hex(wall), .9f));
            ink.Fill(Poly((x - width * .72f, y - height - 4), (x, y - height - width * 1.9f), (x + width * .72f, y - height - 4)), Hex(roof));
            ink.Fill(Poly((x + width * .08f, y - height - 4), (x, y - height - width * 1.9f), (x + width * .72f, y - height - 4)),
                Dark(Hex(roof), .6f));
            // Windows start 34 below the top, 54 apart, and stop 20 above the foot. The tower of
            // 262 at y -10 has sills at -238, -184, -130 and -76; the next, -22, is past the limit
            // of -30. The lowest one then disappears behind the castle wall, which begins at -92.
            for (float sill = y - height + 34; sill < y - 20; sill += 54)
            {
                view.Lamp(x, sill + 4, 8, Hex("ffd87a"));
                ink.Fill(Path($"M{x - 6},{sill + 18} L{x - 6},{sill} C{x - 6},{sill - 11} {x + 6},{sill - 11} {x + 6},{sill} L{x + 6},{sill + 18}Z"),
                    Hex("fff0b0"));
            }
        }
        foreach (var (x, y, width, height) in new[] { (-150f, -10f, 44f, 150f), (150f, -10f, 44f, 170f), (-74f, -10f, 50f, 214f),
                (84f, -10f, 46f, 200f), (4f, -10f, 66f, 262f) })
            Tower(x, y, width, height, "d8d4f0", "b478c8");
        ink.Fill(Box(-190, -92, 380, 110, 4), Down(new SKRect(0, -92, 1, 10), Hex("e4e0f6"), Hex("bcb6e0")));
        // Thirteen battlements at a step of 30 fit exactly: the last starts at 170 and ends at
        // 190, the right edge of the wall. A new width of the wall needs a new count.
        for (int i = 0; i < 13; i++) ink.Fill(Box(-190 + i * 30, -106, 20, 18, 3), Hex("e4e0f6"));
        ink.Fill(Path("M-34,12 L-34,-34 C-34,-76 34,-76 34,-34 L34,12Z"), Hex("6a5aa0"));
        ink.Stroke(Path("M-34,12 L-34,-34 C-34,-76 34,-76 34,-34 L34,12"), Hex("fff6e0"), 7);
        view.Row(7, 130, (x, number) => view.Bush(x, 10, .8f + .3f * View.Chance(number, 8), Hex("7fa8a0")), 220);
        view.Ground(8, Hex("e8e2f4"), Hex("bcb2dc"), Hex("8f84bc"));
        for (int row = 0; row < 9; row++)
        {
            // The joints move apart towards the viewer: 14, 43, 98, 179, 286, with each gap 26
            // larger than the one before. As y only grows, the loop can stop at the first line
            // below the picture.
            float y = 14 + row * row * 13 + row * 16;
            if (y > view.Deep) break;
            ink.Stroke(Path($"M{-view.Half},{y} L{view.Half},{y}"), Hex("9a8fc4").WithAlpha(120), 2 + row * .7f);
        }
        // Joints that run away from the viewer, 34 apart at the castle and 190 apart at y 900.
        // Their number is fixed, from -40 to 40, so they reach 1360 to each side at the far end,
        // whatever view.Half is.
        for (int i = -40; i <= 40; i++) ink.Stroke(Path($"M{i * 34},10 L{i * 190},900"), Hex("9a8fc4").WithAlpha(80), 3);
        view.Row(9, 360, (x, number) =>
        {
            var path = Box(x - 25, -320, 50, 370, 5);
            ink.Fill(Oval(x, 54, 52, 10), Line.WithAlpha(50));
            ink.Fill(path, Down(path.Bounds, Hex("f4f0fc"), Hex("ccc4e6")));
            ink.Fill(Box(x + 6, -320, 19, 370, 4), Hex("9a90c0").WithAlpha(120));
            ink.Stroke(Path($"M{x - 12},-310 L{x - 12},40"), Hex("b8aedb"), 4);
            // The capital and the base are the same block, drawn over both ends of the shaft,
            // which runs from -320 to 50.
            foreach (var (y, width) in new[] { (-336f, 74f), (34f, 74f) }) ink.Fill(Box(x - width / 2, y, width, 22, 6), Hex("f4f0fc"));
            ink.Fill(Path($"M{x - 21},-290 L{x + 21},-290 L{x + 21},-176 L{x},-196 L{x - 21},-176Z"),
                Down(new SKRect(0, -290, 1, -176), Hex("a06ad0"), Hex("d88ab8")));
            ink.At(x, -248, () => ink.Fill(Pieces.All[Pieces.Yellow].Emblem, Hex("ffe08a")), .6f);
        }, 230);
    }

    /// <summary>Area 7: the origin of the fog, under floating islands.</summary>
    static void Fog(View view)
    {
        var ink = view.Ink;
        view.Sky("b4c4ec", "dfe6fa", "fdf6fa");
        view.Sun(0, -330, 62, Hex("fffdf6"));
        // floating islands
        view.Row(4, 260, (x, number) =>
        {
            // Islands float between y -190 and -320; the scale below is drawn separately from the
            // height, so a high island may be large or small.
            float y = -190 - 130 * View.Chance(number, 5);
            ink.At(x, y, () =>
            {
                var island = Path("M-70,0 C-60,-16 60,-16 70,0 C58,20 30,30 14,62 C4,76 -8,60 -16,48 C-30,26 -60,20 -70,0Z");
                ink.Fill(island, Down(island.Bounds, Hex("c8d4f0"), Hex("b0b8e0")));
                ink.Fill(Path("M-70,0 C-60,-18 60,-18 70,0 C40,10 -40,10 -70,0Z"), Hex("c4e4d8"));
                view.Tree(-14, -4, .5f, Hex("b4dcd0"), Hex("b8b0d0"));
            }, .7f + .5f * View.Chance(number, 6));
        }, 130);
        view.Bank(-6, "dbe4f8", 8, 60, .9f, .8f);
        // the cradle of the fog: two old roots
        ink.Mirrored(() =>
        {
            var root = Path("M46,60 C150,50 214,-10 206,-90 C202,-150 150,-190 96,-176 C140,-168 166,-136 162,-92 C156,-34 104,4 30,14Z");
            ink.Fill(root, Down(root.Bounds, Hex("b8aed8"), Hex("8f86b8")));
            ink.Edge(root, 5, 6, Hex("e0daf4"));
            foreach (var (x, y) in new[] { (188f, -128f), (206f, -60f), (136f, -182f) }) ink.Fill(Oval(x, y, 13, 9), Hex("b4dcc8"));
        });
        // The glow lies over the roots and this bank of fog behind them, but beneath the next
        // bank. That one, at 46, covers the feet of the roots, which reach down to 60.
        ink.Glow(0, -20, 190, SKColors.White.WithAlpha(230), add: false);
        view.Bank(46, "eaf0fc", 12, 84, .9f, .8f);
        view.Ground(80, Hex("f0f4fe"), Hex("d4def4"), Hex("b0bee4"));
        view.Scatter(51, 130, number =>
        {
            if (number % 3 == 0) view.Tuft(Hex("a8c8c8"), SKColors.White);
            else ink.Fill(Oval(0, 0, 62, 9), SKColors.White.WithAlpha(150));
        }, 90);
    }

    /// <summary>Dungeon of the stones: a waterfall, and gems along its brook.</summary>
    static void Brook(View view)
    {
        var ink = view.Ink;
        view.Sky("4fb8f0", "a8e4fa", "f0fcff");
        view.Clouds(61, SKColors.White);
        // A rainbow of full rings around (0,10). The radius falls by 15 each time, from 330 to
        // 255, and the stroke is 15 wide, so the bands touch without a gap. The lower halves are
        // covered by the ridge, the trees and the ground, which must come later.
        foreach (var (i, hex) in new[] { "ff8a8a", "ffb86a", "ffe98a", "9fe89a", "8fd0ff", "c8a0f8" }.Index())
            ink.Stroke(Oval(0, 10, 330 - i * 15, 330 - i * 15), Hex(hex).WithAlpha(150), 15);
        view.Ridge(3, -20, 90, 230, Hex("9fd8a8"));
        view.Row(4, 110, (x, number) => view.Tree(x, 0, .7f + .3f * View.Chance(number, 5), Hex("5fb870")), 130);
        ink.Mirrored(() =>
        {
            var cliff = Path("M62,20 L56,-110 C80,-150 150,-140 190,-118 C230,-100 250,-30 290,20Z");
            ink.Fill(cliff, Down(cliff.Bounds, Hex("c8c0d8"), Hex("9088ac")));
            ink.Fill(Path("M54,-108 C80,-156 150,-146 192,-120 C150,-112 130,-124 104,-108 C84,-96 70,-104 54,-108Z"), Hex("7fd06a"));
        });
        view.Ground(10, Hex("a4e27a"), Hex("62bd58"), Hex("3f9a55"));
        Lawn(view, "62bd58", 71);
        // The fall is 62 to each side at the top, while the cliffs begin at about 56, so it covers
        // their inner edges and has to be drawn after them.
        var fall = Path("M-62,-112 C-30,-122 30,-122 62,-112 L70,40 L-70,40Z");
        ink.Fill(fall, Down(fall.Bounds, Hex("d8f8ff"), Hex("7fd4f8")));
        for (int i = -3; i < 4; i++) ink.Stroke(Path($"M{i * 16},-108 L{i * 18},36"), SKColors.White.WithAlpha(170), 5);
        // The brook starts at 34, slightly above the end of the fall at 40 and a little wider, so
        // the two overlap. The foam further down then hides the seam.
        var brook = Path("M-72,34 C-150,90 -60,160 -130,250 C-220,420 -160,800 -220,1600 L260,1600 C260,800 250,420 170,250 C100,160 150,90 72,34Z");
        ink.Fill(brook, Down(new SKRect(0, 30, 1, 420), Hex("a0ecff"), Hex("4fb4ee"), Hex("3f8fe0")));
        ink.Edge(brook, 9, 0, Hex("e4fcff"));
        ink.Edge(brook, -9, 0, Hex("e4fcff"));
        ink.Inside(brook, () => view.Scatter(8, 120, number => ink.Stroke(Path("M-30,0 Q0,-9 30,0"), SKColors.White.WithAlpha(190), 4), 60));
        // The remainder of a negative odd number is -1 in C#, so the foam takes three heights: i =
        // -3 gives 34, even numbers 38, and i = 3 gives 42.
        for (int i = -4; i < 5; i++) ink.Fill(Oval(i * 19, 38 + i % 2 * 4, 22, 13), SKColors.White.WithAlpha(220));
        // The third value is an index into Pieces.All. The gems are listed by rising y, so that a
        // nearer one covers a farther one.
        foreach (var (x, y, colour) in new[] { (-150f, 86f, 0), (150f, 100f, 3), (-112f, 178f, 4), (166f, 210f, 1), (-190f, 276f, 2),
                (210f, 330f, 0) })
            ink.At(x, y, () =>
            {
                ink.Glow(0, -14, 50, Light(Pieces.All[colour].Color, 1).WithAlpha(120), add: false);
                view.Rock(0, 0, .9f, Light(Pieces.All[colour].Color, .6f));
            });
    }

    /// <summary>Dungeon of mana: a mill with a water wheel.</summary>
    static void Mill(View view)
    {
        var ink = view.Ink;
        view.Sky("5a8ae8", "a8c8fa", "fde8f4");
        view.Sun(-230, -370, 34, Hex("fff6dc"));
        view.Clouds(72, SKColors.White);
        view.Ridge(3, -40, 100, 250, Hex("b0c4f0"));
        view.Ridge(4, -6, 50, 200, Hex("9cd4b0"));
        view.Row(5, 120, (x, number) => view.Tree(x, 4, .62f + .3f * View.Chance(number, 6), Hex("5fae78")), 190);
        view.Ground(6, Hex("a8de88"), Hex("6ab868"), Hex("40906a"));
        Lawn(view, "6ab868", 81);
        ink.At(-40, 22, () =>
        {
            var wall = Box(-110, -150, 200, 156, 4);
            ink.Fill(wall, Down(wall.Bounds, Hex("fff6e8"), Hex("e0ccc8")));
            ink.Fill(Path("M-132,-140 L-10,-236 L112,-140Z"), Hex("7a6ad0"));
            ink.Fill(Path("M-10,-236 L112,-140 L20,-140Z"), Hex("5f50b0"));
            ink.Stroke(Path("M-108,-66 L88,-66 M-40,-150 L-40,4"), Hex("b08068"), 9);
            foreach (var (x, y) in new[] { (-82f, -112f), (14f, -112f), (-82f, -32f) })
            {
                // The lamp is at the middle of the window of 28 by 32, and the pane is painted
                // over it.
                view.Lamp(x + 14, y + 16, 15, Hex("ffcf6a"));
                ink.Fill(Box(x, y, 28, 32, 5), Hex("ffe48a"));
                ink.Stroke(Path($"M{x + 14},{y} L{x + 14},{y + 32}"), Hex("b08068"), 4);
            }
        });
        ink.At(118, -32, () =>
        {
            ink.Glow(0, 0, 170, Hex("6fd8ff").WithAlpha(110), add: false);
            foreach (float radius in new[] { 78f, 56f }) ink.Stroke(Oval(0, 0, radius, radius), Hex("a8704e"), 11);
            // Eight spokes with paddles, each drawn upright and turned by 45 degrees more,
            // beginning at 9 so that none stands exactly upright.
            for (int i = 0; i < 8; i++) ink.At(0, 0, () =>
            {
                ink.Fill(Box(-4, -82, 8, 82, 1), Hex("8a5a44"));
                ink.Fill(Box(-16, -90, 32, 13, 3), Hex("c89068"));
            }, turn: i * 45 + 9);
            ink.Fill(Oval(0, 0, 15, 15), Hex("ffd75e"));
        });
        var race = Path("M40,40 C150,30 220,50 260,44 C320,60 240,120 270,220 C320,420 260,900 300,1600 L-160,1600 " +
            "C-110,900 -70,420 20,220 C80,120 10,70 40,40Z");
        // The water comes after the wheel because the paddles reach 90 from the hub, down to y 58,
        // while the race begins at about 40: it covers the lowest ones, and the wheel seems to dip
        // into it.
        ink.Fill(race, Down(new SKRect(0, 40, 1, 400), Hex("b0f4ff"), Hex("5fc0ff"), Hex("5f7ff0")));
        ink.Edge(race, 9, 3, SKColors.White.WithAlpha(200));
        ink.Inside(race, () => view.Scatter(8, 120, number =>
        {
            ink.Stroke(Path("M-30,0 Q0,-9 30,0"), SKColors.White.WithAlpha(190), 4);
            if (number % 3 == 0) ink.Fill(Oval(10, -20, 6, 6), SKColors.White.WithAlpha(180));
        }, 60));
    }

    /// <summary>Dungeon of friendship: a path through the hills, with a campfire.</summary>
    static void Trail(View view)
    {
        var ink = view.Ink;
        view.Sky("5fa8ec", "ffd8b8", "fff0cc");
        view.Sun(180, -190, 54, Hex("fff0b8"));
        view.Clouds(82, Hex("fff0ea"), size: 34);
        view.Ridge(3, -40, 210, 270, Hex("b8b0e0"), true, Hex("fff6f4"));
        view.Ridge(4, -14, 70, 230, Hex("c8c890"));
        view.Row(5, 84, (x, number) => view.Pine(x, 2, .6f + .3f * View.Chance(number, 6), Hex("7fae6a")), 90);
        view.Ground(4, Hex("d8e088"), Hex("9cc45e"), Hex("6a9a58"));
        Lawn(view, "9cc45e", 91, 5);
        var way = Path("M-14,4 C60,40 -130,70 -70,150 C0,240 -220,460 -180,1600 L260,1600 C220,460 190,240 90,150 C20,80 110,40 14,4Z");
        ink.Fill(way, Down(new SKRect(0, 0, 1, 400), Hex("fff0c8"), Hex("f0cc94"), Hex("dcae78")));
        ink.Edge(way, 8, 0, Hex("c89a64"));
        ink.At(-170, 66, () =>
        {
            ink.Fill(Oval(0, 2, 40, 8), Line.WithAlpha(50));
            ink.Fill(Box(-6, -120, 12, 122, 3), Hex("9a6a48"));
            // Both boards are drawn with their point to the right; the second is flipped and
            // points left. The heart is symmetrical, so the flip doesn't show on it.
            foreach (var (y, flip, hex) in new[] { (-112f, false, "ffc87a"), (-80f, true, "f0a868") }) ink.At(0, y, () =>
            {
                ink.Fill(Path("M-40,0 L36,0 L54,12 L36,24 L-40,24Z"), Hex(hex));
                ink.At(0, 12, () => ink.Fill(Path("M0,8 C-12,0 -12,-9 -5,-9 C-2,-9 0,-6 0,-4 C0,-6 2,-9 5,-9 C12,-9 12,0 0,8Z"), Hex("e8607a")), .9f);
            }, flip: flip);
        });
        ink.At(200, 96, () =>
        {
            ink.Fill(Oval(0, 4, 70, 14), Line.WithAlpha(50));
            // Light first, then logs, then flames: the glow stays behind the wood, and the small
            // yellow flame goes over the large one.
            view.Lamp(0, -34, 34, Hex("ff9a3c"));
            ink.Glow(0, -20, 110, Hex("ffb05a").WithAlpha(150), add: false);
            ink.Stroke(Path("M-30,4 L30,-10 M-30,-10 L30,4"), Hex("8a5a44"), 13);
            ink.At(0, -34, () =>
            {
                ink.Fill(Things.FlameShape(), Hex("ff8a3c"));
                ink.Fill(Path("M1,-8 C8,4 17,10 15,22 C14,32 6,36 0,36 C-8,36 -16,30 -15,19 C-14,10 -2,6 1,-8Z"), Hex("ffe08a"));
            }, .9f);
            foreach (float x in new[] { -86f, 86f })
            {
                ink.Fill(Box(x - 30, -8, 60, 22, 11), Hex("b07a54"));
                // The cut end of each log is on the side of the fire: at -56 for the left one and
                // at 56 for the right one.
                ink.Fill(Oval(x + (x < 0 ? 30 : -30), 3, 8, 11), Hex("f0cc9a"));
            }
        });
    }

    /// <summary>The event in the clouds: stalls with candy floss.</summary>
    static void Clouds(View view)
    {
        var ink = view.Ink;
        view.Sky("7fa8f8", "d0c0fc", "ffe0f0");
        view.Sun(0, -360, 50, Hex("fffbe8"));
        view.Clouds(92, SKColors.White, size: 40);
        view.Bank(-40, "f4d8f4", 4, 70, .85f, .84f);
        view.Row(6, 250, (x, number) => ink.At(x, -14, () =>
        {
            // Math.Abs keeps the index valid when the row hands out a negative number: -3 gives 3,
            // while -3 % 4 alone would be -3 and throw.
            string hex = new[] { "ff9fbe", "8fc8f8", "b8a0f4", "ffcf6a" }[Math.Abs(number) % 4];
            foreach (float post in new[] { -54f, 46f }) ink.Fill(Box(post, -96, 8, 100, 2), Hex("c09080"));
            ink.Fill(Box(-62, -34, 124, 38, 5), Hex(hex));
            ink.Fill(Box(-66, -42, 132, 12, 5), Hex("fff6ea"));
            // Six strips of 24 make an awning from -72 to 72, a little wider than the counter.
            // Colour and white alternate, and the curve hangs below -94 as a scallop.
            for (int i = 0; i < 6; i++)
                ink.Fill(Path($"M{-72 + i * 24},-128 L{-48 + i * 24},-128 L{-48 + i * 24},-94 " +
                    $"C{-48 + i * 24},-80 {-72 + i * 24},-80 {-72 + i * 24},-94Z"), i % 2 == 0 ? Hex(hex) : SKColors.White);
            foreach (var (left, floss) in new[] { (-26f, "ffc0dc"), (6f, "c0e0ff"), (32f, "ffe9b0") })
            {
                ink.Fill(Box(left - 2, -62, 4, 22, 1), Hex("c09080"));
                ink.Fill(Oval(left, -66, 14, 13), Hex(floss));
            }
        }));
        view.Row(8, 300, (x, number) => view.Garland(x - 160, -280, x + 150, -270, 60, 8,
                i => ink.Fill(Poly((-11, 0), (11, 0), (0, 24)), Pieces.All[i % 5].Color.WithAlpha(220))));
        view.Bank(26, "fbeafa", 12, 80, .85f, .84f);
        view.Ground(60, Hex("fff4fc"), Hex("ecd8f8"), Hex("c8b0ea"));
        view.Scatter(16, 120, number =>
        {
            if (number % 4 == 0) ink.At(0, -8, () => ink.Fill(Pieces.All[Pieces.Yellow].Emblem, Hex("ffd86a")), .6f);
            else ink.Fill(Oval(0, 0, 56, 12), SKColors.White.WithAlpha(190));
        }, 80);
    }

    /// <summary>The arena, seen from its sand.</summary>
    static void Arena(View view)
    {
        var ink = view.Ink;
        view.Sky("4fa8ee", "a8dcfa", "fff6dc");
        view.Clouds(102, SKColors.White);
        // the stands curve away on both sides, with many rows of spectators
        for (int row = 4; row >= 0; row--)
        {
            // The loop runs from the highest row, 4, at -270 down to row 0 at -70. Each stand
            // reaches to the bottom of the picture, so the next one covers all but a strip of it;
            // the other way round, only the last would be seen.
            float y = -70 - row * 50;
            // The middle is the lowest point: there the exponential is 1 and the result is y. At x
            // = 600 it is about .67, which lifts the row by some 63, and far out the lift nears
            // 190. The spectators use the same function, so that they sit on the edge of their
            // row.
            float Bend(float x) => y - 190 * (1 - MathF.Exp(-x * x / 900000)); // level far from the centre, where a wide picture continues
            var builder = new SKPathBuilder();
            builder.MoveTo(-view.Half, view.Deep);
            // Goes up to 40 past the edge so that the last point is never inside the picture. With
            // view.Half at 250 the points end at 270; without the extra step they would end at 230
            // and the corner would be cut off.
            for (float x = -view.Half; x <= view.Half + 40; x += 40) builder.LineTo(x, Bend(x));
            builder.LineTo(view.Half + 40, view.Deep);
            builder.Close();
            var path = builder.Detach();
            // Dividing by 4f gives 1 for the highest row and 0 for the lowest; a division of whole
            // numbers would give 0 for rows 0 to 3.
            ink.Fill(path, Mix(Hex("e8c48e"), Hex("f8e4c0"), row / 4f));
            ink.Edge(path, 0, 7, Hex("fff3d8"));
            // The highest stand stays empty and serves as a backdrop.
            if (row == 4) continue;
            view.Row(20 + row, 33, (x, number) =>
            {
                float seat = Bend(x) - 7 - 4 * View.Chance(number, row);
                // The cast gives an index from 0 to 5, which relies on View.Chance staying below
                // 1. Height, hair and clothes use the keys from row, row + 4 and row + 9, which
                // don't meet for rows 0 to 3, so the three vary independently.
                string hex = new[] { "f0a8a0", "a8c8f0", "b8e0a8", "f8e0a0", "d0b0f0", "f0c8a8" }[(int)(View.Chance(number, row + 9) * 6)];
                ink.Fill(Oval(x, seat + 14, 14, 13), Dark(Hex(hex), .3f));
                ink.Fill(Oval(x, seat - 5, 11, 11), Hex("ffe4d0"));
                ink.Fill(Path($"M{x - 12},{seat - 4} C{x - 13},{seat - 22} {x + 13},{seat - 22} {x + 12},{seat - 4} " +
                    $"C{x + 4},{seat - 11} {x - 4},{seat - 11} {x - 12},{seat - 4}Z"),
                    Hex(new[] { "8a6a5a", "f0c870", "6a6a90", "c87a5a", "d8d0e0" }[(int)(View.Chance(number, row + 4) * 5)]));
                // Each row gives its flags to another remainder, so that they don't stand in
                // columns: row 2 has them at numbers 2, 9 and 16.
                if (number % 7 == row)
                    ink.Fill(Poly((x + 12, seat - 36), (x + 36, seat - 30), (x + 12, seat - 20)), Pieces.All[Math.Abs(number) % 5].Color);
            });
        }
        ink.Fill(Box(-view.Half, -74, view.Half * 2, 90, 0), Down(new SKRect(0, -74, 1, 14), Hex("d8a878"), Hex("b07e5c")));
        ink.Fill(Box(-view.Half, -82, view.Half * 2, 15, 0), Hex("f8e0b4"));
        view.Row(31, 150, (x, number) =>
        {
            var arch = Path($"M{x - 24},14 L{x - 24},-24 C{x - 24},-58 {x + 24},-58 {x + 24},-24 L{x + 24},14Z");
            ink.Fill(arch, Hex("7a5048"));
            ink.Stroke(arch, Hex("f0cc9c"), 6);
            // The banner is centred at x + 73, about halfway to the next arch at a step of 150.
            // Banner and emblem take the same index, so colour and sign belong together.
            ink.Fill(Path($"M{x + 55},-62 L{x + 91},-62 L{x + 91},-6 L{x + 73},-18 L{x + 55},-6Z"), Pieces.All[Math.Abs(number) % 5].Color);
            ink.At(x + 73, -42, () => ink.Fill(Pieces.All[Math.Abs(number) % 5].Emblem, SKColors.White.WithAlpha(220)), .5f);
        });
        view.Ground(12, Hex("ffe8b8"), Hex("f0c888"), Hex("cf9c68"));
        // Rings on the sand, flattened to .3 of their width to lie on the ground: 300 by 90 and
        // 190 by 57.
        foreach (float radius in new[] { 300f, 190f }) ink.Stroke(Oval(0, 110, radius, radius * .3f), Hex("fff6dc").WithAlpha(200), 9);
        view.Scatter(33, 130, number => ink.Stroke(Path("M-16,0 Q0,-6 16,0"), Hex("d8a870").WithAlpha(140), 4), 60);
    }

    /// <summary>The old well on its hill, in a corner of the garden.</summary>
    static void Well(View view)
    {
        var ink = view.Ink;
        view.Sky("4fa8ee", "9fdcfa", "eefaff");
        view.Sun(205, -335, 36, Hex("fff6c8"));
        view.Clouds(112, SKColors.White);
        view.Ridge(5, -40, 90, 250, Hex("a4d8b8"));
        view.Row(6, 104, (x, number) => view.Tree(x, 4, .7f + .34f * View.Chance(number, 9), Hex(number % 3 == 0 ? "ffa8c0" : "5fb866")), 190);
        view.Ground(6, Hex("9ade70"), Hex("62bd54"), Hex("3f9a50"));
        var hill = Path("M-520,60 C-300,40 -230,-104 0,-104 C230,-104 300,40 520,60Z");
        ink.Fill(hill, Down(hill.Bounds, Hex("a8e478"), Hex("82d066")));
        ink.Edge(hill, 0, 5, Hex("d0f4a0"));
        // Must follow the hill, or the tufts would be hidden beneath it.
        Lawn(view, "62bd54", 121, 4);
        foreach (float x in new[] { -150f, 158f }) view.Bush(x, -56, .8f, Hex("5fae5a"));
        ink.At(0, -88, () =>
        {
            // The rectangle is in the well's own coordinates, inside ink.At, and matches the roof:
            // 118 to each side and up to its peak at -262. Change it together with the roof.
            view.HideStars(-118, -262, 118, 20);
            ink.Fill(Oval(0, 6, 118, 18), Line.WithAlpha(50));
            // posts and roof
            foreach (float x in new[] { -72f, 60f }) ink.Fill(Box(x, -196, 13, 150, 3), Down(new SKRect(0, -196, 1, -46), Hex("b8825a"), Hex("8a5a44")));
            ink.Fill(Box(-84, -158, 168, 11, 5), Hex("a8704e"));
            ink.Fill(Box(84, -164, 9, 26, 3), Hex("8a5a44"));
            ink.Fill(Path("M0,-150 L-2,-106 L2,-106Z"), Hex("f0dcae"));
            ink.Fill(Path("M-18,-108 L18,-108 L14,-80 L-14,-80Z"), Hex("c89068"));
            ink.Fill(Box(-19, -102, 38, 5, 2), Hex("8088a4"));
            var roof = Path("M-118,-180 C-70,-206 -30,-236 0,-262 C30,-236 70,-206 118,-180 L104,-168 L-104,-168Z");
            ink.Fill(roof, Down(roof.Bounds, Hex("f08a7a"), Hex("c85a62")));
            // The arcs of the tiles run past the roof on both sides, to beyond 130, so they are
            // clipped. Odd rows move by 9, about half a tile. The bright edge comes afterwards, on
            // top of them.
            ink.Inside(roof, () =>
            {
                for (int row = 0; row < 4; row++)
                    for (int i = -7; i <= 7; i++)
                        ink.Stroke(Path($"M{i * 19 + row % 2 * 9 - 9},{-244 + row * 21} q9,12 18,0"), Hex("a84858").WithAlpha(150), 3);
            });
            ink.Edge(roof, 0, 5, Hex("ffc0a8"));
            // a lantern beside the rope
            view.Lamp(-46, -128, 11, Hex("ffc85a"));
            ink.Fill(Soft(3, (-55, -142), (-37, -142), (-34, -116), (-58, -116)), Hex("fff0b0"));
            ink.Fill(Path("M-60,-140 L-46,-152 L-32,-140Z"), Hex("5f6f9a"));
            // the stones
            var wall = Path("M-92,-58 C-92,-78 92,-78 92,-58 L86,2 C70,20 -70,20 -86,2Z");
            ink.Fill(wall, Down(wall.Bounds, Hex("d8d2e6"), Hex("9a92b4")));
            ink.Inside(wall, () =>
            {
                // Three courses of stones, with the middle one moved by half a step of 30. The
                // chance leaves some out, and the clip cuts those that pass the round sides.
                for (int row = 0; row < 3; row++)
                    for (int i = -4; i <= 4; i++)
                        if (View.Chance(i, row + 60) > .25f) ink.Fill(Box(i * 30 + row % 2 * 15 - 13, -40 + row * 19, 26, 15, 5), Hex("8a80a8").WithAlpha(110));
            });
            // The rim and the dark opening hide the upper edge of the wall and the lower ends of
            // the posts, so they come after both.
            ink.Fill(Oval(0, -60, 92, 15), Hex("eeeaf6"));
            ink.Fill(Oval(0, -59, 74, 10), Hex("3f4a78"));
            // Patches of moss; those with a radius above 11 are dark, and 11 itself is already one
            // of the light ones.
            foreach (var (x, y, radius) in new[] { (-80f, -24f, 13f), (-70f, -40f, 11f), (-84f, -6f, 12f), (-64f, -8f, 10f), (76f, -2f, 12f), (62f, 6f, 10f) })
                ink.Fill(Oval(x, y, radius, radius * .8f), Hex(radius > 11 ? "5fae5a" : "7fcf6a"));
        });
    }

    /// <summary>The orchard behind the castle, where there is room for a long table.</summary>
    static void Orchard(View view)
    {
        var ink = view.Ink;
        view.Sky("4fa8ee", "9fdcfa", "eefaff");
        view.Sun(-196, -420, 32, Hex("fff6c8"));
        view.Clouds(132, SKColors.White, size: 24);
        view.Ridge(5, -50, 80, 250, Hex("a4d8b8"));
        // One Iso serves all four buildings: it draws on the same ink, so the ink.At around each
        // call sets the place and the scale.
        var iso = new Iso(ink);
        // The element type is written out so that whole numbers become floats and the methods
        // become delegates of one type. The last two houses stand far outside and show only in a
        // wide view.
        foreach (var (x, y, scale, house) in new (float, float, float, Action<Iso, int>)[]
            { (-206, 0, 1.3f, Buildings.Base), (216, 4, 1.2f, Buildings.Summon), (-560, 6, 1.1f, Buildings.Farm), (540, 6, 1.1f, Buildings.Academy) })
        {
            ink.At(x, y, () => house(iso, 3), scale);
            // This rectangle and the two lamps are outside ink.At, so they use the coordinates of
            // the picture and don't follow the scale of the house. A house with a very different
            // scale would need other offsets.
            view.HideStars(x - 130, y - 250, x + 130, y);
            view.Lamp(x - 14, y - 44, 9, Hex("ffd27a"));
            view.Lamp(x + 22, y - 40, 9, Hex("ffd27a"));
        }
        view.Row(6, 118, (x, number) => view.Tree(x, 14, .8f + .3f * View.Chance(number, 9), Hex(number % 2 == 0 ? "ffa8c0" : "5fb866")), 250);
        view.Row(7, 92, (x, number) => view.Bush(x, 20, .62f + .2f * View.Chance(number, 3), Hex("5fae5a")));
        // Comes after houses, trees and bushes, whose feet are near y 0 to 20, so that the grass
        // covers their lower ends.
        view.Ground(16, Hex("9ade70"), Hex("62bd54"), Hex("3f9a50"));
        Lawn(view, "62bd54", 141, 4);
    }

    /// <summary>The sky above the clouds, as a bird sees it.</summary>
    static void Heights(View view)
    {
        view.Sky("4fa8ee", "9fdcfa", "eefaff");
        view.Sun(-190, -380, 36, Hex("fff6c8"));
        view.Clouds(152, SKColors.White);
        view.Ridge(5, -130, 90, 250, Hex("b8d8ec"));
        // There is no ground here: the bank of cloud at -96, in front of a ridge set unusually
        // high at -130, takes its place as the lower part of the picture.
        view.Bank(-96, "dcecfa", 8, 74, .9f, .7f);
    }
}
