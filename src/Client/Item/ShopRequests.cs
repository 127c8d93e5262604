using Game.Sdk;
using static Msg.SkipActionWaitType;

namespace Game.Item;

/// <summary>Opens the shop from any screen, and sends the requests that buy its goods and use them. Every refusal is shown to the player.</summary>
public static class ShopRequests
{
    const int GemsForGoods = 2;

    /// <summary>Opens the shop over the current scene, on a tab or, by default, on the one for goods.</summary>
    public static void OpenShop(ShopType tab = ShopType.Resource)
    {
        ParameterManager.Instance.ShopParameter.ToShop = tab;
        TransitionManager.Instance.LoadAdditive(SceneType.ShopScene);
    }

    /// <summary>Buys goods for gems.</summary>
    public static void DoBuy(int shopId, int num, DialogManager dlg, Action onBuy) =>
        new ShopPurchaseItemCmd { Type = ShopPurchaseItemType.Resource, Id = shopId, Num = num }.Request(dlg, _ =>
        {
            onBuy();
            SendShopEvent(shopId);
        });

    /// <summary>Uses items to shorten the construction, upgrade or removal of a building.</summary>
    public static void RequestItem(int buildingId, int targetId, int num, DialogManager dlg, Action? onOk = null) =>
        Send(new SkipBuildingActionWaitCmd { BuildingId = buildingId, SkipType = ByItemSpeedUp, TargetId = targetId, TargetNum = num }, dlg, onOk);

    /// <summary>Uses items to shorten what a building crafts or researches.</summary>
    public static void RequestItemTask(int buildingId, int targetId, int num, DialogManager dlg, Action? onOk = null) =>
        Send(new SkipBuildingTaskWaitCmd { BuildingId = buildingId, SkipType = ByItemSpeedUp, TargetId = targetId, TargetNum = num }, dlg, onOk);

    /// <summary>Uses items that need no building.</summary>
    public static void RequestItemUse(int targetId, int num, DialogManager dlg, Action? onOk = null) =>
        Send(new UseGeneralItemCmd { ItemId = targetId, ItemNum = num }, dlg, onOk);

    // Each of these buys items and uses them at once. If the server refuses the use, the player keeps them.

    public static void SkipWithItem(int buildingId, int targetId, int num, int shopId, DialogManager dlg) =>
        DoBuy(shopId, num, dlg, () => RequestItem(buildingId, targetId, num, dlg));

    public static void SkipTaskWithItem(int buildingId, int targetId, int num, int shopId, DialogManager dlg) =>
        DoBuy(shopId, num, dlg, () => RequestItemTask(buildingId, targetId, num, dlg));

    /// <param name="onRequest">Receives the item's id when it has been used.</param>
    public static void AddResourceWithItem(int targetId, int num, int shopId, Action<int>? onRequest, DialogManager dlg) =>
        DoBuy(shopId, num, dlg, () => RequestItemUse(targetId, num, dlg, () => onRequest?.Invoke(targetId)));

    /// <summary>Sends a request if it passes its own check.</summary>
    internal static void Send<TReply>(ICmd<TReply> cmd, DialogManager dlg, Action? onOk) where TReply : class, IReply, new()
    {
        if (((ICheckedCmd)cmd).Passes(dlg)) cmd.Request(dlg, _ => onOk?.Invoke());
    }

    static void SendShopEvent(int productId) => NMBApplication.Instance.Track("Gem_Spend", new() { ["type"] = GemsForGoods, ["product_id"] = productId });
}
