namespace Tavix.Utility;

/// <summary>
/// For work that is asked about in every frame and done only now and then. It is due at the first question, and then an interval after it
/// last was. Setting the desktop's clock changes nothing.
/// </summary>
/// <param name="autoReset">Without it, it is due only once after each <see cref="Reset"/>.</param>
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

    /// <summary>It is due one interval from now.</summary>
    public void Reset()
    {
        startedAt = time.GetTimestamp();
        isSpent = false;
    }
}
