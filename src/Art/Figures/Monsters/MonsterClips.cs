/*
 * Defines the idle, attack and damage clips as poses at fractions of a clip's length. Each clip
 * starts and ends at rest, so idle loops without a jump and the others return to the same stance.
 */
namespace Art;

/// <summary>The animations of all monsters. Joints that a monster does not have are ignored.</summary>
public static class MonsterClips
{
    static readonly Pose AtRest = new();

    static readonly Pose Breathing = new()
    {
        ["body"] = new(1.5f, 0, 3), ["head"] = new(-2), ["arm"] = new(5), ["armFar"] = new(-5), ["wing"] = new(-14), ["wingFar"] = new(-14),
        ["wingL"] = new(16), ["wingR"] = new(-16), ["tail"] = new(6), ["sprout"] = new(8),
    };

    static readonly Pose WindingUp = new() { ["body"] = new(8, 14, 2) };

    static readonly Pose Striking = new()
    {
        ["body"] = new(-9, -10, 0), ["head"] = new(8), ["arm"] = new(58), ["armFar"] = new(50), ["wing"] = new(-22), ["wingFar"] = new(-26),
        ["tail"] = new(-16), ["cap"] = new(-6), ["sprout"] = new(18), ["leg"] = new(10), ["wingL"] = new(28), ["wingR"] = new(-28),
    };

    /// <summary>
    /// Setting Face swaps the resting face for the part that AddFaces registers under the same key.
    /// </summary>
    static readonly Pose Flinching = new()
    {
        Face = MonsterFace.Hurt, ["body"] = new(12, 16, 0), ["head"] = new(-8), ["wingL"] = new(-20), ["wingR"] = new(20),
    };

    /// <summary>
    /// This must stay below the poses: static fields are initialised in the order of the text, and
    /// the clips would otherwise receive nulls.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Clip> All = new Dictionary<string, Clip>
    {
        ["idle"] = new(1.8f, Loops: true, (0, AtRest), (.5f, Breathing), (1, AtRest)),
        ["attack"] = new(.7f, Loops: false, (0, AtRest), (.3f, WindingUp), (.5f, Striking), (.7f, Striking), (1, AtRest)),
        ["damage"] = new(.5f, Loops: false, (0, AtRest), (.2f, Flinching), (1, AtRest)),
    };
}
