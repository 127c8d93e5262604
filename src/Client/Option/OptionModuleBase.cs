namespace Game.Option;

/// <summary>A section of the options: a header with a card below it that can be folded away.</summary>
public abstract class OptionModuleBase : Component
{
    /// <summary>The positions of two buttons side by side on the card.</summary>
    protected const float LeftColumn = 26, RightColumn = 498, ColumnWidth = 452;

    const float FoldTime = .22f;
    const float ClosedHeight = 116, GapBelowCard = 18;
    /// <summary>The top of the card, which is hidden behind the header.</summary>
    const float CardTop = 40, CardWidth = 976;

    SectionButton header = null!;
    Node card = null!;

    protected abstract string TitleId { get; }
    protected abstract Symbol Symbol { get; }
    protected abstract float BodyHeight { get; }

    /// <summary>The visible part of the card, below the header.</summary>
    protected Node Body { get; private set; } = null!;
    protected DialogManager Dialogs => Node.FindAbove<MenuUIBase>()!.DlgMgr;

    float OpenHeight => SectionButton.Height + BodyHeight + GapBelowCard;

    protected override void Build()
    {
        const float hidden = SectionButton.Height - CardTop;
        Node.Pivot = new(0, 1); // so that it grows downwards
        Node.Size = new(Canvas.Width, ClosedHeight);
        card = Node.Add("Card").FromTop((Canvas.Width - CardWidth) / 2, CardTop, CardWidth, hidden + BodyHeight);
        card.AddSketch(new Card());
        card.Active = false;
        card.Alpha = 0;
        Body = card.Add("Body").FromTop(0, hidden, CardWidth, BodyHeight);
        header = Node.Add("Header").FromTop(Look.Margin, 0, Canvas.Width - 2 * Look.Margin, SectionButton.Height).Add<SectionButton>();
        header.Text = Localize(TitleId);
        header.Symbol = Symbol;
    }

    protected override void OnCreated() => header.OnClickExt(Fold);

    void Fold()
    {
        header.IsOpen = !header.IsOpen;
        SoundEffects.Play(header.IsOpen ? UiSound.Select : UiSound.Cancel);
        card.Active = true;
        card.DoFade(header.IsOpen ? 1 : 0, FoldTime).OnComplete(() => card.Active = header.IsOpen);
        var folding = Node.DoSize(new(Canvas.Width, header.IsOpen ? OpenHeight : ClosedHeight), FoldTime);
        if (header.IsOpen) folding.OnComplete(ScrollIntoView);
    }

    /// <summary>Scrolls up if the open card extends beyond the lower edge of the screen.</summary>
    void ScrollIntoView()
    {
        var scroll = Node.FindAbove<ScrollView>()!;
        Layout.Rebuild(scroll.Content);
        float beyond = Look.Gap - Node.ToCanvas(new(0, -Node.Size.Y)).Y;
        if (beyond > 0) scroll.ScrollTo(scroll.Offset with { Y = scroll.Offset.Y + beyond }, FoldTime);
    }

    protected GelButton AddButton(string name, Role role, string textId, float x, float y, float width) =>
        Body.Add(name).FromTop(x, y, width, GelButton.Small).AddButton(role, Localize(textId));
}
