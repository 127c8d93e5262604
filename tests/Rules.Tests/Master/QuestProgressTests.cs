/*
 * Follows one player through a small story and a daily dungeon and checks which records call
 * themselves open, won or complete. The constructor makes a player who has finished the tutorial
 * and won quest 101; the tests then change that player's components and ask the records again. The
 * Open helpers join the ids of the open records into one string, so a wrong order fails as well.
 * Steps within a test build on each other.
 */
using Game.Master;
using Game.Players;
using Game.Tests.Players;
using Msg;

namespace Game.Tests.Master;

/// <summary>Which quests and areas are open, won and complete for a player.</summary>
public class QuestProgressTests
{
    const long Hour = 3_600_000;

    /// <summary>
    /// Area 4 follows an area 99 that has no record, and area 5 has no quests. Ids of quests and
    /// stages begin with that of their area: 201 lies in area 2, 1101 in dungeon 11.
    /// </summary>
    readonly MasterSet tables = SmallTables.Of(
        "normal_area n_tutorial_area_id=1\nn_id n_previous_area_id\n1 0\n2 1\n3 2\n4 99\n5 4",
        "normal_area_quest\nn_id n_area_id\n101 1\n201 2\n202 2\n301 3\n401 4",
        "daily_dungeon_area\nn_area\n11",
        "daily_dungeon_stage\nn_id\n1101\n1102");
    readonly PlayerState player;

    public QuestProgressTests()
    {
        player = TestPlayer.New(tables);
        player.BaseComp.SetFlag(PlayerFlagsType.IsTutorialFinished);
        player.BaseComp.S1QuestId = 101;
    }

    string Open(IEnumerable<IAreaRecord> areas) => string.Join(' ', areas.Where(area => area.IsOpen(player)).Select(area => area.Id));
    string Open(IEnumerable<IQuestRecord> quests) => string.Join(' ', quests.Where(quest => quest.IsOpen(player)).Select(quest => quest.Id));

    [Fact]
    public void The_story_opens_quest_by_quest_and_area_by_area()
    {
        var areas = tables.Core.NormalArea.Records.Values;
        var quests = tables.Core.NormalAreaQuest.Records.Values;
        // The tutorial's area 1 is closed once the flag is set, though its quest 101 stays open.
        // Area 4 is open from the start because its predecessor does not exist.
        Assert.Equal("2 4", Open(areas));
        Assert.Equal("101 201 401", Open(quests));
        Assert.Equal(201, tables.Quest.GetLastQuest(player).Id);

        player.BaseComp.S1QuestId = 202;
        Assert.Equal("2 3 4", Open(areas));
        Assert.Equal("101 201 202 301 401", Open(quests));
        Assert.Equal(301, tables.Quest.GetLastQuest(player).Id);

        player.BaseComp.S1QuestId = 401;
        Assert.Equal("2 3 4 5", Open(areas));
        // Winning 401 opens area 5, which is complete at once because it has no quest left to win.
        Assert.Equal(AreaState.Complete, areas.Last().GetState(player));

        player.BaseComp.Flags = 0;
        Assert.Equal("1", Open(areas));
    }

    [Fact]
    public void Three_stars_complete_a_quest_and_all_quests_an_area()
    {
        IQuestRecord quest = tables.Core.NormalAreaQuest[201];
        var area = quest.GetAreaRecord()!;
        Assert.Equal((QuestState.None, AreaState.None), (quest.GetState(player), area.GetState(player)));

        player.BaseComp.S1QuestId = 202;
        // Area 2 and place 1 in it mean quest 201.
        player.QuestComp.AddS1QuestAchievement(2, 1, new(true, true, true));
        Assert.Equal((QuestState.Complete, AreaState.Clear), (quest.GetState(player), area.GetState(player)));

        player.QuestComp.AddS1QuestAchievement(2, 2, new(true, true, true));
        Assert.Equal(AreaState.Complete, area.GetState(player));
    }

    [Fact]
    public void A_daily_dungeon_follows_its_schedule()
    {
        var stages = tables.Core.DailyDungeonStage.Records.Values;
        Assert.Equal("", Open(stages));

        var schedule = new DungeonInfo
        {
            QuestType = QuestType.DailyDungeon, AreaId = 11, StartTime = player.CurrentServerTime - Hour, EndTime = player.CurrentServerTime + Hour,
        };
        player.QuestComp.DungeonInfoList.Put(schedule);
        Assert.Equal("1101", Open(stages));

        player.QuestComp.DungeonRecordList.Put(new() { QuestType = QuestType.DailyDungeon, QuestId = 1101, ClearCount = 1 });
        Assert.Equal("1101 1102", Open(stages));
        Assert.Equal(QuestState.Complete, stages.First().GetState(player));

        // The end itself no longer belongs to the schedule. The list holds this same object, so no
        // second Put is needed.
        schedule.EndTime = player.CurrentServerTime;
        Assert.Equal("", Open(stages));
    }
}
