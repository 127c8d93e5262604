using System.ComponentModel;
using Game.Master;

namespace Game.Character;

/// <summary>What a hero is good at. The descriptions are text ids.</summary>
public enum CharaType
{
    [Description("")] None,
    [Description(Words.Attacker)] Attacker,
    [Description(Words.Guardian)] Tank,
    [Description(Words.Healer)] Heal,
    [Description(Words.Supporter)] Support,
    [Description(Words.Trickster)] Interference,
}
