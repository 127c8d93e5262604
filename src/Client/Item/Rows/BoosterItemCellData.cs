namespace Game.Item;

/// <summary>A boost. No list shows it: the dialogs of boosts only send its request.</summary>
public sealed class BoosterItemCellData : GeneralItemCellData
{
    public Action? OnUsed { get; init; }

    protected override void OnItemUsed()
    {
        ItemTexts.ShowUsed();
        ItemTexts.ShowUsed("Inventory_text_41");
        OnUsed?.Invoke();
    }
}
