using Tavix.StateMachine;

namespace Game.Battle.Playback;

/// <summary>Ends one step of the cascade: shows the board as it now is, and goes on to the next step or the end of the turn.</summary>
public sealed class EndPlayback : IState<CoreGameController>
{
    public override void Begin(CoreGameController owner)
    {
        owner.Board.Synchronise(owner.Steps.Dequeue().NewBoard);
        if (owner.Steps.Count > 0)
        {
            owner.Playback.ChangeState(PlaybackState.BeginPlayback);
            return;
        }
        foreach (var (index, enemy) in owner.EnemyDict) enemy.ChangeMana(owner.CurrentBattleResult.EnemyMpRecover[index]);
        owner.Playback.ChangeState(PlaybackState.Buff);
    }
}
