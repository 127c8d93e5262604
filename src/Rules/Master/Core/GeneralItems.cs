using Msg;

namespace Game.Master.Core;

/// <summary>How a drink gives stamina back. Only the last kind also does so above the limit.</summary>
public enum RecoverItemEffectType { Quest = 1, Quest_Full, Quest_No_Over, QUest_Over }

/// <summary>The waits that an item shortens.</summary>
public enum SpeedUpItemEffectType { Anything = 1, BuildingAction, Research, Crafting }

public partial class GeneralRecord
{
    public bool IsRecover(RecoverItemEffectType effect) => Type == (int)GeneralItemType.RecoverStamina && EffectType == (int)effect;
    public bool IsSpeedUp(SpeedUpItemEffectType wait) =>
        Type == (int)GeneralItemType.SpeedUp && (SpeedUpItemEffectType)EffectType is var effect && (effect == SpeedUpItemEffectType.Anything || effect == wait);

    /// <summary>How long a boost lasts, or how much waiting the item saves; null for all other items.</summary>
    public Phrase? Length => ((GeneralItemType)Type, EffectParam1) switch
    {
        (GeneralItemType.Boost, var hours) => new(hours switch { 24 => "BOOSTER_LENGTH_1", 72 => "BOOSTER_LENGTH_2", _ => "BOOSTER_LENGTH_3" }),
        (GeneralItemType.SpeedUp, >= 86400 and var seconds) => new("Inventory_text_40", seconds / 86400f),
        (GeneralItemType.SpeedUp, >= 3600 and var seconds) => new("Inventory_text_39", seconds / 3600f),
        (GeneralItemType.SpeedUp, var seconds) => new("Inventory_text_38", seconds / 60f),
        _ => null,
    };
}
