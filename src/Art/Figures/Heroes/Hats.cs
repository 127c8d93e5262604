/*
 * Defines the headwear that a hero can wear, each as a drawing action with the height at which the
 * front hair is cut. The Hat objects are created once and shared; their actions run at each
 * drawing and read the colours of the current hero from the brush, so they must not keep anything
 * between calls. Hero adds the action on a layer above hair and brows, and Hair.Front reads Brim
 * to clip the hair. Within an action, later calls paint over earlier ones, so what stands behind,
 * such as ears or feathers, comes first and the bands and gems that hide its foot come last.
 */
using static Art.Brush;
using static Art.Ink;
using static Art.Things;

namespace Art;

/// <param name="Brim">The height above which no hair is visible.</param>
public sealed record Hat(Action<Brush> Draw, float Brim = Hat.Open)
{
    /// <summary>
    /// Leaves the hair uncut: y grows downwards and the top of the skull is at -162, so -300 is far
    /// above it. Hair.Front uses the same value for a hero without a hat. A larger value, such as
    /// -110, hides more hair than -140. Only the hair in front is clipped, not the mane or the
    /// tails.
    /// </summary>
    public const float Open = -300;
}

/// <summary>The hats and other headwear of heroes, in the space of a <see cref="Head"/>.</summary>
public static class Hats
{
    /// <summary>
    /// The wings come first, so that the circlet covers their roots near x = 78. The 2 passed to
    /// Mirrored agrees with Tail.Pair, which turns X into 4 - X and so mirrors about x = 2.
    /// </summary>
    public static readonly Hat WingedCirclet = new(brush =>
    {
        brush.Ink.Mirrored(() => brush.Shape(
            "M78,-112 C76,-150 100,-184 134,-202 Q138,-178 124,-164 L138,-166 Q136,-144 118,-136 L128,-132 Q112,-106 78,-112Z", White,
            () => brush.Stroke("M92,-126 Q104,-150 124,-164 M96,-122 L118,-136", Dark(White), 2.6f)), 2);
        brush.Shape("M-86,-122 Q-40,-146 -10,-142 L6,-162 L22,-142 Q50,-144 90,-122 L88,-108 Q44,-128 6,-122 Q-40,-130 -84,-108Z", Steel);
        brush.Gem(6, -136, 8, brush.Main);
    });

    /// <summary>A witch's hat with a face.</summary>
    public static readonly Hat Witch = new(brush =>
    {
        brush.Shape("M-146,-112 C-100,-166 96,-176 140,-140 C130,-112 60,-122 0,-116 C-60,-112 -110,-88 -146,-112Z", brush.Main);
        // The cone is drawn over the brim and hides its upper edge. Its band runs from x = -76 to
        // 74, past the foot of the cone at -68 and 66, so that it reaches both sides.
        brush.Shape("M-68,-142 C-58,-186 -48,-214 -40,-232 Q-70,-232 -96,-204 C-92,-262 -36,-286 2,-260 C34,-236 48,-196 66,-152 Q0,-130 -68,-142Z",
            brush.Main, () => brush.Band("M-76,-150 Q0,-136 74,-160", brush.Trim, 15));
        brush.Patch("M-26,-206 L-2,-202 Q-12,-184 -26,-206Z M12,-204 L32,-214 Q30,-190 12,-204Z", brush.Sub);
        brush.Stroke("M-20,-174 Q-8,-184 4,-178 Q18,-172 32,-184", Line, 4);
        // The cut at -128 falls inside the brim of the hat, whose lower edge is at y = -116 in the
        // middle, so the hair seems to come out from under it.
        brush.Star(-98, -192, 15, brush.Sub);
    }, Brim: -128);

    public static readonly Hat MapleLeaf = new(brush =>
    {
        brush.Band("M40,-176 L106,-128", Gold, 4);
        brush.Put(70, -140, () => brush.Ink.Shape(Motifs.Maple, Hex("f0623c"), 1.1f, 1.4f, .6f), 2.9f, turn: 24);
    });

