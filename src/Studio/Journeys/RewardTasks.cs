/*
 * Turns what the state shows as ready into requests. Collect and ReadLetters test readiness
 * themselves and use Send, which throws on a refusal; Claim offers the ids of whole tables to Try,
 * which skips those whose check fails.
 */
namespace Game.Journeys;

/// <summary>Collects everything that is ready: harvests, mails and the rewards of missions.</summary>
static class RewardTasks
{
    public static void Collect(this JourneyPlayer me)
    {
        var city = me.State.CityComp;
        var ready = city.BuildingList.Select(city.GetResourceCollectionInfo).Where(store => store.CollectableNum > 0);
        // One request goes out per resource, however many buildings hold it. ToList finishes
        // reading the buildings before the first request changes the state.
        foreach (var resource in ready.Select(store => store.Type).Distinct().ToList()) me.Send(new CollectResourceCmd { Resource = resource });
    }

    public static void ReadLetters(this JourneyPlayer me)
    {
        var box = me.State.OpDataComp;
        int[] gifts = [.. box.MailListEx.Select(letter => letter.Id).Where(id => box.CheckTake(id) == Result.Ok)];
        if (gifts.Length > 0) me.Send(new TakeMailsCmd { Mails = { gifts } });
    }

    public static void Claim(this JourneyPlayer me)
    {
        var player = me.State;
        var tables = player.Tables.Core;
        // Comes before the claims below, so that the reward for the message can be taken in the
        // same call.
        if (player.IsRequired(SevenDaysMissionType.IsSentAglobalMessage)) me.Send(new SendChatMessageCmd { Message = "Hello" });
        foreach (var mission in tables.DailyMission.Records.Values) me.Try(new GetDailyMissionPointCmd { MissionType = (DailyMissionType)mission.Type });
        foreach (int id in tables.DailyMissionBouns.Records.Keys) me.Try(new GetDailyMissionBonusCmd { Id = id });
        foreach (int id in tables.GardenMission.Records.Keys) me.Try(new GetGardenMissionRewardCmd { MissionId = id });
        // Follows the rewards of the single missions, so that its check sees those just claimed.
        me.Try(new GetGardenMissionChapterRewardCmd { ChapterId = player.BaseComp.GardenMissionChapter });
        // When the seven-day missions have ended, their menu cannot be opened any more.
        if (player.MissionComp.CurrentSevenDaysMissionDay == 0) return;
        foreach (int id in tables.WeekMission.Records.Keys.Append(tables.WeekMission.Id)) me.Try(new GetSevenDaysMissionRewardCmd { MissionId = id });
    }
}
