namespace Game.Battle.Dialogs;

/// <summary>Asks the player to confirm giving up. Continuing the battle is the main answer, and that of the back key.</summary>
public sealed class DialogCoreRetire : MessageDialog
{
    public void Set(bool isDuel, Action onRetire)
    {
        YesButton.OnClickExt(CloseDialog, UiSound.Select);
        NoButton.OnClickExt(() => Answer(onRetire), UiSound.Cancel);
        SetLabels(yesText: Words.FightOn, noText: Words.GiveUp);
        Show(Localize(Words.GiveUpQuestion), Localize(isDuel ? "Label_duel_retire" : Words.GiveUpInfo), NoButton, YesButton);
    }

    public override bool Close() => CloseByBackKey();
}