    public static readonly Hat Fez = new(brush =>
    {
        brush.Shape("M-44,-148 L-34,-196 Q4,-208 42,-196 L52,-148 Q4,-136 -44,-148Z", brush.Main, () => brush.Band("M-50,-156 Q4,-142 56,-156", Gold, 7));
        brush.Band("M4,-202 Q-44,-208 -54,-178", Gold, 3);
        brush.Patch("M-54,-182 L-66,-152 L-48,-150Z", Gold);
    });

    /// <summary>
    /// The ears take the colour of the hair and are drawn above it, so they seem to grow from it.
    /// Brim stays open, since there is no crown to hide a cut.
    /// </summary>
    public static readonly Hat CatEars = new(brush => brush.Ink.Mirrored(() =>
    {
        brush.Shape("M24,-172 Q48,-208 88,-220 Q102,-176 86,-136 Q60,-146 24,-172Z", brush.Hair);
        brush.Patch("M50,-170 Q62,-192 80,-200 Q86,-176 80,-154 L70,-166 L66,-158Z", Pink);
    }, 2));

    public static readonly Hat RamHorns = new(brush =>
    {
        brush.Ink.Mirrored(() => brush.Shape(
            "M40,-160 C54,-212 128,-208 134,-150 C138,-112 108,-94 88,-108 C110,-110 114,-134 104,-150 C94,-164 78,-158 70,-138 Q50,-142 40,-160Z",
            Hex("e8dcf4"), () => brush.Stroke("M62,-190 L80,-156 M98,-198 L94,-160 M130,-168 L106,-148 M134,-128 L110,-132", Gold, 4)), 2);
        brush.Band("M-44,-150 Q4,-126 48,-150", Gold, 3);
        brush.Gem(4, -136, 7, brush.Trim);
    });

    public static readonly Hat Toque = new(brush =>
    {
        // The puffs come first, and the pleated cuff then covers their lower edge.
        brush.Shape(Puffs(36, (-50, -186), (-16, -206), (26, -206), (58, -184), (4, -176)), White);
        brush.Shape("M-72,-122 L-66,-168 Q4,-182 72,-168 L78,-122 Q4,-140 -72,-122Z", White,
            () => brush.Stroke("M-38,-170 L-40,-134 M4,-172 L4,-136 M44,-170 L46,-134", Dark(White), 3));
    }, Brim: -126);

    public static readonly Hat Halo = new(brush =>
    {
        // The centre is at y = -214, 52 above the top of the skull, so the ring floats without
        // touching the head.
        brush.Put(4, -214, () => brush.Ink.Wire(Oval(0, 0, 48, 12), Hex("ffe27a"), 8, 16), turn: -8);
        brush.Put(-62, -128, () => brush.Ink.Shape(Motifs.Snow, Ice, 1.3f, 1, 0), 2);
    });

    public static readonly Hat Goggles = new(brush =>
    {
        brush.Band("M-76,-114 Q4,-158 80,-114", Hide, 12);
        // The two lenses are centred on x = 5, close to Head.Middle, and at y = -140 they rest on
        // the forehead, well above the eyes at -54. The strap is drawn before them, so it passes
        // behind.
        foreach (float x in new[] { -22f, 32f })
        {
            brush.Shape(Oval(x, -140, 25, 22), Gold);
            brush.Patch(Oval(x, -140, 16, 14), Hex("7fd8f2"), () => brush.Stroke($"M{x - 10},-134 l14,-16", White, 4));
        }
    });

