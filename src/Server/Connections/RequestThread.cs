using System.Collections.Concurrent;

namespace Game.Server;

/// <summary>The server's one thread. Whatever touches players or the disk waits for its turn here, and so needs no locks.</summary>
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
        catch (InvalidOperationException e) { throw new OperationCanceledException("The server ends.", e); }
        return turn;
    }

    void Work()
    {
        foreach (var turn in waiting.GetConsumingEnumerable()) turn.RunSynchronously();
    }

    /// <summary>Finishes what is waiting, and takes nothing more.</summary>
    public void Dispose()
    {
        waiting.CompleteAdding();
        thread.Join();
    }
}
