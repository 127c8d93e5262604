/*
 * Draws the symbols of researches, either from the table or, for other names, from the shared
 * icons. Find decides whether a name can be drawn and wraps Draw in a picture; Draw is also called
 * directly by Marks for parts of its own symbols. The drawings are built from the shapes of Ink
 * and Things, while House and Gear hold what the buildings and the cogwheels have in common.
 */
using SkiaSharp;
using static Art.Ink;
using static Art.Things;

namespace Art;

/// <summary>The researches of the academy, about 78 units wide around (0, 0). One without its own drawing uses the icon of its name.</summary>
public static class Researches
{
    static readonly Dictionary<string, Action<Ink>> All = new()
    {
        ["magic-potion"] = MagicPotion, ["anvil"] = Anvil,
        ["wheat"] = Wheat, ["gold-mine"] = GoldMine, ["castle"] = Castle,
        ["warehouse"] = Warehouse, ["backpack"] = Backpack, ["holy-grail"] = HolyGrail,
        ["bookshelf"] = Bookshelf, ["gears"] = Gears, ["cog"] = Cog,
        ["notebook"] = Notebook,
    };

    public static Picture? Find(string name)
    {
        // The alias is replaced before the lambda captures the name, so Draw receives "notebook".
        // Draw itself does not know the alias.
        if (name == "sample_item") name = "notebook";
        return All.ContainsKey(name) || Icons.HasShape(name) ? Picture.Icon(ink => Draw(ink, name)) : null;
    }

    /// <summary>
    /// A name outside the table goes straight to Icons without a check; only Find tests HasShape
    /// first.
    /// </summary>
    public static void Draw(Ink ink, string name)
    {
        if (All.TryGetValue(name, out var draw)) draw(ink);
        else Icons.Draw(ink, name, 66, SKColors.White, Hex("8fb0e0"));
    }

    /// <summary>
    /// The star is handed over as an action, so Bottle determines when in its own painting it
    /// appears.
    /// </summary>
    static void MagicPotion(Ink ink) => Bottle(ink, Hex("5f9cf8"), () => ink.At(0, 15, () => Star(ink), .5f));

    static void Anvil(Ink ink)
    {
        ink.Shape(Path("M-18,16 L18,16 L26,34 L-26,34Z"), Hex("7f8aa8"), 4, 5);
        ink.Shape(Path("M-40,-14 L34,-14 C34,0 22,4 14,6 L16,18 L-16,18 L-13,6 C-28,4 -38,-4 -40,-14Z"), Hex("aab6d0"), 4.2f, 7);
        ink.At(22, -17, () => Tools.Hammer(ink, Hex("e8554a")), .3f, -52);
        ink.At(-24, -22, () => Fx.Spark(ink, Hex("ffd27a"), 14));
    }

    static void Wheat(Ink ink) => Icons.Picture(ink, "sheaf-of-rice", 76);

    static void GoldMine(Ink ink) => House(ink, Buildings.Mine, 20, .43f);

    static void Castle(Ink ink) => House(ink, Buildings.Base, 21, .34f);

    static void Warehouse(Ink ink) => House(ink, Buildings.Storage, 18, .5f);

    static void Backpack(Ink ink)
    {
        // The side pockets come first, as the body painted later covers their inner edges.
        ink.Mirrored(() => ink.Shape(Box(22, 2, 16, 28, 6), Dark(Hex("e0873c"), .6f), 4, 4));
        Cord(ink, "M-10,-30 C-10,-44 10,-44 10,-30", Leather, 5);
        ink.Shape(Path("M-28,-8 C-28,-38 28,-38 28,-8 L30,34 C14,40 -14,40 -30,34Z"), Hex("e0873c"), 4.2f, 8);
        ink.Shape(Path("M-29,-10 C-26,-36 26,-36 29,-10 C14,0 -14,0 -29,-10Z"), Hex("6fb86a"), 4, 6);
        ink.Shape(Box(-17, 8, 34, 22, 6), Hex("f0a85a"), 3.8f, 4);
        ink.Shape(Box(-5, -9, 10, 14, 4), Gold, 3.4f, 3);
    }

