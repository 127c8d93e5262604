using System.Collections.Concurrent;
using System.Runtime.ExceptionServices;

namespace Tavix.Engine;

/// <summary>
/// Threads that stand ready to share the jobs for which a frame waits. The pool wakes its own one by one, which takes much of a frame.
/// All games of a program have the same ones: more than there are processors would keep each other waiting.
/// </summary>
public static class DrawingThreads
{
    static readonly int Helpers = Math.Clamp(Environment.ProcessorCount - 1, 0, 15);

    /// <summary>How many jobs are done at once.</summary>
    public static int Size => Helpers + 1;

    static readonly ConcurrentQueue<Batch> Calls = new();
    static readonly SemaphoreSlim Called = new(0);

    static DrawingThreads()
    {
        for (int i = 0; i < Helpers; i++) new Thread(Help) { IsBackground = true, Name = "Drawing" }.UnsafeStart();
    }

    /// <summary>
    /// Begins the jobs in the order of their numbers, and returns when all are done. The caller does his share, so a job may have jobs of its own.
    /// A fault is thrown here, after the others are done.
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
            job = null!; // a helper that sleeps still holds the batch, and would keep all that was painted with it
            if (fault is not null) ExceptionDispatchInfo.Throw(fault);
        }
    }
}
