using System.Numerics;
using Game.Battle.Views;
using R3;
using Tavix.Engine;

namespace Game.Battle;

/// <summary>Turns drags and taps on the board into swaps and taps of pieces.</summary>
public sealed class PuzzleInput : Component
{
    CoreGameController battle = null!;
    BoardView board = null!;
    PanGesture pan = null!;
    TapGesture tap = null!;
    Cell? srcPuzzle;

    protected override void Build()
    {
        var area = Node.Add<GestureArea>();
        (pan, tap) = (area.Add(new PanGesture()), area.Add(new TapGesture()));
        pan.Changes.Listen(this, PanCallback);
        tap.Changes.Listen(this, TapCallback);
    }

    public void Set(CoreGameController battle, BoardView board) => (this.battle, this.board) = (battle, board);

    void Select(Cell? cell)
    {
        if (srcPuzzle is { } old && board.Piecies.TryGetValue(old, out var before)) before.IsSelected = false;
        srcPuzzle = cell;
        if (cell is { } now) board.Piecies[now].IsSelected = true;
    }

    void PanCallback(GestureState state)
    {
        if (battle.IsBlocked) return;
        if (state == GestureState.Began)
        {
            battle.HideItemInfo();
            Select(board.GetCell(pan.Start));
        }
        if (state is GestureState.Began or GestureState.Executing && srcPuzzle is { } src && board.GetCell(pan.Focus) is { } cell && cell != src) Swap(src, IsNeighbour(src, cell) ? cell : Towards(src));
    }

    static bool IsNeighbour(Cell a, Cell b) => Math.Abs(a.X - b.X) + Math.Abs(a.Y - b.Y) == 1;

    /// <summary>The neighbour in the direction of the whole drag, for a finger that has gone further or askew.</summary>
    Cell Towards(Cell src)
    {
        var way = pan.Focus - pan.Start;
        return Math.Abs(way.X) > Math.Abs(way.Y) ? src with { X = src.X + (way.X < 0 ? -1 : 1) } : src with { Y = src.Y + (way.Y < 0 ? -1 : 1) };
    }

    void Swap(Cell src, Cell dst)
    {
        Select(null);
        if (board.Piecies.ContainsKey(dst)) battle.SwapPiece(src, dst);
    }

    void TapCallback(GestureState state)
    {
        if (state != GestureState.Ended || battle.IsBlocked) return;
        if (board.GetCell(tap.Focus) is { } cell && cell != srcPuzzle)
        {
            if (srcPuzzle is { } src && IsNeighbour(src, cell))
            {
                Swap(src, cell);
                return;
            }
            Select(cell);
        }
        if (srcPuzzle is not { } chosen) return;
        battle.HideItemInfo();
        if (battle.TapPiece(chosen)) srcPuzzle = null;
    }
}
