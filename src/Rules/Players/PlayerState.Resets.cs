using Game.Utility;
using Msg;

namespace Game.Players;

/// <summary>The periodic resets, named after their intervals.</summary>
[Flags]
public enum PeriodicResets { None = 0, EightHourly = 1, Daily = 2, Weekly = 4, Monthly = 8 }

/// <summary>
/// The client notices that a reset time has passed, resets its own state and reports it. The server then resets everything that is due by its own
/// clock, as it also does at every log-in. So a day begins on both sides between the same two requests.
/// </summary>
public sealed partial class PlayerState
{
    /// <summary>Returns the resets that are due, and sets their next times.</summary>
    PeriodicResets TakeDueResets()
    {
        long now = CurrentServerTime;
        if (now == 0) return PeriodicResets.None;
        var due = PeriodicResets.None;
        var at = SystemConst;
        if (now >= BaseComp.NextEightHourlyResetTime)
        {
            due |= PeriodicResets.EightHourly;
            BaseComp.NextEightHourlyResetTime = DateTimeEx.GetNextEightHourlyResetTime(now, at.ResetTime);
        }
        if (now >= BaseComp.NextDailyResetTime)
        {
            due |= PeriodicResets.Daily;
            BaseComp.NextDailyResetTime = DateTimeEx.GetNextDailyResetTime(now, at.ResetTime);
        }
        if (now >= BaseComp.NextWeeklyResetTime)
        {
            due |= PeriodicResets.Weekly;
            BaseComp.NextWeeklyResetTime = DateTimeEx.GetNextWeeklyResetTime(now, at.ResetDayOfWeek, at.ResetTime);
        }
        if (now >= BaseComp.NextMonthlyResetTime)
        {
            due |= PeriodicResets.Monthly;
            BaseComp.NextMonthlyResetTime = DateTimeEx.GetNextMonthlyResetTime(now, at.ResetMonth, at.ResetTime);
        }
        return due;
    }

    /// <summary>Performs all resets that are due, and returns them. Both client and server call this.</summary>
    public PeriodicResets Reset()
    {
        var due = TakeDueResets();
        if (due.HasFlag(PeriodicResets.EightHourly)) GachaComp.ResetFreeGacha();
        if (due.HasFlag(PeriodicResets.Daily))
        {
            BaseComp.PvpPlayCount = 0;
            MissionComp.DailyMissionList.End(_ => true);
        }
        ItemComp.ShopPurchaseRecordList.End(bought =>
            Tables.Shop.ResourcesShop.Find(bought.Id) is { } goods && (due & GetReset((TimeResetMode)goods.ResetMode)) != 0);
        return due;
    }

    static PeriodicResets GetReset(TimeResetMode mode) => mode switch
    {
        TimeResetMode.EveryDay => PeriodicResets.Daily,
        TimeResetMode.EveryWeek => PeriodicResets.Weekly,
        TimeResetMode.EveryMonth => PeriodicResets.Monthly,
        _ => PeriodicResets.None,
    };

    TimeResetData GetResetTimes() => new()
    {
        NextEightHourlyResetTime = BaseComp.NextEightHourlyResetTime,
        NextDailyResetTime = BaseComp.NextDailyResetTime,
        NextWeeklyResetTime = BaseComp.NextWeeklyResetTime,
        NextMonthlyResetTime = BaseComp.NextMonthlyResetTime,
    };

    /// <summary>
    /// Sets the next reset times that the server has sent. If one has already passed here, the server's clock is behind, and the reset is due again. If
    /// the server's clock is ahead, it may have performed resets that were not due here yet, so they are performed now.
    /// </summary>
    void SetResetTimes(TimeResetData next)
    {
        long lastReset = next.NextEightHourlyResetTime - DateTimeEx.EightHourMilliseconds; // every reset coincides with an eight-hourly one
        if (CurrentServerTime < lastReset)
        {
            Clock.Set(lastReset);
            Reset();
        }
        if (next.NextEightHourlyResetTime > 0) BaseComp.NextEightHourlyResetTime = next.NextEightHourlyResetTime;
        if (next.NextDailyResetTime > 0) BaseComp.NextDailyResetTime = next.NextDailyResetTime;
        if (next.NextWeeklyResetTime > 0) BaseComp.NextWeeklyResetTime = next.NextWeeklyResetTime;
        if (next.NextMonthlyResetTime > 0) BaseComp.NextMonthlyResetTime = next.NextMonthlyResetTime;
    }
}
