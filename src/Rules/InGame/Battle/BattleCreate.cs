using static Game.InGame.Battle.BattleUtility;

namespace Game.InGame.Battle;

/// <summary>
/// Draws the colours of new boards. They contain no finished line, and at least one piece that completes a line with one straight step.
/// </summary>
static class BattleCreate
{
    public static PieceColor[,] Draw(BattleRandom random)
    {
        var grid = new PieceColor[Width, Height];
        do Fill(grid, random);
        while (!HasMove(grid));
        return grid;
    }

    static void Fill(PieceColor[,] grid, BattleRandom random)
    {
        Span<PieceColor> candidates = stackalloc PieceColor[Colors.Length];
        for (int y = 0; y < Height; y++)
            for (int x = 0; x < Width; x++)
            {
                var left = x > 1 && grid[x - 1, y] == grid[x - 2, y] ? grid[x - 1, y] : default;
                var down = y > 1 && grid[x, y - 1] == grid[x, y - 2] ? grid[x, y - 1] : default;
                int count = 0;
                foreach (var color in Colors)
                    if (color != left && color != down) candidates[count++] = color;
                grid[x, y] = candidates[random.RandRange(0, count)];
            }
    }

    static bool HasMove(PieceColor[,] grid)
    {
        for (int y = 0; y < Height; y++)
            for (int x = 0; x < Width; x++)
                if (IsOneStepFromPair(grid, x, y, 1, 0) || IsOneStepFromPair(grid, x, y, 0, 1)) return true;
        return false;
    }

    /// <summary>Whether a piece is followed by a gap and then two of its colour, in either direction.</summary>
    static bool IsOneStepFromPair(PieceColor[,] grid, int x, int y, int dx, int dy)
    {
        var color = grid[x, y];
        return Is(2) && Is(3) || Is(-2) && Is(-3);

        bool Is(int steps)
        {
            int toX = x + steps * dx, toY = y + steps * dy;
            return toX is >= 0 and < Width && toY is >= 0 and < Height && grid[toX, toY] == color;
        }
    }
}
