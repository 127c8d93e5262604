/*
 * Builds and lays out the page of one team: the card, the row of places and the buttons below.
 * Build creates the nodes once; Show then fills them from the deck and mode, and PlaceThumbs moves
 * the places. The order of charaThumbList is the order on screen, so a swap in that list followed
 * by PlaceThumbs shows as a move. Show and PlaceThumbs read deck, mode and selected, so those must
 * be set first.
 */
namespace Game.Character;

partial class DeckUI
{
    public const float Height = 1450;
    /// <summary>Space above the card for its outline.</summary>
    public const float Above = 14;
    const float CardWidth = Canvas.Width - 2 * Look.Margin, ThumbsLeft = 61, ThumbStep = 194, ThumbsTop = Above + 116;
    const float ButtonsTop = Above + 936, ButtonWidth = 470;
    /// <summary>How much lower the places are while the order is changed, and how far the selected one is raised.</summary>
    const float OrderSink = 170, OrderLift = 60, OrderControls = Above + 1200;
    const float MoveTime = .25f;

    static readonly Symbol Spark = Symbol.Of(ink => Art.Fx.Spark(ink, SKColors.White, 44));

    /// <summary>The places from left to right.</summary>
    readonly List<DeckCharaThumb> charaThumbList = [];
    Node card = null!, group = null!, powerSymbol = null!, moveControls = null!;
    Label deckNameText = null!, deckPowerText = null!;
    GelButton rearrangeBtn = null!, rearrangeOkBtn = null!;
    TurnButton leftMoveBtn = null!, rightMoveBtn = null!;

    public GelButton AutoDeckEditBtn { get; private set; } = null!;

    /// <summary>
    /// The card follows the mode. While a place is being filled, the places start 116 below the
    /// card's top, so adding 140 to their height leaves 24 beneath them.
    /// </summary>
    float CardHeight => mode switch
    {
        DeckEditMode.None => 1065,
        DeckEditMode.Rearrange => 1415,
        _ => DeckCharaThumb.HeightIn(mode) + 140,
    };

    protected override void Build()
    {
        // The card gets no bounds here because its height depends on the mode; Show sets them.
        card = Node.Add("Card");
        card.AddSketch(new Card());
        deckNameText = Node.Add("Name").FromTop(72, Above + 22, 500, 72).AddLabel(Styles.Title.Left());
        deckPowerText = Node.Add("Power").FromTop(658, Above + 22, 350, 72).AddLabel(Styles.Title.Right());
        powerSymbol = Node.Add("PowerSymbol");
        powerSymbol.AddSketch(Symbols.Power);

        group = Node.Add("Group").FromTop(0, 0, Canvas.Width, Height);
        for (int i = 1; i <= CharaDefine.MaxCardPerDeck; i++)
            charaThumbList.Add(group.Add($"Slot{i}").FromTop(0, 0, DeckCharaThumb.Width, 0).Add<DeckCharaThumb>());

        AutoDeckEditBtn = AddAction("ButtonAuto", ThumbsLeft, Role.Primary, "Label_team_best", Spark);
        rearrangeBtn = AddAction("ButtonRearrange", Canvas.Width - ThumbsLeft - ButtonWidth, Role.Secondary, "Label_team_order", Signs.Swap);
        // The three buttons are placed around the parent's origin, so moving the parent moves them
        // together.
        moveControls = Node.Add("Move");
        rearrangeOkBtn = moveControls.Add("ButtonOk").At(0, 0, 160, GelButton.Medium).AddButton(Role.Secondary, Localize("Common_btn_ok"));
        leftMoveBtn = moveControls.Add("ButtonLeft").At(-148, 0).Add<TurnButton>();
        leftMoveBtn.Back = true;
        rightMoveBtn = moveControls.Add("ButtonRight").At(148, 0).Add<TurnButton>();
    }

    GelButton AddAction(string name, float left, Role role, string textId, Symbol symbol)
    {
        var button = Node.Add(name).FromTop(left, ButtonsTop, ButtonWidth, GelButton.Medium).AddButton(role, Localize(textId));
        button.Symbol = symbol;
        return button;
    }

    void Show()
    {
        card.FromTop(Look.Margin, Above, CardWidth, CardHeight);
        int power = CharacterUtility.CalcDeckSumPower(Player, deck.ToDeckData());
        deckNameText.Text = deck.DeckName;
        deckPowerText.Text = power > 0 ? $"{power}" : "--";
        // The text must be set first, because the symbol stands left of its measured width. For a
        // text 120 wide the symbol's centre is at 842 and its right edge at 880, 8 before the
        // text, which ends at 1008.
        powerSymbol.At(962 - deckPowerText.PreferredSize.X, Above + 56, 76, 76);
        foreach (var (place, thumb) in charaThumbList.Index())
        {
            thumb.Node.Name = $"Slot{place + 1}";
            thumb.Set(deck, place, mode, thumb == selected);
        }
        selected?.Node.MoveLast();
        AutoDeckEditBtn.Node.Active = rearrangeBtn.Node.Active = mode == DeckEditMode.None;
        // Heroes or equipment make an order worth changing; items do not count.
        rearrangeBtn.Interactable = deck.Chara.Concat(deck.Equip).Any(id => id != 0);
    }

    void PlaceThumbs(float seconds)
    {
        bool rearranges = mode == DeckEditMode.Rearrange;
        // Places normally start at 130, and at 300 while the order is changed, where the selected
        // one rises to 240.
        float top = rearranges ? ThumbsTop + OrderSink : ThumbsTop;
        foreach (var (place, thumb) in charaThumbList.Index())
            Glide(thumb.Node, place, rearranges && thumb == selected ? top - OrderLift : top, seconds);

        // Read before Active changes: controls that were hidden appear at their place at once
        // instead of gliding in from an old one.
        bool wasShown = moveControls.Active;
        moveControls.Active = rearranges && selected is not null;
        if (!moveControls.Active) return;
        int at = charaThumbList.IndexOf(selected!);
        Glide(moveControls, at, OrderControls, wasShown ? seconds : 0);
        // The arrows vanish at the ends of the row, which keeps Move from swapping with an index
        // outside the list.
        leftMoveBtn.Node.Active = at > 0;
        rightMoveBtn.Node.Active = at < charaThumbList.Count - 1;
    }

    static void Glide(Node node, int place, float top, float seconds)
    {
        // The old position is kept because At, which works out the target, also moves the node
        // there. With no time or no distance the node simply stays at the target; otherwise it is
        // put back and tweened.
        var from = node.Position;
        var to = node.At(ThumbsLeft + place * ThumbStep + DeckCharaThumb.Width / 2, top).Position;
        // A running move is stopped first, or it would go on pulling the node to its former
        // target.
        node.Host.Tweens.Kill(node);
        if (seconds <= 0 || from == to) return;
        node.Position = from;
        node.DoMove(to, seconds);
    }

    void FadeIn()
    {
        group.Alpha = .3f;
        group.DoFade(1, MenuUIBase.FadeTime);
    }

    /// <summary>Animates all places one after the other, or only one.</summary>
    public void Pop(int? slot = null)
    {
        // The index counts only the places that pass the filter, so a single one pops at once,
        // while all of them start 0, 0.05, 0.1 seconds later and so on.
        foreach (var (i, thumb) in charaThumbList.Where(thumb => slot is null || thumb.CharaIndex == slot).Index())
            thumb.Node.DoPop(.85f, MoveTime).After(i * .05);
    }
}
