/*
 * Shows both boosts in Set, and prepares there the BoosterItemCellData through which the use
 * button sends its request. A click without an owned item plays the error sound and leaves the
 * dialog open.
 */
namespace Game.Item;

/// <summary>Asks before a boost replaces a running one, because their times do not add up.</summary>
public sealed partial class DialogUseBoosterConfirm : DialogBehaviour
{
    BoosterItemCellData booster = null!;

    protected override void Init()
    {
        closeBtn2.OnClickExt(CloseDialog, UiSound.Cancel);
        useBtn.OnClickExt(OnUseBtnClicked);
    }

    public void Set(int itemId, Action? usedCallback)
    {
        // Combined delegates run in order, so the caller's callback runs before the dialog closes.
        // A null callback leaves just CloseDialog.
        booster = new() { MasterId = itemId, OnUsed = usedCallback + CloseDialog };
        var item = Player.Tables.Core.General[itemId];
        beforeItem.Show(ItemUtility.GetUsedBoosterItem(Player, (BoostItemEffectType)item.EffectType));
        afterItem.Show(itemId);
        afterItem.ShowTime(Words.BoostTimeAfter, TimeSpan.FromHours(item.EffectParam1));
        this.EverySecond(() => beforeItem.ShowTime(Words.BoostTimeLeft, ItemUtility.GetBoosterRemainTime(Player, itemId)));
    }

    void OnUseBtnClicked()
    {
        SoundEffects.Play(booster.OwnedNum > 0 ? UiSound.Select : UiSound.Error);
        if (booster.OwnedNum > 0) booster.RequestItem(Manager, 1);
    }
}
