using System.Diagnostics;

namespace Bench;

/// <summary>What one frame takes: by the clock, of all processors together, and of new memory.</summary>
readonly record struct Cost(double Milliseconds, double ProcessorMilliseconds, double Bytes)
{
    /// <summary>The average of so many frames.</summary>
    public static Cost Of(Action frame, int frames)
    {
        long bytes = GC.GetTotalAllocatedBytes(precise: true);
        var processor = Environment.CpuUsage.TotalTime;
        long start = Stopwatch.GetTimestamp();
        for (int i = 0; i < frames; i++) frame();
        return new(
            Stopwatch.GetElapsedTime(start).TotalMilliseconds / frames,
            (Environment.CpuUsage.TotalTime - processor).TotalMilliseconds / frames,
            (GC.GetTotalAllocatedBytes(precise: true) - bytes) / frames);
    }

    public override string ToString() => $"{Milliseconds,6:F2} ms   processor {ProcessorMilliseconds,6:F2} ms   {Bytes,8:F0} bytes a frame";
}
