using System.Collections.Concurrent;

namespace Tavix.Engine;

/// <summary>
/// Writes log lines on a thread of its own, so that the game never waits for them: a paused terminal takes no line until it goes on, and a disk may
/// be slow. What comes while too many lines wait is lost.
/// </summary>
/// <remarks>It ends with the program.</remarks>
public sealed class LogThread
{
    const int MostWaiting = 10_000;
    /// <summary>How long the end of the game waits for a place that may never take another line.</summary>
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(1);

    readonly BlockingCollection<Action> waiting = new(MostWaiting);

    public LogThread() => new Thread(Run) { IsBackground = true, Name = "Log" }.Start();

    public void Post(Action write) => waiting.TryAdd(write);

    void Run()
    {
        foreach (var write in waiting.GetConsumingEnumerable())
            try { write(); }
            catch (Exception) { } // the terminal has been closed, or the disk is full: no line is worth ending the game for
    }

    /// <summary>Waits until all lines are written that were posted before.</summary>
    public void Flush()
    {
        var done = new ManualResetEventSlim();
        Post(done.Set);
        done.Wait(Patience);
    }
}
