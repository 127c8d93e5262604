using System.Collections.Concurrent;
using System.Runtime.ExceptionServices;

namespace Tavix.Engine;

/// <summary>
/// Waiting threads that share the work of a frame. The thread pool wakes its threads one by one, which would take a large part of a frame. All games
/// of a program share these threads, since more threads than processors would only delay each other.
/// </summary>
public static class DrawingThreads
{
    static readonly int Helpers = Math.Clamp(Environment.ProcessorCount - 1, 0, 15);

    /// <summary>How many jobs run at once.</summary>
    public static int Size => Helpers + 1;

    static readonly ConcurrentQueue<Batch> Calls = new();
    static readonly SemaphoreSlim Called = new(0);

    static DrawingThreads()
    {
        for (int i = 0; i < Helpers; i++) new Thread(Help) { IsBackground = true, Name = "Drawing" }.UnsafeStart();
    }

    /// <summary>
    /// Starts the jobs in the order of their numbers, and returns when all are done. The calling thread works too, so a job can run jobs of its own.
    /// An exception is thrown here after the other jobs have ended.
    /// </summary>
    public static void Run(int count, Action<int> job)
    {
        var batch = new Batch(count, job);
        int helpers = Math.Min(Helpers, count - 1);
        for (int i = 0; i < helpers; i++) Calls.Enqueue(batch);
        if (helpers > 0) Called.Release(helpers);
        batch.DoFreeJobs();
        batch.End();
    }

    static void Help()
    {
        while (true)
        {
            Called.Wait();
            if (Calls.TryDequeue(out var batch)) batch.DoFreeJobs();
        }
    }

    sealed class Batch(int count, Action<int> job)
    {
        readonly CountdownEvent unfinished = new(count);
        int begun;
        Exception? fault;

        public void DoFreeJobs()
        {
            while (Interlocked.Increment(ref begun) is var number && number <= count)
            {
                try { job(number - 1); }
                catch (Exception e) { fault = e; }
                unfinished.Signal();
            }
        }

        public void End()
        {
            unfinished.Wait();
            job = null!; // a sleeping helper still refers to the batch, which would keep everything that was painted in memory
            if (fault is not null) ExceptionDispatchInfo.Throw(fault);
        }
    }
}
