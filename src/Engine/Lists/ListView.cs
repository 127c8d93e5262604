using System.Numerics;
using R3;

namespace Tavix.Engine;

/// <summary>
/// A scrolling list of any length. Only the cells in view exist, and they are reused while it scrolls.
/// <code>list.Show&lt;HeroRow&gt;(heroes.Count, 140, (row, i) => row.Set(heroes[i]));</code>
/// Lists with cells of several types set an <see cref="IListSource"/>.
/// </summary>
public partial class ListView : ScrollView
{
    readonly ListRows rows = new();
    readonly Subject<ListCell> created = new(), appearing = new(), leaving = new();

    /// <summary>Provides the cells. Call <see cref="Reload"/> after any change of its data.</summary>
    public IListSource? Source { get; set; }
    public Edges Padding { get; set; }
    /// <summary>The gap between rows, and between cells side by side.</summary>
    public float Spacing { get; set; }
    /// <summary>
    /// Whether the first cell follows after the last one, in both directions. <see cref="Padding"/> in the direction of scrolling is then ignored.
    /// </summary>
    public bool Loops { get; set; }

    /// <summary>The cells in view, in order.</summary>
    public IReadOnlyList<ListCell> ActiveCells => cells;
    /// <summary>Emits each new cell. Add listeners here that do not depend on its content.</summary>
    public Observable<ListCell> Created => created;
    /// <summary>Emits a filled cell that has come into view.</summary>
    public Observable<ListCell> Appearing => appearing;
    /// <summary>Emits a cell that goes out of view and still has its content.</summary>
    public Observable<ListCell> Leaving => leaving;

    bool IsHorizontal => Axes == Axes.Horizontal;
    float Along(Vector2 of) => IsHorizontal ? of.X : of.Y;
    float Across(Vector2 of) => IsHorizontal ? of.Y : of.X;
    Vector2 Way(float along, float across) => IsHorizontal ? new(along, across) : new(across, along);

    protected override (Vector2 First, Vector2 Last) Range =>
        Loops && rows.Count > 0 ? (Way(float.NegativeInfinity, 0), Way(float.PositiveInfinity, 0)) : base.Range;

    /// <summary>Shows cells of one type and size.</summary>
    public void Show<T>(int count, float size, Action<T, int> fill, int columns = 1) where T : ListCell, new()
    {
        Source = new Plain<T>(count, size, fill, columns);
        Reload();
    }

    /// <summary>
    /// Shows the current data. The list keeps its offset as far as there is data,
    /// or scrolls to <paramref name="at"/>, from 0 for the start to 1 for the end.
    /// </summary>
    public void Reload(float? at = null)
    {
        if (IsDestroyed) return;
        if (isFilling) Host.Post(() => Reload(at)); // the data was changed while a cell was being filled
        if (Source is null || isFilling) return;
        ReleaseAll();
        rows.Measure(this, Source, Loops ? 0 : Along(new(Padding.Left, Padding.Top)), Spacing);
        SizeContent();
        if (at is { } place) Normalized = new(place);
        else Place(Within(Offset));
    }

    void SizeContent() => Content.Size = Way(rows.End + Along(new(Padding.Right, Padding.Bottom)), Across(Node.Size));

    /// <summary>Updates every cell in view without changing its content.</summary>
    public void RefreshCells()
    {
        foreach (var cell in cells.ToArray()) Host.Try(cell, cell.RefreshCellView);
    }

    /// <summary>Returns the cell in view that shows an index, or null.</summary>
    public ListCell? Find(int dataIndex) => cells.Find(c => c.DataIndex == dataIndex);

    /// <summary>Returns the index at the start of the view, or at another offset; -1 in an empty list.</summary>
    public int IndexAt(float? offset = null) => rows.Count == 0 ? -1 : rows[Locate(RowAt(offset ?? Along(Offset))).Row].First;

    /// <summary>Returns the offset at which a cell begins.</summary>
    public float OffsetOf(int dataIndex) => rows[rows.RowOf(dataIndex)].Start;

    /// <summary>Scrolls to a cell, at once or over some time. <paramref name="done"/> runs when it has arrived.</summary>
    /// <param name="inView">The point of the view at which the cell arrives: 0 is its start, 1 its end.</param>
    /// <param name="inCell">The point of the cell that arrives there.</param>
    /// <param name="direction">The direction of a looping list if both are equally long: 1 is forward, -1 back.</param>
    public void JumpTo(int dataIndex, float inView = 0, float inCell = 0, double seconds = 0, Action? done = null, int direction = 0)
    {
        if (dataIndex < 0 || dataIndex >= rows.Cells) return;
        var row = rows[rows.RowOf(dataIndex)];
        float to = row.Start + inCell * row.Size - inView * Along(Node.Size);
        if (Loops) to += MathF.Round((Along(Offset) - to) / Round + direction / 4f) * Round; // takes the shorter direction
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
