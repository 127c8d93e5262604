namespace Game.Parameter;

/// <summary>A step of a guide, which a feature shows when it is opened for the first time.</summary>
interface IStepBase
{
    /// <param name="onDone">Runs when the player has seen the step.</param>
    void Exec(Action onDone);
}

/// <summary>Plays the story of a record over the screen.</summary>
sealed class ScenarioStep(TutorialTriggerRecord record) : IStepBase
{
    public void Exec(Action onDone) => ServiceLocator<IStoryTeller>.Instance!.PlayTutorialSpeech(record.Scenario, onDone);
}

/// <summary>Shows pages with pictures.</summary>
/// <param name="dialogs">Where they open; null, or one that is gone by then, for the scene on top.</param>
sealed class ImageStep(IReadOnlyList<TutorialTriggerRecord> pages, DialogManager? dialogs) : IStepBase
{
    public void Exec(Action onDone) =>
        (dialogs.Alive ?? SceneController.Top.GetDialogManager()).CreateDialog<DialogImageTutorial>(dialog => dialog.Setup(pages, onDone));
}

/// <summary>Notes that the player has seen the guide.</summary>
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
    /// <summary>Plays the steps of a guide one after the other. It counts as seen only after the last of them.</summary>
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
