using Game.Character;
using Tavix.Language;

namespace Game.UI;

/// <summary>Formats the values on the screens of heroes and equipment.</summary>
public static class CharaTexts
{
    /// <summary>Returns a text such as "Lv.32/54", in which the word is smaller and paler than the numbers.</summary>
    public static string Level(int level, int maxLevel) => Level(level, $"{maxLevel}");
    public static string Level(int level, string maxLevel) =>
        $"<size=75%>{TextTags.Colored(Localize("Label_level") + ".", Look.Soft)}</size>{level}/{maxLevel}";

    /// <summary>Returns a text such as " (+24)" in green, to be added after a value. Without a gain it is empty.</summary>
    public static string Gain(int? gain) => gain is null ? "" : $" <size=80%>{TextTags.Colored($"(+{gain})", Look.Good)}</size>";

    public static string Voice(CharacterTableRecord kind) => $"CV : {Localize(kind.VoiceNameId)}";

    public static string Type(CharacterTableRecord kind) => ((CharaType)kind.Type).Description();
}
