/*
 * Builds a bonus as a head with its lines below, and animates the fold. Toggle creates the lines,
 * flips isOpen and calls ShowFold, which changes the node's height; Arrange gives the lines
 * whatever height is left below the head.
 */
namespace Game.City;

partial class ResearchAccordion
{
    public const float Height = 112;

    /// <summary>
    /// With the pivot at the upper edge, a change of height moves only the lower edge, and the head
    /// stays in place.
    /// </summary>
    static readonly Vector2 HangsFromTop = new(.5f, 1);

    readonly List<ResearchRate> lines = [];
    Sketch ground = null!;
    Picture icon = null!;
    Label largeTitle = null!, largeValue = null!;
    Node fold = null!, subList = null!;
    Button expansionButton = null!, elementButton = null!;

    protected override void Build()
    {
        Node.Pivot = HangsFromTop;
        // Uses the measures of ResearchRate, so that the total stands in one column with the
        // values of the lines.
        float valueLeft = Node.Size.X - ResearchRate.ValueEnd - ResearchRate.ValueWidth;
        ground = Node.AddSketch(new Row());
        var head = Node.Add("Head").FromTop(0, 0, Node.Size.X, Height);
        expansionButton = head.Add<PressArea>();
        icon = head.Add("Icon").At(62, Height / 2, 92, 92).Add<Picture>();
        largeTitle = head.Add("Title").FromTop(118, 0, valueLeft - 118, Height).AddLabel(Styles.Large.Left());
        largeValue = head.Add("Sum").FromTop(valueLeft, 0, ResearchRate.ValueWidth, Height).AddLabel(Styles.Large.Right());
        fold = head.Add("Fold").At(Node.Size.X - 48, Height / 2, 80, 80);
        fold.AddSketch(Signs.Unfold).Tint = Look.Wood;
        subList = Node.Add("Lines");
        subList.Pivot = HangsFromTop;
        // Cuts off the lines that do not fit yet while the height is changing.
        subList.Mask = new();
        elementButton = subList.Add<Button>();
    }

    protected override void Arrange()
    {
        subList.FromTop(0, Height, Node.Size.X, Node.Size.Y - Height);
        subList.Active = Node.Size.Y > Height;
    }

    /// <summary>
    /// The count before adding gives the place: the first line is at 0, the second one line height
    /// below.
    /// </summary>
    void AddLine() =>
        lines.Add(subList.Add("Line").FromTop(0, lines.Count * ResearchRate.Height, Node.Size.X, ResearchRate.Height).Add<ResearchRate>());

    void ShowFold()
    {
        ground.Drawing = new Row(isOpen);
        fold.DoTurn(isOpen ? 180 : 0, FoldTime).InRealTime();
        Node.DoSize(Node.Size with { Y = isOpen ? Height + lines.Count * ResearchRate.Height + Look.Gap : Height }, FoldTime).InRealTime()
            .OnComplete(ScrollIntoView);
    }

    /// <summary>Scrolls up if the lines have unfolded beyond the list's lower edge.</summary>
    void ScrollIntoView()
    {
        var view = Node.FindAbove<ScrollView>()!;
        // Both lower edges in canvas units, where y grows upwards. With the view's edge at -600
        // and this one's at -750, 150 are hidden. The view's pivot is taken into account, while
        // this node's is known to be at the top.
        float hidden = view.Node.ToCanvas(new(0, -view.Node.Pivot.Y * view.Node.Size.Y)).Y - Node.ToCanvas(new(0, -Node.Size.Y)).Y;
        if (isOpen && hidden > 0) view.ScrollTo(view.Offset + new Vector2(0, hidden + Look.Gap / 2), FoldTime).InRealTime();
    }
}
