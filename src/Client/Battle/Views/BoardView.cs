using System.Numerics;
using Game.Battle.Effects;
using Game.InGame.Battle;
using Tavix.Engine;
using static Game.InGame.Battle.BattleUtility;

namespace Game.Battle.Views;

/// <summary>
/// The pieces as the player sees them, which follow the battle's own board step by step. Row 0 is the lowest; the enemies stand above row 4.
/// </summary>
public sealed class BoardView : Component
{
    public const float CellSize = 144;

    VfxBehaviorManager effects = null!;
    Node pieces = null!, flying = null!;

    /// <summary>The order of this map decides which of several moves is shown: a new piece takes the place of the one that left last.</summary>
    public Dictionary<Cell, DisplayPiece> Piecies { get; } = [];

    protected override void Build()
    {
        pieces = Node.Add("Pieces").FromTop(0, 0, Width * CellSize, Height * CellSize);
        pieces.Mask = new(26);
    }

    /// <param name="flying">Where pieces fly that have left the board.</param>
    public void Set(VfxBehaviorManager effects, Node flying) => (this.effects, this.flying) = (effects, flying);

    /// <summary>The middle of a cell, which may lie beyond the board.</summary>
    public static Vector2 PlaceOf(Cell cell) => new Vector2(cell.X - Width / 2, cell.Y - Height / 2) * CellSize;

    public Vector2 GetCellCenterWorld(Cell cell) => Node.ToCanvas(PlaceOf(cell));

    public Cell WorldPositionToCell(Vector2 at)
    {
        var place = Node.FromCanvas(at) / CellSize;
        return new((int)MathF.Round(place.X) + Width / 2, (int)MathF.Round(place.Y) + Height / 2);
    }

    /// <summary>The cell at a point of the canvas, if a piece lies there.</summary>
    public Cell? GetCell(Vector2 at) => WorldPositionToCell(at) is var cell && Piecies.ContainsKey(cell) ? cell : null;

    public static Cell CellOf(BattlePiece piece) => new(piece.PosX, piece.PosY);

    public DisplayPiece CreatePiece(BattlePiece piece)
    {
        var view = Make(pieces, piece, PlaceOf(CellOf(piece)));
        Piecies.Add(CellOf(piece), view);
        return view;
    }

    /// <summary>A copy of an erased piece that flies at the enemies.</summary>
    public DisplayPiece CreateAttack(BattlePiece piece) => Make(flying, piece, flying.FromCanvas(GetCellCenterWorld(CellOf(piece))));

    DisplayPiece Make(Node parent, BattlePiece piece, Vector2 at)
    {
        var node = parent.Add("Piece");
        node.Position = at;
        var view = node.Add<DisplayPiece>();
        view.Show(piece.Color, piece.Type, effects);
        return view;
    }

    /// <summary>Shows a board as it is, wherever an animation may have left something else.</summary>
    public void Synchronise(IEnumerable<BattlePiece> board)
    {
        foreach (var piece in board)
            if (Piecies.TryGetValue(CellOf(piece), out var view)) view.Show(piece.Color, piece.Type, effects);
    }

    public void Clear()
    {
        foreach (var view in Piecies.Values) view.Node.Destroy();
        Piecies.Clear();
    }

    /// <summary>A swap that makes a line, if there is any.</summary>
    public (Cell First, Cell Second)? CheckViability() =>
        MoveSearch.CheckViability(Piecies.Select(p => new BattlePiece(p.Value.Color, p.Value.Type, p.Key.X, p.Key.Y))) is var (first, second)
            ? (new Cell(first.X, first.Y), new Cell(second.X, second.Y))
            : null;
}
