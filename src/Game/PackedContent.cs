using Game.Asset;
using Tavix.Engine;

namespace Game;

/// <summary>The output of the packer. It lies beside a published program, otherwise where the build has written it.</summary>
public static class PackedContent
{
    static readonly string Beside = Path.Combine(AppContext.BaseDirectory, "content");
    static readonly string Folder = Directory.Exists(Beside) ? Beside : AppContext.GetData("PackedContent") as string ?? Beside;

    /// <summary>The files that players download, in the layout of the content server.</summary>
    public static string Host => Path.Combine(Folder, "host");

    /// <summary>The assets that are installed with the game.</summary>
    public static AssetFolder Shipped => new(Path.Combine(Folder, "shipped"));

    /// <summary>The assets that are normally downloaded, for games without a content server.</summary>
    public static AssetFolder Download => new(Path.Combine(Host, ContentHost.Folder));
}
