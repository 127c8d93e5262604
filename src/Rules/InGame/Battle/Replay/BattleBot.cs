namespace Game.InGame.Battle;

/// <summary>
/// The automatic mode of a battle: skills as soon as they are ready, then special pieces, else the first move it finds. The player's game plays
/// the same choices on screen.
/// </summary>
public static class BattleBot
{
    /// <summary>Plays until the battle is decided or the given number of moves is reached. Returns the number of moves made.</summary>
    public static int Play(BattleCore core, int maxMoves = 200)
    {
        int moves = 0;
        while (core.GameSet == GameSets.Undecided && moves < maxMoves)
            if (TryHeroSkill(core) is { } skill) core.Play(skill);
            else if ((TrySpecialPiece(core) ?? TrySwapPiece(core.Board.Pieces)) is { } move)
            {
                core.Play(move);
                moves++;
            }
            else core.Shuffle();
        return moves;
    }

    /// <summary>Skips heroes who are ready but silenced: the automatic mode would try them in every turn.</summary>
    public static BattleInput? TryHeroSkill(BattleCore core)
    {
        foreach (var hero in core.Combat.Heroes)
            if (hero != null && core.Combat.CanUseSkill(hero)) return new() { TapHeros = new(IsValid: true, hero.Index) };
        return null;
    }

    public static BattleInput? TrySpecialPiece(BattleCore core)
    {
        foreach (var piece in core.Board.Pieces)
            if (piece.IsSpecial) return new() { BoardInput = new(IsValid: true, IsTap: true, piece.PosX, piece.PosY) };
        return null;
    }

    /// <param name="pieces">The board. Their order decides between several moves.</param>
    public static BattleInput? TrySwapPiece(IEnumerable<BattlePiece> pieces) => MoveSearch.CheckViability(pieces) is var (first, second)
        ? new() { BoardInput = new(IsValid: true, IsTap: false, first.X, first.Y, second.X, second.Y) }
        : null;
}
