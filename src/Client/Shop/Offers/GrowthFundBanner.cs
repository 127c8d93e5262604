using Game.Utility;

namespace Game.Shop;

/// <summary>The banner at the top of the growth tab. Its price button buys nothing, because nothing in the game can be bought with money.</summary>
public sealed partial class GrowthFundBanner : ListCell
{
    const long OfferTime = 2 * DateTimeEx.OneDayMilliseconds;

    Action? onMoreBtnCallback;
    Action<string>? onBuyBtnCallback;
    long endTime;

    protected override void OnCreated()
    {
        endTime = Player.CurrentServerTime + OfferTime;
        moreBtn.OnClickExt(() => onMoreBtnCallback?.Invoke(), UiSound.Select);
        buyBtn.OnBuy(() => onBuyBtnCallback?.Invoke(ShopUI.NoProduct));
        buyBtn.Set(ShopPayType.Currency, "￥4500", canBuy: true);
        infoBtn.OnClickExt(() => TipPopup.Instance.Set(infoBtn.Node, Localize(Words.FundIsOpenFor, Player.SystemConst.GrowthTime)), UiSound.Select);
    }

    /// <param name="moreAction">Shows the rewards. If it is null, the banner shows the price instead.</param>
    /// <param name="buyAction">Receives the product id of the fund.</param>
    public GrowthFundBanner Set(Action? moreAction, Action<string> buyAction)
    {
        onMoreBtnCallback = moreAction;
        onBuyBtnCallback = buyAction;
        moreBtn.Node.Active = moreAction is not null;
        buyBtn.Node.Active = moreAction is null;
        moreBtn.Badge = Badge.Count(ShopUtility.GetNewGrowthFundCommodityNum(Player, LocalData), max: 99);
        this.EverySecond(() => remainTimeText.Text = ShopOfferView.GetRemainTime(endTime));
        return this;
    }
}
