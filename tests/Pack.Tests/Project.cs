using System.Runtime.CompilerServices;
using Game;
using Tavix.Engine;

namespace Pack.Tests;

/// <summary>The project's own files, and what the build packed of them.</summary>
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

    static string Here([CallerFilePath] string file = "") => Path.GetDirectoryName(file)!;
}
