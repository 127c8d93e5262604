/*
 * Draws the headers of the mission menus: a garden, a burst of rays, and a night meadow with a
 * light. Find picks a size and a drawing method by name and returns null for an unknown name. Each
 * method paints the area that Find gives its picture, so both take it from the shared constants.
 */
using SkiaSharp;
using static Art.Ink;

namespace Art;

/// <summary>The headers of the mission menus.</summary>
static class MissionPictures
{
    const float Width = 956, GardenHeight = 312, DailyHeight = 340, WeekWidth = 1008, WeekHeight = 420;

    public static Picture? Find(string name) => name switch
    {
        "garden" => Picture.Scene(Width, GardenHeight, Garden),
        "daily" => Picture.Scene(Width, DailyHeight, Daily),
        "week" => Picture.Scene(WeekWidth, WeekHeight, Week),
        _ => null,
    };

    /// <summary>Draws the garden, which gets darker at the bottom, where the rewards are shown.</summary>
    static void Garden(Ink ink)
    {
        var all = Box(0, 0, Width, GardenHeight, 0);
        var shade = Hex("2f2348");
        ink.Fill(all, Buildings.Grass);
        ink.At(440, 232, () => Miniature.Draw(ink), .8f);
        // The shade must come after the miniature, because it darkens that too.
        ink.Fill(all, Down(all.Bounds, shade.WithAlpha(0), shade.WithAlpha(0), shade.WithAlpha(200)));
    }

    static void Daily(Ink ink)
    {
        var all = Box(0, 0, Width, DailyHeight, 0);
        ink.Fill(all, Down(all.Bounds, Hex("6a4fb0"), Hex("8a5fc8"), Hex("c77dc8")));
        Rays(ink, Width / 2, 218, SKColors.White.WithAlpha(26));
    }

    /// <summary>Draws a light for the hero that the menu shows there.</summary>
    static void Week(Ink ink)
    {
        Places.Draw(ink, "meadow", WeekWidth, WeekHeight, horizon: .72f, Places.Hour.Night);
        ink.Glow(730, 220, 300, Hex("ffe9b0").WithAlpha(190), add: false);
        Rays(ink, 730, 220, Hex("fff3c0").WithAlpha(26));
    }

    static void Rays(Ink ink, float x, float y, SKColor color)
    {
        const int Count = 14;
        // A ray takes half of its share of the circle, about 12.9 of 25.7 degrees, so gaps are as
        // wide as rays. Its length, 956, exceeds the way to the farthest corner, about 757 in the
        // week's header.
        var ray = Poly((0, 0), OnCircle(0, Width), OnCircle(MathF.PI / Count, Width));
        for (int i = 0; i < Count; i++) ink.At(x, y, () => ink.Fill(ray, color), turn: i * 360f / Count);
    }
}
