/*
 * Builds the controls of the mana warning once and leaves the clicks to Init and Set. The amount
 * is not known at that point, so Set calls ShowLoss, which writes the number and then places the
 * mana symbol next to it.
 */
namespace Game.Character;

partial class DialogCharaManaOver
{
    const float Height = 640, Middle = DialogPanel.Width / 2, ValueTop = 196, Inner = DialogPanel.Width - 140;

    Label manaOverValueText = null!;
    Node symbol = null!;
    GelButton toCharaMenuBtn = null!, closeBtn = null!, useBtn = null!;

    protected override void Build()
    {
        base.Build();
        var panel = AddPanel(Height);
        panel.Title = Localize("Label_mana_full");
        panel.HasClose = true;
        Root.Add("Text").At(Middle, 112, Inner, 60).AddLabel(Styles.Large, Localize("Label_mana_lost"));
        manaOverValueText = Root.Add("Loss").At(Middle + 44, ValueTop, 500, 90).AddLabel(Styles.Huge with { Color = Look.Warning });
        symbol = Root.Add("Mana");
        symbol.AddSketch(Symbols.Mana);
        toCharaMenuBtn = Root.Add("ButtonHeroes").At(Middle, 346, Inner, GelButton.Large).AddButton(Role.Primary, Localize("Label_mana_spend"));
        closeBtn = panel.AddButton("ButtonCancel", Role.Secondary, Localize("Label_cancel"));
        useBtn = panel.AddButton("ButtonUse", Role.Danger, Localize("Label_mana_anyway"));
    }

    void ShowLoss(int mana)
    {
        manaOverValueText.Text = $"{mana}";
        // The symbol follows the width of the number, so the text must be set first. For a number
        // 200 wide, its left edge is at Middle - 56 and the symbol's right edge at Middle - 62.
        symbol.At(Middle - manaOverValueText.PreferredSize.X / 2 - 8, ValueTop, 92, 92);
    }
}
