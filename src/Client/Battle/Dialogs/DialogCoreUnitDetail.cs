using Game.Character;
using Game.InGame.Battle;

namespace Game.Battle.Dialogs;

/// <summary>Details of one of the player's heroes, or of the opponent's in a duel.</summary>
public sealed partial class DialogCoreUnitDetail : DialogCoreDetail
{
    public void Setup(BattleUnit unit)
    {
        var tables = Player.Tables.Core;
        AddHead((int)unit.Color, unit.Rarity, unit.CharaData.Rank);
        AddValues(DescribeHp(Words.HeroHitPoints, unit), new(unit.CalcCurrAtk, unit.BaseAtk), new(unit.CalcCurrDef, unit.BaseDef));
        // The level of a skill equals the hero's number of stars.
        if (tables.CharacterSkillMain.Find(unit.SkillId) is { } skill) AddSkill(skill, $"LV.{unit.Rarity}/{CharacterUtility.GetCharaMaxSkillLevel(tables)}");
        Finish(Localize(unit.Master.NameId), DescribeBuffs(unit));
    }

    readonly record struct Stat(int Current, int WithoutBuffs)
    {
        public int Change => Current - WithoutBuffs;
    }
}
