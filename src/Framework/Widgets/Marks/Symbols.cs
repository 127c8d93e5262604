/*
 * Draws the coloured symbols from paths, shared pieces and named icons, in coordinates around (0,
 * 0) where y grows downwards. The static symbols only store an action, so the drawing calls inside
 * run at each painting and not when the class is loaded. The records at the end are symbols that
 * depend on a value, such as a day or a colour, and implement Paint themselves. Within a symbol,
 * the order of calls is the order of layers: what is drawn later covers what is there already.
 */
using Art;
using SkiaSharp;
using static Art.Ink;

namespace Tavix.Widgets;

/// <summary>The coloured symbols on buttons, prices and titles. They are part of the program, so they exist before anything is downloaded.</summary>
public static class Symbols
{
    // ---- resources and time

    public static readonly Symbol Gem = Symbol.Of(Icons.Gem);
    public static readonly Symbol Rice = Symbol.Of(Icons.Rice);
    public static readonly Symbol Iron = Symbol.Of(Icons.Iron);
    public static readonly Symbol Mana = Symbol.Of(Icons.Mana);
    public static readonly Symbol Experience = Icon("round-star", "58c8ff");
    public static readonly Symbol Stamina = Symbol.Of(ink => ink.Shape(Path("M8,-40 L-28,6 L-5,6 L-11,40 L28,-10 L4,-10Z"), Hex("ffd23c"), 4.5f, 5));

    public static readonly Symbol Clock = Symbol.Of(ink =>
    {
        ink.Shape(Oval(0, 0, 34, 34), Look.Gold, 4.5f, 4);
        ink.Shape(Oval(0, 0, 24, 24), Hex("fffaf0"), 3, 0, 0);
        // Both hands are one line with its bend near the centre: the longer one points straight
        // up, the shorter one to about four o'clock.
        ink.Stroke(Path("M0,-15 L0,1 L11,7"), Line, 6);
    });

    // ---- the values of heroes and equipment

    public static readonly Symbol Power = Symbol.Of(Stats.Power);
    public static readonly Symbol Attack = Symbol.Of(Stats.Attack);
    public static readonly Symbol Defence = Symbol.Of(Stats.Defence);
    public static readonly Symbol Life = Symbol.Of(Stats.Life);
    public static readonly Symbol Critical = Symbol.Of(Stats.Critical);
    public static readonly Symbol Dodge = Symbol.Of(Stats.Dodge);

    // ---- marks

    public static readonly Symbol Star = Symbol.Of(ink => ink.At(0, 0, () => Things.Star(ink), 2));
    public static readonly Symbol Padlock = Symbol.Of(ink =>
    {
        // The shackle is drawn before the body, which begins at -8 and so hides the open ends of
        // the shackle at -4.
        var shackle = Path("M-17,-4 L-17,-18 C-17,-42 17,-42 17,-18 L17,-4");
        ink.Wire(shackle, Hex("d8e2f0"), 10, 20);
        ink.Shape(Box(-29, -8, 58, 46, 11), Look.Gold, 4.5f, 6);
        ink.Fill(Oval(0, 10, 7, 7), Line);
        // Together with the circle above it this makes the keyhole; the two overlap, so no gap
        // shows between them.
        ink.Fill(Box(-3.5f, 11, 7, 15, 3), Line);
    });

    // ---- places and features

    public static readonly Symbol Search = Icon("magnifying-glass", "e0eeff", 70);
    public static readonly Symbol Podium = Icon("podium", "c9a0ff");
    public static readonly Symbol Speaker = Icon("speaker", "efe6ff");
    public static readonly Symbol Bell = Symbol.Of(ink => Icons.Picture(ink, "bell", 74));
    public static readonly Symbol Gear = Symbol.Of(ink => Icons.Picture(ink, "gear", 74));
    /// <summary>
    /// Icon always begins with white, so a symbol that needs two colours of its own calls
    /// Icons.Draw directly.
    /// </summary>
    public static readonly Symbol Trophy = Symbol.Of(ink => Icons.Draw(ink, "trophy", 72, Hex("fff0a8"), Hex("f09a2a"), 4));
    public static readonly Symbol Hammer = Symbol.Of(ink => ink.At(18, 36, () => Tools.Hammer(ink, Look.Ribbon), .62f, -28));

    public static readonly Symbol Chat = Symbol.Of(ink =>
    {
        var balloon = Path("M-38,-8 C-38,-46 38,-46 38,-8 C38,20 10,24 -8,22 C-14,32 -24,36 -34,36 C-28,30 -26,22 -26,16 C-34,10 -38,2 -38,-8Z");
        ink.Shape(balloon, Hex("fffaf2"), 4.5f, 5);
        // The dots are at the middle of the balloon without its tail: the curve reaches up to
        // about -36 and the lower edge is near 22.
        foreach (float x in new[] { -17f, 0, 17f }) ink.Fill(Oval(x, -7, 6, 6), Look.Secondary);
    });

