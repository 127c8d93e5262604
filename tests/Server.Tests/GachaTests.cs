/*
 * Checks the drawing of heroes at two levels. Some tests send requests through a Play and compare
 * the reply with the player's state, gems and counters; the others roll GachaOdds or ask
 * GachaSchedule directly, without a server. The tests of paid draws begin with StartRich, which
 * fixes the gems so that costs can be checked as exact sums. Expect replays the outcomes of the
 * replies on the heroes from before, and Heroes turns both sides into comparable text. The list
 * from before must be a clone that is taken before the first draw.
 */
using Game.Gacha;
using Game.Players;
using Msg;
using static Msg.GachaRewardCharaChangedDataType;

namespace Game.Server.Tests;

public class GachaTests
{
    const int Moon = 2, Blossom = 3, Wish = 6;

    /// <summary>
    /// Moon is asked for with an Id of zero and its record is found under (0, Moon), while Wish is
    /// asked for with its number as both Id and MasterId.
    /// </summary>
    static RequestGachaCmd Ten(int masterId, int id = 0) =>
        new() { Id = id, MasterId = masterId, PlayType = GachaPlayType.TenGacha, CostType = GachaCostType.Gem };

    static async Task<Play> StartRich()
    {
        var play = await Play.Start(dev: true);
        // Only the difference is added, so the player has exactly 10,000 gems whatever a new
        // account starts with.
        play.Cheat(CheatCodeType.AddGem, 10_000 - play.State.BaseComp.Gems);
        return play;
    }

    /// <summary>
    /// Sorting by MasterId makes the text independent of the order in which heroes were gained.
    /// </summary>
    static string Heroes(IEnumerable<CharaData> heroes) =>
        string.Join(' ', heroes.OrderBy(hero => hero.MasterId).Select(hero => $"{hero.MasterId}:{hero.Rarity}:{hero.Level}:{hero.ShardNum}"));

    /// <summary>The heroes that a player has after getting exactly what the outcomes show.</summary>
    static string Expect(IEnumerable<CharaData> before, IEnumerable<GachaRewardCharaChangedData> outcomes)
    {
        // The dictionary holds the very objects of the given list, and the loop below changes
        // them. A caller that still needs the old values must use them before this call.
        var heroes = before.ToDictionary(hero => hero.MasterId);
        // False sorts before true, so new heroes are added first and a duplicate from the same
        // draws finds its entry. The sort is stable, so duplicates stay in the order they were
        // drawn, which the check of OldRarity needs.
        foreach (var outcome in outcomes.OrderBy(outcome => outcome.Type != GetNewChara))
        {
            var card = outcome.Chara;
            // ShardNum is not copied and stays zero, so a newcomer that shows shards but does not
            // get them still passes, and one that gets them fails.
            if (outcome.Type == GetNewChara) heroes.Add(card.MasterId, new() { MasterId = card.MasterId, Rarity = card.Rarity, Level = card.Level });
            else
            {
                Assert.Equal(heroes[card.MasterId].Rarity, outcome.OldRarity);
                heroes[card.MasterId].ShardNum += card.ShardNum;
                // A duplicate raises stars and level but never lowers them: a hero with 3 stars
                // who is drawn with 5 ends with 5, and one with 5 who is drawn with 3 keeps 5.
                heroes[card.MasterId].Rarity = Math.Max(outcome.OldRarity, card.Rarity);
                heroes[card.MasterId].Level = Math.Max(heroes[card.MasterId].Level, card.Level);
            }
        }
        return Heroes(heroes.Values);
    }

    [Fact]
    public async Task Draws_are_paid_counted_and_bring_what_they_show()
    {
        await using var play = await StartRich();
        var before = play.State.Save().Clone().CharaList;
        // ToList sends the seven requests once. Without it, each later use of the outcomes would
        // draw and pay again.
        var outcomes = Enumerable.Range(0, 7).SelectMany(_ => play.Send(Ten(Moon)).CharaChangedList).ToList();

        Assert.Equal(Expect(before, outcomes), Heroes(play.State.CharaComp.CharaList));
        // Outcomes with an old rarity belong to heroes the player had already. They must be marked
        // RarityUp exactly when the card has more stars than the hero had.
        Assert.All(outcomes.Where(outcome => outcome.OldRarity > 0),
            outcome => Assert.Equal(outcome.Chara.Rarity > outcome.OldRarity, outcome.Type == RarityUp));
        var newcomers = outcomes.Where(outcome => outcome.Type == GetNewChara).Select(outcome => outcome.Chara).ToList();
        // Makes sure that the check of first levels below also meets a newcomer with more than
        // three stars.
        Assert.Contains(newcomers, hero => hero.Rarity > 3);
        Assert.All(newcomers, hero => Assert.Equal(Play.Tables.Core.CharaRarity.GetFirstLevel(hero.Rarity), hero.Level));
        // Sixty cards fill the pity bar, so the 61st, at index 60, has five stars and empties it.
        // The nine cards after it make the count of 9 on the next line.
        Assert.Equal(5, outcomes[60].GetRarity(Play.Tables.Core));
        Assert.Equal(9, play.State.GachaComp.GetGachaRecord(0, Moon)!.CurrentTenjouNums);
        // Seven tens at 450 gems leave 6,850 gems and count as 70 draws.
        Assert.Equal((10_000 - 7 * 450, 70), (play.State.BaseComp.Gems, play.State.Profile.GachaPlayCount));
        Assert.True(play.State.MissionComp.GetDailyMissionNum(DailyMissionType.PlayGachaTimes) > 0);
    }

