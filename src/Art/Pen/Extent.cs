using SkiaSharp;

namespace Art;

/// <summary>Measures the area that a drawing covers.</summary>
public static class Extent
{
    /// <summary>Returns the pixels around (0, 0) whose alpha is above <paramref name="faintest"/>; empty if there are none.</summary>
    /// <param name="within">The pixels around (0, 0) that are checked.</param>
    public static SKRectI Of(Action<Ink> draw, float scale, SKRectI within, byte faintest)
    {
        using var pad = new SKBitmap(within.Width, within.Height);
        using var canvas = new SKCanvas(pad);
        canvas.Clear(SKColors.Transparent);
        var ink = new Ink(canvas);
        ink.At(-within.Left, -within.Top, () => draw(ink), scale);

        var pixels = pad.GetPixelSpan();
        int width = within.Width, left = width, top = within.Height, right = 0, bottom = 0;
        for (int y = 0; y < within.Height; y++)
            for (int x = 0; x < width; x++)
            {
                byte alpha = pixels[(y * width + x) * 4 + 3];
                if (alpha <= faintest) continue;
                left = Math.Min(left, x);
                top = Math.Min(top, y);
                right = Math.Max(right, x + 1);
                bottom = y + 1;
            }
        return right == 0 ? SKRectI.Empty : SKRectI.Create(within.Left + left, within.Top + top, right - left, bottom - top);
    }
}
