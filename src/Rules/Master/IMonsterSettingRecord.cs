using Game.Master.Core;

namespace Game.Master;

/// <summary>One enemy of a wave.</summary>
public interface IMonsterSettingRecord
{
    int MonsterId { get; }
    /// <summary>Its colour, from 1 to 5.</summary>
    int Attribute { get; }
    int Level { get; }
    int Hp { get; }
    /// <summary>The higher this is, the slower the skill gauge fills; 0 never fills it.</summary>
    int Mana { get; }
    /// <summary>Turns between two attacks.</summary>
    int AttackCount { get; }
    int Attack { get; }
    int Defense { get; }
    int Critical { get; }
    int Hit { get; }
    int Dodge { get; }
    int SkillId { get; }
    /// <summary>1 marks the boss of the wave.</summary>
    int Boss { get; }

    /// <summary>What kind of monster it is.</summary>
    MonsterTableRecord GetMonsterTableRecord();
}
