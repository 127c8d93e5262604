/*
 * Looks up city objects by passing each request on to the table that holds the answer, with no
 * state but those tables. GetInfo is the entry for callers that hold a category and an id: the
 * category picks the table, and a category without one gives null. Levels, collection and allowed
 * numbers are separate lookups that take a level besides the id.
 */
using Game.Master.Core;
using Msg;

namespace Game.Master;

/// <summary>Finds the data of buildings, decorations and obstacles in the tables.</summary>
public sealed class CityMaster(CoreTables tables)
{
    /// <summary>In cells.</summary>
    public const int MapWidth = 100, MapHeight = 100;

    public BuildingInfo? GetBuildingInfo(int masterId) => tables.BuildingType.GetBuildingInfo(masterId);
    public BuildingInfo? GetDecorationInfo(int masterId) => tables.DecorationType.GetDecorationInfo(masterId);
    public BuildingInfo? GetObstacleInfo(int masterId) => tables.ObstacleType.GetObstacleInfo(masterId);

    /// <summary>The same for an object of any category.</summary>
    public BuildingInfo? GetInfo(BuildingCategoryType category, int masterId) => category switch
    {
        BuildingCategoryType.Building => GetBuildingInfo(masterId),
        BuildingCategoryType.Decoration => GetDecorationInfo(masterId),
        BuildingCategoryType.Obstacle => GetObstacleInfo(masterId),
        _ => null,
    };

    public BuildingUpgradeRecord? GetUpgradeInfo(int masterId, int level) => tables.BuildingUpgrade.GetUpgradeInfo(masterId, level);
    public BuildingResourceRecord? GetCollectionInfo(int masterId, int level) => tables.BuildingResource.GetCollectionInfo(masterId, level);
    /// <summary>
    /// Takes baseLevel where the two lookups above take level, so the arguments are not
    /// interchangeable.
    /// </summary>
    public int GetMaxNum(int masterId, int baseLevel) => tables.BuildingMaxSetting.GetMaxNum(masterId, baseLevel);
}
