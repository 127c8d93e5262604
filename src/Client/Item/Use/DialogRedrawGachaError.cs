namespace Game.Item;

/// <summary>Says that the result of another banner still waits for the player's decision.</summary>
public sealed class DialogRedrawGachaError : MessageDialog
{
    protected override void Init()
    {
        Root.Get<DialogPanel>()!.HasClose = true;
        Show("", Localize("Label_summon_pending"), OkButton);
        OkButton.OnClickExt(CloseDialog, UiSound.Select);
    }
}
