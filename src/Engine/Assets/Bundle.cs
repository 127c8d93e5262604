using System.Buffers;
using System.Security.Cryptography;
using Microsoft.Win32.SafeHandles;

namespace Tavix.Engine;

/// <summary>An open bundle. Its hash is checked before anything is read from it.</summary>
public sealed class Bundle : IDisposable
{
    const int Piece = 1 << 18;

    readonly SafeFileHandle file;

    Bundle(SafeFileHandle file) => this.file = file;

    /// <summary>Opens a file. Throws an <see cref="InvalidDataException"/> if it does not match its entry in the catalog.</summary>
    public static Bundle Open(string path, BundleInfo info)
    {
        var file = File.OpenHandle(path, FileMode.Open, FileAccess.Read, FileShare.Read | FileShare.Delete);
        try
        {
            long length = RandomAccess.GetLength(file);
            if (length != info.Size) throw new InvalidDataException($"{path} has {length} bytes instead of {info.Size}.");
            if (HashOf(file) != info.Hash) throw new InvalidDataException($"{path} is damaged.");
            return new(file);
        }
        catch
        {
            file.Dispose();
            throw;
        }
    }

    static string HashOf(SafeFileHandle file)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        byte[] piece = ArrayPool<byte>.Shared.Rent(Piece);
        int read;
        for (long at = 0; (read = RandomAccess.Read(file, piece, at)) > 0; at += read) hash.AppendData(piece, 0, read);
        ArrayPool<byte>.Shared.Return(piece);
        return Convert.ToHexStringLower(hash.GetHashAndReset());
    }

    public byte[] Read(AssetPlace place)
    {
        byte[] data = new byte[place.Length];
        for (int at = 0; at < data.Length;)
        {
            int read = RandomAccess.Read(file, data.AsSpan(at), place.Offset + at);
            if (read == 0) throw new EndOfStreamException($"{place.Address} is cut off.");
            at += read;
        }
        return data;
    }

    /// <summary>
    /// Writes assets into a folder in the order of their addresses, so that the same assets
    /// always give the same file. Data that several addresses share is written once.
    /// </summary>
    /// <param name="root">The prefix of the file name that makes it a location to download from.</param>
    public static BundleInfo Write(string folder, string root, string[] labels, IEnumerable<PackedAsset> assets)
    {
        var places = new List<AssetPlace>();
        var offsets = new Dictionary<string, long>();
        string path = Path.Combine(folder, Path.GetRandomFileName());
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        long size = 0;
        using (var file = File.Create(path))
            foreach (var asset in assets.OrderBy(a => a.Address, StringComparer.Ordinal).ThenBy(a => a.Format, StringComparer.Ordinal))
            {
                string content = Convert.ToHexStringLower(SHA256.HashData(asset.Data));
                if (offsets.TryAdd(content, size))
                {
                    size += asset.Data.Length;
                    file.Write(asset.Data);
                    hash.AppendData(asset.Data);
                }
                places.Add(new(asset.Address, asset.Format, offsets[content], asset.Data.Length));
            }
        var bundle = new BundleInfo(Convert.ToHexStringLower(hash.GetHashAndReset()), size, "", labels, [.. places]);
        FileReplacement.Replace(Path.Combine(folder, bundle.FileName), path);
        return bundle with { Location = root + bundle.FileName };
    }

    public void Dispose() => file.Dispose();
}
