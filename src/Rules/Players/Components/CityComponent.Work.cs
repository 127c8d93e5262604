using Msg;

namespace Game.Players;

/// <summary>Something that the builders or a building are working on.</summary>
/// <param name="Category">Whether it is about a building or an obstacle.</param>
/// <param name="Task">Unknown for the builders, who build, upgrade or clear away.</param>
/// <param name="Target">The new level, the kind of the obstacle, the recipe or the research.</param>
public sealed record GardenWork(BuildingCategoryType Category, int BuildingId, BuildingTaskType Task, int Target)
{
    public static GardenWork Of(BuildingTaskData task) => new(BuildingCategoryType.Building, task.Id, task.TaskType, task.TargetId);

    public static GardenWork Of(BuildingData thing) =>
        new(thing.Category, thing.Id, BuildingTaskType.Unknown, thing.Category == BuildingCategoryType.Building ? thing.Level : thing.MasterId);
}

partial class CityComponent
{
    /// <summary>Whether something is finished that has not been reported to the server yet.</summary>
    public bool HasUnreportedEnd => GetEndedAction() is not null || GetFinishedResearch() is not null;

    /// <summary>All work in the garden, including finished pieces that wait in a forge or a workshop.</summary>
    public IEnumerable<GardenWork> GetWork() =>
        BuildingList.Where(thing => thing.ActionStartTime > 0).Select(GardenWork.Of).Concat(BuildingTaskList.Select(GardenWork.Of));

    /// <summary>Whether some earlier work has been finished, and not stopped.</summary>
    public bool IsFinished(GardenWork work) => work.Task switch
    {
        BuildingTaskType.Unknown when work.Category == BuildingCategoryType.Obstacle => GetBuilding(work.BuildingId) is null,
        BuildingTaskType.Unknown => GetBuilding(work.BuildingId) is { ActionStartTime: 0 } building && building.Level >= work.Target,
        BuildingTaskType.AcademyResearch => player.IsDoneResearch(work.Target),
        _ => GetTaskState(work.BuildingId) is { MakingNum: 0, DoneNum: > 0 },
    };
}
