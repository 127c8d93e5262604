/*
 * Checks the format of log lines, and that a LogThread takes posts without waiting for a slow or
 * failing writer.
 */
using Tavix.Engine;
using Tavix.Utility;

namespace Framework.Tests;

public class LogTests
{
    [Fact]
    public void A_log_line_contains_time_level_and_thread()
    {
        var lines = new List<string>();
        var log = new AppLog(line => lines.Add(ConsoleOutput.Format(line, new(2030, 4, 1, 15, 4, 5), 7)));
        log.Debug("connected");
        log.Warn("late");
        log.Error("saving", "the disk is full");
        Assert.Equal(["[30/04/01 15:04:05][Debug][7] connected", "[30/04/01 15:04:05][Warning][7] late",
            "[30/04/01 15:04:05][Error][7] saving: the disk is full"], lines);
    }

    [Fact]
    public void A_paused_or_closed_terminal_holds_nothing_up()
    {
        using var goesOn = new ManualResetEventSlim();
        var (thread, written) = (new LogThread(), new List<int>());
        // Holds the log thread until the event is set, so the empty list below shows that Post
        // returned before its work was done.
        thread.Post(goesOn.Wait);
        // The failure must not end the thread: the hundred lines after it are still expected, in
        // order.
        thread.Post(() => throw new IOException("The terminal is gone."));
        for (int i = 0; i < 100; i++)
        {
            // A copy for each round; the lambdas would otherwise share the loop variable and add
            // its later values.
            int line = i;
            thread.Post(() => written.Add(line));
        }
        Assert.Empty(written);
        goesOn.Set();
        // Waits for the posted work, after which the list can be compared.
        thread.Flush();
        Assert.Equal(Enumerable.Range(0, 100), written);
    }
}
