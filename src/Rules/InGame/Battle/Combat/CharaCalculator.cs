/*
 * Works out a hero's numbers in two steps. Grown adds the growth by level and the bonuses of the
 * ranks to the first value, and Equipped then raises the sum by the equipment's rate. Critical and
 * dodge skip the first step. The rates are whole numbers per ten thousand in battle; the float
 * versions convert those same rates, so both follow one formula.
 */
using Game.Master.Core;
using static Game.InGame.Battle.BattleUtility;

namespace Game.InGame.Battle;

/// <summary>Calculates a hero's numbers from level, rank and equipment. Battles and screens use the same numbers.</summary>
public static class CharaCalculator
{
    /// <summary>
    /// Ranks above this add nothing more.
    /// </summary>
    const int MaxRank = 5;

    public static int CalcCharaHp(CharacterTableRecord chara, int rank, int level, EquipmentTableRecord? equip, int equipLevel) =>
        Equipped(Grown(chara.Hp, chara.GrowHp, level, rank, chara.HpBase), equip, equipLevel, CalcEquipHpCombat);
    public static int CalcCharaAtk(CharacterTableRecord chara, int rank, int level, EquipmentTableRecord? equip, int equipLevel) =>
        Equipped(Grown(chara.Atk, chara.GrowAtk, level, rank, chara.AtkBase), equip, equipLevel, CalcEquipAtkCombat);
    public static int CalcCharaDef(CharacterTableRecord chara, int rank, int level, EquipmentTableRecord? equip, int equipLevel) =>
        Equipped(Grown(chara.Def, chara.GrowDef, level, rank, chara.DefBase), equip, equipLevel, CalcEquipDefCombat);
    /// <summary>
    /// Critical and dodge do not grow with the hero's level or rank; only equipment changes them.
    /// </summary>
    public static int CalcCharaCri(CharacterTableRecord chara, EquipmentTableRecord? equip, int equipLevel) =>
        Equipped(chara.Cri, equip, equipLevel, CalcEquipCriCombat);
    public static int CalcCharaDgr(CharacterTableRecord chara, EquipmentTableRecord? equip, int equipLevel) =>
        Equipped(chara.Dgr, equip, equipLevel, CalcEquipDgrCombat);

    /// <summary>What a piece of equipment adds, per ten thousand.</summary>
    public static int CalcEquipHpCombat(EquipmentTableRecord equip, int level) => equip.Hp + equip.GrowHp * (level - 1);
    /// <summary>
    /// Level 1 gives the plain rate. With Atk 500, GrowAtk 20 and level 6 the rate is 500 + 20 * 5
    /// = 600, which is 6 percent.
    /// </summary>
    public static int CalcEquipAtkCombat(EquipmentTableRecord equip, int level) => equip.Atk + equip.GrowAtk * (level - 1);
    public static int CalcEquipDefCombat(EquipmentTableRecord equip, int level) => equip.Def + equip.GrowDef * (level - 1);
    public static int CalcEquipCriCombat(EquipmentTableRecord equip, int level) => equip.Cri + equip.GrowCri * (level - 1);
    public static int CalcEquipDgrCombat(EquipmentTableRecord equip, int level) => equip.Dgr + equip.GrowDgr * (level - 1);

    /// <summary>The same as a fraction, for the screens.</summary>
    public static float CalcEquipHp(EquipmentTableRecord equip, int level) => CalcEquipHpCombat(equip, level) * 0.0001f;
    /// <summary>
    /// A rate of 600 becomes about 0.06. The hero's own numbers are calculated from the
    /// whole-number rate, not from this.
    /// </summary>
    public static float CalcEquipAtk(EquipmentTableRecord equip, int level) => CalcEquipAtkCombat(equip, level) * 0.0001f;
    public static float CalcEquipDef(EquipmentTableRecord equip, int level) => CalcEquipDefCombat(equip, level) * 0.0001f;
    public static float CalcEquipCri(EquipmentTableRecord equip, int level) => CalcEquipCriCombat(equip, level) * 0.0001f;
    public static float CalcEquipDgr(EquipmentTableRecord equip, int level) => CalcEquipDgrCombat(equip, level) * 0.0001f;

    static int Grown(int first, int grow, int level, int rank, Func<int, int> rankBase)
    {
        int value = first + grow * (level - 1);
        // The bonuses of all ranks up to the hero's are added together. With a first value of 100,
        // growth 10 and level 5 the value is 140; rank 2 with bonuses 20 and 30 makes it 190. Rank
        // 0 adds none.
        for (int r = 1; r <= Math.Min(rank, MaxRank); r++) value += rankBase(r);
        return value;
    }

    /// <summary>
    /// The rate applies to the whole value, including growth and rank bonuses: 1000 with a rate of
    /// 500 becomes 1050. Rates are passed as functions so that they are only called when there is
    /// equipment.
    /// </summary>
    static int Equipped(int value, EquipmentTableRecord? equip, int level, Func<EquipmentTableRecord, int, int> rate) =>
        equip == null ? value : value + GetPercent(value, rate(equip, level));
}
