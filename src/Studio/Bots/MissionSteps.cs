namespace Game.Bots;

/// <summary>Players who are far with their missions, prepared on the server.</summary>
public static class MissionSteps
{
    /// <summary>He is in this chapter and has taken the rewards of all its missions.</summary>
    public static void FinishChapter(this PlayerState player, int chapter)
    {
        player.BaseComp.GardenMissionChapter = chapter;
        foreach (var mission in player.Tables.Core.GardenMission.OfChapter(chapter))
            player.MissionComp.GardenMissionList.Put(new() { MissionId = mission.Id, IsGetReward = 1 });
    }

    /// <summary>He has taken the rewards of the first of the seven days.</summary>
    public static void FinishDays(this PlayerState player, int days)
    {
        foreach (var mission in player.Tables.Core.WeekMission.Records.Values.Where(mission => mission.Days <= days))
            player.MissionComp.SevenDaysMissionTakenRecordList.Add(mission.Id);
    }
}
