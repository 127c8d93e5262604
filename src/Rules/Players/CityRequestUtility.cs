using Game.Master.Core;
using Game.Utility;
using Msg;
using BuildingType = Msg.BuildingType;

namespace Game.Players;

/// <summary>Small rules about the objects of the city.</summary>
public static class CityRequestUtility
{
    /// <summary>Objects that only touch along an edge do not intersect.</summary>
    public static bool IsBuildingIntersect(BuildingData? left, BuildingData? right) => left != null && right != null
        && right.X < left.X + left.Width && right.Y < left.Y + left.Height && left.X < right.X + right.Width && left.Y < right.Y + right.Height;

    /// <summary>Every city has these from its first day.</summary>
    public static bool IsNotCreatableBuilding(int masterId) => (BuildingType)masterId is BuildingType.Base or BuildingType.Notice or BuildingType.Arena;

    /// <summary>What a building has made since its last collection, without the bonuses of research and boosts.</summary>
    public static int CalcResourceCollectableNum(BuildingData? building, BuildingResourceRecord? collectionInfo, long now)
    {
        if (building == null || collectionInfo == null) return 0;
        return (int)Math.Min(collectionInfo.StorageSize, collectionInfo.ProductionPerHour * (now - building.LastCollectTime) / DateTimeEx.OneHourMilliseconds);
    }

    /// <summary>The milliseconds in which a building makes the given number, without the bonuses of research and boosts.</summary>
    public static long CalcCollectionDiffTime(BuildingResourceRecord? collectionInfo, int num) =>
        collectionInfo is { ProductionPerHour: not 0 } ? num * DateTimeEx.OneHourMilliseconds / collectionInfo.ProductionPerHour : 0;
}
