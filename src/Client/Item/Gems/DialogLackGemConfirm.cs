namespace Game.Item;

/// <summary>Says that the player has too few gems for a price, and offers to open the shop.</summary>
public sealed class DialogLackGemConfirm : DialogGemQuestion
{
    /// <summary>The shop sells no gems, so the way there helps few players.</summary>
    protected override bool PrefersCancel => true;

    public void Set(int gemNum)
    {
        string gems = Localize(Words.Gems);
        Panel.Title = Localize("Common_lack_gem_title", gems);
        OkBtn.Text = Localize(Words.ToTheShop);
        EndAt(AddGems(AddInfo(Localize("Common_lack_gem_text", gems), Styles.Large, 96), gemNum, num => $"{num}"));
    }

    protected override void OnOkBtnClicked()
    {
        ShopRequests.OpenShop(ShopType.Gem);
        CloseDialog();
    }
}
