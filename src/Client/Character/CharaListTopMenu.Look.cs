/*
 * Builds the hero list's screen and fills its rows. Build creates the nodes, which OnUiAwake then
 * connects to their actions. ShowList lays charaList out in rows, so it has to run after each
 * change to the list or its sorting.
 */
using Game.UI;

namespace Game.Character;

partial class CharaListTopMenu
{
    const float CardWidth = Canvas.Width - 2 * Look.Margin, CardHeight = 1490, Rim = 6, RowHeight = 296;

    static readonly Edges Padding = new(34, 20, 34, 20);

    Bar bar = null!;
    ListView scroller = null!;
    GelButton deckEditBtn = null!;
    SortButton sortingBtn = null!;
    SortingPanel sortingPanel = null!;

    protected override void Build()
    {
        base.Build();
        bar = Node.Add<Page>().Bar;
        bar.Title = Localize("Label_heroes");
        bar.Back.Node.Name = TargetNames.CloseButton;
        bar.Room = 540;

        var card = Node.Add("Card").FromTop(Look.Margin, Page.Top, CardWidth, CardHeight);
        card.AddSketch(new Card());
        // The list is inset by Rim on each side, which makes it 12 narrower and lower than the
        // card.
        scroller = card.Add("List").FromTop(Rim, Rim, CardWidth - 2 * Rim, CardHeight - 2 * Rim).Add<ListView>();
        scroller.Padding = Padding;
        scroller.Spacing = 18;
        card.Add("ScrollBar").FromTop(CardWidth - 32, 28, ScrollBar.Width, CardHeight - 56).Add<ScrollBar>().View = scroller;

        deckEditBtn = Node.Add("ButtonTeams").FromTop(330, 1722, 420, GelButton.Large).AddButton(Role.Primary, Localize("Label_teams"));
        deckEditBtn.Symbol = Symbols.Guild;
        sortingBtn = Node.Add("ButtonSort").FromTop(724, 20, 320, SortButton.Height).Add<SortButton>();
        sortingPanel = Node.Add("SortingPanel").CoverCanvas().Add<SortingPanel>();
    }

    void ShowList()
    {
        int inRow = CharaThumbList.GetThumbListNum(scroller.Node.Size.X - Padding.Left - Padding.Right, RowHeight);
        // The callback reads charaList and sortingMode when a row is filled, but the number of
        // rows stays fixed until the next call.
        scroller.Show<CharaThumbList>(GridLayout.RowsFor(charaList.Count, inRow), RowHeight, (row, _) => row.Set(charaList, Player.CanGrow, sortingMode));
    }
}
