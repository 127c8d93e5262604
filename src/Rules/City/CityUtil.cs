using Game.Master;
using Game.Master.Core;
using Game.Players;
using Msg;
using BuildingType = Msg.BuildingType;

namespace Game.City;

/// <summary>Calculations for the city's screens: what may still be built, how roads join, how long work takes.</summary>
public static class CityUtil
{
    /// <summary>The building of a kind that has the highest level, or the lowest.</summary>
    public static BuildingData? GetBuildingDataFromFirstType(PlayerState player, BuildingType type, bool levelDescending)
    {
        var buildings = player.CityComp.BuildingList.Where(b => b.Category == BuildingCategoryType.Building && b.MasterId == (int)type);
        return levelDescending ? buildings.MaxBy(b => b.Level) : buildings.MinBy(b => b.Level);
    }

    /// <summary>The level shown on the base: during an upgrade, already the next one. 0 without a base.</summary>
    public static int GetSkyPortLevel(PlayerState player) => GetFirstLevel(player, BuildingType.Base);

    /// <summary>The same for the academy.</summary>
    public static int GetLaboLevel(PlayerState player) => GetFirstLevel(player, BuildingType.Academy);

    static int GetFirstLevel(PlayerState player, BuildingType type) =>
        player.CityComp.BuildingList.FirstOrDefault(b => b.Category == BuildingCategoryType.Building && b.MasterId == (int)type)?.Level ?? 0;

    /// <summary>How many more buildings the base allows. Kinds that the list of buildings does not show are not counted.</summary>
    public static int GetBuildingPossible(PlayerState player)
    {
        int level = player.CityComp.GetCurrentBaseLevel();
        return player.Tables.Core.BuildingType.Records.Values.Where(kind => kind.Priority >= 0)
            .Sum(kind => player.Tables.City.GetMaxNum(kind.Id, level) - player.CityComp.GetBuildingNumByMasterId(kind.Id));
    }

    public static int GetDecorationPossible(PlayerState player)
    {
        int level = player.CityComp.GetCurrentBaseLevel();
        return player.Tables.Core.DecorationType.Records.Values.Where(kind => kind.Priority >= 0 && kind.UnlockLevel <= level)
            .Sum(kind => kind.MaxNum - player.CityComp.GetDecorationCount(kind.Id));
    }

    /// <summary>Why no more buildings of a kind may be built now; null when one may.</summary>
    public static Phrase? CheckBuildingPossible(PlayerState player, BuildingTypeRecord kind)
    {
        var max = player.Tables.Core.BuildingMaxSetting;
        int num = player.CityComp.GetBuildingNumByMasterId(kind.Id), level = player.CityComp.GetCurrentBaseLevel();
        if (num >= max.GetMaxNum(kind.Id, max.MaxBaseLevel)) return new("BUD_PLACEMENT_UPPER_LIMIT");
        if (num < max.GetMaxNum(kind.Id, level)) return null;
        return num > 0 ? new("BUD_WARNING_INSUFF_ARSENAL", max.GetNextBaseLevel(kind.Id, num, level, max.MaxBaseLevel), kind.Name)
            : new("BUD_WARNING_INSUFF_UNLOCK", max.GetUnlockLevel(kind.Id, max.MaxBaseLevel));
    }

    /// <summary>The names of the buildings and decorations that a level of the base adds to the catalogue.</summary>
    public static IEnumerable<string> GetNewKinds(PlayerState player, int baseLevel)
    {
        var (core, max) = (player.Tables.Core, player.Tables.Core.BuildingMaxSetting);
        var buildings = core.BuildingType.Records.Values
            .Where(kind => kind.Priority >= 0 && max.GetMaxNum(kind.Id, baseLevel) > max.GetMaxNum(kind.Id, baseLevel - 1));
        var decorations = core.DecorationType.Records.Values.Where(kind => kind.Priority >= 0 && kind.UnlockLevel == baseLevel);
        return buildings.Select(kind => kind.Name).Concat(decorations.Select(kind => kind.Name));
    }

    /// <summary>Why no more decorations of a kind may be placed now; null when one may. The price is not checked.</summary>
    public static Phrase? CheckDecorationPossible(PlayerState player, DecorationTypeRecord kind) =>
        player.CityComp.IsLimitDecoration(kind.Id) ? new("BUD_PLACEMENT_UPPER_LIMIT")
        : player.CityComp.GetCurrentBaseLevel() < kind.UnlockLevel ? new("BUD_WARNING_INSUFF_UNLOCK", kind.UnlockLevel)
        : null;

    /// <summary>A decoration that was put away; 0 when there is none.</summary>
    public static int GetUnusedDecorationId(PlayerState player, int masterId) =>
        player.CityComp.BuildingList.FirstOrDefault(b => b.Category == BuildingCategoryType.Decoration && b.MasterId == masterId && b.Level <= 0)?.Id ?? 0;

