using System.Numerics;
using SkiaSharp;

namespace Tavix.Engine;

/// <summary>A line of a text: its characters and its size.</summary>
public readonly record struct TextLine(int First, int Count, float Width, float Height);

/// <summary>A text that is laid out and ready to be drawn.</summary>
public sealed class TextLayout : IDisposable
{
    /// <summary>Letters of the same colour.</summary>
    internal readonly record struct Run(SKTextBlob Letters, SKColor Color);

    /// <summary>The edge is drawn a little lower than the letters, like a shadow, by this share of the font size.</summary>
    const float EdgeDrop = .03f;

    internal readonly List<TextLine> LineList = [];
    internal readonly List<Run> Runs = [];

    public IReadOnlyList<TextLine> Lines => LineList;
    /// <summary>The size of the whole text without shrinking.</summary>
    public Vector2 Needs { get; internal set; }
    /// <summary>The font size after shrinking.</summary>
    public float Size { get; internal set; }
    /// <summary>Whether a line ends within a phrase.</summary>
    public bool SplitsPhrases { get; internal set; }
    internal TextStyle Style { get; set; } = null!;
    internal SKShader? Shader { get; set; }

    internal bool IsEdged => Style.Edge is not null;
    /// <summary>The area that it touches, from the upper left corner of its node. It may reach far beyond that node.</summary>
    internal SKRect Extent { get; set; }
    /// <summary>The area of the letters themselves.</summary>
    internal SKRect Ink { get; set; }

    internal SKRect ExtentAt(SKPoint corner) => SKRect.Create(Extent.Location + corner, Extent.Size);

    /// <summary>Draws the text with the upper left corner of its node at a point. The paint's filter and blend mode apply to all of it.</summary>
    internal void Draw(SKCanvas canvas, SKPaint paint, float x, float y, float alpha)
    {
        if (Shader is not null)
        {
            // The gradient is relative to the canvas, not to the letters.
            canvas.Save();
            canvas.Translate(x, y);
            x = 0;
            y = 0;
        }
        if (Style.Edge is { } edge)
        {
            paint.IsStroke = true;
            paint.StrokeJoin = SKStrokeJoin.Round;
            paint.StrokeWidth = Size * Style.EdgeWidth;
            paint.Color = Painter.Fade(edge, alpha);
            foreach (var run in Runs) canvas.DrawText(run.Letters, x, y + Size * EdgeDrop, paint);
            paint.IsStroke = false;
        }
        if (Shader is not null) paint.Shader = Shader;
        foreach (var run in Runs)
        {
            paint.Color = Painter.Fade(run.Color, alpha);
            canvas.DrawText(run.Letters, x, y, paint);
        }
        if (Shader is null) return;
        paint.Shader = null;
        canvas.Restore();
    }

    internal void Clear()
    {
        foreach (var run in Runs) run.Letters.Dispose();
        Runs.Clear();
        LineList.Clear();
        Shader?.Dispose();
        Shader = null;
    }

    public void Dispose() => Clear();
}
