using Game.Asset;
using Tavix.Engine;

namespace Tavix.Asset;

/// <summary>What is downloaded together.</summary>
public enum BundleType { Title, Master, Music }

/// <summary>The content that players download from a host of static files. What they have stays on their machine.</summary>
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

    static State Own => GameHost.Current.Own<State>();
    static ContentMirror Mirror => Own.Mirror ?? throw new InvalidOperationException("This game has no content host.");

    /// <summary>The folder of this version's content on the host, without a slash at its end.</summary>
    public static string BaseUrl => Own.BaseUrl;

    /// <summary>Says where the host is. It may move while the game runs.</summary>
    /// <param name="host">Its address, with a slash at its end.</param>
    public static void Init(string host)
    {
        var own = Own;
        own.BaseUrl = host + ContentHost.Folder;
        if (own.Mirror is not null) return;

        var game = GameHost.Current;
        own.Folder ??= Path.Combine(game.DataFolder ?? throw new InvalidOperationException("There is no folder for downloaded content."), "content");
        own.Mirror = new(game.Http, own.Folder, location => location.Replace(Marker, own.BaseUrl, StringComparison.Ordinal));
        game.Assets.Add(own.Mirror);
        game.Expect(CheckContentUpdate());
    }

    /// <summary>Keeps the downloaded content in another folder than the game's other data, which several games may share.</summary>
    public static void KeepIn(string folder) => Own.Folder = folder;

    /// <summary>Gets a newer catalog if the host has one. The task tells when that is settled, and why it failed.</summary>
    public static Task CheckContentUpdate()
    {
        if (Own.Check.IsCompleted) Own.Check = Mirror.Update();
        return Own.Check;
    }

    /// <summary>Whether the host's catalog has ever been seen.</summary>
    public static bool IsKnown => Mirror.Catalog.Bundles.Count > 0;

    /// <summary>How many bytes are still to be downloaded for what carries one of these labels, or has one of these addresses.</summary>
    public static long GetSize(IReadOnlyCollection<string> keys) => Mirror.BytesLeft(Mirror.Missing(keys));

    public static ContentDownload DownloadDependenciesAsync(params IReadOnlyCollection<string> keys) => new(Mirror, Mirror.Missing(keys));
}

/// <summary>A running download, which can be watched.</summary>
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

    /// <summary>From 0 on; it is below 1 until everything is there.</summary>
    public float Progress => size == 0 ? 0 : Math.Min(.999f, 1 - mirror.BytesLeft(bundles) / (float)size);
}
