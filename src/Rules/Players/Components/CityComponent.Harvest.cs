using Game.Utility;
using Msg;

namespace Game.Players;

/// <summary>What can be collected from a field, mine or well, and its current production and storage.</summary>
public readonly record struct ResourceCollectionInfo(ResourceType Type, int CollectableNum, int ProductionPerHour, int StorageSize)
{
    /// <summary>The milliseconds after which the given number has been made.</summary>
    public long GetTimeToMake(int num) => ProductionPerHour <= 0 ? 0 : (num * DateTimeEx.OneHourMilliseconds + ProductionPerHour - 1) / ProductionPerHour;
}

public sealed partial class CityComponent
{
    public static ResourceType GetProduct(int masterId) => (BuildingType)masterId switch
    {
        BuildingType.RiceField => ResourceType.Rice,
        BuildingType.Mine => ResourceType.Iron,
        BuildingType.CardExp => ResourceType.Mana,
        _ => ResourceType.Unknown,
    };

    public ResourceCollectionInfo GetResourceCollectionInfo(BuildingData building)
    {
        long now = player.CurrentServerTime, since = building.LastCollectTime;
        var type = building.Category == BuildingCategoryType.Building ? GetProduct(building.MasterId) : ResourceType.Unknown;
        if (type == ResourceType.Unknown || since >= now || GetBuildingActionState(building) == EventState.Running
            || Core.BuildingResource.GetCollectionInfo(building.MasterId, building.Level) is not { } info) return default;

        int faster = player.GetResearchBuffValue(BuffType.RiceProductionUp + (type - ResourceType.Rice));
        int larger = player.GetResearchBuffValue(BuffType.RiceStorageUp + (type - ResourceType.Rice));
        long num = 0, production = 0, storage = 0;
        // A boost counts from the last collection to its own end, whenever it began.
        if (player.BoostItemEffectList[(long)type] is { } boost && boost.EndTime > since)
        {
            long boostedUntil = Math.Min(boost.EndTime, now);
            Produce(boostedUntil - since, boost.BoostValue1, boost.BoostValue2);
            since = boostedUntil;
        }
        if (since < now) Produce(now - since, 0, 0);
        return new(type, (int)num, (int)production, (int)storage);

        void Produce(long time, int boostedProduction, int boostedStorage)
        {
            production = PlayerState.CalcValueWithBuff(info.ProductionPerHourTotal, faster + boostedProduction, true);
            storage = PlayerState.CalcValueWithBuff(info.StorageTotal, larger + boostedStorage, true);
            if (num < storage) num = Math.Min(storage, num + time * production / DateTimeEx.OneHourMilliseconds);
        }
    }

    /// <summary>Whether collecting all the mana in the city would exceed what the player may hold.</summary>
    public bool CheckIsManaFullAfterCollection() => player.BaseComp.Mana + BuildingList
        .Select(GetResourceCollectionInfo).Where(ready => ready.Type == ResourceType.Mana)
        .Sum(ready => (long)ready.CollectableNum) > player.BaseComp.ManaMaxNum;

    /// <summary>How much mana the player may hold: more with every storehouse.</summary>
    public int GetManaCapacity() => Core.BuildingUpgrade.Attribute.BaseManaCapacity + BuildingList
        .Where(b => b is { Category: BuildingCategoryType.Building, MasterId: (int)BuildingType.Storage })
        .Sum(b => Core.BuildingResource.GetCollectionInfo(b.MasterId, GetCurrentBuildingLevel(b))?.StorageTotal ?? 0);
}
