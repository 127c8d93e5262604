using System.Runtime.InteropServices;
using SkiaSharp;

namespace Tavix.Engine;

/// <summary>Cells of one picture that are drawn in one call, each with its own turn, size and colour.</summary>
public sealed class Batch
{
    /// <summary>
    /// The canvas needs arrays of the exact length. They are kept for every multiple of this number, and filled up with invisible cells.
    /// </summary>
    const int Step = 8;

    readonly List<(SKRect[] Cells, SKRotationScaleMatrix[] Places, SKColor[] Colors)?> arrays = [];
    SKRect[] cells = new SKRect[64];
    SKRotationScaleMatrix[] places = new SKRotationScaleMatrix[64];
    SKColor[] colors = new SKColor[64];
    int count;

    static SKRect Nothing => new(float.MaxValue, float.MaxValue, float.MinValue, float.MinValue);

    /// <summary>The area that the cells touch.</summary>
    public SKRect Extent { get; private set; } = Nothing;

    internal bool IsEmpty => count == 0;
    /// <summary>The largest scale of any cell.</summary>
    internal float Scale { get; private set; }

    /// <param name="x">Where the cell's pivot is drawn, with y down.</param>
    /// <param name="sine">The sine of its turn, times its scale; likewise for <paramref name="cosine"/>.</param>
    /// <param name="pivotX">The pivot from the cell's upper left corner, in pixels.</param>
    public void Add(SKRect cell, float x, float y, float sine, float cosine, float pivotX, float pivotY, SKColor color)
    {
        if (color.Alpha == 0 || sine == 0 && cosine == 0) return;
        if (count == cells.Length)
        {
            Array.Resize(ref cells, 2 * count);
            Array.Resize(ref places, 2 * count);
            Array.Resize(ref colors, 2 * count);
        }
        float left = x - cosine * pivotX + sine * pivotY, top = y - sine * pivotX - cosine * pivotY;
        float middleX = left + (cosine * cell.Width - sine * cell.Height) / 2, middleY = top + (sine * cell.Width + cosine * cell.Height) / 2;
        float reach = (Math.Abs(sine) + Math.Abs(cosine)) * Math.Max(cell.Width, cell.Height) / 2;
        Extent = SKRect.Union(Extent, new(middleX - reach, middleY - reach, middleX + reach, middleY + reach));
        Scale = Math.Max(Scale, Math.Abs(sine) + Math.Abs(cosine));
        cells[count] = cell;
        places[count] = new(cosine, sine, left, top);
        colors[count] = color;
        count++;
    }

    internal int Fingerprint()
    {
        var hash = new HashCode();
        hash.AddBytes(MemoryMarshal.AsBytes(cells.AsSpan(0, count)));
        hash.AddBytes(MemoryMarshal.AsBytes(places.AsSpan(0, count)));
        hash.AddBytes(MemoryMarshal.AsBytes(colors.AsSpan(0, count)));
        return hash.ToHashCode();
    }

    /// <summary>Draws the cells that were added, and empties the batch.</summary>
    /// <param name="smaller">How many times smaller the image is than the original, for which the cells are given.</param>
    internal void Draw(SKCanvas canvas, SKImage image, int smaller, SKSamplingOptions sampling, SKPaint paint)
    {
        for (int i = 0; smaller > 1 && i < count; i++)
        {
            var cell = cells[i];
            var place = places[i];
            cells[i] = new(cell.Left / smaller, cell.Top / smaller, cell.Right / smaller, cell.Bottom / smaller);
            places[i] = new(place.SCos * smaller, place.SSin * smaller, place.TX, place.TY);
        }
        int steps = (count + Step - 1) / Step;
        while (arrays.Count <= steps) arrays.Add(null);
        var exact = arrays[steps] ??= (new SKRect[steps * Step], new SKRotationScaleMatrix[steps * Step], new SKColor[steps * Step]);
        Array.Copy(cells, exact.Cells, count);
        Array.Copy(places, exact.Places, count);
        Array.Copy(colors, exact.Colors, count);
        // Skia stops drawing at a cell without a size, so the unused cells have one, but lie far outside.
        exact.Cells.AsSpan(count).Fill(new(0, 0, 1, 1));
        exact.Places.AsSpan(count).Fill(new(1, 0, -1e6f, -1e6f));
        canvas.DrawAtlas(image, exact.Cells, exact.Places, exact.Colors, SKBlendMode.Modulate, sampling, Extent, paint);
        Clear();
    }

    internal void Clear()
    {
        count = 0;
        Extent = Nothing;
        Scale = 0;
    }
}
