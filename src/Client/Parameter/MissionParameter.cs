namespace Game.Parameter;

public enum MissionTab { Garden, Daily }

/// <summary>The tab on which the mission menu opens next, and what the ways to it show.</summary>
public sealed class MissionParameter
{
    [Flags]
    public enum MissionType { Daily = 2, Garden = 4, All = 255 }

    public MissionTab? Tab { get; set; }

    static IEnumerable<IMission> DailyMissions => Player.Tables.Core.DailyMission.Records.Values;

    /// <summary>The missions of the player's chapter, or the chapter itself once its reward waits.</summary>
    static IEnumerable<IMission> GardenMissions => Player.Tables.Core.GardenChapter.Find(Player.BaseComp.GardenMissionChapter) switch
    {
        null => [],
        var chapter when chapter.GetStatus(Player) == MissionState.Complete => [chapter],
        var chapter => Player.Tables.Core.GardenMission.OfChapter(chapter.Id),
    };

    /// <summary>A reward that waits comes before a mission that runs, and the day's before the garden's.</summary>
    public static IMission? RecommendMission(MissionType type) =>
        Missions(type).ByState(Player).FirstOrDefault(mission => mission.GetStatus(Player) is MissionState.Complete or MissionState.Open);

    /// <summary>The number of rewards that wait.</summary>
    public static int Badge(MissionType type) => Missions(type).CountComplete(Player);

    static IEnumerable<IMission> Missions(MissionType type) =>
        [.. type.HasFlag(MissionType.Daily) ? DailyMissions : [], .. type.HasFlag(MissionType.Garden) ? GardenMissions : []];
}
