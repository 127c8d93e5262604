namespace Game.InGame.Battle;

/// <summary>The colour of a piece, and of a fighter.</summary>
public enum PieceColor { Red = 1, Blue, Green, Yellow, Purple }

/// <summary>A Bomb clears its neighbours, a Blast its whole colour.</summary>
public enum PieceType { Normal, Bomb, Blast }

/// <summary>A piece and where it lies: columns 0 to 6, rows 0 to 4. New pieces enter at row 0, the enemies stand beyond row 4.</summary>
public readonly record struct BattlePiece(PieceColor Color, PieceType Type, int PosX, int PosY)
{
    public bool IsSpecial => Type is PieceType.Bomb or PieceType.Blast;
}
