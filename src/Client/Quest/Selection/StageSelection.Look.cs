/*
 * Places the chosen area above a card with its quests; the card's own list becomes the scroller
 * that StageSelection feeds with rows.
 */
namespace Game.Quest;

partial class StageSelection
{
    AreaItem areaInfo = null!;
    ListView scroller = null!;

    protected override void Build()
    {
        areaInfo = Node.Add("Area").FromTop(Look.Margin, Page.Top, Canvas.Width - 2 * Look.Margin, 305).Add<AreaItem>();
        var quests = Node.Add("Quests").CoverCanvas().Add<QuestCard>();
        quests.Top = 524;
        scroller = quests.List;
        scroller.Spacing = Look.Gap;
    }
}
