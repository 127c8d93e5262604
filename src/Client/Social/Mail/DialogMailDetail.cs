/*
 * Shows one opened letter and lets the player take its gifts, delete it or choose its protection.
 * Set has to run before a button is pressed, because the handlers from Init read the menu and the
 * letter that it stores. The protection button changes a local flag; Leave compares this flag with
 * the letter's record and has the MailBoxMenu send it if they differ. Taking and deleting go to
 * the menu at once, which calls back when it has finished.
 */
using Game.Item;
using static Game.Social.MailBoxUtility;

namespace Game.Social;

/// <summary>Shows a letter. The choice whether to protect it is sent when the dialog closes.</summary>
public sealed partial class DialogMailDetail : DialogBehaviour
{
    MailBoxMenu mailBox = null!;
    MailDataEx opened = null!;
    bool isProtected;
    /// <summary>
    /// Counted once in Set, with this letter included if it was protected then. PendingNum corrects
    /// for that: with 5 protected letters including this one, clearing the choice gives 5 + 0 - 1 =
    /// 4.
    /// </summary>
    int curProtectedMailNum;

    /// <summary>The letter's current state. A reply of the server replaces the record.</summary>
    MailDataEx Mail => Player.OpDataComp.GetMail(opened.Id) ?? opened;

    /// <summary>How many letters would be protected after the choice made here.</summary>
    int PendingNum => curProtectedMailNum + (isProtected ? 1 : 0) - (IsProtected(Mail) ? 1 : 0);

    protected override void Init()
    {
        panel.Close.OnClickExt(Leave, UiSound.Cancel);
        deleteBtn.OnClickExt(AskToDelete, UiSound.Select);
        protectBtn.OnClickExt(ToggleProtection, UiSound.Select);
        takeBtn.OnClickExt(() => mailBox.OnGetMailItem(Mail, OnTaken), UiSound.Select);
    }

    public void Set(MailBoxMenu mailBox, MailDataEx mail)
    {
        this.mailBox = mailBox;
        opened = mail;
        isProtected = IsProtected(mail);
        curProtectedMailNum = GetMails(MailCategoryType.Protect).Count;
        var gifts = mail.GetAttachments();
        ShowLetter(mail, gifts.Count);
        // Zip pairs views and gifts by position and ends with the shorter of the two.
        foreach (var (view, gift) in rewards.Zip(gifts))
        {
            view.Set(gift.Type, gift.Id, gift.Num);
            view.SetCallback((type, id) => ItemInfoUI.ShowItemDetail(Manager, type, id, itemNum: gift.Num));
        }
        ShowProtection();
        ShowTaken();
    }

    public override bool Close()
    {
        Leave();
        return true;
    }

    void Leave()
    {
        // Once the dialog is closing, a further call ends here, so the choice is not sent again.
        if (Manager.IsClosing(Id)) return;
        if (isProtected == IsProtected(Mail)) CloseDialog();
        else mailBox.ProtectMail(Mail, isProtected, CloseDialog);
    }

    void AskToDelete()
    {
        string warning = Localize(HasItemToTake(Mail) ? Words.DeleteUnopenedInfo : Words.DeleteLetterInfo);
        Manager.CreateYesNoDialog(Localize(Words.DeleteLetterQuestion), warning, () => mailBox.DeleteMail(Mail, CloseDialog));
    }

    void ToggleProtection()
    {
        // Clearing the choice needs no room. When it is being set, the flag is still false while
        // PendingNum is read, so the number leaves this letter out: with a limit of 10, 9 others
        // allow it and 10 refuse it.
        isProtected = !isProtected && PendingNum < GetMaxProtectedMailNum();
        ShowProtection();
    }

    void ShowProtection()
    {
        protectBtn.Text = $"{PendingNum}/{GetMaxProtectedMailNum()}";
        protectBtn.Role = isProtected || PendingNum < GetMaxProtectedMailNum() ? Role.Tool : Role.Disabled;
        protectBtn.Tint = isProtected ? Look.Plus : null;
        deleteBtn.Interactable = !isProtected;
        receiveTime.Set(Mail, isProtected);
    }

    /// <summary>Shows the gifts as taken. If the letter has expired while it was open, the dialog closes.</summary>
    void OnTaken()
    {
        // This runs after a wait for the server, and the dialog can be gone by then.
        if (IsDestroyed) return;
        if (IsValidMail(Mail)) ShowTaken();
        else CloseDialog();
    }

    void ShowTaken()
    {
        takeBtn.Interactable = HasItemToTake(Mail);
        foreach (var view in rewards) view.ShowHideMask(Mail.TakenTime != 0);
    }
}
