namespace Game.InGame.Battle;

/// What a played battle came to, counted by the rules themselves.
public sealed record BattleReport
{
    /// 1 won, -1 lost, 0 left before its end.
    public int GameSet { get; init; }
    /// The conditions of a story quest that were met; empty in other battles.
    public bool[] Stars { get; init; } = [];
    /// Uses of each of the four items.
    public int[] UsedItems { get; init; } = [];
    public int Continues { get; init; }
    /// Pieces erased by colour, 1 to 5 at 0 to 4; the most in one move; and the longest combo.
    public int[] ErasedPieces { get; init; } = [];
    public int MaxErased { get; init; }
    public int MaxCombo { get; init; }
    /// The record as these inputs write it: equal to the player's own if he played by the rules.
    public string Record { get; init; } = "";
}
