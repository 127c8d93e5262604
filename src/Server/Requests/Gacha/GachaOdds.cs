/*
 * Picks heroes at random by the weights in the tables and returns them as cards, without giving
 * them to the player. Roll serves banners and also advances the pity count in the record it is
 * handed, so the caller must keep that record. RollTutorial uses a table of its own and touches no
 * record.
 */
using Game.Master;
using Game.Master.Gacha;
using Msg;

namespace Game.Server;

/// <summary>Rolls the cards of a draw.</summary>
sealed class GachaOdds(MasterSet tables, Random random)
{
    public const int TenCards = 10;

    /// <summary>Every card adds a point to the record's pity bar. The card after a full bar has the most stars, and empties it.</summary>
    public List<GachaRewardData> Roll(GachaConfigRecord banner, int count, GachaRecord record)
    {
        int[] featured = [.. banner.Featured.Select(hero => hero.CharaId)];
        bool hasPity = banner.TenjouEnabled == 1;
        List<GachaRewardData> cards = [];
        for (int number = 1; number <= count; number++)
        {
            // Only the tenth card can use the second odds, so a single draw never does.
            var rows = tables.Gacha.GetOdds(number == TenCards && banner.Odds2 != "" ? banner.Odds2 : banner.Odds1);
            bool isSure = hasPity && record.CurrentTenjouNums >= tables.Core.SystemConst.Attribute.GachaTenjou;
            if (isSure) rows = rows.Where(row => row.Rarity == tables.Chara.MaxRarity);
            // If GachaTenjou is 3 and the bar is empty, three cards fill it and the fourth is sure
            // and resets it to 0. The count carries over to later draws.
            if (hasPity) record.CurrentTenjouNums = isSure ? 0 : record.CurrentTenjouNums + 1;
            // Featured heroes are weighted by their pickup rate instead of the normal one. This
            // also holds among the rows left for a sure card.
            var drawn = random.Pick(rows, row => featured.Contains(row.CharaId) ? row.PickupRate : row.Rate);
            cards.Add(Card(drawn.CharaId, drawn.Rarity));
        }
        return cards;
    }

    /// <summary>Five heroes who always come, then some cards of each of two groups.</summary>
    public List<GachaRewardData> RollTutorial()
    {
        var table = tables.Core.TutorialGacha;
        var first = table.Attribute;
        return
        [
            Card(first.RegularChara1, first.RegularChara1Rarity), Card(first.RegularChara2, first.RegularChara2Rarity),
            Card(first.RegularChara3, first.RegularChara3Rarity), Card(first.RegularChara4, first.RegularChara4Rarity),
            Card(first.RegularChara5, first.RegularChara5Rarity), .. OfGroup(1, first.Group1OddsCount), .. OfGroup(2, first.Group2OddsCount),
        ];

        // Each card is picked independently, so a hero can come twice.
        IEnumerable<GachaRewardData> OfGroup(int group, int count) => Enumerable.Range(0, count)
            .Select(_ => random.Pick(table.Records.Values.Where(row => row.Group == group), row => row.Rate)).Select(row => Card(row.Chara, row.Rarity));
    }

    static GachaRewardData Card(int charaId, int rarity) => new() { Id = charaId, Type = ObjType.Chara, Rarity = rarity };
}
