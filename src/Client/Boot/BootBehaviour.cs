using Game.Asset;
using Game.Net;
using Tavix.Asset;
using Tavix.Dialog;
using Tavix.Engine;
using Tavix.Scene;
using Tavix.Web;
using static Tavix.Language.StringLocalization;

namespace Game.Boot;

/// <summary>
/// Leads into the game: finds the server, learns who the player is, brings the master data and logs in. Whatever fails is told to the player,
/// and tried again when he has read it.
/// </summary>
public sealed class BootBehaviour : Component
{
    SceneController owner = null!;
    System.Action onLoginSuccess = null!;
    Action<float>? onDownloadProgress;

    static PlayerManager Manager => PlayerManager.Instance;

    public void StartBoot(SceneController owner, System.Action onLoginSuccess, Action<float>? onDownloadProgress = null)
    {
        (this.owner, this.onLoginSuccess, this.onDownloadProgress) = (owner, onLoginSuccess, onDownloadProgress);
        StartRoutine(FindServer());
    }

    IEnumerator<Wait> FindServer()
    {
        var search = Task.Run(Manager.FindServer);
        yield return search;
        if (!search.IsCompletedSuccessfully)
        {
            Host.Log.Info($"No server is found: {search.Exception?.GetBaseException().Message}");
            Tell(Localize("ConnectFailed"), () => StartRoutine(FindServer()));
            yield break;
        }
        string web = search.Result.WebAddress + "/";
        RemoteContent.Init(web);
        WebPages.Root = new(web + ContentHost.PagesFolder + "/");
        Download();
    }

    void Download() => StartRoutine(MasterDownload.Download((size, next) => DownloadSize.Ask(owner, size, next), onDownloadProgress, fault => Tell(fault, Download), Login));

    void Login() => StartRoutine(LogIn());

    IEnumerator<Wait> LogIn()
    {
        yield return Manager.Login();
        if (Manager.ConnectResult == Msg.Result.Ok) onLoginSuccess();
        else Tell(Localize(Manager.ConnectResult.ToString()), Login);
    }

    void Tell(string text, System.Action again) => owner.GetDialogManager().CreateOkDialog("", text, again, okText: "Common_btn_retry");
}

/// <summary>A large download begins only when the player knows of it.</summary>
static class DownloadSize
{
    const long Large = 1L << 30;

    public static void Ask(SceneController scene, long size, System.Action next)
    {
        if (size <= Large) next();
        else scene.GetDialogManager().CreateOkDialog("", string.Format(Localize("Title_download_size"), $"{size / 1_000_000} MB"), next);
    }
}
