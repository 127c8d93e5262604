using Game.Battle.Effects;
using Game.InGame.Battle;
using static Game.InGame.Battle.BattleUtility;

namespace Game.Battle.Views;

/// <summary>Only a ready board accepts input. A busy board moves by itself; a resting one waits for the fighters.</summary>
public enum BoardState { Ready, Busy, Resting }

/// <summary>
/// The pieces as the player sees them. They follow the battle's own board step by step. Row 0 is the lowest; the enemies stand above row 4.
/// </summary>
public sealed partial class BoardView : Component
{
    public const float CellSize = 144;

    VfxBehaviorManager effects = null!;
    Node flying = null!;

    public static Vector2 Size => new Vector2(Width, Height) * CellSize;

    /// <summary>
    /// The pieces by cell. The order of this map decides which of several moves is shown as a hint and played automatically. A new piece gets the position in
    /// this order that was freed last.
    /// </summary>
    public Dictionary<Cell, DisplayPiece> Piecies { get; } = [];

    /// <summary>The same pieces in the form that the rules use.</summary>
    public IEnumerable<BattlePiece> ShownPieces =>
        Piecies.Select(entry => new BattlePiece(entry.Value.Color, entry.Value.Type, entry.Key.X, entry.Key.Y));

    /// <summary>Whether the player has no move left.</summary>
    public bool IsStuck => MoveSearch.IsStuck([.. ShownPieces]);

    /// <summary>Keeps the pictures of all pieces loaded, so that a new piece is visible at once.</summary>
    protected override void OnCreated()
    {
        foreach (var color in Colors)
            foreach (var type in Enum.GetValues<PieceType>())
                Node.Add<AssetSlot<Sprite>>().Load([DisplayPiece.GetAssetKey(color, type)], static _ => { });
    }

    /// <param name="flying">The parent of the pieces that have left the board and fly.</param>
    public void Set(VfxBehaviorManager effects, Node flying)
    {
        this.effects = effects;
        this.flying = flying;
    }

    /// <summary>Returns the middle of a cell, relative to the middle of the board. The cell may lie outside the board.</summary>
    public static Vector2 PlaceOf(Cell cell) => new Vector2(cell.X - Width / 2, cell.Y - Height / 2) * CellSize;

    public Vector2 GetCellCenterWorld(Cell cell) => Node.ToCanvas(PlaceOf(cell));

    public Cell WorldPositionToCell(Vector2 at)
    {
        var place = Node.FromCanvas(at) / CellSize;
        return new((int)MathF.Round(place.X) + Width / 2, (int)MathF.Round(place.Y) + Height / 2);
    }

    /// <summary>Returns the cell at a point of the canvas, or null if there is no piece.</summary>
    public Cell? GetCell(Vector2 at)
    {
        var cell = WorldPositionToCell(at);
        return Piecies.ContainsKey(cell) ? cell : null;
    }

    public DisplayPiece CreatePiece(BattlePiece piece)
    {
        var view = Make(pieces, piece);
        view.Node.Position = PlaceOf(piece.GetGridPosition());
        Piecies.Add(piece.GetGridPosition(), view);
        return view;
    }

    /// <summary>Creates a copy of an erased piece, which flies at the enemies.</summary>
    public DisplayPiece CreateAttack(BattlePiece piece)
    {
        var view = Make(flying, piece);
        view.Node.CanvasPosition = GetCellCenterWorld(piece.GetGridPosition());
        return view;
    }

    DisplayPiece Make(Node parent, BattlePiece piece)
    {
        var view = parent.Add("Piece").Add<DisplayPiece>();
        view.Show(piece.Color, piece.Type, effects);
        return view;
    }

    /// <summary>Frees a cell and returns its piece, which the caller must remove.</summary>
    public DisplayPiece Take(Cell cell) =>
        Piecies.Remove(cell, out var view) ? view : throw new InvalidOperationException($"存在しないピース {cell}");

    /// <summary>Assigns a piece to a free cell. The caller moves its node there.</summary>
    public void Move(Cell from, Cell to)
    {
        Piecies.Add(to, Piecies[from]);
        Piecies.Remove(from);
    }

    /// <summary>Shows a board exactly as it is, and corrects whatever the animations left different.</summary>
    public void Synchronise(IEnumerable<BattlePiece> board)
    {
        foreach (var piece in board)
            if (Piecies.TryGetValue(piece.GetGridPosition(), out var view)) view.Show(piece.Color, piece.Type, effects);
    }

    /// <summary>Returns a swap that makes a line, or null if there is none.</summary>
    public (Cell First, Cell Second)? CheckViability()
    {
        if (MoveSearch.CheckViability(ShownPieces) is not var (first, second)) return null;
        return (new(first.X, first.Y), new(second.X, second.Y));
    }
}