    public static readonly Hat Citrus = new(brush =>
    {
        brush.Band("M-84,-130 L-104,-96 M-84,-130 L-88,-84", Gold, 2);
        brush.Bead(-104, -92, 6, Red);
        brush.Bead(-88, -80, 6, Red);
        brush.Shape("M-62,-150 Q-50,-186 -18,-184 Q-26,-152 -62,-150Z", Leaves);
        brush.Flower(-74, -138, 24, White);
        brush.Flower(-46, -152, 16, Pink);
        brush.Flower(76, -138, 18, White);
    });

    /// <summary>A rain hat with a snail on it.</summary>
    public static readonly Hat RainHat = new(brush =>
    {
        // The ribs all start at the tip, (4, -204), and fan out to the rim. The snail is built up
        // afterwards: body, shell, then the spiral, which starts at the centre of the shell,
        // together with the feelers.
        brush.Shape("M-138,-108 Q-60,-150 4,-204 Q68,-150 142,-108 Q4,-132 -138,-108Z", Hex("e8c878"),
            () => brush.Stroke("M4,-204 L-76,-110 M4,-204 L-22,-118 M4,-204 L34,-118 M4,-204 L86,-110 M-56,-156 Q4,-146 64,-156", Hex("b8904a"), 2.6f));
        brush.Patch("M56,-160 L100,-136 Q116,-136 114,-158 Q106,-164 100,-148Z", Hex("fff0c8"));
        brush.Bead(82, -164, 16, Hex("f08a5a"));
        brush.Stroke("M82,-164 q6,-2 4,5 q-10,6 -12,-6 q4,-12 16,-6 M110,-160 l-2,-10 M114,-158 l6,-9", Line, 2.2f);
    }, Brim: -124);

    public static readonly Hat SunCrown = new(brush =>
    {
        // The width of the outline is given before Put enlarges the motif: 1 * 4.2 = 4.2, close to
        // Hero.HeadLine. The crown, drawn later, covers the lower rays.
        brush.Put(4, -196, () => brush.Ink.Shape(Motifs.Sun, Gold, 1, 1.2f, .6f), 4.2f);
        brush.Bead(4, -196, 18, Red);
        brush.Shape("M-88,-126 Q4,-166 92,-126 L90,-108 Q4,-144 -86,-108Z", Gold,
            () => brush.Stroke("M-60,-127 h.1 M-32,-134 h.1 M40,-134 h.1 M66,-127 h.1", brush.Sub, 9));
        brush.Gem(4, -142, 10, brush.Sub);
        // These two bars hang far below the crown, almost level with the neck joint at y = 0.
        // Being part of the hat, they are drawn above the face and the hair.
        brush.Band("M-84,-4 L-64,-4 M68,-4 L86,-4", Gold, 9);
    });

    public static readonly Hat PostCap = new(brush =>
    {
        brush.Shape("M-52,-160 C-78,-210 -72,-272 -48,-280 C-20,-270 -14,-210 -22,-166Z", brush.Hair);
        brush.Flat("M-44,-180 C-60,-214 -58,-250 -47,-260 C-34,-246 -30,-214 -33,-180Z", Pink);
        // This ear folds over while the left one stands upright, so the two are separate paths and
        // not mirrored. The cap is drawn next and covers the feet of both, at about y = -160.
        brush.Shape("M26,-166 C20,-210 30,-252 54,-256 C84,-256 110,-232 114,-204 C92,-200 72,-212 64,-222 Q66,-190 56,-160Z", brush.Hair);
        brush.Flat("M37,-180 Q34,-220 50,-236 Q54,-206 48,-180Z", Pink);
        brush.Shape("M-62,-144 L-72,-180 Q4,-206 78,-180 L68,-144Z", brush.Main, () => brush.Band("M-70,-152 Q4,-166 76,-152", brush.Sub, 7));
        brush.Shape("M-62,-144 Q4,-160 68,-144 Q86,-134 88,-126 Q10,-128 -62,-144Z", Hex("4a3448"));
        brush.Bead(6, -176, 10, Gold);
    });

