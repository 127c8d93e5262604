using SkiaSharp;
using static Art.Ink;
using static Art.View;

namespace Art;

/// <summary>The banners of the summons: a landscape, a light and three heroes.</summary>
public static class Summons
{
    /// <summary>The size of a large banner. It is slightly wider than the canvas, so that a wide window does not cut off the heroes.</summary>
    public const float Width = 1200, Height = 1240;
    /// <summary>Pixels per unit of the landscape. It lies far behind the heroes and can be soft, which saves most of its memory.</summary>
    const float LandscapeDetail = .5f;

    /// <param name="Heroes">The names of the heroes. The first stands in the centre.</param>
    /// <param name="Petals">The colour of petals in the air; null for none.</param>
    sealed record Theme(string Place, Places.Hour Hour, string[] Heroes, string Tint, string Light, string? Petals = null);

    static readonly Dictionary<string, Theme> All = new()
    {
        ["first"] = new("gate", Places.Hour.Day, ["Rosie", "Aurel", "Mirra"], "e8554a", "fff0b0"),
        ["moon"] = new("lake", Places.Hour.Night, ["Vesper", "Lumi", "Theo"], "5a6fd8", "c8d4ff"),
        ["blossom"] = new("meadow", Places.Hour.Day, ["Fleur", "Kaede", "Orin"], "f0709a", "ffe0ec", Petals: "ffb8d0"),
        ["sun"] = new("dunes", Places.Hour.Dusk, ["Garnet", "Yuzu", "Dune"], "f0893c", "ffe08a"),
        ["wish"] = new("clouds", Places.Hour.Dusk, ["Cleo", "Momo", "Lumi"], "8a5fd6", "ffe8ff", Petals: "ffe88a"),
        ["tea"] = new("castle", Places.Hour.Night, ["Selene", "Nyx", "Astra"], "4a5fb0", "d8d0ff"),
    };

    /// <summary>Returns the large banner of a summon, "moon_b", the landscape behind it, "moon_b_place", or the small banner, "moon_s".</summary>
    public static Picture? Find(string name) => name.Split('_') switch
    {
        ["gacha", "free" or "premium", .. var rest] => Find(string.Join('_', ["first", .. rest])),
        [var summon, "b"] when All.TryGetValue(summon, out var theme) => Big(theme, Width, Height),
        [var summon, "b", "place"] when All.TryGetValue(summon, out var theme) => Landscape(theme, Places.Panorama, Height),
        [var summon, "s"] when All.TryGetValue(summon, out var theme) => Small(theme, 472, 164),
        _ => null,
    };

    /// <summary>Draws the large banner. The row of small banners covers its top. The first hero stands behind the others and is taller.</summary>
    static Picture Big(Theme theme, float width, float height) => Picture.Scene(width, height, ink =>
    {
        Cast.Friend(ink, theme.Heroes[0], width / 2, height - 160, 2.36f, "wink", "win", at: .84f, bare: true);
        Cast.Friend(ink, theme.Heroes[1], width / 2 - 325, height - 112, 1.86f, "calm", bare: true);
        Cast.Friend(ink, theme.Heroes[2], width / 2 + 325, height - 112, 1.86f, "calm", flip: true, bare: true);
    });

    static Picture Landscape(Theme theme, float width, float height) => Picture.Scene(width, height, ink =>
    {
        Places.Draw(ink, theme.Place, width, height, .66f, theme.Hour);
        Radiance(ink, theme, width, height);
    }) with
    {
        Detail = LandscapeDetail,
    };

    /// <summary>Draws a small banner for the row above the large one. Its left side stays free for the name.</summary>
    static Picture Small(Theme theme, float width, float height) => Picture.Scene(width, height, ink =>
    {
        var tint = Hex(theme.Tint);
        SKColor[] veil = [Dark(tint, 1).WithAlpha(215), tint.WithAlpha(130), tint.WithAlpha(0)];
        Places.Draw(ink, theme.Place, width, height, .8f, theme.Hour, 1.5f);
        ink.Fill(Box(0, 0, width, height, 0), SKShader.CreateLinearGradient(new(0, 0), new(width, 0), veil, SKShaderTileMode.Clamp));
        ink.Glow(width - 120, height / 2, 150, Hex(theme.Light).WithAlpha(190), add: false);
        Cast.Bust(ink, theme.Heroes[1], width - 58, height * .52f, 1.2f);
        Cast.Bust(ink, theme.Heroes[0], width - 156, height * .52f, 1.36f);
    });

    static void Radiance(Ink ink, Theme theme, float width, float height)
    {
        var light = Hex(theme.Light);
        ink.Glow(width / 2, height / 2, height * .62f, light.WithAlpha(170), add: false);
        var fading = Down(new SKRect(0, -900, 1, 0), SKColors.White.WithAlpha(0), SKColors.White.WithAlpha(46));
        for (int i = 0; i < 16; i++) ink.At(width / 2, height / 2, () => ink.Fill(Path("M0,0 L-44,-900 L44,-900Z"), fading), turn: i * 22.5f + 6);
        for (int i = 0; i < 36; i++) ink.At(Chance(i, 7) * width, Chance(i, 8) * height * .8f, () => Fx.Spark(ink, light, 10 + 20 * Chance(i, 9)));
        if (theme.Petals is not { } petals) return;
        var petal = Path("M0,-12 C9,-4 7,8 0,12 C-7,8 -9,-4 0,-12Z");
        for (int i = 0; i < 52; i++)
            ink.At(Chance(i, 17) * width, Chance(i, 18) * height, () => ink.Fill(petal, Hex(petals).WithAlpha(220)), .7f + Chance(i, 2),
                Chance(i, 3) * 360);
    }
}
