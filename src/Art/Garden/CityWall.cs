/*
 * Draws the garden wall in pieces, each centred on (0, 0) of its own picture. Find derives the
 * picture's size from the piece's size in cells and hands over an action that calls Draw, which
 * picks the shapes by name. The pieces share Stretch, Tower and the shapes of Iso, which have no
 * depth test, so whatever is nearer the viewer has to be drawn later.
 */
using SkiaSharp;
using static Art.Ink;

namespace Art;

/// <summary>The wall around the garden, in pieces that connect without seams.</summary>
public static class CityWall
{
    /// <summary>In cells.</summary>
    const float HalfThickness = .46f, HalfTooth = .3f;
    /// <summary>In units.</summary>
    const float Height = 40, ToothHeight = 13;

    /// <summary>The size of each piece in cells. On the garden's grid, x runs to the upper right and y to the upper left.</summary>
    public static readonly IReadOnlyDictionary<string, (int X, int Y)> Pieces = new Dictionary<string, (int X, int Y)>
    {
        // Iso counts x to the lower right and y to the lower left, so the garden's x is Iso's y
        // backwards, and LRight, 4 cells along x here, is drawn along y. A key added here needs a
        // case in Draw, which throws otherwise.
        ["Gate"] = (8, 2), ["Bottom"] = (4, 4), ["Pillar"] = (2, 2), ["LRight"] = (4, 2), ["LLeft"] = (2, 4), ["SRight"] = (2, 2), ["SLeft"] = (2, 2),
    };

    public static Picture? Find(string piece)
    {
        if (!Pieces.TryGetValue(piece, out var covered)) return null;
        int cells = covered.X + covered.Y;
        // A diamond of X by Y cells is (X + Y) * 32 wide and half as high; the rest is margin,
        // mostly above for towers and flags. The gate, with 8 + 2 cells, gets 360 x 350 and its
        // origin at (180, 240).
        return new(cells * 32 + 40, cells * 16 + 190, cells * 16 + 20, cells * 8 + 160, ink => Draw(ink, piece)) { Detail = 2 };
    }

    static void Draw(Ink ink, string piece)
    {
        var iso = new Iso(ink);
        switch (piece)
        {
            // The reach is half the length plus .03, so that neighbouring pieces overlap by a
            // sliver instead of leaving a gap.
            case "LRight": Stretch(iso, 0, 0, 2.03f, alongY: true); break;
            case "LLeft": Stretch(iso, 0, 0, 2.03f, alongY: false); break;
            case "SRight": Stretch(iso, 0, 0, 1.03f, alongY: true); break;
            case "SLeft": Stretch(iso, 0, 0, 1.03f, alongY: false); break;
            case "Pillar": Tower(iso, 0, 0); break;
            case "Bottom": Corner(iso); break;
            case "Gate": Gate(iso); break;
            default: throw new ArgumentException($"The wall has no piece {piece}.");
        }
    }

    /// <summary>
    /// Draws a straight wall that extends a number of cells to both sides of (x, y). Its far end has no outline, so that the next piece continues it.
    /// </summary>
    static void Stretch(Iso iso, float x, float y, float reach, bool alongY)
    {
        const float Top = Height + 3, Below = -90, FarAway = 2000;
        var ink = iso.Ink;
        var (halfWidth, halfDepth) = alongY ? (HalfThickness, reach) : (reach, HalfThickness);
        float left = x - halfWidth, right = x + halfWidth, back = y - halfDepth, front = y + halfDepth;
        // The clip stops at the edge of the far end and is open towards the near end, so it cuts
        // off the outline that would stick out there. The teeth are drawn outside the clip.
        var nearerThanItsFarEnd = alongY
            ? Poly(Iso.At(x - 9, back, Top), Iso.At(right, back, Top), Iso.At(right, back, Below), (-FarAway, 900), (-FarAway, -900))
            : Poly(Iso.At(left, y - 9, Top), Iso.At(left, front, Top), Iso.At(left, front, Below), (FarAway, 900), (FarAway, -900));
        ink.Inside(nearerThanItsFarEnd, () =>
        {
            iso.Block(left, back, 0, halfWidth * 2, halfDepth * 2, Height, Buildings.Stone);
            if (alongY) iso.Right(right, front, 0, () => JointsAndMoss(ink, reach * 64));
            else iso.Left(left, front, 0, () => JointsAndMoss(ink, reach * 64));
        });

        // This is about one tooth per cell: a reach of 2.03 gives 4.06, so 4 teeth, each in the
        // middle of its share.
        int teeth = (int)MathF.Round(reach * 2);
        for (int i = 0; i < teeth; i++)
        {
            float along = -reach + (i + .5f) * reach * 2 / teeth;
            if (alongY) Tooth(x, y + along, HalfThickness, HalfTooth);
            else Tooth(x + along, y, HalfTooth, HalfThickness);
        }

        void Tooth(float midX, float midY, float halfX, float halfY) =>
            iso.Block(midX - halfX, midY - halfY, Height, halfX * 2, halfY * 2, ToothHeight, Light(Buildings.Stone, .35f));
    }

