namespace Game.Ranking;

partial class RankingRewardMenu
{
    const float Width = Canvas.Width - 2 * Look.Margin, CardHeight = 1480, ContentsTop = 134;

    InfoButton infoBtn = null!;
    Picture leagueIcon = null!;
    Label leagueName = null!;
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
        notice.Add("Glow").At(middle, 450, 820, 820).AddSketch(new Glow(Look.White));
        leagueIcon = notice.Add("League").At(middle, 450, 440, 440).Add<Picture>();
        leagueName = notice.Add("LeagueName").At(middle, 740, 840, 80).AddLabel(Styles.Title);
        notice.Add("Text").At(middle, 920, 760, 240).AddLabel(Styles.Large, Localize(Words.RankingRewardsInfo)).Wraps = true;
        myRank = RankItem.AddAtFoot(Node);
    }
}
