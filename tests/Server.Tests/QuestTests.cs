/*
 * Tests the life of a quest battle on the server: the start takes stamina and rolls the drops, the
 * end is judged by the replay in the report, and a win pays out. A test usually sends a start,
 * lets Fights.Win produce a record for the same player and quest, and sends that record in an
 * EndQuestBattleCmd. Continues, retreats, quick passes, level gifts and the daily dungeon are
 * covered too. The last test needs many wins and therefore calls Drops.Roll directly instead of
 * fighting.
 */
using Game.InGame.Battle;
using Game.Master.Core;
using Game.Players;
using Msg;
using BattleResult = Msg.BattleResult;

namespace Game.Server.Tests;

public class QuestTests
{
    /// <summary>
    /// Quest 201 appears below also as the pair (2, 1): 201 / 100 is 2, and 1 is left over.
    /// </summary>
    const int Quest = 201, Dungeon = 1101, Deck = 1;

    /// <summary>
    /// The tests share this one object, so none may change it. A test that needs another quest
    /// copies it first, as in new StartQuestBattleCmd(start).
    /// </summary>
    static readonly StartQuestBattleCmd start = new() { QuestId = Quest, DeckId = Deck };

    [Fact]
    public async Task A_won_battle_brings_what_was_rolled_at_its_start_once()
    {
        await using var play = await Play.Start();
        var me = play.State;
        int stamina = me.QuestComp.QuestStamina;
        var started = play.Send(start);
        Assert.Equal(stamina - me.Tables.Core.NormalAreaQuest[Quest].Stamina, me.QuestComp.QuestStamina);
        // The order matters further down, where Objs[0] is taken as the experience and Objs[1] as
        // the rice.
        Assert.Equal([ObjType.Exp, ObjType.Rice, ObjType.Iron], started.Drop.Objs.Take(3).Select(thing => thing.Type));
        // Rice and experience are noted after the start, so that the comparison below sees only
        // what the end of the battle paid.
        var rice = me.BaseComp.Rice;
        var exp = me.BaseComp.Exp;

        var won = Fights.Win(me, Fights.Quest(me, QuestType.S1Quest, Quest))!;
        var end = new EndQuestBattleCmd { QuestId = Quest, ReplayData = won.Record, IsWin = true };
        Assert.Equal(BattleResult.Win, play.Send(end).BattleResult);
        Assert.Equal((rice + started.Drop.Objs[1].Num, exp + started.Drop.Objs[0].Num, Quest), (me.BaseComp.Rice, me.BaseComp.Exp, me.BaseComp.S1QuestId));
        // Comparing with the full number held works because the new player has none of these
        // materials yet, and it needs each material to be listed once among the drops.
        foreach (var thing in started.Drop.Objs.Where(thing => thing.Type == ObjType.Material))
            Assert.Equal(thing.Num, me.ItemComp.GetItemNum(thing.Type, thing.Id));
        Assert.Equal(won.Stars, Stars(me.QuestComp.GetS1QuestAchievementResult(2, 1)));
        Assert.Equal((1, 1), (me.Profile.S1QuestPlayCount, me.MissionComp.GetDailyMissionNum(DailyMissionType.PveNormalTimes)));

        // A game that ended before it read the reply sends its report again.
        var paid = me.Save().Clone();
        Assert.Equal(BattleResult.Win, play.Send(end).BattleResult);
        // The same report may come twice and is answered with the same win, but a different record
        // for the finished battle is refused. Neither may alter the save, which is compared with
        // the copy taken above.
        Assert.Equal(BattleResult.Cheating, play.Send(new EndQuestBattleCmd(end) { ReplayData = "{}" }).BattleResult);
        Assert.Equal(paid, me.Save());
        // With quest 202 now running, the old report for 201 must still get its answer without
        // closing the new battle.
        play.Send(new StartQuestBattleCmd(start) { QuestId = Quest + 1 });
        Assert.Equal(BattleResult.Win, play.Send(end).BattleResult);
        Assert.Equal(Result.Ok, play.Send(new ContinueQuestBattleCmd { QuestId = Quest + 1 }).Rcode); // the other battle is still open
    }

