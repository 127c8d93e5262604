using Game.InGame.Battle;
using Tavix.StateMachine;

namespace Game.Battle.Playback;

/// <summary>
/// Chooses the next state: the next part of the result that is still to be shown or, if there is none, what the state of the battle requires.
/// </summary>
public sealed class BeginPlayback : IState<CoreGameController>
{
    public override void Begin(CoreGameController owner) => owner.Playback.ChangeState(Next(owner));

    static PlaybackState Next(CoreGameController owner)
    {
        if (owner.Steps.Count > 0) return PlaybackState.Special;
        if (owner.Board.IsStuck)
        {
            owner.Host.Log.Debug("シャッフル!!");
            return PlaybackState.Shuffle;
        }
        if (owner.CurrentBattleResult.GameSet != GameSets.Undecided) return PlaybackState.Result;
        return owner.CurrentBattleResult.IsWaveSet ? PlaybackState.Wave : PlaybackState.Idle;
    }
}
