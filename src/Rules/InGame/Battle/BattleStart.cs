using Game.Master;
using Msg;

namespace Game.InGame.Battle;

/// <summary>
/// Everything that defines the start of a battle. With the same tables and the same inputs, the battle always takes the same course. There are five
/// heroes and opponents, and four items; an empty place is null.
/// </summary>
public sealed record BattleStart(
    int Seed,
    CombatType Type,
    int QuestId,
    BattleRuntimeCharaData?[] Heroes,
    BattleRuntimeItemData?[] Items,
    BattleRuntimeCharaData?[] Opponents)
{
    public static BattleStart OfQuest(int seed, IQuestRecord quest, TeamData team) =>
        new(seed, quest.CombatType, quest.Id, team.GetBattleHeroes(), team.GetBattleItems(), Opponents: []);

    /// <summary>Items cannot be taken into the arena.</summary>
    public static BattleStart OfDuel(int seed, TeamData attackers, TeamData defenders) =>
        new(seed, CombatType.PvP, QuestId: 0, attackers.GetBattleHeroes(), Items: [], defenders.GetBattleHeroes());
}

/// <summary>A hero or arena opponent at the start of a battle.</summary>
public sealed record BattleRuntimeCharaData
{
    public int MasterId { get; init; }
    public int Level { get; init; }
    public int Rarity { get; init; }
    public int Rank { get; init; }
    /// <summary>The master id of the equipment; -1 for none.</summary>
    public int EquipId { get; init; } = -1;
    public int EquipLevel { get; init; }
}

/// <summary>A kind of battle item, and how many of it the player brings.</summary>
public sealed record BattleRuntimeItemData
{
    public int MasterId { get; init; }
    public int Count { get; init; }
}
