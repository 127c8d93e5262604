namespace Game.Master.Core;

/// <summary>Something that a feature shows when it is opened for the first time: a story, or pages with pictures.</summary>
public abstract record TutorialStep;
public sealed record ScenarioStep(string Scenario) : TutorialStep;
public sealed record ImageStep(IReadOnlyList<TutorialTriggerRecord> Pages) : TutorialStep;

public partial class TutorialTrigger
{
    /// <summary>Pages that follow one another belong to one step; a story between them parts them.</summary>
    public IReadOnlyList<TutorialStep> GetSteps(int trigger)
    {
        List<TutorialStep> steps = [];
        List<TutorialTriggerRecord> pages = [];
        foreach (var record in Records.Values.Where(r => r.Trigger == trigger).OrderBy(r => r.Id))
        {
            if (record.Scenario == "")
            {
                if (pages.Count == 0) steps.Add(new ImageStep(pages));
                pages.Add(record);
                continue;
            }
            steps.Add(new ScenarioStep(record.Scenario));
            pages = [];
        }
        return steps;
    }
}
