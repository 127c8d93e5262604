namespace Game.InGame.Battle;

/// <summary>The outcome of a battle, as counted by the rules themselves.</summary>
public sealed record BattleReport
{
    /// <summary>One of <see cref="GameSets"/>: Undecided for a battle that the player left.</summary>
    public int GameSet { get; init; }
    /// <summary>The conditions of a story quest that were met; empty in other battles.</summary>
    public bool[] Stars { get; init; } = [];
    /// <summary>Uses of each of the four items.</summary>
    public int[] UsedItems { get; init; } = [];
    public int Continues { get; init; }
    /// <summary>Pieces erased by colour, 1 to 5 at 0 to 4; the most in one move; and the longest combo.</summary>
    public int[] ErasedPieces { get; init; } = [];
    public int MaxErased { get; init; }
    public int MaxCombo { get; init; }
    /// <summary>The record that these inputs produce: equal to the player's own if the battle was played by the rules.</summary>
    public string Record { get; init; } = "";
}
