/*
 * Builds a mushroom as a jointed figure: feet, arms, faces and the cap all hang from the stem,
 * which is the body. Build's pattern callback receives the spot colour and paints the cap; Moons,
 * Moss and Blossoms are the patterns that Monsters passes. The sleepy kind differs only in its
 * resting face.
 */
using SkiaSharp;
using static Art.Ink;

namespace Art;

/// <summary>A mushroom that looks out from under a cap that is too large for it.</summary>
static class Mushroom
{
    /// <param name="pattern">Draws the decoration of the cap, which is clipped at its edge.</param>
    /// <param name="isSleepy">Whether it looks sleepy; otherwise it frowns.</param>
    public static Figure Build(SKColor cap, SKColor spot, SKColor stem, Action<Ink, SKColor> pattern, bool isSleepy = false) => new Figure()
        .Add("body", null, 0, -14, 10, ink =>
        {
            var path = Path("M-44,-80 C-58,-34 -58,-8 -44,5 C-22,14 24,14 44,5 C58,-8 56,-34 44,-80Z");
            ink.Shape(path, stem, 4.6f, 9);
            ink.Inside(path, () =>
            {
                // The cheeks lie 36 to each side of x -8, where the face has its joint. The clip
                // cuts off the glow that would pass the stem's edge.
                foreach (float x in new[] { -44f, 28f }) ink.Glow(x, -18, 14, Hex("ff7f8a").WithAlpha(170), add: false);
            });
        })
        .Add("footFar", "body", -24, 7, 8, ink => Foot(ink, stem))
        .Add("foot", "body", 22, 8, 9, ink => Foot(ink, stem))
        .Add("armFar", "body", -46, -24, 9, ink => Arm(ink, stem))
        .Add("arm", "body", 46, -24, 9, ink => ink.At(0, 0, () => Arm(ink, stem), flip: true))
        .AddFaces("body", -8, -36, 11, (ink, isHurt) =>
        {
            // The frown is 0 for the sleepy kind, which leaves the eyes whole for the lids to
            // cover.
            MonsterFace.DrawEyes(ink, isHurt, (-20, 0, 12), (18, 0, 12), Hex("7a4a2a"), isSleepy ? 0 : 5);
            // A hurt mushroom has shut eyes that need no lids, so a sleepy one that is hit gets
            // the same mouth and tooth as the others.
            if (isSleepy && !isHurt)
            {
                foreach (float x in new[] { -20f, 18f })
                {
                    // The lid is a patch in the stem's colour. Its half width of 15 is the eye's
                    // radius of 12 plus 3 for the outer half of the outline; for the eye at 18 it
                    // runs from 3 to 33. These numbers must follow the eyes if those change.
                    ink.Fill(Path($"M{x - 15},1 L{x - 15},-18 L{x + 15},-18 L{x + 15},1 Q{x},4 {x - 15},1Z"), stem);
                    ink.Stroke(Path($"M{x - 14},1 Q{x},4 {x + 14},1"), Line, 4.4f);
                }
                ink.Shape(Oval(-2, 22, 5, 6), Hex("8c2440"), 3, 0, 0);
                return;
            }
            ink.Shape(Path("M-12,25 l4,-10 l5,8Z"), Hex("fffaf0"), 2, 1, 0);
            ink.Stroke(Path("M-17,26 Q-2,19 13,26"), Line, 4);
        })
        .Add("cap", "body", 0, -70, 14, ink =>
        {
            var path = Path("M-90,10 C-102,-4 -82,-24 -68,-46 C-50,-80 -26,-116 20,-122 C44,-124 56,-106 44,-92 C52,-78 60,-62 70,-44 " +
                "C82,-24 102,-4 90,10 C78,22 62,8 46,14 C30,21 18,8 2,14 C-14,21 -28,8 -44,14 C-62,20 -78,22 -90,10Z");
            ink.Shape(path, cap, 4.6f, 12);
            // Patterns may run past the rim, because the clip trims them. The shine comes last to
            // lie over the pattern.
            ink.Inside(path, () =>
            {
                pattern(ink, spot);
                ink.Fill(Path("M-48,-50 C-32,-84 -12,-104 8,-110 C-6,-94 -26,-74 -36,-48 C-39,-41 -51,-43 -48,-50Z"), SKColors.White.WithAlpha(110));
            });
        });

    public static void Moons(Ink ink, SKColor color)
    {
        ink.Stroke(Path("M-106,-14 C-50,5 50,5 106,-16"), color, 9);
        foreach (var (x, y, scale, turn) in new[] { (-38f, -34f, .36f, -10f), (10, -62, .46f, 8), (46, -30, .32f, 20) })
            ink.At(x, y, () => Things.Moon(ink, color), scale, turn);
    }

    /// <summary>Draws a fringe of moss.</summary>
    public static void Moss(Ink ink, SKColor color)
    {
        // The lower edge at y 30 is below the cap's rim, so the clip leaves only the wavy upper
        // edge in sight.
        ink.Shape(Path("M-110,30 L-110,-20 Q-88,-34 -72,-18 Q-56,-30 -40,-14 Q-22,-28 -6,-12 Q12,-28 28,-12 Q44,-30 60,-16 Q80,-32 110,-16 L110,30Z"),
            Hex("8fd46a"), 3.4f, 5);
        foreach (var (x, y, radius) in new[] { (-20f, -60f, 9f), (22, -84, 7), (34, -46, 10) }) ink.Shape(Oval(x, y, radius, radius), color, 3, 3, 0);
    }

    /// <summary>Draws the flowers of a plum tree.</summary>
    public static void Blossoms(Ink ink, SKColor color)
    {
        ink.Stroke(Path("M-106,-12 C-50,7 50,7 106,-14"), color, 9);
        foreach (var (x, y, radius, turn) in new[] { (-36f, -34f, 18f, 10f), (12, -66, 22, -8), (46, -26, 15, 30) })
            ink.At(x, y, () => Things.Flower(ink, color, radius), turn: turn);
    }

    static void Foot(Ink ink, SKColor stem) => ink.Shape(Path("M-19,0 C-19,-16 17,-16 19,0 C19,11 -21,11 -19,0Z"), Dark(stem, .7f), 4.4f, 4);

    /// <summary>
    /// The arm reaches to the left of its shoulder, so Build flips it for the other side.
    /// </summary>
    static void Arm(Ink ink, SKColor stem) => ink.Shape(Path("M8,-10 C-8,-12 -24,0 -26,12 C-26,22 -16,26 -8,20 C2,16 10,8 12,-2Z"), stem, 4.4f, 4);
}
