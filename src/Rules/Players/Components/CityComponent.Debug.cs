/*
 * Turns a building's action times and a task's calculated state into one-line texts, with
 * milliseconds cut to whole seconds.
 */
using Game.Utility;
using Msg;

namespace Game.Players;

/// <summary>Describes a building's current work for the log.</summary>
partial class CityComponent
{
    public string GetDebugBuildingInfo(BuildingData building)
    {
        string which = $"buildingId={building.Id}, type={building.MasterId}";
        if (building.ActionStartTime <= 0) return $"{which}, noAction.";
        long start = building.ActionStartTime, end = GetActionEndTime(building);
        // Work whose end has passed shows 0 left, not a negative number; 1999 ms left shows 1.
        return $"{which}, startTime={DateTimeEx.ToDateTimeString(start, utcFormat: false)}, endTime={DateTimeEx.ToDateTimeString(end, utcFormat: false)}, "
            + $"duration={(end - start) / 1000}, left={Math.Max(0, end - player.CurrentServerTime) / 1000} seconds.";
    }

    public string GetDebugBuildingTaskInfo(BuildingTaskData task)
    {
        // A task without pieces or a known recipe gives the default state, so every number below
        // is 0.
        var state = GetBuildingTaskState(task);
        return $"taskId={task.Id}, type={state.TaskType}, total={state.TotalNum}, done={state.DoneNum}, making={state.MakingNum}, "
            + $"next={state.LeftMSForNextItemFinished / 1000} seconds.";
    }
}
