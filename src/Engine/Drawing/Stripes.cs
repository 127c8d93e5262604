using SkiaSharp;

namespace Tavix.Engine;

/// <summary>
/// Paints pixels in horizontal stripes on several threads. On a single thread, a picture as large as the window would take several frames.
/// </summary>
sealed class Stripes(SKPixmap pixels, Action<SKCanvas> draw) : IDisposable
{
    /// <summary>The least number of bytes that is worth a thread of its own.</summary>
    const int StripeBytes = 96 << 10;

    readonly Lazy<SKPicture> recording = new(() =>
    {
        using var recorder = new SKPictureRecorder();
        draw(recorder.BeginRecording(pixels.Info.Rect));
        return recorder.EndRecording();
    });

    public int Count { get; } = Math.Clamp(pixels.BytesSize / StripeBytes, 1, DrawingThreads.Size);

    public void Paint(int stripe)
    {
        using var surface = SKSurface.Create(pixels);
        surface.Canvas.ClipRect(new(0, pixels.Height * stripe / Count, pixels.Width, pixels.Height * (stripe + 1) / Count));
        surface.Canvas.Clear();
        if (Count == 1) draw(surface.Canvas);
        else surface.Canvas.DrawPicture(recording.Value);
    }

    public void Dispose()
    {
        if (recording.IsValueCreated) recording.Value.Dispose();
    }
}
