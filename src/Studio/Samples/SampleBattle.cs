using Game.Battle;
using Game.InGame.Battle;

namespace Game.Samples;

/// <summary>Starts battles without a quest menu or a server.</summary>
public static class SampleBattle
{
    /// <summary>One hero of each colour.</summary>
    static readonly int[] Team = [10004, 10001, 10003, 10006, 10002];

    /// <summary>Returns a battle with five heroes of the same level, and some items of three kinds.</summary>
    public static BattleStart Quest(int quest, int level = 1, int seed = 42) => new(seed, CombatType.Quest, quest, Heroes(level),
        [new() { MasterId = 6, Count = 10 }, new() { MasterId = 7, Count = 10 }, null, new() { MasterId = 14, Count = 10 }], []);

    public static BattleStart Duel(int level = 10, int seed = 42) => new(seed, CombatType.PvP, 0, Heroes(level), [], Heroes(level));

    static BattleRuntimeCharaData[] Heroes(int level) =>
        [.. Team.Select(id => new BattleRuntimeCharaData { MasterId = id, Level = level, Rarity = 1 })];

    /// <summary>Opens a battle in a game, and waits until the player can act.</summary>
    public static CoreGameController Open(HeadlessGame game, BattleStart start)
    {
        while (game.Run(() => TransitionManager.Instance.IsLoadingScene)) game.Step(.1);
        game.Run(() =>
        {
            // The first scene of a sample game was not entered through a transition, so the transition to the battle would not remove it.
            if (TransitionManager.Instance.CurrScene == SceneType.None) game.Host.Scenes.Active?.Destroy();
            CoreGameController.Open(start);
        });
        game.Step(1);
        var battle = game.WaitFor<CoreGameController>();
        game.WaitForIdle(battle);
        return battle;
    }
}
