using static Tavix.Language.StringLocalization;

namespace Game.Net;

public static class RetryDialog
{
    /// <summary>Asks whether to send a request again.</summary>
    /// <param name="lossTextId">
    /// The id of a text that says what the player loses by giving up; null if nothing is lost. If there is one, the back key does not close the dialog.
    /// </param>
    public static DialogBehaviour CreateRetryDialog(
        this DialogManager dialogs, string title, string text, string? lossTextId, Action retry, Action giveUp, string giveUpText)
    {
        if (lossTextId != null)
            return dialogs.CreateDialog<DialogConfirm>(box =>
            {
                box.Set(DialogYesNoOk.Style.YesNo, title, text + "\n\n" + Localize(lossTextId), yes: retry, no: giveUp);
                box.SetLabels(yesText: "Common_btn_retry", noText: giveUpText);
            });
        return dialogs.CreateDialog<DialogYesNoOk>(box =>
        {
            box.Set(DialogYesNoOk.Style.YesNo, title, text, null, retry, giveUp);
            box.SetLabels(yesText: "Common_btn_retry", noText: giveUpText);
        });
    }
}
