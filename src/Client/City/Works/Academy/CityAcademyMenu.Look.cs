namespace Game.City;

partial class CityAcademyMenu
{
    const float ListTop = Page.Top + KeeperRoom.Height + Look.Space + Tabs.Height;
    const double SlideTime = .22;

    KeeperRoom room = null!;
    Tabs tabs = null!;
    ListCard listCard = null!;
    ResearchTree researchTree = null!;
    float cardTop;
    Tween? slide;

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

    /// <summary>
    /// Shows the chosen tab. The tree also uses the space of the keeper. The card slides there together with its tabs, so that the eye can follow.
    /// </summary>
    void ShowTab(bool isAnimated)
    {
        tabs.Selected = currentTab - AcademyTab.BattleItem;
        room.Node.Active = listCard.Node.Active = !ShowsTree;
        researchTree.Node.Active = ShowsTree;
        float top = ShowsTree ? Page.TopWithTabs : ListTop;
        slide?.Kill();
        if (isAnimated) slide = Host.Tweens.Start(this, cardTop, top, SlideTime, PlaceCard);
        PlaceCard(isAnimated ? cardTop : top);
    }

    void PlaceCard(float top)
    {
        cardTop = top;
        tabs.Node.FromTop(60, top - Tabs.Height, 960, Tabs.Height);
        var card = ShowsTree ? researchTree.Node : listCard.Node;
        card.FromTop(Look.Margin, top, ListCard.Width, card.Size.Y);
    }
}
