using System.Globalization;
using Game.Battle;
using Game.Battle.Dialogs;
using Game.City;

namespace Game.Debug;

/// <summary>
/// The developers' console, over everything: the wall, the speed of the game, cheat codes and the ways to all other tools. It is no menu and does not
/// fade, since it has to work while time stands still.
/// </summary>
public sealed partial class DebugConsoleOptions : SingletonBehaviour<DebugConsoleOptions>
{
    const string OpenKey = "F1", PauseKey = "F2";
    const int ParamCount = 5;
    const float MaxTimeScale = 10, TimeScaleStep = .1f;

    static readonly CheatCodeType[] CheatCodes = Enum.GetValues<CheatCodeType>();

    /// <summary>The speed before the last pause, or the usual one: a game that stands still while a menu opens hears nothing but the key.</summary>
    float currScale = 1;
    /// <summary>Counted since the frame rate was last shown.</summary>
    int frames;
    double seconds;

    /// <summary>Where the developers' scenes lead back to.</summary>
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

    /// <summary>None while an arrow of the tutorial points at something, since nothing that is opened there could be pressed.</summary>
    static CitySceneController? Garden =>
        TransitionManager.Instance.TopScene == SceneType.CityScene && ButtonExtension.Target is null ? SceneController.Top as CitySceneController : null;

    /// <summary>The level that wall and fog are drawn for, without the server's knowing; 0 outside of the garden.</summary>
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
        WireDoor(btnFog, _ => TestExpandFog());
        WireDoor(btnSetUp, scene =>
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

    /// <summary>These lead on from the garden only.</summary>
    void WireDoor(Button button, Action<SceneController> open) => button.OnClickExt(() =>
    {
        if (Garden is not { } garden) return;
        IsOpen = false;
        open(garden);
    }, UiSound.Select);

    /// <summary>Ends whatever is going on: a story, a step of the tutorial, a battle.</summary>
    void OpenScene(SceneType scene)
    {
        var transition = TransitionManager.Instance;
        if (Host.Scenes.Active?.Find<ToolScene>() is null)
            ReturnScene = transition.CurrScene == SceneType.TitleScene || !PlayerManager.Instance.IsConnected ? SceneType.TitleScene : SceneType.CityScene;
        IsOpen = false;
        // The change begins first, so that a story that is ended cannot lead anywhere else.
        transition.ChangeScene(scene, isReload: true);
        ParameterManager.Instance.ResetGuidance();
        ParameterManager.Instance.ResetBattle();
        transition.UnloadAdditive();
    }

    /// <summary>The garden grows from the level that is shown to the player's own, so lower the wall first.</summary>
    void TestExpandFog() => WallManager.Existing?.FogExpand(() => Host.Log.Info("Expand Ok"));

    void Wire(Button button, System.Action change) => button.OnClickExt(() =>
    {
        change();
        Refresh();
    }, UiSound.Select, waitTime: 0);

    protected override void OnFrame()
    {
        if (Host.Touches.WentDown(OpenKey)) IsOpen = !IsOpen;
        if (Host.Touches.WentDown(PauseKey)) PauseResume();
        if (IsOpen) CountFrame();
    }

    void CountFrame()
    {
        frames++;
        seconds += Host.RealTime.Passed.TotalSeconds;
        if (seconds < 1) return;
        ShowFps(frames / seconds);
        Refresh(); // battles set the speed too, and scenes come and go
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
        // A request that fails asks a question, which the console would hide.
        yield return Wait.Until(() => request.IsDone || SceneController.Top.GetDialogManager().Dialogs is [.., DialogYesNoOk]);
        if (!request.IsDone) IsOpen = false;
        yield return request.Wait();
        outcome.Text = request.IsError ? $"{request.Result} {request.Rtext}".TrimEnd() : "OK";
        Host.Log.Info(outcome.Text);
        Refresh();
    }
}
