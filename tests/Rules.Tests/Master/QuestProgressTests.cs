using Game.Master;
using Game.Players;
using Game.Tests.Players;
using Msg;

namespace Game.Tests.Master;

/// <summary>Which quests and areas are open, won and complete for a player.</summary>
public class QuestProgressTests
{
    const long Hour = 3_600_000;

    readonly MasterTables tables = SmallTables.Of(
        "normal_area n_tutorial_area_id=1\nn_id n_previous_area_id\n1 0\n2 1\n3 2\n4 99\n5 4",
        "normal_area_quest\nn_id n_area_id\n101 1\n201 2\n202 2\n301 3\n401 4",
        "daily_dungeon_area\nn_area\n11",
        "daily_dungeon_stage\nn_id\n1101\n1102");
    readonly PlayerState player;

    public QuestProgressTests()
    {
        player = TestPlayer.New(tables);
        player.Base.SetFlag(PlayerFlagsType.IsTutorialFinished);
        player.Base.S1QuestId = 101;
    }

    string Open(IEnumerable<IAreaRecord> areas) => string.Join(' ', areas.Where(area => area.IsOpen(player)).Select(area => area.Id));
    string Open(IEnumerable<IQuestRecord> quests) => string.Join(' ', quests.Where(quest => quest.IsOpen(player)).Select(quest => quest.Id));

    [Fact]
    public void The_story_opens_quest_by_quest_and_area_by_area()
    {
        var areas = tables.Core.NormalArea.Records.Values;
        var quests = tables.Core.NormalAreaQuest.Records.Values;
        Assert.Equal("2 4", Open(areas));
        Assert.Equal("101 201 401", Open(quests));
        Assert.Equal(201, tables.Quest.GetLastQuest(player).Id);

        player.Base.S1QuestId = 202;
        Assert.Equal("2 3 4", Open(areas));
        Assert.Equal("101 201 202 301 401", Open(quests));
        Assert.Equal(301, tables.Quest.GetLastQuest(player).Id);

        player.Base.S1QuestId = 401;
        Assert.Equal("2 3 4 5", Open(areas));
        Assert.Equal(ClearStatus.Complete, areas.Last().GetStatus(player));

        player.Base.Flags = 0;
        Assert.Equal("1", Open(areas));
    }

    [Fact]
    public void Three_stars_complete_a_quest_and_all_quests_an_area()
    {
        IQuestRecord quest = tables.Core.NormalAreaQuest[201];
        var area = quest.GetAreaRecord()!;
        Assert.Equal((ClearStatus.None, ClearStatus.None), (quest.GetStatus(player), area.GetStatus(player)));

        player.Base.S1QuestId = 202;
        player.Quest.AddS1QuestAchievement(2, 1, new(true, true, true));
        Assert.Equal((ClearStatus.Complete, ClearStatus.Clear), (quest.GetStatus(player), area.GetStatus(player)));

        player.Quest.AddS1QuestAchievement(2, 2, new(true, true, true));
        Assert.Equal(ClearStatus.Complete, area.GetStatus(player));
    }

    [Fact]
    public void A_daily_dungeon_follows_its_schedule()
    {
        var stages = tables.Core.DailyDungeonStage.Records.Values;
        Assert.Equal("", Open(stages));

        var schedule = new DungeonInfo
        {
            QuestType = QuestType.DailyDungeon, AreaId = 11, StartTime = player.Clock.Now - Hour, EndTime = player.Clock.Now + Hour,
        };
        player.Quest.DungeonInfoList.Put(schedule);
        Assert.Equal("1101", Open(stages));

        player.Quest.DungeonRecordList.Put(new() { QuestType = QuestType.DailyDungeon, QuestId = 1101, ClearCount = 1 });
        Assert.Equal("1101 1102", Open(stages));
        Assert.Equal(ClearStatus.Complete, stages.First().GetStatus(player));

        schedule.EndTime = player.Clock.Now;
        Assert.Equal("", Open(stages));
    }
}
