/*
 * Builds the side menu's button and its card of entries, and animates the card. Both go into the
 * footer's Root, so they move and stop taking clicks together with the footer. The card lies in a
 * masked slot and waits below its visible area; ShowFolding moves it in or out according to
 * IsOpen, which Fold sets beforehand.
 */
using Art;
using static Art.Ink;

namespace Game.Home;

partial class MenuPanel
{
    /// <summary>How grey a button is if its feature does not exist yet, so that it does not seem broken.</summary>
    internal const float NotOpenYet = .85f;

    /// <summary>
    /// Must match the number of AddEntry calls. The card's height follows from it, here 7 * 116 + 2
    /// * 12 = 836, and the card grows upwards because its bottom stays at 1540.
    /// </summary>
    const int Entries = 7;
    const float Width = 348, EntryHeight = 116, Edge = 12, Height = Entries * EntryHeight + 2 * Edge;
    /// <summary>The space around the card for its outline and shadow.</summary>
    const float Rim = 14;
    const float FoldTime = .2f;

    static readonly Symbol Books = Symbol.Of(ink => Icons.Picture(ink, "books", 74)), Balloon = Symbol.Of(ink => Icons.Picture(ink, "balloon", 74));
    static readonly Symbol Letter = Symbol.Of(ink => Icons.Picture(ink, "love-letter", 74));
    static readonly Symbol Backpack = Symbol.Of(ink => Icons.Draw(ink, "backpack", 74, Hex("ffd9a0"), Hex("c9743c")));

    IconButton toggleMenu = null!;
    PressArea btnLibrary = null!, btnEvent = null!, btnInfo = null!, btnMail = null!, btnInventory = null!, btnShop = null!, btnOption = null!;
    Badge mailBadge = null!, inventoryBadge = null!;
    Node slot = null!, card = null!;

    protected override void Build()
    {
        var root = Node.Get<FooterPanel>()!.Root;
        toggleMenu = IconButton.Make(root, "ButtonMenu", Role.Tool, Signs.Menu);
        toggleMenu.Node.At(984, 1608, 104, 104);

        slot = root.Add("Slot").FromTop(708 - Rim, 1540 - Height - Rim, Width + 2 * Rim, Height + 2 * Rim);
        slot.Mask = new Mask();
        slot.Active = false;
        // Starts one slot height below its open place, which is where ShowFolding puts a closed
        // card. Fold ignores a call that changes nothing, so the closed state has to be laid out
        // here.
        card = slot.Add("Card").FromTop(Rim, slot.Size.Y + Rim, Width, Height);
        card.AddSketch(new Card());
        card.Add<TouchArea>();
        btnLibrary = AddEntry(0, "ButtonLibrary", Books, "Label_menu_library");
        btnEvent = AddEntry(1, "ButtonEvent", Balloon, "Label_menu_events");
        btnInfo = AddEntry(2, "ButtonInfo", Symbols.Bell, "Label_menu_news");
        btnMail = AddEntry(3, "ButtonMail", Letter, "Label_menu_mail");
        btnInventory = AddEntry(4, "ButtonInventory", Backpack, "Label_menu_items");
        btnShop = AddEntry(5, "ButtonMenuShop", Symbols.Shop, "Label_home_shop");
        btnOption = AddEntry(6, "ButtonOption", Symbols.Gear, "Label_menu_options");
        mailBadge = AddBadge(btnMail);
        inventoryBadge = AddBadge(btnInventory);
        foreach (var closed in new[] { btnLibrary.Node, btnEvent.Node })
        {
            closed.Grey = NotOpenYet;
            closed.Alpha = .55f;
        }
    }

    PressArea AddEntry(int place, string name, Symbol symbol, string textId)
    {
        // Places count from 0, so entry 5 begins at 12 + 5 * 116 = 592. The first one has no line
        // above it.
        float top = Edge + place * EntryHeight;
        if (place > 0) card.AddRule(20, top - 2, Width - 40);
        var entry = card.Add(name).FromTop(0, top, Width, EntryHeight);
        entry.Add("Symbol").At(58, EntryHeight / 2, 90, 90).AddSketch(symbol);
        entry.Add("Label").FromTop(116, 0, Width - 136, EntryHeight).AddLabel(Styles.Large.Left(), Localize(textId));
        return entry.Add<PressArea>();
    }

    static Badge AddBadge(PressArea entry) => entry.Node.Add("Badge").At(Width - 46, EntryHeight / 2).Add<Badge>();

    /// <summary>Opens or closes the card, which rises from above its button and returns there.</summary>
    void ShowFolding()
    {
        toggleMenu.Role = IsOpen ? Role.Primary : Role.Tool;
        card.Interactable = IsOpen;
        // The slot must be active during the move in both directions, or closing would not be
        // seen.
        slot.Active = true;
        // IsOpen is read when the move ends, so a closing move that ends after the menu was opened
        // again does not hide it.
        card.DoMove(new(0, IsOpen ? 0 : -slot.Size.Y), FoldTime).OnComplete(() => slot.Active = IsOpen);
    }
}
