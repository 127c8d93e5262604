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
    readonly Subject<ListCell> created = new(), appearing = new(), leaving = new();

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
    float Across(Vector2 of) => IsHorizontal ? of.Y : of.X;
    Vector2 Way(float along, float across) => IsHorizontal ? new(along, across) : new(across, along);

    protected override (Vector2 First, Vector2 Last) Range =>
        Loops && rows.Count > 0 ? (Way(float.NegativeInfinity, 0), Way(float.PositiveInfinity, 0)) : base.Range;

    /// <summary>Shows cells of one kind and size.</summary>
    public void Show<T>(int count, float size, Action<T, int> fill, int columns = 1) where T : ListCell, new()
    {
        Source = new Plain<T>(count, size, fill, columns);
        Reload();
    }

    /// <summary>
    /// Shows the data as it now is.
    /// The place is kept as far as the data reaches; <paramref name="at"/> sets it, from 0 for the start to 1 for the end.
    /// </summary>
    public void Reload(float? at = null)
    {
        if (IsDestroyed) return;
        if (isFilling) Host.Post(() => Reload(at)); // whoever fills a cell may have changed the data
        if (Source is null || isFilling) return;
        ReleaseAll();
        rows.Measure(this, Source, Loops ? 0 : Along(new(Padding.Left, Padding.Top)), Spacing);
        SizeContent();
        if (at is { } place) Normalized = new(place);
        else Place(Within(Offset));
    }

    void SizeContent() => Content.Size = Way(rows.End + Along(new(Padding.Right, Padding.Bottom)), Across(Node.Size));

    /// <summary>Lets every cell in view show the state of its content anew.</summary>
    public void RefreshCells()
    {
        foreach (var cell in cells.ToArray()) Host.Try(cell, cell.RefreshCellView);
    }

    /// <summary>The cell in view that shows an index, or none.</summary>
    public ListCell? Find(int dataIndex) => cells.Find(c => c.DataIndex == dataIndex);

    /// <summary>The index at the start of the view, or at another offset; -1 in an empty list.</summary>
    public int IndexAt(float? offset = null) => rows.Count == 0 ? -1 : rows[Locate(RowAt(offset ?? Along(Offset))).Row].First;

    /// <summary>The offset at which a cell begins.</summary>
    public float OffsetOf(int dataIndex) => rows[rows.RowOf(dataIndex)].Start;

    /// <summary>Scrolls to a cell, at once or in a time; <paramref name="done"/> runs when it is there.</summary>
    /// <param name="inView">Which point of the view the cell comes to: 0 its start, 1 its end.</param>
    /// <param name="inCell">Which point of the cell comes there.</param>
    /// <param name="direction">Where a looping list turns if both ways round are equally long: 1 on, -1 back.</param>
    public void JumpTo(int dataIndex, float inView = 0, float inCell = 0, double seconds = 0, Action? done = null, int direction = 0)
    {
        if (dataIndex < 0 || dataIndex >= rows.Cells) return;
        var row = rows[rows.RowOf(dataIndex)];
        float to = row.Start + inCell * row.Size - inView * Along(Node.Size);
        if (Loops) to += MathF.Round((Along(Offset) - to) / Round + direction / 4f) * Round; // the shorter way round
        if (seconds > 0)
        {
            ScrollTo(Way(to, 0), seconds).OnComplete(() => done?.Invoke());
            return;
        }
        Offset = Way(to, 0);
        done?.Invoke();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        created.OnCompleted();
        appearing.OnCompleted();
        leaving.OnCompleted();
        snapped.OnCompleted();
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
