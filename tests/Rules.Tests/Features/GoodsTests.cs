/*
 * Tests the numbers and texts that screens show: power, new items, mana limits, drop places, shop
 * offers, factory products and leagues. Most tests write the few table rows they need, build a
 * player on them through New, add belongings and call a static utility. The last two need no
 * player and work on the tables directly. Nothing is shared between tests, so a row can change
 * without touching another test.
 */
using Game.Character;
using Game.Item;
using Game.Players;
using Game.Shop;
using Game.Tests.Master;
using Game.Tests.Players;
using Msg;

namespace Game.Tests.Features;

/// <summary>What screens show about heroes, things and offers.</summary>
public class GoodsTests
{
    /// <summary>
    /// With no arguments the player gets an empty table set, enough where a rule looks only at
    /// belongings or the clock.
    /// </summary>
    static PlayerState New(params string[] tables) => TestPlayer.New(SmallTables.Of(tables));

    [Fact]
    public void Power_is_the_sum_of_hero_and_equipment()
    {
        var player = New(
            "system_const n_power_atk_param=3 n_power_def_param=2",
            "character_table\nn_id n_atk n_def n_hp n_cri n_dgr\n1 100 50 1000 500 300",
            "equipment_table\nn_id n_atk\n5 1000");
        var hero = new CharaData { MasterId = 1, Level = 1 };
        var sword = new EquipmentData { Id = 9, MasterId = 5, Level = 1 };
        player.CharaComp.CharaList.Put(hero);
        player.CharaComp.EquipmentList.Put(sword);

        // The two weights in system_const enter this sum, so changing them changes each expected
        // power below.
        Assert.Equal(1448, CharacterUtility.CalcCharaPower(player.Tables.Core, hero));
        Assert.Equal(1448 + 30 + 1, CharacterUtility.CalcCharaPowerWithEquipment(player.Tables.Core, hero, sword));
        // A deck names heroes by MasterId but equipment by its own Id, 9 and not 5. Hero 7 is not
        // owned and the third place has a sword without a hero, so both add nothing: 1448 + 31 =
        // 1479.
        Assert.Equal(1479, CharacterUtility.CalcDeckSumPower(player, new() { Chara1 = 1, Equipment1 = 9, Chara2 = 7, Equipment3 = 9 }));
        // Gives only the increase, here the same 31 that the sword adds.
        Assert.Equal(31, CharacterUtility.GrowCharaPower(player.Tables.Core, hero, 10, 0, 0));
        // Hero 2 has no table row and counts as 0 instead of failing.
        Assert.Equal(0, CharacterUtility.CalcCharaPower(player.Tables.Core, new() { MasterId = 2, Level = 5 }));
    }

    [Fact]
    public void The_first_of_a_kind_is_new()
    {
        var player = New();
        player.CharaComp.CharaList.Put(new() { MasterId = 1, ShardNum = 0 });
        player.CharaComp.CharaList.Put(new() { MasterId = 2, ShardNum = 4 });
        player.ItemComp.ObjList.Put(new() { Type = ObjType.Material, Id = 16, Num = 3 });
        // Hero 1 has no shards and is new; hero 2 has 4 and is not. All 3 of the material held are
        // the 3 asked about, so none were there before. Rice is not new, whatever the amount.
        Assert.Equal([true, false, true, false], new[]
        {
            ItemUtility.IsNewItem(player, ObjType.Chara, 1, 1), ItemUtility.IsNewItem(player, ObjType.Chara, 2, 1),
            ItemUtility.IsNewItem(player, ObjType.Material, 16, 3), ItemUtility.IsNewItem(player, ObjType.Rice, 0, 3),
        });
    }

    [Fact]
    public void Mana_packs_stop_at_what_the_player_can_hold()
    {
        var player = New("general\nn_id n_type n_effect_type n_effect_param1\n1 6 3 300\n2 6 1 300\n3 6 4 300\n4 2 1 24");
        player.BaseComp.Mana = 100;
        player.BaseComp.ManaMaxNum = 1000;
        // Pack 1 fits (1000 - 100) / 300 = 3 times. Effect type 1 gives -1, and the others give 0,
        // as does id 5, which has no row.
        Assert.Equal([3, -1, 0, 0, 0], Enumerable.Range(1, 5).Select(id => ItemUtility.GetMaxUsableResourceItemCount(player, id)));
        // 100 + 900 reaches the maximum exactly, which is still allowed.
        Assert.False(ItemUtility.IsOverItemMaxium(player, [new() { Type = ObjType.Mana, Num = 900 }, new() { Type = ObjType.Rice, Num = 900 }]));
        ObjData[] tooMuch = [new() { Type = ObjType.Mana, Num = 900 }, new() { Type = ObjType.Rice, Num = 5 }, new() { Type = ObjType.Mana, Num = 1 }];
        // Amounts of one type are added up before the comparison. 900 + 1 is too much together, so
        // both mana entries come back and the rice does not.
        Assert.Equal([900, 1], ItemUtility.GetOverMaxiumItem(player, tooMuch).Select(thing => thing.Num));
        player.BaseComp.Mana = 2000;
        // With more mana than the maximum the count stays at 0 and does not go negative.
        Assert.Equal(0, ItemUtility.GetMaxUsableResourceItemCount(player, 1));
        Assert.Equal(["item_pickup_rice"], ItemUtility.GetPickupSounds(player, ObjType.GeneralItem, 2));
        // The two kinds of gem share one sound, which is listed once and before the metal although
        // iron was given first. A general item without an id adds no sound.
        Assert.Equal(["item_pickup_diamond", "item_pickup_metal"],
            ItemUtility.GetPickupSounds([ObjType.Iron, ObjType.GeneralItem, ObjType.PaidGem, ObjType.FreeGem]));
    }

