using SkiaSharp;

namespace Tavix.Engine;

/// <summary>Paints one picture with all processors. On a single one, a picture as large as the window would take several frames' time.</summary>
static class Stripes
{
    /// <summary>Less than this is not worth a processor of its own.</summary>
    const int StripeBytes = 96 << 10;

    public static SKImage NewImage(SKSizeI size, SKPicture recording)
    {
        var image = PixelMemory.NewImage(new(size.Width, size.Height));
        using var pixels = image.PeekPixels();
        Paint(pixels, recording);
        return image;
    }

    /// <summary>Replaces the pixels with what is drawn.</summary>
    public static void Paint(SKPixmap pixels, Action<SKCanvas> draw)
    {
        if (CountFor(pixels) == 1)
        {
            using var surface = SKSurface.Create(pixels);
            surface.Canvas.Clear();
            draw(surface.Canvas);
            return;
        }
        using var recorder = new SKPictureRecorder();
        draw(recorder.BeginRecording(pixels.Info.Rect));
        using var recording = recorder.EndRecording();
        Paint(pixels, recording);
    }

    static void Paint(SKPixmap pixels, SKPicture recording)
    {
        int count = CountFor(pixels);
        Parallel.For(0, count, stripe =>
        {
            using var surface = SKSurface.Create(pixels);
            surface.Canvas.ClipRect(new(0, pixels.Height * stripe / count, pixels.Width, pixels.Height * (stripe + 1) / count));
            surface.Canvas.Clear();
            surface.Canvas.DrawPicture(recording);
        });
    }

    static int CountFor(SKPixmap pixels) => Math.Clamp(pixels.BytesSize / StripeBytes, 1, Environment.ProcessorCount);
}
