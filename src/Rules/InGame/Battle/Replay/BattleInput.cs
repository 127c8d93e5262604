namespace Game.InGame.Battle;

/// <summary>One action of the player. The part that describes it is valid, or one of the flags is set.</summary>
public sealed record BattleInput
{
    public BoardInput BoardInput { get; init; } = new();
    public TapHeros TapHeros { get; init; } = new();
    public TapMonsters TapMonsters { get; init; } = new();
    public TapItems TapItems { get; init; } = new();
    public bool IsContinue { get; init; }
    public bool IsShuffle { get; init; }
}

/// <summary>Two pieces swapped, or one tapped.</summary>
public sealed record BoardInput(bool IsValid = false, bool IsTap = false, int SrcX = 0, int SrcY = 0, int DstX = 0, int DstY = 0);

/// <summary>A hero's skill used.</summary>
public sealed record TapHeros(bool IsValid = false, int Index = 0);

/// <summary>An enemy chosen as target.</summary>
public sealed record TapMonsters(bool IsValid = false, int Index = 0);

/// <summary>An item used.</summary>
public sealed record TapItems(bool IsValid = false, int Index = 0, int TargetIndex = -1, bool UseOnEnemy = false);
