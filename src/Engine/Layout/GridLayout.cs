using System.Numerics;

namespace Tavix.Engine;

/// <summary>Places the children in rows of equal cells, from left to right and from top to bottom.</summary>
public sealed class GridLayout : Layout
{
    /// <summary>The size of every child.</summary>
    public Vector2 CellSize
    {
        get;
        set
        {
            field = value;
            Changed();
        }
    } = new(100);

    /// <summary>The number of cells side by side; 0 for as many as fit into the node.</summary>
    public int Columns
    {
        get;
        set
        {
            field = value;
            Changed();
        }
    }

    /// <summary>Returns the number of rows for a number of cells. The last row can be incomplete.</summary>
    public static int RowsFor(int count, int columns) => (count + columns - 1) / columns;

    int Count
    {
        get
        {
            int count = 0;
            for (int i = 0; i < Node.Children.Count; i++)
                if (Node.Children[i].Active) count++;
            return count;
        }
    }

    int InRow => Math.Max(1, Columns > 0 ? Columns : (int)((Node.Size.X - Padding.Sum.X + Spacing.X + .01f) / (CellSize.X + Spacing.X)));

    protected override Vector2 Measure()
    {
        int count = Count, columns = Math.Min(InRow, count), rows = RowsFor(count, InRow);
        return count == 0 ? default : new Vector2(columns, rows) * (CellSize + Spacing) - Spacing;
    }

    protected override void Place(Vector2 corner)
    {
        int index = 0, columns = InRow;
        foreach (var child in Node.Children)
        {
            if (!child.Active) continue;
            var at = corner + new Vector2(index % columns, index / columns) * (CellSize + Spacing);
            child.FromTop(at.X, at.Y, CellSize.X, CellSize.Y);
            index++;
        }
    }
}
