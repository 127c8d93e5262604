using Game.Utility;
using Msg;

namespace Game.Players;

/// <summary>What the operator publishes, and the player's mail.</summary>
public sealed class OpDataComponent(PlayerState player)
{
    public Records<OpGachaData> OpGachaList { get; } = player.Publish(s => s.OpGachaList, gacha => gacha.Id, gacha => gacha.Deleted);
    public Records<OpShopData> OpShopList { get; } = player.Publish(s => s.OpShopList, shop => shop.Id, shop => shop.Deleted);
    public Records<MailDataEx> MailListEx { get; } = player.Hold(s => s.MailList, c => c.ResultSet.Mails, mail => mail.Id, mail => mail.SendTime <= 0);

    public MailDataEx? GetMail(int id) => MailListEx[id];

    public bool IsActived(OpGachaData gacha) => gacha.Enabled && !gacha.Deleted && IsNowWithin(gacha.StartTime, gacha.EndTime);
    public bool IsActived(OpShopData shop) => shop.Enabled && !shop.Deleted && IsNowWithin(shop.StartTime, shop.EndTime);
    public bool IsActived(MailDataEx mail) => mail is { SendTime: > 0, TakenTime: <= 0 } && player.CurrentServerTime < mail.ExpiredTime;

    bool IsNowWithin(long start, long end) => start <= player.CurrentServerTime && player.CurrentServerTime < end;

    /// <summary>Whether the attachments of a mail can be taken: Ok, or the code for the reason why not.</summary>
    public Result CheckTake(int id) => GetMail(id) switch
    {
        null or { Attachments: "" } => Result.MailsAreNotExist,
        { TakenTime: > 0 } => Result.MailIsAlreayTaken,
        var mail => IsValid(mail) ? Result.Ok : Result.MailIsExpired,
    };

    /// <summary>Whether a mail still exists: it is kept for some days, and for as long as it is protected.</summary>
    public bool IsValid(MailDataEx mail) => mail.Protected == 1
        || player.CurrentServerTime <= mail.SendTime + player.SystemConst.RemoveReceivedMailsAfterNDays * DateTimeEx.OneDayMilliseconds;
}
