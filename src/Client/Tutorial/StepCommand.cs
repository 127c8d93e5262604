using Game.City;
using Game.Links;
using Game.Story;

namespace Game.Tutorial;

/// <summary>
/// A command that leads the player from control to control, and holds the story until the screens have reported all that he was to do.
/// It never waits in vain: when nothing is going on and there is nothing that he could press, it gives up, and its step is played anew.
/// </summary>
abstract class StepCommand : StoryCommand, ICommandStep
{
    /// <summary>
    /// Seconds of standstill after which a step is given up: a little more than the arrow waits for its target. They are counted by the clock that
    /// moves the screens, which does not run on while a slow machine stalls.
    /// </summary>
    const double Patience = AttentionLink.Patience + .5;

    /// <summary>
    /// The reports since the player was last shown where to press. They outlast a command, since one press may end it and also open the screen
    /// that the next one waits for.
    /// </summary>
    sealed class Reports : List<StepReport>;

    static Reports Heard => GameHost.Current.Own<Reports>();

    protected static JumpParameter Jump => ParameterManager.Instance.JumpParameter;
    protected static CityController City => CityController.Instance;
    protected static AppLog Log => GameHost.Current.Log;

    static DialogBehaviour? TopDialog => SceneController.Top.GetDialogManager().Dialogs.LastOrDefault();

    /// <summary>A scene changes, something loads, a request is on its way, or the player is told why it has failed.</summary>
    static bool IsGameBusy => !InputManager.Instance.Enabled || TopDialog is MessageDialog || GameHost.Current.Assets.IsLoading;

    /// <summary>Its sub-steps in their order.</summary>
    protected abstract IEnumerable<IEnumerable<Wait>> Lead();

    /// <summary>The name under which its sub-steps are written to the log; null for a command that writes none.</summary>
    protected virtual string? LogName => null;

    public void Next(StepReport report) => Heard.Add(report);

    public sealed override IEnumerable<Wait> DoCommand()
    {
        if (StoryCommands.IsBoundToStep(Row.Id)) ParameterManager.Instance.TutorialParameter.Check(Row.Id, StoryCommands.GetStepParam(Row));
        ServiceLocator<ICommandStep>.SetLocator(this);
        try
        {
            foreach (var wait in Lead().SelectMany(subStep => subStep)) yield return wait;
            LogSubStep("End");
        }
        finally
        {
            ServiceLocator<ICommandStep>.SetLocator(null);
        }
    }

    /// <summary>Points at the control that a screen has offered, and waits for what comes of pressing it.</summary>
    protected IEnumerable<Wait> PressOffered(StepReport report)
    {
        Heard.Clear();
        Jump.Exec("[attention]");
        return Await(report);
    }

    /// <summary>Points at a control by its name, and waits for what comes of pressing it.</summary>
    protected IEnumerable<Wait> Press(string name, StepReport report, AttentionDirection direction = AttentionDirection.Up) =>
        Press(() => AttentionLink.Find(name, Jump.AttentionRoot) ?? AttentionLink.Find(name), report, direction);

    /// <summary>The same for the cross of the top menu, or for Back where no cross is drawn.</summary>
    protected IEnumerable<Wait> PressClose(StepReport report) => Press(
        () => SceneController.Top.MenuUIManager.GetTopMenu()?.Node is { } menu
            ? AttentionLink.Find(TargetNames.CloseButton, menu) ?? AttentionLink.Find(TargetNames.BackButton, menu)
            : null,
        report, AttentionDirection.Up);

    IEnumerable<Wait> Press(Func<Node?> find, StepReport report, AttentionDirection direction)
    {
        foreach (var wait in Until(() => find() is not null, $"nothing is shown that leads to {report}")) yield return wait;
        Jump.SetAttentionTarget(find()!, direction);
        foreach (var wait in PressOffered(report)) yield return wait;
    }

    /// <param name="isPlayersTurn">While this holds, he may press whatever he likes, and take as long as he likes.</param>
    protected IEnumerable<Wait> Await(StepReport report, Func<bool>? isPlayersTurn = null)
    {
        LogSubStep($"{report}");
        return Until(() => Heard.Remove(report), $"{report} was not reported", isPlayersTurn);
    }

    /// <param name="name">The report that it waits for.</param>
    void LogSubStep(string name)
    {
        if (LogName is not null) Log.Debug($"{LogName}:Next:{name}");
    }

    /// <summary>The story goes on only when the garden is in view again.</summary>
    protected IEnumerable<Wait> AwaitSceneChange() => Until(() => !TransitionManager.Instance.IsLoadingScene, "the scene does not come");

    protected static bool IsIn(SceneType scene) => TransitionManager.Instance.CurrScene == scene;

    /// <summary>Touches reach the game only while the player has something to do. Dialogs lie above the speech, and always get them.</summary>
    protected IEnumerable<Wait> Until(Func<bool> isDone, string fault, Func<bool>? isPlayersTurn = null)
    {
        bool passesTouches = false;
        for (double standstill = 0; !isDone();)
        {
            MindArrow();
            bool isFree = isPlayersTurn?.Invoke() == true;
            if (passesTouches != (isFree || ButtonExtension.Target is not null))
            {
                passesTouches = !passesTouches;
                Engine.Stage.CatchesTouches = !passesTouches;
            }
            standstill = isFree || CanPressTarget() || IsGameBusy ? 0 : standstill + GameHost.Current.Time.Passed.TotalSeconds;
            yield return standstill > Patience ? GiveUp(fault) : Wait.Frame;
        }
        Engine.Stage.CatchesTouches = true;
    }

    /// <summary>A box that opens over the target must be answered first. A list that is filled anew lets go of the target without a press.</summary>
    static void MindArrow()
    {
        if (ButtonExtension.Target is { } target)
        {
            if (TopDialog is MessageDialog box && !target.IsWithin(box.Node)) Jump.Reset();
        }
        else if (Jump.Arrow is Component { IsDestroyed: false } arrow && !IsGameBusy)
        {
            if (Jump.AttentionTarget is null) Jump.SetAttentionTarget(arrow.Node.Parent!);
            Jump.Exec("[attention]");
        }
    }

    static bool CanPressTarget() => ButtonExtension.Target is { IsInteractableInTree: true } target
        && target.ToCanvas(target.Middle) is { X: >= 0 and <= Canvas.Width, Y: >= 0 and <= Canvas.Height } middle
        && target.Host.Touches.Under(middle) is [var top, ..] && top.Node.IsWithin(target);

    /// <summary>The routine that waits for this is never resumed.</summary>
    protected static Wait GiveUp(string reason)
    {
        ParameterManager.Instance.TutorialParameter.Replay(reason);
        return Wait.Until(() => false);
    }
}
