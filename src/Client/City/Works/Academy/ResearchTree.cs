/*
 * Loads the researches of the chosen tab, arranges them in rows and keeps them current. Show does
 * the whole job and needs CurrentTab to be set before it; pressing another tab stores the tab and
 * calls Show again with the same building and callback. Refresh only reads the state of the groups
 * already loaded.
 */
namespace Game.City;

/// <summary>The researches that bring bonuses, in two trees, one for each kind. The running research is shown in a strip above its tree.</summary>
public sealed partial class ResearchTree : Component
{
    int buildingId;
    Action<ResearchCellData> onOpen = null!;
    List<ResearchCellData> groups = [];
    List<ResearchMultiData> storeys = [];
    ResearchCellData? running;

    public AcademySubTab CurrentTab { get; set; } = AcademySubTab.Economic;

    protected override void OnCreated()
    {
        tabs.Trace(index => index);
        tabs.OnPressed(index =>
        {
            // The tab's index is added to the first enum value, so the tabs must be in the order
            // of AcademySubTab.
            if (CurrentTab == AcademySubTab.Economic + index) return;
            CurrentTab = AcademySubTab.Economic + index;
            Show(buildingId, onOpen);
        });
        reportButton.OnClickExt(() => Node.FindAbove<MenuUIBase>()!.DlgMgr.CreateDialog<DialogCityResearchReport>(), UiSound.Select);
    }

    public void Show(int buildingId, Action<ResearchCellData> onOpen)
    {
        this.buildingId = buildingId;
        this.onOpen = onOpen;
        tabs.Selected = CurrentTab - AcademySubTab.Economic;
        groups = ResearchCellData.Of(buildingId, (ResearchCategory)CurrentTab);
        storeys = ResearchMultiData.Arrange(groups);
        card.List.Show<ResearchMultiNode>(storeys.Count, ResearchMultiNode.Height, (row, i) => row.Set(storeys[i], onOpen));
        Refresh();
        card.List.RefreshList(isUseAnimation: true);
    }

    public void Refresh()
    {
        var before = running;
        // Only the current tab's groups are searched, so the strip is hidden while the running
        // research belongs to the other tree.
        running = groups.Find(group => group.IsRunning);
        ShowStrip(running is not null);
        // Set also loads the icon again, so it is kept for a change of research.
        if (running is not null && running != before) strip.Set(running, onOpen);
        else if (running is not null) strip.RefreshCellView();
        card.List.RefreshCells();
    }

    /// <summary>Scrolls to a group's node, and returns it.</summary>
    public Node? Reveal(int groupId)
    {
        // Groups that Arrange has left out are in no row, and give null.
        int index = storeys.FindIndex(storey => storey.Groups.Any(group => group.GroupId == groupId));
        if (index < 0) return null;
        card.List.JumpTo(Math.Max(0, index - 1), inCell: -.1f); // leaves a little space above the row
        return (card.List.Find(index) as ResearchMultiNode)?.Find(groupId);
    }
}
