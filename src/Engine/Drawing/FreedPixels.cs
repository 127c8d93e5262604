using System.Runtime.InteropServices;

namespace Tavix.Engine;

/// <summary>
/// Sees to it that the memory of pictures goes back to the machine. The garbage collector does not see pixels, and frames give it no reason
/// to run; the C library of Linux keeps what is freed for each thread that ever painted, and would double what the game takes.
/// </summary>
sealed class FreedPixels
{
    const long WorthReturning = 16 << 20;
    /// <summary>Options of that library: from which size a block goes straight back, and how much free room it keeps for the next ones.</summary>
    const int MmapThreshold = -3, TrimThreshold = -1;

    /// <summary>Time for a scene to let go of all that it has, and then for the collection with its finalizers.</summary>
    static readonly TimeSpan Pause = TimeSpan.FromSeconds(.25);

    long bytes;
    Task returning = Task.CompletedTask;

    static unsafe FreedPixels()
    {
        var setOption = (delegate* unmanaged<int, int, int>)FunctionOfLinux("mallopt");
        if (setOption == null) return;
        setOption(MmapThreshold, 1 << 20);
        setOption(TrimThreshold, 8 << 20);
    }

    public void Add(long more)
    {
        bytes += more;
        if (bytes < WorthReturning || !returning.IsCompleted) return;
        bytes = 0;
        returning = Task.Run(Return);
    }

    static async Task Return()
    {
        await Task.Delay(Pause);
        GC.Collect(2, GCCollectionMode.Forced, blocking: false);
        await Task.Delay(Pause);
        Trim();
    }

    static unsafe void Trim()
    {
        var trim = (delegate* unmanaged<nuint, int>)FunctionOfLinux("malloc_trim");
        if (trim != null) trim(0);
    }

    /// <summary>Zero on a system that has none of this name.</summary>
    static nint FunctionOfLinux(string name) =>
        OperatingSystem.IsLinux() && NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), name, out nint function) ? function : 0;
}
