/*
 * Builds and paints hair in three pieces: Back behind the head, Front over the face, and Tail as a
 * separate swinging part. The front outlines are built once by Bangs, which closes the cap of the
 * skull with the strands from Locks, while the back outlines are kept as path text and parsed on
 * each call. Each painter fills its outline first and then draws strands clipped to it, so the
 * same strands serve every style.
 */
using SkiaSharp;
using static Art.Ink;

namespace Art;

/// <summary>Hair in the space of a <see cref="Head"/>: bangs before the face, the rest behind it.</summary>
public static class Hair
{
    /// <summary>A strand edge: valley, tip, valley, tip … with convex sides that meet in a point.</summary>
    static void Locks(SKPathBuilder builder, float x, float y, IReadOnlyList<(float X, float Y)> points)
    {
        // Even entries are tips and odd ones valleys, so a list has to start with a tip. The two
        // curves are mirror images: near a valley the handle is steep, with 5% of the x distance
        // and 50% of the y distance, and near a tip it is 35% and 28%. From the tip (84, -22) to
        // the valley (66, -84), the handles are (77.7, -39.4) and (66.9, -53).
        for (int i = 0; i < points.Count; i++)
        {
            var (toX, toY) = points[i];
            bool toTip = i % 2 == 0;
            if (toTip) builder.CubicTo(x + (toX - x) * 0.05f, y + (toY - y) * 0.5f, toX - (toX - x) * 0.35f, toY - (toY - y) * 0.28f, toX, toY);
            else builder.CubicTo(x + (toX - x) * 0.35f, y + (toY - y) * 0.28f, toX - (toX - x) * 0.05f, toY - (toY - y) * 0.5f, toX, toY);
            (x, y) = (toX, toY);
        }
    }

    /// <summary>Bangs: the cap of the skull from the right temple over the top to the left, closed by locks.</summary>
    static SKPath Bangs(float side, params (float, float)[] locks)
    {
        // The outline starts at x = -82, goes over the top to x = 85 and returns through the
        // locks. Each list of locks therefore runs from high x to low x and ends at (-82, side),
        // with the same side that was passed in; otherwise Close would add a straight edge.
        var builder = new SKPathBuilder();
        builder.MoveTo(-82, side);
        builder.CubicTo(-90, -96, -92, -108, -88, -124);
        // This curve and the next form a small stray tuft with its tip at (-99, -132). The pair
        // that ends at (74, -157) makes another on the other side, with its tip at (75, -171).
        builder.QuadTo(-94, -126, -99, -132);
        builder.QuadTo(-90, -136, -82, -141);
        builder.CubicTo(-64, -168, -36, -183, 2, -184);
        builder.CubicTo(26, -184, 44, -178, 57, -170);
        builder.QuadTo(66, -173, 75, -171);
        builder.QuadTo(73, -164, 74, -157);
        builder.CubicTo(90, -136, 94, -112, 85, side);
        Locks(builder, 85, side, locks);
        builder.Close();
        return builder.Detach();
    }

    /// <summary>Locks run from the right temple to the left one: tip, valley, tip, valley and so on.</summary>
    public static readonly IReadOnlyDictionary<string, SKPath> Fronts = new Dictionary<string, SKPath>
    {
        ["sweep"] = Bangs(-70, (84, -22), (66, -84), (52, -62), (34, -100), (4, -66), (-14, -104), (-40, -70), (-54, -92), (-80, -14), (-82, -70)),
        ["straight"] = Bangs(-70, (82, -12), (68, -82), (52, -74), (42, -84), (26, -72), (12, -84), (-4, -72), (-18, -84), (-36, -72), (-56, -82),
            (-78, -8), (-82, -70)),
        ["part"] = Bangs(-72, (86, -30), (70, -88), (58, -64), (20, -126), (8, -128), (4, -132), (-44, -62), (-52, -86), (-80, -18), (-82, -72)),
        ["spiky"] = Bangs(-76, (94, -48), (68, -88), (64, -58), (44, -98), (26, -54), (12, -100), (-18, -60), (-26, -98), (-58, -66), (-60, -92),
            (-90, -36), (-82, -76)),
        ["side"] = Bangs(-72, (86, -20), (68, -90), (60, -72), (56, -118), (52, -120), (40, -128), (-30, -58), (-44, -82), (-62, -54),
            (-66, -78), (-86, -24), (-82, -72)),
        ["wisp"] = Bangs(-70, (88, -34), (68, -92), (44, -92), (30, -112), (14, -78), (2, -118), (-30, -100), (-40, -114), (-86, -36), (-82, -70)),
        ["slick"] = Bangs(-78, (84, -52), (70, -104), (30, -128), (18, -130), (4, -134), (-30, -128), (-48, -120), (-84, -50), (-82, -78)),
        ["long"] = Bangs(-70, (90, 24), (70, -80), (54, -66), (40, -88), (22, -62), (6, -96), (-20, -62), (-40, -86), (-90, 26), (-82, -70)),
        ["curl"] = Bangs(-70, (86, -26), (64, -86), (44, -68), (26, -92), (10, -74), (-10, -96), (-30, -74), (-46, -90), (-84, -22), (-82, -70)),
    };

    /// <summary>The shine: a zigzag band that follows the skull.</summary>
    static readonly SKPath Shine = ShineBand();

