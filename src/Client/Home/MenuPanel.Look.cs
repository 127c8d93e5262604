namespace Game.Home;

partial class MenuPanel
{
    const int Entries = 2;
    const float Width = 348, EntryHeight = 116, Edge = 12, Height = Entries * EntryHeight + 2 * Edge;
    /// <summary>Around the card, for its outline and shadow.</summary>
    const float Rim = 14;
    const float FoldTime = .2f;

    static readonly TextStyle Letters = new(36, Look.Dark, Align: SKTextAlign.Left);

    IconButton toggleMenu = null!;
    PressArea btnInfo = null!, btnOption = null!;
    Node slot = null!, card = null!;

    protected override void Build()
    {
        toggleMenu = IconButton.Make(Node, "ButtonMenu", Role.Tool, Signs.Menu);
        toggleMenu.Node.At(984, 1608, 104, 104);

        slot = Node.Add("Slot").FromTop(708 - Rim, 1540 - Height - Rim, Width + 2 * Rim, Height + 2 * Rim);
        slot.Mask = new Mask();
        slot.Active = false;
        card = slot.Add("Card").FromTop(Rim, slot.Size.Y + Rim, Width, Height);
        card.Add<Sketch>().Drawing = new Card();
        card.Add<TouchArea>();
        btnInfo = AddEntry(0, "ButtonInfo", Symbols.Bell, "Label_menu_news");
        btnOption = AddEntry(1, "ButtonOption", Symbols.Gear, "Label_menu_options");
    }

    PressArea AddEntry(int place, string name, Symbol symbol, string textId)
    {
        float top = Edge + place * EntryHeight;
        if (place > 0) card.Add("Rule").At(Width / 2, top, Width - 40, 3).Add<Fill>().Color = Look.Rule;
        var entry = card.Add(name).FromTop(0, top, Width, EntryHeight);
        entry.Add("Symbol").At(58, EntryHeight / 2, 90, 90).Add<Sketch>().Drawing = symbol;
        entry.Add("Label").FromTop(116, 0, Width - 136, EntryHeight).AddLabel(Letters, Localize(textId));
        return entry.Add<PressArea>();
    }

    /// <summary>The card rises from above its button, or sinks back there.</summary>
    void ShowFolding()
    {
        toggleMenu.Role = IsOpen ? Role.Primary : Role.Tool;
        card.Interactable = IsOpen;
        slot.Active = true;
        card.DoMove(new(0, IsOpen ? 0 : -slot.Size.Y), FoldTime).OnComplete(() => slot.Active = IsOpen);
    }
}
