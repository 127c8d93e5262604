using Game.Gacha;
using Game.Master.Gacha;
using Game.Players;
using Msg;
using static Msg.GachaRewardCharaChangedDataType;

namespace Game.Server;

/// <summary>Draws on banners. The cards of a redraw banner are only stored in the player's record, until the player keeps them.</summary>
sealed class GachaRequests(Random random) : IFeature
{
    public static void Register(Requests requests, World world)
    {
        var gacha = new GachaRequests(world.Random);
        requests.On<RequestGachaCmd, RequestGachaReply>(gacha.Draw);
        requests.On<GetGachaRewardCmd, GetGachaRewardReply>(Keep);
        requests.On<RequestTutorialGachaCmd, RequestTutorialGachaReply>(gacha.DrawTutorial);
        requests.OnPublish(GachaSchedule.Publish);
    }

    RequestGachaReply Draw(RequestGachaCmd cmd, Member me)
    {
        var player = me.State;
        var banner = player.Tables.Gacha.GachaConfig[cmd.MasterId];
        var record = player.GachaComp.GetGachaRecord(cmd.Id, cmd.MasterId) ?? new() { Id = cmd.Id, MasterId = cmd.MasterId };
        player.GachaComp.GachaList.Put(record);
        record.LastPlayTime = player.CurrentServerTime;

        // A series of redraws is paid for once, and keeps the size that was paid for.
        int count = record.GetLastRedrawRewardData().Count;
        if (count == 0)
        {
            if (FinishedDraws.IsUsedUp(me.Hidden, banner)) throw new Refusal(Result.EventIsEnded);
            count = cmd.PlayType == GachaPlayType.OneGacha ? 1 : GachaOdds.TenCards;
            var price = banner.GetPrice(cmd.PlayType, cmd.CostType);
            if (cmd.CostType == GachaCostType.Free) record.LastPlayFreeGachaTime = player.CurrentServerTime;
            else player.Pay(price.Type, price.Num, price.Id);
        }

        var cards = new GachaOdds(player.Tables, random).Roll(banner, count, record);
        if (banner.RedrawNum <= 0)
        {
            Finish(me, banner, cards.Count);
            return new() { CharaChangedList = { Grant(player, cards) } };
        }
        record.CurrentPlayCount++;
        record.SetLastRedrawRewardData(cards);
        return new() { CharaChangedList = { GachaUtility.ConvertToGachaRewardCharaData(player, cards) } };
    }

    static GetGachaRewardReply Keep(GetGachaRewardCmd cmd, Member me)
    {
        var player = me.State;
        var record = player.GachaComp.GetGachaRecord(cmd.Id, cmd.MasterId)!;
        var cards = record.GetLastRedrawRewardData();
        var shown = GachaUtility.ConvertToGachaRewardCharaData(player, cards);
        // The best card of a new hero was shown as the hero and the others as shards, so it must be given first.
        foreach (var card in cards.OrderByDescending(card => card.Rarity)) player.Give(ObjType.Chara, card.Rarity, card.Id);
        record.LastRedrawData = "";
        record.CurrentPlayCount = 0;
        Finish(me, player.Tables.Gacha.GachaConfig[cmd.MasterId], cards.Count);
        return new() { CharaChangedList = { shown } };
    }

    RequestTutorialGachaReply DrawTutorial(RequestTutorialGachaCmd cmd, PlayerState player)
    {
        player.BaseComp.SetFlag(PlayerFlagsType.IsPlayTutorialGacha);
        return new() { CharaChangedList = { Grant(player, new GachaOdds(player.Tables, random).RollTutorial()) } };
    }

    /// <summary>
    /// Counts a draw whose cards the player gets: once for the banner's limit, and each card for the missions. After the last draw that a banner
    /// allows, the banner is withdrawn.
    /// </summary>
    static void Finish(Member me, GachaConfigRecord banner, int cards)
    {
        var player = me.State;
        FinishedDraws.Count(me.Hidden, banner);
        if (FinishedDraws.IsUsedUp(me.Hidden, banner))
            me.Pushes.Add(new OnServerDataUpdatedTask { OpGachaList = { GachaSchedule.Of(player, me.Hidden) } });
        player.Profile.GachaPlayCount += cards;
        player.MissionComp.CountDailyMission(DailyMissionType.PlayGachaTimes, cards);
    }

    static List<GachaRewardCharaChangedData> Grant(PlayerState player, List<GachaRewardData> cards) => cards.ConvertAll(card =>
    {
        var before = player.CharaComp.GetChara(card.Id)?.Clone();
        player.Give(ObjType.Chara, card.Rarity, card.Id);
        var hero = player.CharaComp.GetChara(card.Id)!.Clone();
        if (before is null) return new() { Type = GetNewChara, Chara = hero };
        hero.ShardNum -= before.ShardNum; // the copy contains only the shards of this card
        return new GachaRewardCharaChangedData { Type = hero.Rarity > before.Rarity ? RarityUp : ShardNumAdd, Chara = hero, OldRarity = before.Rarity };
    });
}
