using Game.Asset;
using Tavix.Engine;

namespace Game;

/// <summary>What the packer made of the content folder: it lies beside a published program, else where the build put it.</summary>
public static class PackedContent
{
    static readonly string Folder = Path.Combine(AppContext.BaseDirectory, "content") is var beside && Directory.Exists(beside) ? beside : (string)AppContext.GetData("PackedContent")!;

    /// <summary>What players download, as a host of static files offers it.</summary>
    public static string Host => Path.Combine(Folder, "host");

    /// <summary>What is there before any download.</summary>
    public static Catalog Shipped => Read(ShippedFolder);
    public static Catalog Download => Read(Path.Combine(Host, ContentHost.Folder));

    static string ShippedFolder => Path.Combine(Folder, "shipped");

    public static void AddShipped(AssetStore assets) => assets.Add(Shipped, new BundleFolder(ShippedFolder));

    static Catalog Read(string folder) => Catalog.Read(File.ReadAllText(Path.Combine(folder, ContentHost.CatalogFile)));
}
