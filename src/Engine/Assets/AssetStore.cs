namespace Tavix.Engine;

/// <summary>Provides a catalog and the files of its bundles.</summary>
public interface IAssetSource
{
    /// <summary>The current catalog. A source can replace it at any time.</summary>
    Catalog Catalog { get; }

    /// <summary>Returns the path of a bundle's file, once it is available.</summary>
    /// <param name="isDamaged">Whether the existing file turned out to be unusable and must be fetched again.</param>
    Task<string> Fetch(BundleInfo bundle, bool isDamaged);
}

/// <summary>
/// Finds assets by address in all its sources and loads them on other threads. They are delivered between two frames, so that nothing changes within
/// a frame. Each load counts as a use until it is released. The assets that were released last stay in memory for the next request; older ones are
/// dropped. Templates are found here too, and need no loading.
/// </summary>
public sealed class AssetStore(Templates templates, AppLog log) : IDisposable
{
    /// <summary>The most bytes of unused assets that stay in memory.</summary>
    const long MaxUnusedBytes = 8 << 20;

    /// <param name="bundle">The hash of the asset's bundle, since a newer catalog may name another one.</param>
    abstract class Held(Task<object> reading, string? bundle)
    {
        public Task<object> Reading => reading;
        public string? Bundle => bundle;
        /// <summary>Null until it is loaded.</summary>
        public object? Asset { get; protected set; }
        public int Users { get; set; }

        public abstract void Arrive();
    }

    sealed class Held<T>(Task<object> reading, string? bundle) : Held(reading, bundle)
    {
        public TaskCompletionSource<T> Arrival { get; } = new();

        public override void Arrive()
        {
            try { Arrival.SetResult((T)(Asset = Reading.GetAwaiter().GetResult())); }
            catch (Exception e) { Arrival.SetException(e); }
        }
    }

    readonly List<IAssetSource> sources = [];
    readonly Dictionary<string, Task<Bundle>> bundles = [];
    readonly Dictionary<(string Address, string Format), Held> held = [];
    readonly List<(string Address, string Format)> unused = [];
    readonly List<Held> loading = [];
    readonly HashSet<string> missed = [];
    readonly FreedPixels freed = new();

    /// <summary>Shares decoded assets between all games of a program that runs many.</summary>
    public SharedAssets? Shared { get; set; }

    public void Add(IAssetSource source) => sources.Add(source);

    /// <summary>Whether any source has an asset of this type at an address, downloaded or not.</summary>
    public bool Has(string address, Type type) =>
        type == typeof(Template) ? templates.Find(address) is not null : Find(address, AssetFormat.Of(type)) is not null;

    /// <summary>Returns those of an address and its fallbacks at which there is an asset. If there are none, this is logged once.</summary>
    public List<string> FindExisting<T>(IEnumerable<string> addresses)
    {
        List<string> named = [.. addresses.Where(address => address != "")], known = named.FindAll(address => Has(address, typeof(T)));
        if (known.Count == 0 && named.Count > 0 && missed.Add(named[0])) log.Warn($"There is no {typeof(T).Name} at {string.Join(" or ", named)}.");
        return known;
    }

    /// <summary>Whether any requested asset is still being loaded.</summary>
    public bool IsLoading => loading.Count > 0;

    /// <summary>The tasks of all assets that are still being loaded.</summary>
    internal IEnumerable<Task> PendingLoads => loading.Select(one => one.Reading);

    /// <summary>Returns the addresses of a type that contain a text.</summary>
    public List<string> Find(Type type, string text) =>
    [
        .. sources.SelectMany(source => source.Catalog.Bundles).SelectMany(bundle => bundle.Assets)
            .Where(place => place.Format == AssetFormat.Of(type) && place.Address.Contains(text, StringComparison.Ordinal))
            .Select(place => place.Address),
    ];

    /// <summary>Returns the addresses in all bundles that have a label.</summary>
    public IEnumerable<string> FindLabelled(string label) => sources.SelectMany(source => source.Catalog.Bundles)
        .Where(bundle => bundle.Labels.Contains(label)).SelectMany(bundle => bundle.Assets).Select(place => place.Address);

