namespace Tavix.Engine;

/// <summary>A catalog, and where the files of its bundles come from.</summary>
public interface IAssetSource
{
    /// <summary>A source may have a newer one from one moment to the next.</summary>
    Catalog Catalog { get; }

    /// <summary>The path of a bundle's file, once it is there.</summary>
    /// <param name="isDamaged">The file that is there cannot be used.</param>
    Task<string> Fetch(BundleInfo bundle, bool isDamaged);
}

/// <summary>
/// Finds assets by their addresses in all its sources, and loads them on other threads. They arrive between two frames, so nothing in a frame
/// depends on a thread's speed. Whoever loads one is counted as its user until he releases it. The last ones without users are kept for those
/// who come back; the others go when nobody shows them any more. Templates are found here too, and are there at once.
/// </summary>
public sealed class AssetStore(Templates templates, AppLog log) : IDisposable
{
    /// <summary>Bytes of assets without users.</summary>
    const long MostResting = 8 << 20;

    /// <param name="bundle">The hash of the bundle that it comes from: a newer catalog may lead to another one.</param>
    abstract class Held(Task<object> reading, string? bundle)
    {
        public Task<object> Reading => reading;
        public string? Bundle => bundle;
        /// <summary>Null until it has arrived.</summary>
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
    readonly List<(string Address, string Format)> resting = [];
    readonly List<Held> underway = [];
    readonly HashSet<string> missed = [];
    readonly FreedPixels freed = new();

    /// <summary>For a program that plays many games: what one of them has decoded serves all.</summary>
    public SharedAssets? Shared { get; set; }

    public void Add(IAssetSource source) => sources.Add(source);

    /// <summary>Whether an address leads to an asset of a type, wherever its file may be now.</summary>
    public bool Has(string address, Type type) =>
        type == typeof(Template) ? templates.Find(address) is not null : Find(address, AssetFormat.Of(type)) is not null;

    /// <summary>Those of an address and its stand-ins that lead to an asset. If none does, the log says so, once.</summary>
    public List<string> Known<T>(IEnumerable<string> addresses)
    {
        List<string> named = [.. addresses.Where(address => address != "")], known = named.FindAll(address => Has(address, typeof(T)));
        if (known.Count == 0 && named.Count > 0 && missed.Add(named[0])) log.Warn($"There is no {typeof(T).Name} at {string.Join(" or ", named)}.");
        return known;
    }

    /// <summary>Whether something was asked for that is not there yet.</summary>
    public bool IsLoading => underway.Count > 0;

    /// <summary>The work of other threads on all that has not arrived yet.</summary>
    internal IEnumerable<Task> Readings => underway.Select(one => one.Reading);

    /// <summary>The addresses of a type that contain a text.</summary>
    public List<string> Find(Type type, string text) =>
    [
        .. sources.SelectMany(source => source.Catalog.Bundles).SelectMany(bundle => bundle.Assets)
            .Where(place => place.Format == AssetFormat.Of(type) && place.Address.Contains(text, StringComparison.Ordinal))
            .Select(place => place.Address),
    ];

    /// <summary>The addresses in all bundles that carry a label.</summary>
    public IEnumerable<string> FindLabelled(string label) => sources.SelectMany(source => source.Catalog.Bundles)
        .Where(bundle => bundle.Labels.Contains(label)).SelectMany(bundle => bundle.Assets).Select(place => place.Address);

    /// <summary>Loads an asset, or gives the one that is there already.</summary>
    public Task<T> Load<T>(string address) where T : class
    {
        if (typeof(T) == typeof(Template)) return templates.Find(address) is T template ? Task.FromResult(template) : Task.FromException<T>(Unknown(address));
        var key = (address, Format: AssetFormat.Of(typeof(T)));
        string? bundle = Find(key.address, key.Format)?.Bundle.Hash;
        if (held.GetValueOrDefault(key) is not Held<T> one || one.Arrival.Task.IsFaulted || one.Bundle != bundle)
            underway.Add(held[key] = one = new(Read(key.address, key.Format), bundle));
        if (one.Users++ == 0) resting.Remove(key);
        return one.Arrival.Task;
    }

    /// <summary>Lets arrive what the other threads have finished.</summary>
    internal void Deliver()
    {
        if (!IsLoading) return;
        foreach (var one in underway.FindAll(one => one.Reading.IsCompleted))
        {
            underway.Remove(one);
            one.Arrive();
        }
    }

    /// <summary>One user less. Nothing, and what is no asset, is ignored.</summary>
    public void Release(object? asset)
    {
        foreach (var (key, one) in held)
            if (asset is not null && ReferenceEquals(one.Asset, asset))
            {
                Release(key, one);
                return;
            }
    }

    /// <summary>One user less of what lies at an address, also while it is still being loaded.</summary>
    public void Release<T>(string address)
    {
        var key = (address, AssetFormat.Of(typeof(T)));
        if (held.TryGetValue(key, out var one)) Release(key, one);
    }

    void Release((string, string) key, Held one)
    {
        if (one.Users == 0 || --one.Users > 0) return;
        resting.Add(key);
        long size = resting.Sum(SizeOf);
        while (size > MostResting) size -= DropOldest();
    }

    /// <summary>Somebody may still show it, so its pixels are left to the garbage collector.</summary>
    long DropOldest()
    {
        long size = SizeOf(resting[0]);
        held.Remove(resting[0]);
        resting.RemoveAt(0);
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

    /// <summary>A damaged file is fetched anew, once.</summary>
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
