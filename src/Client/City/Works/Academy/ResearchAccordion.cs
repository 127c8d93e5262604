namespace Game.City;

/// <summary>A bonus with its total. It unfolds to a line for each level of the researches that add to it.</summary>
public sealed partial class ResearchAccordion : Component
{
    const double FoldTime = .2;

    BuildingAcademySettingRecord[] researches = [];
    int firstGroupId;
    bool isOpen;

    protected override void OnCreated()
    {
        expansionButton.OnClickExt(Toggle, UiSound.Select);
        elementButton.OnClickExt(Toggle, UiSound.Select);
    }

    public void Set(string titleId, int[] groupIds)
    {
        var tables = Player.Tables.Core;
        firstGroupId = groupIds[0];
        researches = [.. groupIds.SelectMany(id => tables.BuildingAcademySetting.Records.Values.Where(row => row.GroupId == id).OrderBy(row => row.Level))];
        largeTitle.Text = Localize(titleId);
        if (tables.BuildingAcademyResearchGroup.Find(firstGroupId) is { } group) icon.Show(AssetAddress.Icon(group));
        this.Follow(Refresh);
    }

    /// <summary>Returns what a level of a research adds. A level that is not finished adds 0.</summary>
    static int GetRate(BuildingAcademySettingRecord research) =>
        Player.IsDoneResearch(research.Id) ? Player.Tables.Core.BuildingBaseSetting.Find(research.ReferId)?.Percentage ?? 0 : 0;

    void Refresh()
    {
        ResearchRate.Show(largeValue, researches.Sum(GetRate));
        foreach (var (line, research) in lines.Zip(researches))
            line.Set(research.Name, GetRate(research), research.GroupId == firstGroupId ? -1 : research.Level);
    }

    /// <summary>
    /// Folds or unfolds the lines. They are created when they are first needed, as there are more than a hundred for all bonuses together.
    /// </summary>
    void Toggle()
    {
        if (Host.Tweens.IsMoving(Node)) return;
        while (lines.Count < researches.Length) AddLine();
        Refresh();
        isOpen = !isOpen;
        ShowFold();
    }
}
