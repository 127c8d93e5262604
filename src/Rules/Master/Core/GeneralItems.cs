using Msg;

namespace Game.Master.Core;

/// How a drink gives stamina back. Only the last kind also does so above the limit.
public enum RecoverItemEffectType { Quest = 1, Quest_Full, Quest_No_Over, QUest_Over }

/// The waits that an item shortens.
public enum SpeedUpItemEffectType { Anything = 1, BuildingAction, Research, Crafting }

public partial class GeneralRecord
{
    public bool IsRecover(RecoverItemEffectType effect) => Type == (int)GeneralItemType.RecoverStamina && EffectType == (int)effect;
    public bool IsSpeedUp(SpeedUpItemEffectType wait) =>
        Type == (int)GeneralItemType.SpeedUp && (SpeedUpItemEffectType)EffectType is var effect && (effect == SpeedUpItemEffectType.Anything || effect == wait);
}
