using System.Runtime.InteropServices;
using SkiaSharp;

namespace Tavix.Engine;

/// <summary>
/// Gives images memory that goes back to the machine when they end. The C library of Linux would keep it for each thread that ever made
/// a picture, which doubles what the game takes; asking it to let go stops the game for two frames.
/// </summary>
public static class PixelMemory
{
    const int SmallestMapped = 96 << 10, LargePage = 2 << 20;
    const int ReadAndWrite = 3, PrivateAndAnonymous = 0x22, UseLargePages = 14;

    /// <summary>
    /// Small images and the layers of a frame still come from that library, which must neither ask the system for each nor hoard them.
    /// A program calls this before it starts any thread.
    /// </summary>
    public static unsafe void LimitHeaps()
    {
        const int keptFreeBytes = -1, smallestMappedBytes = -3, mostHeaps = -8;
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), "mallopt", out nint function)) return;
        var setOption = (delegate* unmanaged<int, int, int>)function;
        setOption(keptFreeBytes, 2 << 20);
        setOption(smallestMappedBytes, 1 << 20);
        setOption(mostHeaps, 8);
    }

    /// <summary>An image that is still to be painted. Its memory is not touched here: that alone would take a millisecond for each megabyte.</summary>
    internal static SKImage NewImage(SKImageInfo info)
    {
        using var memory = Allocate(info.BytesSize);
        return SKImage.FromPixels(info, memory, info.RowBytes);
    }

    static SKData Allocate(int bytes)
    {
        nint address = OperatingSystem.IsLinux() && bytes >= SmallestMapped ? Map(0, bytes, ReadAndWrite, PrivateAndAnonymous, -1, 0) : -1;
        if (address == -1) return SKData.Create(bytes);
        if (bytes >= LargePage) Advise(address, bytes, UseLargePages); // a window's worth of small pages takes longer to get than to paint
        return SKData.Create(address, bytes, (_, _) => Unmap(address, bytes));
    }

    [DllImport("libc", EntryPoint = "mmap")]
    static extern nint Map(nint address, nint length, int protection, int flags, int file, nint offset);

    [DllImport("libc", EntryPoint = "madvise")]
    static extern int Advise(nint address, nint length, int advice);

    [DllImport("libc", EntryPoint = "munmap")]
    static extern int Unmap(nint address, nint length);
}
