using Tavix.StateMachine;

namespace Game.Battle.Playback;

/// <summary>One step of the cascade is over: the board is shown as it is, and the next step or the end of the turn follows.</summary>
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
