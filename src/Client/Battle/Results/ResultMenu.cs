namespace Game.Battle.Results;

/// <summary>A screen that ends a battle: a great word over a picture, and the way back to the garden or into the same battle again.</summary>
public abstract partial class ResultMenu : MenuUIBase
{
    protected override void OnUiAwake() => Ok.OnClickExt(OnOK, UiSound.Select);

    /// <summary>Outside of a battle it stands over the screen that asked for it, and there is nothing to leave.</summary>
    protected virtual void OnOK()
    {
        if (Node.FindAbove<CoreGameController>() is null) CloseUi();
        else CoreGameController.Leave();
    }

    /// <summary>Without this there is only the way back.</summary>
    public void OfferRetry(Action onRetry)
    {
        retry.OnClickExt(onRetry, UiSound.Select);
        retry.Node.Active = true;
        LayAnswers();
    }
}
