using System.Diagnostics;
using System.Runtime;

namespace Bench;

/// <summary>What one frame takes: by the clock, of all processors together, and of new memory.</summary>
/// <param name="CompilingMilliseconds">Of the clock's time, what the game's thread spent compiling code that ran for the first time.</param>
readonly record struct Cost(double Milliseconds, double ProcessorMilliseconds, double Bytes, double CompilingMilliseconds)
{
    /// <summary>The counters as they stand.</summary>
    public static Cost Now => new(Stopwatch.GetElapsedTime(0).TotalMilliseconds, Environment.CpuUsage.TotalTime.TotalMilliseconds,
        GC.GetTotalAllocatedBytes(), JitInfo.GetCompilationTime(currentThread: true).TotalMilliseconds);

    public static Cost Since(Cost start)
    {
        var now = Now;
        return new(now.Milliseconds - start.Milliseconds, now.ProcessorMilliseconds - start.ProcessorMilliseconds,
            now.Bytes - start.Bytes, now.CompilingMilliseconds - start.CompilingMilliseconds);
    }
}
