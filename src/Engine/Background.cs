namespace Tavix.Engine;

/// <summary>Work that no frame waits for. It gets half of the processors, so that the others are free to paint.</summary>
public static class Background
{
    static readonly TaskFactory Workers =
        new(new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, Math.Max(1, Environment.ProcessorCount / 2)).ConcurrentScheduler);

    public static Task<T> Run<T>(Func<T> work) => Workers.StartNew(work, TaskCreationOptions.HideScheduler);
}
