using SkiaSharp;
using static Art.Ink;

namespace Art;

/// <summary>Parts of the interface that pictures show too.</summary>
public static class Ui
{
    public static void Star(Ink ink) => ink.Shape(StarShape(), Hex("ffd23c"), 5, 5);

    public static SKPath StarShape() => Soft(3, Corners(10, 22, 10.5f));
}
