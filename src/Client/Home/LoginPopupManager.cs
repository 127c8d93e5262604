using Game.Mission;
using Game.Settings;
using Game.Utility;
using Tavix.Storage;

namespace Game.Home;

/// <summary>What a player sees once a day when entering from the title: the news, and then the hero of the seven-day missions.</summary>
public static class LoginPopupManager
{
    const string PopupTimeKey = "EnterPopupTime";

    /// <summary>Shows the popups, if they are due. Entering from another scene than the title shows nothing, but still counts for the day.</summary>
    public static void Popup(SceneController owner)
    {
        if (!IsDisplay()) return;
        MarkSeen(Player.CurrentServerTime);
        if (TransitionManager.Instance.PrevScene == SceneType.TitleScene) PopupWebView(owner);
    }

    public static void MarkSeen(long now)
    {
        PlayerStorage.SetLong(PopupTimeKey, now);
        PlayerStorage.Save();
    }

    static void PopupWebView(SceneController owner) => owner.GetDialogManager().CreateInfoWebView(onClose: () => PopupMissionInfo(owner));

    static void PopupMissionInfo(SceneController owner)
    {
        if (!owner.IsDestroyed && Player.MissionComp.CurrentSevenDaysMissionDay != 0) owner.MenuUIManager.CreateMenuUi<MissionLoginPopup>();
    }

    /// <summary>
    /// Returns whether the popups are due. They never are before the end of the tutorial. A stored time that is far in the future comes from a wrong
    /// clock, and is ignored.
    /// </summary>
    static bool IsDisplay() => Player.BaseComp.IsTutorialFinished
        && (Configs.Instance.ShowLoginPopup || Math.Abs(Player.CurrentServerTime - PlayerStorage.GetLong(PopupTimeKey)) > DateTimeEx.OneDayMilliseconds);
}
