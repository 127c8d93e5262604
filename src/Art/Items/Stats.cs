/*
 * Draws the symbols of the values as plain actions on an Ink, without a table or pictures of its
 * own. Buffs and Marks reuse some of them, so a changed shape also shows there.
 */
using SkiaSharp;
using static Art.Ink;
using static Art.Things;

namespace Art;

/// <summary>The symbols for the values of heroes and equipment, about 80 units wide around (0, 0), and recognisable at 32 pixels.</summary>
public static class Stats
{
    public static void Power(Ink ink) => Icons.Draw(ink, "crossed-swords", 76, SKColors.White, Hex("ffb42e"), 4);

    /// <summary>
    /// The sword is built upright, from -51 to 51, and then turned. The guard is painted last
    /// because it covers the joint between the blade, ending at 16, and the grip, starting at 22.
    /// </summary>
    public static void Attack(Ink ink) => ink.At(0, 0, () =>
    {
        Facet(ink, Poly((-12, 16), (-13, -33), (0, -51), (13, -33), (12, 16)), Steel, line: 4.5f);
        ink.Shape(Box(-6, 22, 12, 20, 3), Hex("f2453d"), 4.5f, 3);
        ink.Shape(Oval(0, 44, 8, 7), Gold, 4, 3);
        ink.Shape(Box(-25, 12, 50, 13, 6), Gold, 4.5f, 4);
    }, turn: 45);

    public static void Defence(Ink ink) => Shield(ink, Hex("5fa8f0"), Steel);

    public static void Life(Ink ink) => Heart(ink, Hex("ff5f7f"));

    public static void Critical(Ink ink)
    {
        // Both bursts use the same number of corners, so the points of the yellow one line up with
        // those of the orange one.
        ink.Shape(Soft(2, Corners(16, 44, 25)), Hex("ff7a3c"), 4.5f, 5);
        ink.Fill(Soft(1, Corners(16, 27, 15)), Hex("ffd24a"));
        ink.Fill(Oval(0, 0, 9, 9), Hex("fff6d0"));
    }

    public static void Dodge(Ink ink) => ink.At(0, 0, () => Skills.Draw(ink, "sprint", Hex("3fb8a0")), .9f);
}
