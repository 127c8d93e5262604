using Game.Asset;
using Tavix.Engine;

namespace Game;

/// <summary>What the packer made of the content folder: it lies beside a published program, else where the build put it.</summary>
public static class PackedContent
{
    static readonly string Beside = Path.Combine(AppContext.BaseDirectory, "content");
    static readonly string Folder = Directory.Exists(Beside) ? Beside : (string)AppContext.GetData("PackedContent")!;

    /// <summary>What players download, as a host of static files offers it.</summary>
    public static string Host => Path.Combine(Folder, "host");

    /// <summary>What is there before any download.</summary>
    public static AssetFolder Shipped => new(Path.Combine(Folder, "shipped"));

    /// <summary>What is downloaded, for those who play without a host.</summary>
    public static AssetFolder Download => new(Path.Combine(Host, ContentHost.Folder));
}
