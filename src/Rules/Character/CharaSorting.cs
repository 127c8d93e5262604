using Game.InGame.Battle;
using Game.Master.Core;
using Msg;

namespace Game.Character;

/// <summary>
/// Compares heroes and pieces of equipment for ascending lists. Equal ones are ordered by master id; those that the tables don't know come first.
/// </summary>
public static class CharaSorting
{
    public static int Compare(CoreTables tables, CharaSortingMode mode, CharaData x, CharaData y)
    {
        return (Key(x), x.MasterId).CompareTo((Key(y), y.MasterId));

        int Key(CharaData chara) => tables.CharacterTable.Find(chara.MasterId) is not { } kind ? int.MinValue : mode switch
        {
            CharaSortingMode.Power => CharacterUtility.CalcCharaPower(tables, chara),
            CharaSortingMode.Atk => CharacterUtility.GetStatus(tables, chara).Atk,
            CharaSortingMode.Def => CharacterUtility.GetStatus(tables, chara).Def,
            CharaSortingMode.Hp => CharacterUtility.GetStatus(tables, chara).Hp,
            CharaSortingMode.Lv => chara.Level,
            CharaSortingMode.Rarity => chara.Rarity,
            CharaSortingMode.Type => kind.Type,
            CharaSortingMode.Grade => chara.CharaRank,
            CharaSortingMode.Attribute => kind.Attribute,
            _ => 0,
        };
    }

    public static int Compare(CoreTables tables, EquipSortingMode mode, EquipmentData x, EquipmentData y) =>
        (GetKey(tables, mode, x), x.MasterId).CompareTo((GetKey(tables, mode, y), y.MasterId));

    /// <summary>The value by which a piece is sorted: what it adds at its level, which is also what its tile shows.</summary>
    public static float GetKey(CoreTables tables, EquipSortingMode mode, EquipmentData piece) =>
        tables.EquipmentTable.Find(piece.MasterId) is not { } kind ? float.MinValue : mode switch
        {
            EquipSortingMode.Lv => piece.Level,
            EquipSortingMode.Rarity => kind.Rarity,
            EquipSortingMode.Attribute => kind.Attribute,
            _ => GetRate(kind, piece.Level, mode) ?? 0,
        };

    /// <summary>The rate by which a piece increases one of its wearer's numbers; null for a sorting mode that is no such number.</summary>
    public static float? GetRate(EquipmentTableRecord kind, int level, EquipSortingMode mode) => mode switch
    {
        EquipSortingMode.Atk => CharaCalculator.CalcEquipAtk(kind, level),
        EquipSortingMode.Def => CharaCalculator.CalcEquipDef(kind, level),
        EquipSortingMode.Hp => CharaCalculator.CalcEquipHp(kind, level),
        EquipSortingMode.Cri => CharaCalculator.CalcEquipCri(kind, level),
        EquipSortingMode.Dgr => CharaCalculator.CalcEquipDgr(kind, level),
        _ => null,
    };
}
