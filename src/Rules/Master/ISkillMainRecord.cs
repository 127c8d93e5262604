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
    /// <summary>The parts of the skill, in their order. Type 1 is damage or healing, type 4 a lasting effect; all others do nothing.</summary>
    IReadOnlyList<(int Type, int Id)> SubSkills { get; }
}
