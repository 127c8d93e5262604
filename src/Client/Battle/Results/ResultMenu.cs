namespace Game.Battle.Results;

/// <summary>
/// The screen at the end of a battle: a large title over a picture, and buttons that lead back to the garden or into the same battle again.
/// </summary>
public abstract partial class ResultMenu : MenuUIBase
{
    protected override void OnUiAwake() => OnClick(Ok, OnOK);

    void OnClick(GelButton button, Action action) => button.OnClickExt(() =>
    {
        if (!Uncover()) action();
    }, UiSound.Select);

    /// <summary>
    /// Removes what covers the result for a moment. Returns whether there was anything; the click on the button below then has no other effect.
    /// </summary>
    protected virtual bool Uncover() => false;

    /// <summary>Leaves the battle. If the result was opened without one, it only closes.</summary>
    protected virtual void OnOK()
    {
        if (Node.FindAbove<CoreGameController>() is null) CloseUi();
        else CoreGameController.Leave();
    }

    /// <summary>Adds a button that repeats the battle.</summary>
    public void OfferRetry(Action onRetry)
    {
        OnClick(retry, onRetry);
        retry.Node.Active = true;
        ArrangeButtons();
    }
}
