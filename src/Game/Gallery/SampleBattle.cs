using Game.Battle;
using Game.Battle.Views;
using Game.InGame.Battle;
using Tavix.Engine;
using Tavix.Scene;

namespace Game.Gallery;

/// <summary>Battles that begin without a quest menu or an opponent's answer.</summary>
public static class SampleBattle
{
    /// <summary>One hero of each colour.</summary>
    static readonly int[] Team = [10004, 10001, 10003, 10006, 10002];

    /// <summary>Five heroes of one level, and some of three kinds of items.</summary>
    public static BattleStart Quest(int quest, int level = 1, int seed = 42) => new(seed, CombatType.Quest, quest, Heroes(level),
        [new() { MasterId = 6, Count = 10 }, new() { MasterId = 7, Count = 10 }, null, new() { MasterId = 14, Count = 10 }], []);

    public static BattleStart Duel(int level = 10, int seed = 42) => new(seed, CombatType.PvP, 0, Heroes(level), [], Heroes(level));

    static BattleRuntimeCharaData[] Heroes(int level) =>
        [.. Team.Select(id => new BattleRuntimeCharaData { MasterId = id, Level = level, Rarity = 1 })];

    /// <summary>Leads a game into a battle, until the player can act.</summary>
    public static CoreGameController Open(HeadlessGame game, BattleStart start)
    {
        while (game.Run(() => TransitionManager.Instance.IsLoadingScene)) game.Step(.1);
        game.Run(() => CoreGameController.Open(start));
        game.Step(1);
        var battle = game.WaitFor<CoreGameController>();
        WaitForIdle(game, battle);
        return battle;
    }

    /// <summary>Plays with real touches until somebody has won, and calls back before each action. Returns how many there were.</summary>
    public static int Play(HeadlessGame game, CoreGameController battle, Action? onTurn = null)
    {
        int actions = 0;
        for (; !battle.IsOver; actions++)
        {
            onTurn?.Invoke();
            Act(game, battle);
            WaitForIdle(game, battle);
        }
        return actions;
    }

    public static void Act(HeadlessGame game, CoreGameController battle)
    {
        var board = battle.Board;
        if (battle.HeroDict.Values.FirstOrDefault(hero => battle.Combat.CanUseSkill(hero.Chara)) is { } ready) game.Tap(ready.Node.CanvasPosition);
        else if (battle.BattleCore.Board.Pieces.Where(piece => piece.IsSpecial).Select(BoardView.CellOf).Cast<Cell?>().FirstOrDefault() is { } special)
            game.Tap(board.GetCellCenterWorld(special));
        else if (game.Run(board.CheckViability) is var (first, second)) game.Swipe(board.GetCellCenterWorld(first), board.GetCellCenterWorld(second));
        game.Step(.3); // a button takes no second click so soon
    }

    /// <summary>Plays on until the player can act again, or the battle is over.</summary>
    public static void WaitForIdle(HeadlessGame game, CoreGameController battle, double longest = 60)
    {
        for (double passed = 0; battle.BlockInput && !battle.IsOver; passed += .1)
        {
            if (passed > longest) throw new TimeoutException($"The battle stands still in {battle.Playback.CurrentState}.");
            game.Step(.1);
        }
    }
}
