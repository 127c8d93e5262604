namespace Game.Master.Core;

public partial class EquipmentTable
{
    public EquipmentTableRecord? GetEquipMst(int masterId) => Find(masterId);
}

public partial class EquipmentExpSettingRecord
{
    public int Rarity => Id;
}

public partial class EquipmentLevelUpSetting
{
    const int LevelLimit = 100;

    public EquipmentLevelUpSettingRecord? GetStep(int rarity, int level) => Find(rarity * 1000 + level);

    /// <summary>The experience with which a piece reaches a level.</summary>
    public int GetTotalExp(int rarity, int level) => Enumerable.Range(1, level - 1).Sum(below => GetStep(rarity, below)?.RequiredExp ?? 0);

    /// <summary>The level of a piece with the given experience.</summary>
    public int GetLevel(int rarity, int exp)
    {
        int level = 1;
        long needed = 0;
        for (; level < LevelLimit && GetStep(rarity, level) is { RequiredExp: > 0 } step; level++)
            if ((needed += step.RequiredExp) > exp) break;
        return level;
    }
}
