using Game.Shop;

namespace Game.Item;

/// <summary>Asks before gems are spent. Its switch turns the question off for the rest of the day, whichever button closes it.</summary>
public sealed class DialogUseGemRequest : DialogGemQuestion
{
    Switch showHideToggle = null!;
    Action? yesCallback;

    /// <param name="content">The text id of the question, with {0} for the price.</param>
    public void Set(int gemNum, string content, Action? yesCallback)
    {
        this.yesCallback = yesCallback;
        float top = AddGems(AddInfo(Localize(content, gemNum), Styles.Title, 84), gemNum, Grouped) + Look.Gap;
        showHideToggle = Root.Add("NotToday").At(174, top + Look.Touch / 2).Add<Switch>();
        showHideToggle.OnValueChangedExt(_ => { }, UiSound.Select);
        Root.Add("NotTodayText").FromTop(268, top, 550, Look.Touch).AddLabel(Styles.Body.Left(), Localize("Label_shop_not_today"));
        EndAt(top + Look.Touch);
    }

    protected override void OnOkBtnClicked()
    {
        yesCallback?.Invoke();
        OnCloseBtnClicked();
    }

    protected override void OnCloseBtnClicked()
    {
        PlayerManager.Instance.Remember(local => ShopUtility.SetShowGemConfirmDialog(Player, local, !showHideToggle.IsOn));
        CloseDialog();
    }
}
