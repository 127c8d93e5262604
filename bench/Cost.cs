using System.Diagnostics;
using System.Runtime;

namespace Bench;

/// <summary>The cost of one frame: time, processor time of all threads, and allocated memory.</summary>
/// <param name="CompilingMilliseconds">The part of the time in which the game's thread compiled code that ran for the first time.</param>
readonly record struct Cost(double Milliseconds, double ProcessorMilliseconds, double Bytes, double CompilingMilliseconds)
{
    /// <summary>The current values of the counters.</summary>
    public static Cost Now => new(Stopwatch.GetElapsedTime(0).TotalMilliseconds, Environment.CpuUsage.TotalTime.TotalMilliseconds,
        GC.GetTotalAllocatedBytes(), JitInfo.GetCompilationTime(currentThread: true).TotalMilliseconds);

    public static Cost Since(Cost start)
    {
        var now = Now;
        return new(now.Milliseconds - start.Milliseconds, now.ProcessorMilliseconds - start.ProcessorMilliseconds,
            now.Bytes - start.Bytes, now.CompilingMilliseconds - start.CompilingMilliseconds);
    }
}
