namespace Game.Item;

/// <summary>Food that gives stamina.</summary>
public sealed class StaminaRecoveryCellData : GeneralItemCellData
{
    public Action? OnUsed { get; init; }

    /// <summary>Food is used one piece at a time.</summary>
    protected override int UsefulNum => 0;

    protected override void OnItemUsed()
    {
        GameHost.Current.Log.Info($" *** {Result.Ok} *** {UseGeneralItemCmd.Descriptor.Name}"); // in the form of a refusal
        OnUsed?.Invoke();
    }

    protected override void BuyAndUse(int shopId, DialogManager dlg)
    {
        var purchase = new ShopPurchaseItemCmd { Id = shopId, Num = 1 };
        if (purchase.Check(Player).ResultCode == Result.GemsNotEnough) ShopRequests.OpenShop();
        else if (purchase.Passes(dlg)) purchase.Request(dlg, _ => RequestItem(dlg, 1, () => ItemTexts.ShowUsed(Words.BoughtAndUsed)));
    }
}
