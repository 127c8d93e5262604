/*
 * Looks up packed assets in the bundles of an earlier run. The constructor reads the catalog of
 * each folder, opens its bundles and indexes their assets by address. Find then reads the data
 * from these open bundles, so it must not be called after Dispose.
 */
using Game.Asset;
using Tavix.Engine;

namespace Game.Pack;

/// <summary>What the last run drew: as long as the art library stays the same, so do its pictures.</summary>
sealed class DrawnBefore : IDisposable
{
    readonly Dictionary<string, List<(Bundle Bundle, AssetPlace Place)>> assets = [];
    readonly List<Bundle> bundles = [];

    public DrawnBefore(params string[] folders)
    {
        foreach (string folder in folders)
            foreach (var info in Catalog.Read(File.ReadAllText(Path.Combine(folder, Catalog.FileName))).Bundles)
            {
                var bundle = Bundle.Open(Path.Combine(folder, info.FileName), info);
                bundles.Add(bundle);
                foreach (var place in info.Assets)
                {
                    // One address can stand for several assets, even across bundles; Find returns
                    // them all, or null for an unknown address.
                    if (!assets.TryGetValue(place.Address, out var same)) assets.Add(place.Address, same = []);
                    same.Add((bundle, place));
                }
            }
    }

    public IReadOnlyList<PackedAsset>? Find(string address) =>
        assets.GetValueOrDefault(address)?.ConvertAll(a => new PackedAsset(address, a.Place.Format, a.Bundle.Read(a.Place)));

    public void Dispose() => bundles.ForEach(b => b.Dispose());
}
