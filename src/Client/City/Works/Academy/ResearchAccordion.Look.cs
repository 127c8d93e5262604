namespace Game.City;

partial class ResearchAccordion
{
    public const float Height = 112;

    const float LineHeight = 62, ValueWidth = 150, ValueEnd = 94;

    static readonly Vector2 HangsFromTop = new(.5f, 1);

    readonly List<Label> lineValues = [];
    Sketch ground = null!;
    Picture icon = null!;
    Label largeTitle = null!, largeValue = null!;
    Node fold = null!, subList = null!;
    Button expansionButton = null!, elementButton = null!;

    float ValueLeft => Node.Size.X - ValueEnd - ValueWidth;

    protected override void Build()
    {
        Node.Pivot = HangsFromTop;
        ground = Node.AddSketch(new Row());
        var head = Node.Add("Head").FromTop(0, 0, Node.Size.X, Height);
        expansionButton = head.Add<PressArea>();
        icon = head.Add("Icon").At(62, Height / 2, 92, 92).Add<Picture>();
        largeTitle = head.Add("Title").FromTop(118, 0, ValueLeft - 118, Height).AddLabel(Styles.Large.Left());
        largeValue = head.Add("Sum").FromTop(ValueLeft, 0, ValueWidth, Height).AddLabel(Styles.Large.Right());
        fold = head.Add("Fold").At(Node.Size.X - 48, Height / 2, 80, 80);
        fold.AddSketch(Signs.Unfold).Tint = Look.Wood;
        subList = Node.Add("Lines");
        subList.Pivot = HangsFromTop;
        subList.Mask = new();
        elementButton = subList.Add<Button>();
    }

    protected override void Arrange()
    {
        subList.FromTop(0, Height, Node.Size.X, Node.Size.Y - Height);
        subList.Active = Node.Size.Y > Height;
    }

    void AddLine(string key)
    {
        float top = lineValues.Count * LineHeight;
        subList.Add("Rule").FromTop(30, top, Node.Size.X - 60, 3).Add<Fill>().Color = Look.TrayEdge;
        subList.Add("Key").FromTop(40, top, ValueLeft - 40, LineHeight).AddLabel(Styles.Body.Left(), key);
        lineValues.Add(subList.Add("Value").FromTop(ValueLeft, top, ValueWidth, LineHeight).AddLabel(Styles.Body.Right()));
    }

    static void ShowRate(Label label, int rate)
    {
        label.Style = label.Style with { Color = rate > 0 ? Look.Good : Look.Soft };
        label.Text = $"+{rate}%";
    }

    void ShowFold()
    {
        ground.Drawing = new Row(isOpen);
        fold.DoTurn(isOpen ? 180 : 0, FoldTime).InRealTime();
        Node.DoSize(Node.Size with { Y = isOpen ? Height + lineValues.Count * LineHeight + Look.Gap : Height }, FoldTime).InRealTime()
            .OnComplete(ScrollIntoView);
    }

    /// <summary>Lines that have unfolded beyond the list's lower edge come up.</summary>
    void ScrollIntoView()
    {
        var view = Node.FindAbove<ScrollView>()!;
        float hidden = view.Node.ToCanvas(new(0, -view.Node.Pivot.Y * view.Node.Size.Y)).Y - Node.ToCanvas(new(0, -Node.Size.Y)).Y;
        if (isOpen && hidden > 0) view.ScrollTo(view.Offset + new Vector2(0, hidden + Look.Gap / 2), FoldTime).InRealTime();
    }
}
