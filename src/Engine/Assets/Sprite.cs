using System.Numerics;
using SkiaSharp;

namespace Tavix.Engine;

/// <summary>A picture as an asset: its pixels, its size in units, and its pivot, measured from the upper left corner.</summary>
public sealed record Sprite(SKImage Image, Vector2 Size, Vector2 Pivot);
