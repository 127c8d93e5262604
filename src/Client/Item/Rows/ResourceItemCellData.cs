namespace Game.Item;

/// <summary>A pack of rice, iron or mana.</summary>
public sealed class ResourceItemCellData : GeneralItemCellData
{
    /// <summary>Receives the item's id when packs have been opened, after the sound and the message.</summary>
    public Action<int>? OnRequest { get; init; }

    protected override int UsefulNum => ItemUtility.GetMaxUsableResourceItemCount(Player, MasterId);

    protected override void BuyAndUse(int shopId, DialogManager dlg) => ShopRequests.AddResourceWithItem(MasterId, 1, shopId, _ => OnItemUsed(), dlg);

    protected override void OnItemUsed()
    {
        ItemTexts.PlaySE(ObjType.GeneralItem, MasterId);
        ItemTexts.ShowUsed();
        OnRequest?.Invoke(MasterId);
    }
}
