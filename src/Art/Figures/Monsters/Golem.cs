/*
 * Builds a golem as a jointed figure: feet, arms and head hang from the body, and both faces and
 * the crest hang from the head. Build gives Add a drawing callback for each part, and the stone
 * ones go through Boulder, so that they are lit alike. Moss, Castle and Icicles fit Build's crest
 * parameter; Monsters passes one of them for each golem. MonsterClips finds the parts by name, so
 * a renamed joint would stop moving.
 */
using SkiaSharp;
using static Art.Ink;

namespace Art;

/// <summary>Boulders around a shining heart. The head is decorated with the golem's material.</summary>
static class Golem
{
    public static Figure Build(SKColor stone, SKColor glow, Action<Ink> crest) => new Figure()
        .Add("body", null, 0, -44, 10, ink =>
        {
            Boulder(ink, stone, Soft(15, (-62, -66), (-34, -98), (32, -98), (64, -64), (54, -6), (26, 16), (-28, 16), (-54, -8)),
                Soft(8, (-58, -66), (-33, -94), (30, -94), (58, -66), (30, -56), (-24, -58)));
            ink.Stroke(Path("M-48,-34 l12,6 l-5,9 l8,7 M47,-36 l-10,8 l5,9"), Dark(stone, 1.6f), 3.4f);
            // The halo comes before the gem and shows around it: its radius is 46, while the gem
            // reaches only 19 to each side.
            ink.Glow(0, -26, 46, glow.WithAlpha(190), add: false);
            Things.Facet(ink, Soft(3, (0, -52), (19, -28), (0, -2), (-19, -28)), glow);
        })
        .Add("legFar", "body", -26, 12, 7, ink => Foot(ink, stone))
        .Add("leg", "body", 28, 12, 8, ink => Foot(ink, stone))
        .Add("armFar", "body", -62, -62, 9, ink => Arm(ink, stone))
        .Add("arm", "body", 64, -62, 15, ink => ink.At(0, 0, () => Arm(ink, stone), flip: true))
        .Add("head", "body", -6, -82, 12, ink =>
        {
            // The chin reaches y 14, which is -68 in the body, and the body's top edge is at -98.
            // This overlap of 30 keeps the neck closed when the head tilts.
            Boulder(ink, stone, Soft(11, (-42, -2), (-44, -36), (-24, -58), (22, -58), (42, -36), (40, -2), (22, 14), (-24, 14)),
                Soft(6, (-38, -38), (-22, -54), (20, -54), (36, -38), (0, -34)));
        })
        .AddFaces("head", 0, 0, 13, (ink, isHurt) =>
        {
            // The else covers only the loop, so a hurt golem still gets the brow, mouth and teeth
            // below.
            if (isHurt) MonsterFace.DrawShut(ink, (-21, -12, 10), (15, -12, 10));
            else
                foreach (float x in new[] { -21f, 15f })
                {
                    ink.Shape(Oval(x, -15, 12, 13), Hex("4a3450"), 2, 0, 0);
                    ink.Glow(x, -14, 17, glow.WithAlpha(220), add: false);
                    ink.Fill(Oval(x, -13, 8, 9), Light(glow, .9f));
                    ink.Fill(Oval(x - 3, -17, 3.2f, 3.6f), SKColors.White);
                }
            // One brow spans both eyes and sags in the middle, which makes the frown. It follows
            // the eyes to cut off their tops: a socket begins at y -28, and the brow's lower edge
            // is near -24.5 there.
            var brow = Soft(5, (-42, -41), (-8, -32), (2, -32), (36, -41), (39, -31), (2, -21), (-8, -21), (-45, -31));
            ink.Shape(brow, Dark(stone, .3f), 3.4f, 3, 1.6f);
            ink.Stroke(Path("M-16,6 Q-3,2 10,6"), Line, 4);
            ink.Shape(Path("M-12,4 l2,-7 l5,6Z M1,3 l5,-6 l2,7Z"), Hex("fffaf0"), 2, 1, 0);
        })
        .Add("crest", "head", 0, 0, 14, crest);

