using System.Numerics;
using SkiaSharp;

namespace Tavix.Engine;

/// <summary>A place on a <see cref="TileMap"/>.</summary>
public readonly record struct Cell(int X, int Y);

/// <summary>
/// A map of square cells, with x to the right and y up; or an isometric one, with x to the upper right and y to the upper left, so that cells with a
/// smaller x + y lie in front. The cell (0, 0) is at the node's pivot. Without tiles, the map only computes the positions of cells.
/// </summary>
public sealed class TileMap : Visual
{
    readonly Dictionary<Cell, Sprite> tiles = [];
    readonly Dictionary<Cell, Chunk> chunks = [];
    readonly List<Chunk> inOrder = [];

    public Vector2 CellSize { get; set; } = new(64, 32);
    public bool IsIsometric { get; set; } = true;

    public Sprite? this[Cell cell]
    {
        get => tiles.GetValueOrDefault(cell);
        set
        {
            if (value is null) tiles.Remove(cell);
            else tiles[cell] = value;
            var at = new Cell(cell.X >> Chunk.Shift, cell.Y >> Chunk.Shift);
            if (!chunks.TryGetValue(at, out var chunk))
            {
                chunks.Add(at, chunk = new(at));
                inOrder.Add(chunk);
                inOrder.Sort(static (a, b) => (b.At.X + b.At.Y).CompareTo(a.At.X + a.At.Y));
            }
            chunk.Drawing = null;
        }
    }

    /// <summary>The cells that have a tile.</summary>
    public IReadOnlyCollection<Cell> Cells => tiles.Keys;

    /// <summary>Returns the centre of a cell, from the node's pivot.</summary>
    public Vector2 PlaceOf(Cell cell) =>
        IsIsometric ? new Vector2(cell.X - cell.Y, cell.X + cell.Y) * CellSize / 2 : new Vector2(cell.X, cell.Y) * CellSize;

    public Cell CellAt(Vector2 place)
    {
        var at = place / CellSize;
        if (IsIsometric) at = new(at.Y + at.X, at.Y - at.X);
        return new((int)MathF.Floor(at.X + .5f), (int)MathF.Floor(at.Y + .5f));
    }

    protected internal override SKRect Extent => default;

    protected internal override void Draw(Painter painter)
    {
        foreach (var chunk in inOrder)
        {
            chunk.Drawing ??= Share(new(this, chunk.At));
            var place = chunk.Drawing.Place;
            if (place.IsEmpty) continue;
            var origin = PlaceOf(new(chunk.At.X * Chunk.Side, chunk.At.Y * Chunk.Side));
            place.Offset(origin.X, -origin.Y);
            painter.Draw(chunk.Drawing, place, ref chunk.Kept);
        }
    }

    /// <summary>Returns the same object for equal drawings, since comparing their tiles in every frame would take longer than drawing them.</summary>
    ChunkDrawing Share(ChunkDrawing drawing) => inOrder.Find(chunk => drawing.Equals(chunk.Drawing))?.Drawing ?? drawing;

    /// <summary>A block of neighbouring tiles that is kept as one image.</summary>
    sealed class Chunk(Cell at)
    {
        public const int Shift = 3, Side = 1 << Shift;

        public readonly Cell At = at;
        public ChunkDrawing? Drawing;
        public CachedDrawing? Kept;
    }

    /// <summary>The drawing of a chunk. Places are relative to its first cell, so that chunks with the same tiles share one image.</summary>
    sealed record ChunkDrawing : Drawing
    {
        readonly (Sprite Tile, Vector2 Corner)[] tiles;

        public ChunkDrawing(TileMap map, Cell chunk)
        {
            tiles =
            [
                .. from x in Enumerable.Range(0, Chunk.Side)
                   from y in Enumerable.Range(0, Chunk.Side)
                   let tile = map[new(chunk.X * Chunk.Side + x, chunk.Y * Chunk.Side + y)]
                   where tile is not null
                   orderby x + y descending
                   select (tile, map.PlaceOf(new(x, y)) * new Vector2(1, -1) - tile.Pivot),
            ];
            foreach (var (tile, corner) in tiles)
            {
                var place = SKRect.Create(corner.X, corner.Y, tile.Size.X, tile.Size.Y);
                Place = Place.IsEmpty ? place : SKRect.Union(Place, place);
            }
        }

        public SKRect Place { get; }

        public bool Equals(ChunkDrawing? other) => other is not null && tiles.AsSpan().SequenceEqual(other.tiles);
        public override int GetHashCode() => HashCode.Combine(Place, tiles.Length);

        public override void Draw(SKCanvas canvas, float width, float height)
        {
            canvas.Translate(-Place.Left, -Place.Top);
            // There are few small tiles, and each is drawn thousands of times, so mipmaps are worth their memory here.
            var finely = new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear);
            foreach (var (tile, corner) in tiles) canvas.DrawImage(tile.Image, SKRect.Create(corner.X, corner.Y, tile.Size.X, tile.Size.Y), finely);
        }
    }
}
