namespace Game.Net;

/// <summary>Keeps the player's input from the start of a request to its end, and shows when the game waits.</summary>
sealed class InputBlock : IDisposable
{
    DialogLoading? overlay;

    public InputBlock() => InputManager.Instance.EnableInput(false);

    /// <param name="quietSeconds">A wait that ends within them shows nothing.</param>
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
