using Game.Master.Core;
using Msg;

namespace Game.Players;

/// <summary>The garden city: buildings, decorations and obstacles, and what the buildings work on.</summary>
public sealed partial class CityComponent(PlayerState player)
{
    public const int BaseId = 1;

    public Records<BuildingData> BuildingList { get; } = player.Hold(s => s.BuildingList, c => c.ResultSet.Buildings,
        building => building.Id, building => building.MasterId <= 0, building => SetSize(building, player));
    public Records<BuildingTaskData> BuildingTaskList { get; } = player.Hold(s => s.BuildingTaskList, c => c.ResultSet.BuildingTasks,
        task => task.Id, task => task.TargetNum <= 0);

    CoreTables Core => player.Tables.Core;

    /// <summary>Takes the size from the tables. The size in a received or saved record is ignored.</summary>
    static void SetSize(BuildingData building, PlayerState player)
    {
        if (player.Tables.City.GetInfo(building.Category, building.MasterId) is { } kind) (building.Width, building.Height) = (kind.Width, kind.Height);
    }

    public BuildingData? GetBuilding(int id) => BuildingList[id];
    public BuildingTaskData? GetBuildingTask(int id) => BuildingTaskList[id];
    public int GetBuildingNumByMasterId(int masterId) => BuildingList.Count(b => b.Category == BuildingCategoryType.Building && b.MasterId == masterId);

    public int GetDecorationCount(int masterId) => CountDecorations(masterId, b => b.Level > 0);
    /// <summary>Decorations that were put away, to be placed again without a price.</summary>
    public int GetDecorationStockCount(int masterId) => CountDecorations(masterId, b => b.Level <= 0);
    public bool IsLimitDecoration(int masterId) => GetDecorationCount(masterId) >= (Core.DecorationType.GetDecorationInfo(masterId)?.MaxNum ?? 0);
    int CountDecorations(int masterId, Func<BuildingData, bool> which) =>
        BuildingList.Count(b => b.Category == BuildingCategoryType.Decoration && b.MasterId == masterId && which(b));

    /// <summary>The level in effect: during an upgrade, the record already contains the next level.</summary>
    public int GetCurrentBuildingLevel(BuildingData? building) => building is not { Category: BuildingCategoryType.Building } ? 0
        : GetBuildingActionState(building) == EventState.Running ? building.Level - 1 : building.Level;

    /// <summary>The level that the building has reached. An upgrade counts only when its end has been reported, even if its time is up.</summary>
    public static int GetReportedLevel(BuildingData building) => building.ActionStartTime > 0 ? building.Level - 1 : building.Level;

    public int GetCurrentBaseLevel() => GetCurrentBuildingLevel(GetBuilding(BaseId));

    /// <summary>How many buildings are being built or upgraded and obstacles removed.</summary>
    public int GetUpgradingBuildingNum() => BuildingList.Count(b => GetBuildingActionState(b) == EventState.Running);

    /// <summary>The building or obstacle that the builders are working on, if there is one.</summary>
    public BuildingData? GetRunningAction() => BuildingList.FirstOrDefault(b => GetBuildingActionState(b) == EventState.Running);

    public EventState GetBuildingActionState(BuildingData building) => player.GetEventState(GetActionEndTime(building));
    public long GetActionEndTime(BuildingData building) =>
        building.ActionStartTime > 0 ? building.ActionStartTime + GetBuildingActionDuration(building) : 0;

    public long GetBuildingActionDuration(BuildingData building) => GetDuration(building.Category switch
    {
        BuildingCategoryType.Building => Core.BuildingUpgrade.GetUpgradeInfo(building.MasterId, building.Level)?.Time ?? 0,
        BuildingCategoryType.Obstacle => Core.ObstacleType.GetObstacleInfo(building.MasterId)?.RemoveTime ?? 0,
        _ => 0,
    }, BuffType.UpgradeBuildingSpeedUp);

    /// <summary>
    /// The first building or obstacle whose upgrade or removal has finished. The client reports it, and the server completes it. Decorations have no
    /// such actions.
    /// </summary>
    public BuildingData? GetEndedAction() =>
        BuildingList.FirstOrDefault(b => b.Category != BuildingCategoryType.Decoration && GetBuildingActionState(b) == EventState.End);

    /// <summary>
    /// Checks that a building's upgrade or an obstacle's removal is in the expected state. Returns Ok, or the code for the actual state.
    /// </summary>
    public Result CheckAction(int buildingId, EventState expected)
    {
        if (GetBuilding(buildingId) is not { } building) return Result.BuildingNotExist;
        var state = GetBuildingActionState(building);
        if (state == expected) return Result.Ok;
        bool isObstacle = building.Category == BuildingCategoryType.Obstacle;
        if (state == EventState.Running) return isObstacle ? Result.ObstacleIsInRemoving : Result.BuildingIsInUpgrading;
        return isObstacle ? Result.ObstacleIsNotInRemoving : Result.BuildingIsNotInUpgrading;
    }

    /// <summary>
    /// Whether an object can be placed here: inside the wall, and on free cells. An object that is being moved does not block itself.
    /// </summary>
    public bool IsFree(long x, long y, int width, int height, BuildingData? moved = null)
    {
        if (!IsInside(player.BaseComp.WallLevel, x, y, width, height)) return false;
        var place = new BuildingData { X = (int)x, Y = (int)y, Width = width, Height = height };
        return !BuildingList.Any(other => other.Id != moved?.Id && Stands(other) && CityRequestUtility.IsBuildingIntersect(place, other));

        static bool Stands(BuildingData other) => other.Category != BuildingCategoryType.Decoration || other.Level > 0;
    }

    /// <summary>Whether the wall of the given level encloses a place.</summary>
    public bool IsInside(int wallLevel, long x, long y, int width, int height)
    {
        if (Core.WallSetting.Find(wallLevel) is not { } wall) return false;
        // An object that begins in the left or lower half is too small to reach beyond the wall on the opposite side.
        long farX = x >= 1 ? x + width : -x, farY = y >= 1 ? y + height : -y;
        return farX <= wall.SizeX / 2 && farY <= wall.SizeY / 2;
    }
}
