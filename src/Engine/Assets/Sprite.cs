using System.Numerics;
using SkiaSharp;

namespace Tavix.Engine;

/// <summary>A picture as an asset: its pixels, its size in units, and the point that is put on its place, from its upper left corner.</summary>
public sealed record Sprite(SKImage Image, Vector2 Size, Vector2 Pivot);
