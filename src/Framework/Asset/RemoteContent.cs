using Game.Asset;
using Tavix.Engine;

namespace Tavix.Asset;

/// <summary>The groups in which content is downloaded.</summary>
public enum BundleType { Title, Master, Music }

/// <summary>The content that players download from a file server. It is kept on their machine.</summary>
public static class RemoteContent
{
    const string Marker = "BASE_URL";

    sealed class State
    {
        public string BaseUrl = "";
        public string? Folder;
        public ContentMirror? Mirror;
        public Task Check = Task.CompletedTask;
    }

    static State Own => GameHost.Current.GetOrCreate<State>();
    static ContentMirror Mirror => Own.Mirror ?? throw new InvalidOperationException("This game has no content host.");

    /// <summary>The folder of this version's content on the server, without a slash at the end.</summary>
    public static string BaseUrl => Own.BaseUrl;

    /// <summary>Sets the server. It can change while the game runs.</summary>
    /// <param name="host">The server's address, with a slash at the end.</param>
    public static void Init(string host)
    {
        var own = Own;
        own.BaseUrl = host + ContentHost.Folder;
        if (own.Mirror is not null) return;

        var game = GameHost.Current;
        own.Folder ??= Path.Combine(game.DataFolder ?? throw new InvalidOperationException("There is no folder for downloaded content."), "content");
        own.Mirror = new(game.Http, own.Folder, location => location.Replace(Marker, own.BaseUrl, StringComparison.Ordinal));
        game.Assets.Add(own.Mirror);
        game.AddPendingWork(CheckContentUpdate());
    }

    /// <summary>Sets another folder for the downloaded content than that of the game's other data. Several games can share it.</summary>
    public static void SetFolder(string folder) => Own.Folder = folder;

    /// <summary>Downloads the catalog if the server has a newer one. If this fails, the task contains the reason.</summary>
    public static Task CheckContentUpdate()
    {
        if (Own.Check.IsCompleted) Own.Check = Mirror.Update();
        return Own.Check;
    }

    /// <summary>Whether a catalog was ever downloaded.</summary>
    public static bool IsKnown => Mirror.Catalog.Bundles.Count > 0;

    /// <summary>Returns how many bytes must still be downloaded for these labels or addresses.</summary>
    public static long GetSize(IReadOnlyCollection<string> keys) => Mirror.BytesLeft(Mirror.Missing(keys));

    public static ContentDownload DownloadDependenciesAsync(params IReadOnlyCollection<string> keys) => new(Mirror, Mirror.Missing(keys));
}

/// <summary>A running download with its progress.</summary>
public sealed class ContentDownload
{
    readonly ContentMirror mirror;
    readonly IReadOnlyCollection<BundleInfo> bundles;
    readonly long size;

    internal ContentDownload(ContentMirror mirror, IReadOnlyCollection<BundleInfo> bundles)
    {
        this.mirror = mirror;
        this.bundles = bundles;
        size = mirror.BytesLeft(bundles);
        Task = mirror.Download(bundles);
    }

    public Task Task { get; }
    public bool IsEmpty => bundles.Count == 0;

    /// <summary>From 0 to 1. It stays below 1 until everything is downloaded.</summary>
    public float Progress => size == 0 ? 0 : Math.Min(.999f, 1 - mirror.BytesLeft(bundles) / (float)size);
}
