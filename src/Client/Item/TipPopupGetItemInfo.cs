namespace Game.Item;

public static class TipPopupGetItemInfo
{
    /// <summary>Shows, beside a thing's icon, what it is and where to get it.</summary>
    public static void Set(Node target, ObjType type, int itemId) => TipPopup.Instance.Set(
        target, ItemTexts.GetInfo(type, itemId), ItemTexts.Name(type, itemId), ItemUtility.GetItemRarity(Player, type, itemId));
}
