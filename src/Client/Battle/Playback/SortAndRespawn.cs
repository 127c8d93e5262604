/*
 * Closes the gaps of the board and fills it up to the step's NewBoard. Settle has to run before
 * Refill, which takes the cells that are still without a view as the ones to fill. Both animations
 * run together, and EndPlayback follows when both are done.
 */
using Game.Battle.Views;
using Game.InGame.Battle;
using Tavix.StateMachine;

namespace Game.Battle.Playback;

/// <summary>Moves the remaining pieces up, and brings in new ones from below.</summary>
public sealed class SortAndRespawn : IState<CoreGameController>
{
    const double MoveTime = .2;

    public override void Begin(CoreGameController owner)
    {
        var done = Async.Passive(() => owner.Playback.ChangeState(PlaybackState.EndPlayback), 2);
        Settle(owner.Board, done);
        Refill(owner.Board, owner.Steps.Peek().NewBoard, done);
    }

    static void Settle(BoardView board, Action end)
    {
        List<Cell> reached = [];
        for (int x = 0; x < BattleUtility.Width; x++)
        {
            int free = BattleUtility.Height - 1;
            for (int y = free; y >= 0; y--)
            {
                // Going from the top row down, free is the highest cell not yet filled, so a move
                // never lands on a piece. With top row 4 and pieces in rows 4, 2 and 1, the first
                // stays, 2 goes to 3 and 1 to 2.
                if (!board.Piecies.ContainsKey(new(x, y))) continue;
                if (y != free)
                {
                    board.Move(new(x, y), new(x, free));
                    reached.Add(new(x, free));
                }
                free--;
            }
        }
        var done = Async.Passive(end, reached.Count);
        foreach (var cell in reached) board.Piecies[cell].Settle(BoardView.PlaceOf(cell), done, MoveTime);
    }

    /// <summary>Brings in the new pieces of each column. They wait below the board in their order, and move as fast as those before them.</summary>
    static void Refill(BoardView board, IEnumerable<BattlePiece> newBoard, Action end)
    {
        var missing = newBoard.Where(piece => !board.Piecies.ContainsKey(piece.GetGridPosition())).OrderByDescending(piece => piece.PosY).ToList();
        var done = Async.Passive(end, missing.Count);
        int[] waiting = new int[BattleUtility.Width];
        foreach (var piece in missing)
        {
            waiting[piece.PosX]++;
            var view = board.CreatePiece(piece);
            // If rows 1 and 0 are missing, their pieces start at rows -1 and -2, so both travel
            // two rows in the same time.
            view.Node.Position = BoardView.PlaceOf(new(piece.PosX, -waiting[piece.PosX]));
            view.Settle(BoardView.PlaceOf(piece.GetGridPosition()), done, MoveTime);
        }
    }
}