    static void HolyGrail(Ink ink)
    {
        ink.Glow(0, -16, 44, Hex("ffe9a0").WithAlpha(200), add: false);
        // The handles precede the cup, which hides the ends where they join it.
        ink.Mirrored(() => Cord(ink, "M24,-18 C42,-20 38,2 20,2", Gold, 5));
        ink.Shape(Path("M-26,-28 L26,-28 C28,0 14,10 6,12 L7,24 L-7,24 L-6,12 C-14,10 -28,0 -26,-28Z"), Gold, 4.2f, 7);
        ink.Shape(Path("M-20,24 L20,24 L24,36 L-24,36Z"), Gold, 4, 4);
        ink.Shape(Oval(0, -28, 26, 7), Hex("7fd8ff"), 3.6f, 2);
        ink.Shape(Oval(0, -8, 6, 7), Hex("ff6f8f"), 3.2f, 3);
    }

    static void Bookshelf(Ink ink)
    {
        ink.Shape(Box(-36, -38, 72, 76, 6), Wood, 4.2f, 6);
        ink.Fill(Box(-30, -32, 60, 28, 2), Dark(Wood, 2));
        ink.Fill(Box(-30, 3, 60, 29, 2), Dark(Wood, 2));
        string[] covers = ["e8706a", "5fa8e0", "ffc85a", "7fc08a", "c08ae8"];
        for (int row = 0; row < 2; row++)
            for (int i = 0; i < 5; i++)
            {
                // The formula gives uneven but repeatable heights from 20 to 27, which fit the
                // shelf of 28: the upper row gets 20, 27, 26, 25, 24 and the lower one 25, 24, 23,
                // 22, 21.
                float height = 20 + (i * 7 + row * 5) % 8;
                // Height is subtracted from the shelf's floor, at -4 or 32, so that all books
                // stand on it. The colours of the lower row are shifted by two, so no book has the
                // colour of the one above.
                ink.Shape(Box(-29 + i * 11.6f, (row == 0 ? -4 : 32) - height, 10, height, 2), Hex(covers[(i + row * 2) % 5]), 2.6f, 3, 1);
            }
    }

    static void Gears(Ink ink)
    {
        // The centres are about 43.3 units apart, close to 27 + 16, so the teeth of the two wheels
        // reach into each other. Moving or resizing one means adjusting the other.
        Gear(ink, -10, 8, 27, Hex("ffc85a"));
        Gear(ink, 23, -20, 16, Hex("b9c8e0"));
    }

    static void Cog(Ink ink) => Gear(ink, 0, 0, 36, Hex("8fb0e0"));

    static void Notebook(Ink ink)
    {
        ink.Shape(Box(-26, -36, 56, 72, 7), Hex("4f9b8a"), 4.2f, 6);
        ink.Shape(Box(-17, -28, 40, 22, 4), Paper, 3.2f, 2);
        ink.Stroke(Path("M-11,-21 L16,-21 M-11,-13 L8,-13"), Hex("c49a78"), 3);
        // The five rings are 13 units apart and run from y -29 to 29; their 14 units of width
        // straddle the cover's left edge at -26.
        for (int i = 0; i < 5; i++) ink.Shape(Box(-33, -29 + i * 13, 14, 6, 3), Steel, 3, 1);
        ink.At(18, 20, () =>
        {
            ink.Shape(Box(-5, -26, 10, 34, 2), Gold, 3.4f, 3);
            ink.Shape(Poly((-5, 8), (5, 8), (0, 19)), Hex("ffe8c8"), 3.2f, 1);
        }, 1, 30);
    }

    /// <summary>
    /// Buildings are drawn through an Iso on the same ink and all get 2 as their second argument,
    /// so only the shift and scale differ.
    /// </summary>
    static void House(Ink ink, Action<Iso, int> building, float y, float scale) => ink.At(0, y, () => building(new Iso(ink), 2), scale);

    static void Gear(Ink ink, float x, float y, float radius, SKColor color) => ink.At(x, y, () =>
    {
        // Of every four points two lie outside and two inside, so 32 points make 8 teeth with flat
        // tips. A radius of 36 gives tips at about 40.3 and gaps at 30.2; the wheel is thus wider
        // than its radius says.
        var teeth = Enumerable.Range(0, 32).Select(i => OnCircle((i + .5f) * MathF.Tau / 32, i % 4 < 2 ? radius * 1.12f : radius * .84f));
        ink.Shape(Soft(radius * .07f, [.. teeth]), color, 4, radius * .2f);
        ink.Shape(Oval(0, 0, radius * .5f, radius * .5f), Dark(color, .7f), 3.4f, radius * .1f);
        ink.Fill(Oval(0, 0, radius * .22f, radius * .22f), Line);
    });
}
