namespace Game.Mission;

/// <summary>
/// A button of the home screen that opens a mission menu and shows the number of available rewards. Beside the garden's button there is a line with
/// the next mission. A tap on it opens that mission's screen, or collects its reward.
/// </summary>
public sealed partial class MissionHome : Component
{
    public enum MissionType { Week, Normal }

    MissionType missionType;
    IMission? record;

    public void Setup(MissionType type, Action onClick)
    {
        missionType = type;
        ApplyStyle();
        btnMission.OnClickExt(onClick, UiSound.Select);
        btnLine.OnClickExt(OnClickTelope, UiSound.Select);
        this.Follow(Refresh);
    }

    void Refresh()
    {
        bool isNormal = missionType == MissionType.Normal;
        record = isNormal ? MissionParameter.RecommendMission(MissionParameter.MissionType.Garden) : null;
        btnMission.Badge = Badge.Count(isNormal ? MissionParameter.Badge(MissionParameter.MissionType.All) : CountWeekRewards());
        btnLine.Node.Active = record is not null;
        bool isComplete = record?.GetState(Player) == MissionState.Complete;
        // The second click of a hasty hand that collects the reward would otherwise open the next mission's screen.
        if (clearEffect.Active && !isComplete) btnLine.IgnoreHastyClicks();
        EnableMissionCompleteEffect(isComplete);
        if (record is null) return;
        string mark = isComplete ? Localize("Label_missions_done_mark") : $"[{record.GetArrivedNum(Player)}/{record.RequestNum}]";
        txtNormal.Text = $"{mark} {record.Title!.Say(Localize)}";
    }

    static int CountWeekRewards()
    {
        var week = Player.Tables.Core.WeekMission;
        int today = Player.MissionComp.CurrentSevenDaysMissionDay;
        return week.Records.Values.Where(mission => mission.Days <= today).Append<IMission>(week).CountComplete(Player);
    }

    void OnClickTelope()
    {
        if (record?.GetState(Player) == MissionState.Complete) GetReward((IBonus)record);
        else (record as INavigation)?.Navigation();
    }

    void GetReward(IBonus claimed)
    {
        var dialogs = Node.FindAbove<SceneController>()!.GetDialogManager();
        if (claimed is GardenChapterRecord chapter) MissionClaims.GetGardenMissionChapterReward(chapter, dialogs, OnPaid, Refresh);
        else MissionClaims.GetGardenMissionReward((Master.Core.GardenMissionRecord)claimed, dialogs, OnPaid, Refresh);

        void OnPaid()
        {
            var loot = claimed.Bonus();
            foreach (var reward in loot.Rewards) RewardCollect.Instance.Collect(reward, btnMission.Node);
            MissionClaims.FollowUp(loot, dialogs);
        }
    }
}
