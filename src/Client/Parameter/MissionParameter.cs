namespace Game.Parameter;

public enum MissionTab { Garden, Daily }

/// <summary>The tab on which the mission menu opens next, and what the buttons for the menu show.</summary>
public sealed class MissionParameter
{
    [Flags]
    public enum MissionType { Daily = 2, Garden = 4, All = 255 }

    public MissionTab? Tab { get; set; }

    static IEnumerable<IMission> DailyMissions => Player.Tables.Core.DailyMission.Records.Values;

    /// <summary>The missions of the player's chapter or, once its reward is available, the chapter itself.</summary>
    static IEnumerable<IMission> GardenMissions => Player.Tables.Core.GardenChapter.Find(Player.BaseComp.GardenMissionChapter) switch
    {
        null => [],
        var chapter when chapter.GetState(Player) == MissionState.Complete => [chapter],
        var chapter => Player.Tables.Core.GardenMission.OfChapter(chapter.Id),
    };

    /// <summary>
    /// Returns the mission to recommend. An available reward comes before a running mission, and a daily mission before one of the garden.
    /// </summary>
    public static IMission? RecommendMission(MissionType type)
    {
        IMission?[] candidates =
            [type.HasFlag(MissionType.Daily) ? RecommendDailyMission() : null, type.HasFlag(MissionType.Garden) ? RecommendGardenMission() : null];
        return candidates.OfType<IMission>().ByState(Player).FirstOrDefault(mission => mission.GetState(Player) is MissionState.Complete or MissionState.Open);
    }

    public static IMission? RecommendDailyMission() => DailyMissions.ByState(Player).FirstOrDefault();
    public static IMission? RecommendGardenMission() => GardenMissions.ByState(Player).FirstOrDefault();

    /// <summary>Returns the number of available rewards.</summary>
    public static int Badge(MissionType type) =>
        (type.HasFlag(MissionType.Daily) ? DailyMissionBadge() : 0) + (type.HasFlag(MissionType.Garden) ? GardenMissionBadge() : 0);

    public static int DailyMissionBadge() => DailyMissions.CountComplete(Player);
    public static int GardenMissionBadge() => GardenMissions.CountComplete(Player);
}
