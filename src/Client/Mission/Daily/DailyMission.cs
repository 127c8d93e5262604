namespace Game.Mission;

/// <summary>The tab with the daily missions. They give points, and the points open chests.</summary>
sealed partial class DailyMission : Component
{
    const float FlightTime = .5f;

    /// <summary>Missions that were collected, while their points are on the way to the counter.</summary>
    readonly HashSet<Master.Core.DailyMissionRecord> collecting = [];
    long resetTime;

    static CoreTables Tables => Player.Tables.Core;

    DialogManager DlgMgr => Node.FindAbove<MenuUIBase>()!.DlgMgr;

    protected override void OnCreated()
    {
        btnBagde.OnClickExt(OnClickBagde);
        foreach (var treasure in treasures) treasure.OnClick = OnClickTreasure;
        this.Follow(Refresh);
        this.EverySecond(UpdateRemain);
    }

    public void Show(bool flag)
    {
        Node.Active = flag;
        Rebuild();
    }

    /// <summary>Updates the tab, unless it is hidden.</summary>
    void Rebuild()
    {
        if (IsDestroyed || !Node.Active) return;
        Refresh();
        missions.Rewind();
    }

    void Refresh()
    {
        RefreshPoints();
        missions.Show<DailyMissionCell>(Tables.DailyMission.Records.Values, DailyMissionCell.Height, OnClaim);
    }

    /// <summary>Shows the points that have arrived, and the chests that they open.</summary>
    void RefreshPoints()
    {
        int onTheWay = collecting.Where(mission => mission.GetState(Player) == MissionState.Taken).Sum(mission => mission.Point);
        int arrived = Tables.DailyMission.GetPoints(Player) - onTheWay;
        ShowPoints(arrived);
        foreach (var treasure in treasures) treasure.Refresh(arrived);
    }

    /// <summary>Updates the time left, and the tab once the new day has begun. Without a connection, that waits for the next log-in.</summary>
    void UpdateRemain()
    {
        if (resetTime != Player.BaseComp.NextDailyResetTime)
        {
            resetTime = Player.BaseComp.NextDailyResetTime;
            Rebuild();
        }
        var left = TimeSpan.FromMilliseconds(Math.Max(0, resetTime - Player.CurrentServerTime));
        txtRemain.Text = Localize(Words.NextDayIn, left.Hours, left.Minutes, left.Seconds);
    }

    void OnClaim(IMission record)
    {
        var mission = (Master.Core.DailyMissionRecord)record;
        var star = missions.FindRow<DailyMissionCell>(mission)!.PointStar;
        var from = star.ToCanvas(star.Middle); // noted now, because the row has gone when the reply comes
        collecting.Add(mission);
        new GetDailyMissionPointCmd { MissionType = (DailyMissionType)mission.Type }.Claim(DlgMgr, () =>
        {
            if (IsRunning) RewardCollect.Instance.Fly(DailyMissionCell.Star, from, btnBagde.Node.CanvasPosition, FlightTime, () => EndCollecting(mission));
            else EndCollecting(mission);
            Rebuild();
            MissionClaims.Track("Mission_dailys", mission.Type);
        }, () =>
        {
            EndCollecting(mission);
            Rebuild();
        });
    }

    void EndCollecting(Master.Core.DailyMissionRecord mission)
    {
        collecting.Remove(mission);
        if (!IsDestroyed) RefreshPoints();
    }

    void OnClickBagde() => DlgMgr.CreateOkDialog("", Localize(Words.DailyMissionsInfo));

    void OnClickTreasure(DailyMissionBounsRecord chest) => DlgMgr.CreateDialog<DialogDailyMissionReward>(dialog => dialog.Setup(chest, OnChestTaken));

    void OnChestTaken()
    {
        if (IsRunning) missions.Rewind();
    }
}
