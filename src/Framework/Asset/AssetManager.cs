using Tavix.Engine;

namespace Tavix.Asset;

/// <summary>
/// Loads all assets of the screens by address. Each request calls back exactly once, and the caller releases the asset.
/// Use an <see cref="AssetSlot{T}"/> for something that shows one picture after another, such as a cell of a list.
/// </summary>
public sealed partial class AssetManager : SingletonBehaviour<AssetManager>
{
    public void LoadAssetAsync<T>(string address, Action<T?>? onLoaded, Action<string>? onFailed = null) where T : class =>
        StartRoutine(LoadAsset(address, onLoaded, onFailed));

    /// <summary>
    /// Loads an asset; a routine can wait for it. If it fails, <paramref name="onLoaded"/> receives null, and <paramref name="onFailed"/> the reason.
    /// </summary>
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

    /// <summary>Loads the first of these addresses that works, or returns null. Unknown addresses are skipped.</summary>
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

    /// <summary>Returns all addresses of a type that contain a text.</summary>
    public List<string> GetSimilarAsset<T>(string text) => Host.Assets.Find(typeof(T), text);

    /// <summary>Loads the assets for all keys of a map, one after another, and stores them as its values.</summary>
    public IEnumerator<Wait> CacheAssets<T>(IDictionary<string, T?> assets) where T : class
    {
        foreach (string address in assets.Keys.ToList()) yield return StartRoutine(LoadAsset<T>(address, asset => assets[address] = asset));
    }

    public void ReleaseAsset(object? asset) => Host.Assets.Release(asset);
}
