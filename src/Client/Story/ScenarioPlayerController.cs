namespace Game.Story;

/// <summary>The scene that lies over all others while a story is played.</summary>
public sealed class ScenarioPlayerController : SceneController
{
    ScenarioStage stage = null!;
    ScenixAssetFileEngineStarter starter = null!;

    public override SceneType CurrScene => SceneType.ScenarioPlayer;

    protected override void Build()
    {
        base.Build();
        stage = Node.Add("Stage").CoverCanvas().Add<ScenarioStage>();
        starter = stage.Node.Add<ScenixAssetFileEngineStarter>();
    }

    protected override void OnAwake() => stage.Controls!.Init(starter, GetDialogManager());

    protected override void OnStart() => starter.Play();

    /// <summary>Hides the scene below while the story covers it completely. That scene continues to run.</summary>
    protected override void OnFrame() => Host.Scenes.Active?.Alpha = stage.Node.Alpha < 1 ? 1 : 0;

    protected override void OnQuit() => Host.Scenes.Active?.Alpha = 1;

    protected override void OnBackKey()
    {
        if (stage.IsSpeaking) stage.Controls!.OnSkipBtnClicked();
    }
}
