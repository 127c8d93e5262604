using System.Numerics;

namespace Tavix.Engine;

/// <summary>Places the children in one line. They can be stretched across it, to the full width or height of the node.</summary>
public abstract class LineLayout : Layout
{
    /// <summary>Stretches every child across the line to the size of the node.</summary>
    public bool Stretches
    {
        get;
        set
        {
            field = value;
            Changed();
        }
    }

    /// <summary>The direction of the line, as (1, 0) or (0, 1).</summary>
    protected abstract Vector2 Along { get; }
    Vector2 Across => Vector2.One - Along;

    protected override Vector2 Measure()
    {
        Vector2 length = default, breadth = default;
        int count = 0;
        for (int i = 0; i < Node.Children.Count; i++)
        {
            if (Node.Children[i] is not { Active: true } child) continue;
            length += child.Size;
            breadth = Vector2.Max(breadth, child.Size);
            count++;
        }
        if (Stretches) breadth = Vector2.Max(default, Node.Size - Padding.Sum);
        return (length + Math.Max(0, count - 1) * Spacing) * Along + breadth * Across;
    }

    protected override void Place(Vector2 corner)
    {
        var whole = Measure();
        var align = new Vector2(Align.X, 1 - Align.Y);
        foreach (var child in Node.Children)
        {
            if (!child.Active) continue;
            var size = Stretches ? child.Size * Along + whole * Across : child.Size;
            var at = corner + (whole - size) * align * Across;
            child.FromTop(at.X, at.Y, size.X, size.Y);
            corner += (size + Spacing) * Along;
        }
    }
}

/// <summary>Places the children from left to right.</summary>
public sealed class HorizontalLayout : LineLayout
{
    protected override Vector2 Along => Vector2.UnitX;
}

/// <summary>Places the children from top to bottom.</summary>
public sealed class VerticalLayout : LineLayout
{
    protected override Vector2 Along => Vector2.UnitY;
}
