namespace Tavix.Engine;

/// <summary>Threads that stand ready to share a frame's jobs with their owner. The pool wakes its own one by one, which takes much of a frame.</summary>
public sealed class Crew : IDisposable
{
    static readonly int Helpers = Math.Clamp(Environment.ProcessorCount - 1, 0, 15);

    /// <summary>How many jobs are done at once.</summary>
    public static int Size => Helpers + 1;

    readonly SemaphoreSlim work = new(0);
    readonly CountdownEvent unfinished = new(0);
    Action<int> job = null!;
    int count, free;
    bool hasHelpers;
    volatile bool isDisposed;

    /// <summary>Begins the jobs in the order of their numbers, and returns when all are done. A job must not throw.</summary>
    public void Run(int count, Action<int> job)
    {
        (this.count, this.job) = (count, job);
        unfinished.Reset(count);
        Volatile.Write(ref free, count); // last of all: a helper that is late for the jobs before goes on with these

        if (Math.Min(Helpers, count - 1) - work.CurrentCount is > 0 and var missing)
        {
            if (!hasHelpers) StartHelpers();
            work.Release(missing);
        }
        DoFreeJobs();
        unfinished.Wait();
    }

    void StartHelpers()
    {
        hasHelpers = true;
        for (int i = 0; i < Helpers; i++) new Thread(Help) { IsBackground = true, Name = "Drawing" }.Start();
    }

    void Help()
    {
        for (work.Wait(); !isDisposed; work.Wait()) DoFreeJobs();
    }

    void DoFreeJobs()
    {
        while (Interlocked.Decrement(ref free) is >= 0 and var left)
        {
            job(count - 1 - left);
            unfinished.Signal();
        }
    }

    public void Dispose()
    {
        isDisposed = true;
        if (hasHelpers) work.Release(Helpers);
    }
}
