using Game.Mission;
using GardenMissionRecord = Game.Master.Core.GardenMissionRecord;

namespace Client.Tests;

/// <summary>The way to the row of any mission.</summary>
static class MissionPlay
{
    /// <summary>Opens a garden mission's chapter and takes the missions before it, on the game's side only.</summary>
    public static void Unlock(this PlayedGame game, IMission mission)
    {
        if (mission is not GardenMissionRecord garden) return;
        var player = game.Player;
        player.BaseComp.GardenMissionChapter = garden.Chapter;
        foreach (var earlier in player.Tables.Core.GardenMission.OfChapter(garden.Chapter).TakeWhile(other => other != garden))
            player.MissionComp.GardenMissionList.Put(new() { MissionId = earlier.Id, IsGetReward = 1 });
    }

    /// <summary>Opens the mission's menu and tab, scrolls to its row and taps its Go.</summary>
    public static void PressGo(this PlayedGame game, IMission mission)
    {
        if (mission is WeekMissionRecord) game.OpenMenu<WeekMissionUI>();
        else game.OpenMenu<MissionUI>();
        var tables = game.Player.Tables.Core;
        (int Tab, IEnumerable<IMission> Rows) page = mission switch
        {
            WeekMissionRecord week => (week.Days, tables.WeekMission.OfDay(week.Days)),
            GardenMissionRecord garden => (1, tables.GardenMission.OfChapter(garden.Chapter)),
            _ => (2, tables.DailyMission.Records.Values),
        };
        game.TapAndWait($"Tabs/Tab{page.Tab}");
        int index = page.Rows.ByState(game.Player).ToList().IndexOf(mission);
        var list = game.Find("Missions/List").Get<ListView>()!;
        game.Run(() => list.JumpTo(index));
        game.Step(.2);
        game.Tap(list.Find(index)!.Node.FindChild("ButtonGo")!.CanvasPosition);
    }
}
