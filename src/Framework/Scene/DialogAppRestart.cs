using Tavix.Dialog;
using Tavix.Inputs;
using Tavix.Sound;
using static Tavix.Language.StringLocalization;

namespace Tavix.Scene;

/// <summary>Says that the game has to restart. The player has no other choice, so it stays until the next scene's cover hides it.</summary>
public sealed class DialogAppRestart : MessageDialog
{
    Action? onRestartCallback;

    protected override void Init()
    {
        OkButton.Text = Localize("Common_btn_restart");
        OkButton.OnClickExt(Restart, UiSound.Select);
    }

    public void Set(string content, Action? onRestart = null)
    {
        onRestartCallback = onRestart;
        Show("", content, OkButton);
    }

    void Restart()
    {
        onRestartCallback?.Invoke();
        TransitionManager.Instance.ChangeScene(SceneType.BootScene, isReload: true);
    }
}
