using Game.Master.Core;
using Game.Utility;
using Msg;
using BuildingType = Msg.BuildingType;

namespace Game.Players;

/// <summary>What can be collected from a field, mine or well, and its current production and storage.</summary>
public readonly record struct ResourceCollectionInfo(ResourceType Type, int CollectableNum, int ProductionPerHour, int StorageSize);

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

        long num = 0;
        var rate = GetRate(info, type, boost: null);
        // A boost counts from the last collection to its own end, whenever it began.
        if (player.BoostItemEffectList[(long)type] is { } boost && boost.EndTime > since)
        {
            var boosted = GetRate(info, type, boost);
            long boostedUntil = Math.Min(boost.EndTime, now);
            num = Math.Min(boosted.Storage, boosted.GetNum(boostedUntil - since));
            since = boostedUntil;
            if (since == now) rate = boosted;
        }
        if (num < rate.Storage) num = Math.Min(rate.Storage, num + rate.GetNum(now - since));
        return new(type, (int)num, (int)rate.Production, (int)rate.Storage);
    }

    /// <summary>Sets the time of a building's last collection in such a way that the given number can be collected now.</summary>
    public void SetCollectableNum(BuildingData building, int num)
    {
        long now = player.CurrentServerTime;
        var type = GetProduct(building.MasterId);
        var info = Core.BuildingResource.GetCollectionInfo(building.MasterId, building.Level)!;
        var rate = GetRate(info, type, boost: null);
        building.LastCollectTime = now - rate.GetTime(num);
        if (player.BoostItemEffectList[(long)type] is not { } boost) return;

        long boostedUntil = Math.Min(boost.EndTime, now);
        bool exceedsStore = num > rate.Storage;
        if (!exceedsStore && building.LastCollectTime >= boostedUntil) return;
        // Everything above the normal capacity was produced before the boost ended, since nothing is added to a full store.
        long madeSince = exceedsStore ? 0 : rate.GetNum(now - boostedUntil);
        building.LastCollectTime = boostedUntil - GetRate(info, type, boost).GetTime(num - madeSince);
    }

    Rate GetRate(BuildingResourceRecord info, ResourceType type, BoostItemEffect? boost)
    {
        int faster = player.GetResearchBuffValue(BuffType.RiceProductionUp + (type - ResourceType.Rice)) + (boost?.BoostValue1 ?? 0);
        int larger = player.GetResearchBuffValue(BuffType.RiceStorageUp + (type - ResourceType.Rice)) + (boost?.BoostValue2 ?? 0);
        return new(PlayerState.CalcValueWithBuff(info.ProductionPerHourTotal, faster, true), PlayerState.CalcValueWithBuff(info.StorageTotal, larger, true));
    }

    /// <summary>What a building makes per hour and holds.</summary>
    readonly record struct Rate(long Production, long Storage)
    {
        public long GetNum(long time) => time * Production / DateTimeEx.OneHourMilliseconds;

        /// <summary>The milliseconds after which the given number has been made.</summary>
        public long GetTime(long num) => Production <= 0 ? 0 : (num * DateTimeEx.OneHourMilliseconds + Production - 1) / Production;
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
