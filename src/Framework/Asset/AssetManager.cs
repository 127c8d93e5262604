using Tavix.Engine;

namespace Tavix.Asset;

/// <summary>
/// Through it screens load everything that has an address. Each request is answered once; who loads something releases it.
/// What shows one picture after the other, as the row of a list does, takes an <see cref="AssetSlot{T}"/>.
/// </summary>
public sealed partial class AssetManager : SingletonBehaviour<AssetManager>
{
    public void LoadAssetAsync<T>(string address, Action<T?>? onLoaded, Action<string>? onFailed = null) where T : class =>
        StartRoutine(LoadAsset(address, onLoaded, onFailed));

    /// <summary>A load that a routine can wait for. A failed one gives nothing, and then says why.</summary>
    public IEnumerator<Wait> LoadAsset<T>(string address, Action<T?>? onLoaded, Action<string>? onFailed = null) where T : class
    {
        var loading = Host.Assets.Load<T>(address);
        yield return loading;
        if (loading.IsCompletedSuccessfully)
        {
            onLoaded?.Invoke(loading.Result);
            yield break;
        }
        onLoaded?.Invoke(null);
        onFailed?.Invoke(loading.Exception!.InnerException!.Message);
    }

    /// <summary>Loads the first of these addresses that can be loaded; nothing comes if none can. Unknown ones are skipped.</summary>
    public void Load<T>(IEnumerable<string> keys, Action<T?> cb) where T : class
    {
        var known = new Queue<string>(keys.Where(IsAssetAvailable<T>));
        Next();

        void Next()
        {
            if (!known.TryDequeue(out string? address)) cb(null);
            else LoadAssetAsync<T>(address, asset =>
            {
                if (asset is null) Next();
                else cb(asset);
            }, fault => Host.Log.Error(address, new IOException(fault)));
        }
    }

    public bool IsAssetAvailable<T>(string address) => Host.Assets.Has(address, typeof(T));

    /// <summary>All addresses of a kind that contain a text.</summary>
    public List<string> GetSimilarAsset<T>(string text) => Host.Assets.Find(typeof(T), text);

    /// <summary>Loads all addresses that are keys of a map, one after the other, and puts each asset in its place.</summary>
    public IEnumerator<Wait> CacheAssets<T>(IDictionary<string, T?> assets) where T : class
    {
        foreach (string address in assets.Keys.ToList()) yield return StartRoutine(LoadAsset<T>(address, asset => assets[address] = asset));
    }

    public void ReleaseAsset(object? asset) => Host.Assets.Release(asset);
}
