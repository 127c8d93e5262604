using Tavix.Dialog;
using Tavix.Engine;
using Tavix.Inputs;

namespace Game.Net;

/// <summary>Keeps the player's input while a request is on its way, and shows that the game waits.</summary>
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

    public void Dispose()
    {
        if (overlay.Alive is { } shown) shown.Manager.CloseDialog(shown.Id);
        InputManager.Instance.EnableInput(true);
    }
}
