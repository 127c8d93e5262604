namespace Game.Shop;

/// <summary>How a payment with money has ended.</summary>
public enum PaymentResult
{
    Successful,
    Failure,
    SubscribeToFailedForHasSubscribe,
    ShouldMakeRecurringPaymentsInsteadFail,
    PayOrSubscribeToCancel,
    LastPurchaseUncomplete,
}
