/*
 * Builds the fixed layout of the page and holds the few parts of it that move with the quest.
 * Build creates the background, the head with the quest's facts, the glass with enemies and finds,
 * the team's card and the row of buttons, and stores the nodes in fields that the logic of the
 * page fills later. The numbers of places are fixed here, so showing a quest only switches places
 * on or off. ShowStars and LayButtons are called on entry, and finish positions that Build leaves
 * provisional.
 */
using Game.Battle.Views;
using Game.Item;
using static Art.Ink;

namespace Game.Quest;

partial class Preparation
{
    const float Width = Canvas.Width - 2 * Look.Margin, FactsTop = 282, FactWidth = 346, FactHeight = 68;
    const float ButtonsTop = 1724, SkipWidth = 392, StartWidth = 592;
    /// <summary>The distance from the middle of the dots to the buttons that change the team.</summary>
    const float TurnDistance = 268, DotsMiddle = 514;
    /// <summary>
    /// These set the lengths of the arrays made in Build. Fill leaves out monsters and drops beyond
    /// their number of places, while UpdateBattleItem indexes the slots directly, so a deck may not
    /// hold more items than ItemSlots.
    /// </summary>
    const int MaxMonsters = 5, MaxDrops = 6, ItemSlots = 4;

    static readonly SKColor Dusk = Hex("3d2d60"), Ground = Hex("4a3a78");
    static readonly TextStyle NameOnGlass = Styles.LightBody.Left() with { Color = Look.Cream, Edge = null };

    InGameBgAdjust areaBG = null!;
    Label stageName = null!, questPower = null!, questWave = null!, deckNo = null!, deckPower = null!;
    Sketch stars = null!;
    Node facts = null!, noDrops = null!;
    MonsterThumb[] monsterThumbs = [];
    ItemInfoUI[] pickupDrops = [], battleItems = [];
    PressArea[] emptyBattleItems = [];
    ListView scroller = null!;
    PageController pageController = null!;
    TurnButton btnPrevious = null!, btnNext = null!;
    InfoButton btnInfo = null!;
    GelButton btnStart = null!, btnSkip = null!, btnEdit = null!;
    Tag stamina = null!, ticket = null!;

    protected override void Build()
    {
        Node.AddBackdrop(Ground);
        areaBG = Node.Add("AreaBG").Add<InGameBgAdjust>();
        Node.Add("Gradation").CoverCanvas().AddBackdrop(new Gradation());
        Node.AddMarginStars(top: 760);
        BuildHead();
        // Glass, card and buttons follow each other without overlap: the glass ends at 372 + 316 =
        // 688, the card runs from 720 to 1604, and the buttons start at 1724.
        BuildContents(Node.Add("Contents").FromTop(Look.Margin, 372, Width, 316));
        BuildTeam(Node.Add("Deck").FromTop(Look.Margin, 720, Width, 884));
        BuildButtons(Node.Add("Buttons").FromTop(0, ButtonsTop, Canvas.Width, GelButton.Large));
    }

    void BuildHead()
    {
        stageName = Node.Add("Name").FromTop(48, 180, 880, 92).AddLabel(Styles.LightHuge.Left());
        btnInfo = Node.Add("ButtonInfo").At(996, 226).Add<InfoButton>();
        stars = Node.Add("Stars").FromTop(40, FactsTop - 2, 210, 70).AddSketch();
        facts = Node.Add("Facts").FromTop(0, FactsTop, 2 * FactWidth + Look.Gap, FactHeight);
        questPower = AddFact(0, "Label_quest_power");
        questWave = AddFact(FactWidth + Look.Gap, "Label_quest_waves");
    }

    /// <summary>
    /// Adds a pill with a name on the left and returns the empty label for its value. The value is
    /// 346 - 208 = 138 wide and starts at 180, so it ends 28 before the pill's right edge.
    /// </summary>
    Label AddFact(float left, string nameId)
    {
        var fact = facts.Add("Fact").FromTop(left, 0, FactWidth, FactHeight);
        fact.AddSketch(new Glass(FactHeight / 2, Rim: false));
        fact.Add("Name").FromTop(30, 0, 150, FactHeight).AddLabel(NameOnGlass, Localize(nameId));
        return fact.Add("Value").FromTop(180, 0, FactWidth - 208, FactHeight).AddLabel(Styles.LightLarge.Right());
    }

    void BuildContents(Node glass)
    {
        glass.AddSketch(new Glass(30, Alpha: 200));
        glass.Add("Enemies").FromTop(30, 50, 150, 60).AddLabel(NameOnGlass, Localize("Label_quest_enemies"));
        glass.Add("Finds").FromTop(30, 204, 150, 60).AddLabel(NameOnGlass, Localize("Label_quest_finds"));
        noDrops = glass.Add("NoDrops").FromTop(194, 204, 780, 60);
        noDrops.AddLabel(Styles.LightBody.Left(), Localize("Label_quest_no_finds"));
        // A step of 162 leaves 24 between faces that are 138 wide. The drops below use a step of
        // 134 for 116, which leaves 18.
        monsterThumbs = [.. Enumerable.Range(0, MaxMonsters).Select(i => glass.Add("Monster").At(260 + i * 162, 88, 138, 138).Add<MonsterThumb>())];
        pickupDrops = [.. Enumerable.Range(0, MaxDrops).Select(i => glass.Add($"Drop{i + 1}").At(249 + i * 134, 234, 116, 116).Add<ItemInfoUI>())];
    }

