/*
 * Builds the panel that offers to revive the team, and fills it in. Build creates the labels and
 * buttons once and keeps those that vary in fields, so it has to run before Init attaches the
 * clicks and before Refresh calls Show. Show only rewrites texts and colours, so it can be
 * repeated whenever the player's data changes.
 */
namespace Game.Battle.Dialogs;

partial class DialogCoreContinue
{
    /// <summary>The panel covers the board, and leaves the enemies with their hit points free.</summary>
    const float Top = 870, Height = 700, TextWidth = DialogPanel.Width - 2 * DialogPanel.Inset;

    Label message = null!, textNeedGems = null!, textHasGems = null!;
    GelButton btnYes = null!, btnNo = null!;

    protected override void Build()
    {
        base.Build();
        var panel = AddPanel(Height);
        Root.FromTop((Canvas.Width - DialogPanel.Width) / 2, Top, DialogPanel.Width, Height);
        panel.Title = Localize("Label_battle_stand_up");
        message = Root.Add("Message").FromTop(DialogPanel.Inset, 84, TextWidth, 130).AddLabel(Styles.Large);
        message.Wraps = true;

        var price = Root.Add("Price").At(DialogPanel.Width / 2, 300, 360, 120);
        price.AddSketch(new Tray(60));
        price.Add("Gem").At(96, 58, 125, 125).AddSketch(Symbols.Gem);
        textNeedGems = price.Add("Need").FromTop(156, 0, 160, 120).Add<Label>();
        textHasGems = Root.Add("Owned").FromTop(DialogPanel.Inset, 386, TextWidth, 60).AddLabel(Styles.SoftBody);

        btnNo = panel.AddButton("ButtonNo", Role.Secondary, Localize("Label_battle_give_up"));
        // The button gets no text here, because its label depends on whether the gems suffice;
        // Show sets it.
        btnYes = panel.AddButton("ButtonYes", Role.Primary);
    }

    /// <summary>
    /// The caller decides whether the gems suffice, using the same check as the click handler, so
    /// the label and the action agree. Nothing here compares the price with the gems.
    /// </summary>
    void Show(int price, PlayerData player, bool gemsEnough)
    {
        message.Text = Localize(Words.ReviveQuestion, price);
        textNeedGems.Text = $"{price}";
        textNeedGems.Style = Styles.Huge with { Color = gemsEnough ? Look.Dark : Look.Bad };
        textHasGems.Text = $"( {Localize(Words.PaidGems)}：{player.PaidGem}  {Localize(Words.FreeGems)}：{player.FreeGem} )";
        btnYes.Text = Localize(gemsEnough ? Words.Revive : Words.ToTheShop);
        btnYes.Role = gemsEnough ? Role.Primary : Role.Secondary; // the shop sells no gems
    }
}
