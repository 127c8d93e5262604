using System.ComponentModel;

namespace Game.Character;

// By what lists of heroes and equipment are sorted. The descriptions are text ids.

public enum CharaSortingMode
{
    [Description("CharacterScreen_text_03")] Power,
    [Description("CharacterScreen_text_04")] Atk,
    [Description("CharacterScreen_text_05")] Def,
    [Description("CharacterScreen_text_06")] Hp,
    [Description("CharacterScreen_text_07")] Id,
    [Description("CharacterScreen_text_08")] Lv,
    [Description("CharacterScreen_text_09")] Rarity,
    [Description("CharacterScreen_text_10")] Type,
    [Description("CharacterScreen_text_11")] Grade,
    [Description("CharacterScreen_text_12")] Attribute,
}

public enum EquipSortingMode
{
    [Description("CharacterScreen_text_04")] Atk,
    [Description("CharacterScreen_text_05")] Def,
    [Description("CharacterScreen_text_06")] Hp,
    [Description("DeckModificationScreen_text_12")] Cri,
    [Description("DeckModificationScreen_text_13")] Dgr,
    [Description("CharacterScreen_text_07")] Id,
    [Description("CharacterScreen_text_08")] Lv,
    [Description("CharacterScreen_text_09")] Rarity,
    [Description("CharacterScreen_text_12")] Attribute,
}
