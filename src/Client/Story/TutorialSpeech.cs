namespace Game.Story;

/// <summary>
/// A story that is shown over the game, even across scenes. The speaker looks over the edge of a window. While the player has something to do, the
/// last line stays visible until the player leaves the garden, and moves away from the control to press.
/// </summary>
public sealed class TutorialSpeech : StoryStage
{
    const float WindowHeight = 268, FigureRoom = 400, FigureScale = 1.72f;
    /// <summary>
    /// The top of the window: usually it is above the footer, but it moves to the lower edge if it would cover something in the garden.
    /// </summary>
    const float UsualTop = 1090, LowTop = 1616;
    /// <summary>How far the arrow extends from the control to press.</summary>
    const float Clearance = 230;

    Node panel = null!, actors = null!;
    Actor? speaker;
    float top = UsualTop;
    bool isShown;

    static bool IsInGarden =>
        TransitionManager.Instance is { IsLoadingScene: false } transition && transition.TopScene == SceneType.CityScene
        && SceneController.Top is { MenuUIManager.IsEmpty: true } garden && garden.GetDialogManager().Dialogs.All(dialog => dialog is DialogLoading);

    protected override void Build()
    {
        base.Build();
        Node.Sorting = new(Layers.Speech);
        panel = Node.Add("Panel");
        panel.Pivot = new(0, 1);
        panel.FromTop(0, top, Canvas.Width, WindowHeight).Alpha = 0;
        // Only the window may hide a part of the speaker, and not the edges of the canvas.
        actors = panel.Add("Actors").FromTop(-Canvas.Width, -2 * FigureRoom, 3 * Canvas.Width, 2 * FigureRoom);
        actors.Mask = new();
        AddWindow(panel, 0, WindowHeight);
    }

    public void Play() => Node.Add<ScenixAssetFileEngineStarter>().Play();

    /// <summary>Does nothing. There is room for only one figure, which appears when speaking.</summary>
    public override void Enter(string name, StorySide side, string face) { }

    public override void Leave(string name)
    {
        if (speaker?.Name == name) ShowSpeaker(null, "");
    }

    protected override void ShowSpeaker(string? name, string face)
    {
        if (speaker?.Name != name)
        {
            speaker?.Leave();
            speaker = name == null ? null : actors.Add("Actor").At(Canvas.Width + 844, actors.Size.Y + 130).Add<Actor>();
            speaker?.Enter(name!, "idle", new(-FigureScale, FigureScale), from: new(0, -FigureRoom / 2));
        }
        speaker?.Show(face);
    }

    protected override void OnFrame()
    {
        bool shows = IsSpeaking || isShown && IsInGarden;
        if (shows != isShown) panel.DoFade(shows ? 1 : 0, FadeTime / 2).InRealTime();
        isShown = shows;
        if (shows && ButtonExtension.Target is { } target) KeepClearOf(Canvas.Height - target.ToCanvas(target.Middle).Y);
    }

    /// <param name="y">From the top of the canvas.</param>
    public void KeepClearOf(float y)
    {
        float clear = y - Clearance > UsualTop + WindowHeight ? UsualTop : LowTop;
        if (clear == top) return;
        top = clear;
        panel.DoMove(new(panel.Position.X, Canvas.Height / 2 - top), Window.Node.Active ? FadeTime : 0).InRealTime();
    }
}