    public static bool IsRoad(PlayerState player, BuildingData? thing) =>
        thing is { Category: BuildingCategoryType.Decoration } && player.Tables.Core.DecorationType.GetDecorationInfo(thing.MasterId) is { Road: > 0 };

    /// <summary>The neighbouring cells to which a road connects. It joins only roads of its own kind.</summary>
    public static CellAround GetAroundRoad(PlayerState player, int masterId, int x, int y)
    {
        var around = CellAround.None;
        foreach (var road in player.CityComp.BuildingList)
            if (road is { Category: BuildingCategoryType.Decoration, Level: > 0 } && road.MasterId == masterId)
                around |= (road.X - x, road.Y - y) switch
                {
                    (-1, 0) => CellAround.Left,
                    (-1, 1) => CellAround.UpperLeft,
                    (0, 1) => CellAround.Upper,
                    (1, 1) => CellAround.UpperRight,
                    (1, 0) => CellAround.Right,
                    (1, -1) => CellAround.LowerRight,
                    (0, -1) => CellAround.Lower,
                    (-1, -1) => CellAround.LowerLeft,
                    _ => CellAround.None,
                };
        return around;
    }

    /// <summary>The duration in whole seconds, bonuses included; -1 if the tables have no such work.</summary>
    public static int GetUpgradeTime(PlayerState player, int type, int level) =>
        player.Tables.City.GetUpgradeInfo(type, level) is { } upgrade ? GetTime(player, upgrade.Recipe) : -1;

    /// <inheritdoc cref="GetUpgradeTime"/>
    public static int GetRemoveTime(PlayerState player, int masterId) =>
        player.Tables.Core.ObstacleType.GetObstacleInfo(masterId) is { } obstacle
            ? GetTime(player, new(obstacle.RemoveTime, BuffType.UpgradeBuildingSpeedUp)) : -1;

    /// <summary>The whole seconds for one piece or research; 0 if the tables have none.</summary>
    public static int GetTaskTime(PlayerState player, BuildingTaskType type, int targetId) =>
        player.CityComp.GetRecipe(type, targetId) is { } recipe ? GetTime(player, recipe) : 0;

    static int GetTime(PlayerState player, Recipe recipe) => (int)Math.Ceiling(player.CityComp.GetDuration(recipe.Time, recipe.SpeedUp) / 1000d);

    /// <summary>How many times the player's materials suffice for a recipe; 1 for a recipe without materials.</summary>
    public static int GetCountMax(PlayerState player, Recipe recipe) => recipe.Costs.Where(cost => cost.Type == ObjType.Material)
        .Select(cost => player.GetNum(cost.Type, cost.Id) / cost.Num).DefaultIfEmpty(1).Min();

    /// <summary>A time as short as it can be written: 1d01h01m01s, 1m00s, 59s.</summary>
    public static string FormatTimeStr(int time)
    {
        if (time <= 0) return "";
        var span = TimeSpan.FromSeconds(time);
        if (span.Days > 0) return $"{span.Days}d{span.Hours:D2}h{span.Minutes:D2}m{span.Seconds:D2}s";
        if (span.Hours > 0) return $"{span.Hours}h{span.Minutes:D2}m{span.Seconds:D2}s";
        return span.Minutes > 0 ? $"{span.Minutes}m{span.Seconds:D2}s" : $"{span.Seconds}s";
    }

    // Text ids of the labels for a building's numbers.

    public static string GetStorageLabel(BuildingType type) => type switch
    {
        BuildingType.RiceField => Words.RiceFieldHolds,
        BuildingType.Mine => Words.MineHolds,
        BuildingType.Storage => Words.StorehouseHolds,
        BuildingType.CardExp => Words.ManaWellHolds,
        _ => Words.ArenaHolds,
    };

    public static string GetProductionLabel(BuildingType type) => type switch
    {
        BuildingType.RiceField => Words.RicePerHour,
        BuildingType.Mine => Words.IronPerHour,
        BuildingType.CardExp => Words.ManaPerHour,
        _ => Words.ArenaPerHour,
    };

    /// <summary>The text id of the label for an upgrade. The text has a placeholder for the level being reached.</summary>
    public static string GetUpgradeLabel(BuildingType type) => type switch
    {
        BuildingType.RiceField => Words.RiceFieldToLevel,
        BuildingType.Mine => Words.MineToLevel,
        BuildingType.Storage => Words.StorehouseToLevel,
        BuildingType.Forge => Words.ForgeToLevel,
        BuildingType.Factory => Words.WorkshopToLevel,
        BuildingType.Academy => Words.AcademyToLevel,
        BuildingType.CardExp => Words.ManaWellToLevel,
        _ => Words.UpgradeToLevel,
    };
}
