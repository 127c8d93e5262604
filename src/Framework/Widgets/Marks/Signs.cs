/*
 * Holds ready-made symbols as static fields, each wrapping an action that runs whenever the symbol
 * is painted. Most are built by Lines, for open strokes, or Area, for filled shapes, and both end
 * in Draw, which lays white over a wider dark outline so that the symbol stands out from its
 * background. Area gets a path that is made once and reused, while Lines makes its path anew at
 * each painting. Fields are initialised from top to bottom, which matters where one symbol is
 * built from another.
 */
using Art;
using SkiaSharp;
using static Art.Ink;

namespace Tavix.Widgets;

/// <summary>The white symbols on buttons.</summary>
public static class Signs
{
    const string TickPath = "M-26,0 L-8,20 L28,-20", FoldPath = "M-20,-9 L0,11 L20,-9";

    public static readonly Symbol Back = Symbol.Of(ink => Arrow(ink, SKColors.White));
    public static readonly Symbol Cross = Lines("M-21,-21 L21,21 M21,-21 L-21,21", 15);
    public static readonly Symbol Tick = Lines(TickPath, 15);
    public static readonly Symbol Minus = Area(Box(-26, -7, 52, 14, 5));
    public static readonly Symbol Plus = Area(Path("M-7,-26 L7,-26 L7,-7 L26,-7 L26,7 L7,7 L7,26 L-7,26 L-7,7 L-26,7 L-26,-7 L-7,-7Z"));
    public static readonly Symbol Up = Area(Soft(5, (0, -34), (30, -2), (12, -2), (12, 32), (-12, 32), (-12, -2), (-30, -2)));
    public static readonly Symbol Next = Area(Soft(6, (-18, -32), (22, 0), (-18, 32)));
    public static readonly Symbol Previous = Area(Soft(6, (18, -32), (-22, 0), (18, 32)));

    public static readonly Symbol Info = Symbol.Of(ink =>
    {
        Draw(ink, Path("M0,-6 L0,26"), 14);
        Draw(ink, Oval(0, -27, 7, 7), 0);
    });

    /// <summary>Shows that there is more to open.</summary>
    public static readonly Symbol Unfold = Lines(FoldPath, 11);
    /// <summary>
    /// Must stay below Unfold: Turned takes the symbol at once, and would get null if Unfold were
    /// not yet initialised. Sort reads Up only when painted, so its place does not matter.
    /// </summary>
    public static readonly Symbol Fold = Turned(Unfold, 180);

    public static readonly Symbol Sort = Symbol.Of(ink =>
    {
        ink.At(-12, 0, () => Up.Paint(ink), .72f);
        ink.At(12, 0, () => Up.Paint(ink), .72f, 180);
    });

    public static readonly Symbol Swap = Symbol.Of(ink =>
    {
        var arrow = Path("M-32,-6 L10,-6 L10,-19 L34,0 L10,19 L10,6 L-32,6Z");
        ink.At(0, -17, () => Draw(ink, arrow, 0));
        ink.At(0, 17, () => Draw(ink, arrow, 0), flip: true);
    });

    public static readonly Symbol Menu = Symbol.Of(ink =>
    {
        for (int i = -1; i < 2; i++)
        {
            // The bars are centred at -22, 0 and 22, so their upper edges are at -28, -6 and 16.
            var bar = Box(-32, i * 22 - 6, 64, 12, 6);
            ink.Stroke(bar, Line.WithAlpha(150), 6);
            ink.Fill(bar, SKColors.White);
        }
    });

    static Symbol Lines(string path, float width) => Symbol.Of(ink => Draw(ink, Path(path), width));
    static Symbol Area(SKPath path) => Symbol.Of(ink => Draw(ink, path, 0));
    static Symbol Turned(Symbol sign, float degrees) => Symbol.Of(ink => ink.At(0, 0, () => sign.Paint(ink), turn: degrees));

    static void Draw(Ink ink, SKPath path, float width)
    {
        // The outline goes first and shows 5 units on each side of a line: 25 under 15. Width 0
        // means a filled area, whose white edge stroke of 2 leaves 4 of the outline visible.
        ink.Stroke(path, Line.WithAlpha(150), width + 10);
        if (width == 0) ink.Fill(path, SKColors.White);
        ink.Stroke(path, SKColors.White, Math.Max(width, 2));
    }

    static void Arrow(Ink ink, SKColor color)
    {
        var arrow = Path("M-36,0 L-2,-32 L-2,-14 L34,-14 L34,14 L-2,14 L-2,32Z");
        ink.Stroke(arrow, Line.WithAlpha(150), 9);
        ink.Fill(arrow, color);
        ink.Stroke(arrow, color, 4);
    }

    /// <summary>Draws a tick in any colour. With an edge it can be drawn on pictures.</summary>
    public static void Check(Ink ink, float x, float y, float scale, SKColor color, bool edge = false) => ink.At(x, y, () =>
    {
        var tick = Path(TickPath);
        // Wider than the tick by 9, so 4.5 units of the edge show on each side.
        if (edge) ink.Stroke(tick, Line, 24);
        ink.Stroke(tick, color, 15);
    }, scale);
}
