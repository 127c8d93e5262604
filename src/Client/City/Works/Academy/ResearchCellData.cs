namespace Game.City;

/// <summary>A group of researches with its levels. All that it tells of the player's progress is as it is now.</summary>
public sealed class ResearchCellData(int buildingId, int groupId, int[] prevIds, BuildingAcademySettingRecord[] levels)
{
    public int BuildingId => buildingId;
    public int GroupId => groupId;
    public IReadOnlyList<BuildingAcademySettingRecord> LevelList => levels;

    /// <summary>The groups that must have been begun before it.</summary>
    public int[] PrevIdList { get; } = [.. prevIds.Where(id => id > 0).Distinct()];

    public int ClearCount => levels.Count(level => IsFinished(level.Id));
    /// <summary>Its first level is finished, which is all that later groups ask for.</summary>
    public bool IsDone => IsFinished(levels[0].Id);
    public bool IsComplete => IsFinished(levels[^1].Id);
    public bool ArePrevDone => PrevIdList.All(id => IsFinished(Player.Tables.Core.BuildingAcademySetting.GetIdFromGroupId(id)));

    /// <summary>The level to do next, or the last one when all are done.</summary>
    public BuildingAcademySettingRecord Research => levels[Math.Min(ClearCount, levels.Length - 1)];

    /// <summary>An upgrade of the academy opens it at its start, though nothing can be researched before its end.</summary>
    public bool IsLocked => !IsComplete && CityUtil.GetLaboLevel(Player) < Research.Rank;
    /// <summary>Its next level asks for nothing but its price.</summary>
    public bool IsPossible => !IsComplete && !IsLocked && ArePrevDone;

    /// <summary>The academy's task, whichever research it is for.</summary>
    public BuildingTaskState Task => Player.CityComp.GetTaskState(buildingId);
    public bool IsRunning => Task is { MakingNum: > 0 } task && levels.Any(level => level.Id == task.TargetId);

    /// <summary>None for a recipe.</summary>
    public BuildingBaseSettingRecord? Bonus => Player.Tables.Core.BuildingBaseSetting.Find(Research.ReferId);
    public string[] Icon => AssetAddress.Icon(Player.Tables.Core.BuildingAcademyResearchGroup[groupId]);
    public string Name => Localize(Research.Name);
    public string Description => Localize(Research.Description, Bonus?.Percentage ?? 0);

    /// <summary>In the order of the table. A row whose group or bonus is missing there is left out.</summary>
    public static List<ResearchCellData> Of(int buildingId, ResearchCategory category)
    {
        var tables = Player.Tables.Core;
        return
        [
            .. from row in tables.BuildingAcademySetting.Records.Values
               where row.Category == (int)category && (category < ResearchCategory.Economic || tables.BuildingBaseSetting.Find(row.ReferId) != null)
               group row by tables.BuildingAcademyResearchGroup.Find(row.GroupId) into levels
               let kind = levels.Key
               where kind != null
               select new ResearchCellData(
                   buildingId, kind.GorupId, [kind.PrevResearch1, kind.PrevResearch2, kind.PrevResearch3], [.. levels.OrderBy(row => row.Level)]),
        ];
    }

    /// <summary>A research whose time is over counts already, in the moment before the server has recorded it.</summary>
    bool IsFinished(int researchId) => Player.IsDoneResearch(researchId)
        || (Player.CityComp.GetBuildingTask(buildingId)?.TargetId == researchId && Task.MakingNum == 0);
}
