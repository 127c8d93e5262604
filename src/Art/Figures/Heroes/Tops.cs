/*
 * Paints clothes and ornaments of the upper body onto the given Brush, from the bottom layer up.
 * Garments such as Armor or Coat first fill the shared Trunk outline, then add details inside it
 * and close the waist with Belt, Sash or a band of their own. Pieces such as Bib, Strap, Mantle
 * and Scarf do not fill the trunk, so they belong on top of a garment that is already painted.
 * Colours come from the brush and its hero, and no state is kept.
 */
using SkiaSharp;
using static Art.Brush;
using static Art.Ink;
using static Art.Things;

namespace Art;

/// <summary>Clothes on the torso. The centre of the waist is (0, 0), the neck at y = -58.</summary>
public static class Tops
{
    /// <summary>
    /// The half-width is 19 at the waist and 27 at the shoulders. Belts and sashes reach ±20 to
    /// cover the edge, and the skirts start at about ±19, so a change here affects them as well.
    /// </summary>
    const string Trunk = "M-19,2 C-19,-16 -24,-30 -27,-47 C-22,-55 -10,-58 0,-58 C10,-58 22,-55 27,-47 C24,-30 19,-16 19,2 Q0,6 -19,2Z";

    /// <summary>
    /// Reaches down to y = -50, 8 below the top of the trunk, so that no gap appears between them.
    /// </summary>
    public static void Neck(Brush brush) => brush.Shape("M-8,-50 L-7,-76 L9,-76 L10,-50Z", Dark(brush.Skin, .6f));

    public static void Armor(Brush brush)
    {
        brush.Shape(Trunk, brush.Main);
        // The belly plate goes under the breastplate, which is drawn next and overlaps its upper
        // edge.
        brush.Patch("M-20,-20 L20,-20 L19,-8 Q1,-2 -19,-8Z", Dark(brush.Sub, .4f));
        brush.Patch("M-25,-48 Q-12,-56 1,-50 Q14,-56 25,-48 C27,-30 18,-20 1,-13 C-16,-20 -27,-30 -25,-48Z", brush.Sub, () =>
        {
            // Shades the right half from the middle line at x = 1. The rectangle is larger than
            // the plate and relies on being drawn inside the patch.
            brush.Flat("M1,-52 L30,-52 L30,-10 L1,-10Z", Dark(brush.Sub).WithAlpha(90));
            brush.Stroke("M-25,-47 Q-12,-55 1,-49 Q14,-55 25,-47", brush.Trim, 6);
            brush.Stroke("M-18,-40 Q-17,-31 -11,-26", SKColors.White.WithAlpha(200), 2.4f);
        });
        brush.Gem(1, -34, 4.5f, brush.Main);
        Belt(brush);
    }

    public static void Robe(Brush brush)
    {
        brush.Shape(Trunk, brush.Main, () =>
        {
            // The insert runs on to y = 6, where the sash hides its end.
            brush.Patch("M-12,-60 L14,-60 L6,6 L-4,6Z", brush.Sub);
            brush.Band("M-12,-58 L-4,4 M14,-58 L6,4", brush.Trim, 3);
        });
        Sash(brush);
    }

    public static void Bodice(Brush brush)
    {
        brush.Shape(Trunk, brush.Sub, () =>
        {
            // Covers the blouse from the neckline down, leaving the second colour visible above
            // it.
            brush.Patch("M-30,-38 Q-12,-46 1,-36 Q14,-46 30,-38 L30,10 L-30,10Z", brush.Main);
            // Two zigzags mirrored about x = 1 (-4 against 6) cross to form the lacing.
            brush.Stroke("M-4,-30 L6,-23 L-4,-16 L6,-9 M6,-30 L-4,-23 L6,-16 L-4,-9", brush.Trim, 1.6f);
        });
        brush.Band("M-19,0 Q0,5 19,0", brush.Trim, 5);
    }

