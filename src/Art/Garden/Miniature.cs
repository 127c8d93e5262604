/*
 * Paints the ground first, then the roads, then everything that stands up. Walls, houses, trees
 * and the fountain are gathered as pairs of a depth and a drawing action, and none of them is
 * painted until Draw has sorted the list. For houses, trees and the fountain the depth is x + y in
 * cells, which grows towards the viewer. Lights reads the same table of houses, so a house that is
 * moved takes its light along.
 */
using SkiaSharp;
using static Art.Ink;

namespace Art;

/// <summary>A complete garden in one picture.</summary>
static class Miniature
{
    /// <summary>In cells: the distance between two buildings, and from the centre to the wall.</summary>
    const float Pitch = 5.4f, Wall = 13;
    const string Green = "58b25a", Pink = "ff9fb8", Amber = "ffb85a";

    /// <summary>
    /// X and Y count steps of Pitch from the centre, so (-2, -1) stands at (-10.8, -5.4) cells. The
    /// trees are given in cells directly.
    /// </summary>
    static readonly (int X, int Y, Action<Iso, int> Draw, int Stage, float Scale)[] Houses =
    [
        (0, 0, Buildings.Base, 3, 1.25f), (-2, -2, Buildings.Summon, 3, 1.08f), (-2, -1, Buildings.Academy, 2, 1),
        (-1, -2, Buildings.Forge, 2, 1.08f), (-1, 0, Buildings.ManaWell, 3, 1.16f), (0, -1, Buildings.Mine, 3, 1.08f),
        (-1, 1, Buildings.Storage, 2, 1.08f), (1, -1, Buildings.Notice, 1, 1.2f), (0, 1, Buildings.Factory, 3, 1.08f),
        (1, 0, Buildings.Arena, 2, 1.08f), (1, 1, Buildings.Farm, 3, 1.14f),
    ];

    static readonly (float X, float Y, string Leaf, float Scale)[] Trees =
    [
        (-12, -9.2f, Green, 1.1f), (-9.2f, -12, Pink, 1), (-6.4f, -4.4f, Green, .9f), (-4.4f, -6.4f, Pink, .9f), (-11.5f, .4f, Green, 1.2f),
        (.4f, -11.5f, Green, 1.2f), (-9.8f, 1.6f, Pink, 1), (1.6f, -9.8f, Amber, 1), (-2.6f, 2.4f, Green, .8f), (2.4f, -2.6f, Pink, .8f),
        (8, -2.6f, Green, 1), (-2.4f, 8, Amber, 1), (-.6f, 11.2f, Green, 1.15f), (11.2f, -.6f, Pink, 1.15f), (8, 2.6f, Green, 1),
        (2.6f, 8, Pink, .85f), (9.6f, 4.6f, Amber, 1.1f), (11.4f, 6, Green, 1.15f), (4.4f, 12, Pink, 1.1f), (8.2f, 8.2f, Green, 1),
        (-11, 10.6f, Pink, 1.2f), (-8.4f, 11.4f, Green, 1), (10.6f, -11, Green, 1.2f), (11.4f, -8.4f, Amber, 1),
    ];

    /// <summary>The middles of the houses, where there is light at night.</summary>
    public static IEnumerable<(float X, float Y)> Lights => Houses.Select(house => Iso.At(house.X * Pitch, house.Y * Pitch, 20));

