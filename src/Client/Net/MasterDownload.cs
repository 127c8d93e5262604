namespace Game.Net;

/// <summary>Brings the master data from the content host onto this machine, and into the game.</summary>
public static class MasterDownload
{
    const string Folder = "Master/";

    /// <param name="onSize">Hears how many bytes there are to come; the download waits for its second argument to be called.</param>
    /// <param name="onFailed">Gets a text for the player; the log has the cause.</param>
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

    /// <summary>Null when the game has taken the files over, else the text for the player.</summary>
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
