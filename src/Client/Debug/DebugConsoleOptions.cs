using System.Globalization;
using Game.Battle;
using Game.Battle.Dialogs;
using Game.City;

namespace Game.Debug;

/// <summary>
/// The developers' console, above everything else: the wall, the speed of the game, cheat codes, and buttons for all other tools. It is not a menu
/// and does not fade, because it has to work while the game's time is stopped.
/// </summary>
public sealed partial class DebugConsoleOptions : SingletonBehaviour<DebugConsoleOptions>
{
    const string OpenKey = "F1", PauseKey = "F2";
    const int ParamCount = 5;
    const float MaxTimeScale = 10, TimeScaleStep = .1f;

    static readonly CheatCodeType[] CheatCodes = Enum.GetValues<CheatCodeType>();

    /// <summary>
    /// The speed to which the pause key returns: the one before the pause, or the normal one. If the game is paused while a menu is opening, this key
    /// is the only input that still works.
    /// </summary>
    float currScale = 1;
    /// <summary>The frames since the frame rate was last shown.</summary>
    int frames;
    double seconds;

    /// <summary>The scene to which the developers' scenes return.</summary>
    public SceneType ReturnScene { get; private set; } = SceneType.TitleScene;

    public bool IsOpen
    {
        get => sheet.Node.Active;
        set
        {
            sheet.Node.Active = value;
            Refresh();
        }
    }

    /// <summary>
    /// The garden, if it is the current scene. Null while an arrow of the tutorial points at something, since nothing that is opened could be
    /// pressed.
    /// </summary>
    static CitySceneController? Garden =>
        TransitionManager.Instance.TopScene == SceneType.CityScene && ButtonExtension.Target is null ? SceneController.Top as CitySceneController : null;

    /// <summary>The level for which wall and fog are drawn. The server does not know about it. It is 0 outside the garden.</summary>
    static int WallLevel
    {
        get => WallManager.Existing?.WallLevel ?? 0;
        set => WallManager.Existing?.SetWallAndFog(Math.Clamp(value, 0, Player.Tables.Core.WallSetting.Records.Keys.Max()));
    }

    float TimeScale
    {
        get => Host.TimeScale;
        set => Host.TimeScale = Math.Clamp(MathF.Round(value, 1), 0, MaxTimeScale);
    }

    protected override void Init()
    {
        Host.Touches.Exempt = sheet.Node;
        sheet.Close.OnClickExt(() => IsOpen = false, UiSound.Cancel);
        Wire(wallLevel.Less, () => WallLevel--);
        Wire(wallLevel.More, () => WallLevel++);
        Wire(timeScale.Less, () => TimeScale -= TimeScaleStep);
        Wire(timeScale.More, () => TimeScale += TimeScaleStep);
        Wire(btnPause, PauseResume);
        Wire(btnTriggerReset, TriggerReset);
        foreach (var (button, entry) in sceneButtons.Zip(DebugScenes.All)) button.OnClickExt(() => OpenScene(entry.Scene), UiSound.Select);
        WireSceneButton(btnFog, _ => TestExpandFog());
        WireSceneButton(btnSetUp, scene =>
            scene.GetDialogManager().CreateDialog<DialogDebugCore>(dialog => dialog.Set(DialogDebugCore.DefaultBattle, CoreGameController.Open)));
        foreach (var (parameter, button) in parameters.Zip(inputButtons))
        {
            button.OnClickExt(() => Host.Touches.Selected = parameter);
            parameter.EndEdits.Listen(this, _ => Host.Log.Info(parameter.Text));
        }
        btnSend.OnClickExt(SendRequest, UiSound.Confirm);
        cheatCode.Options = [.. CheatCodes.Select(code => $"{code}")];
        IsOpen = false;
    }

    /// <summary>Connects a button that works only in the garden.</summary>
    void WireSceneButton(Button button, Action<SceneController> open) => button.OnClickExt(() =>
    {
        if (Garden is not { } garden) return;
        IsOpen = false;
        open(garden);
    }, UiSound.Select);

    /// <summary>Opens a scene, and ends everything that is running: a story, a step of the tutorial, a battle.</summary>
    void OpenScene(SceneType scene)
    {
        var transition = TransitionManager.Instance;
        if (Host.Scenes.Active?.Find<ToolScene>() is null)
            ReturnScene = transition.CurrScene == SceneType.TitleScene || !PlayerManager.Instance.IsConnected ? SceneType.TitleScene : SceneType.CityScene;
        IsOpen = false;
        // The change of scene begins first, so that ending a story cannot open another scene.
        transition.ChangeScene(scene, isReload: true);
        ParameterManager.Instance.ResetGuidance();
        ParameterManager.Instance.ResetBattle();
        transition.UnloadAdditive();
    }

    /// <summary>Plays the growth of the garden, from the level that is shown to the player's own. To see it, lower the wall first.</summary>
    void TestExpandFog() => WallManager.Existing?.FogExpand(() => Host.Log.Info("Expand Ok"));

    void Wire(Button button, System.Action change) => button.OnClickExt(() =>
    {
        change();
        Refresh();
    }, UiSound.Select, waitTime: 0);

    protected override void OnFrame()
    {
        if (Host.Touches.WasPressed(OpenKey)) IsOpen = !IsOpen;
        if (Host.Touches.WasPressed(PauseKey)) PauseResume();
        if (IsOpen) CountFrame();
    }

    void CountFrame()
    {
        frames++;
        seconds += Host.RealTime.Delta.TotalSeconds;
        if (seconds < 1) return;
        ShowFps(frames / seconds);
        Refresh(); // battles also set the speed, and the scene may have changed
        frames = 0;
        seconds = 0;
    }

    void PauseResume()
    {
        if (TimeScale > 0)
        {
            currScale = TimeScale;
            TimeScale = 0;
        }
        else TimeScale = currScale;
        Refresh();
    }

    void TriggerReset()
    {
        PlayerManager.Instance.Remember(data => data.ClearTutorialTrigger());
        outcome.Text = "The tutorial's triggers will fire again.";
    }

    void SendRequest()
    {
        var code = CheatCodes[cheatCode.Selected];
        if (code == CheatCodeType.UnknownCheatCode) return;
        if (!ServiceLocator<MasterManager>.Instance!.IsLoaded)
        {
            outcome.Text = "The game has not logged in yet.";
            return;
        }
        Host.Log.Info($"Sending cheat code {code}");
        StartRoutine(SendCheatCode(code));
    }

    IEnumerator<Wait> SendCheatCode(CheatCodeType code)
    {
        long Param(int index) => long.TryParse(parameters[index].Text, CultureInfo.InvariantCulture, out long number) ? number : 0;
        var cmd = new SendCheatCodeCmd { Type = code, Param1 = Param(0), Param2 = Param(1), Param3 = Param(2), Param4 = Param(3), Param5 = Param(4) };
        var request = cmd.RequestResult(showsLoading: false);
        // A request that fails opens a question, which the console would hide.
        yield return Wait.Until(() => request.IsDone || SceneController.Top.GetDialogManager().Dialogs is [.., DialogYesNoOk]);
        if (!request.IsDone) IsOpen = false;
        yield return request.Wait();
        outcome.Text = request.IsError ? $"{request.Result} {request.Rtext}".TrimEnd() : "OK";
        Host.Log.Info(outcome.Text);
        Refresh();
    }
}
