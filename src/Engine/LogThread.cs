using System.Collections.Concurrent;

namespace Tavix.Engine;

/// <summary>
/// Writes log lines on a thread of its own, so that the game never waits for a slow
/// disk or a paused terminal. When too many lines are waiting, further ones are lost.
/// </summary>
/// <remarks>It ends with the program.</remarks>
public sealed class LogThread
{
    const int MaxWaiting = 10_000;
    /// <summary>How long the end of the game waits for output that may be blocked for good.</summary>
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(1);

    readonly BlockingCollection<Action> waiting = new(MaxWaiting);

    public LogThread() => new Thread(Run) { IsBackground = true, Name = "Log" }.Start();

    public void Post(Action write) => waiting.TryAdd(write);

    void Run()
    {
        foreach (var write in waiting.GetConsumingEnumerable())
            try { write(); }
            catch (Exception) { } // the terminal was closed or the disk is full: a lost line is no reason to end the game
    }

    /// <summary>Waits until all lines posted so far are written.</summary>
    public void Flush()
    {
        var done = new ManualResetEventSlim();
        Post(done.Set);
        done.Wait(Patience);
    }
}
