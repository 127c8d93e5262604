using System.Security.Cryptography;
using System.Text;
using Art;
using Game.Asset;
using Game.Master;
using SkiaSharp;
using Tavix.Engine;

namespace Game.Pack;

/// <summary>
/// Turns the content folder into what ships with the game and what its host offers for download. The same content gives the same files.
/// </summary>
sealed class Packer(string folder, string output)
{
    const string SealFile = "made-from";

    readonly string shipped = Path.Combine(output, "shipped"), host = Path.Combine(output, "host", ContentHost.Folder);
    readonly List<string> faults = [];

    /// <summary>What is wrong with the content, each with its file and line. Empty when everything is packed.</summary>
    public IReadOnlyList<string> Run()
    {
        // What the pictures are made from, and everything else.
        string[] seal =
        [
            $"{AssetFormat.Version} {HashOf(typeof(Drawn).Assembly.Location)}",
            HashOf([typeof(Packer).Assembly.Location, .. Directory.GetFiles(folder, "*", SearchOption.AllDirectories)]),
        ];
        string sealFile = Path.Combine(output, SealFile);
        string[] before = File.Exists(sealFile) ? File.ReadAllLines(sealFile) : [];
        if (seal.SequenceEqual(before)) return faults;

        var content = new Content(folder);
        faults.AddRange(content.Faults);
        using var drawn = before is [var art, _] && art == seal[0] ? new DrawnBefore(shipped, host) : null;
        SKGraphics.Init();
        var groups = new AssetList(folder).Groups.Select(group => (group.Labels, Make(group))).ToList();
        if (faults.Count > 0) return faults;

        Directory.CreateDirectory(output);
        File.Delete(sealFile);
        AssetFolder.Write(shipped, "", groups[..1]);
        AssetFolder.Write(host, "BASE_URL/", groups[1..]);
        foreach (string page in Directory.GetFiles(Path.Combine(folder, ContentHost.PagesFolder), "*", SearchOption.AllDirectories))
            SafeFile.Write(Path.Combine(output, "host", Path.GetRelativePath(folder, page)), File.ReadAllBytes(page));
        File.WriteAllLines(sealFile, seal);
        return faults;

        IEnumerable<PackedAsset> Make(AssetGroup group) =>
            group.Addresses.AsParallel().SelectMany(wanted =>
            {
                var (address, source) = wanted;
                try
                {
                    var made = Find(address);
                    if (made.Count == 0) Fault($"{source}: there is no {address}");
                    return made;
                }
                catch (Exception e) when (e is not OutOfMemoryException)
                {
                    Fault($"{source}: {address} cannot be made: {e.Message}");
                    return [];
                }
            }).ToList();

        IReadOnlyList<PackedAsset> Find(string address)
        {
            string sound = Path.Combine(folder, "sound", address[(address.IndexOf('/') + 1)..] + ".ogg");
            if (content.Files.TryGetValue(address, out var master)) return [AssetFormat.Pack(address, master.Write())];
            if (content.Stories.TryGetValue(address, out string? story)) return [AssetFormat.Pack(address, story)];
            if (address.StartsWith("Sound/", StringComparison.Ordinal)) return File.Exists(sound) ? [new(address, AssetFormat.Of(typeof(SoundClip)), File.ReadAllBytes(sound))] : [];
            return drawn?.Find(address) ?? Drawn.Make(address);
        }
    }

    void Fault(string fault)
    {
        lock (faults) faults.Add(fault);
    }

    static string HashOf(params string[] files)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (string file in files.Order(StringComparer.Ordinal))
        {
            hash.AppendData(Encoding.UTF8.GetBytes(file));
            hash.AppendData(File.ReadAllBytes(file));
        }
        return Convert.ToHexStringLower(hash.GetHashAndReset());
    }
}
