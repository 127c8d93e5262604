using Tavix.StateMachine;

namespace Game.Battle.Playback;

/// <summary>Replaces all pieces of the board, because it had no move left or an item asked for it.</summary>
public sealed class Shuffle : IState<CoreGameController>
{
    const double EraseTime = .3, AppearTime = .3;

    public override void Begin(CoreGameController owner)
    {
        var old = owner.Board.Piecies.Values.ToList();
        owner.Board.Piecies.Clear();
        var done = Async.Passive(() => DealPieces(owner), old.Count);
        foreach (var view in old) view.DoErase(done, EraseTime);
    }

    static void DealPieces(CoreGameController owner)
    {
        owner.BattleCore.Shuffle();
        owner.Save();
        var pieces = owner.BattleCore.Board.Pieces;
        var done = Async.Passive(() => owner.Playback.ChangeState(PlaybackState.BeginPlayback), pieces.Count);
        foreach (var piece in pieces) owner.Board.CreatePiece(piece).DoAppearance(done, AppearTime);
    }
}
