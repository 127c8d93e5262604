using static Art.Ink;

namespace Game.Mission;

/// <summary>
/// The tab of one of the seven days. It is locked until that day, shows the number of available rewards, and has a tick when all have been taken.
/// </summary>
sealed class WeekMissionToggle : Tab
{
    public const float Height = 132;

    static readonly TextStyle Locked = Styles.LightBody with { Edge = Hex("6d6278") }, Waiting = Styles.LightBody with { Edge = Hex("5a3220") };

    Sketch mark = null!;
    Button btnLock = null!;
    int day;

    protected override void Build()
    {
        base.Build();
        mark = Node.Add("Mark").AddSketch();
        btnLock = Node.Add("ButtonLock").Add<Button>();
        btnLock.OnClickExt(ShowOpeningTime, UiSound.Error);
    }

    void ShowOpeningTime()
    {
        string opensIn = Localize("Label_week_opens", WeekMissionUI.GetTimeUntil(WeekMissionUI.GetOpenTime(day)));
        TipPopup.Instance.ShowDialogMessage(Localize("days_mission_close") + "\n" + opensIn, time: 2);
    }

    public void Setup(int day, bool open)
    {
        this.day = day;
        var week = Player.Tables.Core.WeekMission;
        Interactable = open;
        btnLock.Node.Active = !open;
        mark.Drawing = !open ? Symbols.Padlock : week.IsDayDone(day, Player) ? new Done() : null;
        Badge = Tavix.Widgets.Badge.Count(open ? week.OfDay(day).CountComplete(Player) : 0);
        Arrange();
    }

    protected override void Arrange()
    {
        float width = Node.Size.X, top = IsOn ? 0 : TabLeaf.Drop, markSize = mark.Drawing is Done ? 38 : 54;
        Ground.Drawing = new TabLeaf(IsOn, IsLocked: !Interactable);
        Label.Style = IsOn ? Styles.Body : Interactable ? Waiting : Locked;
        Label.Node.At(width / 2, mark.Drawing is null ? 76 : 50, width - 14, 48);
        mark.Node.At(width / 2, 98, markSize, markSize);
        btnLock.Node.FromTop(0, 0, width, Height);
        LayBadge(18, top + 4);
    }

    /// <summary>Keeps the label at full opacity, since the padlock is enough to show that the day is locked.</summary>
    protected override void OnChanged()
    {
        base.OnChanged();
        Label.Node.Alpha = 1;
    }
}
