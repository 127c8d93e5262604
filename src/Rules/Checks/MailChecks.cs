using Game.Players;

namespace Msg;

public partial class TakeMailsCmd : ICheckedCmd
{
    /// <summary>Whatever can be taken will be; it takes one such mail to go on.</summary>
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
    /// <summary>A protected one may go too: its dialog deletes it without first telling the server that the lock was taken off.</summary>
    public EnumResult<Result> Check(PlayerState player) =>
        Mails.Count > 0 && Mails.All(id => player.OpDataComp.GetMail(id) != null) ? Result.Ok : Result.MailsAreNotExist;
}