    public static void Coat(Brush brush)
    {
        brush.Shape(Trunk, brush.Sub, () =>
        {
            // The two fronts leave a strip of the shirt open around x = 1, where the buttons sit.
            brush.Patch("M-10,-60 Q-5,-30 -8,8 L-32,8 L-32,-60Z M12,-60 Q7,-30 10,8 L32,8 L32,-60Z", brush.Main);
            foreach (float y in new[] { -34f, -24, -14 }) brush.Bead(1, y, 1.5f, Gold);
        });
        // The lapels hide the front edges of the coat but end at x = -7 and 9, so the buttons stay
        // visible.
        brush.Patch("M-9,-59 L-20,-50 L-14,-44 L-17,-39 L-7,-24Z M11,-59 L22,-50 L16,-44 L19,-39 L9,-24Z", brush.Trim);
        Belt(brush);
    }

    public static void Jerkin(Brush brush)
    {
        brush.Shape(Trunk, brush.Main, () =>
        {
            brush.Patch("M-11,-60 L1,-30 L13,-60Z", brush.Sub);
            brush.Stroke("M-4,-47 L6,-44 M-3,-40 L5,-38", Hide, 1.5f);
            brush.Stroke("M1,-28 L1,0", Dark(brush.Main, 1.3f), 1.6f);
        });
        Belt(brush);
    }

    public static void Vest(Brush brush)
    {
        // The trunk is filled with skin, and the chest lines come before the vest so that its
        // fronts can cover them.
        brush.Shape(Trunk, brush.Skin, () =>
        {
            brush.Stroke("M-10,-32 Q-3,-29 1,-34 Q5,-29 12,-32 M1,-26 L1,-12", Dark(brush.Skin, 1.4f), 1.6f);
            brush.Patch("M-11,-60 Q-6,-30 -13,8 L-32,8 L-32,-60Z M13,-60 Q8,-30 15,8 L32,8 L32,-60Z", brush.Main);
            brush.Stroke("M-13,-58 Q-8,-30 -15,6 M15,-58 Q10,-30 17,6", Gold, 3);
        });
        Sash(brush);
    }

    public static void Kimono(Brush brush)
    {
        brush.Shape(Trunk, brush.Main, () =>
        {
            brush.Flat("M-10,-60 L1,-42 L12,-60Z", brush.Skin);
            brush.Band("M-11,-58 L4,-36", White, 4.5f);
            // Drawn second, so that this side of the collar crosses over the other. Its lower end
            // at y = -22 disappears under the broad sash.
            brush.Band("M13,-58 L-10,-22", White, 4.5f);
        });
        brush.Patch("M-22,-21 Q0,-18 22,-21 L21,3 Q0,6 -21,3Z", brush.Sub);
        brush.Band("M-21,-9 Q0,-6 21,-9", brush.Trim, 2.4f);
        brush.Flower(1, -8, 6, brush.Trim);
    }

    public static void Overalls(Brush brush)
    {
        brush.Shape(Trunk, brush.Sub, () => brush.Band("M-13,-58 L-11,-36 M15,-58 L13,-36", brush.Main, 5));
        // The bib starts at y = -39 and covers the ends of the straps at -36; the buttons then
        // mark where they are fastened.
        brush.Patch("M-15,-39 L17,-39 L20,4 L-19,4Z", brush.Main);
        brush.Patch("M-6,-27 L8,-27 L7,-14 L-5,-14Z", Dark(brush.Main, .5f));
        brush.Bead(-11, -35, 2.4f, Gold);
        brush.Bead(13, -35, 2.4f, Gold);
        Belt(brush);
    }

    public static void Bib(Brush brush)
    {
        brush.Band("M-10,-56 L-11,-36 M12,-56 L13,-36", White, 3);
        brush.Patch("M-13,-38 L15,-38 L17,4 L-15,4Z", White, () => brush.Embroider(brush.Main, .7f, (1, -20)));
        brush.Band("M-19,0 Q0,5 19,0", brush.Trim, 5);
    }

    /// <summary>
    /// Runs from the right shoulder to the left hip, the side on which Skirts.Satchel hangs.
    /// </summary>
    public static void Strap(Brush brush) => brush.Band("M18,-54 Q2,-26 -17,-6", Hide, 5);

