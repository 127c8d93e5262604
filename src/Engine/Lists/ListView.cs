using System.Numerics;
using R3;

namespace Tavix.Engine;

/// <summary>
/// A scrolling list of any length that keeps only the cells in view, and fills them anew as they come round.
/// <code>list.Show&lt;HeroRow&gt;(heroes.Count, 140, (row, i) => row.Set(heroes[i]));</code>
/// Lists with cells of several kinds give an <see cref="IListSource"/>.
/// </summary>
public partial class ListView : ScrollView
{
    readonly ListRows rows = new();
    readonly List<ListCell> cells = [];
    readonly Dictionary<object, Stack<ListCell>> idle = [];
    readonly Subject<ListCell> created = new(), appearing = new(), leaving = new();
    (int First, int Last) shown = (0, -1);
    Vector2 cellSize;
    ListCell? taken;
    bool isFilling;

    /// <summary>What it shows. After any change of that call <see cref="Reload"/>.</summary>
    public IListSource? Source { get; set; }
    public Edges Padding { get; set; }
    /// <summary>Between rows, and between cells side by side.</summary>
    public float Spacing { get; set; }
    /// <summary>Begins anew after the last cell, in both directions. Then <see cref="Padding"/> along the way means nothing.</summary>
    public bool Loops { get; set; }

    /// <summary>The cells in view, in order.</summary>
    public IReadOnlyList<ListCell> ActiveCells => cells;
    /// <summary>A new cell was made. Wire here what stays with it, whatever it shows.</summary>
    public Observable<ListCell> Created => created;
    /// <summary>A cell has come into view, filled.</summary>
    public Observable<ListCell> Appearing => appearing;
    /// <summary>A cell goes out of view. It still knows what it showed.</summary>
    public Observable<ListCell> Leaving => leaving;

    bool IsHorizontal => Axes == Axes.Horizontal;
    float Along(Vector2 of) => IsHorizontal ? of.X : of.Y;
    Vector2 Way(float along, float across) => IsHorizontal ? new(along, across) : new(across, along);
    float Before => Loops ? 0 : IsHorizontal ? Padding.Left : Padding.Top;
    /// <summary>After which way a looping list begins anew.</summary>
    float Round => rows.End + Spacing;

    protected override (Vector2 First, Vector2 Last) Range =>
        Loops && rows.Count > 0 ? (Way(float.NegativeInfinity, 0), Way(float.PositiveInfinity, 0)) : base.Range;

    /// <summary>Shows cells of one kind and size.</summary>
    public void Show<T>(int count, float size, Action<T, int> fill, int columns = 1) where T : ListCell, new()
    {
        Source = new Plain<T>(count, size, fill, columns);
        Reload();
    }

    /// <summary>Shows the data as it now is. The place is kept as far as the data reaches; <paramref name="at"/> sets it, from 0 for the start to 1 for the end.</summary>
    public void Reload(float? at = null)
    {
        if (isFilling) Host.Post(() => Reload(at)); // whoever fills a cell may have changed the data
        if (Source is null || isFilling) return;
        for (int i = cells.Count - 1; i >= 0; i--) Release(cells[i]); // the first is on top, and shows the same again
        cells.Clear();
        shown = (0, -1);
        rows.Measure(this, Source, Before, Spacing);
        SizeContent();
        if (at is { } place) Normalized = new(place);
        else Place(Within(Offset));
    }

    void SizeContent() => Content.Size = IsHorizontal ? new(rows.End + Padding.Right, Node.Size.Y) : new(Node.Size.X, rows.End + Padding.Bottom);

    /// <summary>Lets every cell in view show the state of its content anew.</summary>
    public void RefreshCells()
    {
        foreach (var cell in cells) Host.Try(cell, cell.RefreshCellView);
    }

    /// <summary>The cell in view that shows an index, or none.</summary>
    public ListCell? Find(int dataIndex) => cells.Find(c => c.DataIndex == dataIndex);

    /// <summary>The index at the start of the view, or at another offset.</summary>
    public int IndexAt(float? offset = null)
    {
        if (rows.Count == 0) return -1;
        float at = offset ?? Along(Offset);
        return rows[rows.At(Loops ? at - MathF.Floor(at / Round) * Round : at)].First;
    }

    /// <summary>The offset at which a cell begins.</summary>
    public float OffsetOf(int dataIndex) => rows[rows.RowOf(dataIndex)].Start;

    /// <summary>Scrolls to a cell, at once or in a time; <paramref name="done"/> runs when it is there.</summary>
    /// <param name="inView">Which point of the view the cell comes to: 0 its start, 1 its end.</param>
    /// <param name="inCell">Which point of the cell comes there.</param>
    public void JumpTo(int dataIndex, float inView = 0, float inCell = 0, double seconds = 0, Action? done = null)
    {
        if (dataIndex < 0 || dataIndex >= rows.Cells) return;
        var row = rows[rows.RowOf(dataIndex)];
        float to = row.Start + inCell * row.Size - inView * Along(Node.Size), from = Along(Offset);
        if (Loops) to += MathF.Round((from - to) / Round) * Round; // the shorter way round
        if (seconds > 0)
        {
            ScrollTo(Way(to, 0), seconds).OnComplete(() => done?.Invoke());
            return;
        }
        Offset = Way(to, 0);
        done?.Invoke();
    }

