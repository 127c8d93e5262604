using SkiaSharp;

namespace Tavix.Engine;

/// <summary>
/// Turns a game into the pixels of a window. More than one for each unit of the canvas are not worth the time: a larger window shows
/// them enlarged.
/// </summary>
sealed class Screen : IDisposable
{
    readonly Bands bands = new();
    Bands? enlarging;
    SKBitmap? drawn;

    public void Show(Painter painter, nint pixels, int rowBytes, int width, int height)
    {
        float scale = Canvas.In(width, height).Scale;
        if (scale <= 1)
        {
            using var frame = painter.Record(width, height);
            bands.Draw(frame, pixels, rowBytes, width, height);
            return;
        }
        var size = new SKImageInfo((int)MathF.Round(width / scale), (int)MathF.Round(height / scale), Bands.Colors, SKAlphaType.Opaque);
        if (drawn?.Info != size)
        {
            drawn?.Dispose();
            drawn = new(size);
        }
        using (var frame = painter.Record(size.Width, size.Height)) bands.Draw(frame, drawn.GetPixels(), drawn.RowBytes, size.Width, size.Height);
        using var large = Enlarge(drawn, width, height);
        (enlarging ??= new()).Draw(large, pixels, rowBytes, width, height);
    }

    static SKPicture Enlarge(SKBitmap drawn, int width, int height)
    {
        using var recorder = new SKPictureRecorder();
        using var source = drawn.PeekPixels();
        using var image = SKImage.FromPixels(source); // of the same pixels, which stay as they are until the next frame
        recorder.BeginRecording(new SKRect(0, 0, width, height)).DrawImage(image, new SKRect(0, 0, width, height), new SKSamplingOptions(SKFilterMode.Linear));
        return recorder.EndRecording();
    }

    public void Dispose()
    {
        bands.Dispose();
        enlarging?.Dispose();
        drawn?.Dispose();
    }
}
