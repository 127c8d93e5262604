namespace Game.Account;

/// <summary>Begins the game anew, once the player has agreed to everything that he loses.</summary>
public sealed partial class DialogAccountReset : DialogBehaviour
{
    bool IsAgreed => checkList.TrueForAll(check => check.Toggle.IsOn);

    protected override void Init()
    {
        resetBtn.OnClickExt(OnResetBtnClicked);
        closeBtn.OnClickExt(CloseDialog, "ui_cancel");
        foreach (var (toggle, _) in checkList) toggle.OnValueChangedExt(_ => InitResetBtn(), "ui_select_a");
    }

    void OnResetBtnClicked()
    {
        SoundEffects.Play(IsAgreed ? "ui_select_a" : "ui_error");
        if (IsAgreed) new ResetAccountCmd().Request(Manager, _ => OnReset());
    }

    void OnReset()
    {
        PlayerManager.Instance.ResetLocalData();
        ParameterManager.Instance.ResetGuidance();
        Manager.CreateDialog<DialogAppRestart>(dialog => dialog.Set(Localize("Option_text_109")));
        CloseDialog();
    }
}
