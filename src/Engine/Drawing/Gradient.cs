/*
 * Stretches an image of two by two pixels, made once per gradient, so that linear filtering blends
 * the four colours across any rectangle.
 */
using SkiaSharp;

namespace Tavix.Engine;

/// <summary>A colour gradient between four corners.</summary>
public sealed class Gradient(SKColor topLeft, SKColor topRight, SKColor bottomLeft, SKColor bottomRight)
{
    /// <summary>The rectangle between the centres of its four pixels.</summary>
    static readonly SKRect Between = new(.5f, .5f, 1.5f, 1.5f);
    static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    readonly SKImage corners = Corners(topLeft, topRight, bottomLeft, bottomRight);

    public static Gradient Down(SKColor top, SKColor bottom) => new(top, top, bottom, bottom);

    internal void Draw(SKCanvas canvas, SKRect place, SKPaint paint) => canvas.DrawImage(corners, Between, place, Smooth, paint);

    /// <summary>
    /// Puts the outer pixel centres on the edges of the place: with Left 10 and Width 100, .5 maps
    /// to 10 and 1.5 to 110. Clamp continues the edge colours beyond.
    /// </summary>
    internal SKShader Over(SKRect place) => corners.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, Smooth,
        SKMatrix.CreateScaleTranslation(place.Width, place.Height, place.Left - place.Width / 2, place.Top - place.Height / 2));

    /// <summary>
    /// Expects four colours row by row, the order of a bitmap's pixels.
    /// </summary>
    static SKImage Corners(params SKColor[] colors)
    {
        using var pixels = new SKBitmap(new SKImageInfo(2, 2, SKImageInfo.PlatformColorType, SKAlphaType.Unpremul)) { Pixels = colors };
        return SKImage.FromBitmap(pixels);
    }
}
