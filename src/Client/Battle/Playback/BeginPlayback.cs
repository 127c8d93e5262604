using Game.InGame.Battle;
using Tavix;
using Tavix.Engine;
using Tavix.StateMachine;
using VoiceType = Game.Master.Core.CharacterTableRecord.VoiceType;

namespace Game.Battle.Playback;

/// <summary>Looks at what is still to be shown, and when there is nothing, at how the battle stands.</summary>
public sealed class BeginPlayback : IState<CoreGameController>
{
    public override void Begin(CoreGameController owner) => owner.Playback.ChangeState(Next(owner));

    static PlaybackState Next(CoreGameController owner)
    {
        if (owner.Steps.Count > 0) return PlaybackState.Special;
        if (owner.Board.CheckViability() is null && owner.Board.Piecies.Values.All(piece => piece.Type == PieceType.Normal)) return PlaybackState.Shuffle;
        return owner.CurrentBattleResult switch
        {
            { GameSet: not 0 } => PlaybackState.Result,
            { IsWaveSet: true } => PlaybackState.Wave,
            _ => PlaybackState.Idle,
        };
    }
}
