/*
 * Tests which gacha banners a player sees, in what order, which ways to pay they offer and what
 * drawn cards turn into. Banners come from three places: the regular ones in gacha_config, the
 * operators' list in OpDataComp and the player's own records in GachaComp, which can keep a banner
 * with an undecided draw in view. Tests fill these lists and read the result through GetBanners,
 * often by way of the helpers Banner and Draws. Each test has its own player, whose tutorial is
 * over.
 */
using Game.Gacha;
using Game.Players;
using Game.Tests.Master;
using Game.Tests.Players;
using Msg;

namespace Game.Tests.Features;

public class GachaUtilityTests
{
    const int Ticket = 31;
    /// <summary>
    /// Banners 2 and 3 are regular and banner 4 needs an operator's entry or an undecided draw.
    /// Only banner 4 has redraws, and only banner 2 has a free draw.
    /// </summary>
    readonly PlayerState player = TestPlayer.New(SmallTables.Of(
        "gacha_config\nn_master_id n_type n_regular_gacha n_order n_free_gacha n_gem1 n_gem2 n_token_id n_token_num n_redraw_num n_max_play_count\n"
        + "1 1 1 9 0 0 0 0 0 0 0\n2 2 1 1 1 50 450 31 1 0 0\n3 2 1 5 0 0 0 31 2 0 0\n4 2 0 0 0 0 450 31 2 10 1"));

    /// <summary>
    /// Without this flag GetBanners gives just banner 1.
    /// </summary>
    public GachaUtilityTests() => player.BaseComp.SetFlag(PlayerFlagsType.IsTutorialFinished);

    /// <summary>
    /// Throws if the banner is not on show, so a test must first make it visible.
    /// </summary>
    GachaData Banner(int masterId) => GachaUtility.GetBanners(player).First(banner => banner.MasterDataRecord.MasterId == masterId);
    /// <summary>
    /// Writes each offer as play type, cost type and price, in the order in which it is offered.
    /// </summary>
    string Draws(int masterId) =>
        string.Join(' ', GachaUtility.GetDraws(player, Banner(masterId)).Select(draw => $"{draw.PlayType}:{draw.CostType}:{draw.Price.Num}"));

    [Fact]
    public void Operators_banners_come_first_and_only_while_they_run()
    {
        // Entries 7 and 8 run from now on. Entry 9 ends exactly now, which is too late, and entry
        // 10 names a banner without a table row.
        long now = player.CurrentServerTime;
        player.OpDataComp.OpGachaList.Put(new() { Id = 7, MasterId = 4, Enabled = true, StartTime = now, EndTime = now + 1, OrderNum = 1 });
        player.OpDataComp.OpGachaList.Put(new() { Id = 8, MasterId = 2, Enabled = true, StartTime = now, EndTime = now + 1, OrderNum = 2 });
        player.OpDataComp.OpGachaList.Put(new() { Id = 9, MasterId = 4, Enabled = true, StartTime = now - 1, EndTime = now });
        player.OpDataComp.OpGachaList.Put(new() { Id = 10, MasterId = 99, Enabled = true, StartTime = now, EndTime = now + 1 });
        player.GachaComp.GachaList.Put(new() { Id = 7, MasterId = 4, CurrentRedrawNums = 9 }); // only the server uses this
        // Higher order numbers come first within each group: 2 before 1 for the operators, then 5
        // before 1 for the regular banners, which have id 0.
        Assert.Equal("8:2 7:4 0:3 0:2", string.Join(' ', GachaUtility.GetBanners(player).Select(banner => $"{banner.Id}:{banner.MasterDataRecord.MasterId}")));

        // Clearing the flags puts the player back into the tutorial, which hides the operators'
        // banners too.
        player.BaseComp.Flags = 0;
        Assert.Equal(1, Assert.Single(GachaUtility.GetBanners(player)).MasterDataRecord.MasterId);
    }

