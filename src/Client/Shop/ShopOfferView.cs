using Game.Item;

namespace Game.Shop;

/// <summary>The card of an offer: name, picture, a note such as the stock, the time until the next delivery, a flag and the price.</summary>
public abstract partial class ShopOfferView : ListCell
{
    protected ShopUI ShopUi { get; private set; } = null!;

    /// <summary>The text that opens from the info button.</summary>
    protected abstract string Info { get; }

    protected override void OnCreated()
    {
        BuyBtn.OnBuy(OnBuyBtnClicked);
        InfoBtn.OnClickExt(() => TipPopup.Instance.Set(InfoBtn.Node, Info), UiSound.Select);
    }

    protected abstract void OnBuyBtnClicked();

    /// <summary>Sets the offer. <see cref="ListCell.RefreshCellView"/> then shows everything that depends on the player's state.</summary>
    protected void Show(ShopUI shopUi, int id, string name, int resetMode = 0)
    {
        ShopUi = shopUi;
        Node.Name = $"Offer{id}";
        nameText.Text = name;
        var mode = (TimeResetMode)resetMode;
        bool hasReset = mode is TimeResetMode.EveryDay or TimeResetMode.EveryWeek or TimeResetMode.EveryMonth;
        if (hasReset) ShowRemainTime(() => ShopUtility.GetResetTime(Player, mode));
        else ShowCountdownBox(false);
        RefreshCellView();
    }

    /// <summary>Shows a countdown. When it reaches its end, the function can return a later time.</summary>
    protected void ShowRemainTime(Func<long> getMoment)
    {
        ShowCountdownBox(true);
        this.EverySecond(() => resetTimeText.Text = GetRemainTime(getMoment()));
    }

    internal static string GetRemainTime(long moment) => ShopUtility.GetRemainTimeString(Player, moment, id => Localize(id));

    /// <summary>Shows the stock of an offer, if it has a limit.</summary>
    protected void ShowStock(int limit, int left) => ShowNote(limit > 0 ? ItemTexts.Stock(left) : "");

    protected void SetSpecialEventUI(bool isSoldOut = false, bool isPopular = false, bool isFirstPurchase = false) => ShowFlag(
        isSoldOut ? Localize(Words.SoldOut) : isFirstPurchase ? Localize(Words.FirstPurchase) : isPopular ? Localize(Words.Popular) : "",
        isSoldOut);
}
