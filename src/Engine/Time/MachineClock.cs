using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Tavix.Engine;

/// <summary>
/// The time since the machine was started, including the time for which it has slept. On Linux and macOS, the usual clocks stand still meanwhile, and
/// a game would show an old garden until its server corrects the time.
/// </summary>
public static unsafe class MachineClock
{
    const int LinuxClock = 7, MacOSClock = 6;

    readonly record struct Time(nint Seconds, nint Nanoseconds);

    public static ulong Nanoseconds
    {
        get
        {
            Time now;
            if (OperatingSystem.IsWindows() || GetTime(OperatingSystem.IsMacOS() ? MacOSClock : LinuxClock, &now) != 0) return SDL_GetTicksNS();
            return (ulong)now.Seconds * 1_000_000_000 + (ulong)now.Nanoseconds;
        }
    }

    [DllImport("libc", EntryPoint = "clock_gettime")]
    static extern int GetTime(int clock, Time* now);
}
