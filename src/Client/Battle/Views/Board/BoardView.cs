using Game.Battle.Effects;
using Game.InGame.Battle;
using static Game.InGame.Battle.BattleUtility;

namespace Game.Battle.Views;

/// <summary>Only a ready board takes input. A busy one moves by itself; a resting one waits for the fighters.</summary>
public enum BoardMood { Ready, Busy, Resting }

/// <summary>
/// The pieces as the player sees them, which follow the battle's own board step by step. Row 0 is the lowest; the enemies stand above row 4.
/// </summary>
public sealed partial class BoardView : Component
{
    public const float CellSize = 144;

    VfxBehaviorManager effects = null!;
    Node flying = null!;

    public static Vector2 Size => new Vector2(Width, Height) * CellSize;

    /// <summary>
    /// The order of this map decides which of several moves is hinted and played automatically: a new piece takes the place of the one that
    /// left last.
    /// </summary>
    public Dictionary<Cell, DisplayPiece> Piecies { get; } = [];

    /// <summary>The same pieces as the rules would name them.</summary>
    public IEnumerable<BattlePiece> ShownPieces =>
        Piecies.Select(entry => new BattlePiece(entry.Value.Color, entry.Value.Type, entry.Key.X, entry.Key.Y));

    public bool HasSpecialPiece => Piecies.Values.Any(piece => piece.Type != PieceType.Normal);

    /// <summary>The pictures of all pieces stay loaded, so that a new piece is seen at once.</summary>
    protected override void OnCreated()
    {
        foreach (var color in Colors)
            foreach (var type in Enum.GetValues<PieceType>())
                Node.Add<AssetSlot<Sprite>>().Load([DisplayPiece.GetAssetKey(color, type)], static _ => { });
    }

    /// <param name="flying">Where pieces fly that have left the board.</param>
    public void Set(VfxBehaviorManager effects, Node flying)
    {
        this.effects = effects;
        this.flying = flying;
    }

    /// <summary>The middle of a cell, which may lie beyond the board, from the middle of the board.</summary>
    public static Vector2 PlaceOf(Cell cell) => new Vector2(cell.X - Width / 2, cell.Y - Height / 2) * CellSize;

    public Vector2 GetCellCenterWorld(Cell cell) => Node.ToCanvas(PlaceOf(cell));

    public Cell WorldPositionToCell(Vector2 at)
    {
        var place = Node.FromCanvas(at) / CellSize;
        return new((int)MathF.Round(place.X) + Width / 2, (int)MathF.Round(place.Y) + Height / 2);
    }

    /// <summary>The cell at a point of the canvas, if a piece lies there.</summary>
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

    /// <summary>A copy of an erased piece that flies at the enemies.</summary>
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

    /// <summary>Frees a cell; its piece is the caller's to take away.</summary>
    public DisplayPiece Take(Cell cell) =>
        Piecies.Remove(cell, out var view) ? view : throw new InvalidOperationException($"存在しないピース {cell}");

    /// <summary>Gives a piece a free cell; the caller moves it there.</summary>
    public void Move(Cell from, Cell to)
    {
        Piecies.Add(to, Piecies[from]);
        Piecies.Remove(from);
    }

    /// <summary>Shows a board as it is, wherever an animation may have left something else.</summary>
    public void Synchronise(IEnumerable<BattlePiece> board)
    {
        foreach (var piece in board)
            if (Piecies.TryGetValue(piece.GetGridPosition(), out var view)) view.Show(piece.Color, piece.Type, effects);
    }

    /// <summary>A swap that makes a line, if there is any.</summary>
    public (Cell First, Cell Second)? CheckViability()
    {
        if (MoveSearch.CheckViability(ShownPieces) is not var (first, second)) return null;
        return (new(first.X, first.Y), new(second.X, second.Y));
    }
}
