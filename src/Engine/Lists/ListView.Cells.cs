using System.Numerics;

namespace Tavix.Engine;

/// <summary>Which cells there are, and what they are used for. In a looping list rows go on counting beyond both ends.</summary>
partial class ListView
{
    readonly List<ListCell> cells = [];
    readonly Dictionary<Type, Stack<ListCell>> idle = [];
    (int First, int Last) shown = (0, -1);
    bool isFilling;
    /// <summary>What is just being filled: its index, its size, and the cell that was taken for it.</summary>
    (int DataIndex, Vector2 Size, ListCell? Cell) filled;

    /// <summary>The distance after which a looping list begins anew.</summary>
    float Round => rows.End + Spacing;

    /// <summary>For <see cref="IListSource.GetCellView"/>: a cell that is free, or a new one.</summary>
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
        node.Active = false; // until it is filled: what has not been seen yet need not move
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

    /// <summary>Releases the cells that have left the view, and fills others for what has come into it.</summary>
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

    /// <summary>Which row of the data a row is, and how often the list has begun anew before it.</summary>
    (int Row, int Round) Locate(int row)
    {
        int round = (int)Math.Floor(row / (double)rows.Count);
        return (row - round * rows.Count, round);
    }

    /// <summary>Fills the cells of a row, and puts them among the others from an index on.</summary>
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

    /// <summary>The first comes last, and so is the first to be taken again: it shows the same as before.</summary>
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
