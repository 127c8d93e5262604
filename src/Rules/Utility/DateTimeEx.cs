/*
 * Converts between the game's milliseconds and DateTime, and finds the reset before or after a
 * moment. The daily and weekly methods compute the last reset and add a period for the next; the
 * eight-hourly ones build on the daily reset, and the monthly ones share Monthly because months
 * differ in length. A reset at exactly the given moment counts as the last one, not the next. All
 * resets are computed in UTC; only the display uses local time.
 */
using System.Globalization;

namespace Game.Utility;

/// <summary>
/// The game's times: milliseconds since 1970 in UTC. Resets come every eight hours, day, week and month, at a time of day written as hhmm.
/// </summary>
public static class DateTimeEx
{
    public const long OneSecondMilliseconds = 1_000, OneMinuteMilliseconds = 60_000, OneHourMilliseconds = 3_600_000;
    public const long EightHourMilliseconds = 8 * OneHourMilliseconds, OneDayMilliseconds = 24 * OneHourMilliseconds;
    public const long OneWeekMilliseconds = 7 * OneDayMilliseconds;

    public static readonly DateTime UtcBaseTime = DateTime.UnixEpoch;

    public static DateTime LongToDateTime(long value, bool utcFormat)
    {
        var time = UtcBaseTime.AddMilliseconds(value);
        return utcFormat ? time : time.ToLocalTime();
    }

    /// <summary>
    /// ToUniversalTime takes a DateTime of unspecified kind for local time, so dates built for this
    /// method must carry the kind Utc.
    /// </summary>
    public static long DateTimeToLong(DateTime value) => (long)(value.ToUniversalTime() - UtcBaseTime).TotalMilliseconds;

    public static string ToDateTimeString(long value, bool utcFormat) =>
        LongToDateTime(value, utcFormat).ToString("yy/MM/dd HH:mm:ss", CultureInfo.InvariantCulture);

    /// <summary>Returns a time as the player's clock shows it.</summary>
    public static string FormatLocal(long value, string format) => LongToDateTime(value, utcFormat: false).ToString(format, CultureInfo.InvariantCulture);

    public static TimeSpan GetLeftTimeSpan(long targetTime, long nowTime) => TimeSpan.FromMilliseconds(Math.Max(0, targetTime - nowTime));
    /// <summary>
    /// Here targetTime is the start: the arguments are swapped, and a start in the future gives
    /// zero.
    /// </summary>
    public static TimeSpan GetElapsedTimeSpan(long targetTime, long nowTime) => GetLeftTimeSpan(nowTime, targetTime);

    // These return 0 for a time of day that does not exist.

    public static long GetLastDailyResetTime(long baseTime, int hhmm)
    {
        if (!IsTimeOfDay(hhmm)) return 0;
        long today = OnDay(LongToDateTime(baseTime, true).Date, hhmm);
        // With a reset at 0500, a moment at 03:00 belongs to the reset of the day before.
        return baseTime >= today ? today : today - OneDayMilliseconds;
    }

    public static long GetNextDailyResetTime(long baseTime, int hhmm) => GetLastDailyResetTime(baseTime, hhmm) + OneDayMilliseconds;

    public static long GetLastEightHourlyResetTime(long baseTime, int hhmm)
    {
        long daily = GetLastDailyResetTime(baseTime, hhmm);
        // Integer division drops the part of a period that has begun. With a daily reset at 04:00
        // and a moment at 21:30, 17.5 hours hold two whole periods, which gives 20:00.
        return daily <= 0 ? 0 : daily + (baseTime - daily) / EightHourMilliseconds * EightHourMilliseconds;
    }

    public static long GetNextEightHourlyResetTime(long baseTime, int hhmm)
    {
        long last = GetLastEightHourlyResetTime(baseTime, hhmm);
        return last <= 0 ? 0 : last + EightHourMilliseconds;
    }

    /// <summary>Days count from Sunday, 0, to Saturday, 6; Sunday is also 7.</summary>
    public static long GetLastWeeklyResetTime(long baseTime, int weekday, int hhmm)
    {
        if (!IsTimeOfDay(hhmm) || weekday is < 0 or > 7) return 0;
        var today = LongToDateTime(baseTime, true).Date;
        // Goes back to the latest such weekday, today included; adding 7 keeps the remainder from
        // being negative. On a Wednesday (3) with weekday 5, (3 - 5 + 7) % 7 = 5 days back is
        // Friday. With weekday 7 it is 3 days, to Sunday.
        long reset = OnDay(today.AddDays(-(((int)today.DayOfWeek - weekday + 7) % 7)), hhmm);
        // Only on the reset's own weekday can the time still lie ahead; then the last reset was a
        // week earlier.
        return baseTime >= reset ? reset : reset - OneWeekMilliseconds;
    }

    public static long GetNextWeeklyResetTime(long baseTime, int weekday, int hhmm) =>
        GetLastWeeklyResetTime(baseTime, weekday, hhmm) + OneWeekMilliseconds;

    /// <summary>A month without the day has its reset on its last day.</summary>
    public static long GetLastMonthlyResetTime(long baseTime, int day, int hhmm) => Monthly(baseTime, day, hhmm, -1, reset => reset <= baseTime);

    public static long GetNextMonthlyResetTime(long baseTime, int day, int hhmm) => Monthly(baseTime, day, hhmm, 1, reset => reset > baseTime);

    /// <summary>
    /// Tries the reset of the current month and, if it does not fit, takes that of the neighbouring
    /// month in the direction of step. One step is enough, as each month has one reset.
    /// </summary>
    static long Monthly(long baseTime, int day, int hhmm, int step, Func<long, bool> fits)
    {
        if (!IsTimeOfDay(hhmm) || day is < 1 or > 31) return 0;
        var now = LongToDateTime(baseTime, true);
        // Starts from the first of the month, so that AddMonths cannot shorten the day. The kind
        // must be Utc, or OnDay would shift the result by the local offset.
        var month = new DateTime(now.Year, now.Month, 1, 0, 0, 0, DateTimeKind.Utc);
        long thisMonth = InMonth(month);
        return fits(thisMonth) ? thisMonth : InMonth(month.AddMonths(step));

        // Limits the day for each month anew: day 31 gives 28 February in 2023, but 31 January one
        // step back.
        long InMonth(DateTime first) => OnDay(first.AddDays(Math.Min(day, DateTime.DaysInMonth(first.Year, first.Month)) - 1), hhmm);
    }

    static bool IsTimeOfDay(int hhmm) => hhmm is >= 0 and <= 2359;
    /// <summary>
    /// Splits hhmm by its decimal digits: 1830 becomes 18 hours and 30 minutes.
    /// </summary>
    static long OnDay(DateTime date, int hhmm) => DateTimeToLong(date.AddHours(hhmm / 100).AddMinutes(hhmm % 100));
}