    [Fact]
    public void A_withdrawn_banner_stays_until_its_last_draw_is_decided_and_an_unknown_one_locks_nothing()
    {
        // Master id 99 has no row, so this record must not count as an undecided draw.
        player.GachaComp.GachaList.Put(new() { Id = 8, MasterId = 99, LastRedrawData = "[]" });
        Assert.Null(player.GachaComp.GetRedrawGachaResult());
        // No operator's entry exists for id 7, so the stored draw alone keeps the banner, even
        // though its one allowed play is used.
        player.GachaComp.GachaList.Put(new() { Id = 7, MasterId = 4, LastRedrawData = """[{"type":"Chara","id":7,"rarity":3}]""", CurrentPlayCount = 1 });
        Assert.Equal((7, 4), (GachaUtility.GetBanners(player)[0].Id, GachaUtility.GetBanners(player)[0].MasterDataRecord.MasterId));
        var record = player.GachaComp.GetRedrawGachaResult()!;
        Assert.Equal(new() { Type = ObjType.Chara, Id = 7, Rarity = 3 }, Assert.Single(record.GetLastRedrawRewardData()));

        // Works only because GetRedrawGachaResult hands out the stored record itself; GetBanners
        // then sees the draw as decided.
        record.LastRedrawData = "";
        Assert.DoesNotContain(GachaUtility.GetBanners(player), banner => banner.Id != 0);
    }

    [Fact]
    public void Free_draws_go_before_tickets_and_tickets_before_gems()
    {
        Assert.Equal("OneGacha:Free:0", Draws(2));
        // A regular banner's record has id 0, left unset here. The time marks the free draw as
        // used.
        player.GachaComp.GachaList.Put(new() { MasterId = 2, LastPlayFreeGachaTime = 1, CurrentPlayCount = 3 });
        Assert.Equal(0, Banner(2).GetPlayCount(player)); // it has no redraws
        Assert.Equal("OneGacha:Gem:50 TenGacha:Gem:450", Draws(2));
        // Banner 3 has no gem price, so its ticket price shows even though the player has no
        // ticket.
        Assert.Equal("OneGacha:GeneralItem:2", Draws(3));

        player.ItemComp.ObjList.Put(new() { Type = ObjType.GeneralItem, Id = Ticket, Num = 1 });
        // One ticket pays for a single draw but not for ten, so the ten stay at the gem price.
        Assert.Equal("OneGacha:GeneralItem:1 TenGacha:Gem:450", Draws(2));

        // Banners with redraws show no price that the player cannot pay.
        player.OpDataComp.OpGachaList.Put(new() { Id = 7, MasterId = 4, Enabled = true, EndTime = player.CurrentServerTime + 1 });
        // A ticket draw would cost 2 and the player has 1, so that offer is left out.
        Assert.Equal("TenGacha:Gem:450", Draws(4));
    }

    [Fact]
    public void The_best_card_of_a_new_hero_gives_the_hero_and_all_others_give_shards()
    {
        var collector = TestPlayer.New(SmallTables.Of("chara_rarity\nn_id n_transform_rankup_item\n1 5\n3 30\n5 50"));
        collector.CharaComp.CharaList.Put(new() { MasterId = 8, Level = 1 });
        GachaRewardData[] drawn = [new() { Id = 7, Rarity = 3 }, new() { Id = 8, Rarity = 1 }, new() { Id = 7, Rarity = 5 }, new() { Id = 7, Rarity = 5 }];

        // Results are grouped by hero, not kept in drawn order. Hero 7 is new, and the first of
        // its two rarity 5 cards becomes the hero. The others turn into shards by rarity: 30 for
        // 3, 50 for 5, and 5 for the rarity 1 card of hero 8, who is already owned.
        var outcomes = GachaUtility.ConvertToGachaRewardCharaData(collector, drawn);
        Assert.Equal([(7, 30), (7, 1), (7, 50), (8, 5)], outcomes.Select(outcome => (outcome.Chara.MasterId, outcome.Chara.ShardNum)));
        Assert.Equal(1, outcomes.FindIndex(outcome => outcome.Type == GachaRewardCharaChangedDataType.GetNewChara));
        Assert.Equal([3, 5, 5, 1], outcomes.Select(outcome => outcome.GetRarity(collector.Tables.Core)));
    }
}
