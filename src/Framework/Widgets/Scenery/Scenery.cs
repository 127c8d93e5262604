using Art;
using SkiaSharp;
using Tavix.Engine;
using static Art.Ink;

namespace Tavix.Widgets;

/// <summary>A vertical gradient.</summary>
public record Sky(params SKColor[] Colors) : Drawing
{
    public override void Draw(SKCanvas canvas, float width, float height) =>
        new Ink(canvas).Fill(Box(0, 0, width, height, 0), Down(new SKRect(0, 0, width, height), Colors));

    // Compares the colours and not the array, so that equal skies share one image.
    public virtual bool Equals(Sky? other) => base.Equals(other) && Colors.AsSpan().SequenceEqual(other.Colors);
    public override int GetHashCode() => HashCode.Combine(base.GetHashCode(), Colors[0]);
}

/// <summary>A soft round light, as wide as its node.</summary>
public sealed record Glow(SKColor Color) : Drawing
{
    public override void Draw(SKCanvas canvas, float width, float height) => new Ink(canvas).Glow(width / 2, height / 2, width / 2, Color, add: false);
}

/// <summary>Rays from the centre of a square node, which fade towards its edge.</summary>
public sealed record Sunburst(SKColor Color, int Count) : Drawing
{
    public override void Draw(SKCanvas canvas, float width, float height)
    {
        float radius = width / 2;
        new Ink(canvas).Fill(Scenery.Rays(radius, radius, radius, Count), Scenery.RayLight(radius, radius, radius, Color));
    }
}

/// <summary>A small cloud that lets the sky shine through.</summary>
public sealed record ThinCloud : Drawing
{
    public override void Draw(SKCanvas canvas, float width, float height) =>
        Fx.Cloud(new Ink(canvas), width / 2, height / 2, 90, SKColors.White.WithAlpha(170));
}

/// <summary>A star that is only slightly lighter than the dark background.</summary>
public sealed record FaintStar : Drawing
{
    public override void Draw(SKCanvas canvas, float width, float height)
    {
        var corners = Enumerable.Range(0, 10).Select(i => OnCircle(i * MathF.Tau / 10, width * (i % 2 == 0 ? .5f : .25f)));
        canvas.Translate(width / 2, height / 2);
        new Ink(canvas).Fill(Soft(width * .07f, [.. corners]), Look.GlassRim.WithAlpha(40));
    }
}

/// <summary>An oval of one colour that fills its node.</summary>
public record Disc(SKColor Color) : Drawing
{
    public override void Draw(SKCanvas canvas, float width, float height) =>
        new Ink(canvas).Fill(Oval(width / 2, height / 2, width / 2, height / 2), Color);
}

/// <summary>A disc with outline, shade and gloss of the given widths, for a knob or behind a number.</summary>
public sealed record Bead(SKColor Color, float Outline, float Shade, float Gloss) : Drawing
{
    public override float Margin => 8;

    public override void Draw(SKCanvas canvas, float width, float height) =>
        new Ink(canvas).Shape(Oval(width / 2, height / 2, width / 2, height / 2), Color, Outline, Shade, Gloss);
}

/// <summary>A horizontal or vertical bar with round ends, and a rim if that has a width.</summary>
public sealed record Pill(SKColor Color, SKColor Rim = default, float RimWidth = 0) : Drawing
{
    public override float Margin => MathF.Floor(RimWidth);

    public override void Draw(SKCanvas canvas, float width, float height)
    {
        var ink = new Ink(canvas);
        var pill = Box(0, 0, width, height, Math.Min(width, height) / 2);
        ink.Fill(pill, Color);
        if (RimWidth > 0) ink.Stroke(pill, Rim, RimWidth);
    }
}

/// <summary>Draws the shapes of skies and lights.</summary>
public static class Scenery
{
    /// <summary>The share of their length up to which rays do not fade.</summary>
    public const float EvenLight = .55f;

    public static readonly SKColor CloudDepth = Hex("dfeafb");
    static readonly SKColor CloudBody = Hex("e9f1fd"), CloudShade = Hex("a9bfe8").WithAlpha(130);

    /// <summary>Returns rays around a point, with gaps as wide as the rays.</summary>
    /// <param name="start">Where the first ray begins, clockwise from the top; 1 is the distance between two rays.</param>
    /// <param name="hole">The radius of an empty area in the middle.</param>
    public static SKPath Rays(float x, float y, float radius, int count, float start = 0, float hole = 0)
    {
        using var rays = new SKPathBuilder();
        for (int i = 0; i < count; i++)
        {
            rays.MoveTo(On(start + i, hole));
            rays.LineTo(On(start + i, radius));
            rays.LineTo(On(start + i + .5f, radius));
            rays.LineTo(On(start + i + .5f, hole));
            rays.Close();
        }
        return rays.Detach();

        SKPoint On(float ray, float distance)
        {
            var (dx, dy) = OnCircle(ray * MathF.Tau / count, distance);
            return new(x + dx, y + dy);
        }
    }

    /// <summary>Returns the gradient of such rays, which fade towards their ends.</summary>
    public static SKShader RayLight(float x, float y, float radius, SKColor color) =>
        SKShader.CreateRadialGradient(new(x, y), radius, [color, color, color.WithAlpha(0)], [0, EvenLight, 1], SKShaderTileMode.Clamp);

    /// <summary>Draws a row of puffs on a bank of clouds that extends down to <paramref name="bottom"/>.</summary>
    /// <param name="puffs">The puffs from left to right.</param>
    public static void DrawCloudBank(SKCanvas canvas, Puff[] puffs, float bottom)
    {
        float left = puffs[0].X - puffs[0].Radius, right = puffs[^1].X + puffs[^1].Radius;
        using var mass = Poly([(left, bottom), (left, puffs[0].Y), .. puffs.Select(puff => (puff.X, puff.Y)), (right, puffs[^1].Y), (right, bottom)]);
        DrawPuffs(canvas, puffs, mass);
    }

    /// <summary>Draws all shades first and then all lights, so that neighbouring puffs blend together.</summary>
    public static void DrawPuffs(SKCanvas canvas, Puff[] puffs, SKPath? mass = null)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = CloudShade };
        foreach (var (x, y, radius) in puffs) canvas.DrawCircle(x, y - 7, radius + 5, paint);
        paint.Color = CloudDepth;
        if (mass is not null) canvas.DrawPath(mass, paint);
        foreach (var (x, y, radius) in puffs)
        {
            if (canvas.QuickReject(new SKRect(x - radius, y - radius, x + radius, y + radius))) continue;
            using var shading = Down(new(0, y - radius, 1, y + radius), SKColors.White, CloudBody, CloudDepth);
            paint.Shader = shading;
            canvas.DrawCircle(x, y, radius, paint);
        }
    }
}

/// <summary>One of the balls of a bank of clouds.</summary>
public readonly record struct Puff(float X, float Y, float Radius);
