using Game.Master;
using Tavix;
using Tavix.Asset;
using Tavix.Engine;

namespace Game.Boot;

/// <summary>Brings the master data from the content host onto this machine, and into the game.</summary>
public static class MasterDownload
{
    const string Folder = "Master/";

    /// <param name="onSize">Hears how many bytes there are to come; the download waits for its second argument to be called.</param>
    /// <param name="onFailed">Gets a text for the player; the log has the cause.</param>
    public static IEnumerator<Wait> Download(Action<long, Action>? onSize, Action<float>? onProgress, Action<string> onFailed, Action onLoaded)
    {
        var (game, assets) = (GameHost.Current, AssetManager.Instance);
        bool? isHere = null;
        assets.StartRoutine(assets.DownloadAsset([BundleType.Master], onSize, onProgress, fault =>
        {
            isHere = false;
            onFailed(fault);
        }, () => isHere = true));
        yield return Wait.Until(() => isHere != null);
        if (isHere == false) yield break;

        var files = game.Assets.Find(typeof(byte[]), Folder).ToDictionary(address => address, game.Assets.Load<byte[]>);
        yield return Task.WhenAll(files.Values);
        string? broken = null;
        ServiceLocator<MasterManager>.Instance!.LoadMasterData(address => files.TryGetValue(address, out var file) ? file.GetAwaiter().GetResult()
            : throw new FileNotFoundException($"The content host offers no {address}."), fault => broken = fault);
        foreach (string address in files.Keys) game.Assets.Release<byte[]>(address);
        if (broken == null)
        {
            onLoaded();
            yield break;
        }
        game.Log.Error("the master data", new IOException(broken));
        onFailed(Tavix.Language.StringLocalization.Localize("MasterDataError"));
    }
}
