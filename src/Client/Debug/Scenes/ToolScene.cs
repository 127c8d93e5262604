/*
 * Gives developer scenes a common start and a common way out. OnStart connects the back button and
 * then either begins at once or calls Load, depending on Needs. Load gets the player or the master
 * tables first, then the assets, and ends in Begin, which shows the panel and calls OnReady. A
 * failed download leads to a message that leaves the scene.
 */
using Game.Boot;

namespace Game.Debug;

/// <summary>
/// A scene for developers. It can be opened from anywhere, even before the log-in, since it loads what it needs. Back leads to the previous scene.
/// </summary>
public abstract partial class ToolScene : SceneController
{
    protected enum Requirement { None, Content, Player }

    public bool IsReady { get; private set; }

    protected abstract string Title { get; }
    protected virtual Requirement Needs => Requirement.None;
    protected virtual SceneType ReturnScene => DebugConsoleOptions.Instance.ReturnScene;

    /// <summary>
    /// To be read from OnReady on, in scenes that need Content or Player. With None nothing waits
    /// for the tables.
    /// </summary>
    protected static MasterSet Tables => ServiceLocator<MasterManager>.Instance!.Tables;

    /// <summary>Runs once, when everything that the scene needs is loaded.</summary>
    protected abstract void OnReady();

    protected sealed override void OnStart()
    {
        bar.Back.OnClickExt(Leave, UiSound.Cancel);
        if (Needs == Requirement.None) Begin();
        else Load();
    }

    void Load()
    {
        var dialogs = GetDialogManager();
        var loading = dialogs.CreateDialog<DialogLoading>(dialog => dialog.SetLoadingIcon(true, delaySecond: 1));
        var manager = PlayerManager.Instance;
        // Booting is for scenes that need a player who is not connected yet. Otherwise tables that
        // are already loaded are used again, and just the assets are checked.
        if (Needs == Requirement.Player && !manager.IsConnected) Node.Add<BootBehaviour>().StartBoot(this, DownloadAssets);
        else if (ServiceLocator<MasterManager>.Instance!.IsLoaded) DownloadAssets();
        else StartRoutine(manager.Locate(_ => StartRoutine(MasterDownload.Download(null, null, Fail, DownloadAssets)), fault => Fail(FaultText.Of(fault))));

        void DownloadAssets() => StartRoutine(AssetManager.Instance.DownloadAsset([BundleType.Title], null, null, Fail, () =>
        {
            dialogs.CloseDialog(loading.Id);
            Begin();
        }));

        void Fail(string text) => dialogs.CreateOkDialog("", text, Leave);
    }

    void Begin()
    {
        IsReady = true;
        ShowPanel();
        OnReady();
    }

    protected void Leave() => TransitionManager.Instance.ChangeScene(ReturnScene);

    protected override void OnBackKey()
    {
        // An open menu keeps the scene from closing beneath it. The panel is inactive while the
        // scene loads, so the key does nothing then.
        if (MenuUIManager.IsEmpty && Panel.Active) Leave();
    }
}
