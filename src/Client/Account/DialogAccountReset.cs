namespace Game.Account;

/// <summary>Resets the account so that the game starts from the beginning, once the player has agreed to every loss.</summary>
public sealed partial class DialogAccountReset : DialogBehaviour
{
    bool IsAgreed => checkList.TrueForAll(check => check.Toggle.IsOn);

    protected override void Init()
    {
        resetBtn.OnClickExt(OnResetBtnClicked);
        closeBtn.OnClickExt(CloseDialog, UiSound.Cancel);
        foreach (var (toggle, _) in checkList) toggle.OnValueChangedExt(_ => InitResetBtn(), UiSound.Select);
    }

    void OnResetBtnClicked()
    {
        SoundEffects.Play(IsAgreed ? UiSound.Select : UiSound.Error);
        if (IsAgreed) new ResetAccountCmd().Request(Manager, _ => OnReset());
    }

    void OnReset()
    {
        PlayerManager.Instance.ResetLocalData();
        ParameterManager.Instance.ResetGuidance();
        Manager.CreateDialog<DialogAppRestart>(dialog => dialog.Set(Localize(Words.AccountWasReset)));
        CloseDialog();
    }
}
