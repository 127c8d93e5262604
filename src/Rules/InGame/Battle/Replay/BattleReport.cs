namespace Game.InGame.Battle;

/// <summary>What a played battle came to, counted by the rules themselves.</summary>
public sealed record BattleReport
{
    /// <summary>One of <see cref="GameSets"/>: a battle that was left goes on.</summary>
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
    /// <summary>The record as these inputs write it: equal to the player's own if he played by the rules.</summary>
    public string Record { get; init; } = "";
}
