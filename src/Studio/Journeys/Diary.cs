namespace Game.Journeys;

/// <summary>On which day each milestone of the game fell.</summary>
public sealed class Diary
{
    const int Week = 7;

    readonly OrderedDictionary<string, int?> days = [];

    /// <summary>Null for one that is still ahead.</summary>
    public IReadOnlyDictionary<string, int?> Days => days;
    public bool IsComplete => days.Count > 0 && days.Values.All(day => day != null);
    /// <summary>Whether a week has passed without a milestone.</summary>
    public bool IsStuck { get; private set; }

    internal void Note(int day, PlayerState player)
    {
        foreach (var (name, isReached) in GetMilestones(player)) days[name] = days.GetValueOrDefault(name) ?? (isReached ? day : null);
        IsStuck = day - (days.Values.Max() ?? 0) >= Week;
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
