namespace Game.Journeys;

/// <summary>Records the day on which each milestone of the game was reached.</summary>
public sealed class Diary
{
    const int Week = 7;

    readonly OrderedDictionary<string, int?> days = [];
    int takenMissions, lastProgress;

    /// <summary>The days by milestone; null for one that has not been reached.</summary>
    public IReadOnlyDictionary<string, int?> Days => days;
    public bool IsComplete => days.Count > 0 && days.Values.All(day => day != null);
    /// <summary>Whether a week has passed without a milestone or a finished mission of the garden.</summary>
    public bool IsStuck { get; private set; }

    internal void Note(int day, PlayerState player)
    {
        foreach (var (name, isReached) in GetMilestones(player)) days[name] = days.GetValueOrDefault(name) ?? (isReached ? day : null);
        int taken = player.Tables.Core.GardenMission.Records.Values.Count(mission => mission.GetState(player) == MissionState.Taken);
        if (taken > takenMissions || days.ContainsValue(day)) lastProgress = day;
        takenMissions = taken;
        IsStuck = day - lastProgress >= Week;
    }

    static IEnumerable<(string Name, bool IsReached)> GetMilestones(PlayerState player)
    {
        var tables = player.Tables.Core;
        yield return ("seven days", player.MissionComp.IsSevenDaysMissionLastRewardTaken);
        foreach (var chapter in tables.GardenChapter.Records.Values) yield return ($"chapter {chapter.Id}", chapter.GetState(player) == MissionState.Taken);
        foreach (var area in tables.NormalArea.Records.Values) yield return ($"area {area.Id}", area.IsClear(player));
        for (int level = 2; level <= tables.BuildingMaxSetting.MaxBaseLevel; level++)
            yield return ($"castle {level}", player.CityComp.GetCurrentBaseLevel() >= level);
    }
}
