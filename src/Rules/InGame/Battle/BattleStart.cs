namespace Game.InGame.Battle;

public enum CombatType { Quest, Dungeon, Event, PvP }

/// All that a battle starts from: with the same tables and the same inputs it always goes the same way.
/// Five heroes and opponents, four items; an empty place holds nothing.
public sealed record BattleStart(
    int Seed,
    CombatType Type,
    int QuestId,
    BattleRuntimeCharaData?[] Heroes,
    BattleRuntimeItemData?[] Items,
    BattleRuntimeCharaData?[] Opponents);

/// A hero or arena opponent as he enters a battle.
public sealed record BattleRuntimeCharaData
{
    public int MasterId { get; init; }
    public int Level { get; init; }
    public int Rarity { get; init; }
    public int Rank { get; init; }
    /// The master id of his equipment; -1 for none.
    public int EquipId { get; init; } = -1;
    public int EquipLevel { get; init; }
}

/// A kind of battle item, and how many of it the player brings.
public sealed record BattleRuntimeItemData
{
    public int MasterId { get; init; }
    public int Count { get; init; }
}
