using Game.InGame.Battle;
using Tavix.StateMachine;

namespace Game.Battle.Playback;

/// <summary>Lets the enemies of a wave appear on the field.</summary>
public sealed class EnemiesAppear : IState<CoreGameController>
{
    public override void Begin(CoreGameController owner)
    {
        var enemies = owner.Combat.Enemies.OfType<BattleChara>().ToList();
        var shown = Async.Passive(() => GoOn(owner), enemies.Count(enemy => !enemy.IsKilled));
        foreach (var enemy in enemies)
            if (enemy.IsKilled) owner.CountEarlierReward();
            else owner.CreateEnemy(enemy, shown);
    }

    static void GoOn(CoreGameController owner)
    {
        // A battle that was interrupted may have been lost already, or have stopped before a new board.
        if (owner.BattleCore.GameSet != GameSets.Undecided) owner.Playback.ChangeState(PlaybackState.Result);
        else if (owner.Combat.IsAllHeroKilled) owner.ConcedeDefeat();
        else owner.Playback.ChangeState(owner.BattleCore.IsShuffleDue || owner.Board.IsStuck ? PlaybackState.Shuffle : PlaybackState.Idle);
    }
}
