/*
 * Wires the side menu and holds its only state, IsOpen. The button, the entries, a press outside
 * and the footer's FadeOut all end in Fold, which changes the state, then starts the animation and
 * updates the badges.
 */
using Game.Inventory;
using Game.Item;
using Game.Option;
using Game.Social;

namespace Game.Home;

/// <summary>The footer's side menu, with the button that opens it. A press anywhere else closes it.</summary>
public sealed partial class MenuPanel : SingletonBehaviour<MenuPanel>
{
    public bool IsOpen { get; private set; }

    MenuUIManager Menus => Node.FindAbove<SceneController>()!.MenuUIManager;

    protected override void Init()
    {
        // No sound is given here, as Toggle plays one only for opening.
        toggleMenu.OnClickExt(Toggle, waitTime: 0);
        btnLibrary.OnClickExt(() => { }, UiSound.Select);
        btnEvent.OnClickExt(() => { }, UiSound.Select);
        Wire(btnInfo, () => Menus.DialogMgr.CreateInfoWebView());
        Wire(btnMail, () => Menus.CreateMenuUi<MailBoxMenu>());
        Wire(btnInventory, OnInventory);
        Wire(btnShop, () => ShopRequests.OpenShop());
        Wire(btnOption, () => Menus.CreateMenuUi<OptionMenu>());

        var pushOutside = card.Add<PushOutside>();
        // The button counts as inside. Otherwise a press on it could close the menu as a press
        // outside, and Toggle would open it again.
        pushOutside.Addition.Add(toggleMenu.Node);
        pushOutside.OnPushOutside += FadeOut;
        this.Follow(SetMenuBadge, GameEventData.NewMailComing, GameEventData.MailTook, GameEventData.MailStatusChanged);
    }

    public void OnInventory() => Menus.CreateMenuUi<InventoryMenu>();

    public void FadeIn() => Fold(open: true);
    public void FadeOut() => Fold(open: false);

    void Wire(Button entry, Action open) => entry.OnClickExt(() =>
    {
        FadeOut();
        open();
    }, UiSound.Select);

    void Toggle()
    {
        if (!IsOpen) SoundEffects.Play(UiSound.Select);
        Fold(!IsOpen);
    }

    void Fold(bool open)
    {
        if (open == IsOpen) return;
        // Set first, because both calls below read it.
        IsOpen = open;
        ShowFolding();
        SetMenuBadge();
    }

    void SetMenuBadge()
    {
        mailBadge.Text = Badge.Mark(MailBoxUtility.IsShowMailBadge());
        // The button carries the mail mark only while the menu is closed; once open, the mail
        // entry shows it.
        toggleMenu.Badge = IsOpen ? "" : mailBadge.Text;
        // Only the things that the player can use from the bag: packs, speed-ups, boosts and tickets.
        if (IsOpen) inventoryBadge.Text = Badge.Count(InventoryPage.GeneralPage(Player.Tables.Core).GetBadgeNums(Player, LocalData).Sum(), max: 99);
    }
}
