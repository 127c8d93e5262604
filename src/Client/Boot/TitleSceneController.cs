using Tavix.Asset;
using Tavix.Dialog;
using Tavix.Engine;
using Tavix.Inputs;
using Tavix.Scene;
using Tavix.Sound;

namespace Game.Boot;

/// <summary>The title. Behind it the game logs in and downloads its content; then a tap leads into the garden.</summary>
public sealed partial class TitleSceneController : SceneController
{
    /// <summary>The log says this when a tap would lead on.</summary>
    public const string ReadyLine = "The title is ready";
    const float SoundFade = 5;

    public override SceneType CurrScene => SceneType.TitleScene;

    /// <summary>Everything is here: a tap leads on.</summary>
    public bool IsReady => btnScreen.IsRunning;

    protected override void OnAwake()
    {
        btnScreen.Node.Active = false;
        SetDownloadProgress(0);
    }

    protected override void OnStart()
    {
        btnScreen.OnClickExt(Enter, "ui_select_a");
        Node.Add<BootBehaviour>().StartBoot(this, DownloadAssets, SetDownloadProgress);
    }

    void DownloadAssets()
    {
        SetDownloadProgress(0);
        AssetManager.Instance.StartRoutine(AssetManager.Instance.DownloadAsset([BundleType.Title], (size, next) => DownloadSize.Ask(this, size, next), Life.Bind<float>(SetDownloadProgress),
            fault => GetDialogManager().CreateOkDialog("", fault, DownloadAssets, okText: "Common_btn_retry"), GetReady));
    }

    void GetReady()
    {
        Host.Log.Info(ReadyLine);
        ShowTapPrompt();
        btnScreen.Node.Active = true;
    }

    void Enter()
    {
        scenery.Cheer();
        var sound = SoundManager.Instance;
        if (sound.Volume > 0)
        {
            sound.FadeVolume = 0;
            sound.FadeIn(SoundFade);
        }
        TransitionManager.Instance.ChangeScene(SceneType.CityScene);
    }
}
