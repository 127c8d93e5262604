using Game.Item;

namespace Game.Mission;

/// <summary>Missions in the order of their states. The rows follow the player, and keep their places until they are shown anew.</summary>
sealed class MissionList : Component
{
    const float Side = 26, Air = 14;

    ListView scroller = null!;

    /// <summary>A list that fills a page's card from some height down.</summary>
    public static MissionList AddTo(Node page, float top) =>
        page.Add("Missions").FromTop(Look.Margin, top, Canvas.Width - 2 * Look.Margin, Canvas.Height - Look.Margin - 6 - top).Add<MissionList>();

    protected override void Build()
    {
        var (width, height) = (Node.Size.X, Node.Size.Y);
        scroller = Node.Add("List").FromTop(0, 0, width, height).Add<ListView>();
        scroller.Padding = new(Side, Air, 2 * Side, Side);
        scroller.Spacing = Look.Gap;
        Node.Add("ScrollBar").FromTop(width - Look.Space, Air, ScrollBar.Width, height - Air - Side).Add<ScrollBar>().View = scroller;
        this.Follow(scroller.RefreshCells);
    }

    /// <summary>The list stays scrolled as it is.</summary>
    public void Show<TRow>(IEnumerable<IMission> missions, float rowHeight, Action<IMission> onClaim) where TRow : MissionRow, new()
    {
        var records = missions.ByState(Player).ToList();
        scroller.Show<TRow>(records.Count, rowHeight, (row, i) => row.Setup(records[i], onClaim));
    }

    /// <summary>Goes to the top, where the rows may come in one after the other.</summary>
    public void Rewind(bool isAnimated = true) => scroller.RefreshList(isAnimated);

    /// <summary>Lets a mission's rewards fly from its row, if that is in view, and plays their sounds.</summary>
    public void CollectReward(IMission mission, Action onArrived)
    {
        var rewards = ((IBonus)mission).Bonus().Rewards;
        var cell = IsDestroyed ? null : scroller.ActiveCells.OfType<MissionCell>().FirstOrDefault(cell => cell.Record == mission);
        if (cell is null) Arrive();
        else cell.Rewards.Collect(Arrive);

        void Arrive()
        {
            ItemTexts.PlaySE(rewards);
            onArrived();
        }
    }
}
