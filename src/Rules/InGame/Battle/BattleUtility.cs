namespace Game.InGame.Battle;

/// <summary>The sizes of a battle, and the arithmetic that all its rules share: integers that wrap on overflow, rates per ten thousand.</summary>
public static class BattleUtility
{
    /// <summary>The value of 100 percent in rates, and of a full mana gauge.</summary>
    public const int Magnificiant = 10000;
    public const int Width = 7, Height = 5;
    public const int MaxHero = 5, MaxEnemy = 5, MaxSubSkill = 5, MaxItem = 4;

    /// <summary>All colours, in the order in which random rolls count them.</summary>
    public static ReadOnlySpan<PieceColor> Colors => [PieceColor.Red, PieceColor.Blue, PieceColor.Green, PieceColor.Yellow, PieceColor.Purple];

    public static int GetPercent(int val, int perct) => (int)((long)val * perct / Magnificiant);

    /// <summary>Returns 0 for a divisor of 0, because nothing may stop a battle.</summary>
    public static int Divide(int val, int by) => by == 0 ? 0 : (int)((long)val / by);

    /// <summary>1 when the attacker's colour is strong against the other, -1 when it is weak, else 0.</summary>
    public static int ColorAttack(PieceColor attacker, PieceColor defender) => (attacker, defender) switch
    {
        (PieceColor.Red, PieceColor.Green) or (PieceColor.Green, PieceColor.Blue) or (PieceColor.Blue, PieceColor.Red) => 1,
        (PieceColor.Yellow, PieceColor.Purple) or (PieceColor.Purple, PieceColor.Yellow) => 1,
        (PieceColor.Green, PieceColor.Red) or (PieceColor.Blue, PieceColor.Green) or (PieceColor.Red, PieceColor.Blue) => -1,
        _ => 0,
    };
}
