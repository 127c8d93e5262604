using System.ComponentModel;
using Game.Master;

namespace Game.Character;

/// <summary>The three ways in which a hero grows. The descriptions are text ids.</summary>
public enum CharaStrengthMode
{
    [Description(Words.LevelUp)] LevelUp,
    [Description(Words.RankUp)] RankUp,
    [Description(Words.StarUp)] RarityUp,
    [Description("")] None,
}
