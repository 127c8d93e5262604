/*
 * Lays out the screen of a single ranking: tabs, a card with the list and its scroll bar, and a
 * foot with the player's own row and a jump button. Build creates the fixed nodes once. The parts
 * that change with the category or the data have helpers, ReplaceTabs, AddPressArea and LayFoot,
 * which ShowTabs and Set call each time a ranking is shown.
 */
using Art;
using static Art.Ink;

namespace Game.Ranking;

partial class RankingSubMenu
{
    const float Width = Canvas.Width - 2 * Look.Margin, CardHeight = 1388, ListTop = 122, JumpSize = 104;

    static readonly Symbol Crosshair = Symbol.Of(ink =>
    {
        ink.Wire(Oval(0, 0, 27, 27), SKColors.White, 8, 15);
        ink.Fill(Oval(0, 0, 10, 10), SKColors.White);
        ink.Stroke(Path("M0,-28 L0,-40 M0,28 L0,40 M-28,0 L-40,0 M28,0 L40,0"), SKColors.White, 8);
    });

    Node tabRt = null!, noRankDataGo = null!;
    Label categoryText = null!;
    GelButton rewardBtn = null!;
    ListView scroller = null!;
    RankItem myRankItem = null!;
    IconButton jumpToMyRankBtn = null!;

    protected override void Build()
    {
        base.Build();
        var bar = Node.Add<Page>().Bar;
        bar.Title = Localize("Label_arena_ranking");
        bar.HasClose = true;
        // The strip ends exactly where the card begins, at Page.TopWithTabs.
        tabRt = Node.Add("Tabs").FromTop(56, Page.TopWithTabs - Tabs.Height, 968, Tabs.Height);

        var card = Node.Add("Card").FromTop(Look.Margin, Page.TopWithTabs, Width, CardHeight);
        card.AddSketch(new Card());
        categoryText = card.Add("Category").FromTop(34, 30, 640, 72).AddLabel(Styles.Title.Left());
        rewardBtn = card.Add("ButtonReward").FromTop(704, 24, 272, GelButton.Small).AddButton(Role.Primary, Localize("Label_ranking_rewards"));
        rewardBtn.Symbol = Symbol.Of(ink => Icons.Picture(ink, "wrapped-gift", 84));
        scroller = card.Add("List").FromTop(0, ListTop, Width, CardHeight - ListTop - 8).Add<ListView>();
        scroller.Padding = new(22, 10, 50, 22);
        scroller.Spacing = 22;
        // The bar is 1388 - 122 - 46 = 1220 high and the list 1258, so it starts 18 below the
        // list's top and stops 20 above its end.
        card.Add("ScrollBar").FromTop(Width - 32, ListTop + 18, ScrollBar.Width, CardHeight - ListTop - 46).Add<ScrollBar>().View = scroller;
        noRankDataGo = card.AddEmptyNotice(Width / 2, CardHeight / 2, Symbols.Podium, Localize("Label_ranking_none"), "NoRankData");

        myRankItem = RankItem.AddAtFoot(Node);
        jumpToMyRankBtn = IconButton.Make(Node, "ButtonJump", Role.Secondary, Crosshair);
        jumpToMyRankBtn.Node.At(Canvas.Width - Look.Margin - JumpSize / 2, RankItem.OwnTop + RankItem.Height / 2, JumpSize, JumpSize);
    }

    /// <summary>
    /// Categories differ in their number of tabs, so the row is rebuilt instead of updated. The
    /// first call finds no row to destroy.
    /// </summary>
    Tabs ReplaceTabs()
    {
        tabRt.Find("Row")?.Destroy();
        return tabRt.Add("Row").FromTop(0, 0, tabRt.Size.X, tabRt.Size.Y).Add<Tabs>();
    }

    /// <summary>Adds a button over a tab that cannot be selected, so that a press still plays a sound.</summary>
    static Button AddPressArea(Tab tab) => tab.Node.Add("Press").FromTop(0, 0, tab.Node.Size.X, tab.Node.Size.Y).Add<Button>();

    /// <summary>
    /// The row gives up the width of the button and one gap when the button is shown, and takes the
    /// full width otherwise. Both cases set the size again, so nothing remains from an earlier
    /// ranking.
    /// </summary>
    void LayFoot(bool canJump)
    {
        jumpToMyRankBtn.Node.Active = canJump;
        myRankItem.Node.FromTop(Look.Margin, RankItem.OwnTop, canJump ? Width - JumpSize - Look.Gap : Width, RankItem.Height);
    }
}
