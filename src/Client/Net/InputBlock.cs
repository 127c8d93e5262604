namespace Game.Net;

/// <summary>Blocks the player's input from the start of a request to its end, and shows when the game is waiting.</summary>
sealed class InputBlock : IDisposable
{
    DialogLoading? overlay;

    public InputBlock() => InputManager.Instance.EnableInput(false);

    /// <param name="quietSeconds">Waits that are shorter than this are not shown.</param>
    public void ShowLoading(DialogManager dialogs, int quietSeconds)
    {
        overlay = dialogs.CreateDialog<DialogLoading>();
        overlay.SetLoadingIcon(true, quietSeconds);
    }

    public void HideLoading()
    {
        if (overlay.Alive is { } shown) shown.Manager.CloseDialog(shown.Id);
    }

    public void Dispose()
    {
        HideLoading();
        InputManager.Instance.EnableInput(true);
    }
}
