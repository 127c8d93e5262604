using Tavix.Dialog;
using Tavix.Engine;
using Tavix.Inputs;

namespace Game.Net;

/// <summary>Keeps the player's input while a request is on its way, and shows after a moment that the game waits.</summary>
sealed class InputBlock : IDisposable
{
    const int QuietSeconds = 1;

    DialogLoading? overlay;
    bool isTaken;

    public InputBlock() => Take();

    public void Take()
    {
        if (isTaken) return;
        isTaken = true;
        InputManager.Instance.EnableInput(false);
    }

    public void ShowLoading(DialogManager dialogs)
    {
        if (overlay.Alive != null) return;
        overlay = dialogs.CreateDialog<DialogLoading>();
        overlay.SetLoadingIcon(true, QuietSeconds);
    }

    public void Release()
    {
        if (!isTaken) return;
        isTaken = false;
        if (overlay.Alive is { } shown) shown.Manager.CloseDialog(shown.Id);
        overlay = null;
        InputManager.Instance.EnableInput(true);
    }

    public void Dispose() => Release();
}
