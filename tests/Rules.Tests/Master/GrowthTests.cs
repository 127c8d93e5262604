/*
 * Tests what CharaMaster derives from the growth tables: level caps, shard prices, level-up costs
 * and the price of a higher rarity. The tables hold duplicate rows for rank 3 and for one rarity
 * step, and the first row must win.
 */
using Game.Master;
using Msg;

namespace Game.Tests.Master;

public class GrowthTests
{
    readonly CharaMaster master = SmallTables.Of(
        "system_const n_default_deck_num=3",
        "chara_rarity\nn_id n_max_level\n3 40",
        "level_up_setting\nn_id n_required_exp n_cost\n1 5 7\n2 6 8",
        "rank_up_setting\nn_id n_rank n_extend_max_level n_rankup_item\n1 1 10 5\n2 2 10 10\n3 3 20 20\n4 3 0 99",
        "rarity_up_setting\nn_id n_rarity_id n_attribute n_cost n_item_id_01 n_item_amount_01 n_item_id_03 n_item_amount_03\n"
            + "1 4 2 500 16 3 1003 0\n2 4 2 900 16 9 0 0").Chara;

    [Fact]
    public void A_rank_raises_the_level_cap_by_all_ranks_up_to_it()
    {
        // The sum runs over the ranks: 10, 10 + 10, 10 + 10 + 20. Rank 4 does not exist and gives
        // 0.
        Assert.Equal([0, 10, 20, 40, 0], Enumerable.Range(0, 5).Select(master.GetRankPlusLevel));
        // Asks for the price of the next rank, so rank 0 costs 5 and the top rank 3 has nothing to
        // pay.
        Assert.Equal([5, 10, 20, 0], Enumerable.Range(0, 4).Select(master.GetRankUpRequiredShard));
        // Rarity 3 allows level 40 and rank 2 adds 20. An unknown rarity gives 0.
        Assert.Equal((60, 0), (master.GetCharaMaxLevel(3, 2), master.GetCharaMaxLevel(9, 0)));
        Assert.Equal((2, 3, 5, 3), (master.MaxLevel, master.MaxRank, master.MaxRarity, master.DefaultDeckSize));
    }

    [Fact]
    public void Each_step_has_its_price()
    {
        Assert.Equal(new(2, 5, 7), master.GetCharaLevelUpInfo(1));
        Assert.Null(master.GetCharaLevelUpInfo(3));
        var rise = master.GetRarityUpInfo(4, 2)!;
        // Item 1003 has the amount 0 and is left out, so one item remains.
        Assert.Equal((500, new ObjData { Type = ObjType.Material, Id = 16, Num = 3 }), (rise.RequiredRice, Assert.Single(rise.RequiredItems)));
        Assert.Null(master.GetRarityUpInfo(4, 1));
    }
}
