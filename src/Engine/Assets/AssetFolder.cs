using System.Text;

namespace Tavix.Engine;

/// <summary>Bundles that lie in a folder with their catalog.</summary>
public sealed class AssetFolder(string folder) : IAssetSource
{
    public Catalog Catalog { get; } = Catalog.Read(File.ReadAllText(Path.Combine(folder, Catalog.FileName)));

    public Task<string> Fetch(BundleInfo bundle, bool isDamaged) => Task.FromResult(Path.Combine(folder, bundle.FileName));

    /// <summary>A file that was packed as it is, for those who cannot wait for an asset store.</summary>
    public byte[] ReadFile(string address)
    {
        if (!Catalog.Find(address, AssetFormat.Of(typeof(byte[])), out var found)) throw new FileNotFoundException($"{folder} holds no {address}.");
        using var bundle = Bundle.Open(Path.Combine(folder, found.Bundle.FileName), found.Bundle);
        return bundle.Read(found.Place);
    }

    /// <summary>Writes bundles, then the catalog that names them, and only then drops what is not named any more.</summary>
    /// <param name="root">What stands before a file's name to tell where it is fetched from.</param>
    public static void Write(string folder, string root, IEnumerable<(string[] Labels, IEnumerable<PackedAsset> Assets)> groups)
    {
        Directory.CreateDirectory(folder);
        var bundles = groups.Select(g => Bundle.Write(folder, root, g.Labels, g.Assets)).ToList();
        byte[] catalog = Encoding.UTF8.GetBytes(new Catalog(bundles).Write());
        SafeFile.Write(Path.Combine(folder, Catalog.FileName), catalog);
        SafeFile.Write(Path.Combine(folder, Catalog.HashFileName), Encoding.ASCII.GetBytes(Catalog.HashOf(catalog)));
        DropOthers(folder, bundles);
    }

    /// <summary>Deletes the bundles, and beginnings of bundles, that a catalog does not name.</summary>
    internal static void DropOthers(string folder, IEnumerable<BundleInfo> named)
    {
        var names = named.Select(b => b.FileName).ToHashSet();
        foreach (string file in Directory.GetFiles(folder, "*.bundle*"))
            if (!names.Contains(Path.GetFileName(file).Split(".bundle")[0] + ".bundle")) File.Delete(file);
    }
}
