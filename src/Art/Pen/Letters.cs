using SkiaSharp;
using static Art.Ink;

namespace Art;

/// <summary>Draws single letters and numbers in pictures. Pictures contain no words, since the client adds these in every language.</summary>
public static class Letters
{
    public static readonly SKTypeface Round = SKTypeface.FromFile(System.IO.Path.Combine(AppContext.BaseDirectory, "fonts", "MPlusRounded-800.ttf"));

    /// <summary>Draws a text with a dark edge, centred on (x, y).</summary>
    public static void Draw(Ink ink, string text, float x, float y, float size, SKColor color)
    {
        y += size * .36f;
        using var font = new SKFont(Round, size) { Edging = SKFontEdging.Antialias, Subpixel = true };
        using var edge = new SKPaint { Color = Line, IsAntialias = true, IsStroke = true, StrokeWidth = size * .3f, StrokeJoin = SKStrokeJoin.Round };
        using var fill = new SKPaint { Color = color, IsAntialias = true };
        ink.Canvas.DrawText(text, x, y + size * .04f, SKTextAlign.Center, font, edge);
        ink.Canvas.DrawText(text, x, y, SKTextAlign.Center, font, fill);
    }
}
