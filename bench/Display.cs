/*
 * Turns a game's frame into pixels in memory. The game is recorded as a picture, which the bands
 * and their crew draw into one bitmap that is reused for each frame.
 */
using SkiaSharp;
using Tavix.Engine;

namespace Bench;

/// <summary>The pixels of a window, drawn as a real one draws them.</summary>
sealed class Display(int width = Scene.Width, int height = Scene.Height) : IDisposable
{
    readonly Crew crew = new();
    readonly Bands bands = new();
    readonly SKBitmap pixels = new(new SKImageInfo(width, height, Bands.Colors, SKAlphaType.Opaque));

    public void Show(GameHost game)
    {
        using var frame = game.Painter.Record(width, height);
        Show(frame);
    }

    public void Show(SKPicture frame) => bands.Draw(crew, frame, pixels.GetPixels(), pixels.RowBytes, width, height);

    /// <summary>
    /// Writes the picture shown last, since the bitmap keeps its content between calls.
    /// </summary>
    public void Save(string file)
    {
        using var data = pixels.Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(file, data.Span);
    }

    public void Dispose()
    {
        bands.Dispose();
        crew.Dispose();
        pixels.Dispose();
    }
}