    /// <summary>A round world with two islands and a small flag.</summary>
    public static readonly Symbol World = Symbol.Of(ink =>
    {
        var ball = Oval(0, 4, 39, 39);
        ink.Shape(ball, Hex("4fb6f0"), 4.5f, 8);
        // The islands are cut off at the edge of the ball. The right one reaches x = 40, where the
        // ball already ends at about 38.
        ink.Inside(ball, () =>
        {
            ink.Shape(Path("M-34,-16 C-22,-34 4,-34 6,-20 C8,-10 -8,-8 -10,2 C-12,12 -26,8 -32,2Z"), Hex("7fd05a"), 3, 4);
            ink.Shape(Path("M8,12 C16,0 36,2 40,14 C36,34 18,38 10,30 C4,24 4,18 8,12Z"), Hex("7fd05a"), 3, 4);
            ink.Fill(Oval(-16, -18, 14, 6), SKColors.White.WithAlpha(90));
        });
        // Drawn outside the clip, because the pole rises to -44 while the ball ends at -35. Its
        // foot at -8 stands on the ball.
        var pole = Path("M14,-8 L14,-44");
        ink.Wire(pole, Hex("fff0d0"), 4, 10);
        ink.Shape(Path("M16,-46 L42,-37 L16,-26Z"), Look.Ribbon, 3.5f, 3);
    });

    /// <summary>A hanging banner with a star.</summary>
    public static readonly Symbol Guild = Symbol.Of(ink =>
    {
        var cloth = Path("M-27,-34 L27,-34 L27,32 L0,18 L-27,32Z");
        ink.Shape(cloth, Hex("8a5fd6"), 4.5f, 6);
        // The clip leaves only the inner half of this line, a hem of 4.5 units. The path is open
        // at the top, where the rod drawn next covers the edge of the cloth.
        ink.Inside(cloth, () => ink.Stroke(Path("M-27,-34 L-27,32 L0,18 L27,32 L27,-34"), Look.Gold, 9));
        ink.Shape(Box(-38, -44, 76, 13, 6.5f), Look.Gold, 4, 3);
        ink.At(0, -8, () => Things.Star(ink), .82f);
    });

    /// <summary>Two swords on a red shield.</summary>
    public static readonly Symbol Quest = Symbol.Of(ink =>
    {
        ink.Shape(Path("M0,-42 C14,-32 28,-30 38,-30 C40,4 26,30 0,44 C-26,30 -40,4 -38,-30 C-28,-30 -14,-32 0,-42Z"), Look.Ribbon, 4.5f, 7);
        ink.Stroke(Path("M0,-30 C10,-23 20,-21 28,-20 C28,4 18,22 0,32 C-18,22 -28,4 -28,-20 C-20,-21 -10,-23 0,-30Z"), Look.Gold, 4);
        // One sword is described and drawn mirrored as well, so a change here affects both.
        ink.Mirrored(() => ink.At(26, 32, () => Tools.Sword(ink, Hex("4fa3e8")), .66f, -42), 0, 4);
    });

    /// <summary>The mirror in which new companions appear.</summary>
    public static readonly Symbol Summon = Symbol.Of(ink =>
    {
        var ring = Oval(0, -2, 27, 33);
        ink.Glow(0, 0, 48, Hex("c9a0ff").WithAlpha(150), add: false);
        ink.Shape(Path("M-24,32 L24,32 L30,44 L-30,44Z"), Hex("ffc93c"), 4, 4);
        ink.Wire(ring, Hex("ffc93c"), 12, 21);
        ink.Stroke(ring, Hex("fff0b8"), 3);
        // The glass comes after the ring and covers what reaches inwards from it. The colours run
        // from the top of the glass at -30 to 28, just below its lower end at 26.
        ink.Fill(Oval(0, -2, 22, 28), Down(new SKRect(0, -30, 1, 28), Hex("5f4fd8"), Hex("c77df0"), Hex("ffc0e8")));
        Fx.Spark(ink, SKColors.White, 24);
        ink.At(0, -40, () => Things.Star(ink), .62f);
    });

    /// <summary>A market stall.</summary>
    public static readonly Symbol Shop = Symbol.Of(ink =>
    {
        ink.Shape(Box(-30, -6, 60, 46, 6), Hex("f0cf9a"), 4.5f, 5);
        ink.Shape(Box(-20, 8, 40, 22, 5), Hex("6a4468"), 3.5f, 0, 0);
        ink.At(0, 18, () => Icons.Gem(ink), .36f);
        var awning = Path("M-34,-38 L34,-38 L44,-8 C40,4 28,4 26,-4 C22,6 10,6 9,-4 C5,6 -5,6 -9,-4 C-10,6 -22,6 -26,-4 C-28,4 -40,4 -44,-8Z");
        ink.Shape(awning, Hex("fff6ea"), 4.5f, 0, 0);
        ink.Inside(awning, () =>
        {
            // Each stripe has two x values at the top and two at the bottom, as the awning widens
            // downwards. The lower ones match the first, third and fifth of its five scallops,
            // such as -9 to 9. The stripes are longer than the awning, and the clip gives them its
            // curved edge.
            foreach (var (left, right, lowLeft, lowRight) in new[] { (-34f, -20f, -44f, -26f), (-7f, 7f, -9f, 9f), (20f, 34f, 26f, 44f) })
                ink.Fill(Poly((left, -40), (right, -40), (lowRight, 8), (lowLeft, 8)), Hex("ff7f93"));
        });
        // The stripes have covered the inner half of the outline, so it is drawn again.
        ink.Stroke(awning, Line, 4);
    });

