using System.Diagnostics;
using System.Runtime;

namespace Bench;

/// <summary>What one frame takes: by the clock, of all processors together, and of new memory.</summary>
/// <param name="CompilingMilliseconds">Of the clock's time, what the game's thread spent compiling code that ran for the first time.</param>
readonly record struct Cost(double Milliseconds, double ProcessorMilliseconds, double Bytes, double CompilingMilliseconds = 0)
{
    /// <summary>The counters as they stand.</summary>
    public static Cost Now => new(Stopwatch.GetElapsedTime(0).TotalMilliseconds, Environment.CpuUsage.TotalTime.TotalMilliseconds,
        GC.GetTotalAllocatedBytes(), JitInfo.GetCompilationTime(currentThread: true).TotalMilliseconds);

    /// <summary>The average of so many frames.</summary>
    public static Cost Of(Action frame, int frames)
    {
        var start = Now;
        for (int i = 0; i < frames; i++) frame();
        return Since(start, frames);
    }

    public static Cost Since(Cost start, int frames = 1)
    {
        var now = Now;
        return new((now.Milliseconds - start.Milliseconds) / frames, (now.ProcessorMilliseconds - start.ProcessorMilliseconds) / frames,
            (now.Bytes - start.Bytes) / frames, (now.CompilingMilliseconds - start.CompilingMilliseconds) / frames);
    }

    public override string ToString() => $"{Milliseconds,6:F2} ms   processor {ProcessorMilliseconds,6:F2} ms   {Bytes,8:F0} bytes a frame";
}
