using Game.Master.Gacha;
using Game.Players;
using Msg;

namespace Game.Gacha;

/// <summary>A banner as players see it: one of the tables, which an operator may offer for a while.</summary>
public sealed record GachaData(GachaConfigRecord MasterDataRecord, OpGachaData? OpGachaData = null)
{
    /// <summary>Together with the record's master id it names the banner in requests and in the player's counters.</summary>
    public int Id => OpGachaData?.Id ?? 0;
    public bool IsRedraw => MasterDataRecord.RedrawNum > 0;

    public GachaRecord? GetGachaRecord(PlayerState player) => player.Gacha.GetGachaRecord(Id, MasterDataRecord.MasterId);
}

/// <summary>One way to draw on a banner, and its price.</summary>
public readonly record struct GachaDraw(GachaPlayType PlayType, GachaCostType CostType, ObjData Price);

/// <summary>Which banners there are, and how one can draw on them.</summary>
public static class GachaUtility
{
    /// <summary>Operators' banners come first.</summary>
    public static IReadOnlyList<GachaData> GetBanners(PlayerState player)
    {
        var tables = player.Tables.Gacha.GachaConfig;
        var regular = tables.Records.Values.Where(banner => banner.RegularGacha == 1 && banner.IsTutorial != player.Base.IsTutorialFinished)
            .OrderByDescending(banner => banner.Order).Select(banner => new GachaData(banner));
        if (!player.Base.IsTutorialFinished) return [.. regular];
        var operated = player.OpData.OpGachaList.Where(player.OpData.IsActived).OrderByDescending(gacha => gacha.OrderNum)
            .SelectMany(gacha => tables.Find(gacha.MasterId) is { } banner ? [new GachaData(banner, gacha)] : Array.Empty<GachaData>());
        return [.. operated, .. regular];
    }

    public static bool IsFree(PlayerState player, GachaData banner) =>
        banner.MasterDataRecord.FreeGacha == 1 && player.Gacha.IsCanPlayFreeGacha(banner.Id, banner.MasterDataRecord.MasterId);

    /// <summary>What a player can do on a banner now: nothing but the free draw while he has one, else one draw and ten.</summary>
    public static IReadOnlyList<GachaDraw> GetDraws(PlayerState player, GachaData banner)
    {
        if (!player.Base.IsTutorialFinished) return [new(GachaPlayType.TenGacha, GachaCostType.Free, new())];
        if (IsFree(player, banner)) return [new(GachaPlayType.OneGacha, GachaCostType.Free, new())];
        return [.. GetDraw(player, banner, GachaPlayType.OneGacha), .. GetDraw(player, banner, GachaPlayType.TenGacha)];
    }

    /// <summary>Tickets go before gems. Who has too few of them pays in gems, if the banner takes any.</summary>
    static IEnumerable<GachaDraw> GetDraw(PlayerState player, GachaData banner, GachaPlayType playType)
    {
        var tickets = GetPrice(banner.MasterDataRecord, playType, GachaCostType.GeneralItem);
        var gems = GetPrice(banner.MasterDataRecord, playType, GachaCostType.Gem);
        bool hasTickets = tickets.Id > 0 && player.Item.GetItemNum(tickets.Type, tickets.Id) >= tickets.Num;
        if (hasTickets || tickets.Id > 0 && gems.Num == 0 && !banner.IsRedraw) yield return new(playType, GachaCostType.GeneralItem, tickets);
        else if (gems.Num > 0) yield return new(playType, GachaCostType.Gem, gems);
    }

    static ObjData GetPrice(GachaConfigRecord banner, GachaPlayType playType, GachaCostType costType) =>
        new RequestGachaCmd { PlayType = playType, CostType = costType }.GetPrice(banner);

    /// <summary>How far the player is from the draw that is sure to be good, from 0 to 1; null where nothing is promised.</summary>
    public static float? GetTenjou(PlayerState player, GachaData banner) => banner.MasterDataRecord.TenjouEnabled != 1 ? null
        : Math.Clamp((float)(banner.GetGachaRecord(player)?.CurrentTenjouNums ?? 0) / Math.Max(1, player.SystemConst.GachaTenjou), 0, 1);
}
