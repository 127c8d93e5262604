using Game.Mission;
using Game.Settings;
using Game.Utility;
using Tavix.Storage;

namespace Game.Home;

/// <summary>What a player sees once a day when he comes in from the title: the news, and then the hero of the seven days.</summary>
public static class LoginPopupManager
{
    const string PopupTimeKey = "EnterPopupTime";

    /// <summary>Whoever comes from elsewhere than the title sees nothing, and has used up the day as well.</summary>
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

    /// <summary>Not before the tutorial is over. A moment far ahead, left by a clock that was wrong, holds nothing back.</summary>
    static bool IsDisplay() => Player.BaseComp.IsTutorialFinished
        && (Configs.Instance.ShowLoginPopup || Math.Abs(Player.CurrentServerTime - PlayerStorage.GetLong(PopupTimeKey)) > DateTimeEx.OneDayMilliseconds);
}
