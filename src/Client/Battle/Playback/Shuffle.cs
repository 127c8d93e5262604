using Game.Battle.Views;
using Game.InGame.Battle;
using Tavix;
using Tavix.Engine;
using Tavix.StateMachine;
using VoiceType = Game.Master.Core.CharacterTableRecord.VoiceType;

namespace Game.Battle.Playback;

/// <summary>A board without a move gives way to a new one.</summary>
public sealed class Shuffle : IState<CoreGameController>
{
    const double Time = .3;

    public override void Begin(CoreGameController owner)
    {
        DisplayPiece[] old = [.. owner.Board.Piecies.Values];
        owner.Board.Piecies.Clear();
        Async.Parallel(() => Lay(owner), [.. old.Select(view => (Action<Action>)(done => view.DoErase(() =>
        {
            view.Node.Destroy();
            done();
        }, Time)))]);
    }

    static void Lay(CoreGameController owner)
    {
        owner.BattleCore.Shuffle();
        Async.Parallel(() => owner.Playback.ChangeState(PlaybackState.BeginPlayback),
            [.. owner.BattleCore.Board.Pieces.Select(piece => (Action<Action>)(done => owner.Board.CreatePiece(piece).DoAppearance(done, Time)))]);
    }
}