    void BuildTeam(Node card)
    {
        card.AddSketch(new Card());
        deckNo = card.Add("DeckNo").FromTop(34, 30, 230, 72).AddLabel(Styles.Title.Left());
        card.Add("PowerIcon").At(300, 64, 64, 64).AddSketch(Symbols.Power);
        deckPower = card.Add("DeckPower").FromTop(340, 30, 380, 72).AddLabel(Styles.Title.Left());
        btnEdit = card.Add(TargetNames.EditButton).FromTop(764, 26, 212, GelButton.Small).AddButton(Role.Secondary, Localize("Label_quest_edit"));
        scroller = card.Add("Decks").FromTop(20, 132, Width - 40, 324).Add<ListView>();
        scroller.Axes = Axes.Horizontal;
        scroller.Spacing = Look.Gap;
        // Together with cells as wide as the view, which ReloadDecks sets, this makes the list
        // come to rest on one team at a time.
        scroller.SnapPoint = .5f;
        scroller.SnapPull = (Back: .25f, On: .25f);
        pageController = card.Add("Dots").At(Width / 2, DotsMiddle, Width - 40, 40).Add<PageController>();
        btnPrevious = card.Add("ButtonPrevious").At(Width / 2 - TurnDistance, DotsMiddle).Add<TurnButton>();
        btnPrevious.Back = true;
        btnNext = card.Add("ButtonNext").At(Width / 2 + TurnDistance, DotsMiddle).Add<TurnButton>();
        card.Add("Heading").FromTop(34, 568, 600, 52).Add<Heading>().Text = Localize("Label_team_items");
        // Each slot has two nodes in the same spot: a pressable empty place and an item icon.
        // UpdateBattleItem switches on one of the two, so a change to the position must reach
        // both, which AddSlot ensures.
        emptyBattleItems = [.. Enumerable.Range(0, ItemSlots).Select(i => AddSlot("EmptyItem", i).Add<PressArea>())];
        foreach (var empty in emptyBattleItems) empty.Node.AddSketch(new EmptyPlace());
        battleItems = [.. Enumerable.Range(0, ItemSlots).Select(i => AddSlot("BattleItem", i).Add<ItemInfoUI>())];

        // Centres the four slots on the card: i - 1.5 gives -1.5, -0.5, 0.5 and 1.5, so they lie
        // -360, -120, 120 and 360 from its middle.
        Node AddSlot(string name, int i) => card.Add($"{name}{i + 1}").At(Width / 2 + (i - 1.5f) * 240, 742, 172, 172);
    }

    void BuildButtons(Node row)
    {
        btnSkip = row.Add("Skip").FromTop(Look.Margin, 0, SkipWidth, GelButton.Large).AddButton(Role.Secondary, Localize("Label_quest_skip_short"));
        // The left edge of 0 is provisional, since LayButtons sets it for each quest.
        btnStart = row.Add("Start").FromTop(0, 0, StartWidth, GelButton.Large).AddButton(Role.Primary, Localize("Label_quest_start"));
        ticket = AddPrice(btnSkip);
        stamina = AddPrice(btnStart);
        stamina.Symbol = Symbols.Stamina;

        // Reads the button's size, so the button must be placed before its price is added.
        // LayButtons keeps the width of the start button, so the tag stays in the middle when the
        // button moves.
        static Tag AddPrice(GelButton button) => button.Node.Add("Price").At(button.Node.Size.X / 2, -22).Add<Tag>();
    }

    /// <summary>
    /// Without stars to win, the facts move left to the margin and take their place. Otherwise they
    /// start at 270, which is 20 after the stars' right edge at 40 + 210.
    /// </summary>
    void ShowStars(QuestStars? won)
    {
        stars.Drawing = won;
        facts.FromTop(won is null ? Look.Margin : 270, FactsTop, facts.Size.X, FactHeight);
    }

    /// <summary>
    /// With skipping allowed, the start button is aligned to the right margin to leave the left
    /// side to the skip button. Otherwise it stands alone in the middle.
    /// </summary>
    void LayButtons(bool canSkip)
    {
        btnSkip.Node.Active = canSkip;
        btnStart.Node.FromTop(canSkip ? Canvas.Width - Look.Margin - StartWidth : (Canvas.Width - StartWidth) / 2, 0, StartWidth, GelButton.Large);
    }

    /// <summary>Darkens the landscape towards the team's card, and hides it completely behind the card and below.</summary>
    sealed record Gradation : Drawing
    {
        /// <summary>
        /// The last colour is the one of the page's backdrop, so the landscape fades into the plain
        /// ground without an edge.
        /// </summary>
        public override void Draw(SKCanvas canvas, float width, float height) =>
            new Art.Ink(canvas).Fill(Box(0, 0, width, height, 0), Down(new SKRect(0, 400, 1, 860), Look.Glass.WithAlpha(0), Dusk.WithAlpha(235), Ground));
    }
}
