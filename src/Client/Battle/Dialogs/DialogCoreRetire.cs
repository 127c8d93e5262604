namespace Game.Battle.Dialogs;

/// <summary>Asks whether the player really gives up. To fight on is the main answer, and that of the back key.</summary>
public sealed class DialogCoreRetire : MessageDialog
{
    public void Set(bool isDuel, Action onRetire)
    {
        YesButton.OnClickExt(CloseDialog, UiSound.Select);
        NoButton.OnClickExt(() => Answer(onRetire), UiSound.Cancel);
        SetLabels(yesText: "Quest_popup_17", noText: "Quest_popup_18");
        Show(Localize("Quest_popup_10"), Localize(isDuel ? "Label_duel_retire" : "Quest_popup_19"), NoButton, YesButton);
    }

    public override bool Close() => CloseByBackKey();
}
