/*
 * Checks single rules by which records group, filter or name their contents, each on tables of a
 * few lines from SmallTables.Of.
 */
using Game.Asset;
using Game.Master.Core;
using Msg;

namespace Game.Tests.Master;

public class RecordTests
{
    [Fact]
    public void Pages_of_a_tutorial_are_grouped_between_its_stories()
    {
        var parts = SmallTables.Of("tutorial_trigger\nn_id n_trigger s_scenario\n3 7\n1 7\n2 7 story\n5 8\n4 7").Core.TutorialTrigger.GetParts(7);
        // Records are taken by id, not in the order of the table. Record 2 has a story and so
        // stands alone, which parts page 1 from pages 3 and 4; record 5 has another trigger.
        Assert.Equal(["1", "2", "3,4"], parts.Select(part => string.Join(',', part.Select(record => record.Id))));
    }

    [Fact]
    public void Rewards_leave_out_empty_places()
    {
        var pass = SmallTables.Of(
            "vip_pass\nn_id n_type_1 n_id_1 n_num_1 n_type_2 n_id_2 n_num_2 n_type_3 n_id_3 n_num_3\n1 3 0 500 0 5 5 21 62 1").Shop.VipPass[1];
        // A type of 0 marks an empty place, even though its id and number are filled in.
        Assert.Equal([new() { Type = ObjType.Rice, Num = 500 }, new() { Type = ObjType.GeneralItem, Id = 62, Num = 1 }], pass.GetReward());
    }

    [Fact]
    public void A_recipe_without_a_rule_of_its_own_takes_the_last()
    {
        var list = SmallTables.Of("equipment_list\nn_id n_choose_rule_1 n_choose_rule_2 n_choose_rule_20\n5 1 2 0\n6 0 0 1").Gacha.EquipmentList;
        // Only the value 1 allows a rule; the 2 in the second column does not.
        Assert.Equal([true, false, false, false], new[] { 1, 2, 20, 0 }.Select(list[5].IsMadeBy));
        // Rule 0 has no column and is answered from that of rule 20.
        Assert.Equal([false, false, true, true], new[] { 1, 2, 20, 0 }.Select(list[6].IsMadeBy));
    }

    [Fact]
    public void Pictures_are_looked_for_under_the_records_own_name_first()
    {
        var core = SmallTables.Of(
            "equipment_table\nn_id s_icon_id\n12 sword",
            "building_academy_research_group\nn_gorup_id s_icon_id\n5 abc").Core;
        Assert.Equal(["sword", "Icons/Equip/00012", "Icons/Equip/sample_equip"], AssetAddress.Icon(new ObjData { Type = ObjType.Equipment, Id = 12 }, core));
        // Addresses are listed in the order in which they are to be tried, with the general sample
        // picture last. The number is padded with zeros, to five digits for equipment and to three
        // for research.
        Assert.Equal(["abc", "Icons/Research/abc", "Icons/Research/005", "Icons/Research/sample_item"],
            AssetAddress.Icon(core.BuildingAcademyResearchGroup[5]));
        Assert.Equal("Core/Area/1234/AreaBg", AssetAddress.AreaBg(1234)[0]);
        Assert.Empty(AssetAddress.Icon(new ObjData { Type = ObjType.Rice }, core));
    }
}
