/*
 * Adds the conditions of a research to the task dialog of the base class. Set comes first: it
 * keeps the next level, adds a row for the academy's level and one for each required group, and
 * passes the research to SetRequired. Refresh and IsAllowed run the same tests, so what the rows
 * show agrees with what is allowed.
 */
using Game.Sdk;

namespace Game.City;

/// <summary>Shows the next level of a research, with its conditions and its price.</summary>
public sealed class DialogCityResearchSetting : DialogCityTaskSetting
{
    /// <summary>
    /// Holds the tests instead of their results, since the player's state can change while the
    /// dialog is open.
    /// </summary>
    readonly List<(ResearchCondition Row, string Text, Func<bool> IsMet)> conditions = [];
    BuildingAcademySettingRecord research = null!;
    Label? warning;

    protected override string ActionTextId => Words.Research;
    protected override bool IsAllowed => conditions.TrueForAll(condition => condition.IsMet());

    /// <param name="onGoAction">Receives the research that the player wants to go to, or 0 for the academy's upgrade.</param>
    public void Set(ResearchCellData cellData, Action<int> onGoAction)
    {
        // Kept from here on, because cellData.Research moves to the next level as soon as this one
        // is finished.
        research = cellData.Research;
        ShowWords(cellData.Name, cellData.Description);
        Icon.Add<ResearchIcon>().Set(cellData);
        AddCondition(Localize(Words.NeedsAcademyLevel, research.Rank), () => GetAcademyLevel(cellData.BuildingId) >= research.Rank, () => onGoAction(0));
        var researches = Player.Tables.Core.BuildingAcademySetting;
        // PrevIdList holds ids of groups, not of researches. Groups without a record add no
        // condition.
        foreach (var before in cellData.PrevIdList.Select(researches.GetRecordFromGroupId).OfType<BuildingAcademySettingRecord>())
            AddCondition(Localize(Words.NeedsResearch, Localize(before.Name)), () => Player.IsDoneResearch(before.Id), () => onGoAction(before.Id));
        SetRequired(cellData.BuildingId, BuildingTaskType.AcademyResearch, research.Id);
    }

    /// <summary>
    /// ResearchCellData.IsLocked already lets a research through when an upgrade starts. This level
    /// is the one that decides, so an unlocked cell can still fail here until the upgrade ends.
    /// </summary>
    static int GetAcademyLevel(int buildingId) => Player.CityComp.GetCurrentBuildingLevel(Player.CityComp.GetBuilding(buildingId));

    void AddCondition(string text, Func<bool> isMet, Action go)
    {
        var row = Column.AddRow("Condition", ResearchCondition.Height).Add<ResearchCondition>();
        row.GoButton.OnClickExt(_ => Answer(go), UiSound.Select);
        conditions.Add((row, text, isMet));
    }

    protected override void Refresh()
    {
        base.Refresh();
        foreach (var (row, text, isMet) in conditions) row.Set(text, isMet());
        warning ??= Column.AddText("Warning", Styles.Small with { Color = Look.Warning }, $"※{Localize(Words.ResourcesAreMissing)}");
        warning.Node.Active = NotEnoughList.Count > 0;
    }

    protected override bool CheckIdle()
    {
        // Counts a task for any research in this building, not just for the one shown.
        bool isBusy = Player.CityComp.GetTaskState(Cmd.BuildingId).MakingNum > 0;
        if (isBusy) TipPopup.Instance.ShowDialogMessage(Localize(Words.ResearchIsBusy), time: 2);
        return !isBusy;
    }

    protected override void TrackStart() => NMBApplication.Instance.Track("Research", new() { ["type"] = research.Category, ["id"] = research.Id });
}
