/*
 * Switches the academy between two recipe lists and a tree of bonuses. Set stores the building and
 * calls Show, which records the tab, swaps the two cards and fills the visible one; Refresh
 * updates only that one. A chosen research goes through Open, which answers with a tip, the skip
 * dialog or the settings dialog. The settings dialog calls back OnGo when the player wants to go
 * to a missing requirement.
 */
namespace Game.City;

/// <summary>The academy: a list of recipes for the workshop, another for the forge, and the trees of bonuses.</summary>
public sealed partial class CityAcademyMenu : CityWorkMenu
{
    const int FirstVisitTrigger = 2;

    ResearchList researchList = null!;
    AcademyTab currentTab = AcademyTab.BattleItem;
    Action onGoAction = null!;

    bool ShowsTree => currentTab == AcademyTab.Base;

    protected override void OnUiAwake()
    {
        researchList = new(listCard.List, Open);
        tabs.Trace(index => index);
        // Tabs stand in the order of AcademyTab from BattleItem on, so an index is an offset to
        // it. Pressing the current tab does nothing.
        tabs.OnPressed(index =>
        {
            if (currentTab != AcademyTab.BattleItem + index) Show(AcademyTab.BattleItem + index);
        });
        base.OnUiAwake();
        PlayFirstVisit(FirstVisitTrigger);
    }

    /// <param name="onGoAction">Opens the academy's upgrade.</param>
    public void Set(int buildingId, Action onGoAction)
    {
        BuildingId = buildingId;
        this.onGoAction = onGoAction;
        // A request for a certain place in the menu. Null parts keep the present tab, and all are
        // cleared below so that the next opening does not repeat the jump.
        var held = ParameterManager.Instance.AcademyParameter;
        researchTree.CurrentTab = held.SubTab ?? researchTree.CurrentTab;
        Show(held.Tab ?? currentTab);
        // Reveal searches only the visible card, so it has to come after Show.
        if (held.Record is { } record) PointAt(Reveal(record.GroupId));
        (held.Tab, held.SubTab, held.Record) = (null, null, null);
    }

    protected override void Refresh()
    {
        if (ShowsTree) researchTree.Refresh();
        else researchList.Refresh();
    }

    void Show(AcademyTab tab)
    {
        currentTab = tab;
        ShowTab();
        if (ShowsTree) researchTree.Show(BuildingId, Open);
        else researchList.Show(BuildingId, (ResearchCategory)tab);
    }

    Node? Reveal(int groupId) => ShowsTree ? researchTree.Reveal(groupId) : researchList.Reveal(groupId);

    void Open(ResearchCellData cellData)
    {
        // A task for another group does not count as running here, so the settings dialog opens
        // nevertheless.
        if (cellData.IsComplete) TipPopup.Instance.ShowDialogMessage(Localize(Words.NothingLeftToResearch), time: 1);
        else if (cellData.IsRunning) DlgMgr.CreateDialog<DialogCitySkipTask>(dialog => dialog.Set(BuildingId));
        else OpenSetting(cellData);
    }

    void OpenSetting(ResearchCellData cellData) => DlgMgr.CreateDialog<DialogCityResearchSetting>(dialog => dialog.Set(cellData, OnGo));

    /// <param name="masterId">The research that another one requires; 0 if a higher level of the academy is required.</param>
    void OnGo(int masterId)
    {
        if (Player.Tables.Core.BuildingAcademySetting.Find(masterId) is not { } research)
        {
            onGoAction();
            MenuMgr.CloseAllUi();
            return;
        }
        Reveal(research.GroupId);
        // The cells are computed anew; a group that Of leaves out is revealed at most, without a
        // dialog.
        var groups = ResearchCellData.Of(BuildingId, (ResearchCategory)research.Category);
        if (groups.Find(cell => cell.GroupId == research.GroupId) is { } found) OpenSetting(found);
    }
}
