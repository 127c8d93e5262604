namespace Game.Master.Core;

/// <summary>The cost of raising a hero to a level.</summary>
public sealed record CharaLevelUpInfoMaster(int Level, int ReqiredCardExp, int RequiredRice);

public partial class LevelUpSettingRecord
{
    public CharaLevelUpInfoMaster CharaLevelUpInfoMaster => field ??= new(Id + 1, RequiredExp, Cost);
}

public partial class LevelUpSetting
{
    /// <summary>The step from a level to the next; null at the highest.</summary>
    public CharaLevelUpInfoMaster? GetCharaLevelUpInfo(int level) => Find(level)?.CharaLevelUpInfoMaster;
}

public partial class RarityUpSettingRecord
{
    public int ItemId(int index) => NumberedColumns.Pick(index, [ItemId01, ItemId02, ItemId03, ItemId04, ItemId05]);
    public int ItemAmount(int index) => NumberedColumns.Pick(index, [ItemAmount01, ItemAmount02, ItemAmount03, ItemAmount04, ItemAmount05]);
}
