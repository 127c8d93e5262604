using Game.Item;

namespace Game.Gacha;

/// <summary>How much of a banner's currency the player has. The panel for gems opens the shop.</summary>
public sealed class GachaResourcePanel : Component
{
    ResourceCounter counter = null!;
    AssetSlot<Sprite> icon = null!;

    protected override void Build()
    {
        icon = Node.Add<AssetSlot<Sprite>>();
        counter = Node.Add<ResourceCounter>();
        counter.OnClickExt(() => ShopRequests.OpenShop(ShopType.Gem), UiSound.Select);
        counter.IgnoreHastyClicks(); // the show has its "Skip" in the same place
    }

    public void Set(ObjData currency)
    {
        counter.Text = CommonFunc.ConvertNumber(Player.GetNum(currency.Type, currency.Id));
        Node.Interactable = counter.HasMore = currency.Type != ObjType.GeneralItem && !GachaUtility.IsTutorialGacha(Player);
        icon.LoadCurrency(currency, symbol => counter.Symbol = symbol);
    }
}

static class CurrencyIcon
{
    /// <summary>Loads the picture of a ticket, or shows the gem.</summary>
    public static void LoadCurrency(this AssetSlot<Sprite> slot, ObjData currency, Action<Symbol?> show) =>
        slot.Load(AssetAddress.Icon(currency, Player.Tables.Core),
            sprite => show(currency.Type == ObjType.GeneralItem ? sprite : Symbols.Gem));
}
