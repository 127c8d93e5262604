/*
 * Supplies a picture for each kind of obstacle, chosen by the number in its name. Find checks the
 * number against the table All, which holds the size in cells and the drawing method, and passes
 * both to Picture.Standing. The methods draw in units around (0, 0), with up negative, and paint
 * later things over earlier ones, so the order of their lines matters. Ruin builds its blocks with
 * Iso, and both trees decorate the shared Tree.
 */
using SkiaSharp;
using static Art.Ink;
using static Art.Plants;
using static Art.Things;

namespace Art;

/// <summary>The plants, stones and ruins that the player clears from the garden, drawn around the centre of their cells.</summary>
public static class Obstacles
{
    /// <summary>The obstacles in the order of their numbers, from 1.</summary>
    static readonly (int Cells, Action<Ink> Draw)[] All =
        [(1, Bush), (1, Stump), (1, Rock), (1, OldTree), (1, ShyTree), (2, Boulder), (1, Crystals), (2, Ruin)];

    /// <summary>Returns an obstacle by its number, such as "obstacle_01".</summary>
    public static Picture? Find(string name)
    {
        // Numbers start at 1 and the array at 0, so "obstacle_01" is All[0], the bush, and number
        // 8 is All[7], the ruin; 0 and 9 give null. Since the position is the number, a new
        // obstacle goes at the end of All, or the later ones would be renumbered.
        int number = PictureName.NumberOf(name);
        return number >= 1 && number <= All.Length ? Picture.Standing(All[number - 1].Cells, 110, All[number - 1].Draw) : null;
    }

    static void Bush(Ink ink)
    {
        Shade(ink, 28);
        ink.Shape(Path("M-28,2 C-38,-6 -34,-20 -26,-22 C-28,-36 -10,-40 -4,-32 C4,-44 24,-38 22,-26 C34,-26 38,-8 28,2 C18,8 -18,8 -28,2Z"),
            Hex("4f9a4a"), 4, 8);
        ink.Stroke(Path("M-18,-8 C-10,-14 -14,-24 -4,-22 M4,-6 C6,-16 18,-14 16,-26 M-6,-2 C-2,-8 4,-4 2,-12"), Dark(Hex("4f9a4a"), 1.3f), 3);
        // The berries come last so that they lie on top of the leaves and strokes.
        foreach (var (x, y) in new[] { (-20f, -16f), (8f, -26f), (20f, -10f), (-3f, -14f) })
            ink.Shape(Oval(x, y, 3.8f, 3.8f), Hex("d8486a"), 2.4f, 1.4f, 0);
    }

    static void Stump(Ink ink)
    {
        Shade(ink, 24);
        ink.Shape(Path("M-18,-22 L18,-22 C17,-12 20,-4 28,2 C18,6 12,3 4,8 C-6,4 -14,8 -26,4 C-19,-4 -17,-12 -18,-22Z"), Hex("a06a42"), 4, 6);
        // The cut face covers the trunk's flat upper edge at -22, which makes the stump look
        // round.
        ink.Shape(Oval(0, -22, 19, 9), Hex("f0cf9a"), 3.8f, 0);
        ink.Stroke(Oval(0, -22, 12, 5.4f), Hex("c99a62"), 2.4f);
        ink.Stroke(Oval(1, -22, 5, 2.2f), Hex("c99a62"), 2.4f);
        ink.At(17, -9, () =>
        {
            // The stalk comes before the cap, which hides its upper end.
            ink.Shape(Box(-3, -2, 6, 9, 2), Paper, 2.8f, 1);
            ink.Shape(Path("M-9,0 C-8,-11 8,-11 9,0Z"), Hex("e8704a"), 3, 2);
        });
        Cord(ink, "M-14,-20 C-18,-30 -12,-34 -16,-40", Leaves, 3, 4);
        ink.At(-17, -42, () => Leaf(ink, Leaves), .18f);
    }

    static void Rock(Ink ink)
    {
        Shade(ink, 24);
        ink.Shape(Soft(6, (-22, 2), (-16, -16), (2, -24), (20, -12), (24, 3), (2, 8)), Hex("a9a2b8"), 3.5f, 7);
        ink.Stroke(Path("M-16,-4 q5,-7 10,-2 q4,-5 8,1"), Hex("6fb85a"), 4.4f);
    }

    /// <summary>Draws an old tree covered with ivy.</summary>
    static void OldTree(Ink ink)
    {
        // Only the tree is scaled by 1.2. The hollow, ivy and leaves are placed in unscaled units
        // to fit that size, so they have to be moved if the scale changes.
        ink.At(0, 0, () => Tree(ink, Hex("3f8f56")), 1.2f);
        ink.Fill(Oval(1, -10, 3.2f, 4.6f), Line);
        Cord(ink, "M-36,-44 C-22,-30 -4,-32 8,-42 C18,-50 30,-50 40,-42", Hex("7cc95c"), 3.4f, 5);
        foreach (var (x, y, turn) in new[] { (-27f, -42f, -20f), (-17f, -28f, 140f), (-4f, -42f, -10f), (6f, -35f, 120f), (18f, -55f, -30f),
                (28f, -41f, 130f) })
            ink.At(x, y, () => Leaf(ink, Hex("8fdc6a")), .17f, turn);
    }

