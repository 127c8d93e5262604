namespace Tavix.Engine;

/// <summary>Runs work that no frame waits for, on half of the processors. The others stay free for drawing.</summary>
public static class Background
{
    static readonly TaskFactory Workers =
        new(new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, Math.Max(1, Environment.ProcessorCount / 2)).ConcurrentScheduler);

    public static Task<T> Run<T>(Func<T> work) => Workers.StartNew(work, TaskCreationOptions.HideScheduler);
}
