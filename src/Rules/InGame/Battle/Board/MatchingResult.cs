namespace Game.InGame.Battle;

/// <summary>A piece of a finished line.</summary>
public sealed class MatchingErasedPiece(BattlePiece piece)
{
    public BattlePiece Piece => piece;
    /// <summary>Two lines met here.</summary>
    public bool IsIntersect { get; set; }
    /// <summary>The special piece that stays in this place; Normal when the piece is simply erased.</summary>
    public PieceType SpawnedPiece { get; set; }
}

/// <summary>What one triggered special piece erases. Those of level 0 go off first; each level sets off the next.</summary>
public sealed record SpecialErasedPiece(int Level, BattlePiece Trigger, IReadOnlyList<BattlePiece> Pieces);

/// <summary>All that a board erases in one step, in the order in which its pieces are replaced and attack. No piece is listed twice.</summary>
public sealed class MatchingResult
{
    const int MatchBomb = 4, MatchBlast = 5;

    readonly List<List<MatchingErasedPiece>> lines = [];
    readonly List<SpecialErasedPiece> specials = [];

    /// <summary>Lines of one colour; lines that cross count as one.</summary>
    public IReadOnlyList<IReadOnlyList<MatchingErasedPiece>> MatchingErased => lines;
    public IReadOnlyList<SpecialErasedPiece> SpecialErased => specials;
    public bool IsEmpty => lines.Count == 0 && specials.Count == 0;

    public List<BattlePiece> GetAllErased()
    {
        List<BattlePiece> erased = [];
        foreach (var line in lines)
            foreach (var entry in line) erased.Add(entry.Piece);
        foreach (var special in specials) erased.AddRange(special.Pieces);
        return erased;
    }

    /// <summary>Adds a new line, merged with the earlier lines that it crosses.</summary>
    internal void SaveMatchingEraseSet(ReadOnlySpan<BattlePiece> pieces)
    {
        var line = new List<MatchingErasedPiece>(pieces.Length);
        foreach (var piece in pieces) line.Add(new(piece));
        for (int i = 0; i < lines.Count;)
        {
            var earlier = lines[i];
            if (earlier.Find(entry => IsIn(line, entry.Piece)) is not { } crossing)
            {
                i++;
                continue;
            }
            line.AddRange(earlier.FindAll(entry => !IsIn(line, entry.Piece)));
            line.Find(entry => entry.Piece == crossing.Piece)!.IsIntersect = true;
            lines.RemoveAt(i);
        }
        lines.Add(line);
    }

    /// <summary>Adds what a special piece erases, itself included, except for pieces that are already erased.</summary>
    internal void SaveSpecialEraseSet(BattlePiece trigger, IEnumerable<BattlePiece> taken, int level)
    {
        var pieces = taken.Append(trigger).Except(GetAllErased()).ToList();
        if (pieces.Count > 0) specials.Add(new(level, trigger, pieces));
    }

    internal IEnumerable<BattlePiece> GetMatchedSpecialPieces() => lines.SelectMany(line => line).Select(entry => entry.Piece).Where(piece => piece.IsSpecial);

    /// <summary>A line of four leaves a Bomb, a longer one a Blast.</summary>
    internal void SpawnSpecialPiece(ReadOnlySpan<BattlePiece> moved)
    {
        foreach (var line in lines)
            if (line.Count >= MatchBomb)
                GetTopPrioritySpawnPiece(line, moved).SpawnedPiece = line.Count >= MatchBlast ? PieceType.Blast : PieceType.Bomb;
    }

    /// <summary>Prefers a piece that the player moved, then a crossing of lines, then any piece of the line.</summary>
    static MatchingErasedPiece GetTopPrioritySpawnPiece(List<MatchingErasedPiece> line, ReadOnlySpan<BattlePiece> moved)
    {
        foreach (var entry in line)
            if (moved.Contains(entry.Piece)) return entry;
        var crossings = line.FindAll(entry => entry.IsIntersect);
        return GetTopLeftSpawn(crossings.Count > 0 ? crossings : line);
    }

    /// <summary>With up to three candidates, returns the one in the last column and there in the last row; with more, the first.</summary>
    static MatchingErasedPiece GetTopLeftSpawn(List<MatchingErasedPiece> candidates) =>
        candidates.Count > 3 ? candidates[0] : candidates.MaxBy(entry => (entry.Piece.PosX, entry.Piece.PosY))!;

    static bool IsIn(List<MatchingErasedPiece> line, BattlePiece piece)
    {
        foreach (var entry in line)
            if (entry.Piece == piece) return true;
        return false;
    }
}
