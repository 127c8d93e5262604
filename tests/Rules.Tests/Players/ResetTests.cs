/*
 * Checks when the eight-hourly, daily, weekly and monthly resets fall due, what they clear and how
 * they reach the client and the stored rows. PlayerAt makes a player whose clock stands still at a
 * given moment. Reset then handles what is due, returns it as flags and sets the next moments.
 * Most tests call it once at the start, because all four are due for a new player, and then set
 * single moments back to cause just the reset they need.
 */
using System.Globalization;
using Game.Players;
using Game.Tests.Master;
using Microsoft.Extensions.Time.Testing;
using Msg;

namespace Game.Tests.Players;

public class ResetTests
{
    /// <summary>
    /// The added Z makes the moment UTC, so the results do not depend on the time zone of the
    /// machine.
    /// </summary>
    static long At(string moment) => DateTimeOffset.Parse(moment + "Z", CultureInfo.InvariantCulture).ToUnixTimeMilliseconds();

    /// <summary>
    /// The day begins at 04:00 and the week on Monday. The four goods differ only in their reset
    /// mode, so a test can tell by id which purchases a reset has cleared.
    /// </summary>
    static PlayerState PlayerAt(string moment, int resetDay = 31) => TestPlayer.New(
        SmallTables.Of($"system_const n_reset_time=400 n_reset_day_of_week=1 n_reset_month={resetDay}",
            "resources_shop\nn_id n_reset_mode\n1 1\n2 2\n3 3\n4 0"),
        new FakeTimeProvider(DateTimeOffset.FromUnixTimeMilliseconds(At(moment))));

    /// <summary>
    /// At exactly 04:00 the next daily reset is a day ahead, while at 03:59 it is a minute ahead.
    /// Reset day 31 becomes 28 in February and 30 in April.
    /// </summary>
    [Theory]
    [InlineData("2030-01-30 04:00", "2030-01-30 12:00", "2030-01-31 04:00", "2030-02-04 04:00", "2030-01-31 04:00")]
    [InlineData("2030-01-31 04:00", "2030-01-31 12:00", "2030-02-01 04:00", "2030-02-04 04:00", "2030-02-28 04:00")]
    [InlineData("2030-04-29 03:59", "2030-04-29 04:00", "2030-04-29 04:00", "2030-04-29 04:00", "2030-04-30 04:00")]
    public void Every_next_reset_is_ahead_and_a_short_month_has_its_own_on_its_last_day(
        string now, string eightHourly, string daily, string weekly, string monthly)
    {
        var player = PlayerAt(now);
        Assert.Equal(PeriodicResets.EightHourly | PeriodicResets.Daily | PeriodicResets.Weekly | PeriodicResets.Monthly, player.Reset());
        Assert.Equal((At(eightHourly), At(daily), At(weekly), At(monthly)),
            (player.BaseComp.NextEightHourlyResetTime, player.BaseComp.NextDailyResetTime,
                player.BaseComp.NextWeeklyResetTime, player.BaseComp.NextMonthlyResetTime));
        // All moments now lie ahead of the standing clock, so nothing is due a second time.
        Assert.Equal(PeriodicResets.None, player.Reset());
    }

    [Fact]
    public void Each_purchase_is_forgotten_with_its_own_reset()
    {
        var player = PlayerAt("2030-01-01 00:00");
        player.Reset();
        for (int goods = 1; goods <= 4; goods++) player.ItemComp.ShopPurchaseRecordList.Put(new() { Id = goods, CurNum = 1 });
        player.MissionComp.CountDailyMission(DailyMissionType.PvpTimes, 1);
        player.GachaComp.GachaList.Put(new() { MasterId = 1, LastPlayFreeGachaTime = 1 });

        // A moment equal to the present is already due.
        player.BaseComp.NextDailyResetTime = player.CurrentServerTime;
        player.Reset();
        Assert.Equal([2, 3, 4], player.ItemComp.ShopPurchaseRecordList.Select(bought => bought.Id));
        // The daily reset clears the count of missions but does not give back the free gacha.
        Assert.Equal((0, false), (player.MissionComp.GetDailyMissionNum(DailyMissionType.PvpTimes), player.GachaComp.IsCanPlayFreeGacha(0, 1)));

        // Zero lies before any present moment. The weekly reset is left alone, so goods 2 stay, as
        // do goods 4 with mode 0.
        player.BaseComp.NextEightHourlyResetTime = 0;
        player.BaseComp.NextMonthlyResetTime = 0;
        player.Reset();
        Assert.Equal([2, 4], player.ItemComp.ShopPurchaseRecordList.Select(bought => bought.Id));
        Assert.True(player.GachaComp.IsCanPlayFreeGacha(0, 1));
    }

    [Fact]
    public void The_reply_to_a_reset_names_the_purchases_that_still_count_and_nothing_that_has_ended()
    {
        var player = PlayerAt("2030-01-01 00:00");
        player.Reset();
        for (int goods = 1; goods <= 3; goods++) player.ItemComp.ShopPurchaseRecordList.Put(new() { Id = goods, CurNum = 1 });
        player.MissionComp.CountDailyMission(DailyMissionType.PvpTimes, 1);
        player.MissionComp.CountDailyMission(DailyMissionType.PlayGachaTimes, 1);
        // Takes away what has been recorded so far, so that the reply below holds only what the
        // reset and the new count change.
        player.TakeChanges();

        player.BaseComp.NextDailyResetTime = player.CurrentServerTime;
        player.Reset();
        player.MissionComp.CountDailyMission(DailyMissionType.PvpTimes, 1);
        var reply = new OnTimeResetTriggeredReply();
        var rows = player.TakeChanges(reply).Rows;
        Assert.Equal([2, 3], reply.ResultSet.ResourceShopPurchaseRecords.Select(bought => bought.Id));
        Assert.Equal((DailyMissionType.PvpTimes, 1), reply.ResultSet.DailyMissionRecords.Select(record => (record.MissionType, record.ArrivedNum)).Single());
        // Rows without data are to be deleted: goods 1 and the count of PlayGachaTimes. PvpTimes
        // was cleared too but counted again, so its row is written and not deleted.
        Assert.Equal([nameof(ResourceShopPurchaseRecord), nameof(DailyMissionRecord)], rows.Where(row => row.Data == null).Select(row => row.Kind));
    }

    [Fact]
    public void A_reply_without_a_moment_leaves_ours_and_a_reset_that_the_server_has_not_made_is_due_again()
    {
        var player = PlayerAt("2030-01-01 00:00");
        player.Reset();
        long daily = player.BaseComp.NextDailyResetTime;
        // The other moments are 0 in this reply, which Apply takes as not given.
        player.Apply(new OnTimeResetTriggeredReply { Data = new() { NextEightHourlyResetTime = player.CurrentServerTime } });
        Assert.Equal(daily, player.BaseComp.NextDailyResetTime);
        Assert.Equal(PeriodicResets.EightHourly, player.Reset());
    }
}
