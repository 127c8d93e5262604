/*
 * Draws four packs of gems, each a larger sight than the one before, and hands them out as
 * pictures by key. Find looks the key up and wraps the drawing, and every pack places its gems
 * through Gem, which moves, scales and turns the shared icon. The packs are painted from back to
 * front: gems that should look packed come before the container that hides their lower parts.
 */
using static Art.Ink;
using static Art.Things;

namespace Art;

/// <summary>The packs of gems that the shop offers, about 78 units wide around (0, 0).</summary>
public static class GemPacks
{
    static readonly Dictionary<string, Action<Ink>> All = new() { ["gems_1"] = Handful, ["gems_2"] = Bag, ["gems_3"] = Chest, ["gems_4"] = Cart };

    /// <summary>
    /// The two scales multiply: 78 units × .9 × 2.4 is about 168 of the 240 units of the picture,
    /// which leaves a margin. Unknown keys give null.
    /// </summary>
    public static Picture? Find(string name) =>
        All.TryGetValue(name, out var draw) ? Picture.Icon(ink => ink.At(0, 0, () => draw(ink), .9f), 240, 2.4f) : null;

    static void Gem(Ink ink, float x, float y, float scale, float turn = 0) => ink.At(x, y, () => Icons.Gem(ink), scale, turn);

    static void Handful(Ink ink)
    {
        Gem(ink, -17, 6, .6f, -12);
        Gem(ink, 17, 8, .6f, 12);
        Gem(ink, 0, -10, .66f);
    }

    static void Bag(Ink ink)
    {
        Gem(ink, -12, -25, .46f, -14);
        Gem(ink, 12, -25, .46f, 14);
        Gem(ink, 0, -32, .5f);
        // The bag starts at y -14 and covers the lower parts of the three gems above; the gem at y
        // 16 follows later, as it lies on the front.
        ink.Shape(Path("M-22,-14 C-42,4 -40,36 -24,40 L24,40 C40,36 42,4 22,-14Z"), Hex("8f6fd8"), 4.2f, 8);
        ink.Shape(Path("M-26,-20 C-16,-12 16,-12 26,-20 L24,-9 C14,-2 -14,-2 -24,-9Z"), Gold, 3.8f, 3);
        Gem(ink, 0, 16, .44f);
    }

    static void Chest(Ink ink)
    {
        ink.Shape(Path("M-36,-6 C-36,-40 36,-40 36,-6Z"), Hex("c07a42"), 4.2f, 6);
        ink.Fill(Path("M-30,-6 C-30,-30 30,-30 30,-6Z"), Hex("4a2c44"));
        // The gems stand between the dark inside of the lid and the front box, whose upper edge at
        // y 0 cuts them off.
        foreach (var (x, y, scale) in new[] { (-22f, -8f, .4f), (22f, -8f, .4f), (0f, -14f, .5f), (-11f, -4f, .42f), (12f, -4f, .42f) })
            Gem(ink, x, y, scale);
        ink.Shape(Box(-38, 0, 76, 36, 6), Hex("d98f4e"), 4.2f, 7);
        foreach (float x in new[] { -29f, 19f }) ink.Shape(Box(x, 0, 10, 36, 2), Gold, 3.2f, 3);
        ink.Shape(Box(-9, -4, 18, 20, 5), Gold, 3.6f, 4);
        ink.Fill(Oval(0, 5, 3, 3), Line);
    }

    static void Cart(Ink ink)
    {
        // The gems at y -4 come last so that they overlap the ones behind; the cart, from y 2
        // down, then covers the feet of the heap.
        foreach (var (x, y, scale, turn) in new[] { (-22f, -10f, .44f, -14f), (20f, -10f, .44f, 12f), (-2f, -24f, .6f, 0f),
                (-12f, -4f, .44f, 0f), (10f, -4f, .46f, 0f) })
            Gem(ink, x, y, scale, turn);
        ink.Shape(Path("M-38,2 L38,2 L30,26 L-30,26Z"), Hex("d98f4e"), 4.2f, 6);
        ink.Stroke(Path("M-34,13 L34,13"), Gold, 4);
        Cord(ink, "M36,6 L48,-8", Wood, 5);
        foreach (float x in new[] { -17f, 17f })
        {
            ink.Shape(Oval(x, 30, 11, 11), Hex("8a5636"), 4, 4);
            ink.Shape(Oval(x, 30, 4, 4), Gold, 2.6f, 1);
        }
        foreach (var (x, y, radius) in new[] { (-33f, -28f, 12f), (31f, -32f, 14f) })
            ink.At(x, y, () => Fx.Spark(ink, Hex("ffc0e0"), radius));
    }
}
