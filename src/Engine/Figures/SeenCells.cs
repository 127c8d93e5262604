using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Tavix.Engine;

/// <summary>What can be seen of an effect's cells: the clear rest around a ray would take longer to draw than the ray.</summary>
sealed class SeenCells
{
    /// <summary>Nobody sees less of a colour.</summary>
    const int FaintestAlpha = 4;

    readonly ConditionalWeakTable<EffectData, SKRect[]> all = [];

    public SKRect[] Of(EffectData effect) => all.GetValue(effect, static effect =>
    {
        using var pixels = effect.Picture.PeekPixels();
        return pixels is null ? effect.Cells : [.. effect.Cells.Select(cell => Find(pixels, SKRectI.Round(cell)))];
    });

    static SKRect Find(SKPixmap pixels, SKRectI cell)
    {
        int left = cell.Right, top = cell.Bottom, right = cell.Left, bottom = cell.Top;
        var bytes = pixels.GetPixelSpan();
        for (int y = cell.Top; y < cell.Bottom; y++)
            for (int x = cell.Left; x < cell.Right; x++)
                if (bytes[y * pixels.RowBytes + x * 4 + 3] >= FaintestAlpha) (left, top, right, bottom) = (Math.Min(left, x), Math.Min(top, y), Math.Max(right, x + 1), y + 1);
        return right <= left ? new(cell.Left, cell.Top, cell.Left + 1, cell.Top + 1) : SKRectI.Intersect(new(left - 1, top - 1, right + 1, bottom + 1), cell);
    }
}