    public static void Draw(Ink ink)
    {
        var iso = new Iso(ink);
        iso.Ground(-Wall - 1, -Wall - 1, Wall * 2 + 2, Wall * 2 + 2, Buildings.Grass, Buildings.Earth);
        for (int road = -2; road <= 1; road++)
            for (float along = -Wall + 1; along < Wall - 1; along++)
            {
                // A road lies halfway between two rows of houses, and the last .5 turns the middle
                // of a slab into its corner: road -2 gives -8.6, a slab around -8.1 between the
                // houses at -10.8 and -5.4.
                float across = (road + .5f) * Pitch - .5f;
                Slab(ink, across, along);
                Slab(ink, along, across);
            }

        // Things that are farther back are drawn first.
        var things = new List<(float Depth, Action Draw)>(Walls(iso));
        // The buildings draw around (0, 0). As iso uses the same ink, the shift and scale that Put
        // sets through ink.At apply to them too.
        foreach (var (x, y, draw, stage, scale) in Houses) Put(x * Pitch, y * Pitch, () => draw(iso, stage), scale);
        foreach (var (x, y, leaf, scale) in Trees) Put(x, y, () => Plants.Tree(ink, Hex(leaf)), scale * .92f);
        Put(Pitch, 2 * Pitch, () => Decorations.Fountain(ink), .88f);
        // OrderBy keeps the order of equal depths, so there walls come before houses and houses
        // before trees.
        foreach (var thing in things.OrderBy(thing => thing.Depth)) thing.Draw();

        void Put(float x, float y, Action draw, float scale)
        {
            var at = Iso.At(x, y);
            things.Add((x + y, () => ink.At(at.X, at.Y, draw, scale)));
        }
    }

    static IEnumerable<(float Depth, Action Draw)> Walls(Iso iso)
    {
        // The depth of -27 is below the first wall piece's -26.3, and the other pillar's 29 is
        // above the last piece's 25.1, so the pillars come behind and in front of the whole wall.
        yield return (-2 * Wall - 1, () => Pillar(iso, -Wall, -Wall));
        for (int piece = 0; piece < Wall; piece++)
        {
            // Being declared inside the loop, this gives each action its own value, whereas piece
            // is one variable for the whole loop. The 13 pieces start at -13, -11 and so on up to
            // 11.
            float along = 2 * piece - Wall;
            yield return (along - Wall - .3f, () => WallPiece(iso, along, -Wall - .3f, alongX: true));
            yield return (along - Wall - .2f, () => WallPiece(iso, -Wall - .3f, along, alongX: false));
            yield return (along + Wall + 1, () => WallPiece(iso, along, Wall - .2f, alongX: true));
            yield return (along + Wall + 1.1f, () => WallPiece(iso, Wall - .2f, along, alongX: false));
        }
        yield return (2 * Wall + 3, () => Pillar(iso, Wall, Wall));
    }

    static void Slab(Ink ink, float x, float y)
    {
        // The inset of .06 leaves a joint of .12 between neighbours, and the darker copy 2 units
        // lower shows as the slab's edge.
        var slab = Soft(5, Iso.At(x + .06f, y + .06f), Iso.At(x + .94f, y + .06f), Iso.At(x + .94f, y + .94f), Iso.At(x + .06f, y + .94f));
        ink.Fill(Move(slab, 0, 2), Hex("a9885a"));
        ink.Fill(slab, Hex("f0dcae"));
    }

    /// <summary>Draws a piece of the wall that is two cells long.</summary>
    static void WallPiece(Iso iso, float x, float y, bool alongX)
    {
        const float Length = 2, Thickness = .5f, Gap = .72f, Tooth = .45f;
        const int Height = 34, Teeth = 3;
        if (alongX) iso.Block(x, y, 0, Length, Thickness, Height, Buildings.Stone);
        else iso.Block(x, y, 0, Thickness, Length, Height, Buildings.Stone);
        // Gap is the step from tooth to tooth, so .27 stays free between them, and the third ends
        // at 1.89, within the 2 cells.
        for (int i = 0; i < Teeth; i++)
            if (alongX) iso.Block(x + i * Gap, y, Height, Tooth, Thickness, 12, Light(Buildings.Stone, .3f));
            else iso.Block(x, y + i * Gap, Height, Thickness, Tooth, 12, Light(Buildings.Stone, .3f));
    }

    static void Pillar(Iso iso, float x, float y) => iso.Tower(x, y, 0, .42f, 56, Buildings.Stone, Hex("e8604c"), 34);
}
