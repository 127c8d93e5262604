namespace Game.Net;

/// <summary>Downloads the master data from the content host, and loads it into the game.</summary>
public static class MasterDownload
{
    const string Folder = "Master/";

    /// <param name="onSize">Receives the number of bytes to download. The download begins when its second argument is called.</param>
    /// <param name="onFailed">Receives a text for the player. The cause is written to the log.</param>
    public static IEnumerator<Wait> Download(Action<long, Action>? onSize, Action<float>? onProgress, Action<string> onFailed, Action onLoaded)
    {
        var assets = AssetManager.Instance;
        bool isHere = false;
        string? fault = null;
        assets.StartRoutine(assets.DownloadAsset([BundleType.Master], onSize, onProgress, text => fault = text, () => isHere = true));
        yield return Wait.Until(() => isHere || fault != null);
        if (isHere)
        {
            var store = assets.Host.Assets;
            var files = store.Find(typeof(byte[]), Folder).ToDictionary(address => address, store.Load<byte[]>);
            var reading = Task.WhenAll(files.Values);
            yield return reading;
            fault = reading.Exception is { } unread ? Report(FaultText.Of(unread), unread.GetBaseException().Message) : Load(files);
            foreach (string address in files.Keys) store.Release<byte[]>(address);
        }
        if (fault == null) onLoaded();
        else onFailed(fault);
    }

    /// <summary>Loads the files into the game. Returns null if that succeeds, and otherwise a text for the player.</summary>
    static string? Load(Dictionary<string, Task<byte[]>> files)
    {
        string? fault = null;
        ServiceLocator<MasterManager>.Instance!.LoadMasterData(
            address => files.GetValueOrDefault(address)?.Result ?? throw new FileNotFoundException($"The content host offers no {address}."),
            cause =>
            {
                GameHost.Current.Log.Error($"MasterSet.Load() failed, error={cause}");
                fault = Report(Localize("MasterDataError"), cause);
            },
            GameHost.Current.Log.Warn);
        return fault;
    }

    static string Report(string text, string cause)
    {
        GameHost.Current.Log.Warn($"Enter game download master failed {cause}");
        return text;
    }
}
