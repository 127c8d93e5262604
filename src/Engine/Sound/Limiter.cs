namespace Tavix.Engine;

/// <summary>
/// Keeps a mix of any number of sounds below full scale. It looks ahead for peaks and turns
/// the volume down in time, so that no wave is clipped. A quiet mix passes unchanged.
/// </summary>
public sealed class Limiter(int channels, int rate)
{
    /// <summary>About -2 dB, which leaves room for the peaks between samples.</summary>
    public const float Ceiling = .79f;

    /// <summary>In seconds. The gain is held for longer than one wave of the deepest tone.</summary>
    const float LookAhead = .003f, Hold = .03f, Release = .15f;

    readonly float[] delayed = new float[(int)(LookAhead * rate) * channels];
    float gain = 1, target = 1, fall;
    int next, held;

    public bool Fits(int otherChannels, int otherRate) => otherChannels == channels && otherRate == rate;

    /// <param name="samples">Samples of all channels in turn, which are changed in place.</param>
    /// <param name="boost">A factor that is applied to the samples first.</param>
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

    /// <param name="allowed">The highest gain at which the newest frame stays below the ceiling.</param>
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
