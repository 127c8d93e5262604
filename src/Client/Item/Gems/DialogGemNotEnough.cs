namespace Game.Item;

/// <summary>Says briefly how many gems are missing. It stays open below the shop.</summary>
public sealed class DialogGemNotEnough : DialogGemQuestion
{
    /// <summary>The shop sells no gems, so the way there helps few players.</summary>
    protected override bool PrefersCancel => true;

    public void Set(int gemNum)
    {
        OkBtn.Text = Localize(Words.ToTheShop);
        Root.Add("Gem").At(Middle, 104, 135, 135).AddSketch(Symbols.Gem);
        EndAt(AddInfo(Localize("Label_gems_short", gemNum), Styles.Title, 176) - Look.Space);
    }

    protected override void OnOkBtnClicked() => ShopRequests.OpenShop(ShopType.Gem);
}
