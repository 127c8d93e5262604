/*
 * Builds the fixed parts of the team editor and keeps them in step with its state. Build runs
 * before OnUiAwake, which attaches the handlers to the buttons made here. ShowAroundPage then
 * redraws everything outside the pages from mode, slot, roles and the current page; it runs after
 * each edit, role change and turn of the page. It needs at least one team and filled roles, since
 * it reads both without a check.
 */
namespace Game.Character;

partial class DeckEditMenu
{
    const float CardWidth = Canvas.Width - 2 * Look.Margin, CounterMiddle = 1319;
    /// <summary>The top of the card with the battle items, usually and while they are edited.</summary>
    const float ItemsTop = 1386, ItemsEditedTop = 706, ItemsHeight = 226, ItemSize = 162;
    /// <summary>The distance from the middle of the dots to the buttons that turn the page.</summary>
    const float TurnDistance = 268;
    const float RolesTop = 1660, RoleWidth = 324, RoleHeight = 190;

    readonly List<DeckItemInfo> itemUiList = [];
    readonly List<DeckRoleButton> roleButtons = [];
    Bar bar = null!;
    SwipePage pager = null!;
    /// <summary>Everything that is visible only while nothing is being edited.</summary>
    Node overview = null!;
    /// <summary>
    /// Separate from the overview, so that the tutorial can hide the turn buttons alone.
    /// </summary>
    Node turns = null!;
    Node items = null!;
    Label deckNumText = null!;
    Sketch dots = null!;
    IconButton addDeckNumBtn = null!;
    GelButton rearrangeFinBtn = null!;

    protected override void Build()
    {
        base.Build();
        bar = Node.Add<Page>().Bar;
        bar.Title = Localize("Label_teams");
        bar.Back.Node.Name = TargetNames.CloseButton;
        pager = Node.Add("Pages").FromTop(0, Page.Top - DeckUI.Above, Canvas.Width, DeckUI.Height).Add<SwipePage>();
        pager.SnapPull = (Back: .25f, On: .25f);

        overview = Node.Add("Overview").CoverCanvas();
        deckNumText = overview.Add("Counter").At(130, CounterMiddle, 140, 60).AddLabel(Styles.Large.Left());
        dots = overview.Add("Dots").At(Canvas.Width / 2, CounterMiddle, 640, 40).AddSketch();
        turns = overview.Add("Turns").CoverCanvas();
        var previous = turns.Add("ButtonPrevious").At(Canvas.Width / 2 - TurnDistance, CounterMiddle).Add<TurnButton>();
        previous.Back = true;
        pager.SetButtons(previous, turns.Add("ButtonNext").At(Canvas.Width / 2 + TurnDistance, CounterMiddle).Add<TurnButton>());
        addDeckNumBtn = IconButton.Make(overview, "ButtonAdd", Role.Primary, Signs.Plus);
        addDeckNumBtn.Node.At(992, CounterMiddle + 2, Look.Touch, Look.Touch);
        addDeckNumBtn.Tint = Look.Plus;
        // The order must follow QuestMode, because the index of a button is cast to that enum both
        // when it is tapped and when it is shown.
        AddRole("RoleQuest", Symbols.Quest, "Label_team_quests");
        AddRole("RoleAttack", Symbols.Power, "Label_team_attack");
        AddRole("RoleDefence", Symbols.Defence, "Label_team_defence");

        items = Node.Add("Items").FromTop(Look.Margin, ItemsTop, CardWidth, ItemsHeight);
        items.Add<TouchArea>();
        items.AddSketch(new Card());
        // The middles are 248 apart: 132, 380, 628 and 876 for four items. The position in the
        // list is also the index into Deck.Item.
        for (int i = 0; i < CharaDefine.MaxItemPerDeck; i++)
            itemUiList.Add(items.Add($"Item{i + 1}").At(132 + i * 248, ItemsHeight / 2 + 4, ItemSize, ItemSize).Add<DeckItemInfo>());
        // Shares its area with the role buttons, which is possible because the overview is hidden
        // while the order is edited.
        rearrangeFinBtn = Node.Add("ButtonDone").FromTop(330, 1690, 420, GelButton.Large).AddButton(Role.Primary, Localize("Label_done"));
    }

    void AddRole(string name, Symbol symbol, string textId)
    {
        // Count is read before the button is added, so it is 0, 1 and 2. Dividing by the two gaps
        // puts three buttons at the left edge, in the middle and at the right edge of the card
        // width.
        float left = Look.Margin + roleButtons.Count * (CardWidth - RoleWidth) / 2;
        roleButtons.Add(overview.Add(name).FromTop(left, RolesTop, RoleWidth, RoleHeight).Add<DeckRoleButton>());
        roleButtons[^1].SetRole(symbol, Localize(textId));
    }

    /// <summary>Shows everything that does not move with the pages.</summary>
    void ShowAroundPage()
    {
        turns.Active = Player.BaseComp.IsTutorialFinished;
        // Reads turns.Active, so the line above has to come first. Turning the page during an edit
        // would change Deck, and the next choice would go into another team.
        pager.IsInteractable = mode == DeckEditMode.None && turns.Active;
        overview.Active = mode == DeckEditMode.None;
        rearrangeFinBtn.Node.Active = mode == DeckEditMode.Rearrange;
        deckNumText.Text = $"{pager.CurrentScreen + 1}/{decks.Count}";
        dots.Drawing = new Dots(decks.Count, pager.CurrentScreen);
        foreach (var (role, view) in roleButtons.Index()) view.Show(GetHolder((QuestMode)role), Deck);

        items.Active = mode is DeckEditMode.None or DeckEditMode.Item;
        // DoMove takes the distance from the middle of the canvas, upwards, while the constants
        // count from the top. The card's middle is at 1386 + 113 = 1499 usually and at 819 during
        // editing, so it slides up by 680.
        float middle = (mode == DeckEditMode.Item ? ItemsEditedTop : ItemsTop) + ItemsHeight / 2;
        items.DoMove(new(0, Canvas.Height / 2 - middle), FadeTime);
        foreach (var (index, item) in itemUiList.Index()) item.Set(Deck.Item[index], mode == DeckEditMode.Item && index == slot);
    }
}
