using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Tavix.Engine;

/// <summary>The visible part of each cell of an effect. Drawing the transparent rest around a ray would take longer than drawing the ray.</summary>
sealed class SeenCells
{
    /// <summary>Pixels with a lower alpha count as invisible.</summary>
    const int FaintestAlpha = 4;

    readonly ConditionalWeakTable<EffectData, SKRect[]> all = [];

    public SKRect[] Of(EffectData effect) => all.GetValue(effect, static effect =>
    {
        using var pixels = effect.Picture.PeekPixels();
        return pixels is null ? effect.Cells : [.. effect.Cells.Select(cell => Find(pixels, SKRectI.Round(cell)))];
    });

    static SKRect Find(SKPixmap pixels, SKRectI cell)
    {
        const int bytesInPixel = 4, alphaByte = 3;
        int left = cell.Right, top = cell.Bottom, right = cell.Left, bottom = cell.Top;
        for (int y = cell.Top; y < cell.Bottom; y++)
        {
            var row = pixels.GetPixelSpan()[(y * pixels.RowBytes)..];
            for (int x = cell.Left; x < cell.Right; x++)
            {
                if (row[x * bytesInPixel + alphaByte] < FaintestAlpha) continue;
                left = Math.Min(left, x);
                top = Math.Min(top, y);
                right = Math.Max(right, x + 1);
                bottom = y + 1;
            }
        }
        if (right <= left) return SKRect.Create(cell.Left, cell.Top, 1, 1);
        return SKRectI.Intersect(new(left - 1, top - 1, right + 1, bottom + 1), cell);
    }
}
