using System.Collections.Concurrent;

namespace Tavix.Engine;

/// <summary>Decoded assets, kept for all games of a program for as long as it runs. Nobody changes an asset, so any thread may use them.</summary>
public sealed class SharedAssets
{
    readonly ConcurrentDictionary<(string Bundle, AssetPlace Place), object> all = [];

    /// <summary>No game waits for another's decoding, which fails when that game ends: two may both do the work, and the first result is kept.</summary>
    internal async Task<object> Get(BundleInfo bundle, AssetPlace place, Func<Task<object>> decode) =>
        all.TryGetValue((bundle.Hash, place), out object? asset) ? asset : all.GetOrAdd((bundle.Hash, place), await decode().ConfigureAwait(false));
}