    [Fact]
    public async Task A_record_that_does_not_lead_to_the_reported_end_earns_nothing()
    {
        await using var play = await Play.Start();
        // The records are an empty text, a JSON object without content, and the record of a battle
        // that was set up but in which no move was made.
        foreach (string record in new[] { "", "{}", new BattleCore(play.State.Tables.Core, Fights.Quest(play.State, QuestType.S1Quest, Quest)).Record })
        {
            // Each round starts a battle of its own, so a refusal comes from the record and not
            // from a missing battle.
            play.Send(start);
            // The copy is taken after the start, because the stamina for it is spent in any case.
            // From here on nothing may change.
            var before = play.State.Save().Clone();
            Assert.Equal(BattleResult.Cheating, play.Send(new EndQuestBattleCmd { QuestId = Quest, ReplayData = record, IsWin = true }).BattleResult);
            Assert.Equal(before, play.State.Save());
            // Next skips the lines it has read, so each round needs a new line of its own. The
            // text also fixes that the log shows just the end of the player's id.
            await play.Log.Next("The battle of player ***07 (Quest 201) does not count");
        }
    }

    [Fact]
    public async Task The_battle_is_judged_by_its_replay_with_the_team_of_its_start()
    {
        await using var play = await Play.Start(dev: true);
        var me = play.State;
        play.Send(start);
        // The hero is raised after the start, so the record made next comes from a stronger team
        // than the one that the server remembers for this battle.
        play.Cheat(CheatCodeType.SetChara, me.CharaComp.GetDeck(Deck)!.Chara1, 5, 60);
        string stronger = Fights.Win(me, Fights.Quest(me, QuestType.S1Quest, Quest))!.Record;
        Assert.Equal(BattleResult.Cheating, play.Send(new EndQuestBattleCmd { QuestId = Quest, ReplayData = stronger, IsWin = true }).BattleResult);

        var deck = me.CharaComp.GetDeck(Deck)!.Clone();
        deck.Item1 = me.ItemComp.ObjList.First().Id;
        // The item must be in the deck before the start, since the team of that moment is the one
        // that counts.
        play.Send(new SetDeckCmd { UpdateDeckList = { deck } });
        play.Send(start);
        var won = Fights.Win(me, Fights.Quest(me, QuestType.S1Quest, Quest))!;
        // Apart from the win and the record, the report is wrong on purpose: one item too many,
        // 999 blocks, a combo of 99 and each star inverted. The assertions below expect the
        // numbers of the replay instead.
        play.Send(new EndQuestBattleCmd
        {
            QuestId = Quest, ReplayData = won.Record, IsWin = true, UseItem1Num = won.UsedItems[0] + 1, MaxErasedBlocksInOneTurn = 999, MaxComboInOneTurn = 99,
            Condition1Achieved = !won.Stars[0], Condition2Achieved = !won.Stars[1], Condition3Achieved = !won.Stars[2],
        });
        Assert.Equal(won.Stars, Stars(me.QuestComp.GetS1QuestAchievementResult(2, 1)));
        Assert.Equal((won.MaxErased, won.MaxCombo), (me.Profile.MaxErasedBlocksInOneTurn, me.Profile.MaxComboInOneTurn));
        Assert.Equal(won.UsedItems[0], me.Profile.UsedBattleItemNum);
    }

    [Fact]
    public async Task A_continue_must_have_been_paid_for_and_only_while_a_battle_runs()
    {
        await using var play = await Play.Start();
        var me = play.State;
        // The record and the battles below all use this deck, so it is set before the first of
        // them.
        play.Send(new SetDeckCmd { UpdateDeckList = { new DeckData { Id = Deck, Chara1 = me.CharaComp.GetDeck(Deck)!.Chara1 } } });
        var goOn = new ContinueQuestBattleCmd { QuestId = Quest };
        // No battle has been started yet, so there is nothing to continue.
        Assert.Equal(Result.InvalidRequest, play.Send(goOn).Rcode);

        // The recorded fight contains one defeat before the win, so the server may accept it only
        // if one continue was paid for in the same battle.
        var end = new EndQuestBattleCmd
        {
            QuestId = Quest, ReplayData = Fights.Win(me, Fights.Quest(me, QuestType.S1Quest, Quest), defeats: 1)!.Record, IsWin = true,
        };
        play.Send(start);
        Assert.Equal(Result.Ok, play.Send(goOn).Rcode);
        play.Send(start); // what was paid for the battle before does not count
        Assert.Equal(BattleResult.Cheating, play.Send(end).BattleResult);
        // The refused report is followed by a new start, because a continue is accepted only while
        // a battle runs.
        play.Send(start);
        int gems = me.BaseComp.Gems;
        Assert.Equal(Result.Ok, play.Send(goOn).Rcode);
        Assert.Equal(gems - me.SystemConst.ContinueGem, me.BaseComp.Gems);
        Assert.Equal(BattleResult.Win, play.Send(end).BattleResult);
    }

