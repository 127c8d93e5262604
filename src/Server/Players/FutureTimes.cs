using Game.Players;

namespace Game.Server;

/// <summary>
/// Corrects a player's times that lie ahead. Either this machine's date was ahead before, or it is behind now, and there is no way to find out which. So
/// a time is moved back to now or before only where this cannot cost the player anything. All others are limited to the latest time of the last days of
/// play (<see cref="DaysOfPlay"/>).
/// </summary>
static class FutureTimes
{
    /// <summary>Clocks are often adjusted by a few seconds, so corrections up to this length are not logged.</summary>
    public static readonly TimeSpan Tolerance = TimeSpan.FromMinutes(1);

    /// <returns>How far ahead of now the player was last here; zero if this is the latest date.</returns>
    public static TimeSpan Correct(Member me)
    {
        long now = me.State.CurrentServerTime, latest = me.LatestTime;
        LimitToNow(me.State, now, lastHere: me.Hidden.Days[^1].LastSeenTime);
        LimitToLatest(me.State, latest);
        LimitResetTimes(me.State);
        return TimeSpan.FromMilliseconds(latest - now);
    }

    /// <summary>
    /// Harvests, stamina, buildings, tasks and free draws: if they began too early, they are only ready sooner. So they keep the progress that they had when
    /// the player was last here.
    /// </summary>
    static void LimitToNow(PlayerState player, long now, long lastHere)
    {
        player.BaseComp.QuestStaminaUpdateTime = Limit(player.BaseComp.QuestStaminaUpdateTime);
        foreach (var building in player.CityComp.BuildingList)
            (building.ActionStartTime, building.LastCollectTime) = (Limit(building.ActionStartTime), Limit(building.LastCollectTime));
        foreach (var task in player.CityComp.BuildingTaskList) task.StartTime = Limit(task.StartTime);
        foreach (var banner in player.GachaComp.GachaList)
            (banner.LastPlayTime, banner.LastPlayFreeGachaTime) = (Limit(banner.LastPlayTime), Limit(banner.LastPlayFreeGachaTime));

        // 0 means that it has never begun.
        long Limit(long beginning) =>
            beginning <= 0 || lastHere <= now ? Math.Min(beginning, now) : Math.Max(1, now - Math.Max(0, lastHere - beginning));
    }

    /// <summary>The first week, letters and boosts: if they began too early, they would end too early.</summary>
    static void LimitToLatest(PlayerState player, long latest)
    {
        var me = player.BaseComp;
        me.RegisterTime = Math.Min(me.RegisterTime, latest);
        me.StartOnTime = Math.Min(me.StartOnTime, latest);
        me.LastPvpTime = Math.Min(me.LastPvpTime, latest);
        foreach (var bought in player.ItemComp.ShopPurchaseRecordList) bought.LastPurchaseTime = Math.Min(bought.LastPurchaseTime, latest);
        foreach (var line in player.PvpComp.PvpLogList) line.LogTime = Math.Min(line.LogTime, latest);
        foreach (var letter in player.OpDataComp.MailListEx)
        {
            (letter.SendTime, letter.TakenTime) = (Math.Min(letter.SendTime, latest), Math.Min(letter.TakenTime, latest));
            letter.ExpiredTime = Math.Min(letter.ExpiredTime, Letters.GetExpiry(player, latest));
        }
        foreach (var boost in player.BoostItemEffectList)
            boost.EndTime = Math.Min(boost.EndTime, ItemRequests.GetBoostEnd(player.Tables.Core.General[boost.SourceItemId], latest));
    }

    /// <summary>
    /// Limits the reset times to those of a player who begins now. If that changes the daily one, it is due at once, which leads to the present day.
    /// </summary>
    static void LimitResetTimes(PlayerState player)
    {
        var beginner = new PlayerState(player.Tables, player.Clock);
        beginner.Reset();
        var (me, nearest) = (player.BaseComp, beginner.BaseComp);
        me.NextEightHourlyResetTime = Math.Min(me.NextEightHourlyResetTime, nearest.NextEightHourlyResetTime);
        if (me.NextDailyResetTime > nearest.NextDailyResetTime) me.NextDailyResetTime = 0;
        me.NextWeeklyResetTime = Math.Min(me.NextWeeklyResetTime, nearest.NextWeeklyResetTime);
        me.NextMonthlyResetTime = Math.Min(me.NextMonthlyResetTime, nearest.NextMonthlyResetTime);
    }
}
