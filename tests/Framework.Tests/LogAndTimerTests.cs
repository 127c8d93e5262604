/*
 * Checks the exact text of log lines and the moments at which an IntervalTimer is due. Time is
 * under control in both tests: the formatter gets a fixed date, and the timer reads a headless
 * game's clock.
 */
using Tavix.Engine;
using Tavix.Utility;

namespace Framework.Tests;

public class LogAndTimerTests
{
    [Fact]
    public void A_line_of_the_log_tells_its_time_level_and_thread()
    {
        var lines = new List<string>();
        var log = new AppLog(line => lines.Add(ConsoleOutput.Format(line, new(2030, 4, 1, 15, 4, 5), 7)));
        log.Debug("connected");
        log.Warn("late");
        log.Error("saving", "the disk is full");
        Assert.Equal(["[30/04/01 15:04:05][Debug][7] connected", "[30/04/01 15:04:05][Warning][7] late",
            "[30/04/01 15:04:05][Error][7] saving: the disk is full"], lines);
    }

    [Theory]
    [InlineData(true, "x.x.x..x")]
    [InlineData(false, "x......x")]
    public void A_timer_is_due_at_once_and_then_an_interval_after_it_last_was(bool autoReset, string expected)
    {
        using var game = new HeadlessGame(new FontStack(), _ => { });
        var timer = new IntervalTimer(game.Host.RealTime, TimeSpan.FromSeconds(1), autoReset);
        string due = "";
        for (int i = 0; i < expected.Length; i++)
        {
            // Steps are .6 s and the interval is 1 s, so an automatic timer is due at every second
            // check. The reset at check 5 moves the next due check from 6 to 7; without autoReset
            // it is what makes the timer due again.
            if (i == 5) timer.Reset();
            due += timer.IsTimeUp() ? 'x' : '.';
            game.Step(.6);
        }
        Assert.Equal(expected, due);
    }
}
