/*
 * Draws each keepsake around the hand, with negative y above it, by stacking shapes from back to
 * front. The order of the calls therefore decides what hides what, and parts that should vanish
 * behind a body come first. A HeroSpec stores one of these methods as its Keepsake. Those that use
 * brush.Sub change with the hero, while the others keep fixed colours.
 */
using static Art.Brush;
using static Art.Ink;
using static Art.Things;

namespace Art;

/// <summary>The things that heroes hold in their free hands, taken from their stories. They stay upright, with the hand at (0, 0).</summary>
public static class Keepsakes
{
    public static void Pigeon(Brush brush)
    {
        brush.Shape("M-28,-22 L-14,-24 Q-4,-32 2,-32 C2,-48 20,-48 19,-34 C22,-16 10,-8 0,-8 Q-16,-8 -28,-22Z", Hex("e4e8f4"));
        brush.Patch("M-14,-22 Q-2,-30 6,-22 Q0,-12 -14,-22Z", Hex("aab4d0"));
        brush.Patch("M19,-39 l7,3 l-7,2Z", Gold);
        brush.Stroke("M13,-38 h.1", Line, 3);
    }

    /// <summary>
    /// Put moves the centre to (-12, 30), so that the shield hangs below the hand instead of being
    /// centred on it.
    /// </summary>
    public static void BreadShield(Brush brush) => brush.Put(-12, 30, () =>
    {
        brush.Shape(Oval(0, 0, 39, 42), brush.Sub);
        brush.Patch(Oval(0, 0, 32, 35), Hex("e09a4a"));
        brush.Flat("M-24,-4 Q-16,-22 2,-26 Q-8,-12 -24,-4Z M-20,14 Q-4,-12 20,-16 Q4,6 -20,14Z M-4,26 Q8,6 26,2 Q16,20 -4,26Z", Hex("fff0c8"));
    });

    public static void TeaCup(Brush brush)
    {
        brush.Stroke("M-3,-36 q-6,-7 0,-13 q5,-5 0,-11 M6,-36 q-4,-6 1,-11", White.WithAlpha(220), 2.6f);
        brush.Shape("M-15,-30 L15,-30 Q14,-10 0,-10 Q-14,-10 -15,-30Z", White, () => brush.Stroke("M-16,-23 h32", brush.Sub, 4));
        brush.Band("M-17,-9 h34", Gold, 2.6f);
    }

    public static void Letter(Brush brush) => brush.Put(-6, -18, () =>
    {
        brush.Shape(Box(-19, -13, 38, 26, 3), Paper, () => brush.Stroke("M-19,-13 L0,3 L19,-13", Dark(Paper, 1.4f), 1.8f));
        brush.Bead(0, 2, 4, Red);
    }, turn: -18);

    public static void Lamb(Brush brush)
    {
        // The legs come before the fleece, which hides their upper ends.
        brush.Band("M-18,2 v14 M8,2 v14", Hex("6a5468"), 4);
        brush.Shape(Puffs(11, (-22, -14), (-10, -22), (4, -20), (8, -8), (-4, -4), (-18, -4)), White);
        brush.Patch("M-44,-24 q6,-8 14,-4 q-4,8 -14,4Z M-8,-24 q-6,-8 -14,-4 q4,8 14,4Z", Hex("6a5468"));
        brush.Patch(Oval(-26, -20, 9, 11), Hex("8a7488"));
        brush.Patch(Puffs(5, (-30, -31), (-23, -31)), White);
        brush.Stroke("M-30,-21 h.1 M-22,-21 h.1", White, 3);
    }

    public static void Dumplings(Brush brush)
    {
        // The stick leans by 8 over its 74 units, so the beads shift by 2 to the left for each 16
        // they go up.
        brush.Band("M0,12 L-8,-62", Wood, 2.4f);
        brush.Bead(-3, -20, 8.5f, Hex("a8dc7a"));
        brush.Bead(-5, -36, 8.5f, White);
        brush.Bead(-7, -52, 8.5f, Pink);
    }

    public static void Yarn(Brush brush)
    {
        // The needles end inside the ball, which is drawn over them.
        brush.Band("M-22,-46 L6,-14 M14,-48 L-6,-14", Steel, 2);
        brush.Shape(Oval(-2, -22, 17, 17), brush.Sub,
            () => brush.Stroke("M-18,-28 Q0,-26 8,-8 M-12,-36 Q6,-32 14,-16 M-18,-16 Q-8,-18 -4,-6", Light(brush.Sub), 1.8f));
    }

    public static void WateringCan(Brush brush)
    {
        brush.Rod("M-12,30 L-34,12", Hex("8ad0e0"), 5);
        // The handle curves up to about y -1, which is where the hand holds it.
        brush.Rod("M-10,14 C-10,-6 14,-6 14,14", Hex("8ad0e0"), 3);
        brush.Shape("M-14,12 L18,12 L20,38 L-16,38Z", Hex("8ad0e0"), () => brush.Embroider(White, .7f, (2, 25)));
        brush.Bead(-36, 10, 6, Gold);
    }

    public static void JarOfScrews(Brush brush)
    {
        brush.Shape(Box(-15, -44, 30, 36, 8), Ice, () => brush.Band("M-8,-16 l6,-10 M2,-14 l6,-6 M4,-26 l-4,-8", Gold, 3));
        // The lid reaches from y -50 to -42 and so covers the upper edge of the jar at -44.
        brush.Patch(Box(-12, -50, 24, 8, 2), Hide);
    }
}
