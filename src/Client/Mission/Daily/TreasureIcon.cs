namespace Game.Mission;

/// <summary>A chest on the bar with the daily points, above the number of points that opens it.</summary>
sealed class TreasureIcon : Component
{
    public const float Width = 124, Height = 200;

    Chest chest = null!;
    Label txtPoint = null!;
    DailyMissionBounsRecord record = null!;

    public Action<DailyMissionBounsRecord>? OnClick { get; set; }

    protected override void Build()
    {
        chest = Node.Add("Chest").At(Width / 2, 74, Width, Width).Add<Chest>();
        txtPoint = Node.Add("Point").At(Width / 2, 180, Width + 10, 40).AddLabel(Styles.LightSmall);
        Node.Add<PressArea>().OnClickExt(() => OnClick?.Invoke(record), UiSound.Select);
    }

    public void Setup(DailyMissionBounsRecord record)
    {
        this.record = record;
        txtPoint.Text = Localize("DailyMission_point＿preview", record.Point);
    }

    /// <param name="points">The points that the counter shows. The chest shines only when they are enough.</param>
    public void Refresh(int points) => chest.Show(points < record.Point ? MissionState.Open : record.GetState(Player));
}
