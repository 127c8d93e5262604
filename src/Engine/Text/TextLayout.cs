using System.Numerics;
using SkiaSharp;

namespace Tavix.Engine;

/// <summary>A line of a laid-out text: which characters of the text stand in it, and how high it is.</summary>
public readonly record struct TextLine(int First, int Count, float Width, float Height);

/// <summary>A text in its place, ready to be drawn.</summary>
public sealed class TextLayout : IDisposable
{
    /// <summary>Letters of one colour.</summary>
    internal readonly record struct Run(SKTextBlob Letters, SKColor Color);

    /// <summary>The edge lies a little lower than the letters, as a shadow does, by this share of their size.</summary>
    const float EdgeDrop = .03f;

    internal readonly List<TextLine> LineList = [];
    internal readonly List<Run> Runs = [];

    public IReadOnlyList<TextLine> Lines => LineList;
    /// <summary>The room that the whole text would take at its full size.</summary>
    public Vector2 Needs { get; internal set; }
    /// <summary>The size of its letters, after shrinking.</summary>
    public float Size { get; internal set; }
    internal TextStyle Style { get; set; } = null!;
    internal SKShader? Shader { get; set; }

    internal bool IsEdged => Style.Edge is not null;
    /// <summary>All that it touches, from the upper left corner of its node. It may reach far beyond that node.</summary>
    internal SKRect Extent { get; set; }
    /// <summary>What the letters themselves cover.</summary>
    internal SKRect Ink { get; set; }

    internal SKRect ExtentAt(SKPoint corner) => SKRect.Create(Extent.Location + corner, Extent.Size);

    /// <summary>Draws it with its node's upper left corner at a point; the paint's filter and mode are laid over it.</summary>
    internal void Draw(SKCanvas canvas, SKPaint paint, float x, float y, float alpha)
    {
        if (Shader is not null)
        {
            // It lies in the space of the canvas, not of the letters.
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
