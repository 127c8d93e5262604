using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Tavix.Engine;

/// <summary>The place of an asset in its bundle. A picture and a sound can have the same address, so the format is part of the key.</summary>
public sealed record AssetPlace(string Address, string Format, long Offset, int Length);

/// <summary>A file that contains assets. Its hash is its name, and is checked before anything is read from the file.</summary>
/// <param name="Hash">SHA-256 in lower-case hexadecimal digits.</param>
/// <param name="Location">Where the file is fetched from.</param>
/// <param name="Labels">The names by which a part of the content can be downloaded.</param>
public sealed record BundleInfo(string Hash, long Size, string Location, string[] Labels, AssetPlace[] Assets)
{
    public string FileName => Hash + ".bundle";
}

/// <summary>The contents of a set of bundles. Its file has a line for each bundle, followed by a line for each of its assets.</summary>
public sealed class Catalog
{
    /// <summary>The file of the catalog, and a file with its hash, which shows whether there is a newer one.</summary>
    public const string FileName = "catalog.tsv", HashFileName = "catalog.hash";
    const int HashDigits = 64;

    readonly Dictionary<(string Address, string Format), (BundleInfo Bundle, AssetPlace Place)> places = [];

    public Catalog(IReadOnlyList<BundleInfo> bundles)
    {
        Bundles = bundles;
        foreach (var bundle in bundles)
            foreach (var place in bundle.Assets) places.Add((place.Address, place.Format), (bundle, place));
    }

    public IReadOnlyList<BundleInfo> Bundles { get; }

    /// <summary>The hash of the text from which it was read; null for a new catalog.</summary>
    public string? Hash { get; private init; }

    internal static string HashOf(byte[] file) => Convert.ToHexStringLower(SHA256.HashData(file));

    public bool Find(string address, string format, out (BundleInfo Bundle, AssetPlace Place) found) => places.TryGetValue((address, format), out found);

    /// <summary>Reads the format of <see cref="Write"/>. Throws an <see cref="InvalidDataException"/> for anything else.</summary>
    public static Catalog Read(string text)
    {
        var bundles = new List<BundleInfo>();
        var assets = new List<AssetPlace>();
        BundleInfo? current = null;
        int number = 0;
        try
        {
            foreach (var line in text.AsSpan().EnumerateLines())
            {
                number++;
                if (line.IsEmpty) continue;
                string[] cells = line.ToString().Split('\t');
                if (cells[0] == "bundle")
                {
                    Close();
                    current = new(ReadHash(cells[1]), Number(cells[2], long.MaxValue), cells[3],
                        cells[4].Split(',', StringSplitOptions.RemoveEmptyEntries), []);
                    continue;
                }
                if (current is null) throw new FormatException("an asset without a bundle");
                long offset = Number(cells[2], current.Size);
                assets.Add(new(cells[0], cells[1], offset, (int)Number(cells[3], Math.Min(current.Size - offset, Array.MaxLength))));
            }
            Close();
            return new(bundles) { Hash = HashOf(Encoding.UTF8.GetBytes(text)) };
        }
        catch (Exception e) when (e is FormatException or OverflowException or IndexOutOfRangeException or ArgumentException)
        {
            throw new InvalidDataException($"The catalog cannot be read: line {number}: {e.Message}", e);
        }

        void Close()
        {
            if (current is not null) bundles.Add(current with { Assets = [.. assets] });
            assets.Clear();
        }
    }

    static string ReadHash(string text) =>
        text.Length == HashDigits && text.All(char.IsAsciiHexDigitLower) ? text : throw new FormatException($"{text} is no hash");

    static long Number(string text, long max)
    {
        long number = long.Parse(text, NumberStyles.None, CultureInfo.InvariantCulture);
        return number <= max ? number : throw new FormatException($"{number} is more than {max}");
    }

    public string Write()
    {
        var text = new StringBuilder();
        foreach (var bundle in Bundles)
        {
            text.Append(CultureInfo.InvariantCulture, $"bundle\t{bundle.Hash}\t{bundle.Size}\t{bundle.Location}\t{string.Join(',', bundle.Labels)}\n");
            foreach (var place in bundle.Assets)
                text.Append(CultureInfo.InvariantCulture, $"{place.Address}\t{place.Format}\t{place.Offset}\t{place.Length}\n");
        }
        return text.ToString();
    }
}
