using Game.Sdk;

namespace Game.Item;

/// <summary>The ways from any screen to the shop and its goods.</summary>
public static class ShopRequests
{
    const int GemsForGoods = 2;

    /// <summary>Lays the shop over the present scene, on a tab or else on its goods.</summary>
    public static void OpenShop(ShopType tab = ShopType.Resource)
    {
        ParameterManager.Instance.ShopParameter.ToShop = tab;
        TransitionManager.Instance.LoadAdditive(SceneType.ShopScene);
    }

    /// <summary>Buys goods for gems. A refusal is shown to the player, and the action does not run.</summary>
    public static void DoBuy(int shopId, int num, DialogManager dlg, Action onBuy) =>
        new ShopPurchaseItemCmd { Type = ShopPurchaseItemType.Resource, Id = shopId, Num = num }.Request(dlg, _ =>
        {
            onBuy();
            SendShopEvent(shopId);
        });

    static void SendShopEvent(int productId) => NMBApplication.Instance.Track("Gem_Spend", new() { ["type"] = GemsForGoods, ["product_id"] = productId });
}
