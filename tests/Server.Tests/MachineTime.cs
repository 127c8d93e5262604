using Microsoft.Extensions.Time.Testing;

namespace Game.Server.Tests;

/// <summary>The time of a machine on which the date can be set wrong, which changes nothing about how long things take.</summary>
sealed class MachineTime(DateTimeOffset start) : FakeTimeProvider(start)
{
    /// <summary>How far the date is ahead.</summary>
    public TimeSpan DateError { get; set; }

    public override DateTimeOffset GetUtcNow() => base.GetUtcNow() + DateError;
    public override long GetTimestamp() => base.GetUtcNow().Ticks;
}
