/*
 * Runs the mail screen and carries out what the player does with letters. Refresh fetches the
 * current category's letters anew and redraws the tabs, rows and buttons from them, so it has to
 * run when letters, marks or the category change. Rows and the letter dialog call the public
 * methods. Protecting and deleting go through the coroutine Send, which waits for the server and
 * then runs the caller's callback.
 */
using Tavix.Language;
using static Game.Social.MailBoxUtility;

namespace Game.Social;

/// <summary>The player's letters, and all actions on them. Its rows and the dialog of a letter call this class.</summary>
public sealed partial class MailBoxMenu : MenuUIBase
{
    const float ToastTime = 1;
    static readonly MailCategoryType[] Categories = Enum.GetValues<MailCategoryType>();

    MailCategoryType curCategory;
    /// <summary>
    /// Replaced by Refresh, and already reduced by GetMails to valid letters, newest first.
    /// </summary>
    List<MailDataEx> curMailDataList = [];

    /// <summary>The letters that "Delete read" deletes: those that are not protected and have no gift left.</summary>
    IEnumerable<MailDataEx> Deletable => curMailDataList.Where(mail => IsRead(mail) && !IsProtected(mail) && !HasItemToTake(mail));

    protected override void OnUiAwake()
    {
        infoBtn.OnClickExt(() => DlgMgr.CreateDialog<DialogMailBoxDetail>(), UiSound.Select);
        takeAllBtn.OnClickExt(AskToTakeAll, UiSound.Select);
        deleteAllBtn.OnClickExt(AskToDeleteAll, UiSound.Select);
        tabs.OnSelected(tab => SetCategory(Categories[tab]));
        this.Follow(Refresh);
        list.RefreshList(isUseAnimation: true);
    }

    public override void CloseUi()
    {
        // Leaving the screen removes the new marks of the letters in all categories, opened or
        // not, but does not mark them as read. The marks have to be stored before the event,
        // because the badge is worked out from them.
        SetMailNewMark(Player.OpDataComp.MailListEx);
        GameEvent.Trigger(GameEventData.MailStatusChanged);
        base.CloseUi();
    }

    void SetCategory(MailCategoryType category)
    {
        SoundEffects.Play(UiSound.Select);
        curCategory = category;
        Refresh();
        list.RefreshList(isUseAnimation: true);
    }

    void Refresh()
    {
        foreach (var (tab, category) in tabs.All.Zip(Categories)) tab.Text = $"{category.Description()}  {GetMails(category).Count}";
        curMailDataList = GetMails(curCategory);
        // The callback reads the field when a row is filled, so the count and the list have to be
        // replaced together, as they are here.
        list.Show<MailBoxCellItem>(curMailDataList.Count, MailBoxCellItem.Height, (cell, i) => cell.Set(this, curMailDataList[i]));
        noMailText.Active = curMailDataList.Count == 0;
        // An unread letter without gifts is enough, because collecting also marks the category's
        // letters as read.
        takeAllBtn.Role = curMailDataList.Any(mail => !IsRead(mail) || HasItemToTake(mail)) ? Role.Primary : Role.Disabled;
        deleteAllBtn.Role = Deletable.Any() ? Role.Danger : Role.Disabled;
    }

    /// <summary>Opens a letter, and marks it as read.</summary>
    public void ShowMailDetail(MailDataEx mail)
    {
        DlgMgr.CreateDialog<DialogMailDetail>(dialog => dialog.Set(this, mail));
        SetMailRead(mail);
        Refresh();
    }

    /// <param name="onFin">Runs whether the server accepts or refuses.</param>
    public void ProtectMail(MailDataEx mail, bool isProtected, Action onFin)
    {
        // One command serves both directions: the id goes into the checked list to protect the
        // letter, or into the unchecked list to release it.
        var cmd = new SetMailsProtectedCmd();
        (isProtected ? cmd.CheckedList : cmd.UncheckedList).Add(mail.Id);
        // If the command does not pass, nothing is sent, but onFin still runs so that the waiting
        // dialog can close.
        if (cmd.Passes(DlgMgr)) StartRoutine(Send(cmd, toastId: null, onFin));
        else onFin();
    }

    /// <inheritdoc cref="ProtectMail"/>
    public void DeleteMail(MailDataEx mail, Action onFin) => StartRoutine(Send(new DeleteMailsCmd { Mails = { mail.Id } }, Words.LetterDeleted, onFin));

    /// <summary>
    /// Deletable is evaluated again when the player agrees, so the command names the letters that
    /// qualify then, not those from when the question opened.
    /// </summary>
    void AskToDeleteAll()
    {
        if (Deletable.Any()) Ask(Words.DeleteReadQuestion, Words.DeleteReadInfo, () =>
            StartRoutine(Send(new DeleteMailsCmd { Mails = { Deletable.Select(mail => mail.Id) } }, Words.ReadLettersDeleted)));
    }

    void AskToTakeAll()
    {
        if (curMailDataList.Any(mail => IsContainItem(mail) || !IsRead(mail))) Ask(Words.CollectAll, Words.CollectLettersQuestion, OpenAllMail);
    }

    void Ask(string titleId, string questionId, Action onYes) => DlgMgr.CreateYesNoDialog(
        Localize(titleId), Localize(questionId, curCategory.Description()), onYes, yesText: Words.DeleteLettersYes, noText: Words.DeleteLettersNo);

    /// <summary>
    /// Runs onFin after success and after an error, then shows the toast if there is one and the
    /// request succeeded. A logout skips both.
    /// </summary>
    IEnumerator<Wait> Send<TReply>(ICmd<TReply> cmd, string? toastId, Action? onFin = null) where TReply : class, IReply, new()
    {
        var request = cmd.Request(DlgMgr);
        yield return request.Wait();
        if (request.IsLogout) yield break;
        onFin?.Invoke();
        if (!request.IsError && toastId != null) TipPopup.Instance.ShowDialogMessage(Localize(toastId), ToastTime);
    }
}
