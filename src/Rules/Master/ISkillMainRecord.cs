namespace Game.Master;

/// A skill, of a hero or of an enemy.
public interface ISkillMainRecord
{
    int ID { get; }
    /// Text ids.
    string SkillName { get; }
    string SkillInfo { get; }
    int VFXStartId { get; }
    int VFXEndId { get; }
    /// What it does, one after another: 1 names a damage or healing, 4 an effect that lasts, anything else nothing.
    IReadOnlyList<(int Type, int Id)> SubSkills { get; }
}
