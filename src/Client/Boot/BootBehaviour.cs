using Game.Protocol;
using Game.Sdk;
using Game.Sdk.Http;

namespace Game.Boot;

/// <summary>
/// Leads into the game: finds the server, learns who the player is, brings the master data and logs in. Whatever fails is told to the player,
/// and tried again when he has read it.
/// </summary>
public sealed class BootBehaviour : Component
{
    /// <summary>The log says this when the boot begins, which is when its scene is in full view.</summary>
    public const string StartLine = "Boot Start";
    /// <summary>Up to this many bytes are downloaded without asking the player.</summary>
    const long LargeDownload = 1L << 30;

    SDKNmbImpl sdk = null!;
    SceneController owner = null!;
    Action onLoginSuccess = null!;
    Action<float>? onDownloadProgress;
    /// <summary>The server does not know the player on this device any more, and only the account service can bind the two again.</summary>
    bool isDeviceRefused;

    static PlayerManager Manager => PlayerManager.Instance;

    public void StartBoot(SceneController ownerScene, Action onSuccess, Action<float>? downloadProgress = null)
    {
        Host.Log.Info(StartLine);
        sdk = new(Node.Add<NMBTaskDispatcher>(), Manager.LoginInfo.DeviceId);
        owner = ownerScene;
        onLoginSuccess = onSuccess;
        onDownloadProgress = downloadProgress;
        Begin();
    }

    /// <summary>A large download begins only when the player knows of it.</summary>
    public void ShowDownloadSize(long size, Action onNext)
    {
        if (size <= LargeDownload) onNext();
        else owner.GetDialogManager().CreateOkDialog("", Localize("Title_download_size", $"{size / 1_000_000} MB"), onNext);
    }

    /// <summary>Says what went wrong, in a box whose one answer tries again.</summary>
    public void Tell(string text, Action again) => owner.GetDialogManager().CreateOkDialog("", text, again, okText: "Common_btn_retry");

    /// <summary>What fails before the log-in leads back here, since the server may have moved.</summary>
    void Begin() => StartRoutine(Manager.Locate(onFound: Identify, onFailed: Fail));

    void Identify(ServerAccess server) =>
        StartRoutine(sdk.InitSdk(server, PlayerManager.GetGameId(), isDeviceRefused, DownloadMaster, Fail));

    void Fail(Exception fault) => Tell(FaultText.Of(fault), Begin);

    void DownloadMaster() => StartRoutine(MasterDownload.Download(ShowDownloadSize, onDownloadProgress, fault => Tell(fault, Begin), Login));

    void Login() => StartRoutine(WaitForLogin());

    IEnumerator<Wait> WaitForLogin()
    {
        yield return Manager.Login();
        var result = Manager.ConnectResult;
        isDeviceRefused = result == Result.TokenExpired;
        if (result == Result.Ok) sdk.BindDevice(Manager.LoginInfo.ZovId);
        if (result == Result.Ok && Manager.LoginInfo.TutorialFlag is { } step) yield return GoToTutorialStep(step);
        if (Manager.ConnectRtext == ReplyTexts.Restored) owner.GetDialogManager().CreateOkDialog("", Localize("SaveRestored"), onLoginSuccess);
        else if (result == Result.Ok) onLoginSuccess();
        else Tell(ResultText.Of(result, Manager.ConnectRtext), isDeviceRefused ? Begin : Login);
    }

    /// <summary>Only once, or each return to the title would undo the steps taken since. An id above the last step ends the tutorial.</summary>
    static Wait GoToTutorialStep(int id)
    {
        Manager.LoginInfo.TutorialFlag = null;
        bool isBeyond = id > Manager.State.Tables.Core.TutorialFlag.Records.Keys.Max();
        return isBeyond ? new FinishTutorialCmd().Request().Wait() : new UpdateTutorialIdCmd { TutorialId = id }.Request().Wait();
    }
}
