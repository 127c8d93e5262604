using System.Globalization;
using Game.Players;
using Game.Utility;
using Msg;
using Tavix;
using Tavix.Dialog;
using Tavix.Engine;
using Tavix.Event;
using Tavix.Inputs;
using Tavix.Utility;
using Tavix.Widgets;
using static Tavix.Language.StringLocalization;

namespace Game.Account;

/// <summary>Gives the player another name. Once that is free, then it costs gems.</summary>
public sealed partial class DialogChangeName : DialogBehaviour
{
    Action<string>? onChangeName;

    static IAccount Account => ServiceLocator<IAccount>.Instance!;
    static PlayerState Player => Account.Player;

    /// <summary>Until the tutorial is over a player may try names.</summary>
    static bool IsUseGems => Player.Base.HasFlag(PlayerFlagsType.IsFreeChangeNameUsed) && Player.Base.IsTutorialFinished;

    protected override void Init()
    {
        base.Init();
        btnNo.OnClickExt(CloseDialog, "ui_cancel");
        btnYes.OnClickExt(OnClickYes, "ui_select_a");
        inputName.Selections.Listen(this, _ => Check());
        inputName.Changes.Listen(this, _ => Check());
        inputName.EndEdits.Listen(this, _ => Check());
        inputName.Text = Player.Base.Name;
        Refresh();
    }

    /// <param name="onChangeName">Hears the new name when the server has taken it.</param>
    public void Setup(Action<string>? onChangeName) => this.onChangeName = onChangeName;

    /// <summary>The form for a player who has no name yet: he cannot leave without one.</summary>
    public void FocusChange()
    {
        btnNo.Node.Active = false;
        (panel.Title, btnYes.Text) = (Localize("PlayerProfile_text_81"), Localize("PlayerProfile_text_80"));
        panel.LayAnswers();
    }

    protected override void OnEnabled() => GameEvent.OnEvent += OnEvent;
    protected override void OnDisabled() => GameEvent.OnEvent -= OnEvent;

    void OnEvent(GameEventData eventData, long param, object? userObj)
    {
        if (eventData == GameEventData.PlayerStateChanged) Refresh();
    }

    void Refresh()
    {
        int price = Player.SystemConst.RenameRequiredGem;
        string priceId = Player.Base.HasFlag(PlayerFlagsType.IsFreeChangeNameUsed) ? "PlayerProfile_text_52" : "PlayerProfile_text_53";
        txtDesc.Text = Localize("PlayerProfile_text_51") + (Player.Base.IsTutorialFinished ? "\n" + string.Format(CultureInfo.InvariantCulture, Localize(priceId), price) : "");
        goGems.Node.Active = IsUseGems;
        goGems.Show(Symbols.Gem, price.ToString(CultureInfo.InvariantCulture), Player.Base.Gems >= price);
        Check();
    }

    /// <summary>Says what is wrong with the name as it stands. A banned word in it turns red when the player has finished writing.</summary>
    void Check()
    {
        string name = inputName.Text;
        var banned = default(Range);
        string refusal = name switch
        {
            _ when name == Player.Base.Name => "PlayerProfile_text_78",
            _ when string.IsNullOrWhiteSpace(name) => "",
            { Length: > ChangeNameCmd.NameLength } => "PlayerProfile_text_79",
            _ when !Account.BannedWords.NameFilterPass(name, out banned) => "PlayerProfile_text_50",
            _ => "ok",
        };
        bool isGood = refusal == "ok";
        btnYes.Interactable = isGood;
        btnYes.Role = isGood ? Role.Primary : Role.Disabled;
        txtNG.Text = isGood || refusal == "" ? "" : Localize(refusal);
        ShowName(inputName.IsSelected ? "" : Focus(name, banned));
    }

    /// <summary>The name as a text with tags, of which its own letters are none.</summary>
    static string Focus(string name, Range red) => red.Equals(default(Range)) ? ""
        : $"{TextTags.Escape(name[..red.Start])}<color=#{Look.Bad.ToString()[3..]}>{TextTags.Escape(name[red])}</color>{TextTags.Escape(name[red.End..])}";

    void OnClickYes()
    {
        int price = Player.SystemConst.RenameRequiredGem;
        if (!IsUseGems) ChangeName();
        else if (Player.Base.Gems < price) Manager.CreateOkDialog(Result.GemsNotEnough);
        else Manager.CreateYesNoDialog("", string.Format(CultureInfo.InvariantCulture, Localize("PlayerProfile_text_82"), price), ChangeName);
    }

    void ChangeName() => Account.ChangeName(inputName.Text, Manager, name =>
    {
        onChangeName?.Invoke(name);
        CloseDialog();
        if (Player.Base.IsTutorialFinished) TipPopup.Instance.ShowDialogMessage(Localize("PlayerProfile_text_77"), 2);
    });
}
