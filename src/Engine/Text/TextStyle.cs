using SkiaSharp;

namespace Tavix.Engine;

/// <summary>The look of letters: their size, their colour, and the colour of the edge around them, if any.</summary>
public sealed record TextStyle(float Size, SKColor Color, SKColor? Edge = null, SKTextAlign Align = SKTextAlign.Center)
{
    /// <summary>As a share of the font size.</summary>
    public float EdgeWidth { get; init; } = .2f;
    public float LineHeight { get; init; } = 1.45f;
    /// <summary>The vertical alignment of the lines in a higher node: 0 is at the top, 1 at the bottom.</summary>
    public float Drop { get; init; } = .5f;
    /// <summary>A gradient in place of the colour.</summary>
    public Gradient? Gradient { get; init; }
}
