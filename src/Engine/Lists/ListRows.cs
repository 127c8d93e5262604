namespace Tavix.Engine;

/// <summary>The positions of a list's rows, in the direction in which it scrolls.</summary>
sealed class ListRows
{
    public readonly record struct Row(float Start, float Size, int First, int Count, int Columns)
    {
        public float End => Start + Size;
    }

    readonly List<Row> rows = [];
    readonly List<int> rowOf = [];

    public int Count => rows.Count;
    public int Cells => rowOf.Count;
    /// <summary>The end of the last row.</summary>
    public float End => rows.Count == 0 ? 0 : rows[^1].End;
    public Row this[int index] => rows[index];
    public int RowOf(int cell) => rowOf[cell];

    public void Measure(ListView list, IListSource source, float start, float spacing)
    {
        rows.Clear();
        rowOf.Clear();
        int count = source.GetNumberOfCells(list);
        for (int cell = 0; cell < count; cell++)
        {
            int columns = Math.Max(1, source.GetColumns(list, cell));
            float size = source.GetCellViewSize(list, cell);
            if (rows is [.., var last] && last.Columns == columns && last.Count < columns)
                rows[^1] = last with { Count = last.Count + 1, Size = Math.Max(last.Size, size) };
            else rows.Add(new(rows.Count == 0 ? start : rows[^1].End + spacing, size, cell, 1, columns));
            rowOf.Add(rows.Count - 1);
        }
    }

    /// <summary>Returns the row at a position. In a gap this is the next row, and beyond the end the last one.</summary>
    public int At(float place)
    {
        int low = 0, high = rows.Count - 1;
        while (low < high)
        {
            int middle = (low + high) / 2;
            if (rows[middle].End > place) high = middle;
            else low = middle + 1;
        }
        return low;
    }
}
