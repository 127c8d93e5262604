using Game.Character;
using Game.Master.Core;
using Game.Master.Gacha;
using Game.Players;
using Msg;

namespace Game.Gacha;

/// <summary>A banner as players see it: a record of the tables and, if an operator offers it for a limited time, that offer.</summary>
public sealed record GachaData(GachaConfigRecord MasterDataRecord, OpGachaData? OpGachaData = null)
{
    /// <summary>Together with the record's master id it identifies the banner in requests and in the player's counters.</summary>
    public int Id => OpGachaData?.Id ?? 0;
    public bool IsRedraw => MasterDataRecord.RedrawNum > 0;

    public GachaRecord? GetGachaRecord(PlayerState player) => player.GachaComp.GetGachaRecord(Id, MasterDataRecord.MasterId);

    /// <summary>The number of draws in the open series of redraws; 0 if none is open or the banner has no redraws.</summary>
    public int GetPlayCount(PlayerState player) => IsRedraw ? GetGachaRecord(player)?.CurrentPlayCount ?? 0 : 0;
}

/// <summary>One way to draw on a banner, and its price.</summary>
public readonly record struct GachaDraw(GachaPlayType PlayType, GachaCostType CostType, ObjData Price);

/// <summary>Which banners there are, and how players can draw on them.</summary>
public static class GachaUtility
{
    /// <summary>Until the tutorial is finished, its own draw is the only one.</summary>
    public static bool IsTutorialGacha(PlayerState player) => !player.BaseComp.IsTutorialFinished;

    /// <summary>Operators' banners come first.</summary>
    public static IReadOnlyList<GachaData> GetBanners(PlayerState player)
    {
        var tables = player.Tables.Gacha.GachaConfig;
        var regular = tables.Records.Values.Where(banner => banner.RegularGacha == 1)
            .OrderByDescending(banner => banner.Order).Select(banner => new GachaData(banner));
        if (IsTutorialGacha(player)) return [.. regular.Where(banner => banner.MasterDataRecord.IsTutorial)];
        var operated = player.OpDataComp.OpGachaList.OrderByDescending(gacha => gacha.OrderNum)
            .Where(gacha => tables.Find(gacha.MasterId) != null).Select(gacha => new GachaData(tables[gacha.MasterId], gacha));
        List<GachaData> banners = [.. operated.Concat(regular).Where(banner => player.GachaComp.IsOffered(banner.Id, banner.MasterDataRecord))];
        // A banner that was withdrawn stays until the player has decided about the last draw on it, since that draw locks all others.
        if (player.GachaComp.GetRedrawGachaResult() is { } open && !banners.Exists(banner => banner.GetGachaRecord(player) == open))
            banners.Insert(0, new(tables[open.MasterId], open.Id == 0 ? null : new() { Id = open.Id, MasterId = open.MasterId }));
        return banners;
    }

    public static bool IsFree(PlayerState player, GachaData banner) =>
        banner.MasterDataRecord.FreeGacha == 1 && player.GachaComp.IsCanPlayFreeGacha(banner.Id, banner.MasterDataRecord.MasterId);

    /// <summary>Whether any banner has a free draw; the tutorial's always has. This lights the badge of the home button.</summary>
    public static bool HasFreeGacha(PlayerState player) => IsTutorialGacha(player) || GetBanners(player).Any(banner => IsFree(player, banner));

    /// <summary>The draws that a banner offers now: only the free draw while there is one, otherwise one draw and ten.</summary>
    public static IReadOnlyList<GachaDraw> GetDraws(PlayerState player, GachaData banner)
    {
        if (IsTutorialGacha(player)) return [new(GachaPlayType.TenGacha, GachaCostType.Free, new())];
        if (IsFree(player, banner)) return [new(GachaPlayType.OneGacha, GachaCostType.Free, new())];
        GachaDraw[] draws = [.. GetDraw(player, banner, GachaPlayType.OneGacha), .. GetDraw(player, banner, GachaPlayType.TenGacha)];
        // A player who spent the last tickets on a series of redraws still needs a way back to it.
        return draws.Length == 0 && banner.GetPlayCount(player) > 0 ? [new(GachaPlayType.TenGacha, GachaCostType.Gem, new())] : draws;
    }

