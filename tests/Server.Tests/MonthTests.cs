using Msg;

namespace Game.Server.Tests;

public class MonthTests
{
    /// <summary>Whatever is asked, Play compares the whole state of both sides afterwards.</summary>
    [Fact]
    public async Task Player_and_server_hold_the_same_state_through_a_month_of_play()
    {
        await using var play = await Play.Start();
        var luck = new Random(1);
        int resets = 0, dungeons = 0;
        for (int day = 0; day < 31; day++)
        {
            long daily = play.State.Base.NextDailyResetTime;
            play.Time.Advance(TimeSpan.FromHours(20 + luck.Next(8)));
            if (luck.Next(3) == 0) play.StartClient();
            foreach (var resource in new[] { ResourceType.Rice, ResourceType.Iron, ResourceType.Mana }) Assert.Equal(Result.Ok, play.Ask(new CollectResourceCmd { Resource = resource }).Rcode);
            if (play.State.Base.NextDailyResetTime != daily) resets++;

            var me = play.State;
            if (me.City.GetEndedAction() is { } ended) Assert.Equal(Result.Ok, play.Ask(new OnBuildingActionEndCmd { BuildingId = ended.Id }).Rcode);
            foreach (var building in me.City.BuildingList.Where(b => b.Category == BuildingCategoryType.Building).ToList())
            {
                var upgrade = new UpgradeBuildingCmd { BuildingId = building.Id };
                Assert.Equal(upgrade.Check(me).ResultCode, play.Ask(upgrade).Rcode);
            }
            play.WinQuest(me.Tables.Quest.GetLastQuest(me).Id);
            if (play.WinQuest(1101, QuestType.DailyDungeon)) dungeons++;
            play.Duel(win: day % 4 != 0);
            if (day == 10) Assert.Equal(Result.Ok, play.Ask(new ChangeNameCmd { Name = "Rosie" }).Rcode);
            if (day == 20) Assert.Equal(Result.GemsNotEnough, play.Ask(new ExtendDeckCmd { Num = 5 }).Rcode);
        }
        Assert.InRange(resets, 25, 31);
        Assert.Equal(dungeons, play.State.Profile.DailyDungeonPlayCount);
        Assert.True(play.State.Base.S1QuestId > 201 && play.State.City.GetCurrentBaseLevel() > 2);
    }
}
