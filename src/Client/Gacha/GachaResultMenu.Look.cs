namespace Game.Gacha;

partial class GachaResultMenu
{
    /// <summary>
    /// The height at which the clouds begin. The show has the same sky, which is visible during the change between the two screens.
    /// </summary>
    internal const float Ground = 1240;

    const int Columns = 4;
    const float ListTop = 150, FootTop = 1250, RowStep = GachaCharaThumb.Height + 50, Edge = 40, SingleScale = 1.9f;
    const double PopSeconds = .3, PopStep = .06, GuardSeconds = .45;

    GachaBar bar = null!;
    ScrollView thumbs = null!;
    Node continueGacha = null!;
    GachaButtonRow buttons = null!;
    GelButton finBtn = null!;

    protected override void Build()
    {
        base.Build();
        EveningSky.AddTo(Node, Ground);
        thumbs = Node.Add("Thumbs").FromTop(0, ListTop, Canvas.Width, FootTop - ListTop).Add<ScrollView>();
        Node.Add("Foot").FromTop(0, FootTop, Canvas.Width, Canvas.Height - FootTop).AddBackdrop(new Foot());
        continueGacha = Node.Add("Again").At(Canvas.Width / 2, 1312, 900, 60);
        continueGacha.AddLabel(Styles.Large with { Color = Look.Cream }, Localize("Label_summon_again"));
        buttons = Node.Add("Buttons").FromTop(0, 1446, Canvas.Width, SummonButton.Height).Add<GachaButtonRow>();
        // In the tutorial it is the only button, and therefore the main one.
        finBtn = Node.Add("ButtonFin").At(Canvas.Width / 2, IsTutorial ? 1570 : 1784, 420, IsTutorial ? GelButton.Large : GelButton.Medium)
            .AddButton(IsTutorial ? Role.Primary : Role.Tool, Localize("Label_done"));
        bar = Node.Add("Bar").Add<GachaBar>();
        bar.Bar.Title = Localize("Label_home_summon");
        // A player who was tapping through the reveal must not start another draw by accident.
        var guard = Node.Add("Guard").CoverCanvas().Add<TouchArea>().Node;
        guard.DoSequence().Interval(GuardSeconds).Call(guard.Destroy);
    }

    /// <summary>Shows the cards one after the other, in centred rows. The first card and each hero play a chime. A single card is larger.</summary>
    void ShowThumbs(IReadOnlyList<GachaRewardCharaChangedData> rewardList)
    {
        int rows = GridLayout.RowsFor(rewardList.Count, Columns);
        float height = Math.Max(thumbs.Node.Size.Y, rows * RowStep + 2 * Edge);
        thumbs.Content.Size = new(Canvas.Width, height);
        var rankUps = FindRankUps(rewardList);
        foreach (var (i, reward) in rewardList.Index())
        {
            int row = i / Columns, inRow = Math.Min(Columns, rewardList.Count - row * Columns);
            float x = Canvas.Width / 2 + (i % Columns - (inRow - 1) / 2f) * (GachaCharaThumb.Width + Look.Gap);
            var thumb = thumbs.Content.Add("Thumb").At(x, height / 2 - Look.Space + (row - (rows - 1) / 2f) * RowStep).Add<GachaCharaThumb>();
            thumb.Set(reward, allowsRankUp: rankUps.Remove(reward.Chara.MasterId));
            thumb.Node.Scale = Vector2.Zero;
            thumb.Node.DoScale(rewardList.Count == 1 ? SingleScale : 1, PopSeconds).With(Eases.OutBack).After(i * PopStep);
            if (reward.Type != GachaRewardCharaChangedDataType.ShardNumAdd || i == 0)
                thumb.Node.DoSequence().Interval(i * PopStep).Call(() => SoundEffects.Play("gacha_star_normal"));
        }
    }

    /// <summary>Returns the player's heroes who can reach their next rank with the shards of these cards, but not without them.</summary>
    HashSet<int> FindRankUps(IEnumerable<GachaRewardCharaChangedData> rewardList) => [.. rewardList.GroupBy(reward => reward.Chara.MasterId).Where(cards =>
    {
        if (Player.CharaComp.GetChara(cards.Key) is not { } hero) return false;
        int needed = Player.Tables.Chara.GetRankUpRequiredShard(hero.CharaRank);
        int added = cards.Where(card => card.Type != GachaRewardCharaChangedDataType.GetNewChara).Sum(card => card.Chara.ShardNum);
        int before = gachaData.IsRedraw ? hero.ShardNum : hero.ShardNum - added; // cards that are not kept yet have brought nothing
        return before < needed && before + added >= needed;
    }).Select(cards => cards.Key)];
}
