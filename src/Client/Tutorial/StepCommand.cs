using Game.City;
using Game.Links;
using Game.Story;

namespace Game.Tutorial;

/// <summary>
/// A command that leads the player from control to control. The story waits until the screens have reported all the actions of the step. If nothing
/// is happening and there is nothing that the player could press, the command gives up, and the step is played again.
/// </summary>
abstract class StepCommand : StoryCommand, ICommandStep
{
    /// <summary>
    /// Seconds without progress after which a step is given up, slightly more than the arrow waits for its target. They are measured by the game's
    /// clock, which moves the screens and does not continue while a slow machine stalls.
    /// </summary>
    const double Patience = AttentionLink.Patience + .5;

    /// <summary>
    /// The reports since the player was last shown what to press. They are kept after a command ends, because a single press can end it and also open
    /// the screen for which the next command waits.
    /// </summary>
    sealed class Reports : List<StepReport>;

    static Reports Received => GameHost.Current.GetOrCreate<Reports>();

    protected static JumpParameter Jump => ParameterManager.Instance.JumpParameter;
    protected static CityController City => CityController.Instance;
    protected static AppLog Log => GameHost.Current.Log;

    static DialogBehaviour? TopDialog => SceneController.Top.GetDialogManager().Dialogs.LastOrDefault();

    /// <summary>Whether the game is busy: a scene is changing, something is loading, a request is pending, or a message is open.</summary>
    static bool IsGameBusy => !InputManager.Instance.Enabled || TopDialog is MessageDialog || GameHost.Current.Assets.IsLoading;

    /// <summary>Returns its sub-steps in their order.</summary>
    protected abstract IEnumerable<IEnumerable<Wait>> Lead();

    /// <summary>The name under which its sub-steps are logged; null if they are not logged.</summary>
    protected virtual string? LogName => null;

    public void Next(StepReport report) => Received.Add(report);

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

    /// <summary>Points at the control that a screen has offered, and waits for the report that follows the press.</summary>
    protected IEnumerable<Wait> PressOffered(StepReport report)
    {
        Received.Clear();
        Jump.Exec("[attention]");
        return WaitFor(report);
    }

    /// <summary>Points at a control by its name, and waits for the report that follows the press.</summary>
    protected IEnumerable<Wait> Press(string name, StepReport report, AttentionDirection direction = AttentionDirection.Up) =>
        Press(() => AttentionLink.Find(name, Jump.AttentionRoot) ?? AttentionLink.Find(name), report, direction);

    /// <summary>The same for the cross of the top menu or, if it has none, for Back.</summary>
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

    /// <param name="isPlayersTurn">While this returns true, the player can press anything, and take any amount of time.</param>
    protected IEnumerable<Wait> WaitFor(StepReport report, Func<bool>? isPlayersTurn = null)
    {
        LogSubStep($"{report}");
        return Until(() => Received.Remove(report), $"{report} was not reported", isPlayersTurn);
    }

    /// <param name="name">The report for which it waits.</param>
    void LogSubStep(string name)
    {
        if (LogName is not null) Log.Debug($"{LogName}:Next:{name}");
    }

    /// <summary>Waits until the change of scene is complete.</summary>
    protected IEnumerable<Wait> AwaitSceneChange() => Until(() => !TransitionManager.Instance.IsLoadingScene, "the scene did not load");

    protected static bool IsIn(SceneType scene) => TransitionManager.Instance.CurrScene == scene;

    /// <summary>
    /// Waits for a condition. Touches reach the game only while the player has something to do. Dialogs lie above the speech and always receive them.
    /// </summary>
    protected IEnumerable<Wait> Until(Func<bool> isDone, string fault, Func<bool>? isPlayersTurn = null)
    {
        bool passesTouches = false;
        for (double standstill = 0; !isDone();)
        {
            UpdateArrow();
            bool isFree = isPlayersTurn?.Invoke() == true;
            if (passesTouches != (isFree || ButtonExtension.Target is not null))
            {
                passesTouches = !passesTouches;
                Engine.Stage.CatchesTouches = !passesTouches;
            }
            standstill = isFree || CanPressTarget() || IsGameBusy ? 0 : standstill + GameHost.Current.Time.Delta.TotalSeconds;
            yield return standstill > Patience ? GiveUp(fault) : Wait.Frame;
        }
        Engine.Stage.CatchesTouches = true;
    }

    /// <summary>
    /// Keeps the arrow on a control that can be pressed. If a message box opens over the target, the arrow is removed, so that the player can close
    /// the box. If a list is filled again, the target is lost without a press, and the arrow is shown again.
    /// </summary>
    static void UpdateArrow()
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

    /// <summary>Gives up the step. The returned wait never ends.</summary>
    protected static Wait GiveUp(string reason)
    {
        ParameterManager.Instance.TutorialParameter.Replay(reason);
        return Wait.Until(() => false);
    }
}
