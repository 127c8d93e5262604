using Tavix.Inputs;
using Tavix.Widgets;
using static Tavix.Dialog.DialogYesNoOk;

namespace Tavix.Dialog;

/// <summary>A message box that wants an answer: the back key does not close it, and the chosen action runs at once.</summary>
public sealed class DialogConfirm : MessageDialog
{
    Action? okBtnClickCallback, yesBtnClickCallback, noBtnClickCallback;

    protected override void Init()
    {
        base.Init();
        Wire(OkButton, () => okBtnClickCallback, "ui_select_a");
        Wire(YesButton, () => yesBtnClickCallback, "ui_select_a");
        Wire(NoButton, () => noBtnClickCallback, "ui_cancel");
    }

    void Wire(GelButton button, Func<Action?> callback, string clipName) => button.OnClickExt(() =>
    {
        callback()?.Invoke();
        Manager.CloseDialog(Id);
    }, clipName);

    public void Set(Style style, string title, string msg, Action? ok = null, Action? yes = null, Action? no = null)
    {
        (okBtnClickCallback, yesBtnClickCallback, noBtnClickCallback) = (ok, yes, no);
        Show(title, msg, style == Style.YesNo ? [NoButton, YesButton] : [OkButton]);
    }
}
