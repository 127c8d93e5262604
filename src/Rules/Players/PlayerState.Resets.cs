using Game.Utility;
using Msg;

namespace Game.Players;

/// <summary>What begins anew, named after how often it does so.</summary>
[Flags]
public enum PeriodicResets { None = 0, EightHourly = 1, Daily = 2, Weekly = 4, Monthly = 8 }

/// <summary>
/// The client notices that a moment has passed and reports it. The server resets whatever is due by its own clock, then and at every log-in,
/// and the reply tells what has changed: so a day begins on both sides between the same two requests.
/// </summary>
public sealed partial class PlayerState
{
    /// <summary>The resets whose moment has passed. Their next moments are set.</summary>
    public PeriodicResets TakeDueResets()
    {
        long now = Clock.Now;
        if (now == 0) return PeriodicResets.None;
        var due = PeriodicResets.None;
        var at = SystemConst;
        if (now >= Base.NextEightHourlyResetTime)
        {
            due |= PeriodicResets.EightHourly;
            Base.NextEightHourlyResetTime = DateTimeEx.GetNextEightHourlyResetTime(now, at.ResetTime);
        }
        if (now >= Base.NextDailyResetTime)
        {
            due |= PeriodicResets.Daily;
            Base.NextDailyResetTime = DateTimeEx.GetNextDailyResetTime(now, at.ResetTime);
        }
        if (now >= Base.NextWeeklyResetTime)
        {
            due |= PeriodicResets.Weekly;
            Base.NextWeeklyResetTime = DateTimeEx.GetNextWeeklyResetTime(now, at.ResetDayOfWeek, at.ResetTime);
        }
        if (now >= Base.NextMonthlyResetTime)
        {
            due |= PeriodicResets.Monthly;
            Base.NextMonthlyResetTime = DateTimeEx.GetNextMonthlyResetTime(now, at.ResetMonth, at.ResetTime);
        }
        return due;
    }

    /// <summary>Begins anew whatever is due. This is the server's work; the client hears of it in a change set.</summary>
    public void Reset()
    {
        var due = TakeDueResets();
        if (due.HasFlag(PeriodicResets.EightHourly))
            foreach (var banner in Gacha.GachaList) banner.LastPlayFreeGachaTime = 0;
        if (due.HasFlag(PeriodicResets.Daily))
        {
            Base.PvpPlayCount = 0;
            Mission.ForgetTheDay();
        }
        foreach (var bought in Item.ShopPurchaseRecordList)
            if (Tables.Shop.ResourcesShop.Find(bought.Id) is { } goods && (due & GetReset((TimeResetMode)goods.ResetMode)) != 0) bought.CurNum = 0;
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
        NextEightHourlyResetTime = Base.NextEightHourlyResetTime,
        NextDailyResetTime = Base.NextDailyResetTime,
        NextWeeklyResetTime = Base.NextWeeklyResetTime,
        NextMonthlyResetTime = Base.NextMonthlyResetTime,
    };

    /// <summary>A moment that is not ahead is no next one: ours stays.</summary>
    void SetResetTimes(TimeResetData next)
    {
        if (next.NextEightHourlyResetTime > Clock.Now) Base.NextEightHourlyResetTime = next.NextEightHourlyResetTime;
        if (next.NextDailyResetTime > Clock.Now) Base.NextDailyResetTime = next.NextDailyResetTime;
        if (next.NextWeeklyResetTime > Clock.Now) Base.NextWeeklyResetTime = next.NextWeeklyResetTime;
        if (next.NextMonthlyResetTime > Clock.Now) Base.NextMonthlyResetTime = next.NextMonthlyResetTime;
    }
}
