namespace Tavix.Engine;

/// <summary>
/// A hash for each band of a frame, made of everything that is drawn into it. A band with the same hash as before needs no new pixels.
/// </summary>
sealed class Fingerprints
{
    /// <summary>How many pixels smoothing and rounding reach beyond the drawn area.</summary>
    const float Blur = 3;

    readonly int[] bands = new int[Bands.Count];
    float bandsInPixel;

    public void Begin(int width, int height)
    {
        bandsInPixel = Bands.Count / (float)height;
        Array.Fill(bands, HashCode.Combine(width, height));
    }

    /// <summary>Adds something that is drawn between two rows of pixels.</summary>
    public void Add(float top, float bottom, int what)
    {
        int first = (int)Math.Max(0, (top - Blur) * bandsInPixel), last = (int)Math.Min(bands.Length - 1, MathF.Floor((bottom + Blur) * bandsInPixel));
        for (int band = first; band <= last; band++) bands[band] = HashCode.Combine(bands[band], what);
    }

    public void AddEverywhere(int what) => Add(0, float.MaxValue, what);

    /// <summary>Returns the bands that differ from those shown, and copies the new hashes into <paramref name="shown"/>.</summary>
    public uint Replace(int[] shown)
    {
        uint changed = 0;
        for (int band = 0; band < bands.Length; band++)
            if (shown[band] != bands[band]) changed |= 1u << band;
        bands.CopyTo(shown, 0);
        return changed;
    }
}
