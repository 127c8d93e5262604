using Tavix;
using Tavix.Dialog;
using Tavix.Inputs;
using Tavix.Sound;
using static Tavix.Language.StringLocalization;

namespace Game.Account;

/// <summary>Begins the game anew, once the player has agreed to everything that he loses.</summary>
public sealed partial class DialogAccountReset : DialogBehaviour
{
    protected override void Init()
    {
        base.Init();
        resetBtn.OnClickExt(OnResetBtnClicked);
        closeBtn.OnClickExt(CloseDialog, "ui_cancel");
        panel.Close.OnClickExt(CloseDialog, "ui_cancel");
        foreach (var (toggle, _) in checkList) toggle.OnValueChangedExt(_ => ShowChoices(), "ui_select_a");
    }

    bool IsAgreed => checkList.TrueForAll(check => check.Toggle.IsOn);

    void OnResetBtnClicked()
    {
        ServiceLocator<ISoundEffects>.Instance?.Play(IsAgreed ? "ui_select_a" : "ui_error");
        if (IsAgreed) ServiceLocator<IAccount>.Instance!.Reset(Manager, TellRestart);
    }

    void TellRestart()
    {
        Manager.CreateDialog<DialogAppRestart>(dialog => dialog.Set(Localize("Option_text_109")));
        CloseDialog();
    }
}
