using Game.Gacha;

namespace Game.Journeys;

/// <summary>Summons heroes. Free draws and tickets are used at once; gems are saved for draws of ten.</summary>
static class SummonTasks
{
    static readonly TimeSpan Show = TimeSpan.FromSeconds(8);

    public static void Summon(this JourneyPlayer me)
    {
        foreach (var banner in GachaUtility.GetBanners(me.State))
            while (GachaUtility.GetDraws(me.State, banner).Any(draw => Draw(me, banner, draw)))
                me.Spend(Show);
    }

    static bool Draw(JourneyPlayer me, GachaData banner, GachaDraw draw)
    {
        int kind = banner.MasterDataRecord.MasterId;
        if (draw is { CostType: GachaCostType.Gem, PlayType: GachaPlayType.OneGacha }) return false;
        var request = new RequestGachaCmd { Id = banner.Id, MasterId = kind, PlayType = draw.PlayType, CostType = draw.CostType };
        if (!me.Can(request)) return false;
        var cards = me.Send(request).CharaChangedList;
        if (!banner.IsRedraw) return true;
        while (!IsLucky(cards) && me.Can(request)) cards = me.Send(request).CharaChangedList;
        me.Send(new GetGachaRewardCmd { Id = banner.Id, MasterId = kind });
        return true;

        // Most players who can draw again do so until they get something like this.
        bool IsLucky(IEnumerable<GachaRewardCharaChangedData> cards)
        {
            var stars = cards.Select(card => card.GetRarity(me.State.Tables.Core)).ToList();
            return stars.Max() >= 5 || stars.Count(n => n == 4) >= 3;
        }
    }
}