    [Fact]
    public void A_material_names_the_areas_where_it_drops()
    {
        var player = New("item_material\nn_id s_get_info_text_id n_start_drop_info\n16 from 4\n17 from 1",
            "normal_area\nn_id s_name n_drop_item_id1 n_drop_item_id8\n2 meadow 16 0\n3 lake 18 16");
        // Area 2 has the material in its first drop column and area 3 in its eighth, so the
        // columns must be searched to the end. Each line takes the area's name and id.
        Assert.Equal(["from(4)", "SYS_info_90012()", "SYS_info_90009(meadow,2)", "SYS_info_90009(lake,3)"], Lines(16));
        // No area drops material 17, so only its own text remains.
        Assert.Equal(["from(1)"], Lines(17));

        IEnumerable<string> Lines(int id) =>
            ItemUtility.GetItemGetInfo(player, ObjType.Material, id).Select(line => $"{line.TextId}({string.Join(',', line.Arguments)})");
    }

    [Fact]
    public void Offers_are_new_until_they_were_seen()
    {
        var player = New("gift_pack_list\nn_pack_id n_place\n1 1\n2 1\n3 2", "growth_fund\nn_id n_area\n1 1\n2 3\n3 4", "vip_pass\nn_id\n1");
        var local = new LocalPlayerData();
        // Pack 3 has another n_place and is not counted, which leaves 2 packs beside the 3 funds.
        Assert.Equal((2, 3),
            (ShopUtility.GetNewCommodityNum(player, local, ShopType.Package), ShopUtility.GetNewCommodityNum(player, local, ShopType.GrowthFund)));
        // What was seen is kept in the local data, not in the player, and each id noted there
        // lowers its count by one.
        ShopUtility.UpdateCommodity(local, ShopType.Package, [1]);
        local.GrowthFundList.Add(2);
        Assert.Equal((1, 2),
            (ShopUtility.GetNewCommodityNum(player, local, ShopType.Package), ShopUtility.GetNewCommodityNum(player, local, ShopType.GrowthFund)));
    }

    [Theory]
    [InlineData(-1, "")]
    [InlineData(3725, "01:02:05")]
    [InlineData(86_400, "24:00:00")]
    [InlineData(180_000, "2 days 2 hours")]
    public void An_offer_counts_down_like_a_clock_on_its_last_day(long seconds, string text)
    {
        var player = New();
        // Times are in milliseconds. Exactly 86,400 seconds still shows as a clock; 180,000 is 2 *
        // 86,400 + 2 * 3,600 and uses the day format. A time that has passed gives an empty text.
        Assert.Equal(text, ShopUtility.GetRemainTimeString(player, player.CurrentServerTime + seconds * 1000, _ => "{0} days {1} hours"));
    }

    [Fact]
    public void The_factory_makes_the_item_that_a_recipe_names()
    {
        var recipe = SmallTables.Of("building_factory_setting\nn_id n_item\n1 7").Core.BuildingFactorySetting[1];
        Assert.Equal(new ObjData { Type = ObjType.BattleItem, Id = 7, Num = 3 }, recipe.GetProduct(3));
    }

    [Fact]
    public void Trophies_lead_from_league_to_league()
    {
        var leagues = SmallTables.Of("pvp_league\nn_league n_required_trophy\n1 100\n2 300\n3 -1").Core.PvpLeague;
        // A league's number is what it takes to leave it: 99 trophies stay in league 1 and 100
        // reach league 2. The -1 marks the last league, which has no end.
        Assert.Equal([1, 1, 2, 3], new[] { 0, 99, 100, 300 }.Select(leagues.GetLeague));
        var without = SmallTables.Of("pvp_league\nn_league n_required_trophy\n1 100").Core.PvpLeague;
        // Without such a last row, 100 trophies fit no league; the number is then -1 and the name
        // falls back to text 06.
        Assert.Equal((-1, "PvP_league_text_06", "PvP_league_text_01"), (without.GetLeague(100), without.GetLeagueName(100), without.GetLeagueName(5)));
    }
}
