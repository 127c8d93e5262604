namespace Game.Net;

public static class PreCheck
{
    /// <summary>Whether a request is worth sending. If not, the player is told what the server would have answered.</summary>
    public static bool Passes(this ICheckedCmd cmd, DialogManager dialogs)
    {
        var answer = cmd.Check(Player);
        if (!answer.IsSuccess) dialogs.CreateOkDialog(answer.ResultCode);
        return answer.IsSuccess;
    }
}
