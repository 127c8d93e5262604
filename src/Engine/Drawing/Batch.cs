using SkiaSharp;

namespace Tavix.Engine;

/// <summary>Many cells of one picture, each turned, sized and coloured by itself, that are drawn at once. As many as it was made for; an empty place is not seen.</summary>
public sealed class Batch(int count)
{
    internal readonly SKRect[] Cells = new SKRect[count];
    internal readonly SKRotationScaleMatrix[] Places = new SKRotationScaleMatrix[count];
    internal readonly SKColor[] Colors = new SKColor[count];

    public int Count => count;

    /// <param name="x">Where the pivot of the cell comes to lie, y down.</param>
    /// <param name="sine">Of its turn, times its scale; so is <paramref name="cosine"/>.</param>
    /// <param name="pivotX">From the cell's upper left corner, in pixels.</param>
    public void Put(int index, SKRect cell, float x, float y, float sine, float cosine, float pivotX, float pivotY, SKColor color)
    {
        Cells[index] = cell;
        Places[index] = new(cosine, sine, x - cosine * pivotX + sine * pivotY, y - sine * pivotX - cosine * pivotY);
        Colors[index] = color;
    }

    /// <summary>Far away: a cell without any size would end the drawing of all that follow it.</summary>
    public void Clear(int index) => (Cells[index], Places[index]) = (new(0, 0, 1, 1), new(1, 0, -1e6f, -1e6f));
}
