namespace Game.Master.Core;

public partial class TutorialTrigger
{
    /// <summary>
    /// What a feature shows when it is opened for the first time, in parts: a record with a story is a part by itself, and consecutive pages with
    /// pictures form one part.
    /// </summary>
    public IReadOnlyList<IReadOnlyList<TutorialTriggerRecord>> GetParts(int trigger)
    {
        List<List<TutorialTriggerRecord>> parts = [];
        foreach (var record in Records.Values.Where(r => r.Trigger == trigger).OrderBy(r => r.Id))
        {
            if (record.Scenario == "" && parts is [.., [{ Scenario: "" }, ..] pages]) pages.Add(record);
            else parts.Add([record]);
        }
        return parts;
    }
}
