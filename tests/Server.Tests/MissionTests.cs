/*
 * Checks garden, daily and seven-day missions from the first step to the claimed reward. Finish
 * repeats an action until a mission is complete, and Claim sends the request twice and compares
 * the player's belongings. Tests about rewards, chests and resets skip the work with cheats that
 * finish missions. Daily missions pay points, points open chests, and chests earned but left
 * closed come by letter after the reset; EarnChests and ChestLetters serve the tests of that path.
 */
using Game.Master;
using Game.Master.Core;
using Game.Pack;
using Game.Players;
using Microsoft.Extensions.Time.Testing;
using Msg;

namespace Game.Server.Tests;

public class MissionTests
{
    /// <summary>
    /// A mission that is still open after this many steps fails the test, so an action without
    /// effect cannot loop forever.
    /// </summary>
    const int MaxSteps = 60;

    static CoreTables Tables => Play.Tables.Core;

    /// <summary>Asserts that a claim gives exactly its rewards, and only once.</summary>
    static void Claim<TReply>(Play play, ICmd<TReply> cmd, IBonus? mission = null) where TReply : class, IReply, new()
    {
        // Heroes are left out of the comparison of numbers. Without a mission the list is empty,
        // and only the two replies are checked.
        var counted = mission?.GetBonus(Tables).Rewards.Where(thing => thing.Type != ObjType.Chara).ToList() ?? [];
        // ToList fixes the expected numbers before the request is sent. With 100 gems and a reward
        // of 50, 150 are due. A thing listed twice in one reward would get two separate sums, so
        // rewards passed here must name a thing once.
        var due = counted.Select(thing => play.State.GetNum(thing.Type, thing.Id) + thing.Num).ToList();
        Assert.Equal(Result.Ok, play.Send(cmd).Rcode);
        Assert.Equal(Result.MissionRewardIsAlreadyTaken, play.Send(cmd).Rcode);
        // Compared after both requests, so a refused second claim that still paid would show here.
        Assert.Equal(due, counted.Select(thing => play.State.GetNum(thing.Type, thing.Id)));
    }

    static void Finish(Play play, IMission mission, System.Action step)
    {
        // A mission that earlier steps have already completed needs none of its own. One that is
        // already taken also ends the loop, but fails the assertion below.
        for (int i = 0; i < MaxSteps && mission.GetState(play.State) == MissionState.Open; i++) step();
        Assert.True(mission.GetState(play.State) == MissionState.Complete, $"{mission.GetType().Name} {mission.Id} is {mission.GetState(play.State)}.");
    }

    /// <summary>The first three chapters contain garden missions of every type.</summary>
    [Fact]
    public async Task Missions_of_every_type_are_finished_by_real_requests_and_claimed()
    {
        await using var play = await Play.Start(dev: true);
        var actions = new MissionActions(play);
        foreach (var chapter in Tables.GardenChapter.Records.Values.Take(3))
        {
            foreach (var mission in Tables.GardenMission.OfChapter(chapter.Id))
            {
                Finish(play, mission, () => actions.Step((GardenMissionType)mission.Type, mission.Value, mission.Value2));
                Claim(play, new GetGardenMissionRewardCmd { MissionId = mission.Id }, mission);
                // Progress must stay full after the claim.
                Assert.Equal(1, mission.GetProgress(play.State));
            }
            Claim(play, new GetGardenMissionChapterRewardCmd { ChapterId = chapter.Id }, chapter);
        }
        // The step of the loop moves the clock by a day and logs in again. It also runs after day
        // 7, so the last assertion sees the week's state on the day after.
        for (int day = 1; day <= 7; day++, play.Time.Advance(TimeSpan.FromDays(1)), play.StartClient())
        {
            // Daily missions are played on the first three days only; later days serve the
            // seven-day missions alone.
            foreach (var mission in Tables.DailyMission.Records.Values.Where(_ => day <= 3))
            {
                Finish(play, mission, () => actions.Step((DailyMissionType)mission.Type, mission.Value, mission.Value2));
                // This request pays points and no things, so no mission is passed for comparison.
                Claim(play, new GetDailyMissionPointCmd { MissionType = (DailyMissionType)mission.Type });
            }
            foreach (var mission in Tables.WeekMission.OfDay(day))
            {
                Finish(play, mission, () => actions.Step((SevenDaysMissionType)mission.Type, mission.Value, mission.Value2));
                Claim(play, new GetSevenDaysMissionRewardCmd { MissionId = mission.Id }, mission);
            }
        }
        Assert.Equal(MissionState.Complete, Tables.WeekMission.GetState(play.State));
    }

