using Game.Players;
using Game.Utility;
using Tavix.Dialog;

namespace Game.Account;

/// <summary>What the screens about the player's account need of the connection to the server.</summary>
public interface IAccount
{
    PlayerState Player { get; }
    NGWord BannedWords { get; }

    /// <summary>Both run the action when the server has done it. What goes wrong is shown over the given dialogs.</summary>
    void ChangeName(string name, DialogManager dialogs, Action<string> onChanged);
    void Reset(DialogManager dialogs, Action onReset);
}
