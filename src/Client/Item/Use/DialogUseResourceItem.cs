/*
 * Redraws the preview whenever the slider changes and, on a click, sends the chosen number through
 * a ResourceItemCellData. If mana would be lost above the limit, DialogCharaManaOver takes over
 * and receives OnUsed, so the click itself does not close this dialog.
 */
using Game.Character;

namespace Game.Item;

/// <summary>Opens packs of rice, iron or mana. The player chooses how many.</summary>
public sealed partial class DialogUseResourceItem : DialogUseItem
{
    int Num => (int)slider.Value;
    ResourceType Resource => (ResourceType)(Record?.EffectType ?? 0);
    /// <summary>
    /// The product is formed as a long and then capped, so that many large packs cannot overflow
    /// into a negative gain.
    /// </summary>
    int Gain => (int)Math.Min((long)Num * (Record?.EffectParam1 ?? 0), int.MaxValue);
    long ManaAfter => (long)Player.BaseComp.Mana + Gain;
    bool IsUsable => Resource is ResourceType.Rice or ResourceType.Iron or ResourceType.Mana && GetItemNum() >= Num;

    protected override void Init()
    {
        base.Init();
        slider.OnSliderValueChangedCallback = _ => RefreshPreview();
    }

    public override void Set(ObjType objType, int itemId, int num)
    {
        base.Set(objType, itemId, num);
        slider.Set(1, GetItemNum(), 1, alwaysShowValueText: true);
    }

    void RefreshPreview()
    {
        ShowUsable(IsUsable);
        if (Resource == ResourceType.Mana) ShowMana(ManaAfter, Player.BaseComp.ManaMaxNum);
        else if (Record is not null) ShowGain(ResourceSymbols.Of(Resource) ?? Symbols.Experience, Gain);
    }

    protected override bool OnUseBtnClicked()
    {
        if (!IsUsable) return false;
        // With a limit of 1000 and a gain of 300, a player with 900 mana loses 200. One with 1100
        // would be 400 over, but loses just the 300 gained.
        long lost = Math.Min(ManaAfter - Player.BaseComp.ManaMaxNum, Gain); // what the player already has above the limit stays
        if (Resource == ResourceType.Mana && lost > 0)
        {
            Manager.CreateDialog<DialogCharaManaOver>(dialog => dialog.Set(ItemId, Num, (int)lost, SceneController.Top.MenuUIManager, OnUsed));
            return false;
        }
        new ResourceItemCellData { MasterId = ItemId, OnRequest = _ => OnUsed() }.RequestItem(Manager, Num);
        return true;
    }
}
