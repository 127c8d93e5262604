/*
 * Names the sort keys that CharaSorting and CharacterUtility turn into numbers, each with the text
 * id of its label.
 */
using System.ComponentModel;
using Game.Master;

namespace Game.Character;

// The keys by which lists of heroes and equipment are sorted. The descriptions are text ids.

public enum CharaSortingMode
{
    [Description(Words.Power)] Power,
    [Description(Words.Attack)] Atk,
    [Description(Words.Defence)] Def,
    [Description(Words.HitPoints)] Hp,
    /// <summary>
    /// CharaSorting has no case for this, so every known hero gets key 0 and the master id, its
    /// second criterion, decides.
    /// </summary>
    [Description(Words.Number)] Id,
    [Description(Words.Level)] Lv,
    [Description(Words.Stars)] Rarity,
    [Description(Words.Role)] Type,
    [Description(Words.Rank)] Grade,
    [Description(Words.Colour)] Attribute,
}

public enum EquipSortingMode
{
    [Description(Words.Attack)] Atk,
    [Description(Words.Defence)] Def,
    [Description(Words.HitPoints)] Hp,
    [Description(Words.Critical)] Cri,
    [Description(Words.Dodge)] Dgr,
    /// <summary>
    /// SortEquipList handles this itself, by master id.
    /// </summary>
    [Description(Words.Number)] Id,
    [Description(Words.Level)] Lv,
    [Description(Words.Stars)] Rarity,
    [Description(Words.Colour)] Attribute,
}