    public static readonly Hat Coral = new(brush =>
    {
        brush.Rod("M58,-154 Q72,-184 66,-212 M69,-184 Q92,-186 98,-206 M66,-170 Q46,-184 44,-200", Hex("ffd0c0"), 9);
        // The star hides the point near (58, -154) from which the branches of coral rise.
        brush.Star(66, -142, 27, Hex("ffd75e"));
        foreach (var (x, y) in new[] { (32f, -158f), (12, -164), (-8, -165), (-28, -161), (-47, -152) }) brush.Bead(x, y, 7.5f, White);
    });

    public static readonly Hat Quill = new(brush =>
    {
        brush.Shape("M24,-196 Q48,-250 96,-256 Q88,-206 24,-196Z", White, () => brush.Stroke("M24,-196 L84,-244", Dark(White), 2.6f));
        brush.Band("M-30,-180 Q4,-192 38,-180", brush.Main, 9);
    });

    public static readonly Hat Candles = new(brush =>
    {
        foreach (var (x, top) in new[] { (-46f, -204f), (4, -224), (54, -204) })
        {
            // The height of each candle is measured from its top down to y = -166: a top of -204
            // gives 38, and -224 gives 58. All feet thus end at the same level, inside the crown
            // that is drawn over them. A new candle needs only an x and a top.
            brush.Shape(Box(x - 8, top, 16, -166 - top, 4), White);
            brush.Put(x, top - 18, () => brush.Ink.Shape(Motifs.Flame, Hex("ffb84a"), 1.8f, 1.5f, 1), 1.35f);
        }
        brush.Shape("M-66,-152 L-68,-182 L-46,-172 L-22,-190 L4,-178 L30,-190 L54,-172 L74,-182 L72,-152 Q4,-172 -66,-152Z", Hex("4a3a68"));
        brush.Gem(4, -168, 7, brush.Trim);
    });

    public static readonly Hat Turban = new(brush =>
    {
        brush.Shape("M8,-170 C-6,-216 14,-254 52,-262 Q40,-246 46,-232 Q34,-226 38,-208 Q22,-198 8,-170Z", brush.Trim);
        brush.Shape("M-82,-92 C-124,-140 -76,-204 4,-202 C84,-204 126,-140 86,-92 Q50,-104 6,-124 Q-40,-104 -82,-92Z", White, () =>
        {
            brush.Stroke("M6,-124 Q-40,-160 -84,-164 M6,-124 Q60,-130 102,-130 M-20,-142 Q-60,-128 -100,-128 M0,-160 Q-10,-184 -40,-198", Dark(White), 3);
            brush.Band("M-14,-122 Q40,-170 90,-172", brush.Main, 13);
        });
        // The wraps part in the middle at y = -124 and the hair begins only at -110, so a wedge of
        // forehead stays visible below the gem.
        brush.Gem(6, -146, 13, Hex("2fb5c0"));
    }, Brim: -110);

    public static readonly Hat IceTiara = new(brush =>
    {
        // The outer icicles come first, so that the middle one, which is the tallest, overlaps its
        // neighbours.
        foreach (int i in new[] { -2, 2, -1, 1, 0 })
        {
            // The tip is at -76 for i = 0, -61 for 1 and -46 for 2. The offset i * i * 4 lowers
            // the feet by 0, 4 and 16 to follow the forehead, and the turn of 16 degrees per step
            // spreads the fan. The white band then covers the feet.
            var icicle = Poly((0, -76 + Math.Abs(i) * 15), (13, -18), (0, 4), (-13, -18));
            brush.Put(4 + i * 25, -162 + i * i * 4, () => Facet(brush.Ink, icicle, Ice), turn: i * 16);
        }
        brush.Band("M-58,-144 Q4,-176 66,-144", White, 7);
    });

