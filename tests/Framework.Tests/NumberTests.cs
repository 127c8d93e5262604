/*
 * Checks how amounts are shortened and how seconds are written as a clock and in words.
 */
using Tavix.Engine;
using Tavix.Utility;

namespace Framework.Tests;

public class NumberTests
{
    /// <summary>
    /// Shortening starts at 100,000 and cuts instead of rounding: 123,999 gives 123K.
    /// </summary>
    [Theory]
    [InlineData(99_999, "99999")]
    [InlineData(100_000, "100K")]
    [InlineData(123_999, "123K")]
    public void Large_amounts_are_counted_in_thousands(int amount, string text) => Assert.Equal(text, CommonFunc.ConvertNumber(amount));

    /// <summary>
    /// The clock stops at zero and counts hours past 24. The words keep a minus sign and drop
    /// seconds from an hour upwards.
    /// </summary>
    [Theory]
    [InlineData(-5, "00:00:00", "-5Time_second")]
    [InlineData(0, "00:00:00", "0Time_second")]
    [InlineData(125, "00:02:05", "2Time_minute5Time_second")]
    [InlineData(180, "00:03:00", "3Time_minute")]
    [InlineData(7200, "02:00:00", "2Time_hour0Time_minute")]
    [InlineData(90_061, "25:01:01", "1Time_day1Time_hour1Time_minute")]
    public void Times_are_written_by_the_clock_and_in_words(int seconds, string clock, string words)
    {
        using var game = new HeadlessGame(new FontStack(), _ => { });
        // No texts are registered here, so the words appear as their text ids.
        Assert.Equal((clock, words), (CommonFunc.RemainTimeFormat(seconds), game.Run(() => DateTimeUtil.SecondToLocalizeTime(seconds))));
    }
}
