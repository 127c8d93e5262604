using Game.Mission;
using Game.Settings;
using Game.Utility;
using Tavix.Storage;

namespace Game.Home;

/// <summary>What a player sees once a day when he comes in from the title: the news, and then the hero of the seven days.</summary>
public static class LoginPopupManager
{
    const string PopupTimeKey = "EnterPopupTime";

    /// <summary>Each shows itself or is skipped, and then leads on to the next.</summary>
    static readonly IReadOnlyList<Action<SceneController, Action>> PopupList = [PopupWebView, PopupMissionInfo];

    /// <summary>Whoever comes from elsewhere than the title sees nothing, and has used up the day as well.</summary>
    public static void Popup(SceneController owner)
    {
        if (!IsDisplay()) return;
        MarkSeen(Player.CurrentServerTime);
        if (TransitionManager.Instance.PrevScene == SceneType.TitleScene) NextPopup(owner, 0);
    }

    public static void MarkSeen(long now)
    {
        PlayerStorage.SetLong(PopupTimeKey, now);
        PlayerStorage.Save();
    }

    static void NextPopup(SceneController owner, int index)
    {
        if (index < PopupList.Count && !owner.IsDestroyed) PopupList[index](owner, () => NextPopup(owner, index + 1));
    }

    static void PopupWebView(SceneController owner, Action next) => owner.GetDialogManager().CreateInfoWebView(onClose: next);

    static void PopupMissionInfo(SceneController owner, Action next)
    {
        if (Player.MissionComp.CurrentSevenDaysMissionDay == 0) next();
        else owner.MenuUIManager.CreateMenuUi<MissionLoginPopup>(popup => popup.Set(next));
    }

    /// <summary>Not before the tutorial is over. A moment far ahead, left by a clock that was wrong, holds nothing back.</summary>
    static bool IsDisplay() => Player.BaseComp.IsTutorialFinished
        && (Configs.Instance.ShowLoginPopup || Math.Abs(Player.CurrentServerTime - PlayerStorage.GetLong(PopupTimeKey)) > DateTimeEx.OneDayMilliseconds);
}