    public static readonly Symbol Flag = Symbol.Of(ink =>
    {
        var pole = Path("M-24,-36 L-24,38");
        ink.Wire(pole, Hex("c98a52"), 7, 15);
        // The cloth begins at -20, close to the pole at -24, and is drawn second so that its
        // outline lies over the pole.
        ink.Shape(Path("M-20,-36 C-6,-44 8,-26 34,-34 L30,2 C8,10 -6,-8 -20,0Z"), Hex("fffaf2"), 4.5f, 5);
    });

    /// <summary>
    /// Name and colour are only used when the symbol is painted, so a wrong one is not noticed when
    /// the class is loaded.
    /// </summary>
    static Symbol Icon(string name, string low, float size = 76) => Symbol.Of(ink => Icons.Draw(ink, name, size, SKColors.White, Hex(low), 4));
}

/// <summary>A sheet of a calendar with a day.</summary>
public sealed record CalendarLeaf(int Day) : Symbol
{
    public override void Paint(Ink ink)
    {
        var paper = Box(-35, -32, 70, 70, 12);
        ink.Shape(paper, Hex("fffaf0"), 4.5f, 5);
        ink.Inside(paper, () =>
        {
            // Begins 2 units above the paper and has square corners; the clip gives it the round
            // ones of the paper. It ends at -10, where the line follows.
            ink.Fill(Box(-35, -34, 70, 24, 0), Look.Ribbon);
            ink.Stroke(Path("M-35,-10 L35,-10"), Line, 4);
        });
        // The rings are outside the clip because they stand out above the paper, from -43 to -23.
        foreach (float x in new[] { -17f, 17f }) ink.Shape(Box(x - 5, -43, 10, 20, 5), Look.Gold, 3.5f, 2);
        // 14 is the middle of the free paper between the line at -10 and the lower edge at 38.
        Letters.Draw(ink, Day.ToString(), 0, 14, 40, SKColors.White);
    }
}

/// <summary>One to three copies of the same thing, for a small, medium or large pack.</summary>
public sealed record Pile(Symbol Thing, int Packs) : Symbol
{
    /// <summary>
    /// One row for each number of packs. Later places cover earlier ones, so the copies at the back
    /// come first.
    /// </summary>
    static readonly (float X, float Y, float Scale)[][] Places =
        [[(0, 0, 1.06f)], [(-13, -9, .78f), (13, 9, .85f)], [(0, -17, .66f), (-19, 11, .71f), (19, 13, .73f)]];

    public override void Paint(Ink ink)
    {
        // Packs outside 1 to 3 are limited: 0 gives the first row, 7 the third. Paint is called
        // rather than Draw, which would centre and scale the thing for a whole canvas again.
        foreach (var (x, y, scale) in Places[Math.Clamp(Packs, 1, Places.Length) - 1]) ink.At(x, y, () => Thing.Paint(ink), scale);
    }
}

/// <summary>Two arrows chasing each other, in the colour of on or off.</summary>
public sealed record AutoSign(SKColor Color) : Symbol
{
    public override void Paint(Ink ink)
    {
        var arc = Path("M-29,-4 A29,29 0 0 1 16,-24");
        var tip = Path("M10,-42 L36,-16 L4,-8Z");
        foreach (float turn in new[] { 0f, 180f }) ink.At(0, 0, () =>
        {
            // Both dark strokes come before both coloured parts, so that no dark line crosses the
            // arrow where the arc meets its tip. The second pass draws the same arrow turned by
            // half a circle.
            ink.Stroke(arc, Line, 19);
            ink.Stroke(tip, Line, 8);
            ink.Stroke(arc, Color, 10);
            ink.Fill(tip, Color);
        }, turn: turn);
    }
}

/// <summary>Two arrow heads one after the other, in the colour of on or off.</summary>
public sealed record SpeedSign(SKColor Color) : Symbol
{
    public override void Paint(Ink ink)
    {
        foreach (float x in new[] { -30f, 4f })
        {
            // The heads span -30 to 2 and 4 to 36. The gap of 2 is narrower than the outlines, so
            // they merge into one dark line.
            var arrow = Soft(5, (x, -28), (x + 32, 0), (x, 28));
            ink.Stroke(arrow, Line, 9);
            ink.Fill(arrow, Color);
        }
    }
}
