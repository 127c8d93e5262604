using Game.Shop;

namespace Game.Item;

/// <summary>The gate before every payment with gems.</summary>
public static class GemConfirm
{
    /// <summary>Says so if the player has too few gems. Otherwise asks him, unless he does not want to be asked.</summary>
    /// <param name="content">The text id of the question, with {0} for the price.</param>
    public static void CreateUseGemConfirm(this DialogManager manager, string content, int gemNum, Action yesCallback)
    {
        if (Player.BaseComp.Gems < gemNum) manager.CreateDialog<DialogLackGemConfirm>(dialog => dialog.Set(gemNum));
        else if (!ShopUtility.IsShowGemConfirmDialog(Player, LocalData)) yesCallback();
        else manager.CreateDialog<DialogUseGemRequest>(dialog => dialog.Set(gemNum, content, yesCallback));
    }
}
