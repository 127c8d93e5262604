namespace Game.Item;

/// <summary>A pack of rice, iron or mana.</summary>
public sealed class ResourceItemCellData : GeneralItemCellData
{
    /// <summary>Hears the item's id when packs have been opened, after their sound and the message.</summary>
    public Action<int>? OnRequest { get; init; }

    protected override int UsefulNum => ItemUtility.GetMaxUsableResourceItemCount(Player, MasterId);

    protected override void OnItemUsed()
    {
        ItemTexts.PlaySE(new ObjData { Type = ObjType.GeneralItem, Id = MasterId });
        ItemTexts.ShowUsed();
        OnRequest?.Invoke(MasterId);
    }
}
