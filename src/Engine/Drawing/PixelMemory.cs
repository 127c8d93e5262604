using System.Runtime.InteropServices;
using SkiaSharp;

namespace Tavix.Engine;

/// <summary>
/// Allocates the memory of images so that it is returned to the system when they are released. The C library of Linux would keep it for every thread
/// that ever made an image, which doubles the game's memory; trimming its heaps would stop the game for two frames.
/// </summary>
public static class PixelMemory
{
    const int MinMappedBytes = 96 << 10, LargePage = 2 << 20;
    const int ReadAndWrite = 3, PrivateAndAnonymous = 0x22, UseLargePages = 14;

    /// <summary>
    /// Limits the heaps of the C library, from which small images and the layers of a frame still come: few requests to the system, but no large
    /// reserves. A program calls this before it starts any thread.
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

    /// <summary>Creates an image that is painted later. Its memory is not cleared, since that would take a millisecond per megabyte.</summary>
    internal static SKImage NewImage(SKImageInfo info)
    {
        using var memory = Allocate(info.BytesSize);
        return SKImage.FromPixels(info, memory, info.RowBytes);
    }

    static SKData Allocate(int bytes)
    {
        nint address = OperatingSystem.IsLinux() && bytes >= MinMappedBytes ? Map(0, bytes, ReadAndWrite, PrivateAndAnonymous, -1, 0) : -1;
        if (address == -1) return SKData.Create(bytes);
        if (bytes >= LargePage) _ = Advise(address, bytes, UseLargePages); // allocating a window's worth of small pages takes longer than painting it
        return SKData.Create(address, bytes, (_, _) => _ = Unmap(address, bytes));
    }

    [DllImport("libc", EntryPoint = "mmap")]
    static extern nint Map(nint address, nint length, int protection, int flags, int file, nint offset);

    [DllImport("libc", EntryPoint = "madvise")]
    static extern int Advise(nint address, nint length, int advice);

    [DllImport("libc", EntryPoint = "munmap")]
    static extern int Unmap(nint address, nint length);
}
