using SkiaSharp;
using static Art.Ink;
using static Art.View;

namespace Art;

/// <summary>The banners of the summons: a place, a light and three heroes. The client writes the words, in every language.</summary>
public static class Summons
{
    /// <summary>The size of a big picture. It is a little wider than the canvas, so that a wide window shows no hero cut off.</summary>
    public const float Width = 1200, Height = 1240;
    /// <summary>The landscape lies far behind the heroes and may be soft, which saves most of its memory.</summary>
    const float LandscapeDetail = .5f;

    /// <param name="Heroes">The first stands in the middle.</param>
    /// <param name="Petals">The colour of petals in the air, if there are any.</param>
    sealed record Theme(string Place, Places.Hour Hour, string[] Heroes, string Ribbon, string Light, Action<Ink> Emblem, string? Petals = null);

    static readonly Dictionary<string, Theme> All = new()
    {
        ["first"] = new("gate", Places.Hour.Day, ["Rosie", "Aurel", "Mirra"], "e8554a", "fff0b0",
            ink => ink.At(0, 0, () => Ui.Star(ink), 1.5f)),
        ["moon"] = new("lake", Places.Hour.Night, ["Vesper", "Lumi", "Theo"], "5a6fd8", "c8d4ff",
            ink => ink.At(0, 0, () => Things.Moon(ink, Hex("ffe27a")), .8f)),
        ["blossom"] = new("meadow", Places.Hour.Day, ["Fleur", "Kaede", "Orin"], "f0709a", "ffe0ec",
            ink => Things.Flower(ink, Hex("ffc0d8"), 34), Petals: "ffb8d0"),
        ["sun"] = new("dunes", Places.Hour.Dusk, ["Garnet", "Yuzu", "Dune"], "f0893c", "ffe08a",
            ink => Things.Sun(ink, Hex("ffd24a"), 17)),
        ["wish"] = new("clouds", Places.Hour.Dusk, ["Cleo", "Momo", "Lumi"], "8a5fd6", "ffe8ff",
            Things.Star, Petals: "ffe88a"),
        ["tea"] = new("castle", Places.Hour.Night, ["Selene", "Nyx", "Astra"], "4a5fb0", "d8d0ff",
            TeaCup),
    };

    /// <summary>The big picture of a summon, "moon_b", the landscape behind that, "moon_b_place", or its small one, "moon_s".</summary>
    public static Picture? Find(string name) => name.Split('_') switch
    {
        ["gacha", "free" or "premium", .. var rest] => Find(string.Join('_', ["first", .. rest])),
        [var summon, "b"] when All.TryGetValue(summon, out var theme) => Big(theme, Width, Height),
        [var summon, "b", "place"] when All.TryGetValue(summon, out var theme) => Landscape(theme, Places.Panorama, Height),
        [var summon, "s"] when All.TryGetValue(summon, out var theme) => Small(theme, 472, 164),
        _ => null,
    };

    /// <summary>The row of small pictures covers its top; below that is an empty ribbon.</summary>
    static Picture Big(Theme theme, float width, float height) => Picture.Scene(width, height, ink =>
    {
        Cast.Friend(ink, theme.Heroes[1], width / 2 - 288, height - 160, 1.5f, "calm", flip: true);
        Cast.Friend(ink, theme.Heroes[2], width / 2 + 288, height - 160, 1.5f, "calm");
        Cast.Friend(ink, theme.Heroes[0], width / 2, height - 126, 1.9f, "wink", "win", at: .84f, bare: true);
        ink.At(width / 2, 350, () =>
        {
            Ui.Ribbon(ink, 0, 0, 320, Hex(theme.Ribbon));
            ink.Stroke(Path("M-152,-18 Q0,-25 152,-18 M-152,15 Q0,8 152,15"), Light(Hex(theme.Ribbon), 1.6f).WithAlpha(190), 1.5f);
            ink.At(0, -41, () => theme.Emblem(ink), .45f);
        }, 1.9f);
    });

    static Picture Landscape(Theme theme, float width, float height) => Picture.Scene(width, height, ink =>
    {
        Places.Draw(ink, theme.Place, width, height, .66f, theme.Hour);
        Radiance(ink, theme, width, height);
    }) with { Detail = LandscapeDetail };

    /// <summary>For the row above the big one; its left side is free for the name.</summary>
    static Picture Small(Theme theme, float width, float height) => Picture.Scene(width, height, ink =>
    {
        var ribbon = Hex(theme.Ribbon);
        SKColor[] veil = [Dark(ribbon, 1).WithAlpha(215), ribbon.WithAlpha(130), ribbon.WithAlpha(0)];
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

    static void TeaCup(Ink ink)
    {
        ink.Shape(Path("M-26,-16 L22,-16 C22,10 14,24 -2,24 C-18,24 -26,10 -26,-16Z"), Hex("fffaf0"), 4, 6);
        Things.Cord(ink, "M22,-8 C38,-10 36,10 18,9", Hex("fffaf0"), 5);
        ink.Fill(Oval(-2, -15, 20, 4), Hex("c8804a"));
    }
}
