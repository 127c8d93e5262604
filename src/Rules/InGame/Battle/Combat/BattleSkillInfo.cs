using Game.Master;
using Game.Master.Core;

namespace Game.InGame.Battle;

/// <summary>Whom a part of a skill or an item is for: the user's own side, or the opponents.</summary>
public enum TargetType { None = -1, MySelf, MySingle, MySingleSide, MyAll, OpSingle, OpSingleSide, OpAll }

/// <summary>One part of a skill: it damages or heals, or it gives an effect.</summary>
public sealed record BattleSubSkill(TargetType TargetType, SkillDamageHealRecord? SubDamage, BuffLibraryRecord? SubBuff);

/// <summary>The kinds of parts of a skill, by their numbers in the tables of skills.</summary>
public enum SubSkillType { SkillDamage = 1, SkillDummy1, SkillDummy2, SkillBuff }

/// <summary>A skill as a battle uses it.</summary>
public sealed class BattleSkillInfo(ISkillMainRecord master, CoreTables tables)
{
    public ISkillMainRecord Master => master;
    public IReadOnlyList<BattleSubSkill> SubSkills { get; } =
        [.. master.SubSkills.Select(part => Load((SubSkillType)part.Type, part.Id, tables)).OfType<BattleSubSkill>()];

    static BattleSubSkill? Load(SubSkillType type, int id, CoreTables tables)
    {
        switch (type)
        {
            case SubSkillType.SkillDamage:
                var damage = tables.SkillDamageHeal[id];
                return new((TargetType)damage.TargetType, damage, SubBuff: null);
            case SubSkillType.SkillBuff:
                var buff = tables.SkillBuff[id];
                return new((TargetType)buff.TargetType, SubDamage: null, tables.BuffLibrary[buff.BuffId]);
            case SubSkillType.SkillDummy1 or SubSkillType.SkillDummy2: // they do nothing
            default:
                return null;
        }
    }
}
