namespace Tavix.Engine;

/// <summary>Runs the garbage collector after many images were released. It does not count their pixels, so it would not run by itself.</summary>
sealed class FreedPixels
{
    const long CollectThreshold = 8 << 20;

    /// <summary>Time for a scene to release everything that it holds.</summary>
    static readonly TimeSpan Pause = TimeSpan.FromSeconds(.03);

    long bytes;
    Task collecting = Task.CompletedTask;

    public void Add(long more)
    {
        bytes += more;
        if (bytes < CollectThreshold || !collecting.IsCompleted) return;
        bytes = 0;
        collecting = Task.Run(Collect);
    }

    static async Task Collect()
    {
        await Task.Delay(Pause);
        GC.Collect(2, GCCollectionMode.Forced, blocking: false);
    }
}
