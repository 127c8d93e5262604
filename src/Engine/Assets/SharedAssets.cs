using System.Collections.Concurrent;

namespace Tavix.Engine;

/// <summary>Decoded assets, kept for all games of a program while it runs. Assets never change, so any thread may use them.</summary>
public sealed class SharedAssets
{
    readonly ConcurrentDictionary<(string Bundle, AssetPlace Place), object> all = [];

    /// <summary>
    /// Returns an asset, decoded on first use. Two games may decode the same one at once, and
    /// the first result is kept: if one waited for the other, it would fail when that game ends.
    /// </summary>
    internal async Task<object> Get(BundleInfo bundle, AssetPlace place, Func<Task<object>> decode) =>
        all.TryGetValue((bundle.Hash, place), out object? asset) ? asset : all.GetOrAdd((bundle.Hash, place), await decode().ConfigureAwait(false));
}
