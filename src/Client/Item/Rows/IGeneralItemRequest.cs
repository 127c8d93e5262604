namespace Game.Item;

/// <summary>The requests that a row of items or gems can send to the server. Every refusal is shown to the player.</summary>
public interface IGeneralItemRequest
{
    /// <summary>Uses owned items.</summary>
    /// <param name="onOk">Runs when the items have been used, after everything that the row itself does then.</param>
    void RequestItem(DialogManager dlg, int num, Action? onOk = null);

    /// <summary>Buys one item and uses it. If the use is refused, the player keeps the item.</summary>
    void RequestGem(DialogManager dlg);

    /// <summary>Uses the items that <see cref="GeneralItemCellData.GetAutoRefillItems"/> has chosen.</summary>
    void RequestAuto(DialogManager dlg);

    /// <summary>Ends the whole wait for gems.</summary>
    void RequestQuick(DialogManager dlg);
}
