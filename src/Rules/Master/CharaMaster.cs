using Game.Master.Core;
using Msg;

namespace Game.Master;

/// <summary>The cost of raising a hero's rarity.</summary>
public sealed record CharaRarityUpInfoMaster(int RequiredRice, IReadOnlyList<ObjData> RequiredItems);

/// <summary>
/// How far heroes can grow and what it costs, calculated once from the growth tables. If a table contains a step twice, the price is that of the first
/// row.
/// </summary>
public sealed class CharaMaster
{
    readonly CoreTables tables;
    readonly Dictionary<int, int> rankUpRequiredShardList = [], rankPlusLevelList = [];
    readonly Dictionary<(int Rarity, int Attribute), CharaRarityUpInfoMaster> rarityUpInfoList = [];

    public CharaMaster(CoreTables tables)
    {
        this.tables = tables;
        DefaultDeckSize = tables.SystemConst.Attribute.DefaultDeckNum;
        MaxLevel = tables.LevelUpSetting.Records.Keys.DefaultIfEmpty().Max();
        int plusLevel = 0;
        foreach (var rank in tables.RankUpSetting.Records.Values)
        {
            rankUpRequiredShardList.TryAdd(rank.Rank - 1, rank.RankupItem);
            rankPlusLevelList[rank.Rank] = plusLevel += rank.ExtendMaxLevel;
            MaxRank = Math.Max(MaxRank, rank.Rank);
        }
        foreach (var rise in tables.RarityUpSetting.Records.Values)
        {
            rarityUpInfoList.TryAdd((rise.RarityId, rise.Attribute), new(rise.Cost, [.. Enumerable.Range(1, 5)
                .Select(i => new ObjData { Type = ObjType.Material, Id = rise.ItemId(i), Num = rise.ItemAmount(i) })
                .Where(item => item is { Id: >= 1, Num: >= 1 })]));
            MaxRarity = Math.Max(MaxRarity, rise.RarityId + 1);
        }
    }

    public int MaxLevel { get; }
    public int MaxRank { get; }
    /// <summary>The highest rarity to which a hero can be raised.</summary>
    public int MaxRarity { get; }
    public int DefaultDeckSize { get; }

    public int GetRarityMaxLevel(int rarity) => tables.CharaRarity.GetRarityMaxLevel(rarity);
    public int GetRankPlusLevel(int rank) => rankPlusLevelList.GetValueOrDefault(rank);
    public int GetCharaMaxLevel(int rarity, int rank) => GetRarityMaxLevel(rarity) + GetRankPlusLevel(rank);

    /// <summary>The cost of the next step from a level, a rank or a rarity; null or 0 if there is none.</summary>
    public CharaLevelUpInfoMaster? GetCharaLevelUpInfo(int level) => tables.LevelUpSetting.GetCharaLevelUpInfo(level);
    public int GetRankUpRequiredShard(int rank) => rankUpRequiredShardList.GetValueOrDefault(rank);
    public CharaRarityUpInfoMaster? GetRarityUpInfo(int rarity, int attribute) => rarityUpInfoList.GetValueOrDefault((rarity, attribute));
}
