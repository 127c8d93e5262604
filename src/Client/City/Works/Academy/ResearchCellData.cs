namespace Game.City;

/// <summary>A group of researches with its levels. Everything about the player's progress is computed from the current state.</summary>
public sealed class ResearchCellData(int buildingId, int groupId, int[] prevIds, BuildingAcademySettingRecord[] levels)
{
    public int BuildingId => buildingId;
    public int GroupId => groupId;
    public IReadOnlyList<BuildingAcademySettingRecord> LevelList => levels;

    /// <summary>The groups whose first level must be finished before this one can begin.</summary>
    public int[] PrevIdList { get; } = [.. prevIds.Where(id => id > 0).Distinct()];

    public int ClearCount => levels.Count(level => IsFinished(level.Id));
    /// <summary>Whether its first level is finished, which is all that later groups require.</summary>
    public bool IsDone => IsFinished(levels[0].Id);
    public bool IsComplete => IsFinished(levels[^1].Id);
    public bool ArePrevDone => PrevIdList.All(id => IsFinished(Player.Tables.Core.BuildingAcademySetting.GetIdFromGroupId(id)));

    /// <summary>The next level to research, or the last one if all are finished.</summary>
    public BuildingAcademySettingRecord Research => levels[Math.Min(ClearCount, levels.Length - 1)];

    /// <summary>
    /// Whether the academy's level is too low. The start of an upgrade already unlocks the research, although it cannot begin before the upgrade
    /// ends.
    /// </summary>
    public bool IsLocked => !IsComplete && CityUtil.GetLaboLevel(Player) < Research.Rank;
    /// <summary>Whether the next level requires nothing but its price.</summary>
    public bool IsPossible => !IsComplete && !IsLocked && ArePrevDone;

    /// <summary>The academy's current task, which may be for another research.</summary>
    public BuildingTaskState Task => Player.CityComp.GetTaskState(buildingId);
    public bool IsRunning => Task is { MakingNum: > 0 } task && levels.Any(level => level.Id == task.TargetId);

    /// <summary>Null for a recipe.</summary>
    public BuildingBaseSettingRecord? Bonus => Player.Tables.Core.BuildingBaseSetting.Find(Research.ReferId);
    public string[] Icon => AssetAddress.Icon(Player.Tables.Core.BuildingAcademyResearchGroup[groupId]);
    public string Name => Localize(Research.Name);
    public string Description => Localize(Research.Description, Bonus?.Percentage ?? 0);

    /// <summary>Returns the groups in the order of the table. Rows whose group or bonus is missing are left out.</summary>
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

    /// <summary>Returns whether a research is finished. One whose time is over counts already, even if the server has not recorded it yet.</summary>
    bool IsFinished(int researchId) => Player.IsDoneResearch(researchId)
        || (Player.CityComp.GetBuildingTask(buildingId)?.TargetId == researchId && Task.MakingNum == 0);
}
