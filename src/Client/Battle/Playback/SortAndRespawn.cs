using Game.Battle.Views;
using Game.InGame.Battle;
using Tavix;
using Tavix.Engine;
using Tavix.StateMachine;
using VoiceType = Game.Master.Core.CharacterTableRecord.VoiceType;

namespace Game.Battle.Playback;

/// <summary>The pieces that are left move up, and new ones follow from below.</summary>
public sealed class SortAndRespawn : IState<CoreGameController>
{
    const double MoveTime = .2;

    public override void Begin(CoreGameController owner)
    {
        var board = owner.Board;
        List<Action<Action>> moves = [];
        for (int x = 0; x < BattleUtility.Width; x++)
        {
            int free = BattleUtility.Height - 1;
            for (int y = free; y >= 0; y--)
            {
                if (!board.Piecies.TryGetValue(new(x, y), out var view)) continue;
                var to = new Cell(x, free--);
                if (to.Y == y) continue;
                board.Piecies[to] = view;
                board.Piecies.Remove(new(x, y));
                moves.Add(done => view.DOMove(BoardView.PlaceOf(to), done, MoveTime));
            }
        }
        int[] entered = new int[BattleUtility.Width];
        foreach (var piece in owner.Steps.Peek().NewBoard.Where(piece => !board.Piecies.ContainsKey(BoardView.CellOf(piece))).OrderByDescending(piece => piece.PosY).ToArray())
        {
            var from = BoardView.PlaceOf(new(piece.PosX, -++entered[piece.PosX]));
            var view = board.CreatePiece(piece);
            view.Node.Position = from;
            moves.Add(done => view.DOMove(from, BoardView.PlaceOf(BoardView.CellOf(piece)), done, MoveTime));
        }
        Async.Parallel(() => owner.Playback.ChangeState(PlaybackState.EndPlayback), [.. moves]);
    }
}
