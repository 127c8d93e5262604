using Art;
using SkiaSharp;
using Tavix.Engine;
using static Art.Ink;

namespace Tavix.Widgets;

/// <summary>The red badge for something new: a number, or "!" if nothing is counted.</summary>
public sealed class Badge : Plate
{
    static readonly PlateStyle Red = new(new Sticker(Look.Alert, 23), new(Look.Small, Look.White, Look.AlertEdge), 46, 24, 46);

    protected override PlateStyle Style => Red;

    /// <summary>Returns the text of a badge that counts nothing.</summary>
    public static string Mark(bool isShown) => isShown ? "!" : "";

    /// <summary>Returns the text of a badge with a number. It is empty for 0, and large numbers are shortened with a plus.</summary>
    /// <param name="max">The largest number that is shown as it is. Greater ones are shown as this number with a plus: "99+".</param>
    public static string Count(int num, int max = int.MaxValue) => num <= 0 ? "" : num < 100 && num <= max ? $"{num}" : $"{Math.Min(num, max)}+";
}

/// <summary>The mark of something that the player has never seen before.</summary>
public sealed class NewMark : Plate
{
    static readonly PlateStyle Red = new(new Sticker(Look.Alert, 14), new(Look.Small, Look.White, Look.AlertEdge), 40, 24);

    protected override PlateStyle Style => Red;
}

/// <summary>What somebody has just gained, on a green plate: "Level up!".</summary>
public sealed class GainMark : Plate
{
    static readonly PlateStyle Green = new(new Sticker(Look.Plus, 18), new(Look.Body, Look.White, Look.Deep(Look.Plus)), 50, 40);

    protected override PlateStyle Style => Green;
}

/// <summary>The strength of an item, on its upper edge: "24h".</summary>
public sealed class StrengthMark : Plate
{
    static readonly PlateStyle Violet = new(new Sticker(Look.Tool, 13), new(Look.Small, Look.White), 40, 26);

    protected override PlateStyle Style => Violet;
}

/// <summary>A small coloured plate.</summary>
public sealed record Sticker(SKColor Color, float Radius) : Drawing
{
    public override float Margin => 8;

    public override void Draw(SKCanvas canvas, float width, float height)
    {
        var ink = new Ink(canvas);
        ink.Fill(Box(0, 4, width, height, Radius), Line.WithAlpha(70));
        ink.Shape(Box(0, 0, width, height, Radius), Color, 4, 4, 2.5f);
    }
}

/// <summary>A round green tick for something selected, fulfilled or done.</summary>
public sealed record Done : Drawing
{
    public override float Margin => 6;

    public override void Draw(SKCanvas canvas, float width, float height)
    {
        var ink = new Ink(canvas);
        ink.Shape(Oval(width / 2, height / 2, width / 2, height / 2), Look.Life, Look.Outline, 5, 2.5f);
        Signs.Check(ink, width / 2, height / 2 + 1, width / 104, SKColors.White);
    }
}

/// <summary>The green arrow for something that can be improved now, or that the next step improves.</summary>
/// <param name="HasRim">Whether it has a white rim, for a background that may be green.</param>
public sealed record Better(bool HasRim = false) : Drawing
{
    const float Rim = 4;

    public override float Margin => 6 + (HasRim ? Rim : 0);

    public override void Draw(SKCanvas canvas, float width, float height)
    {
        var ink = new Ink(canvas);
        canvas.Translate(width / 2, height / 2);
        float scale = width / 64;
        var arrow = Map(Soft(5, (0, -32), (32, 2), (14, 2), (14, 28), (-14, 28), (-14, 2), (-32, 2)), SKMatrix.CreateScale(scale, scale));
        float outline = Math.Clamp(width * .1f, 3, Look.Outline);
        if (HasRim) ink.Stroke(arrow, SKColors.White, 2 * (outline + Rim));
        ink.Shape(arrow, Look.Life, outline, 6 * scale, 3 * scale);
    }
}

/// <summary>A plus for a resource of which the player can get more.</summary>
public sealed record More : Drawing
{
    public override float Margin => 5;

    public override void Draw(SKCanvas canvas, float width, float height)
    {
        var ink = new Ink(canvas);
        ink.Shape(Oval(width / 2, height / 2, width / 2, height / 2), Look.Plus, 4, 4, 2.5f);
        ink.At(width / 2, height / 2, () => Signs.Plus.Paint(ink), width / 100);
    }
}