    [Fact]
    public async Task A_retreat_costs_the_used_items_and_counts_for_no_mission()
    {
        await using var play = await Play.Start();
        var me = play.State;
        var deck = me.CharaComp.GetDeck(Deck)!.Clone();
        deck.Item1 = me.ItemComp.ObjList.First().Id;
        play.Send(new SetDeckCmd { UpdateDeckList = { deck } });
        int items = me.ItemComp.GetItemNum(ObjType.BattleItem, deck.Item1);
        play.Send(start);
        // Without IsWin and without a record this is a retreat. There is no replay to count items
        // in, so the reported number is taken from the stock, while the profile's count of used
        // items stays at 0.
        Assert.Equal(BattleResult.Lose, play.Send(new EndQuestBattleCmd { QuestId = Quest, UseItem1Num = 1 }).BattleResult);
        Assert.Equal((items - 1, 0), (me.ItemComp.GetItemNum(ObjType.BattleItem, deck.Item1), me.Profile.UsedBattleItemNum));
    }

    [Fact]
    public async Task Only_a_quest_that_was_won_with_all_stars_can_be_skipped()
    {
        const int Map = 41;
        await using var play = await Play.Start(dev: true);
        var me = play.State;
        play.Cheat(CheatCodeType.AddItem, (long)AddObjType.GeneralItem, Map, 5);
        var pass = new QuickPassQuestBattleCmd { QuestId = Quest, UsingItemId = Map, UsingItemNum = 3 };
        // This moves the story on to quest 205, so 201 lies behind the player but has no stars
        // yet. Being past a quest is not enough to skip it.
        play.Cheat(CheatCodeType.SetS1OpenedQuest, Quest + 4);
        Assert.Equal(Result.QuestNotOpened, play.Send(pass).Rcode);

        Assert.True(play.WinQuest(Quest));
        Assert.Equal(Quest + 4, me.BaseComp.S1QuestId); // winning an earlier quest again does not change the progress in the story
        // 201 / 100 is 2, the number under which the stars of this quest are kept. With 0b111 set
        // there, the same pass that was refused above is accepted.
        play.Cheat(CheatCodeType.SetQuestAchievement, Quest / 100, 0b111);
        var rice = me.BaseComp.Rice;
        var stamina = me.QuestComp.QuestStamina;
        var exp = me.BaseComp.Exp;
        var quest = me.Tables.Core.NormalAreaQuest[Quest];
        Assert.Equal(Result.Ok, play.Send(pass).Rcode);
        // Of 5 maps 3 are used, which leaves 2, and stamina is paid three times as if the quest
        // had been fought.
        Assert.Equal((2, stamina - 3 * quest.Stamina), (me.ItemComp.GetItemNum(ObjType.GeneralItem, Map), me.QuestComp.QuestStamina));
        Assert.Equal((rice + 3 * quest.DropRice, exp + 3 * quest.StageExp), (me.BaseComp.Rice, me.BaseComp.Exp));
        // One fought win and three skipped ones make 4, so a skipped quest counts for the profile
        // and the daily mission as well.
        Assert.Equal((4, 4), (me.Profile.S1QuestPlayCount, me.MissionComp.GetDailyMissionNum(DailyMissionType.PveNormalTimes)));

        play.Cheat(CheatCodeType.SetDailyDungeon, Dungeon, 1);
        Assert.Equal(Result.Ok, play.Send(new QuickPassQuestBattleCmd(pass) { QuestType = QuestType.DailyDungeon, QuestId = Dungeon, UsingItemNum = 2 }).Rcode);
        // The cheat already set one clear, and two passes make 3. The profile counts just the two
        // passes, as the cheat is no played battle.
        Assert.Equal((3, 2), (me.QuestComp.GetDailyDungeonRecord(Dungeon)!.ClearCount, me.Profile.DailyDungeonPlayCount));
    }

