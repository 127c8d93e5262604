using Game.Battle.Playback;
using Game.Battle.Views;

namespace Game.Battle;

/// <summary>Turns drags and taps on the board into swaps and taps of pieces.</summary>
public sealed class PuzzleInput : Component
{
    CoreGameController battle = null!;
    BoardView board = null!;
    PanGesture pan = null!;
    TapGesture tap = null!;
    /// <summary>The piece on which a drag began, or that was tapped last.</summary>
    Cell? srcPuzzle;
    /// <summary>The piece under the finger.</summary>
    DisplayPiece? held;
    /// <summary>Whether the latest finger came down on the description of an item, which covers the board.</summary>
    bool isOnItemInfo;

    protected override void Build()
    {
        var area = Node.Add<GestureArea>();
        pan = area.Add(new PanGesture());
        tap = area.Add(new TapGesture());
        pan.Changes.Listen(this, PanCallback);
        tap.Changes.Listen(this, TapCallback);
    }

    public void Set(CoreGameController battle, BoardView board)
    {
        this.battle = battle;
        this.board = board;
    }

    protected override void OnFrame()
    {
        // A different piece may be in the chosen cell now.
        if (battle.Playback?.CurrentState is PlaybackState.Erased or PlaybackState.Shuffle) Select(null);
        if (battle.IsBlocked || pan.State is GestureState.Idle or GestureState.Ended) Hold(null);
        else held?.Lean(pan.Focus - pan.Start);
    }

    void Select(Cell? cell)
    {
        srcPuzzle = cell;
        board.ShowSelection(cell);
    }

    void Hold(Cell? cell)
    {
        held.Alive?.LetGo();
        held = cell is { } at ? board.Piecies[at] : null;
        held?.Lift();
    }

    void PanCallback(GestureState state)
    {
        if (battle.IsBlocked) return;
        if (state == GestureState.Possible) Hold(board.GetCell(pan.Start));
        if (state == GestureState.Began)
        {
            battle.HideItemInfo();
            Select(board.GetCell(pan.Start));
        }
        if (state is GestureState.Began or GestureState.Executing) Drag();
    }

    /// <summary>Swaps the pieces as soon as the finger reaches another one.</summary>
    void Drag()
    {
        // A drag that began while the board was blocked has not chosen a piece, but an earlier choice may still be there.
        if (srcPuzzle is not { } src || board.GetCell(pan.Start) != src) return;
        if (board.GetCell(pan.Focus) is not { } reached || reached == src) return;
        Swap(src, AreNeighbours(src, reached) ? reached : Towards(src, pan.Focus - pan.Start));
    }

    static bool AreNeighbours(Cell a, Cell b) => Math.Abs(a.X - b.X) + Math.Abs(a.Y - b.Y) == 1;

    /// <summary>Returns the neighbour in the main direction of the drag, for a finger that has moved too far or diagonally.</summary>
    static Cell Towards(Cell src, Vector2 way) =>
        Math.Abs(way.X) > Math.Abs(way.Y) ? src with { X = src.X + (way.X < 0 ? -1 : 1) } : src with { Y = src.Y + (way.Y < 0 ? -1 : 1) };

    void Swap(Cell src, Cell dst)
    {
        Select(null);
        if (board.Piecies.ContainsKey(dst)) battle.SwapPiece(src, dst);
    }

    /// <summary>
    /// Swaps the chosen piece with a tapped neighbour. Any other tapped piece becomes the chosen one, and is set off if it is special. A tap off the
    /// board counts as a tap on the chosen piece. While an item's description covers the board, a tap only puts the item away.
    /// </summary>
    void TapCallback(GestureState state)
    {
        // A finger that trembles hides the description before the tap ends.
        if (state == GestureState.Possible) isOnItemInfo = battle.IsItemChosen;
        if (state != GestureState.Ended || battle.IsBlocked) return;
        battle.HideItemInfo();
        if (isOnItemInfo) return;
        if (board.GetCell(tap.Focus) is { } cell)
        {
            if (srcPuzzle is { } src && AreNeighbours(src, cell))
            {
                Swap(src, cell);
                return;
            }
            Select(cell);
        }
        if (srcPuzzle is { } chosen && battle.TapPiece(chosen)) Select(null);
    }
}
