using Game.Players;

namespace Game.Server;

/// <summary>
/// Corrects a player's times after this machine's clock was ahead for a while. Anything that began at such a time would otherwise stand still until
/// that time comes again.
/// </summary>
static class FutureTimes
{
    /// <summary>Clocks are often adjusted by a few seconds, so corrections up to this length are not logged.</summary>
    public static readonly TimeSpan Tolerance = TimeSpan.FromMinutes(1);

    /// <summary>Moves beginnings in the future to now, and limits ends to the time at which they would come if the thing had begun now.</summary>
    /// <returns>How far ahead the latest beginning was; zero if none was.</returns>
    public static TimeSpan Correct(PlayerState player)
    {
        long now = player.CurrentServerTime, latest = now;
        var me = player.BaseComp;
        me.RegisterTime = Begin(me.RegisterTime);
        me.StartOnTime = Begin(me.StartOnTime);
        me.QuestStaminaUpdateTime = Begin(me.QuestStaminaUpdateTime);
        me.LastPvpTime = Begin(me.LastPvpTime);
        foreach (var building in player.CityComp.BuildingList)
            (building.ActionStartTime, building.LastCollectTime) = (Begin(building.ActionStartTime), Begin(building.LastCollectTime));
        foreach (var task in player.CityComp.BuildingTaskList) task.StartTime = Begin(task.StartTime);
        foreach (var banner in player.GachaComp.GachaList)
            (banner.LastPlayTime, banner.LastPlayFreeGachaTime) = (Begin(banner.LastPlayTime), Begin(banner.LastPlayFreeGachaTime));
        foreach (var bought in player.ItemComp.ShopPurchaseRecordList) bought.LastPurchaseTime = Begin(bought.LastPurchaseTime);
        foreach (var line in player.PvpComp.PvpLogList) line.LogTime = Begin(line.LogTime);
        foreach (var letter in player.OpDataComp.MailListEx)
        {
            (letter.SendTime, letter.TakenTime) = (Begin(letter.SendTime), Begin(letter.TakenTime));
            letter.ExpiredTime = Math.Min(letter.ExpiredTime, player.GetExpiryOfNewLetter());
        }
        foreach (var boost in player.BoostItemEffectList)
            boost.EndTime = Math.Min(boost.EndTime, ItemRequests.GetBoostEnd(player, player.Tables.Core.General[boost.SourceItemId]));
        LimitResetTimes(player);
        return TimeSpan.FromMilliseconds(latest - now);

        long Begin(long time)
        {
            latest = Math.Max(latest, time);
            return Math.Min(time, now);
        }
    }

    /// <summary>Limits the reset times to those of a player who begins now.</summary>
    static void LimitResetTimes(PlayerState player)
    {
        var beginner = new PlayerState(player.Tables, player.Clock);
        beginner.Reset();
        var (me, nearest) = (player.BaseComp, beginner.BaseComp);
        me.NextEightHourlyResetTime = Math.Min(me.NextEightHourlyResetTime, nearest.NextEightHourlyResetTime);
        me.NextDailyResetTime = Math.Min(me.NextDailyResetTime, nearest.NextDailyResetTime);
        me.NextWeeklyResetTime = Math.Min(me.NextWeeklyResetTime, nearest.NextWeeklyResetTime);
        me.NextMonthlyResetTime = Math.Min(me.NextMonthlyResetTime, nearest.NextMonthlyResetTime);
    }
}
