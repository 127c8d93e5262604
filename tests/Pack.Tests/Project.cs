/*
 * Gives the tests paths in the source tree and the assets from the packed folders. Paths start
 * from the place where this source was compiled, so the tests need that tree on the machine.
 */
using System.Runtime.CompilerServices;
using Game;
using Tavix.Engine;

namespace Pack.Tests;

/// <summary>The project's own files, and the assets that the build has packed from them.</summary>
static class Project
{
    static readonly AssetFolder[] Folders = [PackedContent.Shipped, PackedContent.Download];

    public static string PathOf(string file) => Path.GetFullPath(Path.Combine(Here(), "../..", file));

    /// <summary>The addresses of all assets, or of those of one kind.</summary>
    public static string[] Addresses(Type? kind = null) =>
    [
        .. from folder in Folders
           from bundle in folder.Catalog.Bundles
           from place in bundle.Assets
           where kind is null || place.Format == AssetFormat.Of(kind)
           select place.Address,
    ];

    /// <summary>
    /// The shipped folder is searched before the download, and an address in neither makes First
    /// throw. The lookup is repeated because the lambda can't hand out its result.
    /// </summary>
    public static T Read<T>(string address)
    {
        string format = AssetFormat.Of(typeof(T));
        var folder = Folders.First(folder => folder.Catalog.Find(address, format, out _));
        folder.Catalog.Find(address, format, out var found);
        byte[] data = new byte[found.Place.Length];
        using var bundle = File.OpenHandle(folder.Fetch(found.Bundle, isDamaged: false).Result);
        RandomAccess.Read(bundle, data, found.Place.Offset);
        return (T)AssetFormat.Read(format, data);
    }

    /// <summary>
    /// The compiler fills in the path of the calling source file, so the call has to come from this
    /// folder for "../.." to reach the root.
    /// </summary>
    static string Here([CallerFilePath] string file = "") => Path.GetDirectoryName(file)!;
}
