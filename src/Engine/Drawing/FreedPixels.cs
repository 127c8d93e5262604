namespace Tavix.Engine;

/// <summary>Calls the garbage collector when many pictures were let go. It does not see their pixels, and frames give it no reason to run.</summary>
sealed class FreedPixels
{
    const long WorthCollecting = 8 << 20;

    /// <summary>Time for a scene to let go of all that it has.</summary>
    static readonly TimeSpan Pause = TimeSpan.FromSeconds(.03);

    long bytes;
    Task collecting = Task.CompletedTask;

    public void Add(long more)
    {
        bytes += more;
        if (bytes < WorthCollecting || !collecting.IsCompleted) return;
        bytes = 0;
        collecting = Task.Run(Collect);
    }

    static async Task Collect()
    {
        await Task.Delay(Pause);
        GC.Collect(2, GCCollectionMode.Forced, blocking: false);
    }
}
