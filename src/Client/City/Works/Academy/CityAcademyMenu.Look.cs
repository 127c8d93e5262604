namespace Game.City;

partial class CityAcademyMenu
{
    /// <summary>The distance from the keeper's picture to the edges of the card.</summary>
    const float RoomInset = 20;

    Tabs tabs = null!;
    ListCard listCard = null!;
    ResearchTree researchTree = null!;

    protected override void Build()
    {
        base.Build();
        Node.Add<Page>().Bar.Title = Localize(Player.Tables.Core.BuildingType[(int)BuildingType.Academy].Name);
        tabs = Node.Add("Tabs").FromTop(60, Page.TopWithTabs - Tabs.Height, 960, Tabs.Height).Add<Tabs>();
        foreach (string textId in new[] { "Label_academy_items", "Label_academy_gear", "Label_academy_garden" }) tabs.AddTab(Localize(textId));
        listCard = ListCard.Make(Node, "Researches", Page.TopWithTabs);
        AddRoom(listCard);
        researchTree = ListCard.Make(Node, "Tree", Page.TopWithTabs).Node.Add<ResearchTree>();
    }

    /// <summary>Places the keeper above the list. The tree needs this space, and the tabs have to stay where they are when it appears.</summary>
    static void AddRoom(ListCard card)
    {
        var room = card.Node.Add("Room").Add<KeeperRoom>();
        room.Show(BuildingTaskType.AcademyResearch);
        float scale = 1 - 2 * RoomInset / ListCard.Width;
        room.Node.FromTop(0, RoomInset - KeeperRoom.Height * (1 - scale) / 2, ListCard.Width, KeeperRoom.Height).Scale = new(scale);
        card.Head = RoomInset + KeeperRoom.Height * scale;
    }

    void ShowTab()
    {
        tabs.Selected = currentTab - AcademyTab.BattleItem;
        listCard.Node.Active = !ShowsTree;
        researchTree.Node.Active = ShowsTree;
    }
}
