namespace Game.City;

partial class CityAcademyMenu
{
    const float ListTop = Page.Top + KeeperRoom.Height + Look.Space + Tabs.Height;

    KeeperRoom room = null!;
    Tabs tabs = null!;
    ListCard listCard = null!;
    ResearchTree researchTree = null!;

    protected override void Build()
    {
        base.Build();
        Node.Add<Page>().Bar.Title = Localize(Player.Tables.Core.BuildingType[(int)BuildingType.Academy].Name);
        room = Node.Add("Room").Add<KeeperRoom>();
        room.Show(BuildingTaskType.AcademyResearch);
        tabs = Node.Add("Tabs").Add<Tabs>();
        foreach (string textId in new[] { "Label_academy_items", "Label_academy_gear", "Label_academy_garden" }) tabs.AddTab(Localize(textId));
        listCard = ListCard.Make(Node, "Researches", ListTop);
        researchTree = ListCard.Make(Node, "Tree", Page.TopWithTabs).Node.Add<ResearchTree>();
    }

    /// <summary>The tree takes the room of the keeper too.</summary>
    void ShowTab()
    {
        tabs.Selected = currentTab - AcademyTab.BattleItem;
        tabs.Node.FromTop(60, (ShowsTree ? Page.TopWithTabs : ListTop) - Tabs.Height, 960, Tabs.Height);
        room.Node.Active = listCard.Node.Active = !ShowsTree;
        researchTree.Node.Active = ShowsTree;
    }
}
