/*
 * Lays out a catalogue card and fills it with one building or decoration. Build creates the pieces
 * with their fixed places, while Show moves those that depend on the data. Set calls Show first
 * and then RefreshCellView, which writes the amount into the price that Show has made visible or
 * hidden. Show sets both outcomes of each condition, so a cell can be given another card at any
 * time.
 */
using static Art.Ink;

namespace Game.City;

partial class SelectBuildingCellView
{
    public const float Width = 300, Height = 610;

    const float Inset = 16, Inner = Width - 2 * Inset, PictureTop = 72, CountTop = 420, FootTop = 500, FootHeight = 88;

    PressArea selectButton = null!;
    MeadowView icon = null!;
    Label nameText = null!, detailText = null!, sizeText = null!, numText = null!, infoText = null!;
    Node rule = null!;
    CraftResource craftResource = null!;

    /// <summary>The visible part, which is also the button.</summary>
    public Node Card => selectButton.Node;

    protected override void Build()
    {
        selectButton = Node.Add("Card").At(0, 0, Width, Height).Add<PressArea>();
        Card.AddSketch(new Gel(Hex("fff4dc"), 26));
        nameText = Card.Add("Name").FromTop(Inset, 14, Inner, 52).AddLabel(Styles.Body);
        icon = Card.Add("View").Add<MeadowView>();
        var size = Card.Add("Size");
        size.AddSketch(new Glass(19, 205, Rim: false));
        sizeText = size.AddLabel(Styles.LightSmall);
        detailText = Card.Add("Detail").AddLabel(Styles.Small with { LineHeight = 1.3f });
        rule = Card.Add("Rule").At(Width / 2, CountTop - 5, Width - 44, 3);
        rule.Add<Fill>().Color = Look.Rule;
        numText = Card.Add("Num").FromTop(Inset, CountTop, Inner, FootTop - CountTop - 2).AddLabel(Styles.Small with { LineHeight = 1.2f });
        infoText = Card.Add("Info").FromTop(Inset, FootTop, Inner, FootHeight).AddLabel(Styles.Small with { LineHeight = 1.3f });
        detailText.Wraps = numText.Wraps = infoText.Wraps = true;
        craftResource = Card.Add("Price").At(Width / 2, FootTop + FootHeight / 2).Add<CraftResource>();
    }

    /// <summary>
    /// Centres the card in its cell, replacing the position given in Build.
    /// </summary>
    protected override void Arrange() => Card.Position = Node.Middle;

    void Show(SelectBuildingData card)
    {
        bool isCounted = card.Num != "";
        // Without a count, the picture and the detail text take over its space. A counted card has
        // its picture from 72 to 278 and its text from 284 to 412; otherwise they span 72 to 352
        // and 358 to 500.
        float pictureBottom = PictureTop + (isCounted ? 206 : 280), textBottom = isCounted ? CountTop - 8 : FootTop;
        Card.Name = $"Card{card.Id}";
        Card.Grey = card.IsPossible ? 0 : 1;
        nameText.Text = Localize(card.Name);
        icon.Node.FromTop(Inset, PictureTop, Inner, pictureBottom - PictureTop);
        // The longer side sets the extent of the view, so a 4 by 2 building is shown with 4.
        icon.Show([card.Icon], Math.Max(card.Width, card.Height));
        sizeText.Node.FromTop(Width - 124, pictureBottom - 48, 100, 38);
        sizeText.Text = $"{card.Width} X {card.Height}";
        detailText.Node.FromTop(Inset, pictureBottom + 6, Inner, textBottom - pictureBottom - 6);
        detailText.Text = Localize(card.Detail);
        rule.Active = isCounted;
        numText.Text = card.Num;
        craftResource.Node.Active = card is { IsPossible: true, Price: not null };
        // A message in Info comes first. Without one, the text says that the card is free if it
        // has no price, and stays empty if it has one, because the price is drawn in the same
        // place.
        infoText.Text = card.Info?.Say(Localize) ?? (card.Price is null ? Localize("Label_free") : "");
    }

    /// <summary>Fades the card in, after those before it.</summary>
    public void StartAnimation(double delay)
    {
        // Hidden and shrunk at once, not when the tweens start, so the card does not show during
        // its delay.
        Node.Alpha = 0;
        Node.Scale = new(.85f);
        Node.DoFade(1, .15).After(delay).InRealTime();
        Node.DoScale(1, .22).With(Eases.OutBack).After(delay).InRealTime();
    }
}