    /// <summary>Draws moss with a flower.</summary>
    public static void Moss(Ink ink)
    {
        Things.Cord(ink, "M10,-62 Q14,-72 12,-80", Things.Leaves, 3, 6);
        ink.At(12, -86, () => Things.Flower(ink, Hex("fff6fb"), 13));
        ink.Shape(Path("M-40,-38 C-46,-58 -28,-74 -8,-68 C4,-76 32,-72 40,-50 C44,-42 36,-36 31,-42 C28,-32 18,-34 16,-44 C10,-34 0,-36 -4,-46 " +
            "C-8,-34 -20,-34 -22,-44 C-26,-34 -38,-32 -40,-38Z"), Hex("7cc46a"), 4, 5);
    }

    /// <summary>Draws the battlements of a sandcastle.</summary>
    public static void Castle(Ink ink)
    {
        // The pole's foot at y -76 is below the battlement's top at -82, so the wall, painted
        // later, hides it.
        Things.Cord(ink, "M4,-76 L4,-108", Things.Wood, 3, 6);
        ink.Shape(Path("M5,-110 L32,-101 L5,-90Z"), Hex("e8505b"), 3.4f, 3);
        ink.Shape(Soft(3, (-36, -48), (-38, -82), (-22, -82), (-22, -72), (-8, -72), (-8, -82), (8, -82), (8, -72), (22, -72), (22, -82), (38, -82), (36, -48)),
            Hex("f0cc90"), 4, 6);
        ink.Stroke(Path("M-24,-58 h9 M12,-60 h10 M-4,-54 h7"), Hex("b88a52"), 3);
    }

    /// <summary>Draws icicles that point upwards.</summary>
    public static void Icicles(Ink ink)
    {
        foreach (var (x, height, turn) in new[] { (-26f, 36f, -26f), (28f, 38f, 26f), (-11f, 50f, -9f), (14f, 56f, 10f) })
            ink.At(x, -46, () => Things.Crystal(ink, Hex("c8f0ff"), 9, height), turn: turn);
    }

    /// <summary>
    /// The shoulder is at (0, 0). The forearm starts at y 18 and covers the end of the upper arm,
    /// so it must come second.
    /// </summary>
    static void Arm(Ink ink, SKColor stone)
    {
        Boulder(ink, Dark(stone, .3f), Soft(12, (-20, -14), (12, -16), (18, 30), (-18, 34)), Soft(5, (-16, -10), (8, -12), (4, 0), (-14, 2)));
        Boulder(ink, stone, Soft(11, (-36, 32), (-14, 18), (18, 22), (26, 52), (20, 88), (-8, 96), (-36, 84), (-42, 56)),
            Soft(6, (-32, 34), (-14, 23), (14, 26), (18, 38), (-12, 40), (-34, 50)));
        ink.Stroke(Path("M-22,92 Q-24,80 -21,70 M-6,94 Q-7,82 -5,72 M9,90 Q10,80 8,72"), Line, 3.4f);
    }

    static void Foot(Ink ink, SKColor stone) =>
        Boulder(ink, Dark(stone, .3f), Soft(9, (-20, -8), (18, -8), (24, 18), (20, 32), (-24, 32), (-26, 18)), Soft(4, (-16, 4), (14, 4), (17, 12), (-19, 12)));

    /// <param name="top">The side of the boulder that is lit.</param>
    static void Boulder(Ink ink, SKColor stone, SKPath shape, SKPath top)
    {
        // The light is clipped to the shape, so a top may overshoot its boulder. It comes second
        // because the fill would cover it.
        ink.Shape(shape, stone, 4.4f, 9, 2);
        ink.Inside(shape, () => ink.Fill(top, Light(stone, .8f).WithAlpha(190)));
    }
}
