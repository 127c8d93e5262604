using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Tavix.Engine;

/// <summary>Makes images smaller without losing thin lines. Skia's mipmaps take several times as long, and stay in memory.</summary>
public static class Shrinking
{
    /// <summary>Down to this scale, linear filtering skips no pixel.</summary>
    const float MinScale = .48f;
    /// <summary>The largest square of pixels whose sum fits into 16 bits.</summary>
    const int MaxReduction = 16;
    /// <summary>The bytes of a large image that one processor reads.</summary>
    const int StripeBytes = 1 << 20;

    /// <summary>Draws an image at any size, in the quality that a <see cref="Drawing"/> needs.</summary>
    public static void DrawFinely(this SKCanvas canvas, SKImage image, SKRect place)
    {
        var matrix = canvas.TotalMatrix;
        float scale = Math.Max(matrix.MapVector(place.Width, 0).Length / image.Width, matrix.MapVector(0, place.Height).Length / image.Height);
        int times = 1;
        while (scale * times < MinScale && times < MaxReduction) times *= 2;
        using var copy = times > 1 ? Reduce(image, times, SKImage.Create) : null;
        canvas.DrawImage(copy ?? image, PartOf(image, times), place, new SKSamplingOptions(SKFilterMode.Linear));
    }

    /// <summary>Returns the part of a copy that the image covers. The copy's size is rounded up.</summary>
    internal static SKRect PartOf(SKImage image, int times) => SKRect.Create((float)image.Width / times, (float)image.Height / times);

    /// <summary>Returns a copy in which each pixel is the average of a square.</summary>
    /// <param name="times">The side of that square, a power of two.</param>
    /// <param name="newImage">Creates the image of the copy.</param>
    internal static SKImage Reduce(SKImage image, int times, Func<SKImageInfo, SKImage> newImage)
    {
        using var from = image.PeekPixels() ?? throw new ArgumentException("Only an image in memory can be reduced.");
        var copy = newImage(from.Info.WithSize((from.Width + times - 1) / times, (from.Height + times - 1) / times));
        using var to = copy.PeekPixels();
        int stripes = from.BytesSize / StripeBytes + 1;
        DrawingThreads.Run(stripes, stripe => ReduceRows(from, to, times, to.Height * stripe / stripes, to.Height * (stripe + 1) / stripes));
        return copy;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static unsafe void ReduceRows(SKPixmap from, SKPixmap to, int times, int firstRow, int endRow)
    {
        const ulong channels = 0x00ff_00ff_00ff_00ff, ones = 0x0001_0001_0001_0001;
        var (width, height, rowBytes, source) = (from.Width, from.Height, from.RowBytes, from.GetPixels());
        uint* next = (uint*)(to.GetPixels() + firstRow * to.RowBytes);
        int shift = int.Log2(times * times);
        for (int top = firstRow * times; top < endRow * times; top += times)
            for (int left = 0; left < width; left += times)
            {
                // The four channels of a pixel are spread over 64 bits and added at once. Beyond the edge, the last pixel is repeated.
                ulong sum = ones << shift - 1;
                for (int y = top; y < top + times; y++)
                {
                    uint* row = (uint*)(source + (nint)Math.Min(y, height - 1) * rowBytes);
                    for (int x = left; x < left + times; x++)
                    {
                        ulong pixel = row[Math.Min(x, width - 1)];
                        sum += pixel & 0x00ff_00ff | (pixel & 0xff00_ff00) << 24;
                    }
                }
                ulong mean = sum >> shift & channels;
                *next++ = (uint)(mean | mean >> 24);
            }
    }
}
