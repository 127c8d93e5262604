namespace Game.Mission;

/// <summary>The tab with the daily missions. They give points, and the points open chests.</summary>
sealed partial class DailyMission : Component
{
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
        ShowPoints(Tables.DailyMission.GetPoints(Player));
        foreach (var treasure in treasures) treasure.Refresh();
        missions.Show<DailyMissionCell>(Tables.DailyMission.Records.Values, DailyMissionCell.Height, OnClaim);
    }

    void UpdateRemain()
    {
        if (resetTime <= Player.CurrentServerTime)
        {
            resetTime = Player.BaseComp.NextDailyResetTime;
            Rebuild();
        }
        var left = TimeSpan.FromMilliseconds(Math.Max(0, resetTime - Player.CurrentServerTime));
        txtRemain.Text = Localize(Words.NextDayIn, left.Hours, left.Minutes, left.Seconds);
    }

    void OnClaim(IMission record)
    {
        int type = ((Master.Core.DailyMissionRecord)record).Type;
        new GetDailyMissionPointCmd { MissionType = (DailyMissionType)type }.Claim(DlgMgr, () =>
        {
            Rebuild();
            MissionClaims.Track("Mission_dailys", type);
        }, Rebuild);
    }

    void OnClickBagde() => DlgMgr.CreateOkDialog("", Localize(Words.DailyMissionsInfo));

    void OnClickTreasure(DailyMissionBounsRecord chest) => DlgMgr.CreateDialog<DialogDailyMissionReward>(dialog => dialog.Setup(chest, OnChestTaken));

    void OnChestTaken()
    {
        if (IsRunning) missions.Rewind();
    }
}
