/*
 * Plays 33 rounds of mixed requests on one account to find any point where the player's state and
 * the server's part. Each round moves the clock by about a day, collects, builds, fights and adds
 * a few requests on set days. The test keeps its own counts of resets, dungeons and duels and
 * compares them with the state.
 */
using Msg;

namespace Game.Server.Tests;

public class MonthTests
{
    const int Map = 41;

    /// <summary>After each request, Play compares the whole state of both sides.</summary>
    [Fact]
    public async Task Player_and_server_hold_the_same_state_through_a_month_of_play()
    {
        await using var play = await Play.Start(dev: true);
        // The fixed seed gives the same course in each run, so a failure can be repeated.
        var random = new Random(1);
        int resets = 0, dungeons = 0, duelsToday = 0;
        for (int day = 0; day < 33; day++)
        {
            long daily = play.State.BaseComp.NextDailyResetTime;
            // A round lasts 20 to 27 hours, so the time of day drifts and some rounds pass no
            // reset. On average it is 23.5 hours, about 32 days in all, hence the range of 30 to
            // 33 resets at the end.
            play.Time.Advance(TimeSpan.FromHours(20 + random.Next(8)));
            if (random.Next(3) == 0) play.StartClient();
            foreach (var resource in new[] { ResourceType.Rice, ResourceType.Iron, ResourceType.Mana })
                Assert.Equal(Result.Ok, play.Send(new CollectResourceCmd { Resource = resource }).Rcode);
            if (play.State.BaseComp.NextDailyResetTime != daily) resets++;

            var me = play.State;
            if (me.CityComp.GetEndedAction() is { } ended) Assert.Equal(Result.Ok, play.Send(new OnBuildingActionEndCmd { BuildingId = ended.Id }).Rcode);
            // The list is copied because the upgrades sent in the loop may change it.
            foreach (var building in me.CityComp.BuildingList.Where(b => b.Category == BuildingCategoryType.Building).ToList())
            {
                var upgrade = new UpgradeBuildingCmd { BuildingId = building.Id };
                // A refusal is fine here; what matters is that the player's own check foretells
                // the server's result.
                Assert.Equal(upgrade.Check(me).ResultCode, play.Send(upgrade).Rcode);
            }
            play.WinQuest(me.Tables.Quest.GetLastQuest(me).Id);
            if (play.WinQuest(1101, QuestType.DailyDungeon)) dungeons++;
            play.Duel(win: day % 4 != 0);
            // An unchanged reset time means that the round is still on the same game day, so the
            // count goes on; otherwise this duel is the first of its day. Lost duels count too.
            duelsToday = me.BaseComp.NextDailyResetTime == daily ? duelsToday + 1 : 1;
            Assert.Equal(duelsToday, me.BaseComp.PvpPlayCount);
            if (day == 5) Assert.Equal(Result.Ok, play.Send(new SetIconCmd { CharaMasterId = me.CharaComp.CharaList.First().MasterId }).Rcode);
            if (day == 6) Assert.Equal(Result.Ok, play.Send(new SetDeckCmd { QuestDeckId = 2 }).Rcode);
            if (day == 7) Assert.Equal(Result.Ok, play.Send(new UpdateTutorialIdCmd { TutorialId = 3 }).Rcode);
            if (day == 8) Assert.Equal(Result.Ok, play.Send(new FinishTutorialCmd()).Rcode);
            // One map is used in each round from 9 to 32, which makes 24, so 30 are enough.
            if (day == 9) Assert.Equal(Result.Ok, play.Cheat(CheatCodeType.AddItem, (long)AddObjType.GeneralItem, Map, 30));
            if (day == 9) Assert.Equal(Result.Ok, play.Cheat(CheatCodeType.SetQuestAchievement, 2, 0b111));
            if (day >= 9) Assert.Equal(Result.Ok, play.Send(new QuickPassQuestBattleCmd { QuestId = 201, UsingItemId = Map, UsingItemNum = 1 }).Rcode);
            if (day % 7 == 0) ContinueAndRetire(play);
            if (day == 10) Assert.Equal(Result.Ok, play.Send(new ChangeNameCmd { Name = "Rosie" }).Rcode);
            if (day == 20) Assert.Equal(Result.GemsNotEnough, play.Send(new ExtendDeckCmd { Num = 5 }).Rcode);
        }
        Assert.InRange(resets, 30, 33);
        Assert.Equal(dungeons, play.State.Profile.DailyDungeonPlayCount);
        Assert.True(play.State.BaseComp.S1QuestId > 201 && play.State.CityComp.GetCurrentBaseLevel() > 2);
        Assert.Equal(new DateTimeOffset(2030, 6, 1, 4, 0, 0, TimeSpan.Zero).ToUnixTimeMilliseconds(), play.State.BaseComp.NextMonthlyResetTime);
    }

    /// <summary>
    /// Runs on rounds 0, 7, 14, 21 and 28. The battle must be started before it can be continued,
    /// and it ends without replay data.
    /// </summary>
    static void ContinueAndRetire(Play play)
    {
        Assert.Equal(Result.Ok, play.Send(new StartQuestBattleCmd { QuestId = 201, DeckId = 1 }).Rcode);
        Assert.Equal(Result.Ok, play.Send(new ContinueQuestBattleCmd { QuestId = 201 }).Rcode);
        Assert.Equal(Result.Ok, play.Send(new EndQuestBattleCmd { QuestId = 201 }).Rcode);
    }
}
