/*
 * Wraps a SummonButton and fills it either with a draw and its price or with a worded choice. Both
 * Set methods begin with Reset, which clears what the previous use left behind, and then add only
 * the parts they need. A paid single draw can also run a countdown to the next free one, which
 * lasts until the next Reset.
 */
using Game.Item;
using Game.Utility;

namespace Game.Gacha;

/// <summary>A button for a draw, or for a choice after a draw. It can be set up repeatedly, each time with all its parts.</summary>
public sealed class GachaButton : Component
{
    SummonButton button = null!;
    AssetSlot<Sprite> coin = null!;
    Action? onGachaCallback;
    Routine? countdown;

    public Role Role { get => button.Role; set => button.Role = value; }

    protected override void Build()
    {
        coin = Node.Add<AssetSlot<Sprite>>();
        button = Node.Add<SummonButton>();
        // The handler is added once and reads the field at each click, so a later Set replaces the
        // action instead of adding a second one.
        button.OnClickExt(() => onGachaCallback?.Invoke());
    }

    /// <summary>Shows a way to draw. During a series of redraws, the number of remaining redraws replaces the price.</summary>
    public void Set(GachaData gachaData, GachaDraw draw, bool showFreeGachaCountdown, Action onGacha)
    {
        var banner = gachaData.MasterDataRecord;
        bool isTen = draw.PlayType == GachaPlayType.TenGacha, isFree = draw.CostType == GachaCostType.Free;
        Reset(onGacha, isWorded: false, isTen ? "×10" : "×1");
        if (isFree)
        {
            button.Price = Localize(Words.FreeSummon);
            return;
        }
        if (isTen && banner.BottonText != "") button.Guarantee = Localize(banner.BottonText);
        // A play count above 0 means that a series has begun, so no price or coin is shown.
        if (gachaData.GetPlayCount(Player) > 0) button.Price = GetRedrawsLeft(gachaData);
        else ShowPrice(draw.Price);
        // Free draws have returned above, so the countdown appears only on a single draw that
        // costs something.
        if (showFreeGachaCountdown && banner.FreeGacha == 1 && !isTen && !gachaData.IsRedraw) countdown = StartRoutine(UpdateFreeTime());
    }

    public void Set(string btnText, string extraText, Action onGacha)
    {
        Reset(onGacha, isWorded: true, btnText);
        button.Price = extraText;
    }

    /// <summary>
    /// With a RedrawNum of 10 and 3 plays counted, 7 are left.
    /// </summary>
    public static string GetRedrawsLeft(GachaData gachaData) =>
        Localize(Words.RedrawsLeft, gachaData.MasterDataRecord.RedrawNum - gachaData.GetPlayCount(Player));

    public void IgnoreHastyClicks() => button.IgnoreHastyClicks();

    /// <summary>Opens the gem tab of the shop, for a link on the button itself.</summary>
    public void OnToShopBtnClicked() => ShopRequests.OpenShop(ShopType.Gem);

    void Reset(Action onGacha, bool isWorded, string caption)
    {
        onGachaCallback = onGacha;
        // The old countdown must stop here, or it would keep writing its time into Wait after the
        // button has been given another use.
        countdown?.Stop();
        coin.Clear();
        button.IsWorded = isWorded;
        button.Times = caption;
        button.IsShort = false;
        button.Coin = null;
        button.Guarantee = button.Wait = "";
    }

    void ShowPrice(ObjData price)
    {
        // Owning exactly the price is enough: with a price of 10, only 9 or fewer turn the number
        // red.
        button.IsShort = Player.GetNum(price.Type, price.Id) < price.Num;
        button.Price = button.IsShort ? $"<color=#FF0000>{price.Num}</color>" : $"{price.Num}";
        coin.LoadCurrency(price, symbol => button.Coin = symbol);
    }

    IEnumerator<Wait> UpdateFreeTime()
    {
        while (true)
        {
            // The time left is computed anew from the server's clock each second, so delays don't
            // add up and the next reset follows by itself.
            long now = Player.CurrentServerTime;
            var left = DateTimeEx.GetLeftTimeSpan(DateTimeEx.GetNextEightHourlyResetTime(now, Player.SystemConst.ResetTime), now);
            button.Wait = Localize(Words.NextFreeSummon, left.Hours, left.Minutes, left.Seconds);
            yield return Wait.RealSeconds(1);
        }
    }
}
