using System.Globalization;
using static Game.InGame.Battle.BattleUtility;

namespace Game.InGame.Battle;

/// <summary>
/// The 35 pieces in board order: column by column, each from row 0 up. The pieces and boards that its methods return do not change later.
/// </summary>
public sealed class BattleBoard(BattleRandom random)
{
    const int MatchCount = 3;

    /// <summary>How often new pieces have each colour, in relation to the others.</summary>
    static readonly int[] DropRate = [1, 1, 1, 1, 1];

    readonly BattlePiece[] row = new BattlePiece[Width];
    BattlePiece[] pieces = [];

    public IReadOnlyList<BattlePiece> Pieces => pieces;

    /// <summary>Draws a new board.</summary>
    public void CreatePieces()
    {
        var grid = BattleCreate.Draw(random);
        SetPieces((x, y) => new(grid[x, y], PieceType.Normal, x, y));
    }

    /// <summary>
    /// Creates the board from a text that is laid out as the player sees it: row 4 first, each cell with the number of the colour, and for special
    /// pieces "|" and the number of the type.
    /// </summary>
    public void CreatePieces(string text)
    {
        var cells = string.Concat(text.Where(c => !char.IsWhiteSpace(c))).Split(',');
        if (cells.Length < Width * Height) throw new FormatException($"A board has {Width * Height} pieces; this text has {cells.Length}.");
        SetPieces((x, y) => Read(cells[x + (Height - 1 - y) * Width].Split('|')) with { PosX = x, PosY = y });

        static BattlePiece Read(string[] cell)
        {
            var piece = new BattlePiece((PieceColor)Number(cell[0]), cell.Length > 1 ? (PieceType)Number(cell[1]) : PieceType.Normal, 0, 0);
            return Enum.IsDefined(piece.Color) && Enum.IsDefined(piece.Type) ? piece : throw new FormatException($"\"{string.Join('|', cell)}\" is no piece.");
        }

        static int Number(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out int number) ? number : 0;
    }

    void SetPieces(Func<int, int, BattlePiece> piece) => pieces = [.. Enumerable.Range(0, Width * Height).Select(i => piece(i / Height, i % Height))];

    public BattlePiece? GetPiece(int x, int y) => x is >= 0 and < Width && y is >= 0 and < Height ? pieces[x * Height + y] : null;

    public IEnumerable<BattlePiece> GetAdjacentPieces(BattlePiece piece)
    {
        var (x, y) = (piece.PosX, piece.PosY);
        return new[] { GetPiece(x - 1, y), GetPiece(x + 1, y), GetPiece(x, y - 1), GetPiece(x, y + 1) }.OfType<BattlePiece>();
    }

    public IEnumerable<BattlePiece> GetSameColorPieces(BattlePiece piece) => pieces.Where(other => other.Color == piece.Color && other != piece);

    /// <summary>Swaps the contents of two cells, and returns the two new pieces.</summary>
    public (BattlePiece, BattlePiece) SwapPiece(BattlePiece a, BattlePiece b) =>
        (Put(a with { Color = b.Color, Type = b.Type }), Put(b with { Color = a.Color, Type = a.Type }));

    BattlePiece Put(BattlePiece piece) => pieces[piece.PosX * Height + piece.PosY] = piece;

    /// <summary>
    /// Finds everything that the board erases now. New special pieces appear, where possible, among the pieces that the player moved.
    /// </summary>
    public MatchingResult MatchPieces(BattlePiece? tapped = null, params ReadOnlySpan<BattlePiece> moved)
    {
        var result = new MatchingResult();
        for (int x = 0; x < Width; x++) MatchNormalPieces(result, Column(x));
        for (int y = 0; y < Height; y++)
        {
            for (int x = 0; x < Width; x++) row[x] = pieces[x * Height + y];
            MatchNormalPieces(result, row);
        }
        List<BattlePiece> triggered = [.. result.GetMatchedSpecialPieces()];
        if (tapped is { IsSpecial: true } piece) triggered.Insert(0, piece);
        MatchSpecialPieces(result, triggered);
        result.SpawnSpecialPiece(moved);
        return result;
    }

    static void MatchNormalPieces(MatchingResult result, ReadOnlySpan<BattlePiece> walk)
    {
        int start = 0;
        for (int i = 1; i <= walk.Length; i++)
        {
            if (i < walk.Length && walk[i].Color == walk[start].Color) continue;
            if (i - start >= MatchCount) result.SaveMatchingEraseSet(walk[start..i]);
            start = i;
        }
    }

    /// <summary>Each triggered special piece triggers the special pieces that it reaches, level by level.</summary>
    void MatchSpecialPieces(MatchingResult result, List<BattlePiece> triggered)
    {
        HashSet<BattlePiece> before = [];
        for (int level = 0; triggered.Count > 0; level++)
        {
            List<BattlePiece> reached = [];
            foreach (var piece in triggered)
            {
                var taken = piece.Type == PieceType.Bomb ? GetAdjacentPieces(piece) : GetSameColorPieces(piece);
                reached.AddRange(taken.Where(other => other.IsSpecial));
                result.SaveSpecialEraseSet(piece, taken, level);
            }
            before.UnionWith(triggered);
            triggered = reached.FindAll(piece => !before.Contains(piece));
        }
    }

    /// <summary>Removes the matched pieces, moves the others of their columns up, and adds new ones from below. Returns the new board.</summary>
    public IReadOnlyList<BattlePiece> EraseAndRespawn(MatchingResult matched)
    {
        foreach (var entry in matched.MatchingErased.SelectMany(line => line))
        {
            if (entry.SpawnedPiece == PieceType.Normal) Recycle(entry.Piece);
            else Promote(entry.Piece, entry.SpawnedPiece);
        }
        foreach (var piece in matched.SpecialErased.SelectMany(special => special.Pieces)) Recycle(piece);
        for (int i = 0; i < pieces.Length; i++) pieces[i] = pieces[i] with { PosY = i % Height };
        return [.. pieces];
    }

    /// <summary>
    /// Replaces a piece by a new one at row 0 of its column. Until all are replaced, every piece keeps its old PosY, by which it is found.
    /// </summary>
    void Recycle(BattlePiece piece)
    {
        var column = Column(piece.PosX);
        int place = column.IndexOf(piece);
        column[..place].CopyTo(column[1..]);
        column[0] = piece with { Color = Colors[DropPiece()], Type = PieceType.Normal };
    }

    /// <summary>Draws the index of a new piece's colour.</summary>
    int DropPiece()
    {
        int left = random.RandRange(0, DropRate.Sum()), color = 0;
        while (left >= DropRate[color]) left -= DropRate[color++];
        return color;
    }

    void Promote(BattlePiece piece, PieceType special)
    {
        var column = Column(piece.PosX);
        column[column.IndexOf(piece)] = piece with { Type = special };
    }

    Span<BattlePiece> Column(int x) => pieces.AsSpan(x * Height, Height);
}
