/*
 * Fills the garden tab from the player's current chapter and handles its two kinds of claim, for a
 * mission and for the whole chapter. Show does the complete update, and Rebuild repeats it after a
 * reply if the tab is still running. A successful claim goes through MissionClaims, then a reward
 * flight or a receipt, and ends in FollowUp.
 */
using Game.Item;

namespace Game.Mission;

/// <summary>The tab of the garden: the player's chapter with its reward, and the missions of the chapter.</summary>
sealed partial class GardenMission : Component
{
    /// <summary>
    /// Null when the table has no chapter with the player's number, which the tab shows as
    /// everything completed.
    /// </summary>
    static GardenChapterRecord? Chapter => Player.Tables.Core.GardenChapter.Find(Player.BaseComp.GardenMissionChapter);

    DialogManager DlgMgr => Node.FindAbove<MenuUIBase>()!.DlgMgr;

    protected override void OnCreated() => btnChapterReward.OnClickExt(OnClickChapterRewardGet, UiSound.Select);

    public void Show(bool flag)
    {
        Node.Active = flag;
        if (!flag) return;
        // The landing belongs to a shared instance, so it is set again whenever the tab is shown.
        RewardCollect.Instance.Landing = picture.Node;
        var records = Player.Tables.Core.GardenMission.OfChapter(Player.BaseComp.GardenMissionChapter).ToList();
        txtComplete.Node.Active = records.Count == 0;
        SetupChapter(Chapter);
        missions.Show<MissionCell>(records, MissionCell.Height, OnClaim);
        missions.Rewind();
    }

    /// <summary>Updates the tab. After requesting a reward, the player may have closed the menu or changed to the other tab.</summary>
    void Rebuild()
    {
        if (IsRunning) Show(true);
    }

    void SetupChapter(GardenChapterRecord? chapter)
    {
        chapterInfo.Text = chapter is null ? "" : Localize(chapter.Title);
        chapterRewards.Show(chapter?.Bonus().Rewards ?? []);
        // Without a chapter the state is null, which is not equal to Complete, so button and light
        // are both off.
        btnChapterReward.Interactable = chapterLight.Active = chapter?.GetState(Player) == MissionState.Complete;
        chapterStrip.Active = chapter is not null;
        imgComplete.Active = chapter is null;
    }

    void OnClaim(IMission record)
    {
        var mission = (Master.Core.GardenMissionRecord)record;
        // Looked up before the request, because the menu above this node may be gone when the
        // reply comes.
        var dialogs = DlgMgr;
        MissionClaims.GetGardenMissionReward(mission, dialogs, () => missions.CollectReward(mission, () => FollowUp(mission, dialogs)), Rebuild);
    }

    void OnClickChapterRewardGet()
    {
        // Keeps the claimed chapter in a local: after the reply, the property may already give the
        // next one.
        if (Chapter is not { } chapter) return;
        var dialogs = DlgMgr;
        // Read before the request, so the receipt gets the roster from before the rewards.
        var roster = CharaDataForCheck.GetCharaRarityDict(Player);
        MissionClaims.GetGardenMissionChapterReward(chapter, dialogs, ShowReceipt, Rebuild);

        void ShowReceipt() => dialogs.CreateDialog<DialogReceiveItem>(receipt =>
            receipt.Set("Garden_mission_chclear", chapter.Bonus().Rewards, roster, () => FollowUp(chapter, dialogs)));
    }

    void FollowUp(IBonus claimed, DialogManager dialogs)
    {
        // Does nothing if the tab is no longer running, while the stories and the wall still
        // follow.
        Rebuild();
        MissionClaims.FollowUp(claimed.Bonus(), dialogs);
    }
}
