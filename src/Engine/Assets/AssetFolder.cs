using System.Text;

namespace Tavix.Engine;

/// <summary>A folder of bundles with their catalog.</summary>
public sealed class AssetFolder(string folder) : IAssetSource
{
    public Catalog Catalog { get; } = Catalog.Read(File.ReadAllText(Path.Combine(folder, Catalog.FileName)));

    public Task<string> Fetch(BundleInfo bundle, bool isDamaged) => Task.FromResult(Path.Combine(folder, bundle.FileName));

    /// <summary>Returns a file that was packed unchanged, for code that runs before there is an asset store.</summary>
    public byte[] ReadFile(string address)
    {
        if (!Catalog.Find(address, AssetFormat.Of(typeof(byte[])), out var found)) throw new FileNotFoundException($"{folder} holds no {address}.");
        using var bundle = Bundle.Open(Path.Combine(folder, found.Bundle.FileName), found.Bundle);
        return bundle.Read(found.Place);
    }

    /// <summary>Writes the bundles, then the catalog that names them, and finally deletes bundles that are no longer named.</summary>
    /// <param name="root">The prefix of the file names that makes them locations to download from.</param>
    public static void Write(string folder, string root, IEnumerable<(string[] Labels, IEnumerable<PackedAsset> Assets)> groups)
    {
        Directory.CreateDirectory(folder);
        var bundles = groups.Select(g => Bundle.Write(folder, root, g.Labels, g.Assets)).ToList();
        byte[] catalog = Encoding.UTF8.GetBytes(new Catalog(bundles).Write());
        SafeFile.Write(Path.Combine(folder, Catalog.FileName), catalog);
        SafeFile.Write(Path.Combine(folder, Catalog.HashFileName), Encoding.ASCII.GetBytes(Catalog.HashOf(catalog)));
        DropOthers(folder, bundles);
    }

    /// <summary>Deletes all bundles and partial downloads that a catalog does not name.</summary>
    internal static void DropOthers(string folder, IEnumerable<BundleInfo> named)
    {
        var names = named.Select(b => b.FileName).ToHashSet();
        foreach (string file in Directory.GetFiles(folder, "*.bundle*"))
            if (!names.Contains(Path.GetFileName(file).Split(".bundle")[0] + ".bundle")) File.Delete(file);
    }
}
