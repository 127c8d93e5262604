namespace Game.Character;

/// <summary>Warns that a mana boost would be wasted, and offers to spend some mana on heroes first.</summary>
public sealed class DialogCharaManaOverS : MessageDialog
{
    MenuUIManager? menuMgr;

    protected override void Init()
    {
        SetLabels(yesText: "Label_heroes", noText: "Label_close");
        Show("", Localize("Label_mana_nearly_full"), NoButton, YesButton);
        NoButton.OnClickExt(CloseDialog, UiSound.Cancel);
        YesButton.OnClickExt(() => DialogCharaManaOver.GoToHeroes(menuMgr, Manager), UiSound.Select);
    }

    public void Set(MenuUIManager? menuMgr) => this.menuMgr = menuMgr;
}
