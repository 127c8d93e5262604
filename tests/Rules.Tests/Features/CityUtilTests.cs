/*
 * Tests the city rules: production, building and decoration limits, road neighbours, crafting
 * counts, upgrade times and the short time format. The numbers come from a small table set written
 * as text, and a player is built on it. xUnit makes a new instance for each test case, so each
 * starts with only a level 1 base added here. Tests then add buildings through Build, Place or
 * Why, and these stay in the player for the rest of the test.
 */
using Game.City;
using Game.Master;
using Game.Players;
using Game.Tests.Master;
using Game.Tests.Players;
using Msg;

namespace Game.Tests.Features;

public class CityUtilTests
{
    const int Forge = 6, Base = 9, Road = 1, Bench = 2;

    /// <summary>
    /// Each string is one table: its name, its column names, then its rows. Here
    /// building_max_setting allows 0, 1 and 2 forges at base levels 1, 2 and 3, and the assertions
    /// below rest on that.
    /// </summary>
    readonly MasterSet tables = SmallTables.Of(
        "building_type\nn_id n_priority s_name\n6 1 forge\n9 -1 castle",
        "building_max_setting\nn_id n_forge\n1 0\n2 1\n3 2",
        "building_upgrade\nn_id n_type n_level n_time\n1 6 1 101",
        "decoration_type\nn_id n_road n_max_num n_unlock_level\n1 1 9 1\n2 0 1 3",
        "building_resource\nn_id n_type n_level n_storage_total n_production_per_hour_total\n1 1 1 400 100",
        "building_forge_setting\nn_id n_material1 n_material1_num n_resource1 n_resource1_num\n1 16 3 2 500\n2 0 0 2 500");
    readonly PlayerState player;

    public CityUtilTests()
    {
        player = TestPlayer.New(tables);
        Build(CityComponent.BaseId, Base, 1);
    }

    /// <summary>
    /// Putting an id that is already there replaces the entry, which is how tests raise the base
    /// level.
    /// </summary>
    void Build(int id, int masterId, int level) =>
        player.CityComp.BuildingList.Put(new() { Id = id, Category = BuildingCategoryType.Building, MasterId = masterId, Level = level });
    /// <summary>
    /// Level 0 means that the decoration is owned but lies in stock.
    /// </summary>
    void Place(int id, int masterId, int x, int y, int level = 1) =>
        player.CityComp.BuildingList.Put(new() { Id = id, Category = BuildingCategoryType.Decoration, MasterId = masterId, X = x, Y = y, Level = level });

    /// <summary>
    /// Sets the base level and the forges from id 10 up, then gives the reason against another
    /// forge, or an empty text if there is none. A reason without arguments ends in a space. Forges
    /// from earlier calls remain unless their id is used again.
    /// </summary>
    string Why(int baseLevel, params int[] forges)
    {
        Build(CityComponent.BaseId, Base, baseLevel);
        for (int i = 0; i < forges.Length; i++) Build(10 + i, Forge, forges[i]);
        return CityUtil.CheckBuildingPossible(player, tables.Core.BuildingType[Forge]) is { } why ? $"{why.TextId} {string.Join(' ', why.Arguments)}" : "";
    }

    [Theory, InlineData(0, 0), InlineData(90, 150), InlineData(600, 400)]
    public void Produce_grows_with_time_until_the_store_is_full(int minutes, int waiting)
    {
        // At 100 per hour, 90 minutes give 150, while 600 minutes would give 1000 and stop at the
        // store's 400. The way back takes 3,600,000 / 100 = 36,000 ms for each unit.
        var field = tables.Core.BuildingResource[1];
        Assert.Equal(waiting, CityRequestUtility.CalcResourceCollectableNum(new() { LastCollectTime = 5000 }, field, 5000 + minutes * 60_000L));
        Assert.Equal(waiting * 36_000L, CityRequestUtility.CalcCollectionDiffTime(field, waiting));
    }

