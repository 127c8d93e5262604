using SkiaSharp;
using static Art.Ink;

namespace Art;

/// <summary>
/// The backgrounds of battles: landscapes that are wide enough for a desktop. The board hides the middle. On both sides of it, things are drawn
/// larger towards the foreground, and frame the battle.
/// </summary>
static class Battlefields
{
    const float Width = Places.Panorama, Height = 2000;
    /// <summary>
    /// The horizon, as a share of the height. In the arena a second row of enemies stands behind the first, so the ground begins higher.
    /// </summary>
    const float Horizon = .26f, ArenaHorizon = .19f;

    /// <summary>
    /// The places of things on one side, measured from the centre and the top of the picture, the farthest first. The other side differs a little.
    /// </summary>
    static readonly (float X, float Y, float Scale, bool IsTall)[] Spots =
    [
        (900, 700, 1.1f, false), (1500, 760, 2.1f, true), (1240, 850, 2.5f, true), (1370, 900, 1.4f, false), (830, 1150, 1.7f, false),
        (1660, 1300, 4.2f, true), (1430, 1370, 2.3f, false), (1040, 1620, 2.6f, false), (1560, 1950, 6, true), (1230, 2010, 4.4f, false),
        (800, 2020, 3.2f, false),
    ];

    delegate void Thing(View view, float x, float y, float scale);

    public static Picture Of(string place) => Picture.Scene(Width, Height, ink =>
    {
        Places.Draw(ink, place, Width, Height, place == "arena" ? ArenaHorizon : Horizon);
        if (EarthOf(place) is { } earth) Clearing(ink, Hex(earth));
        Frame(new View(ink, Width / 2, Height), place);
    }) with
    {
        Detail = Places.Detail,
    };

    /// <summary>Returns the colour of the bare earth; null for landscapes without grass.</summary>
    static string? EarthOf(string place) => place switch
    {
        "dunes" or "lake" or "castle" or "fog" or "clouds" or "arena" => null,
        "woods" => "b89a88",
        _ => "f2dcae",
    };

    /// <summary>Draws bare earth below the enemies, since green monsters would be hard to see on grass.</summary>
    static void Clearing(Ink ink, SKColor earth)
    {
        const float Top = Height * Horizon + 8, HalfWidth = 680, HalfDepth = 190;
        const int Bays = 30, Pebbles = 46;
        ink.At(Width / 2, Top + HalfDepth, () =>
        {
            var ground = Soft(40, [.. Corners(Bays, 1).Select((at, i) => (at.X * (HalfWidth + 70 * View.Chance(i, 1)), at.Y * (HalfDepth + i % 2 * 8)))]);
            ink.Stroke(ground, Line.WithAlpha(36), 14);
            ink.Fill(ground, Down(ground.Bounds, Light(earth, .7f), earth, Dark(earth, .35f)));
            for (int i = 0; i < Pebbles; i++)
            {
                var (x, y) = OnCircle(i * 2.4f, MathF.Sqrt(View.Chance(i, 2)) * .92f);
                float size = 7 + 5 * y + 9 * View.Chance(i, 3);
                ink.Fill(Oval(x * HalfWidth, y * HalfDepth, size, size * .4f), i % 3 == 0 ? Light(earth, 1.4f) : Dark(earth, .55f));
            }
        });
    }

    static void Frame(View view, string place)
    {
        var (tall, low) = ThingsOf(place);
        foreach (var (number, spot) in Spots.Index())
            foreach (int side in new[] { -1, 1 })
            {
                float x = Width / 2 + side * (spot.X + 130 * (View.Chance(number, side + 3) - .5f));
                float y = spot.Y + 70 * (View.Chance(number, side + 7) - .5f);
                (spot.IsTall ? tall : low)(view, x, y, spot.Scale);
            }
        SKColor[] shade = [Line.WithAlpha(70), Line.WithAlpha(0), Line.WithAlpha(0), Line.WithAlpha(70)];
        view.Ink.Fill(Box(0, 0, Width, Height, 0), SKShader.CreateLinearGradient(new(0, 0), new(Width, 0), shade, SKShaderTileMode.Clamp));
    }

    static (Thing Tall, Thing Low) ThingsOf(string place) => place switch
    {
        "gate" => (Tree("ffa8c0"), Bush("58b25a")),
        "woods" => (Pine("3f8f70"), Bush("4f9f78")),
        "dunes" => (Boulder("d89858"), Rock("e8b070")),
        "lake" => (Pine("5f9fa8", snow: "f4fbff"), Rock("d4eafa")),
        "castle" => (Pine("6f9898"), Bush("7fa8a0")),
        "fog" or "clouds" => (Tree("b4dcd0", trunk: "b8b0d0"), Bush("eceaf8")),
        "trail" => (Pine("7fae6a"), Rock("b8b0a8")),
        "arena" => (Flag, Rock("e0b880")),
        _ => (Tree("5fb866"), Bush("4fa85a")),
    };

    static Thing Tree(string leaf, string trunk = "9a6a52") => (view, x, y, scale) => view.Tree(x, y, scale, Hex(leaf), Hex(trunk));
    static Thing Pine(string leaf, string? snow = null) =>
        (view, x, y, scale) => view.Pine(x, y, scale * 1.15f, Hex(leaf), snow is null ? null : Hex(snow));
    static Thing Bush(string color) => (view, x, y, scale) => view.Bush(x, y, scale, Hex(color));
    static Thing Rock(string color) => (view, x, y, scale) => view.Rock(x, y, scale, Hex(color));
    static Thing Boulder(string color) => (view, x, y, scale) => view.Rock(x, y, scale * 1.7f, Hex(color));

    static void Flag(View view, float x, float y, float scale)
    {
        var ink = view.Ink;
        var piece = Pieces.All[(int)(x + y) % Pieces.All.Length];
        ink.At(x, y, () =>
        {
            ink.Fill(Oval(0, 0, 22, 5), Line.WithAlpha(36));
            ink.Fill(Box(-2.5f, -128, 5, 128, 2), Hex("b07e5c"));
            ink.Fill(Oval(0, -130, 5, 5), Hex("ffd75e"));
            ink.Fill(Poly((-20, -120), (20, -120), (20, -54), (0, -68), (-20, -54)), Light(piece.Color, .5f));
            ink.Fill(Box(-25, -123, 50, 5, 2), Hex("f8e0b4"));
            ink.At(0, -95, () => ink.Fill(piece.Emblem, SKColors.White.WithAlpha(220)), .5f);
        }, scale);
    }
}
