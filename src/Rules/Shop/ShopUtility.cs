using Game.Master;
using Game.Players;
using Game.Utility;
using Msg;

namespace Game.Shop;

/// <summary>The shelves of the shop's resources.</summary>
public enum ShopResourceSubType { Boost = 1, Others, Buff, Resource }

/// <summary>
/// Helpers for the shop's screens: when goods are available again, what is new to the player, and whether spending gems must be confirmed.
/// </summary>
public static class ShopUtility
{
    /// <summary>The last story area whose rewards of the growth fund count as offers.</summary>
    public const int ClearArea = 3;
    /// <summary>The place of the packs that the shop itself offers.</summary>
    public const int PackageTab = 1;

    /// <summary>When the limit on purchases is reset; the current time if it never is.</summary>
    public static long GetResetTime(PlayerState player, TimeResetMode mode)
    {
        long now = player.CurrentServerTime;
        var at = player.SystemConst;
        return mode switch
        {
            TimeResetMode.EveryDay => DateTimeEx.GetNextDailyResetTime(now, at.ResetTime),
            TimeResetMode.EveryWeek => DateTimeEx.GetNextWeeklyResetTime(now, at.ResetDayOfWeek, at.ResetTime),
            TimeResetMode.EveryMonth => DateTimeEx.GetNextMonthlyResetTime(now, at.ResetMonth, at.ResetTime),
            _ => now,
        };
    }

    /// <summary>The time until a moment: in days and hours, on its last day as a clock shows it; empty when it has passed.</summary>
    public static string GetRemainTimeString(PlayerState player, long moment, Func<string, string> localize)
    {
        if (moment < player.CurrentServerTime) return "";
        var left = DateTimeEx.GetLeftTimeSpan(moment, player.CurrentServerTime);
        if (left > TimeSpan.FromDays(1)) return new Phrase(Words.DaysAndHours, left.Days, left.Hours).Say(localize);
        return $"{(int)left.TotalHours:00}:{left.Minutes:00}:{left.Seconds:00}";
    }

    /// <summary>Marks offers of a tab as seen.</summary>
    public static void UpdateCommodity(LocalPlayerData local, ShopType tab, IEnumerable<int> ids)
    {
        local.ShopCommodityList.TryAdd(tab, []);
        local.ShopCommodityList[tab].UnionWith(ids);
    }

    /// <summary>Whether the player has taken a reward of the growth fund. No request gives one.</summary>
    public static bool IsGrowthFundRewardTake(int id) => false;

    public static void UpdateGrowthFundCommodity(LocalPlayerData local, IEnumerable<int> ids) => local.GrowthFundList.UnionWith(ids);

    /// <summary>How many offers of a tab the player has not seen yet.</summary>
    public static int GetNewCommodityNum(PlayerState player, LocalPlayerData local, ShopType tab)
    {
        var shop = player.Tables.Shop;
        return tab switch
        {
            ShopType.Gem => CountNew(shop.GemsShopNew.Records.Values.Select(offer => offer.PackId)),
            ShopType.Resource => CountNew(shop.ResourcesShop.Records.Keys),
            ShopType.Package => CountNew(shop.GiftPackList.Records.Values.Where(pack => pack.Place == PackageTab).Select(pack => pack.PackId)),
            ShopType.GrowthFund => CountNew(shop.VipPass.Records.Keys) + GetNewGrowthFundCommodityNum(player, local),
            _ => 0,
        };

        int CountNew(IEnumerable<int> offers) => offers.Count(id => !IsSeen(local, tab, id));
    }

    public static int GetNewCommodityNum(PlayerState player, LocalPlayerData local, ShopResourceSubType shelf) =>
        player.Tables.Shop.ResourcesShop.Records.Values.Count(goods => goods.ChildTag == (int)shelf && !IsSeen(local, ShopType.Resource, goods.Id));

    public static int GetNewGrowthFundCommodityNum(PlayerState player, LocalPlayerData local) =>
        player.Tables.Shop.GrowthFund.Records.Values.Count(reward => reward.Area <= ClearArea && !local.GrowthFundList.Contains(reward.Id));

    static bool IsSeen(LocalPlayerData local, ShopType tab, int id) => local.ShopCommodityList.GetValueOrDefault(tab)?.Contains(id) == true;

    /// <summary>A player who turned the confirmation off is asked again the next day, by the local calendar.</summary>
    public static bool IsShowGemConfirmDialog(PlayerState player, LocalPlayerData local) => local.IsShowGemConfirmDialog
        || DateTimeEx.LongToDateTime(local.HideGemConfirmDialogTimestamp, false).Date != DateTimeEx.LongToDateTime(player.CurrentServerTime, false).Date;

    public static void SetShowGemConfirmDialog(PlayerState player, LocalPlayerData local, bool show)
    {
        local.IsShowGemConfirmDialog = show;
        if (!show) local.HideGemConfirmDialogTimestamp = player.CurrentServerTime;
    }
}
