/*
 * Checks requests about the work in a city building: adding or cancelling pieces, taking finished
 * ones, and skipping the wait. The building determines the type of task, and the player's CityComp
 * supplies the task's state, recipe and costs. In SetBuildingTaskCmd the sign of AddingNum chooses
 * the action: positive adds pieces, negative cancels them.
 */
using Game.Master.Core;
using Game.Players;

namespace Msg;

public partial class SetBuildingTaskCmd : ICheckedCmd
{
    public EnumResult<Result> Check(PlayerState player)
    {
        var city = player.CityComp;
        if (city.GetBuilding(BuildingId) is not { } building) return Result.BuildingNotExist;
        var type = CityComponent.GetTaskType(building);
        var task = city.GetTaskState(BuildingId);
        bool isResearch = type == BuildingTaskType.AcademyResearch;
        // Research is done one at a time and cannot be cancelled here, since -1 fails this test as
        // well.
        if (type == BuildingTaskType.Unknown || AddingNum == 0 || (isResearch && AddingNum != 1)) return Result.InvalidRequest;
        if (city.GetRecipe(type, TargetId) is not { } recipe) return Result.MasterDataError;
        // A cancellation must name what the building is making now, so that a request based on an
        // outdated view does not cancel something else.
        if (AddingNum < 0 && task.TargetId != TargetId) return Result.InvalidRequest;
        // Some pieces may be finished while the request is on its way. These stay, and only the rest is cancelled.
        if (AddingNum < 0) return task.MakingNum > 0 ? Result.Ok : Result.YouHaveToTakeFinishedTaskFirst;

        // From here on AddingNum is positive. Cancellations have already returned, so they remain
        // possible while the building is being upgraded.
        if (city.GetBuildingActionState(building) == EventState.Running) return Result.BuildingIsInUpgrading;
        if (!city.IsUnlocked(building, TargetId)) return isResearch ? Result.YouCantResearchThisItemNow : Result.InvalidRequest;
        if (task.TotalNum > 0 && isResearch) return Result.ResearchTaskIsStillRunning;
        // A building works on one kind of thing at a time: more of the same may join the task,
        // anything else has to wait until the task is empty.
        if (task.TotalNum > 0 && task.TargetId != TargetId) return Result.YouHaveToTakeFinishedTaskFirst;
        return city.CheckCosts(recipe, AddingNum, UsingQuickSkip);
    }

    public static int GetMaterialNum(PlayerState player, int materialId) => player.GetNum(ObjType.Material, materialId);

    public static int GetResourceNum(PlayerState player, ResourceType type) => player.BaseComp.GetResource(type);

    /// <summary>Whether the player has enough for the whole batch, if each piece takes the given number.</summary>
    public bool CheckMaterial(PlayerState player, int materialId, int num) => GetMaterialNum(player, materialId) >= (long)num * AddingNum;

    /// <inheritdoc cref="CheckMaterial"/>
    public bool CheckResource(PlayerState player, ResourceType type, int num) => GetResourceNum(player, type) >= (long)num * AddingNum;
}

public partial class TakeBuildingTaskResultCmd : ICheckedCmd
{
    public EnumResult<Result> Check(PlayerState player)
    {
        if (player.CityComp.GetBuilding(BuildingId) == null) return Result.BuildingNotExist;
        // One finished piece is enough, even if others are still being made.
        return player.CityComp.GetTaskState(BuildingId).DoneNum > 0 ? Result.Ok : Result.ThereIsNoAnyFinishedTaskToTake;
    }
}

public partial class SkipBuildingTaskWaitCmd : ICheckedCmd
{
    public EnumResult<Result> Check(PlayerState player)
    {
        var city = player.CityComp;
        if (city.GetBuilding(BuildingId) == null) return Result.BuildingNotExist;
        var task = city.GetBuildingTask(BuildingId);
        // A task whose end time is no longer running has nothing left to skip, just like a
        // building without a task.
        if (task == null || player.GetEventState(city.GetTaskEndTime(task)) != EventState.Running) return Result.ThereIsNothingNeedToSkip;
        // Speed-up items are specific to the kind of work, so research and crafting are told apart
        // before the skip is checked.
        var wait = task.TaskType == BuildingTaskType.AcademyResearch ? SpeedUpItemEffectType.Research : SpeedUpItemEffectType.Crafting;
        return city.CheckSkip(SkipType, wait, TargetId, TargetNum, city.GetTaskSkipCost(BuildingId));
    }
}
