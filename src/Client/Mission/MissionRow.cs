namespace Game.Mission;

/// <summary>
/// Base of the rows of all missions: a title, a bar or the condition that is not met and, on the right, what the player can do now.
/// </summary>
abstract class MissionRow : ListCell
{
    const float ButtonWidth = 226, ButtonInset = 26, GuardSeconds = 2, AimSeconds = 1.5f;

    static readonly TextStyle ConditionStyle = Styles.Small.Left() with { Color = Look.Warning };

    Sketch ground = null!;
    Label title = null!, condition = null!;
    Gauge sliderProgress = null!;
    GelButton btnNavi = null!, btnReward = null!;
    Node goLock = null!, imgTaken = null!;
    Action<IMission>? onClaim;

    public IMission Record { get; private set; } = null!;

    /// <summary>Whether its reward can be collected now.</summary>
    public bool HasReward => btnReward.Node.Active;

    /// <summary>The left edge of the title and the bar, and the height of the title's middle.</summary>
    protected abstract Vector2 TitlePlace { get; }

    protected override void Build()
    {
        var (left, y) = (TitlePlace.X, TitlePlace.Y);
        float right = Node.Size.X - ButtonWidth - ButtonInset, width = right - left - Look.Gap;
        ground = Node.AddSketch();
        title = Node.Add("Title").FromTop(left, y - 24, width, 48).Add<Label>();
        sliderProgress = Node.Add("Progress").FromTop(left + 2, y + 32, width - Look.Gap, 30).Add<Gauge>();
        // A row with a condition has nothing on the right.
        condition = Node.Add("Condition").FromTop(left + 44, y + 27, Node.Size.X - ButtonInset - left - 44, 40).AddLabel(ConditionStyle);
        condition.Node.Add("Lock").At(-26, 18, 44, 44).AddSketch(Symbols.Padlock);

        btnNavi = AddAtRight("ButtonGo", ButtonWidth, GelButton.Medium).AddButton(Role.Secondary, Localize("Label_go"));
        btnReward = AddAtRight("ButtonCollect", ButtonWidth, GelButton.Medium).AddButton(Role.Primary, Localize("Label_collect"));
        goLock = AddAtRight("Lock", 110, 110);
        goLock.AddSketch(Symbols.Padlock);
        goLock.Grey = 1;
        imgTaken = AddAtRight("Taken", 76, 76);
        imgTaken.AddSketch(new Done());
        btnNavi.OnClickExt(OnClick, UiSound.Select);
        btnReward.OnClickExt(OnClick, UiSound.Select);

        Node AddAtRight(string name, float w, float h) => Node.Add(name).At(right + ButtonWidth / 2, Node.Size.Y / 2, w, h);
    }

    public virtual void Setup(IMission record, Action<IMission> onClaim)
    {
        Record = record;
        this.onClaim = onClaim;
        title.Text = record.Title!.Say(Localize);
        RefreshCellView();
    }

    public override void RefreshCellView()
    {
        var state = Record.GetState(Player);
        bool isDone = state is MissionState.Complete or MissionState.Taken;
        ground.Drawing = new Row(Marked: state == MissionState.Complete);
        title.Style = (state == MissionState.Taken ? Styles.SoftBody : Styles.Body).Left();
        sliderProgress.Node.Active = state != MissionState.Conditions;
        sliderProgress.Value = isDone ? 1 : Record.GetProgress(Player);
        sliderProgress.Color = isDone ? Look.Life : Look.Progress;
        sliderProgress.Text = isDone ? Localize("Garden_mission_complete") : $"{Record.GetArrivedNum(Player)}/{Record.RequestNum}";
        condition.Node.Active = state == MissionState.Conditions;
        condition.Text = (Record as IMissionConditions)?.ConditionText(Player)?.Say(Localize) ?? "";
        btnNavi.Node.Active = state == MissionState.Open;
        btnReward.Node.Active = state == MissionState.Complete;
        goLock.Active = state == MissionState.Lock;
        imgTaken.Active = state == MissionState.Taken;
    }

    /// <summary>
    /// After a row has moved, "Go" may lie under a pointer that was clicking "Collect". It ignores clicks until the pointer moves, since the next
    /// click would leave the missions. Where the next "Collect" was visible until now, the player may already be on the way to it, so that a moving
    /// pointer does not count either.
    /// </summary>
    public void GuardNavigation(bool wasReward) => btnNavi.IgnoreClicks(wasReward ? AimSeconds : GuardSeconds, untilMove: !wasReward);

    void OnClick()
    {
        switch (Record.GetState(Player))
        {
            case MissionState.Complete: onClaim?.Invoke(Record); break;
            case MissionState.Open: ((INavigation)Record).Navigation(); break;
        }
    }
}
