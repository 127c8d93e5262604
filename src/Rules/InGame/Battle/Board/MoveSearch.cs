namespace Game.InGame.Battle;

/// <summary>Finds a swap of two neighbours that makes a line: for hints, for automatic play, and to tell when a board is stuck.</summary>
public static class MoveSearch
{
    /// <summary>The four directions in two orders. The orders decide which move is found first.</summary>
    static readonly (int X, int Y)[] Steps = [(-1, 0), (1, 0), (0, 1), (0, -1)], Offsets = [(0, 1), (0, -1), (-1, 0), (1, 0)];

    /// <summary>Returns the first move, in the order of the given pieces. This is the move that the player sees.</summary>
    public static ((int X, int Y) First, (int X, int Y) Second)? CheckViability(IEnumerable<BattlePiece> pieces)
    {
        foreach (var color in pieces.GroupBy(piece => piece.Color, piece => (piece.PosX, piece.PosY)))
        {
            var cells = color.ToHashSet();
            foreach (var cell in color)
                if ((FindMiddle(cells, cell) ?? FindThird(cells, cell)) is { } move) return move;
        }
        return null;
    }

    /// <summary>Returns whether the player can do nothing with these pieces: there is no move, and no special piece to set off.</summary>
    public static bool IsStuck(IReadOnlyCollection<BattlePiece> pieces) => !pieces.Any(piece => piece.IsSpecial) && CheckViability(pieces) is null;

    /// <summary>Finds a step of the piece between two others.</summary>
    static ((int, int), (int, int))? FindMiddle(HashSet<(int, int)> cells, (int X, int Y) cell)
    {
        foreach (var (dx, dy) in Steps)
        {
            var (x, y) = (cell.X + dx, cell.Y + dy);
            if (cells.Contains((x + dy, y + dx)) && cells.Contains((x - dy, y - dx))) return (cell, (x, y));
        }
        return null;
    }

    /// <summary>Finds a third piece that can step next to the piece and its neighbour, on the piece's other side.</summary>
    static ((int, int), (int, int))? FindThird(HashSet<(int, int)> cells, (int X, int Y) cell)
    {
        foreach (var (dx, dy) in Steps)
        {
            if (!cells.Contains((cell.X + dx, cell.Y + dy))) continue;
            var (x, y) = (cell.X - dx, cell.Y - dy);
            foreach (var (ox, oy) in Offsets)
                if ((ox, oy) != (dx, dy) && cells.Contains((x + ox, y + oy))) return ((x, y), (x + ox, y + oy));
        }
        return null;
    }
}
