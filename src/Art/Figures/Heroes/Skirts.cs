/*
 * Paints what a hero wears or carries at the waist, layer by layer onto the given Brush, so
 * whatever is drawn later covers what came before. The garments begin at about x = ±19, y = -2,
 * which overlaps the trunk outline in Tops that ends at y = 2; lowering that edge would open a
 * gap. Many go through Cloth, which adds folds, embroidery and a hem and is the one place here
 * where a rare hero looks different. Symmetrical pieces give only their right half inside
 * Ink.Mirrored. Nothing is stored between calls.
 */
using SkiaSharp;
using static Art.Brush;
using static Art.Ink;
using static Art.Things;

namespace Art;

/// <summary>Clothes that hang from the waist. The centre of the waist is (0, 0), the ground at y = 92.</summary>
public static class Skirts
{
    public static void Gown(Brush brush)
    {
        // The underskirt comes first and shows where the front panels part, from x = ±1 at the
        // waist to about ±34 near the ground.
        brush.Shape("M-19,-2 C-36,16 -50,52 -60,82 Q-46,92 -30,86 Q-16,94 0,88 Q16,94 30,86 Q46,92 60,82 C50,52 36,16 19,-2Z", brush.Sub,
            () => Folds(brush, "M-6,20 L-14,88 L-7,88Z M8,24 L12,88 L19,88Z", brush.Sub));
        brush.Ink.Mirrored(() => Cloth(brush, "M1,-2 C6,30 18,62 34,78 Q52,80 64,70 C54,40 38,12 20,-3Z", "M2,0 C7,30 19,60 35,76 Q52,78 64,68",
            brush.Main, (26, 28), (42, 58)));
    }

    public static void Robe(Brush brush) => Cloth(brush, "M-19,-2 C-28,24 -38,52 -44,76 Q0,90 44,76 C38,52 28,24 19,-2Z", "M-46,72 Q0,86 46,72",
        brush.Main, (-24, 60), (0, 66), (24, 60));

    public static void Wrap(Brush brush)
    {
        Cloth(brush, "M-20,-2 C-27,24 -24,52 -36,82 Q0,92 38,82 C25,52 27,24 20,-2Z", "M-38,80 Q0,90 40,80", brush.Main, (-14, 24), (-8, 48), (-20, 68),
            (18, 62));
        brush.Band("M10,4 Q10,50 0,85", brush.Trim, 2.4f);
    }

    public static void Hakama(Brush brush) => brush.Ink.Mirrored(() => brush.Shape("M0,-2 L2,76 Q26,82 48,72 C40,44 30,18 20,-2Z", brush.Sub, () =>
    {
        Folds(brush, "M7,4 L13,80 L19,80Z M14,4 L30,80 L36,78Z", brush.Sub);
        brush.Embroider(brush.Main, .7f, (28, 62));
    }));

    public static void Frilled(Brush brush)
    {
        // The puffs follow the hem a little lower, at y = 52 against 47.5 in the middle, so the
        // cloth drawn next hides their tops and leaves a frill.
        brush.Shape(Puffs(9, (-44, 42), (-31, 48), (-16, 51), (0, 52), (16, 51), (31, 48), (44, 42)), White);
        Cloth(brush, "M-19,-2 C-34,6 -46,22 -51,37 Q0,58 51,37 C46,22 34,6 19,-2Z", "M-52,34 Q0,55 52,34", brush.Main, (-30, 28), (0, 34), (30, 28));
    }

    public static void Petals(Brush brush)
    {
        // Long petals lie behind, and the shorter ones of the next line cover the gaps between
        // them. Within each row the inner petals come last, to overlap the outer ones.
        foreach (float turn in new[] { -34f, 34, 0 }) Petal(brush, turn, 66, brush.Trim);
        foreach (float turn in new[] { -46f, 46, -17, 17 }) Petal(brush, turn, 54, brush.Main);
    }

