using Game.Players;

namespace Msg;

public partial class TakeMailsCmd : ICheckedCmd
{
    /// <summary>Succeeds if at least one of the mails can be taken; the server skips the others.</summary>
    public EnumResult<Result> Check(PlayerState player)
    {
        var codes = Mails.Select(player.OpDataComp.CheckTake).ToList();
        return codes.Contains(Result.Ok) ? Result.Ok : codes.Append(Result.MailsAreNotExist).First();
    }
}

public partial class SetMailsProtectedCmd : ICheckedCmd
{
    public EnumResult<Result> Check(PlayerState player)
    {
        if (CheckedList.Concat(UncheckedList).Any(id => player.OpDataComp.GetMail(id) == null)) return Result.MailsAreNotExist;
        var kept = player.OpDataComp.MailListEx.Where(mail => mail.Protected == 1).Select(mail => mail.Id).Union(CheckedList).Except(UncheckedList);
        return CheckedList.Count > 0 && kept.Count() > player.SystemConst.MaxProtectedMailNum ? Result.InvalidRequest : Result.Ok;
    }
}

public partial class DeleteMailsCmd : ICheckedCmd
{
    /// <summary>
    /// Protected mails can be deleted too: the dialog of a mail deletes it without first reporting that the player has unlocked it.
    /// </summary>
    public EnumResult<Result> Check(PlayerState player) =>
        Mails.Count > 0 && Mails.All(id => player.OpDataComp.GetMail(id) != null) ? Result.Ok : Result.MailsAreNotExist;
}
