using Game.Shop;

namespace Game.Item;

/// <summary>Checks and confirms every payment with gems.</summary>
public static class GemConfirm
{
    /// <summary>
    /// Asks before gems are spent, unless the player has turned the question off. If the player has too few gems, it says so instead.
    /// </summary>
    /// <param name="content">The text id of the question, with {0} for the price.</param>
    public static void CreateUseGemConfirm(this DialogManager manager, string content, int gemNum, Action yesCallback)
    {
        if (Player.BaseComp.Gems < gemNum) manager.CreateDialog<DialogLackGemConfirm>(dialog => dialog.Set(gemNum));
        else if (!ShopUtility.IsShowGemConfirmDialog(Player, LocalData)) yesCallback();
        else manager.CreateDialog<DialogUseGemRequest>(dialog => dialog.Set(gemNum, content, yesCallback));
    }
}