    public static void Mermaid(Brush brush)
    {
        // The fin is painted before the body, whose lower edge then hides the joint.
        brush.Shape("M-20,40 Q-30,66 -54,78 Q-36,88 -22,80 Q-10,90 2,82 Q14,90 26,80 Q40,88 54,76 Q30,66 20,40Z", brush.Sub);
        brush.Shape("M-19,-2 C-32,18 -26,44 -20,58 Q0,68 20,58 C26,44 32,18 19,-2Z", brush.Main, () =>
        {
            // Rows of scales are 10 apart, each with six arcs 12 wide. Odd rows shift by half a
            // scale: row 0 starts at x = -36, row 1 at -30.
            for (int row = 0; row < 5; row++)
                brush.Stroke($"M{-36 + row % 2 * 6},{10 + row * 10}" + string.Concat(Enumerable.Repeat(" q6,9 12,0", 6)), Light(brush.Main), 1.6f);
        });
    }

    public static void Sheath(Brush brush)
    {
        brush.Shape("M-19,-2 C-29,20 -27,50 -30,78 Q0,86 30,78 C27,50 29,20 19,-2Z", brush.Main,
            () => Folds(brush, "M-14,10 L-21,84 L-16,84Z M15,10 L17,84 L22,84Z", brush.Main));
        brush.Patch("M-7,0 L9,0 L12,56 L1,66 L-10,56Z", brush.Sub, () => brush.Stroke("M-12,18 h26 M-12,32 h26 M-12,46 h26", Gold, 4));
        // The waistband comes last because it has to cover the upper edge of the front panel.
        brush.Patch("M-20,-2 L20,-2 L25,12 Q1,22 -25,12Z", Gold);
    }

    public static void Tassets(Brush brush)
    {
        Cloth(brush, "M-19,-2 Q-32,18 -38,42 Q0,54 38,42 Q32,18 19,-2Z", "M-40,39 Q0,51 40,39", brush.Main, (0, 30));
        brush.Ink.Mirrored(() =>
        {
            // The lower plate is drawn first, so that the upper one overlaps it like a roof tile.
            brush.Patch("M13,12 L30,10 L39,28 Q30,36 18,34Z", brush.Sub);
            brush.Patch("M8,0 L21,-2 L32,15 Q24,22 13,21Z", brush.Sub, () => brush.Stroke("M32,15 Q24,22 13,21", brush.Trim, 5));
        });
    }

    public static void Coattails(Brush brush)
    {
        // Takes the colour of the hose, or the outfit's second colour if there is none, and fills
        // the space between the tails.
        brush.Shape("M-18,-2 L-22,22 L0,26 L22,22 L18,-2Z", Hex(brush.Hero.Outfit.Legs.Hose ?? brush.Hero.Outfit.Sub));
        brush.Ink.Mirrored(() => Cloth(brush, "M8,-2 Q10,34 20,62 Q34,62 44,52 Q32,22 20,-2Z", "M18,60 Q34,60 46,49", brush.Main, (26, 42)));
    }

    public static void Tunic(Brush brush) => Cloth(brush, "M-19,-2 Q-29,14 -35,34 Q0,46 35,34 Q29,14 19,-2Z", "M-37,31 Q0,43 37,31", brush.Main,
        (-18, 22), (0, 26), (18, 22));

    public static void Loincloth(Brush brush)
    {
        brush.Shape("M-19,-2 L-22,22 L0,30 L22,22 L19,-2Z", brush.Sub);
        Cloth(brush, "M-11,-2 L13,-2 L14,48 L1,62 L-12,48Z", "M-14,45 L1,60 L16,45", brush.Main, (1, 36));
    }

    /// <summary>
    /// Bypasses Cloth, since a hem band could not follow the torn points; rarity therefore changes
    /// nothing here.
    /// </summary>
    public static void Jagged(Brush brush) =>
        brush.Shape("M-19,-2 Q-27,12 -33,31 L-20,26 L-12,38 L1,28 L13,38 L21,26 L33,31 Q27,12 19,-2Z", Dark(brush.Main, .25f));

