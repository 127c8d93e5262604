namespace Game.Shop;

/// <summary>The result of a payment with money.</summary>
public enum PaymentResult
{
    Successful,
    Failure,
    SubscribeToFailedForHasSubscribe,
    ShouldMakeRecurringPaymentsInsteadFail,
    PayOrSubscribeToCancel,
    LastPurchaseUncomplete,
}
