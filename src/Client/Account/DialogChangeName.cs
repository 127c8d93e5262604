using Game.Item;
using Game.UI;
using Game.Utility;

namespace Game.Account;

/// <summary>Changes the player's name. The first change is free, later ones cost gems.</summary>
public sealed partial class DialogChangeName : DialogBehaviour
{
    const float MessageTime = 2;

    readonly NGWord bannedWords = new(ServiceLocator<MasterManager>.Instance!.BannedWord);
    Action<string>? onChangeName;
    bool isEdited;

    static int Price => ChangeNameCmd.GetPrice(Player);
    static bool IsUseGems => Price > 0;

    protected override void Init()
    {
        inputName.Text = Player.BaseComp.Name;
        btnNo.OnClickExt(CloseDialog, UiSound.Cancel);
        btnYes.OnClickExt(OnClickYes, UiSound.Select);
        inputName.Changes.Listen(this, _ =>
        {
            isEdited = true;
            Check();
        });
        inputName.Node.Add<SelectHandler>().OnSelected = Check;
        inputName.EndEdits.Listen(this, _ => Check());
        inputName.Submits.Listen(this, _ => OnSubmit());
        this.Follow(Refresh);
    }

    /// <summary>The text is selected, so that typing replaces it.</summary>
    protected override void OnStarted() => inputName.SelectAll();

    /// <param name="onChangeName">Receives the new name once the server has accepted it.</param>
    public void Setup(Action<string>? onChangeName) => this.onChangeName = onChangeName;

    /// <summary>Sets up the form for a player who has no name yet. It cannot be closed without choosing one.</summary>
    public void FocusChange()
    {
        btnNo.Node.Active = false;
        btnYes.Text = Localize(Words.ConfirmName);
        panel.Title = Localize(Words.NameQuestion);
        inputName.Placeholder = "";
        panel.ArrangeButtons();
    }

    void Refresh()
    {
        txtDesc.Text = Localize(Words.NameLengthInfo);
        if (Player.BaseComp.IsTutorialFinished)
            txtDesc.Text += "\n" + Localize(IsUseGems ? Words.NameCosts : Words.FirstNameIsFree, Player.SystemConst.RenameRequiredGem);
        ShowPrice(Price, isAffordable: Player.BaseComp.Gems >= Price);
        Check();
    }

    /// <summary>Shows what is wrong with the name entered so far.</summary>
    void Check()
    {
        string name = inputName.Text;
        if (name == Player.BaseComp.Name) ShowRefusal(isEdited ? Localize(Words.NameIsTheSame) : "");
        else if (string.IsNullOrWhiteSpace(name)) ShowRefusal("");
        else if (name.Length > ChangeNameCmd.NameLength) ShowRefusal(Localize(Words.NameIsTooLong));
        else if (!bannedWords.NameFilterPass(name, out var banned)) ShowRefusal(Localize(Words.NameHasBannedWord), Focus(name, banned));
        else ShowAccepted();
    }

    /// <summary>Return confirms the name. If it is refused, the player can go on writing.</summary>
    void OnSubmit()
    {
        if (btnYes.Interactable) Host.Touches.Click(btnYes);
        else inputName.Select();
    }

    void OnClickYes()
    {
        if (IsUseGems) Manager.CreateUseGemConfirm(Words.PaidNameQuestion, Price, DoChangeName);
        else DoChangeName();
    }

    void DoChangeName()
    {
        var cmd = new ChangeNameCmd { Name = inputName.Text, TutorialId = ParameterManager.Instance.TutorialParameter.StepUp() };
        if (cmd.Passes(Manager)) cmd.Request(Manager, _ => OnNameChanged());
    }

    void OnNameChanged()
    {
        onChangeName?.Invoke(Player.BaseComp.Name);
        CloseDialog();
        if (Player.BaseComp.IsTutorialFinished) TipPopup.Instance.ShowDialogMessage(Localize(Words.NameChanged), MessageTime);
        CommandStepService.Next(StepReport.NameAccepted);
    }
}
