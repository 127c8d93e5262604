namespace Game.InGame.Battle;

/// <summary>Plays like the game's automatic mode: skills as soon as they are ready, then special pieces, else the first move it finds.</summary>
public static class BattleBot
{
    /// <summary>Plays until somebody has won, or for so many moves. Returns how many it made.</summary>
    public static int Play(BattleCore core, int maxMoves = 200)
    {
        int moves = 0;
        while (core.GameSet == GameSets.GoesOn && moves < maxMoves)
            if (FindSkill(core) is { } hero) core.TapHeroSkill(hero.Index);
            else if (TryMove(core)) moves++;
            else core.Shuffle();
        return moves;
    }

    static BattleHero? FindSkill(BattleCore core) => core.Combat.Heroes.FirstOrDefault(hero => hero is { IsKilled: false } && core.Combat.CanUseSkill(hero));

    static bool TryMove(BattleCore core)
    {
        foreach (var piece in core.Board.Pieces)
            if (piece.IsSpecial)
            {
                core.TapPiece(piece.PosX, piece.PosY);
                return true;
            }
        if (MoveSearch.CheckViability(core.Board.Pieces) is not var (first, second)) return false;
        core.DoSwapPiece(first.X, first.Y, second.X, second.Y);
        return true;
    }
}
