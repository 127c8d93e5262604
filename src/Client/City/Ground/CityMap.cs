namespace Game.City;

/// <summary>The ground of the garden: a lawn chequered in two shades.</summary>
public sealed class CityMap : Component
{
    /// <summary>The two shades, and the same two with a tuft on them.</summary>
    const int Shades = 2, Kinds = 2 * Shades;
    /// <summary>One cell of so many has a tuft.</summary>
    const int TuftRarity = 13;
    /// <summary>The tufts repeat after so many cells, so that the whole lawn is a few pictures.</summary>
    const int Period = 16;

    readonly Sprite?[] grounds = new Sprite?[Kinds];
    TileMap tilemapGround = null!;
    CellArea area;

    protected override void Build()
    {
        tilemapGround = Node.Add("TilemapGround").Add<TileMap>();
        tilemapGround.CellSize = CellArea.CellSize;
        tilemapGround.Node.Position = new CellArea(0, 0, 1, 1).Middle;
    }

    protected override void OnCreated()
    {
        foreach (int kind in Enumerable.Range(0, Kinds))
            Node.Add<AssetSlot<Sprite>>().Load([AssetAddress.Ground(kind + 1)], sprite =>
            {
                grounds[kind] = sprite;
                Lay();
            });
    }

    /// <summary>Lays the lawn over these cells, and takes it from all others.</summary>
    public void BuildMap(CellArea cells)
    {
        area = cells;
        Lay();
    }

    /// <summary>What lies already is left alone, so that a lawn that grows is painted anew only along its edges.</summary>
    void Lay()
    {
        if (grounds.Contains(null)) return;
        foreach (var cell in tilemapGround.Cells.Where(cell => !area.Contains(cell)).ToList()) tilemapGround[cell] = null;
        foreach (var cell in area.Cells())
            if (tilemapGround[cell] is null) tilemapGround[cell] = grounds[KindOf(cell)];
    }

    static int KindOf(Cell cell) =>
        Math.Abs(cell.X + cell.Y) % Shades + (Scatter.Of(cell.X & (Period - 1), cell.Y & (Period - 1), TuftRarity) == 0 ? Shades : 0);
}
