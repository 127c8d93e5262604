namespace Game.Net;

public static class PreCheck
{
    /// <summary>Returns whether a request passes its check. If not, a message box tells the player why.</summary>
    /// <param name="onRefusalRead">Runs when the player has closed the message box.</param>
    public static bool Passes(this ICheckedCmd cmd, DialogManager dialogs, Action? onRefusalRead = null)
    {
        var result = cmd.Check(Player).ResultCode;
        if (result == Result.Ok) return true;
        ResultText.LogRefusal(cmd, result);
        dialogs.CreateOkDialog(result, onRefusalRead);
        return false;
    }
}
