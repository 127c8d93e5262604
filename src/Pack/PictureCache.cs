using Tavix.Engine;

namespace Game.Pack;

/// <summary>The pictures of the last run. They are reused as long as the art library does not change.</summary>
sealed class PictureCache : IDisposable
{
    static readonly string[] DrawnFormats =
        [.. new[] { typeof(Sprite), typeof(FigureData), typeof(EffectData), typeof(GifImageData) }.Select(AssetFormat.Of)];

    readonly List<Bundle> bundles = [];
    readonly Dictionary<string, (Bundle Bundle, AssetPlace[] Places)> assets = [];

    /// <summary>Opens the undamaged bundles in these folders. The pictures of the others are drawn again.</summary>
    public static PictureCache Open(params string[] folders)
    {
        var cache = new PictureCache();
        try
        {
            foreach (string folder in folders) cache.Add(folder);
        }
        catch (Exception e) when (e is IOException or InvalidDataException)
        {
            Console.WriteLine($"Pictures are drawn again: {e.Message}");
        }
        return cache;
    }

    void Add(string folder)
    {
        foreach (var info in new AssetFolder(folder).Catalog.Bundles)
        {
            var bundle = Bundle.Open(Path.Combine(folder, info.FileName), info);
            bundles.Add(bundle);
            foreach (var places in info.Assets.Where(place => DrawnFormats.Contains(place.Format)).GroupBy(place => place.Address))
                assets[places.Key] = (bundle, [.. places]);
        }
    }

    public PackedAsset[]? Find(string address) => assets.TryGetValue(address, out var found)
        ? [.. found.Places.Select(place => new PackedAsset(address, place.Format, found.Bundle.Read(place)))]
        : null;

    public void Dispose() => bundles.ForEach(bundle => bundle.Dispose());
}
