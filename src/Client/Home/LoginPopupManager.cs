using Game.Net;
using Tavix.Dialog;
using Tavix.Scene;
using Tavix.Storage;

namespace Game.Home;

/// <summary>What a player sees once a day when he comes in from the title: the news.</summary>
public static class LoginPopupManager
{
    const string POPUP_TIME = "EnterPopupTime";

    public static void Popup(SceneController owner)
    {
        if (IsDisplay() && TransitionManager.Instance.PrevScene == SceneType.TitleScene) owner.GetDialogManager().CreateInfoWebView();
    }

    /// <summary>Not before the tutorial is over. Whoever comes from elsewhere has used up the day as well.</summary>
    static bool IsDisplay()
    {
        var player = PlayerManager.Instance.State;
        long now = player.Clock.Now, shown = PlayerStorage.GetLong(POPUP_TIME);
        if (!player.Base.IsTutorialFinished || Math.Abs(now - shown) <= Utility.DateTimeEx.OneDayMilliseconds) return false;
        PlayerStorage.SetLong(POPUP_TIME, now);
        PlayerStorage.Save();
        return true;
    }
}
