/*
 * Tells allies from opponents by ranges of enum values, so their order matters.
 */
using Game.InGame.Battle;

namespace Game.Battle;

public static class TargetTypeExtension
{
    extension(TargetType type)
    {
        public bool IsForAllies => type is >= TargetType.MySelf and <= TargetType.MyAll;
        public bool IsForOpponents => type >= TargetType.OpSingle;
    }
}
