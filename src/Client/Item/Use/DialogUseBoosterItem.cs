/*
 * Shows every second how much of the boosted resource is ready to collect, and decides on a click
 * what happens. The click either is refused, sends the request at once, or hands over to
 * DialogUseBoosterConfirm if a boost is already in use.
 */
using Game.Character;

namespace Game.Item;

/// <summary>Starts a boost, after collecting what the buildings concerned have ready.</summary>
public sealed partial class DialogUseBoosterItem : DialogUseItem
{
    BoostItemEffectType EffectType => (BoostItemEffectType)(Record?.EffectType ?? 0);

    public override void Set(ObjType objType, int itemId, int num)
    {
        base.Set(objType, itemId, num);
        this.EverySecond(Refresh);
    }

    void Refresh()
    {
        // The cast relies on both enums giving the same number to a resource and its boost.
        var resource = (ResourceType)EffectType;
        var city = Player.CityComp;
        int collectNum = city.BuildingList.Select(city.GetResourceCollectionInfo).Where(ready => ready.Type == resource).Sum(ready => ready.CollectableNum);
        collectable.Show(Localize("Label_boost_ready"), ResourceSymbols.Of(resource), CommonFunc.Grouped(collectNum));
    }

    protected override bool OnUseBtnClicked()
    {
        if (GetItemNum() < 1) return false;
        if (EffectType == BoostItemEffectType.ManaBoost && Player.CityComp.CheckIsManaFullAfterCollection())
        {
            Manager.CreateDialog<DialogCharaManaOverS>(dialog => dialog.Set(SceneController.Top.MenuUIManager));
            return false;
        }
        if (!ItemUtility.IsBoosterItemUsed(Player, ItemId)) new BoosterItemCellData { MasterId = ItemId, OnUsed = OnUsed }.RequestItem(Manager, 1);
        else
        {
            // The new dialog gets the bare callback instead of OnUsed, because this one closes
            // itself right away.
            Manager.CreateDialog<DialogUseBoosterConfirm>(dialog => dialog.Set(ItemId, UsedItemCallback));
            CloseDialog();
        }
        return true;
    }
}
