/*
 * Draws its dots around the centre of the node, with the current one larger and in another colour.
 */
using Art;
using SkiaSharp;
using Tavix.Engine;
using static Art.Ink;

namespace Tavix.Widgets;

/// <summary>A row of dots that shows the current page.</summary>
public sealed record Dots(int Count, int Current) : Drawing
{
    const float Step = 42;

    public override float Margin => 8;

    public override void Draw(SKCanvas canvas, float width, float height)
    {
        var ink = new Ink(canvas);
        for (int i = 0; i < Count; i++)
        {
            // Four dots lie at -63, -21, 21 and 63 from the centre; dividing by 2f keeps the half
            // step.
            float x = width / 2 + (i - (Count - 1) / 2f) * Step;
            if (i == Current) ink.Shape(Oval(x, height / 2, 13, 13), Look.Primary, 4, 3, 2);
            else ink.Shape(Oval(x, height / 2, 9, 9), Hex("fff0d8"), 3.5f, 0, 0);
        }
    }
}
