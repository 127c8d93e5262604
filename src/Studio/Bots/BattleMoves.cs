using Game.Battle;
using Game.InGame.Battle;

namespace Game.Bots;

/// <summary>Plays a battle on a game's screen, with real touches.</summary>
public static class BattleMoves
{
    /// <summary>The seconds after a click in which a button ignores further ones.</summary>
    internal const double ClickPause = .3;
    /// <summary>In seconds: the longest playback of one action, and the interval at which it is checked.</summary>
    const double MaxPlaybackTime = 60, Glance = .1;

    /// <summary>Makes the same move as the automatic mode.</summary>
    public static void Act(this HeadlessGame game, CoreGameController battle)
    {
        var core = battle.BattleCore;
        if (BattleBot.TryHeroSkill(core) is { TapHeros: var hero })
            game.Tap(battle.HeroDict[hero.Index].Node.CanvasPosition);
        else if (BattleBot.TrySpecialPiece(core) is { BoardInput: var tap })
            game.Tap(At(tap.SrcX, tap.SrcY));
        else if (BattleBot.TrySwapPiece(battle.Board.ShownPieces) is { BoardInput: var swap })
            game.Swipe(At(swap.SrcX, swap.SrcY), At(swap.DstX, swap.DstY));
        game.Step(ClickPause);

        Vector2 At(int x, int y) => battle.Board.GetCellCenterWorld(new(x, y));
    }

    /// <summary>Runs the game until the player can act again or the battle is over.</summary>
    public static void WaitForIdle(this HeadlessGame game, CoreGameController battle)
    {
        for (double passed = 0; battle.BlockInput && !battle.IsOver; passed += Glance)
        {
            if (passed > MaxPlaybackTime) throw new TimeoutException($"The battle is stuck in {battle.Playback.CurrentState}.");
            game.Step(Glance);
        }
    }
}
