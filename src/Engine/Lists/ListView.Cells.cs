using System.Numerics;

namespace Tavix.Engine;

/// <summary>The cells in view and their reuse. In a looping list, row numbers continue beyond both ends of the data.</summary>
partial class ListView
{
    readonly List<ListCell> cells = [];
    readonly Dictionary<Type, Stack<ListCell>> idle = [];
    (int First, int Last) shown = (0, -1);
    bool isFilling;
    /// <summary>The cell that is being filled: its index, its size, and the cell that was taken for it.</summary>
    (int DataIndex, Vector2 Size, ListCell? Cell) filled;

    /// <summary>The length of one round of a looping list.</summary>
    float Round => rows.End + Spacing;

    /// <summary>Returns a free cell, or a new one. Call this in <see cref="IListSource.GetCellView"/>.</summary>
    public T Take<T>() where T : ListCell, new()
    {
        if (!idle.TryGetValue(typeof(T), out var free) || !free.TryPop(out var cell)) cell = Make<T>();
        cell.DataIndex = filled.DataIndex;
        filled.Cell = cell;
        return (T)cell;
    }

    T Make<T>() where T : ListCell, new()
    {
        var node = Content.AddRow(typeof(T).Name);
        node.Size = filled.Size;
        node.Active = false; // until it is filled, since nothing has to move before it is visible
        var cell = node.Add<T>();
        created.OnNext(cell);
        Host.Tweens.CompleteNew(node);
        node.ChangeContents();
        return cell;
    }

    protected internal override void Arrange()
    {
        SizeContent();
        foreach (var cell in cells) Place(cell);
        base.Arrange();
    }

    protected override void OnPlaced() => Update();

    protected override void OnFrame()
    {
        base.OnFrame();
        SnapBack();
        Update();
    }

    /// <summary>Releases the cells that have left the view, and fills cells for the rows that have come into view.</summary>
    void Update()
    {
        if (Source is null || isFilling || IsDestroyed) return;
        var now = InView();
        if (now == shown) return;
        shown = now;
        isFilling = true;
        for (int i = cells.Count - 1; i >= 0; i--)
        {
            if (cells[i].Row >= now.First && cells[i].Row <= now.Last) continue;
            Release(cells[i]);
            cells.RemoveAt(i);
        }
        int at = 0;
        for (int row = now.First; row <= now.Last; row++)
        {
            if (at == cells.Count || cells[at].Row != row) Fill(row, at);
            while (at < cells.Count && cells[at].Row == row) at++;
        }
        isFilling = false;
    }

    (int First, int Last) InView()
    {
        if (rows.Count == 0) return (0, -1);
        float start = Along(Offset), end = start + Along(Node.Size);
        int last = RowAt(end);
        return (RowAt(start), !Loops && rows[last].Start >= end ? last - 1 : last);
    }

    int RowAt(float place)
    {
        if (!Loops) return rows.At(place);
        int round = (int)MathF.Floor(place / Round);
        return round * rows.Count + rows.At(place - round * Round);
    }

    /// <summary>Returns the row of the data for a row number of a looping list, and the number of its round.</summary>
    (int Row, int Round) Locate(int row)
    {
        int round = (int)Math.Floor(row / (double)rows.Count);
        return (row - round * rows.Count, round);
    }

    /// <summary>Fills the cells of a row, and inserts them into the list of cells at an index.</summary>
    void Fill(int row, int at)
    {
        var of = rows[Locate(row).Row];
        for (int i = 0; i < of.Count; i++)
        {
            filled = (of.First + i, SizeIn(of), null);
            try
            {
                var cell = Source!.GetCellView(this, of.First + i);
                cell.Row = row;
                Place(cell);
                cell.Node.Active = true;
                cells.Insert(at++, cell);
                appearing.OnNext(cell);
            }
            catch (Exception e)
            {
                Host.Log.Error($"cell {of.First + i} of {this}", e);
                if (filled.Cell is { } cell && !cells.Contains(cell)) Release(cell);
            }
        }
    }

    Vector2 SizeIn(ListRows.Row row) => Way(row.Size, (Across(Node.Size - Padding.Sum) - (row.Columns - 1) * Spacing) / row.Columns);

    void Place(ListCell cell)
    {
        var (number, round) = Locate(cell.Row);
        var row = rows[number];
        var size = SizeIn(row);
        var at = Way(row.Start + round * Round, Across(new(Padding.Left, Padding.Top)) + (cell.DataIndex - row.First) * (Across(size) + Spacing));
        cell.Node.FromTop(at.X, at.Y, size.X, size.Y);
    }

    /// <summary>Releases all cells, the first one last. They are then reused in their old order, so that each cell shows the same content as before.</summary>
    void ReleaseAll()
    {
        for (int i = cells.Count - 1; i >= 0; i--) Release(cells[i]);
        cells.Clear();
        shown = (0, -1);
    }

    void Release(ListCell cell)
    {
        leaving.OnNext(cell);
        cell.Node.Active = false;
        cell.Node.ChangeContents();
        Host.Tweens.EndOldContents();
        cell.Node.Alpha = 1;
        cell.Node.Scale = Vector2.One;
        cell.Node.Turn = 0;
        cell.DataIndex = -1;
        if (!idle.TryGetValue(cell.GetType(), out var free)) idle.Add(cell.GetType(), free = []);
        free.Push(cell);
    }
}