    [Fact]
    public async Task The_free_draw_comes_back_with_the_next_period()
    {
        await using var play = await Play.Start();
        var free = new RequestGachaCmd { MasterId = Blossom };
        Assert.Single(play.Send(free).CharaChangedList);
        Assert.Equal(Result.InvalidRequest, play.Send(free).Rcode);
        // Time alone is not all that changes here: the client is started again as well before it
        // asks for the next free draw.
        play.Time.Advance(TimeSpan.FromHours(8));
        play.StartClient();
        Assert.Equal(Result.Ok, play.Send(free).Rcode);
    }

    [Fact]
    public async Task A_redraw_is_paid_once_outlasts_its_banner_and_is_granted_when_kept()
    {
        await using var play = await StartRich();
        var before = play.State.Save().Clone().CharaList;
        play.Send(Ten(Wish, Wish));
        // Eight days take the player past the banner's own time, yet it must still be listed first
        // because its redraw is not settled.
        play.Time.Advance(TimeSpan.FromDays(8));
        play.StartClient();
        var banner = GachaUtility.GetBanners(play.State)[0];
        Assert.Equal(Wish, banner.Id);
        // No other banner can be drawn from until the player has kept a series.
        Assert.Equal(Result.InvalidRequest, play.Send(Ten(Moon)).Rcode);

        // The series keeps its size, whatever is asked for.
        for (int i = 1; i < 10; i++) Assert.Equal(10, play.Send(new RequestGachaCmd { Id = Wish, MasterId = Wish }).CharaChangedList.Count);
        // The first series and nine redraws make ten, so this eleventh request is refused.
        Assert.Equal(Result.InvalidRequest, play.Send(Ten(Wish, Wish)).Rcode);
        // Until a series is kept, the cards are only shown: no hero is added or changed and no
        // draw is counted.
        Assert.Equal((Heroes(before), 0), (Heroes(play.State.CharaComp.CharaList), play.State.Profile.GachaPlayCount));

        // The conversion works from the player's present state, so it has to come before the cards
        // are granted.
        var shown = GachaUtility.ConvertToGachaRewardCharaData(play.State, banner.GetGachaRecord(play.State)!.GetLastRedrawRewardData());
        Assert.Equal(Result.Ok, play.Send(new GetGachaRewardCmd { Id = Wish, MasterId = Wish }).Rcode);
        Assert.Equal(Expect(before, shown), Heroes(play.State.CharaComp.CharaList));
        // Ten series were shown, but only one is paid, with 200 gems, and only its ten cards are
        // counted.
        Assert.Equal((10_000 - 200, 10), (play.State.BaseComp.Gems, play.State.Profile.GachaPlayCount));
        Assert.Equal(Result.InvalidRequest, play.Send(new GetGachaRewardCmd { Id = Wish, MasterId = Wish }).Rcode);
        // The same request was refused above; keeping the series has opened the other banners
        // again.
        Assert.Equal(Result.Ok, play.Send(Ten(Moon)).Rcode);
    }

    [Fact]
    public async Task Keeping_withdraws_the_newcomers_banner_for_good()
    {
        await using var play = await StartRich();
        play.Send(Ten(Wish, Wish));
        play.Send(new GetGachaRewardCmd { Id = Wish, MasterId = Wish });
        Assert.Null(play.State.OpDataComp.OpGachaList[Wish]);
        Assert.Equal(Result.EventIsEnded, play.Send(Ten(Wish, Wish)).Rcode);
        // After the kill, the new client's state can only come from what was saved, so the
        // withdrawal must be part of the save.
        await play.KillServer();
        play.StartClient();
        Assert.DoesNotContain(GachaUtility.GetBanners(play.State), banner => banner.Id == Wish);
        Assert.Equal(Result.EventIsEnded, play.Send(Ten(Wish, Wish)).Rcode);
    }

    [Fact]
    public async Task A_banner_that_was_used_up_in_an_earlier_version_stays_withdrawn()
    {
        await using var play = await StartRich();
        var record = new GachaRecord { Id = Wish, MasterId = Wish, CurrentRedrawNums = 1 };
        // The key holds the Id in the upper 32 bits and the MasterId in the lower ones: 6 * 2^32 +
        // 6 = 25,769,803,782. The cast has to come before the shift, because shifting an int by 32
        // leaves it unchanged.
        SaveTests.Put(play, nameof(GachaRecord), (long)Wish << 32 | Wish, new() { GachaList = { record } });
        // The first run finds only the record that was put there; the second finds what the server
        // saved during the first.
        for (int run = 0; run < 2; run++)
        {
            play.StartClient();
            Assert.DoesNotContain(GachaUtility.GetBanners(play.State), banner => banner.Id == Wish);
            play.Send(Ten(Moon)); // saves the hidden data, which counts from then on
        }
    }