    [Fact]
    public async Task Every_chapter_moves_the_wall_by_one_level_and_opens_the_next()
    {
        await using var play = await Play.Start(dev: true);
        var me = play.State;
        // Counted before the first claim, because chapters also add to the building list; the last
        // assertion expects it to have grown.
        int things = me.CityComp.BuildingList.Count();
        foreach (var chapter in Tables.GardenChapter.Records.Values)
        {
            var cmd = new GetGardenMissionChapterRewardCmd { ChapterId = chapter.Id };
            // Asked before the chapter's own missions are finished, which also shows that claiming
            // the chapter before did not carry over.
            Assert.Equal(Result.MissionIsNotFinishedYet, play.Send(cmd).Rcode);
            foreach (var mission in Tables.GardenMission.OfChapter(chapter.Id))
                play.Cheat(CheatCodeType.SetGardenMissionFinishedWithOneMissionId, mission.Id);
            Claim(play, cmd, chapter);
            // After chapter 1 both numbers are 2. The missions' own rewards are not claimed here,
            // as finished missions are enough for the chapter.
            Assert.Equal((chapter.Id + 1, chapter.Id + 1), (me.BaseComp.GardenMissionChapter, me.BaseComp.WallLevel));
        }
        Assert.True(me.CityComp.BuildingList.Count() > things);
    }

    [Fact]
    public async Task Chests_open_by_points_pay_mana_above_its_limit_and_close_at_the_reset()
    {
        await using var play = await Play.Start(dev: true);
        play.Cheat(CheatCodeType.AddResource, (int)ResourceType.Mana, 1_000_000);
        play.Cheat(CheatCodeType.SetS1OpenedQuest, 210);
        Assert.Equal(Result.MissionPointIsNotEnoughToGetTheReward, play.Send(new GetDailyMissionBonusCmd { Id = 1 }).Rcode);
        var missions = Tables.DailyMission.Records.Values.Take(8).ToList();
        foreach (var mission in missions)
        {
            play.Cheat(CheatCodeType.SetDailyMissionFinishedWithOneMissionId, mission.Id);
            Claim(play, new GetDailyMissionPointCmd { MissionType = (DailyMissionType)mission.Type });
        }
        foreach (var chest in Tables.DailyMissionBouns.Records.Values) Claim(play, new GetDailyMissionBonusCmd { Id = chest.Id }, chest);
        Assert.True(play.State.BaseComp.Mana > play.State.BaseComp.ManaMaxNum);
        // Claim sent each request twice, yet only the eight accepted ones may count.
        Assert.Equal(missions.Count, play.State.Profile.TakeDailyMissionRewardCount);

        play.Time.Advance(TimeSpan.FromDays(1));
        play.StartClient();
        // The reply names missing points and not a taken reward, so the reset has cleared the
        // points as well as the opened chests.
        Assert.Equal(Result.MissionPointIsNotEnoughToGetTheReward, play.Send(new GetDailyMissionBonusCmd { Id = 1 }).Rcode);
    }

    /// <summary>Two chests with gems are left when the day ends. Two were opened, and the points for the last one were not collected.</summary>
    [Theory, InlineData(true, 1), InlineData(false, 3)]
    public async Task What_is_left_in_earned_chests_comes_in_one_letter_at_the_reset(bool staysOnline, int days)
    {
        await using var play = await Play.Start(dev: true);
        foreach (var mission in Tables.DailyMission.Records.Values) play.Cheat(CheatCodeType.SetDailyMissionFinishedWithOneMissionId, mission.Id);
        // All missions are finished, but points are collected only up to the threshold of chest 4.
        EarnChests(play, 4);
        foreach (int id in new[] { 1, 3 }) Assert.Equal(Result.Ok, play.Send(new GetDailyMissionBonusCmd { Id = id }).Rcode);
        play.Time.Advance(TimeSpan.FromDays(days));
        if (staysOnline) play.Send(new GetSyncDataCmd());
        else play.StartClient();

        var letter = Assert.Single(ChestLetters(play));
        var left = new[] { 2, 4 }.SelectMany(id => Tables.DailyMissionBouns[id].GetBonus(Tables).Rewards).ToLookup(thing => (thing.Type, thing.Id));
        // Both chests may hold the same thing, so amounts are summed by type and id: with 100 gems
        // owned, chests of 30 and 50 make 180 due. The list is fixed before the letter is taken.
        var due = left.Select(same => play.State.GetNum(same.Key.Type, same.Key.Id) + same.Sum(thing => thing.Num)).ToList();
        Assert.Equal([letter.Id], play.Send(new TakeMailsCmd { Mails = { letter.Id } }).TakenMails);
        Assert.Equal(due, left.Select(same => play.State.GetNum(same.Key.Type, same.Key.Id)));

        play.Time.Advance(TimeSpan.FromDays(1));
        play.StartClient();
        // The letter stays in the box after it is taken, so one letter here means that the next
        // reset sent no second one.
        Assert.Single(ChestLetters(play));
    }

