using SkiaSharp;

namespace Tavix.Engine;

/// <summary>
/// Keeps the pixels of a window up to date, and draws only the bands that have changed. It renders at most one pixel per unit of the canvas, and for a wide
/// window at most twice as many pixels as the canvas has, since more is not worth the time; for a larger window the result is enlarged.
/// </summary>
public sealed class FrameBuffer : IDisposable
{
    /// <summary>The frames without a change of size after which resizing counts as finished.</summary>
    const int ResizeFrames = 10;
    const float MaxPixels = 2 * Canvas.Width * Canvas.Height;

    readonly Bands bands = new(), enlarging = new();
    readonly int[] shown = new int[Bands.Count];
    (nint Pixels, int Width, int Height) target;
    SKBitmap? small;
    int resizeFramesLeft;

    /// <summary>Draws the whole next frame, since the pixels may have been lost.</summary>
    public void Invalidate() => Array.Clear(shown);

    /// <summary>Draws the current frame, and returns whether any pixel may have changed.</summary>
    public bool Show(Painter painter, nint pixels, int rowBytes, int width, int height)
    {
        bool isResized = (target.Width, target.Height) != (width, height);
        resizeFramesLeft = isResized ? ResizeFrames : Math.Max(0, resizeFramesLeft - 1);
        if (target != (pixels, width, height)) Invalidate();
        target = (pixels, width, height);
        float scale = Math.Max(Canvas.In(width, height).Scale, MathF.Sqrt(width * height / MaxPixels));
        if (scale <= 1) return Draw(painter, pixels, rowBytes, width, height) != 0;

        var size = new SKImageInfo((int)MathF.Round(width / scale), (int)MathF.Round(height / scale), Bands.Colors, SKAlphaType.Opaque);
        if (small?.Info != size)
        {
            small?.Dispose();
            small = new(size);
        }
        uint changed = Draw(painter, small.GetPixels(), small.RowBytes, size.Width, size.Height);
        if (changed == 0) return false;
        using var large = Enlarge(small, width, height);
        enlarging.Draw(large, pixels, rowBytes, width, height, changed);
        return true;
    }

    uint Draw(Painter painter, nint pixels, int rowBytes, int width, int height)
    {
        using var frame = painter.Record(width, height, isResizing: resizeFramesLeft > 0);
        uint changed = painter.Fingerprints.Replace(shown);
        if (changed != 0) bands.Draw(frame, pixels, rowBytes, width, height, changed);
        return changed;
    }

    static SKPicture Enlarge(SKBitmap small, int width, int height)
    {
        using var recorder = new SKPictureRecorder();
        using var source = small.PeekPixels();
        using var image = SKImage.FromPixels(source); // refers to the same pixels, which do not change until the next frame
        var whole = new SKRect(0, 0, width, height);
        recorder.BeginRecording(whole).DrawImage(image, whole, new SKSamplingOptions(SKFilterMode.Linear));
        return recorder.EndRecording();
    }

    public void Dispose()
    {
        bands.Dispose();
        enlarging.Dispose();
        small?.Dispose();
    }
}
