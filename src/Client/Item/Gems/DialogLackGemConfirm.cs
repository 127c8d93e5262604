namespace Game.Item;

/// <summary>Says that the player has too few gems for a price, and offers to open the shop.</summary>
public sealed class DialogLackGemConfirm : DialogGemQuestion
{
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
