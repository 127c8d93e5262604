namespace Game.Item;

/// <summary>Says that the player has yet to decide about the result of another banner.</summary>
public sealed class DialogRedrawGachaError : MessageDialog
{
    protected override void Init()
    {
        Root.Get<DialogPanel>()!.HasClose = true;
        Show("", Localize("Label_summon_pending"), OkButton);
        OkButton.OnClickExt(CloseDialog, UiSound.Select);
    }
}
