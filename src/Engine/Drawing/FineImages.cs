using SkiaSharp;

namespace Tavix.Engine;

/// <summary>How a <see cref="Drawing"/> shows an image.</summary>
public static class FineImages
{
    /// <summary>Down to about half its size no pixel is skipped.</summary>
    const float SmallestScale = .48f;

    /// <summary>Draws an image without losing lines, however small. Skia's mipmaps would take several times as long, and stay in memory.</summary>
    public static void DrawFinely(this SKCanvas canvas, SKImage image, SKRect place) => Draw(canvas, image, image.Info.Rect, place);

    static void Draw(SKCanvas canvas, SKImage image, SKRect part, SKRect place)
    {
        var matrix = canvas.TotalMatrix;
        float across = matrix.MapVector(place.Width, 0).Length / part.Width, down = matrix.MapVector(0, place.Height).Length / part.Height;
        if (Math.Max(across, down) is > 0 and < SmallestScale)
        {
            using var half = HalfImages.Make(image);
            Draw(canvas, half, SKRect.Create(part.Width / 2, part.Height / 2), place);
        }
        else canvas.DrawImage(image, part, place, new SKSamplingOptions(SKFilterMode.Linear));
    }
}
