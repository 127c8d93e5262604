namespace Game.City;

public enum TileLayer { TilemapGround, TilemapObstacle }

/// <summary>The ground of the garden: a lawn with squares in two shades, and a layer above it for tiles that cover it.</summary>
public sealed class CityMap : Component
{
    /// <summary>The two shades, and the same two with a tuft of grass.</summary>
    const int Shades = 2, Kinds = 2 * Shades;
    /// <summary>One cell in this many has a tuft of grass.</summary>
    const int TuftRarity = 13;
    /// <summary>The number of cells after which the tufts repeat, so that the whole lawn needs only a few pictures.</summary>
    const int Period = 16;

    readonly Sprite?[] grounds = new Sprite?[Kinds];
    readonly Dictionary<TileLayer, TileMap> dictTilemap = [];
    CellArea area;

    protected override void Build()
    {
        var grid = Node.Add("Grid");
        grid.Position = new CellArea(0, 0, 1, 1).Middle;
        foreach (var layer in Enum.GetValues<TileLayer>()) (dictTilemap[layer] = grid.Add($"{layer}").Add<TileMap>()).CellSize = CellArea.CellSize;
    }

    protected override void OnCreated()
    {
        foreach (int kind in Enumerable.Range(0, Kinds))
            Node.Add<AssetSlot<Sprite>>().Load([AssetAddress.Ground(kind + 1)], sprite =>
            {
                grounds[kind] = sprite;
                AddMissingTiles();
            });
    }

    public TileMap GetTileMap(TileLayer layer) => dictTilemap[layer];
    public Sprite? GetTile(TileLayer layer, Cell cell) => GetTileMap(layer)[cell];
    public void SetTile(TileLayer layer, Cell cell, Sprite? tile) => GetTileMap(layer)[cell] = tile;

    public void SetTiles(TileLayer layer, IEnumerable<Cell> cells, Func<Cell, Sprite?> tileAt)
    {
        foreach (var cell in cells) SetTile(layer, cell, tileAt(cell));
    }

    /// <summary>Covers a whole map with lawn.</summary>
    public void LoadAndBuildMap(CityMapInfo map) => BuildMap(CellArea.Centred(map.MapSize.X, map.MapSize.Y));

    /// <summary>Covers these cells with lawn, and removes it from all others.</summary>
    public void BuildMap(CellArea cells)
    {
        area = cells;
        AddMissingTiles();
    }

    /// <summary>Existing tiles are left alone, so that a growing lawn is drawn again only along its edges.</summary>
    void AddMissingTiles()
    {
        if (grounds.Contains(null)) return;
        const TileLayer lawn = TileLayer.TilemapGround;
        SetTiles(lawn, [.. GetTileMap(lawn).Cells.Where(cell => !area.Contains(cell))], _ => null);
        SetTiles(lawn, area.Cells().Where(cell => GetTile(lawn, cell) is null), cell => grounds[KindOf(cell)]);
    }

    static int KindOf(Cell cell) =>
        Math.Abs(cell.X + cell.Y) % Shades + (Scatter.Of(cell.X & (Period - 1), cell.Y & (Period - 1), TuftRarity) == 0 ? Shades : 0);
}
