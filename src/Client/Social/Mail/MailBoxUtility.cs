using Game.Sdk;

namespace Game.Social;

/// <summary>Determines which letters are shown, and which count as read or new. These marks are stored only on this device.</summary>
public static class MailBoxUtility
{
    public static bool IsContainItem(MailDataEx mail) => mail.Attachments != "";
    public static bool HasItemToTake(MailDataEx mail) => IsContainItem(mail) && mail.TakenTime == 0;
    public static bool IsProtected(MailDataEx mail) => mail.Protected == 1;
    public static bool IsRead(MailDataEx mail) => LocalData.MailRead.Contains(mail.Id);
    public static bool IsValidMail(MailDataEx mail) => Player.OpDataComp.IsValid(mail);

    public static bool IsShowNewMark(MailDataEx mail) =>
        !(IsContainItem(mail) && mail.TakenTime != 0) && !IsRead(mail) && !LocalData.MailIsShowNewMark.Contains(mail.Id);

    /// <summary>Returns whether to show a badge for letters. The result can change with NewMailComing, MailTook and MailStatusChanged.</summary>
    public static bool IsShowMailBadge() => Player.OpDataComp.MailListEx.Any(mail => IsValidMail(mail) && IsShowNewMark(mail));

    public static void SetMailRead(params IEnumerable<MailDataEx> mails) =>
        PlayerManager.Instance.Remember(marks => marks.MailRead.UnionWith(mails.Select(mail => mail.Id)));

    /// <summary>Removes the marks for new letters.</summary>
    public static void SetMailNewMark(params IEnumerable<MailDataEx> mails) =>
        PlayerManager.Instance.Remember(marks => marks.MailIsShowNewMark.UnionWith(mails.Select(mail => mail.Id)));

    public static int GetMaxMailNumPerGroup() => Player.SystemConst.MaxMailNumPerGroup;
    public static int GetMaxProtectedMailNum() => Player.SystemConst.MaxProtectedMailNum;

    public static void SendMailEvent(int mailId) => NMBApplication.Instance.Track("Mail", new() { ["recieve"] = mailId });

    /// <summary>Returns the letters of a category, newest first. If there are too many, the oldest unprotected ones are left out.</summary>
    public static List<MailDataEx> GetMails(MailCategoryType category)
    {
        var valid = Player.OpDataComp.MailListEx.Where(mail => mail.MailType != (int)MailCategoryType.Protect && IsValidMail(mail));
        var mails = valid.Where(mail => category == MailCategoryType.Protect ? IsProtected(mail) : mail.MailType == (int)category).ToList();
        var dropped = mails.Where(mail => !IsProtected(mail)).OrderBy(mail => mail.SendTime).Take(mails.Count - GetMaxMailNumPerGroup());
        return [.. mails.ExceptBy(dropped.Select(mail => mail.Id), mail => mail.Id).OrderByDescending(mail => (mail.SendTime, mail.Id))];
    }
}
