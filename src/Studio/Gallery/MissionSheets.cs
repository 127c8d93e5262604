/*
 * Describes the mission screens as sheets: garden chapters, daily missions, the week and the
 * log-in popup. The Prepare methods change the player's state on the server before the game
 * reaches the garden, and the second action then opens the menu. Sheets without their own
 * preparation show what a new player has.
 */
using Game.Mission;
using Game.Utility;
using static Game.Gallery.ScreenSheet;

namespace Game.Gallery;

sealed class MissionSheets : IScreenSheets
{
    /// <summary>
    /// The banner sheet opens nothing. Its Top names a node of the garden, which is checked in
    /// place of the scene.
    /// </summary>
    public IEnumerable<ScreenSheet> Sheets =>
    [
        Of("missions-garden", PrepareSecondChapter, game => game.OpenMenu<MissionUI>()),
        Of("missions-garden-chapter", player => player.FinishChapter(5), game => game.OpenMenu<MissionUI>()),
        Of("missions-garden-all-done", player => player.BaseComp.GardenMissionChapter = 7, game => game.OpenMenu<MissionUI>()),
        Of("missions-daily", PrepareDay, game => OpenDaily(game)),
        Of("missions-daily-chest", PrepareDay, game => OpenDaily(game, "Chest3")),
        OfNewPlayer("missions-daily-chest-closed", game => OpenDaily(game, "Chest5")),
        Of("missions-week", PrepareFourthDay, game => game.OpenMenu<WeekMissionUI>()),
        OfNewPlayer("missions-login", game => game.OpenMenu<MissionLoginPopup>()),
        Of("missions-banner", player => player.FinishChapter(2), _ => { }) with { Top = "Mission" },
    ];

    static void OpenDaily(PlayedGame game, params string[] buttons)
    {
        game.OpenMenu<MissionUI>();
        // Tab2 comes before the chest buttons, because they belong to the daily list.
        game.TapAndWait(["Tab2", .. buttons]);
    }

    static void PrepareSecondChapter(PlayerState player)
    {
        player.BaseComp.GardenMissionChapter = 2;
        player.BaseComp.S1QuestId = 205;
        foreach (var hero in player.CharaComp.CharaList.Take(2)) hero.Level = 5;
        player.MissionComp.GardenMissionList.Put(new() { MissionId = 207, IsGetReward = 1 });
    }

    /// <summary>
    /// Gives the player sixty points, with two chests opened. Starts the day first, since the log-in would otherwise reset the points.
    /// </summary>
    static void PrepareDay(PlayerState player)
    {
        player.Reset();
        var day = player.MissionComp;
        // The points come from the first five records of the table, so a change to its order or
        // its points also changes the total.
        foreach (var mission in player.Tables.Core.DailyMission.Records.Values.Take(5)) day.UpdateDailyMissionRecordPoint((DailyMissionType)mission.Type);
        // Chests 1 and 2 count as opened, which leaves Chest3 for the sheet that taps it.
        day.UpdateDailyMissionRecordBonus(1);
        day.UpdateDailyMissionRecordBonus(2);
        day.CountDailyMission(DailyMissionType.PlayGachaTimes, 1);
        day.CountDailyMission(DailyMissionType.LevelUpCharaTimes, 1);
    }

    static void PrepareFourthDay(PlayerState player)
    {
        // Moves the start back by 82 hours. Three full days have then passed and the fourth has
        // begun, with ten hours of distance from the exact boundary.
        player.BaseComp.StartOnTime -= 3 * DateTimeEx.OneDayMilliseconds + 10 * DateTimeEx.OneHourMilliseconds;
        player.FinishDays(2);
        player.MissionComp.SevenDaysMissionTakenRecordList.Add(45);
        (player.Profile.SendGlobalMessageCount, player.Profile.CraftedEquipmentNum, player.Profile.PvpPlayCount) = (1, 2, 3);
    }
}
