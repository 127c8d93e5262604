using System.ComponentModel;

namespace Game.Character;

/// <summary>What a hero is good at. The descriptions are text ids.</summary>
public enum CharaType
{
    [Description("")] None,
    [Description("CharacterScreen_text_51")] Attacker,
    [Description("CharacterScreen_text_52")] Tank,
    [Description("CharacterScreen_text_53")] Heal,
    [Description("CharacterScreen_text_54")] Support,
    [Description("CharacterScreen_text_55")] Interference,
}
