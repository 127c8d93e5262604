using SkiaSharp;

namespace Tavix.Engine;

/// <summary>How letters look: their size and colour, and the colour of the edge around them if they have one.</summary>
public sealed record TextStyle(float Size, SKColor Color, SKColor? Edge = null, SKTextAlign Align = SKTextAlign.Center)
{
    /// <summary>A share of the letters' size.</summary>
    public float EdgeWidth { get; init; } = .2f;
    public float LineHeight { get; init; } = 1.45f;
    /// <summary>Where the lines lie in a node that is higher than they: 0 at its top, 1 at its bottom.</summary>
    public float Drop { get; init; } = .5f;
    /// <summary>In place of the colour.</summary>
    public Gradient? Gradient { get; init; }
}
