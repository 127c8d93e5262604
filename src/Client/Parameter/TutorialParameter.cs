namespace Game.Parameter;

/// <summary>The step of the tutorial that waits for the player.</summary>
public interface ICommandStep
{
    void Next();
}

public static class CommandStepService
{
    /// <summary>A screen reports that the player has done something. Nothing happens unless a step waits.</summary>
    public static void Next() => ServiceLocator<ICommandStep>.Instance?.Next();
}

/// <summary>Leads a new player from step to step, and shows each guide at the first visit of its screen.</summary>
public sealed class TutorialParameter
{
    /// <summary>The step that is playing.</summary>
    public TutorialFlagRecord? Record { get; private set; }

    /// <summary>What a request that completes a step carries as its tutorial id.</summary>
    public int StepUp() => Record?.StepId ?? 0;

    /// <summary>Goes on with the tutorial, unless a step is playing or all are done.</summary>
    public void Do() { }

    /// <summary>Shows a guide, once for each player.</summary>
    public void PlayTrigger(int trigger, DialogManager? dialogs, bool afterTutorial) { }
}
