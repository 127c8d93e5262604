namespace Game.Bots;

/// <summary>Prepares players on the server who have completed many missions.</summary>
public static class MissionSteps
{
    /// <summary>Moves the player to this chapter, with the rewards of all its missions collected.</summary>
    public static void FinishChapter(this PlayerState player, int chapter)
    {
        player.BaseComp.GardenMissionChapter = chapter;
        foreach (var mission in player.Tables.Core.GardenMission.OfChapter(chapter))
            player.MissionComp.GardenMissionList.Put(new() { MissionId = mission.Id, IsGetReward = 1 });
    }

    /// <summary>Collects the rewards of the first days of the seven-day missions.</summary>
    public static void FinishDays(this PlayerState player, int days)
    {
        foreach (var mission in player.Tables.Core.WeekMission.Records.Values.Where(mission => mission.Days <= days))
            player.MissionComp.SevenDaysMissionTakenRecordList.Add(mission.Id);
    }
}
