using Game.InGame.Battle;
using Game.Master;
using Game.Master.Core;
using Game.Players;
using Msg;

namespace Game.Character;

/// <summary>A hero's numbers, equipment included. Rates are per ten thousand.</summary>
public readonly record struct CharaStatus(int Hp, int Atk, int Def, int Cri, int Dgr);

/// <summary>The numbers of heroes as screens show them: the same that they have in battle.</summary>
public static class CharacterUtility
{
    /// <summary>A rank or level of 0 means the hero's own.</summary>
    public static CharaStatus GetStatus(CoreTables tables, CharaData chara, EquipmentData? piece = null, int level = 0, int rank = 0)
    {
        if (tables.CharacterTable.Find(chara.MasterId) is not { } kind) return default;
        if (level <= 0) level = chara.Level;
        if (rank <= 0) rank = chara.CharaRank;
        var (equip, equipLevel) = piece == null ? default : (tables.EquipmentTable.Find(piece.MasterId), piece.Level);
        return new(
            CharaCalculator.CalcCharaHp(kind, rank, level, equip, equipLevel),
            CharaCalculator.CalcCharaAtk(kind, rank, level, equip, equipLevel),
            CharaCalculator.CalcCharaDef(kind, rank, level, equip, equipLevel),
            CharaCalculator.CalcCharaCri(kind, equip, equipLevel),
            CharaCalculator.CalcCharaDgr(kind, equip, equipLevel));
    }

    /// <summary>The hero's overall strength as a single number.</summary>
    public static int CalcCharaPower(CoreTables tables, CharaData? chara) => CalcCharaPowerWithEquipment(tables, chara, piece: null);

    public static int CalcCharaPowerWithEquipment(CoreTables tables, CharaData? chara, EquipmentData? piece) =>
        chara == null ? 0 : GetPower(tables, GetStatus(tables, chara, piece));

    /// <summary>The power that a hero gains with this much more attack, defence and hit points.</summary>
    public static int GrowCharaPower(CoreTables tables, CharaData chara, int growAtk, int growDef, int growHp) =>
        GetPower(tables, GetStatus(tables, chara) with { Atk = growAtk, Def = growDef, Hp = growHp });

    public static int GetPower(CoreTables tables, CharaStatus status)
    {
        var weights = tables.SystemConst.Attribute;
        int strength = weights.PowerAtkParam * status.Atk, endurance = status.Hp + status.Def * weights.PowerDefParam;
        return strength + BattleUtility.GetPercent(strength, status.Cri) + endurance + BattleUtility.GetPercent(endurance, status.Dgr);
    }

    public static int GetPower(this TeamData team, CoreTables tables) =>
        team.Charas.Zip(team.Equipments).Sum(place => CalcCharaPowerWithEquipment(tables, place.First, place.Second));

    public static int CalcDeckSumPower(PlayerState player, DeckData deck) => player.CharaComp.GetTeam(deck).GetPower(player.Tables.Core);

    public static int GetCharaMaxRank(MasterSet tables) => tables.Chara.MaxRank;
    public static int GetCharaMaxRarity(CoreTables tables) => tables.CharaRarity.Highest;

    /// <summary>A skill has one level for each star.</summary>
    public static int GetCharaMaxSkillLevel(CoreTables tables) => GetCharaMaxRarity(tables);

    /// <summary>How many shards the player gets for a hero they already have, by the stars of the new one.</summary>
    public static int GetShards(CoreTables tables, int stars) => tables.CharaRarity.Find(stars)?.TransformRankupItem ?? 1;

    /// <summary>Equal pieces stay in the order in which the player got them.</summary>
    public static IEnumerable<EquipmentData> SortEquipList(PlayerState player, EquipSortingMode mode, bool descending)
    {
        float Key(EquipmentData piece) => mode == EquipSortingMode.Id ? piece.MasterId : CharaSorting.GetKey(player.Tables.Core, mode, piece);
        return descending ? player.CharaComp.EquipmentList.OrderByDescending(Key) : player.CharaComp.EquipmentList.OrderBy(Key);
    }
}
