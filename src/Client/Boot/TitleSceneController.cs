using Game.Story;

namespace Game.Boot;

/// <summary>The title. Behind it the game logs in and downloads its content. After that, a tap leads into the garden.</summary>
public sealed partial class TitleSceneController : SceneController
{
    /// <summary>The line in the log when a tap leads on.</summary>
    public const string ReadyLine = "The title is ready";
    const float SoundFade = 5;

    BootBehaviour booter = null!;
    /// <summary>Whether the player has already clicked, so that the garden opens as soon as everything is loaded.</summary>
    bool hasClicked;

    public override SceneType CurrScene => SceneType.TitleScene;

    /// <summary>Whether everything is loaded, so that a tap leads on.</summary>
    public bool IsReady => btnScreen.IsRunning;

    protected override void OnAwake()
    {
        ParameterManager.Instance.ResetGuidance();
        ParameterManager.Instance.ResetBattle(); // the player may have left it because the server could not be reached
        btnScreen.Node.Active = false;
        SetDownloadProgress(0);
    }

    protected override void OnStart()
    {
        btnScreen.OnClickExt(OnClickScreen, UiSound.Select);
        booter = Node.Add<BootBehaviour>();
        if (PlayerManager.Instance.IsOpenElsewhere) ShowTapPrompt(true);
        else Load();
    }

    void Load() => booter.StartBoot(this, DownloadAssets, SetDownloadProgress);

    void OnClickScreen()
    {
        if (!PlayerManager.Instance.IsOpenElsewhere) Enter();
        else
        {
            hasClicked = true;
            ShowTapPrompt(false);
            Load();
        }
    }

    void DownloadAssets()
    {
        SetDownloadProgress(0);
        StartRoutine(AssetManager.Instance.DownloadAsset([BundleType.Title], booter.ShowDownloadSize, SetDownloadProgress, OfferRestart, GetReady));
    }

    void OfferRestart(string fault) => booter.ShowRetry(fault, () => TransitionManager.Instance.ChangeScene(SceneType.BootScene, isReload: true));

    void GetReady()
    {
        ScenarioManager.ForgetLostEndings();
        Host.Log.Info(ReadyLine);
        if (hasClicked) Enter();
        else ShowTapPrompt(true);
    }

    void Enter()
    {
        scenery.Cheer();
        ScenarioManager.Instance.PlayOpening(EnterCity);
        if (TransitionManager.Instance.TopScene == SceneType.ScenarioPlayer) DrawCurtain();
    }

    static void EnterCity()
    {
        var sound = SoundManager.Instance;
        if (sound.Volume > 0)
        {
            sound.FadeVolume = 0;
            sound.FadeIn(SoundFade);
        }
        TransitionManager.Instance.ChangeScene(SceneType.CityScene);
    }
}
