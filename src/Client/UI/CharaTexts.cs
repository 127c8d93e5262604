using Game.Character;
using Tavix.Language;

namespace Game.UI;

/// <summary>How the screens of heroes and equipment write their values.</summary>
public static class CharaTexts
{
    /// <summary>"Lv.32/54", with the word smaller and softer than the numbers.</summary>
    public static string Level(int level, int maxLevel) => $"<size=75%>{Need.Colored(Localize("Label_level") + ".", Look.Soft)}</size>{level}/{maxLevel}";

    /// <summary>" (+24)" in green, to stand after a value; nothing without a gain.</summary>
    public static string Gain(int? gain) => gain is null ? "" : $" <size=80%>{Need.Colored($"(+{gain})", Look.Good)}</size>";

    public static string Voice(CharacterTableRecord kind) => $"CV : {Localize(kind.VoiceNameId)}";

    public static string Type(CharacterTableRecord kind) => ((CharaType)kind.Type).Description();
}
