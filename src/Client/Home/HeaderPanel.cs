/*
 * Wires the upper corners of the home screen and keeps their badges, boosts and portrait current.
 * Events lead to Refresh or UpdateProfileIcon, while UpdateBoostItemEffects can also be called
 * from HomeUI. The list it builds feeds both the icons and the dialog that a press on any of them
 * opens.
 */
using Game.Gacha;
using Game.Item;
using Game.Shop;
using Game.Social;

namespace Game.Home;

/// <summary>The upper corners of the home screen: the player with the running boosts, the shop and the summoning.</summary>
public sealed partial class HeaderPanel : SingletonBehaviour<HeaderPanel>
{
    List<BoostItemEffect> boostItemEffects = [];

    /// <summary>
    /// Looked up on each use; the panel must be below a SceneController by then.
    /// </summary>
    SceneController Scene => Node.FindAbove<SceneController>()!;

    protected override void Init()
    {
        btnProfile.OnClickExt(OpenProfile, UiSound.Select);
        btnShop.OnClickExt(() => ShopRequests.OpenShop(), UiSound.Select);
        btnGacha.OnClickExt(() => TransitionManager.Instance.ChangeScene(SceneType.GachaScene), UiSound.Select);
        foreach (var icon in boosterIcons) icon.OnClickExt(OpenBoosts);

        this.Follow(Refresh, GameEventData.ShopCommodityChanged);
        GameEvent.Listen(this, UpdateProfileIcon, GameEventData.PlayerIconChanged, GameEventData.PlayerSync);
        // The events only report later changes, so the first portrait needs this call.
        UpdateProfileIcon();
    }

    public void FadeOut()
    {
        Root.Interactable = false;
        Spread(FadeOutWidth);
    }

    /// <summary>
    /// Clicks stay off, as FadeOut left them, until the corners are back in place.
    /// </summary>
    public void FadeIn() => Spread(0).OnComplete(() => Root.Interactable = true);

    void OpenProfile() => Scene.MenuUIManager.CreateMenuUi<ProfileUI>(menu => menu.Setup(Player.Profile));

    void OpenBoosts() => Scene.GetDialogManager().CreateDialog<DialogBoostItemEffects>(dialog => dialog.Setup(boostItemEffects));

    void Refresh()
    {
        UpdateBoostItemEffects();
        btnShop.Badge = Badge.Mark(ShopUtility.GetNewCommodityNum(Player, LocalData, ShopType.Resource) > 0);
        btnGacha.Badge = Badge.Mark(GachaUtility.HasFreeGacha(Player));
    }

    void UpdateProfileIcon()
    {
        // If the table has no hero for the icon, the previous portrait stays.
        if (Player.Tables.Core.CharacterTable.Find((int)Player.BaseComp.Icon) is { } hero) face.Load(AssetAddress.CharacterIcon(hero), iconProfile.Show);
    }

    /// <summary>
    /// Shows the boosts, beginning with the one that ends first. The last slot shows only the number of those that have no slot of their own.
    /// </summary>
    internal void UpdateBoostItemEffects()
    {
        boostItemEffects = [.. Player.BoostItemEffectList.Where(boost => boost.EndTime > Player.CurrentServerTime).OrderBy(boost => boost.EndTime)];
        foreach (var (slot, icon) in boosterIcons.Index())
        {
            icon.Node.Active = slot < boostItemEffects.Count;
            if (!icon.Node.Active) continue;
            // With six boosts, slots 0 to 2 show the first three and slot 3 shows 6 - 3 = 3. With
            // exactly four, the last slot shows 1.
            if (slot < BoostSlots - 1) icon.Setup(boostItemEffects[slot]);
            else icon.Setup(boostItemEffects.Count - slot);
        }
    }
}
