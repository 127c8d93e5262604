namespace Game.Item;

/// <summary>A boost. It is not shown in any list; the dialogs of boosts only use it to send the request.</summary>
public sealed class BoosterItemCellData : GeneralItemCellData
{
    public Action? OnUsed { get; init; }

    /// <summary>Does nothing, because only owned boosts can be used.</summary>
    protected override void BuyAndUse(int shopId, DialogManager dlg) { }

    protected override void OnItemUsed()
    {
        ItemTexts.ShowUsed();
        ItemTexts.ShowUsed(Words.BoostIsRunning);
        OnUsed?.Invoke();
    }
}
