namespace Game.Social;

/// <summary>Which letters are shown, and which of them count as read or new. The marks are kept on this device only.</summary>
public static class MailBoxUtility
{
    static PlayerState Player => PlayerManager.Instance.State;
    static LocalPlayerData Marks => PlayerManager.Instance.LocalData;

    public static bool IsContainItem(MailDataEx mail) => mail.Attachments != "";
    public static bool IsRead(MailDataEx mail) => Marks.MailRead.Contains(mail.Id);
    public static bool IsValidMail(MailDataEx mail) => Player.OpDataComp.IsValid(mail);

    public static bool IsShowNewMark(MailDataEx mail) =>
        !(IsContainItem(mail) && mail.TakenTime != 0) && !IsRead(mail) && !Marks.MailIsShowNewMark.Contains(mail.Id);

    /// <summary>The answer can change with NewMailComing, MailTook and MailStatusChanged.</summary>
    public static bool IsShowMailBadge() => Player.OpDataComp.MailListEx.Any(mail => IsValidMail(mail) && IsShowNewMark(mail));
}
