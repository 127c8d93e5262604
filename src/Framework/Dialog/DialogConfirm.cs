using Tavix.Inputs;
using Tavix.Sound;
using static Tavix.Dialog.DialogYesNoOk;

namespace Tavix.Dialog;

/// <summary>A message box that needs a decision: the back key does not close it, and the action of the pressed button runs at once.</summary>
public sealed class DialogConfirm : MessageDialog
{
    /// <summary>
    /// Seconds in which "No" ignores clicks, unless the pointer moves: the box opens by itself, where the player may just be clicking. A new scene can
    /// cover it for the first two seconds.
    /// </summary>
    const float GuardSeconds = 4;

    Action? okBtnClickCallback, yesBtnClickCallback, noBtnClickCallback;

    protected override void Init()
    {
        OkButton.OnClickExt(() => RunAndClose(okBtnClickCallback), UiSound.Select);
        YesButton.OnClickExt(() => RunAndClose(yesBtnClickCallback), UiSound.Select);
        NoButton.OnClickExt(() => RunAndClose(noBtnClickCallback), UiSound.Cancel);
        NoButton.IgnoreHastyClicks(GuardSeconds);
    }

    /// <summary>Runs the action and closes the dialog, even if the action fails.</summary>
    void RunAndClose(Action? callback)
    {
        CloseDialog();
        callback?.Invoke();
    }

    public void Set(Style style, string title, string msg, Action? ok = null, Action? yes = null, Action? no = null)
    {
        okBtnClickCallback = ok;
        yesBtnClickCallback = yes;
        noBtnClickCallback = no;
        Show(title, msg, style == Style.YesNo ? [NoButton, YesButton] : [OkButton]);
    }
}