    /// <summary>Draws a tree whose face hides behind its blossoms.</summary>
    static void ShyTree(Ink ink)
    {
        ink.At(0, 0, () => Tree(ink, Hex("f4a8c8")), 1.1f);
        foreach (var (x, y) in new[] { (-21f, -55f), (0f, -67f), (22f, -58f), (-29f, -39f), (32f, -41f), (14f, -25f) })
            ink.At(x, y, () => Flower(ink, Hex("fffaf0"), 7));
        // The blossoms leave the middle of the crown free, and the face is painted there after
        // them, so no petal covers an eye.
        foreach (float x in new[] { -10f, 9f }) ink.Fill(Oval(x, -41, 2.8f, 3.6f), Line);
        foreach (float x in new[] { -17f, 16f }) ink.Glow(x, -34, 9, Hex("ff4f7a").WithAlpha(190), add: false);
        ink.Stroke(Path("M-4,-34 q3.5,3 7,0"), Line, 2.6f);
    }

    /// <summary>Draws a sleeping boulder.</summary>
    static void Boulder(Ink ink)
    {
        Shade(ink, 54);
        ink.Shape(Soft(15, (-54, 8), (-50, -28), (-22, -56), (20, -58), (50, -30), (56, 6), (16, 20), (-26, 20)), Hex("a9a2b8"), 4.6f, 12);
        ink.Shape(Path("M-40,-42 C-30,-58 14,-66 32,-48 C22,-42 14,-50 4,-43 C-8,-36 -18,-50 -40,-42Z"), Hex("7cc46a"), 3.8f, 5);
        // The eyes sag by 3 units, half of their handle's 6, which makes them look closed.
        ink.Stroke(Path("M-26,-20 q7,6 14,0 M6,-20 q7,6 14,0 M-7,-6 q4,4 8,0"), Line, 4);
        ink.Stroke(Path("M38,-12 l-8,9 l7,7 M-44,-8 l8,6"), Dark(Hex("a9a2b8"), 1.5f), 3.4f);
        Letters.Draw(ink, "z", 38, -60, 26, SKColors.White);
        // This z is drawn with 19 instead of 26, 16 units to the right and 18 higher, so the
        // letters seem to drift away.
        Letters.Draw(ink, "z", 54, -78, 19, SKColors.White);
    }

    static void Crystals(Ink ink)
    {
        ink.Glow(0, -24, 46, Hex("9fe8ff").WithAlpha(190), add: false);
        Shade(ink, 22);
        // The two leaning crystals come before the tall middle one, whose foot is 3 units lower
        // and so looks nearer.
        foreach (var (x, y, width, height, turn, hex) in new[] { (-10f, 2f, 8f, 34f, -26f, "b58cff"), (10f, 2f, 8f, 30f, 28f, "8ff0d8"),
                (0f, 5f, 12f, 54f, 0f, "6fd8f8") })
            ink.At(x, y, () => Crystal(ink, Hex(hex), width, height), 1, turn);
    }

    static void Ruin(Ink ink)
    {
        var iso = new Iso(ink);
        Shade(ink, 58);
        // The floor is 8 high, so what stands on it starts at z = 8. The back row of columns is
        // drawn before the pieces in front.
        iso.Block(-.9f, -.9f, 0, 1.8f, 1.8f, 8, Buildings.Stone);
        iso.Block(-.78f, -.7f, 8, .34f, .34f, 62, Buildings.Stone);
        iso.Block(-.06f, -.78f, 8, .34f, .34f, 34, Buildings.Stone);
        iso.Block(.42f, -.74f, 8, .34f, .34f, 54, Buildings.Stone);
        // This block rests on the first column, whose top is at 8 + 62 = 70.
        iso.Block(-.84f, -.76f, 70, .5f, .46f, 9, Light(Buildings.Stone, .3f));
        iso.Block(.14f, .2f, 8, .62f, .34f, 18, Light(Buildings.Stone, .3f));
        iso.Block(-.7f, .34f, 8, .34f, .34f, 22, Buildings.Stone);
        // The ivy hangs down the first column, whose axis is at (-.61 + .53) * 32, about -3, in
        // the picture. It is placed in units, not cells, and has to be moved by hand if the column
        // moves.
        Cord(ink, "M-2,-74 C4,-60 -6,-52 0,-40 C4,-32 -2,-26 0,-20", Leaves, 4, 5);
        foreach (var (x, y) in new[] { (2f, -62f), (-3f, -48f), (2f, -34f), (28f, -18f) }) ink.At(x, y, () => Leaf(ink, Leaves), .2f);
        ink.At(-14, -22, () => Flower(ink, Hex("ffd24a"), 8));
        ink.At(34, 2, () => Flower(ink, Hex("ff9fbe"), 8));
    }
}
