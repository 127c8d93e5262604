using Tavix.Inputs;
using static Tavix.Dialog.DialogYesNoOk;

namespace Tavix.Dialog;

/// <summary>A message box that wants an answer: the back key does not close it, and the chosen action runs at once.</summary>
public sealed class DialogConfirm : MessageDialog
{
    Action? okBtnClickCallback, yesBtnClickCallback, noBtnClickCallback;

    protected override void Init()
    {
        OkButton.OnClickExt(() => AnswerAtOnce(okBtnClickCallback), "ui_select_a");
        YesButton.OnClickExt(() => AnswerAtOnce(yesBtnClickCallback), "ui_select_a");
        NoButton.OnClickExt(() => AnswerAtOnce(noBtnClickCallback), "ui_cancel");
    }

    /// <summary>It closes even if the action fails.</summary>
    void AnswerAtOnce(Action? callback)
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
