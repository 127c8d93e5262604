/*
 * Shows a pass with three buttons in the same place, of which ShowButton leaves one visible. Set
 * fills the cell and selects the price, and ShowRunning can then replace it with collecting or
 * renewing. Buying and renewing both open the same confirmation dialog, whose success callback
 * plays the sound of the bought item.
 */
using Game.Item;
using Game.Master.Shop;

namespace Game.Shop;

/// <summary>A pass that would give something every day.</summary>
public sealed class ShopMonthlyPassView : ShopOfferView
{
    OfferIcon itemIcon = null!;
    GelButton receiveBtn = null!, renewBtn = null!;
    VipPassRecord record = null!;

    protected override string Info => OfferContents.GetPassInfo(record, record.ObjInfo2);

    protected override void Build()
    {
        base.Build();
        itemIcon = Icon.Add<OfferIcon>();
        receiveBtn = AddInPlaceOfPrice("ButtonReceive", Role.Primary, Localize("Label_collect"));
        renewBtn = AddInPlaceOfPrice("ButtonRenew", Role.Secondary, Localize("Label_shop_renew"));
    }

    /// <summary>
    /// Copies the size and position of the price button, so base.Build must have created that
    /// button before this is called.
    /// </summary>
    GelButton AddInPlaceOfPrice(string name, Role role, string text)
    {
        var place = BuyBtn.Node;
        var button = Node.Add(name).At(0, 0, place.Size.X, place.Size.Y).AddButton(role, text);
        button.Node.Position = place.Position;
        return button;
    }

    /// <summary>
    /// Compares nodes by identity, so the argument must be one of these three. Another node would
    /// hide them all.
    /// </summary>
    void ShowButton(Node shown)
    {
        foreach (var button in (Node[])[BuyBtn.Node, receiveBtn.Node, renewBtn.Node]) button.Active = button == shown;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        receiveBtn.OnClickExt(() => { }, UiSound.Select); // there is no request yet for what a pass gives
        renewBtn.OnClickExt(OnBuyBtnClicked, UiSound.Select);
    }

    public ShopMonthlyPassView Set(VipPassRecord record, ShopUI shopUi)
    {
        // Stored first because Info, RefreshCellView and the click handlers read it.
        this.record = record;
        itemIcon.Show(record);
        Show(shopUi, record.Id, Localize(record.ObjName));
        ShowNote(Localize(Words.ForDays, record.Day));
        SetSpecialEventUI(isPopular: record.Pop == 1);
        // A reused cell may still show another button from ShowRunning, so the price is selected
        // again.
        ShowButton(BuyBtn.Node);
        return this;
    }

    /// <summary>Shows an active pass with the remaining time. Nothing in the game starts one yet.</summary>
    /// <param name="canReceive">Whether to offer today's reward instead of an extension.</param>
    public void ShowRunning(long endTime, bool canReceive)
    {
        // Set must have run before, because the note below takes its days from the record.
        ShowRemainTime(() => endTime);
        ShowNote(Localize(Words.ForDays, record.Day));
        ShowButton(canReceive ? receiveBtn.Node : renewBtn.Node);
    }

    /// <summary>
    /// Setting the price again also compares it with the player's current gems, which decides
    /// whether the button is enabled.
    /// </summary>
    public override void RefreshCellView() => BuyBtn.Set(record.Price);

    protected override void OnBuyBtnClicked() => ShopUi.ShowMonthlyPassConfirmDialog(record, OnBought);

    void OnBought() => ItemTexts.PlaySE((ObjType)record.BuyType, record.BuyId);
}
