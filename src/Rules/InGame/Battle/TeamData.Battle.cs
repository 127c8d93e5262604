using Game.InGame.Battle;

namespace Msg;

/// <summary>A team in the form in which a battle takes it.</summary>
public sealed partial class TeamData
{
    public BattleRuntimeCharaData?[] GetBattleHeroes() => [.. Charas.Zip(Equipments, (chara, piece) => chara == null ? null : new BattleRuntimeCharaData
    {
        MasterId = chara.MasterId,
        Level = chara.Level,
        Rarity = chara.Rarity,
        Rank = chara.CharaRank,
        EquipId = piece?.MasterId ?? -1,
        EquipLevel = piece?.Level ?? 0,
    })];

    public BattleRuntimeItemData?[] GetBattleItems() =>
        [.. Items.Select(item => item == null ? null : new BattleRuntimeItemData { MasterId = item.Id, Count = item.Num })];
}