    /// <summary>
    /// The inner edge runs from x = 0 to 2, so the mirrored legs meet at the waist and stand 4
    /// apart at the hem. No motifs are passed, so Embroider gets an empty array.
    /// </summary>
    public static void Shorts(Brush brush) =>
        brush.Ink.Mirrored(() => Cloth(brush, "M0,-2 L2,38 Q16,43 30,36 Q29,14 19,-2Z", "M0,35 Q16,40 32,33", brush.Main));

    public static void Apron(Brush brush) => brush.Patch("M-15,0 L17,0 Q26,22 25,36 Q1,48 -23,36 Q-24,22 -15,0Z", White,
        () => brush.Stroke("M-7,16 L9,16 Q9,30 1,30 Q-7,30 -7,16", Dark(White), 1.6f));

    public static void SmithsApron(Brush brush)
    {
        brush.Shape("M-19,-2 L20,-2 L24,56 Q0,64 -23,56Z", brush.Main);
        // The tools reach down to y = 26 and the pocket starts at 22, so they must be drawn before
        // it to seem tucked in.
        brush.Band("M-6,26 L-8,10 M7,26 L9,12", Steel, 4);
        brush.Patch("M-13,22 L14,22 L13,44 L-12,44Z", Dark(brush.Main, .5f));
    }

    public static void Satchel(Brush brush) => brush.Put(-28, 14, () =>
    {
        brush.Ink.Shape(Box(-16, -12, 32, 26, 6), Leather, 3, 4, 1.5f);
        brush.Ink.Shape(Soft(5, (-17, -13), (17, -13), (15, 0), (0, 5), (-15, 0)), Light(Leather, .5f), 2, 2, 1);
        brush.Ink.Shape(Oval(0, 3, 3, 3), Gold, 1.6f, 1, 0);
    }, turn: 12);

    public static void Medicine(Brush brush) => brush.Put(-30, 18, () => Bottle(brush.Ink, Hex("8ae04a")), .46f, turn: 14);

    public static void GateKey(Brush brush) => brush.Put(-8, 12, () =>
    {
        brush.Ink.Wire(Path("M0,6 L0,28 L7,28 M0,22 L6,22"), Gold, 3, 7);
        brush.Ink.Wire(Oval(0, 0, 5.5f, 5.5f), Gold, 3, 7);
    });

    /// <summary>
    /// Draws a petal pointing down and turns it about (0, -4). Positive turns go to the left: with
    /// length 66 and turn 34 the tip lands near (-39, 54).
    /// </summary>
    static void Petal(Brush brush, float turn, float length, SKColor color) =>
        brush.Shape(Map(Path($"M-8,0 Q-30,{length * .7f} 0,{length} Q30,{length * .7f} 8,0Z"), SKMatrix.CreateRotationDegrees(turn, 0, -4)), color);

    static void Folds(Brush brush, string wedges, SKColor color) => brush.Flat(wedges, Dark(color).WithAlpha(170));

    /// <summary>
    /// Folds, embroidery and hem are painted in this order inside the outline, so the hem stays
    /// unbroken. The hem path should start slightly outside the outline, as in Tunic with ±37
    /// against ±35, to reach both edges.
    /// </summary>
    static void Cloth(Brush brush, string outline, string hem, SKColor color, params (float, float)[] motifs) => brush.Shape(outline, color, () =>
    {
        // The wedges run to y = 90 for every length of cloth; short garments rely on Shape to cut
        // them off.
        Folds(brush, "M-11,6 L-30,90 L-20,90Z M12,6 L22,90 L32,90Z", color);
        brush.Embroider(brush.Hero.IsRare ? Hex("ffe9a0") : Light(color, 1.5f), .62f, motifs);
        brush.Band(hem, brush.Hero.IsRare ? Gold : brush.Trim, 6);
    });
}
