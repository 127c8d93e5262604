/*
 * Gives hero and enemy skills the same list of parts behind ISkillMainRecord, and reads the number
 * columns of damage and healing rows as flags.
 */
namespace Game.Master.Core;

public partial class CharacterSkillMainRecord : ISkillMainRecord
{
    /// <summary>
    /// Unfiltered: five pairs in column order, whatever their type.
    /// </summary>
    public IReadOnlyList<(int Type, int Id)> SubSkills =>
        [(SkillType1, SkillId1), (SkillType2, SkillId2), (SkillType3, SkillId3), (SkillType4, SkillId4), (SkillType5, SkillId5)];
}

public partial class EnemySkillMainRecord : ISkillMainRecord
{
    public IReadOnlyList<(int Type, int Id)> SubSkills =>
        [(SkillType1, SkillId1), (SkillType2, SkillId2), (SkillType3, SkillId3), (SkillType4, SkillId4), (SkillType5, SkillId5)];
}

public partial class SkillDamageHealRecord
{
    /// <summary>Whether the skill changes hit points, and not mana.</summary>
    public bool IsHp => HpOrMana == 1;
    /// <summary>
    /// Any value but 0 heals, whereas IsHp accepts only 1.
    /// </summary>
    public bool IsHeal => DamageOrHeal != 0;
}
