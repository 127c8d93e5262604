using Game.City;
using Game.Mission;
using Game.Settings;
using Game.Utility;
using Tavix.Storage;

namespace Game.Home;

/// <summary>What a player sees once a day when entering from the title: the news, and then the hero of the seven-day missions.</summary>
public static class LoginPopupManager
{
    const string PopupTimeKey = "EnterPopupTime";

    /// <summary>
    /// Decides whether the popups are due. The garden calls this whenever it opens. Entering from another scene than the title shows nothing, but still
    /// counts for the day.
    /// </summary>
    public static void Check()
    {
        var news = ParameterManager.Instance.NewsParameter;
        if (TransitionManager.Instance.PrevScene == SceneType.TitleScene) news.IsDue = IsDisplay();
        else if (!news.IsDue && IsDisplay()) MarkSeen(Player.CurrentServerTime);
    }

    /// <summary>Shows the popups if they are due, as soon as nothing covers the garden, such as the result of an interrupted battle.</summary>
    public static void Popup(CityController garden)
    {
        if (ParameterManager.Instance.NewsParameter.IsDue) garden.StartRoutine(WaitAndPopup(garden));
    }

    static IEnumerator<Wait> WaitAndPopup(CityController garden)
    {
        if (!CanPopup()) yield return Wait.Until(CanPopup);
        ParameterManager.Instance.NewsParameter.IsDue = false;
        MarkSeen(Player.CurrentServerTime);
        PopupWebView(garden.Scene);

        // The news would cover what the last guide of the tutorial points at.
        bool CanPopup() => garden.IsInView && !ParameterManager.Instance.TutorialParameter.IsEndingOpen;
    }

    public static void MarkSeen(long now)
    {
        PlayerStorage.SetLong(PopupTimeKey, now);
        PlayerStorage.Save();
    }

    static void PopupWebView(SceneController owner) => owner.GetDialogManager().CreateInfoWebView(onClose: () => PopupMissionInfo(owner));

    static void PopupMissionInfo(SceneController owner)
    {
        if (!owner.IsDestroyed && Player.MissionComp is { CurrentSevenDaysMissionDay: not 0, IsSevenDaysMissionLastRewardTaken: false })
            owner.MenuUIManager.CreateMenuUi<MissionLoginPopup>();
    }

    /// <summary>
    /// Returns whether the popups are due. They never are before the end of the tutorial. A stored time that is far in the future comes from a wrong
    /// clock, and is ignored.
    /// </summary>
    static bool IsDisplay() => Player.BaseComp.IsTutorialFinished
        && (Configs.Instance.ShowLoginPopup || Math.Abs(Player.CurrentServerTime - PlayerStorage.GetLong(PopupTimeKey)) > DateTimeEx.OneDayMilliseconds);
}