    public static void Mantle(Brush brush)
    {
        // Without a cape colour it falls back to the second colour, not to the trim as Scarf does,
        // because the border in the trim colour would vanish.
        brush.Shape("M-10,-60 Q-30,-58 -36,-34 Q-16,-24 1,-40 Q18,-24 36,-34 Q30,-58 12,-60Z", Hex(brush.Hero.Outfit.Cape ?? brush.Hero.Outfit.Sub),
            () => brush.Stroke("M-36,-34 Q-16,-24 1,-40 Q18,-24 36,-34", brush.Trim, 6));
        brush.Gem(1, -45, 4, brush.Trim);
    }

    public static void BroadCollar(Brush brush) => brush.Patch("M-26,-52 Q0,-62 27,-52 C24,-20 -23,-20 -26,-52Z", Gold, () =>
    {
        brush.Stroke("M-20,-54 C-16,-30 17,-30 21,-54", brush.Sub, 5);
        // Skin painted over the gold cuts out the neckline, down to y = -48 in the middle.
        brush.Patch("M-10,-60 C-8,-44 10,-44 12,-60Z", brush.Skin);
    });

    public static void Fleece(Brush brush) => brush.Shape(Puffs(8, (-24, -52), (-14, -48), (-5, -45), (6, -45), (15, -48), (24, -52)), White);

    public static void Scarf(Brush brush)
    {
        var color = Hex(brush.Hero.Outfit.Cape ?? brush.Hero.Outfit.Trim);
        // The hanging end comes first, so that the loop around the neck covers its top.
        brush.Patch("M-16,-48 L-5,-46 L-7,-14 L-18,-16Z", color, () => brush.Stroke("M-20,-22 L-4,-20 M-20,-29 L-4,-27", White, 2.6f));
        brush.Shape("M-18,-62 Q1,-56 20,-62 Q25,-52 19,-46 Q1,-36 -17,-46 Q-23,-52 -18,-62Z", color,
            () => brush.Stroke("M-16,-53 Q0,-44 18,-54", Dark(color, 1.2f), 1.8f));
    }

    public static void Bell(Brush brush)
    {
        brush.Band("M-12,-54 Q1,-46 14,-54", Red, 4);
        brush.Bead(1, -43, 7, Gold);
        // The slit must follow the bead, which would otherwise cover it.
        brush.Stroke("M1,-42 v5", Line, 1.8f);
    }

    public static void Necktie(Brush brush)
    {
        brush.Patch("M1,-47 L-12,-53 L-12,-39Z M1,-47 L14,-53 L14,-39Z", brush.Trim);
        // Hides the point where the two wings of the bow meet.
        brush.Bead(1, -47, 3, brush.Trim);
    }

    public static void Pendant(Brush brush)
    {
        brush.Band("M-12,-56 Q1,-34 14,-56", Gold, 1.6f);
        // The chain's lowest point is y = -45, so the gem at -42 seems to hang from it.
        brush.Gem(1, -42, 4.5f, brush.Trim);
    }

    static void Belt(Brush brush)
    {
        brush.Patch("M-20,-5 Q0,-2 20,-5 L20,3 Q0,7 -20,3Z", Hide);
        brush.Put(1, 1, () =>
        {
            brush.Ink.Shape(Box(-6, -6, 12, 12, 3), Gold, 2, 2, 1);
            // A smaller box in the belt's colour turns the gold one into a frame.
            brush.Ink.Fill(Box(-2.5f, -2.5f, 5, 5, 1), Hide);
        });
    }

    static void Sash(Brush brush)
    {
        // The loose ends come before the band that covers their tops. They reach y = 30, so a
        // skirt painted afterwards would hide them.
        brush.Patch("M-12,0 L-19,28 L-10,25 L-6,30 L-5,0Z", brush.Trim);
        brush.Patch("M-20,-8 Q0,-4 20,-8 L20,3 Q0,7 -20,3Z", brush.Trim, () => brush.Stroke("M-18,-3 Q0,3 18,-2", Dark(brush.Trim), 1.5f));
    }
}