    [Fact]
    public async Task The_tutorials_draw_comes_once_and_counts_for_nothing()
    {
        await using var play = await Play.Start(playsTutorial: true);
        var outcomes = play.Send(new RequestTutorialGachaCmd()).CharaChangedList;
        // The first five heroes are fixed and in this order; for the other five, only the stars
        // are checked.
        Assert.Equal([10006, 10016, 10022, 10005, 10013], outcomes.Take(5).Select(outcome => outcome.Chara.MasterId));
        Assert.Equal([2, 2, 2, 1, 1, 1, 1, 1, 1, 3], outcomes.Select(outcome => outcome.GetRarity(Play.Tables.Core)));
        Assert.Equal(0, play.State.Profile.GachaPlayCount);
        Assert.Equal(Result.InvalidRequest, play.Send(new RequestTutorialGachaCmd()).Rcode);
    }

    [Theory]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    [InlineData(6)]
    public void Cards_follow_the_weights_of_their_tables(int masterId)
    {
        // This gives 200,000 cards. For a share of one half the standard deviation is about .0011,
        // so the tolerance is more than three times that and chance rarely fails the test.
        const int Draws = 20_000;
        const double Tolerance = .004;
        var banner = Play.Tables.Gacha.GachaConfig[masterId];
        var odds = new GachaOdds(Play.Tables, new(masterId));
        // Each ten gets a new record, so the pity bar never fills up and cannot distort the
        // shares.
        var cards = Enumerable.Range(0, Draws).SelectMany(_ => odds.Roll(banner, 10, new())).ToList();

        foreach (int stars in Enumerable.Range(1, 5)) AssertShare((_, rarity) => rarity == stars);
        AssertShare((hero, _) => hero == banner.Chara1Id);

        void AssertShare(Func<int, int, bool> counts)
        {
            // Nine tenths of the cards follow Odds1 and one tenth Odds2. A banner without a second
            // table uses Odds1 for both parts, so the sum is simply that table's share.
            double expected = .9 * Share(banner.Odds1) + .1 * Share(banner.Odds2 == "" ? banner.Odds1 : banner.Odds2);
            Assert.Equal(expected, (double)cards.Count(card => counts(card.Id, card.Rarity)) / cards.Count, Tolerance);

            double Share(string table)
            {
                int[] featured = [banner.Chara1Id, banner.Chara2Id, banner.Chara3Id];
                // The banner's featured heroes weigh in with PickupRate instead of Rate, both in
                // the counted rows and in the total.
                var rows = Play.Tables.Gacha.GetOdds(table).Select(row => (row, Weight: featured.Contains(row.CharaId) ? row.PickupRate : row.Rate)).ToList();
                return (double)rows.Where(card => counts(card.row.CharaId, card.row.Rarity)).Sum(card => card.Weight) / rows.Sum(card => card.Weight);
            }
        }
    }

    [Fact]
    public void A_full_pity_bar_brings_five_stars_inside_a_ten_and_a_lucky_card_does_not_empty_it()
    {
        var odds = new GachaOdds(Play.Tables, new(1));
        for (int i = 0; i < 200; i++)
        {
            // From 57, three cards fill the bar to 60. The fourth, at index 3, has five stars and
            // empties it, and the remaining six are counted. If an earlier lucky card emptied the
            // bar, the final count would differ, and 200 rounds give such cards a chance to
            // appear.
            var record = new GachaRecord { CurrentTenjouNums = 57 };
            Assert.Equal(5, odds.Roll(Play.Tables.Gacha.GachaConfig[Moon], 10, record)[3].Rarity);
            Assert.Equal(6, record.CurrentTenjouNums);
        }
    }

    [Fact]
    public void Exactly_one_visiting_banner_runs_at_any_time()
    {
        var first = new DateTimeOffset(2024, 1, 1, 4, 0, 0, TimeSpan.Zero);
        var player = new PlayerState(Play.Tables, new(new Microsoft.Extensions.Time.Testing.FakeTimeProvider()));
        for (int day = 0; first.AddDays(day).Year <= 2040; day++)
            foreach (var moment in new[] { first.AddDays(day), first.AddDays(day + 1).AddMilliseconds(-1) })
            {
                // Each day is tested at its first and its last millisecond, counted from 04:00
                // UTC, so a gap or an overlap at a change of banners would show.
                player.Clock.Set(moment.ToUnixTimeMilliseconds());
                // The banners take turns every 14 days: days 0 to 13 give 4, days 14 to 27 give 5,
                // and day 28 gives 4 again.
                Assert.Equal(4 + day / 14 % 2, Assert.Single(GachaSchedule.Of(player, new()), player.OpDataComp.IsActived).Id);
            }
    }
}
