using Game.Settings;
using Game.Utility;
using Tavix.Storage;

namespace Game.Home;

/// <summary>What a player sees once a day when he comes in from the title: the news.</summary>
public static class LoginPopupManager
{
    const string PopupTimeKey = "EnterPopupTime";

    /// <summary>Not before the tutorial is over. Whoever comes from elsewhere sees nothing, and has used up the day as well.</summary>
    public static void Popup(SceneController owner)
    {
        var player = PlayerManager.Instance.State;
        if (!player.BaseComp.IsTutorialFinished || !IsDue(player.CurrentServerTime)) return;
        MarkSeen(player.CurrentServerTime);
        if (TransitionManager.Instance.PrevScene == SceneType.TitleScene) owner.GetDialogManager().CreateInfoWebView();
    }

    public static void MarkSeen(long now)
    {
        PlayerStorage.SetLong(PopupTimeKey, now);
        PlayerStorage.Save();
    }

    /// <summary>A moment far ahead, left by a clock that was wrong, holds nothing back.</summary>
    static bool IsDue(long now) => Configs.Instance.ShowLoginPopup || Math.Abs(now - PlayerStorage.GetLong(PopupTimeKey)) > DateTimeEx.OneDayMilliseconds;
}
