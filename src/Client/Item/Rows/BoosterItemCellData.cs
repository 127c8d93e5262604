namespace Game.Item;

/// <summary>A boost. No list shows it: the dialogs of boosts only send its request.</summary>
public sealed class BoosterItemCellData : GeneralItemCellData
{
    public Action? OnUsed { get; init; }

    /// <summary>Only owned boosts are used.</summary>
    protected override void BuyAndUse(int shopId, DialogManager dlg) { }

    protected override void OnItemUsed()
    {
        ItemTexts.ShowUsed();
        ItemTexts.ShowUsed(Words.BoostIsRunning);
        OnUsed?.Invoke();
    }
}
