/*
 * Tests the states, progress, titles and links of garden, daily and weekly missions. A mission
 * works out its state from the player each time it is asked, so tests change the player step by
 * step and read all states again through Status. Later steps in a test build on the earlier ones
 * and cannot be reordered. Each test has a new player with the tutorial over and garden chapter 1
 * current.
 */
using Game.Master;
using Game.Players;
using Game.Tests.Players;
using Msg;

namespace Game.Tests.Master;

public class MissionTests
{
    /// <summary>
    /// Mission 12 waits for mission 11 and for base level 5, and mission 21 belongs to chapter 2.
    /// Day 2 of the week has no mission, which one test needs.
    /// </summary>
    readonly MasterSet tables = SmallTables.Of(
        "normal_area\nn_id s_name\n2 meadow",
        "normal_area_quest\nn_id n_area_id s_name_id\n201 2 first\n202 2 second",
        "building_type\nn_id s_name\n6 forge",
        "garden_chapter\nn_id\n1\n2\n3",
        "garden_mission\nn_id n_chapter n_type n_value n_value_2 n_value_3 s_text n_completed n_unlock_palacelv s_error_text\n"
            + "11 1 3 201 0 0 win 0 0 x\n12 1 4 1 6 2 build 11 5 needs\n21 2 6 1 5 0 heroes 0 0 x",
        "daily_mission\nn_id n_type n_value n_value_2 n_point s_text n_unlock_stage s_error_text\n1 13 2 1 30 use 0 x\n2 2 1 0 20 duel 202 needs",
        "daily_mission_bouns\nn_id n_point\n1 30\n2 50",
        "week_mission n_last_reward_days=3 n_mission_open_time=10\nn_id n_days n_type n_value\n1 1 11 201\n2 3 1 5");
    readonly PlayerState player;

    public MissionTests()
    {
        player = TestPlayer.New(tables);
        player.BaseComp.SetFlag(PlayerFlagsType.IsTutorialFinished);
        player.BaseComp.GardenMissionChapter = 1;
    }

    string Status(IEnumerable<IMission> missions) => string.Join(' ', missions.Select(mission => mission.GetState(player)));
    /// <summary>
    /// Shows the text id and the raw arguments, so no text table is needed.
    /// </summary>
    static string Say(Phrase? phrase) => phrase == null ? "" : $"{phrase.TextId}({string.Join(',', phrase.Arguments)})";

    [Fact]
    public void Garden_missions_follow_one_another_and_fill_their_chapter()
    {
        var missions = tables.Core.GardenMission.Records.Values;
        // Mission 12 is locked by mission 11, mission 21 by its chapter.
        Assert.Equal("Open Lock Lock", Status(missions));

        player.BaseComp.S1QuestId = 201;
        Assert.Equal("Complete Lock Lock", Status(missions));

        // Taking the reward, not just finishing, frees the next mission. It then shows Conditions,
        // because the base is below level 5.
        player.MissionComp.GardenMissionList.Put(new() { MissionId = 11, IsGetReward = 1 });
        Assert.Equal("Taken Conditions Lock", Status(missions));
        Assert.Equal("needs(5)", Say(tables.Core.GardenMission[12].ConditionText(player)));

        player.CityComp.BuildingList.Put(new() { Id = CityComponent.BaseId, Category = BuildingCategoryType.Building, MasterId = 9, Level = 5 });
        player.CityComp.BuildingList.Put(new() { Id = 2, Category = BuildingCategoryType.Building, MasterId = 6, Level = 2, ActionStartTime = 1 });
        Assert.Equal("Taken Open Lock", Status(missions)); // an upgrade counts when its end has been reported
        player.CityComp.GetBuilding(2)!.ActionStartTime = 0;
        Assert.Equal("Taken Complete Lock", Status(missions));
        // A chapter counts rewards taken, so a finished mission 12 does not complete it yet.
        Assert.Equal("Open Lock Lock", Status(tables.Core.GardenChapter.Records.Values));

        player.MissionComp.GardenMissionList.Put(new() { MissionId = 12, IsGetReward = 1 });
        Assert.Equal("Complete Lock Lock", Status(tables.Core.GardenChapter.Records.Values));

        // Moving the current chapter on turns the one before it to Taken and opens the new one.
        player.BaseComp.GardenMissionChapter = 2;
        Assert.Equal("Taken Open Lock", Status(tables.Core.GardenChapter.Records.Values));
    }

    [Fact]
    public void Chests_count_the_points_that_were_taken()
    {
        var chests = tables.Core.DailyMissionBouns.Records.Values;
        player.MissionComp.CountDailyMission(DailyMissionType.UseAddResourceItemTimes, 2);
        Assert.Equal("Complete Conditions", Status(tables.Core.DailyMission.Records.Values));
        // The text names the quest that is needed, 202, by its name from the table.
        Assert.Equal("needs(second)", Say(tables.Core.DailyMission[2].ConditionText(player)));
        // The mission is finished, but its 30 points count only once they are taken.
        Assert.Equal("Open Open", Status(chests));

        player.MissionComp.UpdateDailyMissionRecordPoint(DailyMissionType.UseAddResourceItemTimes);
        Assert.Equal("Complete Open", Status(chests));
        // 30 of the 50 points are there.
        Assert.Equal(.6f, chests.Last().GetProgress(player));

        player.MissionComp.UpdateDailyMissionRecordBonus(1);
        Assert.Equal("Taken Open", Status(chests));
    }

    [Fact]
    public void A_day_without_missions_counts_as_done()
    {
        player.MissionComp.SevenDaysMissionTakenRecordList.Add(1);
        // Day 1 is taken and day 2 has nothing to do, so day 2 already counts as reached.
        Assert.Equal((2, MissionState.Open), (tables.Core.WeekMission.GetArrivedNum(player), tables.Core.WeekMission.GetState(player)));

        player.MissionComp.SevenDaysMissionTakenRecordList.Add(2);
        // Day 3 equals n_last_reward_days, which completes the week.
        Assert.Equal((3, MissionState.Complete), (tables.Core.WeekMission.GetArrivedNum(player), tables.Core.WeekMission.GetState(player)));
    }

    [Fact]
    public void Titles_name_what_is_meant_and_links_lead_there()
    {
        var garden = tables.Core.GardenMission;
        var daily = tables.Core.DailyMission;
        var week = tables.Core.WeekMission;
        // Ids in the values become names where the type calls for it: 201 gives its area and
        // quest, 6 gives the forge. The last mission keeps its plain numbers.
        Assert.Equal(["win(meadow,first,0)", "build(1,forge,2)", "heroes(1,5,0)"], garden.Records.Values.Select(m => Say(m.Title)));
        Assert.Equal(["[menu:stage:201]", "[menu:closeall][building:Forge:1][attention:ButtonUpgrade]", "[menu:closeall][menu:chara]"],
            garden.Records.Values.Select(m => m.NavigationCommand));
        Assert.Equal("use(2,Resource_Rice)", Say(daily[1].Title));
        // The value 201 is a quest, not an amount, so that mission asks for 1; the other asks for
        // its value 5.
        Assert.Equal((1, 5), (week[1].RequestNum, week[2].RequestNum));
        // Say looks up text arguments as ids too, so rice becomes Reis, while the number goes in
        // unchanged.
        Assert.Equal("2 of Reis", new Phrase("many", 2, "rice").Say(id => id switch { "many" => "{0} of {1}", "rice" => "Reis", _ => id }));
    }
}
