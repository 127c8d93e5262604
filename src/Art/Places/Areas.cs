using SkiaSharp;
using Tavix.Engine;
using static Art.Ink;

namespace Art;

/// <summary>The pictures of the quest areas: their landscapes, heroes and monsters. The client adds the words, in every language.</summary>
public static class Areas
{
    /// <param name="Small">The name of a smaller monster.</param>
    sealed record Area(string Place, string Boss, string Small, string Leader, string Companion);

    /// <summary>The areas of the story, the dungeons and the event.</summary>
    static readonly Dictionary<string, Area> All = new()
    {
        ["001"] = new("gate", "Lime Jelly", "Peach Jelly", "Rosie", "Fenn"),
        ["002"] = new("meadow", "Jade Drake", "Leaf Beetle", "Maple", "Rosie"),
        ["003"] = new("woods", "Night Ghost", "Moss Cap", "Hazel", "Rosie"),
        ["004"] = new("dunes", "Ember Drake", "Sun Bat", "Dune", "Fenn"),
        ["005"] = new("lake", "Frost Drake", "Cave Bat", "Lumi", "Rosie"),
        ["006"] = new("castle", "Grape Jelly", "Dusk Bat", "Vesper", "Sol"),
        ["007"] = new("fog", "Stone Golem", "Night Ghost", "Garnet", "Aurel"),
        ["011"] = new("brook", "Ice Golem", "Lime Jelly", "Coral", "Fenn"),
        ["012"] = new("mill", "Sand Golem", "Leaf Beetle", "Sol", "Pip"),
        ["013"] = new("trail", "Plum Cap", "Tea Ghost", "Momo", "Maple"),
        ["021"] = new("clouds", "Peach Jelly", "Grape Jelly", "Luca", "Fleur"),
    };

    /// <summary>Returns the weather effect for an area's battles, "Core/Area/001/AreaBgVfx".</summary>
    internal static (EffectPlan Plan, int Colour)? FindWeather(string address) =>
        address.Split('/') is ["Core", "Area", var area, "AreaBgVfx"] && PlaceOf(area) is { } place ? BattleEffects.WeatherOf(place) : null;

    /// <summary>Returns the landscape of an area by its number, or that of "Arena".</summary>
    static string? PlaceOf(string area) => area == "Arena" ? "arena" : All.GetValueOrDefault(area)?.Place;

    /// <summary>Returns a picture of an area: "001/banner", "001/visual", or the background of its battles, "001/AreaBg".</summary>
    public static Picture? Find(string path)
    {
        if (path == "Arena/AreaBg") return Battlefields.Of("arena");
        if (path.Split('/') is not [var number, var kind] || !All.TryGetValue(number, out var area)) return null;
        return kind switch
        {
            "banner" => Banner(area, 960, 290),
            "visual" => Visual(area, 740, 420),
            "AreaBg" => Battlefields.Of(area.Place),
            _ => null,
        };
    }

    /// <summary>Returns the banner in the list of areas. Its left half has few details, since the name is written there.</summary>
    static Picture Banner(Area area, float width, float height) => Picture.Scene(width, height, ink =>
    {
        Places.Draw(ink, area.Place, width, height, .68f, zoom: 1.55f);
        SKColor[] dusk = [Hex("2c1c48").WithAlpha(150), Hex("2c1c48").WithAlpha(0)];
        ink.Fill(Box(0, 0, width, height, 0), SKShader.CreateLinearGradient(new(0, 0), new(width * .62f, 0), dusk, SKShaderTileMode.Clamp));
        if (IsA("Bat", area.Small)) Cast.Foe(ink, area.Small, width - 410, height - 92, .86f);
        else Cast.Foe(ink, area.Small, width - 410, height - 26, .84f);
        Cast.Foe(ink, area.Boss, width - 200, height - 16, BossScale(area, drake: .74f, jelly: 1.42f, other: 1));
    });

    /// <summary>Returns the picture above an area's story.</summary>
    static Picture Visual(Area area, float width, float height) => Picture.Scene(width, height, ink =>
    {
        Places.Draw(ink, area.Place, width, height, .62f, zoom: 1.3f);
        Cast.Foe(ink, area.Boss, width / 2 + 150, height - 92, BossScale(area, drake: .86f, jelly: 1.4f, other: 1.06f));
        Cast.Friend(ink, area.Companion, width / 2 - 236, height - 46, .84f, bare: true);
        Cast.Friend(ink, area.Leader, width / 2 - 96, height - 22, .94f, "calm");
    });

    /// <summary>Returns the scale of the boss, so that tall and flat ones fill a picture equally.</summary>
    static float BossScale(Area area, float drake, float jelly, float other) =>
        IsA("Drake", area.Boss) ? drake : IsA("Jelly", area.Boss) ? jelly : other;

    static bool IsA(string kind, string monster) => monster.EndsWith(kind, StringComparison.Ordinal);
}
