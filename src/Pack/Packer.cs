using System.Collections.Concurrent;
using Art;
using Game.Asset;
using SkiaSharp;
using Tavix.Engine;

namespace Game.Pack;

/// <summary>
/// Converts the content folder into the assets that are installed with the game
/// and those that players download. The same content always gives the same files.
/// </summary>
public sealed class Packer(string folder, string output)
{
    internal const string SoundPrefix = "Sound/";

    readonly string shipped = Path.Combine(output, "shipped");
    readonly string host = Path.Combine(output, "host", ContentHost.Folder);
    readonly string pages = Path.Combine(folder, ContentHost.PagesFolder), packedPages = Path.Combine(output, "host", ContentHost.PagesFolder);
    readonly string hashFile = Path.Combine(output, "made-from");

    /// <summary>Packs the content, and returns its faults with their file and line. If there are none, everything was packed.</summary>
    public IReadOnlyList<string> Run()
    {
        var sources = SourceHashes.Of(folder);
        var before = SourceHashes.Read(hashFile);
        if (sources == before && IsWhole(shipped) && IsWhole(host) && ArePagesWhole()) return [];

        var content = new Content(folder);
        var list = new AssetList(folder);
        var (assets, missing) = MakeAll(list, content, arePicturesKept: sources.Pictures == before?.Pictures);
        string[] faults = [.. content.Faults, .. list.Faults, .. missing, .. content.Stories.FindMissing(assets.ContainsKey)];
        if (faults.Length > 0) return faults;

        var bundles = list.Groups.Select(group => (group.Labels, group.Addresses.Keys.SelectMany(address => assets[address]))).ToList();
        Directory.CreateDirectory(output);
        // Without the hash file, an interrupted run does not look like a complete one.
        File.Delete(hashFile);
        AssetFolder.Write(shipped, "", bundles[..1]);
        AssetFolder.Write(host, "BASE_URL/", bundles[1..]);
        CopyPages();
        sources.Write(hashFile);
        return [];
    }

    /// <summary>Whether all bundles of a folder are unchanged since they were packed.</summary>
    static bool IsWhole(string folder)
    {
        try
        {
            foreach (var bundle in new AssetFolder(folder).Catalog.Bundles) Bundle.Open(Path.Combine(folder, bundle.FileName), bundle).Dispose();
            return true;
        }
        catch (Exception e) when (e is IOException or InvalidDataException) { return false; }
    }

    (IReadOnlyDictionary<string, PackedAsset[]> Assets, IEnumerable<string> Faults) MakeAll(AssetList list, Content content, bool arePicturesKept)
    {
        SKGraphics.Init();
        // The old bundles must be closed before the new ones are written, since Windows cannot replace open files.
        using var cache = arePicturesKept ? PictureCache.Open(shipped, host) : null;
        var assets = new ConcurrentDictionary<string, PackedAsset[]>();
        var faults = new ConcurrentBag<string>();
        // The processors take single assets and not blocks of them, since a figure takes a thousand times as long as a sound.
        var all = Partitioner.Create(list.Groups.SelectMany(group => group.Addresses), EnumerablePartitionerOptions.NoBuffering);
        Parallel.ForEach(all, new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount }, wanted =>
        {
            var (address, source) = wanted;
            try
            {
                assets[address] = Make(address, content, cache);
                if (assets[address] is []) faults.Add($"{source}: there is no {address}");
            }
            catch (Exception e) when (e is not OutOfMemoryException)
            {
                faults.Add($"{source}: {address} cannot be made: {e.Message}");
            }
        });
        return (assets, faults.Order(StringComparer.Ordinal));
    }

    PackedAsset[] Make(string address, Content content, PictureCache? cache)
    {
        if (content.Files.TryGetValue(address, out var master)) return [AssetFormat.Pack(address, master.Write())];
        if (content.Stories.Find(address) is { } story) return [AssetFormat.Pack(address, story)];
        if (!address.StartsWith(SoundPrefix, StringComparison.Ordinal)) return cache?.Find(address) ?? Drawn.Make(address);

        string sound = Path.Combine(folder, "sound", address[SoundPrefix.Length..] + ".ogg");
        return File.Exists(sound) ? [new(address, AssetFormat.Of(typeof(SoundClip)), File.ReadAllBytes(sound))] : [];
    }

    bool ArePagesWhole() => Pages.All(page => File.Exists(page.Packed) && File.ReadAllBytes(page.Packed).SequenceEqual(File.ReadAllBytes(page.Source)));

    void CopyPages()
    {
        if (Directory.Exists(packedPages)) Directory.Delete(packedPages, recursive: true);
        foreach (var (source, packed) in Pages) SafeFile.Write(packed, File.ReadAllBytes(source));
    }

    IEnumerable<(string Source, string Packed)> Pages =>
        from page in Directory.GetFiles(pages, "*.html", SearchOption.AllDirectories)
        select (page, Path.Combine(packedPages, Path.GetRelativePath(pages, page)));
}
