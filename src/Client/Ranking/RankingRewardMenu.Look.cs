/*
 * Lays out the screen of weekly rewards: a card with the league's shield, name and prize, the next
 * league's prize below it, and the player's own row at the foot. Build creates the nodes and keeps
 * in fields those that OnUiAwake and Set need later. What depends on the number of trophies stays
 * empty until Set fills it.
 */
namespace Game.Ranking;

partial class RankingRewardMenu
{
    const float Width = Canvas.Width - 2 * Look.Margin, CardHeight = 1480, ContentsTop = 134, RowInset = 30;

    InfoButton infoBtn = null!;
    Picture leagueIcon = null!;
    Label leagueName = null!;
    RankingReward ownPrize = null!;
    LeagueRankingReward nextPrize = null!;
    Node next = null!;
    RankItem myRank = null!;

    protected override void Build()
    {
        base.Build();
        var bar = Node.Add<Page>().Bar;
        bar.Title = Localize("Label_ranking_rewards");
        bar.HasClose = true;
        var card = Node.Add("Card").FromTop(Look.Margin, Page.Top, Width, CardHeight);
        card.AddSketch(new Card());
        card.Add("Heading").FromTop(34, 40, 820, 52).Add<Heading>().Text = Localize("Label_ranking_weekly");
        infoBtn = card.Add("ButtonInfo").At(Width - 70, 66).Add<InfoButton>();

        var notice = card.Add("Notice").FromTop(24, ContentsTop, Width - 48, CardHeight - ContentsTop - 28);
        float middle = notice.Size.X / 2;
        notice.AddSketch(new Tray());
        notice.Add("Glow").At(middle, 290, 580, 580).AddSketch(new Glow(Look.White));
        leagueIcon = notice.Add("League").At(middle, 290, 420, 420).Add<Picture>();
        leagueName = notice.Add("LeagueName").At(middle, 552, 840, 80).AddLabel(Styles.Title);
        ownPrize = AddPrize<RankingReward>(notice, 620);
        // Holds the heading and the prize together, so that Set hides both with one switch if the
        // next league has no prize. The prize ends at 76 + 200 = 276, within the height of 300.
        next = notice.Add("Next").FromTop(0, 900, notice.Size.X, 300);
        next.Add("Heading").FromTop(RowInset, 0, notice.Size.X - 2 * RowInset, 64).AddLabel(Styles.Large, Localize("Label_ranking_next_league"));
        nextPrize = AddPrize<LeagueRankingReward>(next, 76);
        myRank = RankItem.AddAtFoot(Node);
    }

    /// <summary>
    /// The node gets its size before the row is added, because RankingReward.Build reads
    /// Node.Size.X for the width of its items.
    /// </summary>
    static T AddPrize<T>(Node parent, float top) where T : RankingReward, new() =>
        parent.Add("Prize").FromTop(RowInset, top, parent.Size.X - 2 * RowInset, RankingReward.Height).Add<T>();
}
