namespace Game.City;

/// <summary>A card with a list that scrolls inside it.</summary>
public sealed class ListCard : Component
{
    public const float Width = Canvas.Width - 2 * Look.Margin, Bottom = Canvas.Height - Look.Margin;

    const float Rim = 8, BarInset = 28;

    ScrollBar scrollBar = null!;

    public ListView List { get; private set; } = null!;

    /// <summary>The height at the top of the card that the list leaves free for other things.</summary>
    public float Head
    {
        get;
        set
        {
            field = value;
            Arrange();
        }
    }

    /// <param name="top">On the canvas, like the bottom.</param>
    public static ListCard Make(Node page, string name, float top, float bottom = Bottom) =>
        page.Add(name).FromTop(Look.Margin, top, Width, bottom - top).Add<ListCard>();

    protected override void Build()
    {
        Node.AddSketch(new Card());
        List = Node.Add("List").Add<ListView>();
        List.Padding = new(18, 22, 40, 22);
        List.Spacing = 14;
        scrollBar = Node.Add("ScrollBar").Add<ScrollBar>();
        scrollBar.View = List;
    }

    protected override void Arrange()
    {
        float height = Node.Size.Y - Head;
        List.Node.FromTop(Rim, Head + Rim, Width - 2 * Rim, height - 2 * Rim);
        scrollBar.Node.FromTop(Width - 24, Head + BarInset, ScrollBar.Width, height - 2 * BarInset);
    }
}
