/*
 * Checks how the last and next reset are found from a moment, a time of day written as hhmm and,
 * where needed, a weekday or a day of the month. The last reset may be the moment itself, while
 * the next one lies strictly after it. The cases are readable UTC times, which At turns into the
 * numbers that the methods take.
 */
using System.Globalization;
using Game.Utility;

namespace Game.Tests.Utility;

public class DateTimeExTests
{
    /// <summary>
    /// The two styles read the text as UTC and keep it so. Without them the machine's time zone
    /// would shift the cases.
    /// </summary>
    static long At(string time) =>
        DateTimeEx.DateTimeToLong(DateTime.Parse(time, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal));

    /// <summary>
    /// The reset is at 400, which means 04:00, so one millisecond before it the previous day's
    /// reset still counts.
    /// </summary>
    [Theory]
    [InlineData("2024-05-15 04:00", "05-15 04:00", "05-16 04:00")]
    [InlineData("2024-05-15 03:59:59.999", "05-14 04:00", "05-15 04:00")]
    public void A_daily_reset_belongs_to_the_day_that_it_begins(string now, string last, string next) =>
        Assert.Equal((At("2024-" + last), At("2024-" + next)),
            (DateTimeEx.GetLastDailyResetTime(At(now), 400), DateTimeEx.GetNextDailyResetTime(At(now), 400)));

    /// <summary>
    /// Eight-hour steps from 04:00 give resets at 04:00, 12:00 and 20:00. At 02:00 the last one is
    /// therefore 20:00 of the day before.
    /// </summary>
    [Theory]
    [InlineData("2024-05-15 13:00", "05-15 12:00", "05-15 20:00")]
    [InlineData("2024-05-15 12:00", "05-15 12:00", "05-15 20:00")]
    [InlineData("2024-05-15 02:00", "05-14 20:00", "05-15 04:00")]
    public void Three_resets_a_day_count_from_the_daily_one(string now, string last, string next) =>
        Assert.Equal((At("2024-" + last), At("2024-" + next)),
            (DateTimeEx.GetLastEightHourlyResetTime(At(now), 400), DateTimeEx.GetNextEightHourlyResetTime(At(now), 400)));

    /// <summary>
    /// Both 0 and 7 mean Sunday. At 03:00 the reset of that Wednesday has not come yet, so weekday
    /// 3 goes back a whole week, from the 15th to the 8th.
    /// </summary>
    [Theory] // a Wednesday
    [InlineData("2024-05-15 04:00", 3, "05-15 04:00")]
    [InlineData("2024-05-15 03:00", 3, "05-08 04:00")]
    [InlineData("2024-05-15 03:00", 4, "05-09 04:00")]
    [InlineData("2024-05-15 03:00", 0, "05-12 04:00")]
    [InlineData("2024-05-15 03:00", 7, "05-12 04:00")]
    public void A_weekly_reset_comes_on_its_day(string now, int weekday, string last) =>
        Assert.Equal((At("2024-" + last), At("2024-" + last) + DateTimeEx.OneWeekMilliseconds),
            (DateTimeEx.GetLastWeeklyResetTime(At(now), weekday, 400), DateTimeEx.GetNextWeeklyResetTime(At(now), weekday, 400)));

    /// <summary>
    /// A day that the month lacks becomes its last day: day 31 falls on 29 February in a leap year,
    /// yet returns to the 31st in March.
    /// </summary>
    [Theory]
    [InlineData("2024-03-01 00:00", 1, "2024-03-01", "2024-04-01")]
    [InlineData("2024-12-15 00:00", 10, "2024-12-10", "2025-01-10")]
    [InlineData("2024-03-15 00:00", 31, "2024-02-29", "2024-03-31")]
    [InlineData("2023-01-31 12:00", 31, "2023-01-31", "2023-02-28")]
    public void A_monthly_reset_comes_every_month_however_short(string now, int day, string last, string next) =>
        Assert.Equal((At(last), At(next)), (DateTimeEx.GetLastMonthlyResetTime(At(now), day, 0), DateTimeEx.GetNextMonthlyResetTime(At(now), day, 0)));

    /// <summary>
    /// An impossible time yields 0 and no exception, in the last as well as the next reset.
    /// </summary>
    [Theory]
    [InlineData(2400)]
    [InlineData(-1)]
    public void A_time_of_day_that_does_not_exist_has_no_reset(int hhmm)
    {
        long now = At("2024-05-15");
        Assert.Equal((0, 0, 0, 0), (DateTimeEx.GetLastDailyResetTime(now, hhmm), DateTimeEx.GetNextEightHourlyResetTime(now, hhmm),
            DateTimeEx.GetLastWeeklyResetTime(now, 1, hhmm), DateTimeEx.GetNextMonthlyResetTime(now, 1, hhmm)));
    }
}
