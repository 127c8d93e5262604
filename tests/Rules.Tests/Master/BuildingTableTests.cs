/*
 * Tests how many buildings of a type each base level allows and which level brings the next one,
 * on a table with no row for level 5.
 */
using Game.Master.Core;

namespace Game.Tests.Master;

public class BuildingTableTests
{
    const int Forge = 6, Base = 9;
    readonly BuildingMaxSetting max = SmallTables.Of("building_max_setting\nn_id n_forge n_mine\n1 0 1\n2 0 1\n3 1 2\n4 2 2\n6 3 2").Core.BuildingMaxSetting;

    [Fact]
    public void The_base_allows_more_buildings_level_by_level()
    {
        // Level 5 has no row and gives 0.
        Assert.Equal([0, 0, 1, 2, 0], Enumerable.Range(1, 5).Select(level => max.GetMaxNum(Forge, level)));
        // The arguments after the type are the number owned, the current level and the last level.
        // If no level allows more, the last level comes back.
        Assert.Equal((3, 4, 4, 4), (max.GetNextBaseLevel(Forge, 0, 1, 4), max.GetNextBaseLevel(Forge, 1, 1, 4),
            max.GetNextBaseLevel(Forge, 2, 1, 4), max.GetNextBaseLevel(Forge, 0, 4, 4)));
        // The second argument ends the search: forges start at level 3, so a search up to 2 finds
        // 0.
        Assert.Equal((3, 0, 1), (max.GetUnlockLevel(Forge, 6), max.GetUnlockLevel(Forge, 2), max.GetUnlockLevel(2, 6)));
        Assert.Equal(0, max.GetUnlockLevel(1, 6));
    }

    [Fact]
    public void Bases_have_no_maximum_number()
    {
        Assert.Equal(0, max.GetMaxNum(Base, 5));
        // The missing row is noticed before the type, so only a level that exists throws.
        Assert.Equal("BuildingMaxSetting.GetMaxNum() 範囲外:masterId9", Assert.Throws<ArgumentException>(() => max.GetMaxNum(Base, 1)).Message);
    }
}
