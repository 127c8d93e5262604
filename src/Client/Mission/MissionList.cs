using Game.Item;

namespace Game.Mission;

/// <summary>Missions in the order of their states. The rows follow the player's state, and keep their places until the list is shown again.</summary>
sealed class MissionList : Component
{
    const float Side = 26, Air = 14;
    const double GlideTime = .25;

    ListView scroller = null!;
    /// <summary>Whether the current rows have not been visible yet.</summary>
    bool isNew = true;
    /// <summary>The heights at which rewards could be collected before the latest change. The changes of one frame count as one.</summary>
    (TimeSpan At, List<float> Places) rewards = (default, []);

    /// <summary>Adds a list that fills a page's card from this height down.</summary>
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

    protected override void OnEnabled() => isNew = true;

    /// <summary>Shows the missions, without changing the scroll position.</summary>
    public void Show<TRow>(IEnumerable<IMission> missions, float rowHeight, Action<IMission> onClaim) where TRow : MissionRow, new()
    {
        var records = missions.ByState(Player).ToList();
        Change(() => scroller.Show<TRow>(records.Count, rowHeight, (row, i) => row.Setup(records[i], onClaim)));
    }

    /// <summary>Scrolls to the top.</summary>
    public void Rewind()
    {
        Change(() => scroller.RefreshList());
        if (isNew) Rows.Select(row => row.Node).DoArrive();
        isNew = false;
    }

    IEnumerable<MissionRow> Rows => scroller.ActiveCells.Cast<MissionRow>();

    /// <summary>Changes the rows. Those that were visible move up over those that have gone, and new ones appear one after the other.</summary>
    void Change(Action change)
    {
        var content = scroller.Content;
        if (rewards.At != Host.RealTime.Now)
            rewards = (Host.RealTime.Now, [.. Rows.Where(row => row.HasReward).Select(row => row.Node.Position.Y + content.Position.Y)]);
        // A row that is still fading in does not count as visible.
        var places = Rows.Where(row => !isNew && row.Node.Alpha == 1).ToDictionary(row => row.Record, row => row.Node.Position + content.Position);
        change();
        if (isNew) return;
        var others = new List<Node>();
        Vector2 way = default;
        foreach (var row in Rows)
        {
            var to = row.Node.Position;
            bool wasVisible = places.TryGetValue(row.Record, out var place);
            var from = place - content.Position;
            if (!wasVisible || Vector2.Distance(from, to) > 1)
                row.GuardNavigation(wasReward: wasVisible && rewards.Places.Exists(y => Math.Abs(y - to.Y - content.Position.Y) < row.Node.Size.Y));
            if (wasVisible && from.Y <= to.Y) way = to - from;
            else others.Add(row.Node); // moves together with the row above, which would otherwise cover it for a moment
            if (way == default) continue;
            row.Node.Position = to - way;
            row.Node.DoMove(to, GlideTime);
        }
        others.DoArrive();
    }

    /// <summary>Returns the row of a mission, if it is visible.</summary>
    public TRow? FindRow<TRow>(IMission mission) where TRow : MissionRow => Rows.OfType<TRow>().FirstOrDefault(row => row.Record == mission);

    /// <summary>Lets a mission's rewards fly from its row, if that is visible, and plays their sounds.</summary>
    public void CollectReward(IMission mission, Action onArrived)
    {
        var rewards = ((IBonus)mission).Bonus().Rewards;
        if (!IsDestroyed && FindRow<MissionCell>(mission) is { } row) row.Rewards.Collect(Arrive);
        else Arrive();

        void Arrive()
        {
            ItemTexts.PlaySE(rewards);
            onArrived();
        }
    }
}
