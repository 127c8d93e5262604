using Game.Character;
using Game.Gacha;
using Game.Utility;

namespace Game.Mission;

/// <summary>The missions of a player's first seven days, with a tab for each day, and the hero that all of them together bring.</summary>
public sealed partial class WeekMissionUI : MenuUIBase
{
    /// <summary>The latest day so far that has missions; 0 if the event is not running.</summary>
    int currentMissionDay;

    static WeekMission Week => Player.Tables.Core.WeekMission;

    protected override void OnUiAwake()
    {
        currentMissionDay = CurrentSevenDaysMissionDay();
        toggleGroup.Selected = GetDefaultFocus();
        this.Follow(Refresh);
        ShowDay();
        toggleGroup.OnSelected(_ => OnToggleChange());
        btnReward.OnClickExt(OnClickGetReward, UiSound.Select);
        btnDetail.OnClickExt(() => DlgMgr.CreateDialog<DialogCharaDetail>(dialog => dialog.Set(Week.Bonus().Rewards)), UiSound.Select);
        this.EverySecond(() => txtRemain.Text = GetTimeLeft());
        RegisterNextDay();
    }

    protected override void OnBack() => OnToggleChange();

    /// <summary>Returns the time until the end of the event.</summary>
    internal static string GetTimeLeft() => GetTimeUntil(Player.MissionComp.SevenDaysMissionEndTime);

    internal static string GetTimeUntil(long time) =>
        DateTimeUtil.SecondToLocalizeTime((int)DateTimeEx.GetLeftTimeSpan(time, Player.CurrentServerTime).TotalSeconds);

    /// <summary>Returns the time at which the missions of a day open.</summary>
    internal static long GetOpenTime(int day) => Player.BaseComp.StartOnTime + (day - 1) * DateTimeEx.OneDayMilliseconds;

    static bool HasDay(int day) => Week.OfDay(day).Any();

    static int CurrentSevenDaysMissionDay() => Enumerable.Range(1, Math.Min(Days, Player.MissionComp.CurrentSevenDaysMissionDay)).LastOrDefault(HasDay);

    /// <summary>Returns the tab of the latest day with an available reward or, if there is none, that of today.</summary>
    int GetDefaultFocus() =>
        Enumerable.Range(1, currentMissionDay).LastOrDefault(day => Week.OfDay(day).CountComplete(Player) > 0, Math.Max(1, currentMissionDay)) - 1;

    /// <summary>Shows the chosen day. It may be called after the player has closed the menu, when rewards have finished flying.</summary>
    void OnToggleChange()
    {
        if (IsDestroyed) return;
        Refresh();
        ShowDay();
        SoundEffects.Play(UiSound.Select);
    }

    void ShowDay()
    {
        RewardCollect.Instance.Landing = picture.Node;
        missions.Show<MissionCell>(Week.OfDay(toggleGroup.Selected + 1), MissionCell.Height, OnClaim);
        missions.Rewind();
    }

    void Refresh()
    {
        var state = Week.GetState(Player);
        btnReward.Interactable = state == MissionState.Complete;
        btnReward.Text = Localize(state == MissionState.Taken ? Words.RewardCollected : Words.CollectReward);
        ShowProgress(Week.GetArrivedNum(Player), Week.RequestNum);
        foreach (var (i, toggle) in toggleGroup.All.Index())
        {
            toggle.Node.Active = HasDay(i + 1);
            toggle.Setup(i + 1, open: i < currentMissionDay);
        }
    }

    void OnClaim(IMission record) => GetSevenDaysMissionReward(record.Id, () => missions.CollectReward(record, OnToggleChange));

    void OnClickGetReward()
    {
        var hero = Week.Hero;
        var result = new CharaResult(hero.Id, PrevRarity: Math.Min(Player.CharaComp.GetChara(hero.Id)?.Rarity ?? 0, hero.Num), CurrRarity: hero.Num);
        var menus = MenuMgr;
        GetSevenDaysMissionReward(Week.Id, () =>
        {
            menus.Alive?.CreateMenuUi<GachaGetCharaMenu>(reveal => reveal.SetResult(null, [result]));
            OnToggleChange();
        });
    }

    void GetSevenDaysMissionReward(int id, Action onPaid) => new GetSevenDaysMissionRewardCmd { MissionId = id }.Claim(DlgMgr, () =>
    {
        onPaid();
        MissionClaims.Track("Mission_3days", id);
    }, OnToggleChange);

    void RegisterNextDay()
    {
        long endTime = Player.MissionComp.SevenDaysMissionEndTime, nextDay = GetOpenTime(currentMissionDay + 1);
        if (currentMissionDay == 0) StartRoutine(ShowAt(0, "days_mission_end", CloseUi));
        else if (nextDay < endTime && HasDay(currentMissionDay + 1)) StartRoutine(ShowAt(nextDay, "DailyMission_Update", OnNextDay));
        else StartRoutine(ShowAt(endTime, "days_mission_end", CloseUi));
    }

    /// <summary>
    /// Shows a message at a certain time. If a link has led the player to another menu, the message waits for the return to this one.
    /// </summary>
    IEnumerator<Wait> ShowAt(long time, string textId, Action onOk)
    {
        yield return Wait.Until(() => Player.CurrentServerTime >= time && MenuMgr.GetTopMenu() == this);
        DlgMgr.CreateOkDialog("", Localize(textId), () =>
        {
            if (!IsDestroyed) onOk();
        });
    }

    void OnNextDay()
    {
        currentMissionDay = CurrentSevenDaysMissionDay();
        if (currentMissionDay > 0) OnToggleChange();
        RegisterNextDay();
    }
}
