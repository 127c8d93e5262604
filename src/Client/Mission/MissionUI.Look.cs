/*
 * Builds the fixed parts of the mission menu: the title bar, two tabs, the card and the two lists.
 * The tabs are added in the order of the MissionTab values, which ShowTab and SetupBadge use as
 * indexes.
 */
namespace Game.Mission;

partial class MissionUI
{
    Bar bar = null!;
    Tabs toggleGroup = null!;
    GardenMission gardenMission = null!;
    DailyMission dailyMission = null!;

    protected override void Build()
    {
        base.Build();
        bar = Node.Add<Page>().Bar;
        toggleGroup = Node.Add("Tabs").FromTop(60, Page.TopWithTabs - Tabs.Height, 640, Tabs.Height).Add<Tabs>();
        toggleGroup.AddTab(Localize("Label_missions_garden"));
        toggleGroup.AddTab(Localize("Label_missions_daily"));
        Node.Add("Card").FromTop(Look.Margin, Page.TopWithTabs, 1008, 1608).AddSketch(new Card());
        gardenMission = Node.Add("Garden").CoverCanvas().Add<GardenMission>();
        dailyMission = Node.Add("Daily").CoverCanvas().Add<DailyMission>();
    }
}