    public static readonly Hat Beanie = new(brush =>
    {
        // The pompom is a ring of puffs moved to (-66, -204), plus one at that point itself to
        // fill the middle. The cap, drawn next, covers its lower part.
        brush.Shape(Puffs(13, [.. Corners(7, 14).Select(at => (at.X - 66, at.Y - 204)), (-66, -204)]), White);
        brush.Shape("M-84,-130 C-92,-186 -50,-212 0,-204 C50,-200 84,-172 86,-130Z", brush.Sub,
            () => brush.Stroke("M-84,-160 l14,-14 l14,10 l14,-16 l14,12 l14,-14 l14,14 l14,-12 l14,16 l14,-10 l14,14 l14,-6", White, 4.5f));
        brush.Shape("M-88,-108 L-88,-138 Q2,-164 90,-138 L90,-108 Q2,-134 -88,-108Z", Dark(brush.Sub, .4f),
            () => brush.Stroke(string.Concat(Enumerable.Range(-5, 11).Select(i => $"M{i * 15},-160 v60 ")), Dark(brush.Sub, 1.4f), 2.6f));
    }, Brim: -120);

    public static readonly Hat StrawHat = new(brush =>
    {
        var straw = Hex("f6dc96");
        brush.Shape("M-144,-128 C-110,-186 110,-178 146,-112 C110,-98 70,-128 0,-130 C-60,-132 -112,-104 -144,-128Z", straw);
        brush.Shape("M-66,-154 C-62,-222 72,-218 72,-148 Q4,-162 -66,-154Z", straw, () => brush.Band("M-70,-162 Q4,-172 76,-156", brush.Trim, 14));
        brush.Flower(-58, -164, 25, brush.Main);
        brush.Flower(-22, -172, 18, White);
        brush.Flower(-88, -146, 15, Hex("c8a0f0"));
    }, Brim: -134);

    public static readonly Hat WarCrown = new(brush =>
    {
        brush.Ink.Mirrored(() => brush.Shape("M70,-112 C74,-150 96,-176 96,-222 Q118,-196 112,-166 L126,-178 Q128,-128 86,-100Z", Gold), 2);
        brush.Shape("M-82,-124 L-46,-142 L-36,-166 L-18,-150 L4,-196 L26,-150 L44,-166 L54,-142 L86,-124 L84,-106 Q40,-128 4,-116 Q-36,-128 -80,-106Z",
            Gold);
        brush.Gem(4, -144, 13, Hex("e02a4a"));
    });

    public static readonly Hat LopEars = new(brush =>
    {
        // The ears hang down to about y = -27, below the eyes at -54, so they frame the face. The
        // headband follows outside of Mirrored, since it is drawn once, and covers their roots.
        brush.Ink.Mirrored(() =>
        {
            brush.Shape("M40,-172 C90,-196 134,-130 142,-56 C144,-20 108,-16 100,-50 C94,-90 84,-136 44,-150Z", brush.Hair);
            brush.Flat("M92,-138 C116,-114 130,-74 128,-50 Q118,-36 112,-56 Q108,-104 92,-138Z", Pink);
        }, 2);
        brush.Rod("M-70,-134 Q4,-166 74,-134", White, 10);
        brush.Stroke("M-52,-146 l8,8 M-24,-152 l7,9 M4,-154 l6,10 M32,-152 l5,10 M58,-145 l3,10", brush.Trim, 5);
    });

    public static readonly Hat FeatherCap = new(brush =>
    {
        brush.Shape("M-20,-176 C-50,-234 -110,-244 -156,-222 Q-134,-216 -128,-204 Q-108,-206 -100,-190 Q-60,-186 -20,-176Z", White,
            () => brush.Stroke("M-24,-178 Q-80,-222 -140,-222", Dark(White), 2.6f));
        brush.Shape("M-80,-140 C-104,-190 -20,-216 50,-202 C124,-188 136,-136 84,-132Z", brush.Main,
            () => brush.Stroke("M-30,-150 Q-34,-180 -16,-204 M20,-150 Q26,-180 40,-200 M60,-146 Q80,-166 96,-180", brush.Trim, 6));
        // The band has the colour of the cape, so this cap needs a hero whose Outfit.Cape is set.
        // The exclamation mark only informs the compiler and checks nothing at run time.
        brush.Shape("M-92,-128 L-86,-152 Q4,-168 88,-146 L88,-124 Q4,-146 -92,-128Z", Hex(brush.Hero.Outfit.Cape!));
        brush.Gem(-50, -150, 8, Leaves);
    }, Brim: -140);

