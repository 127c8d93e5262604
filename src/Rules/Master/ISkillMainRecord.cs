namespace Game.Master;

/// <summary>A skill, of a hero or of an enemy.</summary>
public interface ISkillMainRecord
{
    int ID { get; }
    /// <summary>Text ids.</summary>
    string SkillName { get; }
    string SkillInfo { get; }
    int VFXStartId { get; }
    int VFXEndId { get; }
    /// <summary>What it does, one after another: 1 names a damage or healing, 4 an effect that lasts, anything else nothing.</summary>
    IReadOnlyList<(int Type, int Id)> SubSkills { get; }
}
