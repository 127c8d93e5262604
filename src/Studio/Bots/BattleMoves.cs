using Game.Battle;
using Game.Battle.Views;

namespace Game.Bots;

/// <summary>How a bot plays the battle on a game's screen, with real touches.</summary>
public static class BattleMoves
{
    /// <summary>Seconds after which a button takes a second click.</summary>
    internal const double ClickPause = .3;
    /// <summary>Seconds that the playback of one action may take, and between two looks at it.</summary>
    const double LongestPlayback = 60, Glance = .1;

    /// <summary>Uses a skill if one is ready, else sets off a special piece, else swaps.</summary>
    public static void Act(this HeadlessGame game, CoreGameController battle)
    {
        var board = battle.Board;
        var readyHero = battle.HeroDict.Values.FirstOrDefault(hero => battle.Combat.CanUseSkill(hero.Chara));
        var specials = battle.BattleCore.Board.Pieces.Where(piece => piece.IsSpecial).ToList();
        if (readyHero is not null)
            game.Tap(readyHero.Node.CanvasPosition);
        else if (specials.Count > 0)
            game.Tap(board.GetCellCenterWorld(BoardView.CellOf(specials[0])));
        else if (game.Run(board.CheckViability) is var (first, second))
            game.Swipe(board.GetCellCenterWorld(first), board.GetCellCenterWorld(second));
        game.Step(ClickPause);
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
