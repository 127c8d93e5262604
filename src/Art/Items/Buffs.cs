/*
 * Turns the key of a buff into a badge: a coloured square with round corners and a symbol on it.
 * The table gives each key its ground colour, a drawing action and a scale. Find checks the key
 * and wraps Draw in a picture; Draw then looks the entry up again and paints the ground before the
 * symbol, which would otherwise be covered. The symbols are drawn around (0, 0), and several only
 * pass their own colour to a drawing shared with Things, Skills or Stats.
 */
using SkiaSharp;
using static Art.Ink;
using static Art.Things;

namespace Art;

/// <summary>The buffs of heroes and monsters in battle, as badges that are recognisable at 36 pixels.</summary>
public static class Buffs
{
    const string Orange = "ff8f4a", Blue = "4fa3e8", Green = "4fbf62", Violet = "8a6fd8", Plum = "b0508a";

    /// <summary>
    /// The scale fits a symbol into the ground of 92 units and multiplies with the .86 that Find
    /// gives the whole badge, so the sword of "atk" ends at .86 × .86, about .74 of its size. The
    /// bubbles of "cleanse" reach 39 units from the centre along either axis, so even at .92 they
    /// stay within 36 of the 46 units available.
    /// </summary>
    static readonly Dictionary<string, (string Ground, Action<Ink> Draw, float Scale)> All = new()
    {
        ["atk"] = (Orange, Stats.Attack, .86f), ["def"] = (Blue, Defence, .8f),
        ["cri"] = (Orange, Stats.Critical, .8f), ["hit"] = (Violet, Target, .8f),
        ["dodge"] = (Violet, Dodge, .82f), ["poison"] = (Plum, Poison, .86f),
        ["regrowth"] = (Green, Regrowth, .8f), ["healing"] = (Green, Healing, .8f),
        ["untouchable"] = (Blue, Untouchable, .8f), ["confusion"] = (Plum, Confusion, .8f),
        ["sleep"] = (Plum, Sleep, .8f), ["stun"] = (Plum, Stun, .8f),
        ["taunt"] = (Plum, Taunt, .8f), ["silence"] = (Plum, Silence, .8f),
        ["counter"] = (Orange, Counter, .8f), ["mirror"] = (Blue, Mirror, .8f),
        ["share"] = (Violet, Share, .8f), ["purge"] = (Plum, Purge, .8f),
        ["cleanse"] = (Green, Cleanse, .92f), ["gauge"] = (Violet, Gauge, .8f),
    };

    /// <summary>
    /// An unknown key gives null here and so never reaches Draw, whose indexer would throw for it.
    /// </summary>
    public static Picture? Find(string name) => All.ContainsKey(name) ? Picture.Icon(ink => Draw(ink, name), 96, .86f) : null;

    static void Draw(Ink ink, string name)
    {
        var (ground, draw, scale) = All[name];
        ink.Shape(Box(-46, -46, 92, 92, 22), Hex(ground), 6, 7, 3.4f);
        ink.At(0, 0, () => draw(ink), scale);
    }

    static void Defence(Ink ink) => Shield(ink, Hex("8fc0f4"), Steel);

    static void Target(Ink ink)
    {
        // The discs go from large to small, because each covers the middle of the one before and
        // leaves only a ring of it.
        foreach (var (radius, hex) in new[] { (40f, "fffaf0"), (27f, "f2453d"), (13f, "fffaf0") })
            ink.Shape(Oval(0, 0, radius, radius), Hex(hex), 4, 3);
        ink.Fill(Oval(0, 0, 5, 5), Hex("f2453d"));
    }

    static void Dodge(Ink ink) => Skills.Draw(ink, "sprint", Hex("f0a83c"));

    static void Poison(Ink ink) => Skills.Draw(ink, "poison-bottle", Hex("9fdc4a"));

    static void Regrowth(Ink ink) => Sprout(ink, Hex("8fe85a"));

    static void Healing(Ink ink)
    {
        Heart(ink, Hex("ff6f8a"));
        ink.At(0, 0, () => Plus(ink, SKColors.White), .5f);
    }

