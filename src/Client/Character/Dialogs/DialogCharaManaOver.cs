using Game.Item;

namespace Game.Character;

/// <summary>Warns that mana items would bring more mana than the player can hold, and offers to spend some on heroes first.</summary>
public sealed partial class DialogCharaManaOver : DialogBehaviour
{
    protected override void Init() => closeBtn.OnClickExt(CloseDialog, UiSound.Cancel);

    /// <param name="overValue">How much mana would be lost.</param>
    /// <param name="usedItemCallback">Runs when the player has used the items anyway.</param>
    public void Set(int itemId, int useItemNum, int overValue, MenuUIManager? menuMgr, Action? usedItemCallback)
    {
        ShowLoss(overValue);
        toCharaMenuBtn.OnClickExt(() => GoToHeroes(menuMgr, Manager), UiSound.Select);
        useBtn.OnClickExt(() => OnUseBtnClicked(new() { ItemId = itemId, ItemNum = useItemNum }, usedItemCallback));
    }

    internal static void GoToHeroes(MenuUIManager? menuMgr, DialogManager dialogs)
    {
        if (menuMgr.Alive is not { } menus) return;
        dialogs.CloseAllDialog(); // first, as the list of heroes may open a help page
        menus.CreateMenuUi<CharaListTopMenu>();
    }

    void OnUseBtnClicked(UseGeneralItemCmd cmd, Action? onUsed)
    {
        bool owns = Player.ItemComp.GetItemNum(ObjType.GeneralItem, cmd.ItemId) >= cmd.ItemNum;
        SoundEffects.Play(owns ? UiSound.Select : UiSound.Error);
        if (!owns || !cmd.Passes(Manager)) return;
        cmd.Request(Manager, _ =>
        {
            ItemTexts.ShowUsed();
            onUsed?.Invoke();
            CloseDialog();
        });
    }
}
