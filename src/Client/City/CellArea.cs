namespace Game.City;

/// <summary>A rectangle of cells, beginning with the foremost one. On the screen x increases to the upper right and y to the upper left.</summary>
public readonly record struct CellArea(int X, int Y, int Width, int Height)
{
    /// <summary>The size of a cell's diamond, in units.</summary>
    public static readonly Vector2 CellSize = new(64, 32);

    public static CellArea Of(BuildingData thing) => new(thing.X, thing.Y, thing.Width, thing.Height);

    /// <summary>Returns an area of this size around the middle of the garden.</summary>
    public static CellArea Centred(int width, int height) => new(-width / 2, -height / 2, width / 2 * 2, height / 2 * 2);

    /// <summary>
    /// Returns the position of a point of the grid, relative to the middle of the garden, with y up. Whole numbers are the front corners of cells.
    /// </summary>
    public static Vector2 PlaceOf(float x, float y) => new Vector2(x - y, x + y) * CellSize / 2;

    /// <summary>Returns the point of the grid at a position.</summary>
    public static Vector2 GridAt(Vector2 place)
    {
        var at = place / CellSize;
        return new(at.Y + at.X, at.Y - at.X);
    }

    public static Cell CellAt(Vector2 place)
    {
        var grid = GridAt(place);
        return new((int)MathF.Floor(grid.X), (int)MathF.Floor(grid.Y));
    }

    public static CellArea Of(Cell cell) => new(cell.X, cell.Y, 1, 1);

    public Vector2 Middle => PlaceOf(X + Width / 2f, Y + Height / 2f);
    public Vector2 Front => PlaceOf(X, Y);
    public Vector2 Back => PlaceOf(X + Width, Y + Height);
    public Vector2 Left => PlaceOf(X, Y + Height);
    public Vector2 Right => PlaceOf(X + Width, Y);

    public IEnumerable<Cell> Cells()
    {
        for (int y = Y; y < Y + Height; y++)
            for (int x = X; x < X + Width; x++)
                yield return new(x, y);
    }

    /// <summary>Returns the same area with more cells along its two front edges and its two back ones.</summary>
    public CellArea Grow(int front, int back) => new(X - front, Y - front, Width + front + back, Height + front + back);

    /// <summary>Returns the nearest position inside the area.</summary>
    public Vector2 Clamp(Vector2 place)
    {
        var grid = Vector2.Clamp(GridAt(place), new(X, Y), new(X + Width, Y + Height));
        return PlaceOf(grid.X, grid.Y);
    }

    /// <summary>Returns an area of the same size, with its middle as close to a position as the border allows.</summary>
    public CellArea MovedTo(Vector2 place, CellArea border)
    {
        var corner = Vector2.Round(GridAt(place) - new Vector2(Width, Height) / 2);
        return this with
        {
            X = Math.Clamp((int)corner.X, border.X, border.X + border.Width - Width),
            Y = Math.Clamp((int)corner.Y, border.Y, border.Y + border.Height - Height),
        };
    }

    public bool Overlaps(CellArea other) => other.X < X + Width && X < other.X + other.Width && other.Y < Y + Height && Y < other.Y + other.Height;
    public bool Contains(Cell cell) => Contains(Of(cell));
    public bool Contains(CellArea other) => other.X >= X && other.Y >= Y && other.X + other.Width <= X + Width && other.Y + other.Height <= Y + Height;
}
