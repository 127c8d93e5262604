using Game.Protocol;
using Game.Sdk;
using Game.Sdk.Http;

namespace Game.Boot;

/// <summary>
/// Starts the game behind the title: finds the server, identifies the player, downloads the master data and logs in. After a failure the player gets
/// a message, and the step is repeated once the message is closed.
/// </summary>
public sealed class BootBehaviour : Component
{
    /// <summary>The line in the log when the start begins, which is when its scene is fully visible.</summary>
    public const string StartLine = "Boot Start";
    /// <summary>The largest download, in bytes, that begins without informing the player.</summary>
    const long LargeDownload = 1L << 30;

    SDKNmbImpl sdk = null!;
    SceneController owner = null!;
    Action onLoginSuccess = null!;
    Action<float>? onDownloadProgress;
    /// <summary>Whether the server no longer accepts this device for the player. Only the account service can link the two again.</summary>
    bool isDeviceRefused;
    /// <summary>Whether the game has already asked the account service again by itself after such a refusal.</summary>
    bool hasAskedAgain;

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

    /// <summary>Informs the player before a large download begins.</summary>
    public void ShowDownloadSize(long size, Action onNext)
    {
        if (size <= LargeDownload) onNext();
        else owner.GetDialogManager().CreateOkDialog("", Localize("Title_download_size", $"{size / 1_000_000} MB"), onNext);
    }

    /// <summary>Shows a message whose only button tries again.</summary>
    public void ShowRetry(string text, Action again) => owner.GetDialogManager().CreateOkDialog("", text, again, okText: "Common_btn_retry");

    /// <summary>Starts from the beginning. A failure before the log-in leads back here, since the server's address may have changed.</summary>
    void Begin() => StartRoutine(Manager.Locate(onFound: Identify, onFailed: Fail));

    void Identify(ServerAccess server) =>
        StartRoutine(sdk.InitSdk(server, PlayerManager.GetGameId(), isDeviceRefused, DownloadMaster, Fail));

    void Fail(Exception fault)
    {
        if (fault is NMBException { Error: var error } && error.Is(AccountError.GardenOfOtherDevice)) OfferNewGarden();
        else ShowRetry(FaultText.Of(fault), Begin);
    }

    /// <summary>
    /// Tells the player that the garden here cannot be opened, because this device has lost its log-in. The player can quit and restore the folder, or
    /// begin a new garden beside the old one.
    /// </summary>
    void OfferNewGarden() => owner.GetDialogManager().CreateYesNoDialog("", Localize("GardenLocked") + "\n\n" + TextTags.Escape(sdk.AccountFolder),
        yesAction: () =>
        {
            sdk.WantsNewGarden = true;
            Begin();
        },
        noAction: () => Host.Post(Host.Quit), yesText: "Title_new_garden", noText: "Title_quit");

    void DownloadMaster() => StartRoutine(MasterDownload.Download(ShowDownloadSize, onDownloadProgress, fault => ShowRetry(fault, Begin), Login));

    void Login() => StartRoutine(WaitForLogin());

    IEnumerator<Wait> WaitForLogin()
    {
        yield return Manager.Login();
        var result = Manager.ConnectResult;
        isDeviceRefused = result == Result.TokenExpired;
        if (result == Result.Ok) sdk.BindDevice(Manager.LoginInfo.ZovId);
        if (result == Result.Ok && Manager.LoginInfo.TutorialFlag is { } step) yield return GoToTutorialStep(step);
        if (isDeviceRefused && !hasAskedAgain)
        {
            hasAskedAgain = true;
            Begin();
            yield break;
        }
        if (Manager.ConnectRtext == ReplyTexts.Restored) owner.GetDialogManager().CreateOkDialog("", Localize("SaveRestored"), onLoginSuccess);
        else if (result == Result.Ok) onLoginSuccess();
        else ShowRetry(ResultText.Of(result, Manager.ConnectRtext), isDeviceRefused ? Begin : Login);
    }

    /// <summary>
    /// Sets the step of the tutorial that a developer has chosen. It is applied only once, or each return to the title would undo the progress made
    /// since. An id above the last step ends the tutorial.
    /// </summary>
    static Wait GoToTutorialStep(int id)
    {
        Manager.LoginInfo.TutorialFlag = null;
        bool isBeyond = id > Manager.State.Tables.Core.TutorialFlag.Records.Keys.Max();
        return isBeyond ? new FinishTutorialCmd().Request().Wait() : new UpdateTutorialIdCmd { TutorialId = id }.Request().Wait();
    }
}
