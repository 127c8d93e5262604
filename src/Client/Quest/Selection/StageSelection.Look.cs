namespace Game.Quest;

partial class StageSelection
{
    AreaItem areaInfo = null!;
    ListView scroller = null!;

    protected override void Build()
    {
        areaInfo = Node.Add("Area").FromTop(Look.Margin, Page.Top, Canvas.Width - 2 * Look.Margin, 305).Add<AreaItem>();
        scroller = Node.AddEndlessCard(top: 524, Look.Gap);
    }
}
