namespace Game.Mission;

/// <summary>Shows what a daily chest contains, and the button that opens it once the player has enough points.</summary>
public sealed partial class DialogDailyMissionReward : DialogBehaviour
{
    DailyMissionBounsRecord record = null!;
    Action? onGettedReward;

    protected override void Init() => btnGetReward.OnClickExt(OnClickGetReward, UiSound.Select);

    /// <param name="onGettedReward">Runs when the dialog has closed itself, after the rewards have reached their counters.</param>
    public void Setup(DailyMissionBounsRecord record, Action? onGettedReward)
    {
        this.record = record;
        this.onGettedReward = onGettedReward;
        items.Show(record.Bonus().Rewards);
        this.Follow(Refresh);
    }

    void Refresh()
    {
        var state = record.GetState(Player);
        bool isTaken = state == MissionState.Taken;
        chest.Show(state);
        btnGetReward.Node.Active = state == MissionState.Complete;
        rays.Active = state == MissionState.Complete || isTaken && rays.Active; // they stay while the chest opens
        txtPoint.Node.Active = state != MissionState.Complete;
        txtPoint.Text = isTaken ? Localize(Words.RewardCollected) : Localize("DailyMission_point", record.GetArrivedNum(Player), record.RequestNum);
        txtPoint.Style = Styles.Title with { Color = isTaken ? Look.Bad : Look.Dark };
    }

    void OnClickGetReward() => new GetDailyMissionBonusCmd { Id = record.Id }.Claim(Manager, () =>
    {
        if (!IsDestroyed) items.Collect(OnArrived);
    });

    /// <summary>Closes the dialog, unless the player has already done so during the flight.</summary>
    void OnArrived()
    {
        if (!IsDestroyed) Answer(onGettedReward);
    }
}