    /// <summary>Loads an asset, or returns the one in memory.</summary>
    public Task<T> Load<T>(string address) where T : class
    {
        if (typeof(T) == typeof(Template)) return templates.Find(address) is T template ? Task.FromResult(template) : Task.FromException<T>(Unknown(address));
        var key = (address, Format: AssetFormat.Of(typeof(T)));
        string? bundle = Find(key.address, key.Format)?.Bundle.Hash;
        if (held.GetValueOrDefault(key) is not Held<T> one || one.Arrival.Task.IsFaulted || one.Bundle != bundle)
            loading.Add(held[key] = one = new(Read(key.address, key.Format), bundle));
        if (one.Users++ == 0) unused.Remove(key);
        return one.Arrival.Task;
    }

    /// <summary>Delivers the assets that other threads have finished loading.</summary>
    internal void Deliver()
    {
        if (!IsLoading) return;
        foreach (var one in loading.FindAll(one => one.Reading.IsCompleted))
        {
            loading.Remove(one);
            one.Arrive();
        }
    }

    /// <summary>Removes one use of an asset. Null and objects that are no assets are ignored.</summary>
    public void Release(object? asset)
    {
        foreach (var (key, one) in held)
            if (asset is not null && ReferenceEquals(one.Asset, asset))
            {
                Release(key, one);
                return;
            }
    }

    /// <summary>Removes one use of the asset at an address, even while it is still being loaded.</summary>
    public void Release<T>(string address)
    {
        var key = (address, AssetFormat.Of(typeof(T)));
        if (held.TryGetValue(key, out var one)) Release(key, one);
    }

    void Release((string, string) key, Held one)
    {
        if (one.Users == 0 || --one.Users > 0) return;
        unused.Add(key);
        long size = unused.Sum(SizeOf);
        while (size > MaxUnusedBytes) size -= EvictOldest();
    }

    /// <summary>
    /// Drops the asset that was released first. It may still be on the screen, so the garbage collector frees its pixels, not this method.
    /// </summary>
    long EvictOldest()
    {
        long size = SizeOf(unused[0]);
        held.Remove(unused[0]);
        unused.RemoveAt(0);
        if (Shared is null) freed.Add(size);
        return size;
    }

    long SizeOf((string, string) key) => held[key].Asset is { } asset ? AssetFormat.SizeOf(asset) : 0;

    Task<object> Read(string address, string format)
    {
        if (Find(address, format) is not (var bundle, var place, var source)) return Task.FromException<object>(Unknown(address));
        return Shared is null ? Decode(bundle, place, source) : Shared.Get(bundle, place, () => Decode(bundle, place, source));
    }

    Task<object> Decode(BundleInfo bundle, AssetPlace place, IAssetSource source)
    {
        if (!bundles.TryGetValue(bundle.Hash, out var file) || file.IsFaulted) bundles[bundle.Hash] = file = Task.Run(() => Open(bundle, source));
        return Task.Run(async () =>
        {
            var opened = await file;
            return await Background.Run(() => AssetFormat.Read(place.Format, opened.Read(place)));
        });
    }

    /// <summary>Opens a bundle. If its file is damaged, it is fetched again once.</summary>
    static async Task<Bundle> Open(BundleInfo bundle, IAssetSource source)
    {
        try { return Bundle.Open(await source.Fetch(bundle, false), bundle); }
        catch (InvalidDataException) { return Bundle.Open(await source.Fetch(bundle, true), bundle); }
    }

    (BundleInfo Bundle, AssetPlace, IAssetSource)? Find(string address, string format)
    {
        foreach (var source in sources)
            if (source.Catalog.Find(address, format, out var found)) return (found.Bundle, found.Place, source);
        return null;
    }

    static FileNotFoundException Unknown(string address) => new($"There is no {address}.");

    public void Dispose()
    {
        foreach (var file in bundles.Values)
            if (file.IsCompletedSuccessfully) file.Result.Dispose();
    }
}
