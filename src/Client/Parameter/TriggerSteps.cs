namespace Game.Parameter;

/// <summary>A step of a guide, which is shown when the player opens a feature for the first time.</summary>
interface IStepBase
{
    /// <param name="onDone">Runs when the player has seen the step.</param>
    void Exec(Action onDone);
}

/// <summary>Plays the story of a record over the current screen.</summary>
sealed class ScenarioStep(TutorialTriggerRecord record) : IStepBase
{
    public void Exec(Action onDone) => ServiceLocator<IStoryTeller>.Instance!.PlayTutorialSpeech(record.Scenario, onDone);
}

/// <summary>Shows help pages with pictures.</summary>
/// <param name="dialogs">Where the pages open. If it is null or no longer exists, they open in the top scene.</param>
sealed class ImageStep(IReadOnlyList<TutorialTriggerRecord> pages, DialogManager? dialogs) : IStepBase
{
    public void Exec(Action onDone) =>
        (dialogs.Alive ?? SceneController.Top.GetDialogManager()).CreateDialog<DialogImageTutorial>(dialog => dialog.Setup(pages, onDone));
}

/// <summary>Records that the player has seen the guide.</summary>
sealed class EndStep(int trigger) : IStepBase
{
    public void Exec(Action onDone)
    {
        PlayerManager.Instance.Remember(data => data.SetTutorialTrigger(trigger));
        onDone();
    }
}

static class TriggerSteps
{
    /// <summary>Plays the steps of a guide one after the other. The guide counts as seen only after the last one.</summary>
    public static void Play(this TutorialTrigger guides, int trigger, DialogManager? dialogs)
    {
        var steps = guides.GetParts(trigger).Select<IReadOnlyList<TutorialTriggerRecord>, IStepBase>(
            part => part[0].Scenario == "" ? new ImageStep(part, dialogs) : new ScenarioStep(part[0]));
        Play(new Queue<IStepBase>([.. steps, new EndStep(trigger)]));
    }

    static void Play(Queue<IStepBase> steps)
    {
        if (steps.TryDequeue(out var step)) step.Exec(() => Play(steps));
    }
}
