/*
 * Tests the cheat commands: who may use them, what they unlock, and that extreme numbers do no
 * damage. Play.Start takes the developer flag that decides whether the server accepts them. The
 * tests then use the cheated player for real commands, battles and mission checks, so a cheat must
 * leave a state that the game can go on with.
 */
using Game.Master;
using Game.Players;
using Msg;

namespace Game.Server.Tests;

public class CheatTests
{
    [Theory, InlineData(false), InlineData(true)]
    public async Task Cheats_work_only_for_developers(bool dev)
    {
        await using var play = await Play.Start(dev);
        int gems = play.State.BaseComp.Gems;
        Assert.Equal(dev ? Result.Ok : Result.FunctionNotSupported, play.Cheat(CheatCodeType.AddGem, 500));
        Assert.Equal(dev ? gems + 500 : gems, play.State.BaseComp.Gems);
    }

    [Fact]
    public async Task Cheats_open_every_quest_and_the_ends_of_the_missions()
    {
        await using var play = await Play.Start(dev: true);
        var me = play.State;
        var tables = play.State.Tables.Core;
        play.Cheat(CheatCodeType.SetS1OpenedQuest, 710);
        // For the daily dungeon the cheat names the quest before the one that opens: 1202 makes
        // 1203 playable. The cheat above names quest 710 itself.
        play.Cheat(CheatCodeType.SetDailyDungeon, 1202, 1);
        Assert.Equal(Result.Ok, play.Send(new StartQuestBattleCmd { QuestId = 710, DeckId = 1 }).Rcode);
        Assert.Equal(Result.Ok, play.Send(new StartQuestBattleCmd { QuestType = QuestType.DailyDungeon, QuestId = 1203, DeckId = 1 }).Rcode);

        play.Cheat(CheatCodeType.SetBuildingLevel, CityComponent.BaseId, 10);
        play.Cheat(CheatCodeType.SetSevenDaysMissionsFinished);
        Assert.Equal(MissionState.Complete, tables.WeekMission.GetState(me));
        foreach (var mission in tables.GardenMission.Records.Values.Where(mission => mission.Chapter == 1))
            play.Cheat(CheatCodeType.SetGardenMissionFinishedWithOneMissionId, mission.Id);
        Assert.Equal(MissionState.Complete, tables.GardenChapter[1].GetState(me));
    }

    /// <summary>Play compares both sides after each cheat.</summary>
    [Fact]
    public async Task No_numbers_in_a_cheat_break_the_player()
    {
        await using var play = await Play.Start(dev: true);
        var me = play.State;
        // Twelve calls for each type, all on the same player, so later cheats also meet what
        // earlier ones have left. A refusal is fine; only an internal error fails.
        foreach (var type in Enum.GetValues<CheatCodeType>())
            foreach (long first in new long[] { -1, 1, 5, 1101, 10004, long.MaxValue })
                foreach (long others in new long[] { 1, long.MaxValue })
                    Assert.NotEqual(Result.InternalError, play.Cheat(type, first, others, others, others));

        Assert.All(me.CharaComp.CharaList, hero => Assert.InRange(hero.Level, 1, me.Tables.Chara.GetCharaMaxLevel(hero.Rarity, hero.CharaRank)));
        Assert.All(me.ItemComp.ObjList, item => Assert.InRange(item.Id, 1, 100));
        Assert.NotEmpty(me.OpDataComp.MailListEx);
        // A sum that overflowed to a negative number would show here.
        Assert.True(me.BaseComp.Gems > 0 && me.QuestComp.QuestStamina > 0);
        play.StartClient();
        // The duel must be won, so it also fails if the cheats have left deck 1 too weak.
        play.Duel(win: true);
    }
}
