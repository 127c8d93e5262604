using System.Numerics;
using SkiaSharp;

namespace Tavix.Engine;

/// <summary>Computes the area of the canvas that a node and its children touch, so that fading them needs no layer as large as the screen.</summary>
static class Extents
{
    /// <summary>Returns the area; empty if it is unlimited.</summary>
    public static SKRect Of(Node node, Matrix3x2 own)
    {
        var all = new SKRect(float.MaxValue, float.MaxValue, float.MinValue, float.MinValue);
        return Add(node, own, ref all) && all.Left <= all.Right ? all : SKRect.Empty;
    }

    static bool Add(Node node, Matrix3x2 own, ref SKRect all)
    {
        for (int i = 0; i < node.Components.Count; i++)
        {
            if (node.Components[i] is not Visual { IsRunning: true } visual) continue;
            var extent = visual.Extent;
            if (extent.IsEmpty || visual.FillsMargins) return false;
            for (int corner = 0; corner < 4; corner++)
            {
                var at = Vector2.Transform(new(corner % 2 == 0 ? extent.Left : extent.Right, corner < 2 ? extent.Top : extent.Bottom), own);
                all = new(Math.Min(all.Left, at.X), Math.Min(all.Top, at.Y), Math.Max(all.Right, at.X), Math.Max(all.Bottom, at.Y));
            }
        }
        for (int i = 0; i < node.Children.Count; i++)
            if (node.Children[i] is { Active: true, Sorting: null } child && !Add(child, child.ToParent * own, ref all)) return false;
        return true;
    }
}