    static void Untouchable(Ink ink)
    {
        Bubble(ink, 0, 0, 38, Hex("8fd8ff"));
        ink.At(0, 2, () => Star(ink), 1.2f);
    }

    static void Confusion(Ink ink) => Swirl(ink, SKColors.White, 10);

    static void Sleep(Ink ink)
    {
        Letters.Draw(ink, "Z", -14, 12, 58, SKColors.White);
        Letters.Draw(ink, "Z", 22, -20, 40, SKColors.White);
    }

    static void Stun(Ink ink)
    {
        Ring(ink, 0, 12, 36, 13, 4, Hex("fff0a0"));
        foreach (var (x, y, scale) in new[] { (-28f, 4f, .8f), (28f, 4f, .8f), (0f, 22f, 1f), (0f, -20f, 1.1f) })
            ink.At(x, y, () => Star(ink), scale);
    }

    static void Taunt(Ink ink)
    {
        Balloon(ink);
        Letters.Draw(ink, "!", 0, -8, 52, Hex("f2453d"));
    }

    static void Silence(Ink ink)
    {
        Balloon(ink);
        Cord(ink, "M-15,-23 L15,5 M15,-23 L-15,5", Hex("f2453d"), 8);
    }

    /// <summary>
    /// Attack leans its sword by 45 degrees, so its mirror image leans the other way.
    /// </summary>
    static void Counter(Ink ink) => ink.Mirrored(() => Stats.Attack(ink));

    static void Mirror(Ink ink)
    {
        ink.Shape(Box(-6, 20, 12, 24, 5), Gold, 4, 3);
        Ring(ink, 0, -8, 27, 31, 8, Gold);
        // The glass is 3 units smaller than the frame in both radii, so painting it over the frame
        // still leaves gold all around.
        var glass = Oval(0, -8, 24, 28);
        ink.Fill(glass, Down(glass.Bounds, SKColors.White, Hex("8fd8ff")));
        ink.Stroke(Path("M-12,-2 L6,-24 M-6,8 L14,-16"), SKColors.White, 5);
    }

    static void Share(Ink ink)
    {
        ink.At(-17, 8, () => Heart(ink, Hex("ff6f8a")), .66f);
        ink.At(18, -6, () => Heart(ink, Hex("ff9fc0")), .66f);
        Ring(ink, 0, 0, 9, 9, 5, Gold);
    }

    static void Purge(Ink ink)
    {
        // The broom is built upright and turned by 24 degrees as a whole, so its parts can use
        // plain coordinates.
        ink.At(2, 0, () =>
        {
            ink.Shape(Box(-4, -46, 8, 48, 3), Wood, 4, 2);
            ink.Shape(Path("M-11,0 L11,0 C16,14 22,26 26,40 L-26,40 C-22,26 -16,14 -11,0Z"), Hex("ffd24a"), 4, 6);
            ink.Stroke(Path("M-9,14 L-14,36 M0,14 L0,36 M9,14 L14,36"), Dark(Gold, 1.2f), 3);
            // The band comes last to hide where the handle, ending at 2, meets the bristles,
            // starting at 0.
            ink.Shape(Box(-14, -4, 28, 10, 4), Hex("e8554a"), 3.6f, 2);
        }, 1, 24);
    }

    static void Cleanse(Ink ink)
    {
        Bubble(ink, -10, 10, 26, Hex("9fe0ff"));
        Bubble(ink, 23, -12, 16, Hex("ffd0f0"));
        Bubble(ink, -14, -29, 10, Hex("c8ffd8"));
    }

    static void Gauge(Ink ink) => Drop(ink, Hex("44b4ff"));

    /// <summary>
    /// The body reaches from about -37 to 20 and only the tail goes down to 38. Its middle is thus
    /// near y -8, where Taunt and Silence centre their marks.
    /// </summary>
    static void Balloon(Ink ink) =>
        ink.Shape(Path("M-38,-10 C-38,-46 38,-46 38,-10 C38,18 10,22 -4,20 L-24,38 L-22,16 C-34,10 -38,2 -38,-10Z"), Hex("fffaf2"), 4, 5);
}
