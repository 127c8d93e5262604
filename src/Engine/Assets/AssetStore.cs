namespace Tavix.Engine;

/// <summary>Where the files of a catalog's bundles come from.</summary>
public interface IBundleSource
{
    /// <summary>The path of a bundle's file, once it is there.</summary>
    /// <param name="isDamaged">The file that is there cannot be used.</param>
    Task<string> Fetch(BundleInfo bundle, bool isDamaged);
}

/// <summary>Bundles that came with the program.</summary>
public sealed class BundleFolder(string folder) : IBundleSource
{
    public Task<string> Fetch(BundleInfo bundle, bool isDamaged) => Task.FromResult(Path.Combine(folder, bundle.FileName));
}

/// <summary>
/// Finds assets by their addresses in all known catalogs, and loads them on other threads. Whoever loads one is counted as its user until
/// he releases it; with the last user it goes. Templates are found here too, and are there at once.
/// </summary>
public sealed class AssetStore(Templates templates) : IDisposable
{
    sealed class Held(Task<object> asset)
    {
        public Task<object> Asset => asset;
        public int Users { get; set; }
    }

    readonly List<(Catalog Catalog, IBundleSource Source)> catalogs = [];
    readonly Dictionary<string, Task<Bundle>> bundles = [];
    readonly Dictionary<(string Address, string Format), Held> held = [];

    public IEnumerable<Catalog> Catalogs => catalogs.Select(c => c.Catalog);

    /// <summary>Makes a catalog's assets known, in place of an older catalog's if it comes from the same source.</summary>
    public void Add(Catalog catalog, IBundleSource source)
    {
        int known = catalogs.FindIndex(c => c.Source == source);
        if (known < 0) catalogs.Add((catalog, source));
        else catalogs[known] = (catalog, source);
    }

    /// <summary>Whether an address leads to an asset of a type, wherever its file may be now.</summary>
    public bool Has(string address, Type type) =>
        type == typeof(Template) ? templates.Find(address) is not null : Find(address, AssetFormat.Of(type)) is not null;

    /// <summary>Loads an asset, or gives the one that others use already.</summary>
    public async Task<T> Load<T>(string address) where T : class
    {
        if (typeof(T) == typeof(Template)) return templates.Find(address) as T ?? throw Unknown(address);
        var key = (address, AssetFormat.Of(typeof(T)));
        if (!held.TryGetValue(key, out var asset) || asset.Asset.IsFaulted) held[key] = asset = new(Read(key.address, key.Item2));
        asset.Users++;
        return (T)await asset.Asset.ConfigureAwait(false);
    }

    /// <summary>One user less. Nothing, and what is no asset, is ignored.</summary>
    public void Release(object? asset)
    {
        foreach (var (key, one) in held)
            if (one.Asset.IsCompletedSuccessfully && ReferenceEquals(one.Asset.Result, asset))
            {
                if (--one.Users > 0) return;
                held.Remove(key);
                AssetFormat.Free(asset!);
                return;
            }
    }

    Task<object> Read(string address, string format)
    {
        if (Find(address, format) is not (var bundle, var place, var source)) return Task.FromException<object>(Unknown(address));
        if (!bundles.TryGetValue(bundle.Hash, out var file) || file.IsFaulted) bundles[bundle.Hash] = file = Task.Run(() => Open(bundle, source));
        return Task.Run(async () => AssetFormat.Read(format, (await file).Read(place)));
    }

    /// <summary>A damaged file is fetched anew, once.</summary>
    static async Task<Bundle> Open(BundleInfo bundle, IBundleSource source)
    {
        try { return Bundle.Open(await source.Fetch(bundle, false), bundle); }
        catch (InvalidDataException) { return Bundle.Open(await source.Fetch(bundle, true), bundle); }
    }

    (BundleInfo, AssetPlace, IBundleSource)? Find(string address, string format)
    {
        foreach (var (catalog, source) in catalogs)
            if (catalog.Find(address, format, out var found)) return (found.Bundle, found.Place, source);
        return null;
    }

    static FileNotFoundException Unknown(string address) => new($"There is no {address}.");

    public void Dispose()
    {
        foreach (var one in held.Values)
            if (one.Asset.IsCompletedSuccessfully) AssetFormat.Free(one.Asset.Result);
        foreach (var file in bundles.Values)
            if (file.IsCompletedSuccessfully) file.Result.Dispose();
    }
}
