namespace Tavix.Engine;

/// <summary>
/// Keeps a mix below full scale however many sounds meet in it. It hears a peak a moment before it is played and turns the volume down
/// in time, so that no wave is cut flat. A quiet mix passes unchanged.
/// </summary>
public sealed class Limiter(int channels, int rate)
{
    /// <summary>About -2 dB, which leaves room for the peaks between samples.</summary>
    public const float Ceiling = .79f;

    /// <summary>In seconds. The gain is held for longer than a wave of the deepest tone.</summary>
    const float LookAhead = .003f, Hold = .03f, Release = .15f;

    readonly float[] delayed = new float[(int)(LookAhead * rate) * channels];
    float gain = 1, target = 1, fall;
    int next, held;

    public bool Fits(int otherChannels, int otherRate) => otherChannels == channels && otherRate == rate;

    /// <param name="samples">Whole frames, changed in place.</param>
    /// <param name="boost">What they are multiplied by first.</param>
    public void Apply(Span<float> samples, float boost = 1)
    {
        for (int start = 0; start + channels <= samples.Length; start += channels)
        {
            var frame = samples.Slice(start, channels);
            float peak = Ceiling;
            foreach (float sample in frame) peak = Math.Max(peak, Math.Abs(sample * boost));
            Follow(Ceiling / peak);
            foreach (ref float sample in frame)
            {
                (sample, delayed[next]) = (delayed[next] * gain, sample * boost);
                next = (next + 1) % delayed.Length;
            }
        }
    }

    /// <param name="allowed">The highest gain that the newest frame can bear.</param>
    void Follow(float allowed)
    {
        if (allowed < target)
        {
            target = allowed;
            fall = Math.Max(fall, (gain - target) * channels / delayed.Length);
            held = (int)(Hold * rate);
        }
        if (held > 0) held--;
        else target = Math.Min(1, target * (1 + 1 / (Release * rate)));
        gain = Math.Max(target, gain - fall);
        if (gain == target) fall = 0;
    }
}
