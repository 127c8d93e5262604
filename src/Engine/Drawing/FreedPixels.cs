using System.Runtime.InteropServices;

namespace Tavix.Engine;

/// <summary>
/// Sees to it that the memory of pictures goes back to the machine. The garbage collector does not see pixels, and frames give it no reason
/// to run; the C library of Linux keeps what is freed for each thread that ever painted, and would double what the game takes.
/// </summary>
sealed class FreedPixels
{
    const long WorthReturning = 32 << 20;
    /// <summary>Long enough for the collector, which works in the background, to have freed its part.</summary>
    static readonly TimeSpan Collecting = TimeSpan.FromSeconds(.2);

    long bytes;

    public void Add(long more)
    {
        bytes += more;
        if (bytes < WorthReturning) return;
        bytes = 0;
        Task.Run(Return);
    }

    static async Task Return()
    {
        GC.Collect(2, GCCollectionMode.Forced, blocking: false);
        await Task.Delay(Collecting);
        TrimHeap();
    }

    static unsafe void TrimHeap()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), "malloc_trim", out nint trim)) return;
        ((delegate* unmanaged<nuint, int>)trim)(0);
    }
}
