using Msg;

namespace Game.Master.Core;

/// <summary>How an item restores stamina. Only the last kind still works above the maximum.</summary>
public enum RecoverItemEffectType { Quest = 1, Quest_Full, Quest_No_Over, QUest_Over }

/// <summary>The resource in a pack.</summary>
public enum ResourceItemEffectType { Rice = 1, Iron, Mana, PlayerExp }

/// <summary>The waits that an item shortens.</summary>
public enum SpeedUpItemEffectType { Anything = 1, BuildingAction, Research, Crafting }

public partial class GeneralRecord
{
    public bool IsRecover(RecoverItemEffectType effect) => Type == (int)GeneralItemType.RecoverStamina && EffectType == (int)effect;
    public bool IsSpeedUp(SpeedUpItemEffectType wait) =>
        Type == (int)GeneralItemType.SpeedUp && (EffectType == (int)SpeedUpItemEffectType.Anything || EffectType == (int)wait);

    /// <summary>How long a boost lasts, or how much waiting the item saves; null for all other items.</summary>
    public Phrase? Length => (GeneralItemType)Type switch
    {
        GeneralItemType.Boost => DescribeBoost(hours: EffectParam1),
        GeneralItemType.SpeedUp => DescribeSaving(TimeSpan.FromSeconds(EffectParam1)),
        _ => null,
    };

    static Phrase DescribeBoost(int hours) => new(hours switch { 24 => Words.OneDay, 72 => Words.ThreeDays, _ => Words.Boost });

    static Phrase DescribeSaving(TimeSpan saved)
    {
        if (saved.TotalDays >= 1) return new(Words.ShortDays, (float)saved.TotalDays);
        return saved.TotalHours >= 1 ? new(Words.ShortHours, (float)saved.TotalHours) : new(Words.ShortMinutes, (float)saved.TotalMinutes);
    }
}
