using Game.Master.Core;

namespace Game.Master;

/// One enemy as it stands in a wave.
public interface IMonsterSettingRecord
{
    int MonsterId { get; }
    /// Its colour, from 1 to 5.
    int Attribute { get; }
    int Level { get; }
    int Hp { get; }
    /// The higher, the slower its skill fills up; 0 never fills it.
    int Mana { get; }
    /// Turns between two attacks.
    int AttackCount { get; }
    int Attack { get; }
    int Defense { get; }
    int Critical { get; }
    int Hit { get; }
    int Dodge { get; }
    int SkillId { get; }
    /// 1 marks the boss of the wave.
    int Boss { get; }

    /// What kind of monster it is.
    MonsterTableRecord GetMonsterTableRecord();
}
