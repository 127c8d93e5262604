using SkiaSharp;

namespace Tavix.Engine;

/// <summary>Paints one picture with all processors. On a single one, a picture as large as the window would take several frames' time.</summary>
static class Stripes
{
    /// <summary>An image that is still to be painted. Its memory is not touched here: that alone would take a millisecond for each megabyte.</summary>
    public static SKImage NewImage(int width, int height)
    {
        var info = new SKImageInfo(width, height);
        using var memory = SKData.Create(info.BytesSize);
        return SKImage.FromPixels(info, memory, info.RowBytes);
    }

    /// <summary>Replaces the pixels with a recording, in so many stripes side by side.</summary>
    public static void Paint(SKPicture recording, SKPixmap pixels, int count) => Parallel.For(0, count, stripe =>
    {
        using var surface = SKSurface.Create(pixels);
        surface.Canvas.ClipRect(new(0, pixels.Height * stripe / count, pixels.Width, pixels.Height * (stripe + 1) / count));
        surface.Canvas.Clear();
        surface.Canvas.DrawPicture(recording);
    });
}