    /// <summary>The date is wrong by some days, twice. In between, the player earns another chest on the real day.</summary>
    [Theory, InlineData(-9), InlineData(-1), InlineData(1), InlineData(9)]
    public async Task A_chest_is_paid_once_although_the_date_leaves_its_day_and_returns(int daysAhead)
    {
        await using var play = await Play.Start(dev: true);
        for (int chests = 1; chests <= 2; chests++)
        {
            EarnChests(play, chests);
            // Only the date is moved. The timestamps of MachineTime ignore DateError, so no time
            // passes for the game.
            play.Time.DateError = TimeSpan.FromDays(daysAhead);
            play.StartClient();
            play.Time.DateError = default;
            play.StartClient();
            // The first round leaves one letter. The second adds one for the new chest only,
            // without paying chest 1 again.
            Assert.Equal(chests, ChestLetters(play).Length);
            // A chest paid by letter counts as taken, also once the date is right again.
            Assert.Equal(Result.MissionRewardIsAlreadyTaken, play.Send(new GetDailyMissionBonusCmd { Id = chests }).Rcode);
        }
        play.Time.Advance(TimeSpan.FromDays(1));
        play.StartClient();
        // The real reset adds nothing: there are still two letters, each with the rewards of one
        // chest.
        Assert.Equal([Tables.DailyMissionBouns[1].GetBonus(Tables).Rewards, Tables.DailyMissionBouns[2].GetBonus(Tables).Rewards],
            ChestLetters(play).Select(letter => letter.GetAttachments()));
    }

    /// <summary>Collects the points of daily missions until so many chests can be opened or are open.</summary>
    static void EarnChests(Play play, int num)
    {
        foreach (var mission in Tables.DailyMission.Records.Values.Where(mission => mission.GetState(play.State) != MissionState.Taken))
        {
            // Checked before a mission is collected, so points from an earlier call count and
            // nothing is collected beyond the threshold of chest num.
            if (Tables.DailyMission.GetPoints(play.State) >= Tables.DailyMissionBouns[num].Point) return;
            play.Cheat(CheatCodeType.SetDailyMissionFinishedWithOneMissionId, mission.Id);
            Assert.Equal(Result.Ok, play.Send(new GetDailyMissionPointCmd { MissionType = (DailyMissionType)mission.Type }).Rcode);
        }
    }

    /// <summary>
    /// Letters are recognised by their English title, so this works only for a player whose letters
    /// are in English.
    /// </summary>
    static MailDataEx[] ChestLetters(Play play) =>
        [.. play.State.OpDataComp.MailListEx.Where(letter => letter.Subject == ServerTexts.Find("Letter_chest_title", AppLanguageType.En))];

    [Fact]
    public void A_story_pays_nothing_and_a_larger_wall_stays()
    {
        // The tables are read anew because the next step changes a reward list, which would reach
        // other tests through the shared Play.Tables.
        var tables = new Content(Path.Combine(AppContext.BaseDirectory, "content")).Read();
        var chapter = tables.Core.GardenChapter[1];
        ((List<ObjData>)chapter.GetBonus(tables.Core).Rewards).Insert(0, new() { Type = ObjType.Scenario, Id = 1, Num = 1 });
        var player = new PlayerState(tables, new(new FakeTimeProvider()));
        player.BaseComp.WallLevel = 5;

        MissionRequests.Reward(player, chapter);
        // Chapter 1 would set the wall to 2, but it stays at 5. The story stands first in the
        // list, so the 50 gems also show that it does not stop the rewards after it.
        Assert.Equal((50, 5), (player.BaseComp.Gems, player.BaseComp.WallLevel));
    }

    [Fact]
    public async Task The_hero_comes_after_all_seven_days_and_no_day_is_claimed_early()
    {
        await using var play = await Play.Start(dev: true);
        play.Send(new SendChatMessageCmd { Message = "Hello" });
        Assert.Equal(Result.MissionNotOpened, play.Send(new GetSevenDaysMissionRewardCmd { MissionId = 32 }).Rcode);
        // Without a mission id the command asks for the hero, the prize for the whole week.
        Assert.Equal(Result.MissionIsNotFinishedYet, play.Send(new GetSevenDaysMissionRewardCmd()).Rcode);

        play.Cheat(CheatCodeType.SetSevenDaysMissionsFinished);
        Claim(play, new GetSevenDaysMissionRewardCmd());
        var hero = Tables.WeekMission.Hero;
        // The Num of this reward is the hero's rarity and not a number of copies. A missing hero
        // gives null and fails too.
        Assert.Equal(hero.Num, play.State.CharaComp.GetChara(hero.Id)?.Rarity);
    }
}