    /// <summary>For <see cref="IListSource.GetCellView"/>: a cell that is free, or a new one.</summary>
    public T Take<T>() where T : ListCell, new() => (T)Take(typeof(T), static node => node.Add<T>());

    /// <summary>The same from a template, which has one <see cref="ListCell"/>.</summary>
    public T Take<T>(Template template) where T : ListCell => (T)Take(template, node =>
    {
        template.Build(node);
        return node.Get<T>() ?? throw new ArgumentException($"{template.Name} has no {typeof(T).Name}.");
    });

    ListCell Take(object kind, Func<Node, ListCell> make)
    {
        if (idle.TryGetValue(kind, out var free) && free.TryPop(out var cell)) return taken = cell;
        var node = Content.AddRow(kind is Template template ? template.Name : ((Type)kind).Name);
        (node.Size, node.Active) = (cellSize, false); // until it is filled: what has not been seen yet need not move
        cell = make(node);
        cell.Kind = kind;
        created.OnNext(cell);
        Host.Tweens.CompleteNew(node);
        node.ChangeContents();
        return taken = cell;
    }

    protected internal override void Arrange()
    {
        SizeContent();
        foreach (var cell in cells) Place(cell, rows.RowOf(cell.DataIndex));
        base.Arrange();
    }

    protected override void OnPlaced() => Update();

    protected override void OnFrame()
    {
        base.OnFrame();
        Update();
    }

    /// <summary>Releases the cells that have left the view, and fills others for what has come into it.</summary>
    void Update()
    {
        if (Source is null || isFilling) return;
        var now = InView();
        if (now == shown) return;
        shown = now;
        isFilling = true;
        try
        {
            for (int i = cells.Count - 1; i >= 0; i--)
            {
                int row = RowOf(cells[i]);
                if (row >= now.First && row <= now.Last) continue;
                Release(cells[i]);
                cells.RemoveAt(i);
            }
            int at = 0;
            for (int row = now.First; row <= now.Last; row++)
            {
                if (at < cells.Count && RowOf(cells[at]) == row)
                {
                    while (at < cells.Count && RowOf(cells[at]) == row) at++;
                    continue;
                }
                int round = (int)MathF.Floor(row / (float)rows.Count), number = row - round * rows.Count;
                for (int i = 0; i < rows[number].Count; i++)
                    if (Fill(rows[number].First + i, round, number) is { } cell) cells.Insert(at++, cell);
            }
        }
        finally { isFilling = false; }
    }

    /// <summary>The rows that can be seen; in a looping list they go on counting beyond both ends.</summary>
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

    int RowOf(ListCell cell)
    {
        int round = (int)MathF.Floor(cell.Index / (float)rows.Cells);
        return round * rows.Count + rows.RowOf(cell.DataIndex);
    }

    ListCell? Fill(int dataIndex, int round, int row)
    {
        (cellSize, taken) = (SizeIn(rows[row]), null);
        try
        {
            var cell = Source!.GetCellView(this, dataIndex);
            (cell.DataIndex, cell.Index) = (dataIndex, round * rows.Cells + dataIndex);
            Place(cell, row);
            cell.Node.Active = true;
            appearing.OnNext(cell);
            return cell;
        }
        catch (Exception e)
        {
            Host.Log.Error($"cell {dataIndex} of {this}", e);
            if (taken is not null) Release(taken);
            return null;
        }
    }

    Vector2 SizeIn(ListRows.Row row)
    {
        var room = Node.Size - Padding.Sum;
        return Way(row.Size, ((IsHorizontal ? room.Y : room.X) - (row.Columns - 1) * Spacing) / row.Columns);
    }

    void Place(ListCell cell, int number)
    {
        var row = rows[number];
        var size = SizeIn(row);
        float across = (IsHorizontal ? size.Y : size.X) + Spacing;
        int round = (int)MathF.Floor(cell.Index / (float)rows.Cells);
        var at = Way(row.Start + round * Round, (IsHorizontal ? Padding.Top : Padding.Left) + (cell.DataIndex - row.First) * across);
        cell.Node.FromTop(at.X, at.Y, size.X, size.Y);
    }

    void Release(ListCell cell)
    {
        leaving.OnNext(cell);
        cell.Node.Active = false;
        cell.Node.ChangeContents();
        Host.Tweens.EndOldContents();
        (cell.Node.Alpha, cell.Node.Scale, cell.Node.Turn) = (1, Vector2.One, 0);
        cell.DataIndex = -1;
        if (!idle.TryGetValue(cell.Kind, out var free)) idle.Add(cell.Kind, free = []);
        free.Push(cell);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        created.Dispose();
        appearing.Dispose();
        leaving.Dispose();
        snapped.Dispose();
    }

    sealed class Plain<T>(int count, float size, Action<T, int> fill, int columns) : IListSource where T : ListCell, new()
    {
        public int GetNumberOfCells(ListView list) => count;
        public float GetCellViewSize(ListView list, int dataIndex) => size;
        public int GetColumns(ListView list, int dataIndex) => columns;

        public ListCell GetCellView(ListView list, int dataIndex)
        {
            var cell = list.Take<T>();
            fill(cell, dataIndex);
            return cell;
        }
    }
}