    [Fact]
    public void The_castle_says_when_more_can_be_built()
    {
        // Level 1 allows no forge and level 2 is the first that does, hence the argument 2.
        Assert.Equal("BUD_WARNING_INSUFF_UNLOCK 2", Why(1));
        Assert.Equal("", Why(2));
        // The one forge of level 2 is used up, so the text names level 3, where a second is
        // allowed.
        Assert.Equal("BUD_WARNING_INSUFF_ARSENAL 3 forge", Why(2, 1));
        Assert.Equal("", Why(3, 1));
        // Depends on the call before it: base level 3 with one forge leaves room for one more.
        Assert.Equal(1, CityUtil.GetBuildingPossible(player));
        // No higher base level allows a third forge, so the text names no level to aim for.
        Assert.Equal("BUD_PLACEMENT_UPPER_LIMIT ", Why(3, 2, 3));
        Assert.Equal((11, 10), (CityUtil.GetBuildingDataFromFirstType(player, BuildingType.Forge, true)!.Id,
            CityUtil.GetBuildingDataFromFirstType(player, BuildingType.Forge, false)!.Id));
    }

    [Fact]
    public void A_decoration_with_an_old_time_keeps_no_finished_building_from_being_reported()
    {
        Place(2, Bench, 0, 0);
        Build(3, Forge, 1);
        // Both start times are long past and the bench has the lower id, yet the forge must be the
        // one reported.
        foreach (int id in new[] { 2, 3 }) player.CityComp.GetBuilding(id)!.ActionStartTime = 1;
        Assert.Equal(3, player.CityComp.GetEndedAction()?.Id);
    }

    [Fact]
    public void Decorations_in_stock_do_not_count_as_placed()
    {
        var bench = tables.Core.DecorationType[Bench];
        // The bench unlocks at base level 3 and the base is still at level 1.
        Assert.Equal("BUD_WARNING_INSUFF_UNLOCK", CityUtil.CheckDecorationPossible(player, bench)!.TextId);
        Build(CityComponent.BaseId, Base, 3);
        Place(20, Bench, 0, 0, level: 0);
        Assert.Null(CityUtil.CheckDecorationPossible(player, bench));
        // Nine roads and one bench may still be placed, which makes 10; the bench in stock takes
        // nothing off.
        Assert.Equal((20, 10), (CityUtil.GetUnusedDecorationId(player, Bench), CityUtil.GetDecorationPossible(player)));
        Place(21, Bench, 5, 5);
        Assert.Equal("BUD_PLACEMENT_UPPER_LIMIT", CityUtil.CheckDecorationPossible(player, bench)!.TextId);
    }

    [Fact]
    public void A_road_joins_those_of_its_kind_that_lie_beside_it()
    {
        // Only the first two count for the cell (5, 5). The third is a neighbour too but lies in
        // stock, and the bench is no road of this kind.
        Place(20, Road, 4, 5);
        Place(21, Road, 5, 4);
        Place(22, Road, 6, 5, level: 0);
        Place(23, Bench, 6, 6);
        Assert.Equal(CellAround.Left | CellAround.Lower, CityUtil.GetAroundRoad(player, Road, 5, 5));
    }

    [Fact]
    public void Materials_limit_how_often_something_can_be_made()
    {
        player.ItemComp.ObjList.Put(new() { Type = ObjType.Material, Id = 16, Num = 7 });
        // Recipe 1 takes 3 of the 7 materials each time, so 7 / 3 gives 2. Recipe 2 names no
        // material and gives 1. Both cost the same resource, so that cost is not what sets them
        // apart.
        Assert.Equal([2, 1], tables.Core.BuildingForgeSetting.Records.Values.Select(recipe => CityUtil.GetCountMax(player, recipe.Recipe)));
        // Level 2 has no row in building_upgrade, which gives -1.
        Assert.Equal((101, -1), (CityUtil.GetUpgradeTime(player, Forge, 1), CityUtil.GetUpgradeTime(player, Forge, 2)));
    }

    /// <summary>
    /// The largest unit has no leading zero and the smaller ones have two digits. 90061 is 86400 +
    /// 3600 + 60 + 1, one of each unit.
    /// </summary>
    [Theory]
    [InlineData(0, "")]
    [InlineData(59, "59s")]
    [InlineData(60, "1m00s")]
    [InlineData(3725, "1h02m05s")]
    [InlineData(90061, "1d01h01m01s")]
    public void Times_are_short(int seconds, string text) => Assert.Equal(text, CityUtil.FormatTimeStr(seconds));
}
