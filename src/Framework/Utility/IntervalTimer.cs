namespace Tavix.Utility;

/// <summary>
/// A timer for work that is checked in every frame and done only now and then. It is due at the first check, and then whenever an interval has
/// passed. Changing the desktop's clock does not affect it.
/// </summary>
/// <param name="autoReset">If false, it is due only once after each <see cref="Reset"/>.</param>
public sealed class IntervalTimer(TimeProvider time, TimeSpan interval, bool autoReset = true)
{
    long? startedAt;
    bool isSpent;

    public bool IsTimeUp()
    {
        if (isSpent || (startedAt is { } start && time.GetElapsedTime(start) < interval)) return false;
        Reset();
        isSpent = !autoReset;
        return true;
    }

    /// <summary>Restarts the timer, so that it is due after one interval.</summary>
    public void Reset()
    {
        startedAt = time.GetTimestamp();
        isSpent = false;
    }
}
