using System.Numerics;
using SkiaSharp;

namespace Tavix.Engine;

/// <summary>Limits what can be seen and touched below a node to its rectangle, whose corners can be rounded up to a circle.</summary>
public readonly record struct Mask(float Radius = 0)
{
    internal void Clip(SKCanvas canvas, SKRect bounds)
    {
        if (Radius == 0) canvas.ClipRect(bounds);
        else
        {
            using var shape = new SKRoundRect(bounds, Radius);
            canvas.ClipRoundRect(shape, antialias: true);
        }
    }

    internal bool Contains(SKRect bounds, Vector2 at)
    {
        if (!bounds.Contains(at.X, at.Y)) return false;
        float radius = Math.Min(Radius, Math.Min(bounds.Width, bounds.Height) / 2);
        var corner = Vector2.Clamp(at, new(bounds.Left + radius, bounds.Top + radius), new(bounds.Right - radius, bounds.Bottom - radius));
        return Vector2.Distance(at, corner) <= radius;
    }
}
