using Game.InGame.Battle;

namespace Game.Battle.Views;

public static class BattlePieceEx
{
    /// <summary>The cell of the board in which a piece lies.</summary>
    public static Cell GetGridPosition(this BattlePiece piece) => new(piece.PosX, piece.PosY);
}