    [Fact]
    public async Task Every_level_that_experience_leads_through_has_its_gifts()
    {
        await using var play = await Play.Start(dev: true);
        var me = play.State;
        play.Cheat(CheatCodeType.SetPlayerLevel, 4);
        // Starting from level 4, these are levels 5, 6 and 7.
        var reached = Enumerable.Range(5, 3).Select(level => me.Tables.Core.UserLevel[level]).ToArray();
        int gems = me.BaseComp.Gems + reached.Sum(level => level.Gem);
        // ToList is needed: it fixes the numbers before the letter is taken, while a lazy query
        // would count the gifts themselves. Each sum starts from the present stock, so the three
        // levels must give different items.
        var items = reached.Select(level => Held(level) + level.ItemNum).ToList();

        // The letter holds exactly the experience that is missing to reach level 7, so that a
        // single payment leads through three levels.
        play.Cheat(CheatCodeType.AddJunkMails, 1, (int)ObjType.Exp, 0, reached[^1].AccumulateExp - me.BaseComp.Exp);
        play.Send(new TakeMailsCmd { Mails = { me.OpDataComp.MailListEx.LastId } });

        Assert.Equal(7, me.QuestComp.Level);
        Assert.Equal(gems, me.BaseComp.Gems);
        Assert.Equal(items, reached.Select(Held));

        int Held(UserLevelRecord level) => me.GetNum((ObjType)level.ItemType, level.ItemId);
    }

    [Fact]
    public async Task The_dungeons_of_the_day_are_open_every_day()
    {
        await using var play = await Play.Start();
        var dungeon = new StartQuestBattleCmd { QuestType = QuestType.DailyDungeon, QuestId = Dungeon, DeckId = Deck };
        // Three days in a row are tried with the same dungeon, so one that is closed on any of
        // them fails the test.
        for (int day = 0; day < 3; day++)
        {
            Assert.Equal(Result.Ok, play.Send(dungeon).Rcode);
            play.Time.Advance(TimeSpan.FromDays(1));
        }
    }

    [Fact]
    public async Task Drops_come_as_often_as_the_tables_say_and_the_first_wins_only_once()
    {
        const int Wins = 20_000;
        await using var play = await Play.Start();
        var me = play.State;
        var tables = play.State.Tables.Core;
        var quest = tables.NormalAreaQuest[210];
        // The player has not won quest 210 yet, so this roll must include something from its first
        // items.
        var first = Drops.Roll(quest, me, new Random(1)).Objs;
        Assert.Contains(quest.FirstItems, item => first.Any(thing => thing.Type == item.Type && thing.Id == item.Id));

        // From here on the quest counts as won, which keeps the drops of a first win out of the
        // large roll.
        me.BaseComp.S1QuestId = quest.Id;
        // ToDictionary throws on a repeated key, so the roll also has to add up each material in
        // one entry. The fixed seed makes the result the same in each run.
        var rolled = Drops.Roll(quest, me, new Random(1), Wins).Objs.Where(thing => thing.Type == ObjType.Material).ToDictionary(thing => thing.Id);
        // Draws are wins times chance times the mean number of draws. A rate of 5,000 with 1 to 3
        // draws gives 20,000 * 0.5 * 2 = 20,000. A material with 1 of 4 shares and a DropNum of 2
        // is then expected 20,000 / 4 * 2 = 10,000 times. Drops with FirstWin set are left out,
        // and a material that several drops share is summed up by its group.
        var expected =
            from drop in quest.Drops
            where drop.FirstWin == 0
            let things = tables.GeneralDropTable.Records.Values.Where(thing => thing.DropId == drop.DropId)
            let draws = Wins * drop.DropRate / 10_000d * (drop.MinDrop + drop.MaxDrop) / 2
            from thing in things
            where thing.DropType == (int)ObjType.Material
            group draws * thing.DropRate / things.Sum(other => other.DropRate) * thing.DropNum by thing.DropItemId;
        // The ids must match in both directions: no material may be missing and none may come that
        // the tables do not list. The amounts may differ by a tenth.
        Assert.Equal(expected.Select(material => material.Key).Order(), rolled.Keys.Order());
        Assert.All(expected, material => Assert.InRange(rolled[material.Key].Num, material.Sum() * 0.9, material.Sum() * 1.1));
    }

    static bool[] Stars(QuestAchievementResult stars) => [stars.Achieved1, stars.Achieved2, stars.Achieved3];
}
