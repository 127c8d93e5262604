using Tavix.Engine;

namespace Tavix.Asset;

/// <summary>Downloads content by its labels.</summary>
partial class AssetManager
{
    /// <summary>Downloads all content with these labels that is not on this machine yet.</summary>
    /// <param name="onSize">Receives the number of bytes to download. The download starts when the callback in its second argument is called.</param>
    /// <param name="onFailed">Receives an error text for the player. The cause is logged.</param>
    public IEnumerator<Wait> DownloadAsset(
        BundleType[] labels, Action<long, Action>? onSize, Action<float>? onProgress, Action<string>? onFailed, Action? onLoaded)
    {
        string[] keys = [.. labels.Select(label => label.ToString())];
        var check = RemoteContent.CheckContentUpdate();
        yield return check;
        if (check.IsFaulted) Host.Log.Warn($"CheckForCatalogUpdates 終了：Failed {check.Exception!.GetBaseException().Message}");
        else Host.Log.Debug("CheckForCatalogUpdates 終了：Succeeded");
        long size = RemoteContent.GetSize(keys);
        // If the server cannot be reached, the game continues with the content that it has, provided that this is complete.
        if (check.IsFaulted && (!RemoteContent.IsKnown || size > 0)) Fail(check.Exception!, onFailed);
        else if (size == 0 || onSize is null) yield return StartRoutine(DownloadAsset(keys, onProgress, onFailed, onLoaded));
        else onSize(size, () => StartRoutine(DownloadAsset(keys, onProgress, onFailed, onLoaded)));
    }

    IEnumerator<Wait> DownloadAsset(string[] keys, Action<float>? onProgress, Action<string>? onFailed, Action? onLoaded)
    {
        var download = RemoteContent.DownloadDependenciesAsync(keys);
        for (bool isDone = download.IsEmpty; !isDone; isDone = download.Task.IsCompleted)
        {
            float progress = download.Progress;
            Host.Log.Trace($"Download progress {progress}");
            onProgress?.Invoke(progress);
            yield return Wait.FrameOf(download.Task);
        }
        onProgress?.Invoke(1);
        if (download.Task.IsCompletedSuccessfully) onLoaded?.Invoke();
        else Fail(download.Task.Exception!, onFailed);
    }

    void Fail(AggregateException fault, Action<string>? onFailed)
    {
        Host.Log.Warn($"Download assets error {fault.InnerException!.Message}");
        onFailed?.Invoke(FaultText.Of(fault));
    }
}
