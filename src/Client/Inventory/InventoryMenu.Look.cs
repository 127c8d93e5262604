/*
 * Builds the fixed layout of the inventory menu and holds small display steps that the rest of the
 * class calls. Build creates one main tab and one strip of sub tabs for each entry of pages, so an
 * index means the same page in mainTabs, subTabs and pages. The list and the empty notice are
 * created once and shared by the pages.
 */
using Game.UI;

namespace Game.Inventory;

partial class InventoryMenu
{
    const int Columns = 4, EmptyHero = 10015;
    const float ListTop = 404, ListHeight = 1460, ListFade = .18f;

    Tabs mainTabs = null!;
    SecondTabs[] subTabs = null!;
    ListView scroller = null!;
    EmptyShelf empty = null!;

    protected override void Build()
    {
        base.Build();
        var bar = Node.Add<Page>().Bar;
        bar.Title = Localize("Label_items");
        bar.HasClose = true;
        mainTabs = Node.Add("Tabs").FromTop(60, Page.TopWithTabs - Tabs.Height, 960, Tabs.Height).Add<Tabs>();
        Node.Add("Card").FromTop(Look.Margin, Page.TopWithTabs, 1008, 1608).AddSketch(new Card());
        foreach (var page in pages) mainTabs.AddTab(Localize(page.NameId));
        subTabs = [.. pages.Select(AddSubTabs)];
        empty = Node.Add("Empty").CoverCanvas().Add<EmptyShelf>();
        scroller = Node.Add("List").FromTop(62, ListTop, 948, ListHeight).Add<ListView>();
        scroller.Spacing = Look.Gap;
        scroller.Padding = new(0, Look.Gap, 0, Look.Gap);
        Node.Add("ScrollBar").FromTop(1018, ListTop + Look.Gap, ScrollBar.Width, ListHeight - 2 * Look.Gap).Add<ScrollBar>().View = scroller;
    }

    SecondTabs AddSubTabs(InventoryPage page)
    {
        // The strips of the pages have the same position, so they overlap until OnTabBtnClicked
        // leaves just one of them active.
        var tabs = Node.Add("SubTabs").FromTop(66, 302, 948, SecondTabs.Height).Add<SecondTabs>();
        foreach (var shelf in page.Shelves) tabs.AddTab(Localize(shelf.NameId)).Symbol = shelf.Symbol;
        return tabs;
    }

    void ShowEmpty(bool isEmpty, string whereId)
    {
        empty.Node.Active = isEmpty;
        if (isEmpty) empty.Show(EmptyHero, Localize("Label_items_empty"), Localize(whereId));
    }

    void FadeListIn()
    {
        // Alpha goes back to 0 first, so the fade also runs when the list was already fully
        // visible.
        scroller.Node.Alpha = 0;
        scroller.Node.DoFade(1, ListFade);
    }
}
