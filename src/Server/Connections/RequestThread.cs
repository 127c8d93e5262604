using System.Collections.Concurrent;

namespace Game.Server;

/// <summary>The single thread for all work on players and the disk. The work is queued here, and so needs no locks.</summary>
sealed class RequestThread : IDisposable
{
    readonly BlockingCollection<Task> waiting = [];
    readonly Thread thread;

    public RequestThread()
    {
        thread = new(Work) { Name = "Game server", IsBackground = true };
        thread.Start();
    }

    public Task Run(Action work) => Queue(new Task(work, TaskCreationOptions.RunContinuationsAsynchronously));
    public Task<T> Run<T>(Func<T> work) => Queue(new Task<T>(work, TaskCreationOptions.RunContinuationsAsynchronously));

    T Queue<T>(T turn) where T : Task
    {
        try { waiting.Add(turn); }
        catch (InvalidOperationException e) { throw new OperationCanceledException("The server is shutting down.", e); }
        return turn;
    }

    void Work()
    {
        foreach (var turn in waiting.GetConsumingEnumerable()) turn.RunSynchronously();
    }

    /// <summary>Finishes the queued work, and accepts no more.</summary>
    public void Dispose()
    {
        waiting.CompleteAdding();
        thread.Join();
    }
}