    public static readonly Hat StarCrown = new(brush =>
    {
        // The stems come first: the crown covers their feet, and the stars, centred 8 or less from
        // the upper ends, cover their tips.
        brush.Band("M-40,-170 L-58,-206 M4,-178 L4,-222 M48,-170 L66,-206", Gold, 4);
        brush.Shape("M-54,-158 L-46,-184 L-20,-176 L4,-196 L28,-176 L54,-184 L62,-158 Q4,-174 -54,-158Z", Gold);
        brush.Star(4, -230, 25, Hex("fff0a0"));
        brush.Star(-60, -210, 15, Hex("fff0a0"));
        brush.Star(68, -210, 15, Hex("fff0a0"));
    });

    public static readonly Hat Loupe = new(brush =>
    {
        brush.Stroke("M-34,-142 Q-22,-153 -4,-154", White.WithAlpha(170), 6);
        brush.Band("M-70,-106 Q4,-142 74,-110", Hide, 11);
        brush.Rod("M44,-130 L62,-170", Steel, 5);
        brush.Shape(Oval(66, -180, 21, 21), Gold);
        brush.Bead(66, -180, 13, Ice);
        // The hinge comes last, to cover the place where the arm of the lens meets the strap.
        brush.Bead(42, -124, 9, Steel);
    });

    public static readonly Hat HeadMirror = new(brush =>
    {
        brush.Band("M-86,-110 Q-10,-150 84,-128", Hex("4a4458"), 8);
        brush.Shape(Oval(-38, -138, 27, 27), Steel, () => brush.Stroke("M-56,-136 L-36,-158", White, 6));
        // The small disc shares the centre of the mirror and the colour of the strap, so it reads
        // as a hole through which the strap is seen.
        brush.Bead(-38, -138, 6, Hex("4a4458"));
    });

    public static readonly Hat MoonDiadem = new(brush =>
    {
        brush.Put(4, -204, () => brush.Ink.Shape(Motifs.Moon, Hex("fff0b0"), 1, 1.2f, .6f), 3.8f, turn: -62);
        brush.Band("M-88,-112 Q-50,-122 4,-164 Q58,-122 92,-112", Gold, 5);
        brush.Gem(4, -162, 10, Hex("9ad8ff"));
        // The pendants hang beside the face, from the ends of the band at y = -112 down to the
        // gems at -56, about level with the eyes.
        brush.Ink.Mirrored(() =>
        {
            brush.Band("M90,-112 L98,-62", Gold, 1.6f);
            brush.Bead(90, -110, 7, White);
            brush.Gem(98, -56, 6, Hex("9ad8ff"));
        }, 2);
    });

    /// <summary>
    /// The loops are drawn around (0, 0), and Put moves and tilts the whole bow, so it can be
    /// placed elsewhere by changing only these numbers. The knot comes last and hides the point
    /// where the loops meet.
    /// </summary>
    public static readonly Hat Bow = new(brush => brush.Put(10, -180, () =>
    {
        brush.Ink.Mirrored(() => brush.Shape("M0,0 C20,-40 62,-52 66,-20 C70,14 30,20 0,4Z", brush.Trim,
            () => brush.Stroke("M10,0 Q26,-14 40,-16", Dark(brush.Trim), 3)));
        brush.Shape(Oval(0, 0, 12, 13), brush.Trim);
    }, turn: 8));
}
