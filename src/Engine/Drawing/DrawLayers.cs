using System.Numerics;

namespace Tavix.Engine;

/// <summary>A part of the tree that is drawn in one go, with the properties that it inherits from the nodes above it.</summary>
/// <param name="Masked">The nearest node above it that has a mask.</param>
/// <param name="Number">The position in the tree, which decides between layers of equal sorting.</param>
readonly record struct DrawLayer(Node Node, Matrix3x2 Matrix, float Alpha, float Grey, Node? Masked, Sorting Sorting, int Number, World? World = null);

/// <summary>The order in which a tree is drawn and touched: that of the tree, except for nodes with their own sorting.</summary>
sealed class DrawLayers(Node root)
{
    static readonly Comparer<DrawLayer> Order = Comparer<DrawLayer>.Create(static (a, b) =>
        (a.Sorting.Layer, a.Sorting.Order, a.Number).CompareTo((b.Sorting.Layer, b.Sorting.Order, b.Number)));

    readonly List<DrawLayer> all = [], found = [];

    /// <summary>Returns all layers, the lowest first.</summary>
    public List<DrawLayer> Collect()
    {
        all.Clear();
        Collect(new(root, Matrix3x2.CreateTranslation(0, Canvas.Height), 1, 0, null, default, 0));
        return all;
    }

    /// <summary>Adds a layer together with the layers below its node. These are sorted among themselves and always stay with it.</summary>
    void Collect(DrawLayer layer)
    {
        int first = found.Count;
        Find(layer.Node, layer);
        int end = found.Count, next = first;
        found.Sort(first, end - first, Order);
        var itself = layer with { Sorting = default, Number = 0 };
        for (; next < end && Order.Compare(found[next], itself) < 0; next++) Collect(found[next]);
        all.Add(layer);
        for (; next < end; next++) Collect(found[next]);
        found.RemoveRange(first, end - first);
    }

    /// <param name="above">The properties inherited from the nodes above.</param>
    void Find(Node node, in DrawLayer above)
    {
        if (!node.Active || node.Children.Count == 0) return;
        var own = above with
        {
            Matrix = node.ToParent * above.Matrix,
            Alpha = above.Alpha * node.Alpha,
            Grey = Math.Max(above.Grey, node.Grey),
            Masked = node.Mask is null ? above.Masked : node,
        };
        for (int i = 0; i < node.Children.Count; i++)
        {
            var child = node.Children[i];
            if (child is { Active: true, Sorting: { } sorting })
                found.Add(own with { Node = child, Sorting = sorting, Number = found.Count + 1, World = child.World ?? own.World });
            else Find(child, own);
        }
    }

    /// <summary>Finds all touch areas at a point of the canvas, the topmost first.</summary>
    public void Hits(Vector2 point, List<TouchArea> hits)
    {
        var at = new Vector2(point.X, Canvas.Height - point.Y);
        Collect();
        for (int i = all.Count - 1; i >= 0; i--)
            if (!IsCutOff(all[i].Masked, at)) Hits(all[i].Node, all[i].Matrix, at, hits);
    }

    static void Hits(Node node, Matrix3x2 parent, Vector2 at, List<TouchArea> hits)
    {
        var own = node.ToParent * parent;
        if (!node.Active || !Matrix3x2.Invert(own, out var inverse)) return;
        var local = Vector2.Transform(at, inverse);
        if (node.Mask is not { } mask || mask.Contains(node.Bounds, local))
            for (int i = node.Children.Count - 1; i >= 0; i--)
                if (node.Children[i] is { Sorting: null } child) Hits(child, own, at, hits);
        if (AreaOf(node) is { } area && area.Reach.Contains(local.X, local.Y)) hits.Add(area);
    }

    static TouchArea? AreaOf(Node node)
    {
        for (int i = 0; i < node.Components.Count; i++)
            if (node.Components[i] is TouchArea { IsRunning: true } area) return area;
        return null;
    }

    static bool IsCutOff(Node? masked, Vector2 at)
    {
        for (var node = masked; node is not null; node = node.Parent)
        {
            if (node.Mask is not { } mask) continue;
            if (!Matrix3x2.Invert(node.ToScreen, out var inverse) || !mask.Contains(node.Bounds, Vector2.Transform(at, inverse))) return true;
        }
        return false;
    }
}
