namespace Game.Quest;

/// <summary>
/// A list on a card that extends below the screen. If the list is short, the card ends with its last row, and below it there is a hill with a hero.
/// Its node must have the size of the canvas.
/// </summary>
public sealed class QuestCard : Component
{
    /// <summary>The height over which a long list fades into the card at the lower edge of the screen.</summary>
    public const float FadeHeight = 90;

    const float Width = Canvas.Width - 2 * Look.Margin, Inset = 5, Padding = 24;
    const double FadeTime = .2;
    /// <summary>The lowest positions for the end of a card that leave room for the hero on the hill, or at least for the hill.</summary>
    const float MaxEndAboveHero = 1240, MaxEndAboveHill = 1600;
    const int HeroOnHill = 10006;

    Hill hill = null!;
    Node card = null!, lowerFade = null!;
    float shownEnd;

    /// <summary>The least height of the card, for a notice in place of rows.</summary>
    public float MinHeight { get; set; }

    public ListView List { get; private set; } = null!;

    /// <summary>The top of the card on the canvas.</summary>
    public float Top
    {
        get;
        set
        {
            field = value;
            Arrange();
        }
    }

    protected override void Build()
    {
        hill = Node.Add("Hill").CoverCanvas().Add<Hill>();
        hill.Show(HeroOnHill);
        hill.Node.Alpha = hill.Hero.Alpha = 0;
        card = Node.Add("Card");
        card.AddSketch(new Card());
        List = Node.Add("List").Add<ListView>();
        List.Padding = new(Padding, Padding, Padding, FadeHeight);
        lowerFade = Node.Add("LowerFade").FromTop(Look.Margin + Inset, Canvas.Height - FadeHeight, Width - 2 * Inset, FadeHeight);
        lowerFade.AddSketch(new Sky(Look.PaperLow.WithAlpha(0), Look.PaperLow.WithAlpha(235)));
    }

    protected override void Arrange() => List.Node.FromTop(Look.Margin, Top + Inset, Width, Canvas.Height - Top - Inset);

    protected override void OnFrame()
    {
        float end = Top + Math.Max(MinHeight, Inset + List.Content.Size.Y - FadeHeight + Padding);
        if (end == shownEnd) return;
        shownEnd = end;
        bool isShort = end <= MaxEndAboveHill;
        card.FromTop(Look.Margin, Top, Width, (isShort ? end : Canvas.Height + 60) - Top);
        lowerFade.Active = !isShort;
        hill.Node.DoFade(isShort ? 1 : 0, FadeTime);
        hill.Hero.DoFade(end <= MaxEndAboveHero ? 1 : 0, FadeTime);
    }
}
