/*
 * Builds colour filters and keeps them under a key of tint, flash and grey. A request is rounded
 * to that key and looked up; on a miss, the steps it needs are chained: grey, then tint, then
 * flash. The cache owns the filters, so callers must not dispose them.
 */
using SkiaSharp;

namespace Tavix.Engine;

/// <summary>The colour filters that tint a picture, make it grey or fill it with white.</summary>
sealed class Tones : IDisposable
{
    /// <summary>The most filters that are kept. A changing colour needs a new one in every frame.</summary>
    const int MaxKept = 200;

    readonly Dictionary<(SKColor Tint, byte Flash, byte Grey), SKColorFilter> all = [];

    public SKColorFilter? Of(SKColor tint, float flash, float grey)
    {
        // The tint's alpha is dropped, so tints that differ only in alpha share a filter.
        var key = (tint.WithAlpha(255), ToByte(flash), ToByte(grey));
        if (key == (SKColors.White, 0, 0)) return null;
        if (all.TryGetValue(key, out var filter)) return filter;
        // This also disposes filters returned earlier, so fetch one anew for each use.
        if (all.Count >= MaxKept) Dispose();
        all.Add(key, filter = Make(key.Item1, key.Item2, key.Item3 / 255f)!);
        return filter;
    }

    /// <summary>
    /// Rounds to the nearest step: .5 gives 127.5 + .5 = 128.
    /// </summary>
    static byte ToByte(float part) => (byte)(Math.Clamp(part, 0, 1) * 255 + .5f);

    static SKColorFilter? Make(SKColor tint, byte flash, float grey)
    {
        var filter = grey > 0 ? Grey(grey) : null;
        if (tint != SKColors.White) filter = Then(filter, SKColorFilter.CreateBlendMode(tint, SKBlendMode.Modulate));
        return flash > 0 ? Then(filter, SKColorFilter.CreateBlendMode(SKColors.White.WithAlpha(flash), SKBlendMode.SrcATop)) : filter;
    }

    static SKColorFilter Then(SKColorFilter? first, SKColorFilter second)
    {
        if (first is null) return second;
        using (first)
        using (second)
            return SKColorFilter.CreateCompose(second, first);
    }

    static SKColorFilter Grey(float amount)
    {
        // The three weights sum to 1, so white and greys keep their brightness.
        float left = 1 - amount, red = .3f * amount, green = .59f * amount, blue = .11f * amount;
        return SKColorFilter.CreateColorMatrix([red + left, green, blue, 0, 0, red, green + left, blue, 0, 0, red, green, blue + left, 0, 0, 0, 0, 0, 1, 0]);
    }

    public void Dispose()
    {
        foreach (var filter in all.Values) filter.Dispose();
        all.Clear();
    }
}