    static SKPath ShineBand()
    {
        var upper = new List<(float, float)>();
        var lower = new List<(float, float)>();
        for (int i = 0; i <= 16; i++)
        {
            // The angle sweeps from 201.6 to 338.4 degrees, which is the upper arc because y
            // points down. The fade is 0 at both ends and 1 in the middle.
            float angle = MathF.PI * (1.12f + 0.76f * i / 16), fade = MathF.Sin(MathF.PI * i / 16);
            // Where the fade is 0 both radii are 70, so the band ends in points. At i = 8 they are
            // 75 and 53, a width of 22, while at i = 7 the band is only about 6 wide; this
            // alternation makes the zigzag.
            float up = 70 + (i % 2 == 0 ? 5 : -1) * fade, low = 70 - (i % 2 == 0 ? 17 : 7) * fade;
            upper.Add((2 + MathF.Cos(angle) * up * 1.08f, -88 + MathF.Sin(angle) * up));
            lower.Add((2 + MathF.Cos(angle) * low * 1.08f, -88 + MathF.Sin(angle) * low));
        }
        // The outline runs along the upper edge and back along the lower one. Without the reversal
        // it would cross itself.
        lower.Reverse();
        return Soft(2, [.. upper, .. lower]);
    }

    /// <summary>
    /// These styles are a separate set from those of Fronts: "bob" exists only here, "sweep" only
    /// there, and "long" and "spiky" in both. An unknown name throws at the lookup.
    /// </summary>
    static readonly Dictionary<string, string> Backs = new()
    {
        ["short"] = "M-84,-90 C-96,-30 -80,4 -56,12 C-30,20 40,20 60,8 C84,-8 94,-50 86,-92Z",
        ["bob"] = "M-86,-100 C-104,-40 -108,10 -92,36 C-74,44 -56,40 -44,30 L50,30 C64,42 82,42 94,32 C110,0 104,-50 88,-100Z",
        ["long"] = "M-84,-100 C-104,-40 -112,30 -116,92 C-104,86 -98,92 -96,112 C-84,96 -74,98 -68,124 C-52,104 -36,106 -28,130 " +
            "C-12,108 6,108 16,130 C26,108 44,104 58,124 C64,102 78,96 90,110 C92,92 102,86 114,90 C110,30 102,-40 88,-100Z",
        ["wavy"] = "M-84,-100 C-116,-56 -92,-20 -108,12 C-126,42 -96,58 -112,94 C-94,90 -88,100 -84,118 C-66,100 -52,100 -42,120 " +
            "C-26,100 -8,100 2,122 C14,100 34,100 46,120 C56,100 70,98 86,114 C90,98 98,90 112,94 C98,58 128,42 112,12 " +
            "C96,-20 116,-56 88,-100Z",
        ["spiky"] = "M-84,-120 L-120,-96 L-98,-70 L-128,-40 L-98,-30 L-108,6 L-70,-2 L-60,26 L-20,10 L20,26 L52,4 L82,14 L92,-22 " +
            "L116,-30 L100,-62 L124,-92 L88,-116Z",
    };

    public static void Back(Ink ink, string style, SKColor color)
    {
        var path = Path(Backs[style]);
        // Darker than the front, which uses the colour as it is, so the back recedes.
        ink.Shape(path, Dark(color, 0.3f), 5, 9, 0);
        // The strands reach down to about y = 106, far below the short style, which ends near 20;
        // the clip trims them to each outline.
        ink.Inside(path, () =>
        {
            ink.Fill(Oval(0, -30, 84, 62), Dark(color, 1.3f).WithAlpha(140));
            ink.Stroke(Path("M-72,0 C-82,34 -86,60 -90,90 M-48,10 C-54,44 -58,70 -60,100 M-16,20 C-18,50 -16,80 -14,106 M22,20 " +
                "C24,50 26,76 30,104 M52,10 C60,44 66,70 70,98 M76,0 C84,34 88,60 96,88"), Dark(color, 1.1f), 4);
        });
    }

    /// <summary>A long tail of hair that hangs from its own joint and swings.</summary>
    public static void Tail(Ink ink, SKColor color, SKColor tie, bool flip)
    {
        ink.At(0, 0, () =>
        {
            var path = Path("M-8,-16 C-44,-22 -66,20 -62,66 C-60,104 -70,124 -84,146 C-58,146 -42,136 -34,122 C-32,136 -36,146 -40,154 " +
                "C-8,138 8,104 6,64 C6,34 10,0 10,-14Z");
            ink.Shape(path, Dark(color, 0.15f), 5, 9);
            ink.Inside(path, () => ink.Stroke(Path("M-44,24 C-42,60 -44,90 -56,122 M-18,22 C-12,60 -16,94 -28,122"), Dark(color), 3.5f));
            // The tie comes last and covers the top of the tail around the joint. The hair swings
            // towards negative x unless flipped.
            ink.Shape(Box(-14, -20, 26, 16, 7), tie, 4, 4);
        }, flip: flip);
    }

    public static void Front(Ink ink, string style, SKColor color)
    {
        var path = Fronts[style];
        ink.Shape(path, color, 5, 6);
        ink.Inside(path, () =>
        {
            // Four strands fan out from one parting at (8, -182).
            ink.Stroke(Path("M8,-182 C-20,-160 -46,-140 -56,-96 M8,-182 C0,-160 -18,-140 -22,-108 M8,-182 C22,-160 40,-140 44,-104 M8,-182 " +
                "C44,-168 66,-140 72,-92"), Dark(color, 0.7f).WithAlpha(150), 3);
            // The shine goes over the strands and is clipped as well, so it shows only where this
            // style has hair.
            ink.Fill(Shine, Light(color, 1.5f).WithAlpha(165));
        });
    }
}
