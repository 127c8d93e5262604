using Game.Battle;
using Game.InGame.Battle;

namespace Game.Bots;

/// <summary>How a bot plays the battle on a game's screen, with real touches.</summary>
public static class BattleMoves
{
    /// <summary>Seconds after which a button takes a second click.</summary>
    internal const double ClickPause = .3;
    /// <summary>Seconds that the playback of one action may take, and between two looks at it.</summary>
    const double LongestPlayback = 60, Glance = .1;

    /// <summary>Makes the move that the automatic mode would make.</summary>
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

    /// <summary>Plays on until the player can act again, or the battle is over.</summary>
    public static void WaitForIdle(this HeadlessGame game, CoreGameController battle)
    {
        for (double passed = 0; battle.BlockInput && !battle.IsOver; passed += Glance)
        {
            if (passed > LongestPlayback) throw new TimeoutException($"The battle stands still in {battle.Playback.CurrentState}.");
            game.Step(Glance);
        }
    }
}
