using System.Runtime.InteropServices;
using SkiaSharp;

namespace Tavix.Engine;

/// <summary>
/// Gives images memory that goes back to the machine when they end. The C library of Linux would keep it for each thread that ever made
/// a picture, which doubles what the game takes; asking it to let go stops the game for two frames.
/// </summary>
static class PixelMemory
{
    const int SmallestMapped = 16 << 10;
    const int ReadAndWrite = 3, PrivateAndAnonymous = 0x22, LargePages = 14;
    /// <summary>Options of that library: from which size a block goes straight back, and how much free room it keeps for the next ones.</summary>
    const int MmapThreshold = -3, TrimThreshold = -1;

    /// <summary>The layers of a frame still come from the library, which must neither ask the system for each nor hoard the largest.</summary>
    static unsafe PixelMemory()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), "mallopt", out nint function)) return;
        var setOption = (delegate* unmanaged<int, int, int>)function;
        setOption(MmapThreshold, 1 << 20);
        setOption(TrimThreshold, 2 << 20);
    }

    /// <summary>An image that is still to be painted. Its memory is not touched here: that alone would take a millisecond for each megabyte.</summary>
    public static SKImage NewImage(SKImageInfo info)
    {
        using var memory = Allocate(info.BytesSize);
        return SKImage.FromPixels(info, memory, info.RowBytes);
    }

    static SKData Allocate(int bytes)
    {
        nint address = OperatingSystem.IsLinux() && bytes >= SmallestMapped ? Map(0, bytes, ReadAndWrite, PrivateAndAnonymous, -1, 0) : -1;
        if (address == -1) return SKData.Create(bytes);
        Advise(address, bytes, LargePages); // a window's worth of small pages takes longer to get than to paint
        return SKData.Create(address, bytes, (_, _) => Task.Run(() => Unmap(address, bytes)));
    }

    [DllImport("libc", EntryPoint = "mmap")]
    static extern nint Map(nint address, nint length, int protection, int flags, int file, nint offset);

    [DllImport("libc", EntryPoint = "madvise")]
    static extern int Advise(nint address, nint length, int advice);

    [DllImport("libc", EntryPoint = "munmap")]
    static extern int Unmap(nint address, nint length);
}
