using Game.Players;
using Game.Utility;
using Tavix.Dialog;

namespace Game.Account;

/// What the screens about the player's account need of the connection to the server.
public interface IAccount
{
    PlayerState Player { get; }
    NGWord BannedWords { get; }

    /// Both run the action when the server has done it. What goes wrong is shown over the given dialogs.
    void ChangeName(string name, DialogManager dialogs, Action<string> onChanged);
    void Reset(DialogManager dialogs, Action onReset);
}
