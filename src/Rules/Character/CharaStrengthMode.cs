using System.ComponentModel;

namespace Game.Character;

/// <summary>The three ways in which a hero grows. The descriptions are text ids.</summary>
public enum CharaStrengthMode
{
    [Description("CharacterScreen_text_16")] LevelUp,
    [Description("CharacterScreen_text_17")] RankUp,
    [Description("CharacterScreen_text_18")] RarityUp,
    [Description("")] None,
}