    /// <summary>Tickets are used before gems. A player with too few tickets pays in gems, if the banner accepts them.</summary>
    static IEnumerable<GachaDraw> GetDraw(PlayerState player, GachaData banner, GachaPlayType playType)
    {
        var tickets = banner.MasterDataRecord.GetPrice(playType, GachaCostType.GeneralItem);
        var gems = banner.MasterDataRecord.GetPrice(playType, GachaCostType.Gem);
        bool hasTickets = player.ItemComp.GetItemNum(tickets.Type, tickets.Id) >= tickets.Num;
        bool showsLack = gems.Num == 0 && !banner.IsRedraw;
        if (tickets.Id > 0 && (hasTickets || showsLack)) yield return new(playType, GachaCostType.GeneralItem, tickets);
        else if (gems.Num > 0) yield return new(playType, GachaCostType.Gem, gems);
    }

    /// <summary>
    /// What a draw that is not kept yet would bring, hero by hero. For a hero that the player does not have, the best card becomes the hero, and the
    /// other cards become shards. Each outcome contains the stars that the hero would have before that card.
    /// </summary>
    public static List<GachaRewardCharaChangedData> ConvertToGachaRewardCharaData(PlayerState player, IEnumerable<GachaRewardData> drawn)
    {
        List<GachaRewardCharaChangedData> outcomes = [];
        foreach (var cards in drawn.GroupBy(card => card.Id))
        {
            var owned = player.CharaComp.GetChara(cards.Key);
            var (bestAt, best) = cards.Index().MaxBy(card => card.Item.Rarity);
            int heroAt = owned == null ? bestAt : -1, stars = owned?.Rarity ?? best.Rarity;
            foreach (var (at, card) in cards.Index())
            {
                AddNewChara(player.Tables.Core, outcomes, card, addCharaOrPiece: at == heroAt, stars);
                stars = Math.Max(stars, card.Rarity);
            }
        }
        return outcomes;
    }

    /// <param name="addCharaOrPiece">Whether the card brings the hero, and not shards.</param>
    /// <param name="oldRarity">The stars of an owned hero before this card.</param>
    static void AddNewChara(CoreTables tables, List<GachaRewardCharaChangedData> list, GachaRewardData card, bool addCharaOrPiece, int oldRarity) =>
        list.Add(new()
        {
            Type = addCharaOrPiece ? GachaRewardCharaChangedDataType.GetNewChara : GachaRewardCharaChangedDataType.ShardNumAdd,
            Chara = new()
            {
                MasterId = card.Id,
                Rarity = card.Rarity,
                Level = tables.CharaRarity.GetFirstLevel(card.Rarity),
                ShardNum = addCharaOrPiece ? 1 : CharacterUtility.GetShards(tables, card.Rarity),
            },
            OldRarity = addCharaOrPiece ? 0 : oldRarity,
        });

    /// <summary>The stars to show for a card. For shards, they are derived from the number of shards.</summary>
    public static int GetRarity(this GachaRewardCharaChangedData outcome, CoreTables tables)
    {
        if (outcome.Type != GachaRewardCharaChangedDataType.ShardNumAdd) return outcome.Chara.Rarity;
        return tables.CharaRarity.Records.Values.FirstOrDefault(rarity => rarity.TransformRankupItem >= outcome.Chara.ShardNum)?.Id ?? 1;
    }

    /// <summary>The player's progress towards the guaranteed good draw, from 0 to 1; null for banners that guarantee nothing.</summary>
    public static float? GetTenjou(PlayerState player, GachaData banner) => banner.MasterDataRecord.TenjouEnabled != 1 ? null
        : Math.Clamp((float)(banner.GetGachaRecord(player)?.CurrentTenjouNums ?? 0) / Math.Max(1, player.SystemConst.GachaTenjou), 0, 1);
}