    static void JointsAndMoss(Ink ink, float length)
    {
        // The seed comes from the length, so a piece gets the same marks whenever it is drawn. An
        // extra call to random would shift the marks after it.
        var random = new Random((int)(length * 10));
        for (int i = 0; i < length / 24; i++)
            ink.Stroke(Path($"M{i * 24 + random.Next(12)},{-9 - random.Next(3) * 10} l9,0"), Dark(Buildings.Stone, 1.2f), 2.4f);
        for (int i = 0; i < length / 50; i++)
            ink.Stroke(Path($"M{i * 50 + random.Next(24)},-1 q4,-8 9,-2 q4,-5 8,2"), Hex("6fb85a"), 4);
    }

    static void Tower(Iso iso, float x, float y)
    {
        iso.Tower(x, y, 0, .74f, 60, Buildings.Stone, Hex("e8604c"), 46);
        // The shift of 16 moves the window from the axis to the near side of the round wall, as
        // .74 * 45 / 2 is 16.65.
        var (across, down) = Iso.At(x, y, 38);
        iso.Ink.At(across - 4, down + 16, () => iso.Window(0, 0));
    }

    static void Corner(Iso iso)
    {
        Stretch(iso, 1, -.9f, 1.1f, alongY: true);
        Stretch(iso, -.9f, 1, 1.1f, alongY: false);
        Tower(iso, 1, 1);
    }

    static void Gate(Iso iso)
    {
        var ink = iso.Ink;
        // The parts follow from the smallest y to the largest, which is back to front. The two
        // stretches end at -4.03 and 4.03, just beyond the 8 cells.
        Stretch(iso, 0, -3.2f, .83f, alongY: true);
        iso.Tower(0, -2.05f, 0, .66f, 74, Buildings.Stone, Hex("4a72c9"), 50);
        iso.Block(-.5f, -1.7f, 0, 1, 3.4f, 66, Buildings.Stone);
        iso.Right(.5f, 1.7f, 0, () =>
        {
            var arch = Path("M20,0 L20,-28 C20,-62 88,-62 88,-28 L88,0Z");
            ink.Wire(arch, Hex("fff0c8"), 7, 13);
            ink.Fill(arch, Down(arch.Bounds, Hex("ffe9a8"), Hex("b8e88a")));
            ink.Shape(Path("M20,0 L20,-28 C20,-42 28,-52 36,-54 L36,6Z"), Buildings.Timber, 3.4f, 4);
            ink.Shape(Path("M88,0 L88,-28 C88,-42 80,-52 72,-54 L72,6Z"), Buildings.Timber, 3.4f, 4);
            ink.At(54, -62, () => Things.Flower(ink, Hex("ffc93c"), 10));
        });
        for (int i = 0; i < 3; i++) iso.Block(-.5f, -1.35f + i * 1.05f, 66, 1, .6f, 12, Light(Buildings.Stone, .35f));
        iso.Tower(0, 2.05f, 0, .66f, 74, Buildings.Stone, Hex("4a72c9"), 50);
        // The height of 124 is the tower's 74 plus its cone of 50, the tip of the roof.
        Buildings.Flag(iso, 0, -2.05f, 124, Hex("ffab2e"));
        Buildings.Flag(iso, 0, 2.05f, 124, Hex("ffab2e"));
        Stretch(iso, 0, 3.2f, .83f, alongY: true);
    }
}
