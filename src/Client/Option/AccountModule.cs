/*
 * Shows the player's paid, free and total gems in three trays, above a button that opens the
 * dialog for resetting the account. Build makes the labels and the button, and OnCreated connects
 * them. ShowGems writes into the labels that Build has stored, so it must not run earlier.
 */
using Game.Account;

namespace Game.Option;

/// <summary>The player's gems, and the button that resets the account.</summary>
public sealed class AccountModule : OptionModuleBase
{
    Label paidGemText = null!, freeGemText = null!, totalGemText = null!;
    GelButton accountResetBtn = null!;

    protected override string TitleId => "Label_options_account";
    protected override Symbol Symbol => Symbols.Gem;
    protected override float BodyHeight => 218;

    protected override void Build()
    {
        base.Build();
        paidGemText = AddGems(0, Words.PaidGems);
        freeGemText = AddGems(1, Words.FreeGems);
        totalGemText = AddGems(2, "Label_options_total");
        // The mean of both columns centres the button: it begins at (26 + 498) / 2 = 262, so its
        // middle is at 262 + 226 = 488, half the card's width.
        accountResetBtn = AddButton("ButtonReset", Role.Danger, "Label_options_reset", (LeftColumn + RightColumn) / 2, 120, ColumnWidth);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        accountResetBtn.OnClickExt(() => Dialogs.CreateDialog<DialogAccountReset>(), UiSound.Select);
        this.Follow(ShowGems);
    }

    void ShowGems()
    {
        var player = Player.BaseComp;
        paidGemText.Text = CommonFunc.Grouped(player.PaidGem);
        freeGemText.Text = CommonFunc.Grouped(player.FreeGem);
        totalGemText.Text = CommonFunc.Grouped(player.Gems);
    }

    Label AddGems(int column, string textId)
    {
        // The trays begin at 26, 340 and 654, which leaves gaps of 18. The last one ends at 950,
        // as far from the card's edge as the first.
        var tray = Body.Add(textId).FromTop(LeftColumn + column * 314, 26, 296, 72);
        tray.AddSketch(new Tray());
        tray.Add("Icon").At(40, 36, 62, 62).AddSketch(Symbols.Gem);
        tray.Add("Name").FromTop(76, 0, 84, 72).AddLabel(Styles.SoftSmall.Left(), Localize(textId));
        return tray.Add("Num").FromTop(166, 0, 116, 72).AddLabel(Styles.Body.Right());
    }
}
