/*
 * Turns a team's heroes and items into battle data, keeping empty places as null so that positions
 * do not shift.
 */
using Game.InGame.Battle;

namespace Msg;

/// <summary>Converts a team to the data with which a battle starts.</summary>
public sealed partial class TeamData
{
    /// <summary>
    /// Equipment belongs to the hero at the same position; without any, the id is -1 and the level
    /// 0.
    /// </summary>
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
