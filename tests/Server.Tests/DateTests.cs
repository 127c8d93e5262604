/*
 * Checks that a wrong date on the player's machine neither costs the player anything nor gives it
 * twice. Tests set play.Time.DateError to put the date wrong and Time.Advance to let real time
 * pass, and StartClient logs in again so that the server meets the changed date. They compare the
 * player's State before and after the date is corrected. A restart brings a new State, so it has
 * to be read from play again each time.
 */
using Game.Utility;
using Msg;

namespace Game.Server.Tests;

/// <summary>The server uses the date of the player's own machine, which may be wrong for a while.</summary>
public class DateTests
{
    const int FreeBanner = 3, NewcomersBanner = 6, RiceSong = 21, DaysAhead = 365;

    static readonly CollectResourceCmd harvest = new() { Resource = ResourceType.Rice };
    static readonly RequestGachaCmd freeDraw = new() { MasterId = FreeBanner, CostType = GachaCostType.Free };
    static readonly UpgradeBuildingCmd castle = new() { BuildingId = Players.CityComponent.BaseId };

    /// <summary>
    /// Duels in which the player was attacked, won or lost. The query is lazy and reads the log of
    /// the State that is current at the call.
    /// </summary>
    static IEnumerable<PvpLog> Defences(Play play) =>
        play.State.PvpComp.PvpLogList.Where(line => line.LogType is PvpLogType.DefenseAndWin or PvpLogType.DefenseAndLose);

    /// <summary>
    /// In the first week, during a song, the player logs in at a wrong date three times, as after each start of a machine with an empty battery.
    /// </summary>
    [Theory]
    [InlineData(-0.2), InlineData(-9), InlineData(-24), InlineData(-15 * 24), InlineData(-40 * 24), InlineData(-365 * 24)]
    [InlineData(0.2), InlineData(9), InlineData(24), InlineData(15 * 24), InlineData(365 * 24)]
    public async Task Log_ins_at_a_wrong_date_take_nothing_from_the_player(double hoursAhead)
    {
        await using var play = await Play.Start(dev: true);
        play.Time.Advance(TimeSpan.FromDays(2.5));
        play.StartClient();
        // One song is used before the loop and one in each of its three rounds, so nine are
        // enough.
        play.Cheat(CheatCodeType.AddItem, (int)AddObjType.GeneralItem, RiceSong, 9);
        play.Cheat(CheatCodeType.SetTrophy, 1000);
        play.Send(new UseGeneralItemCmd { ItemId = RiceSong, ItemNum = 1 });
        // Claiming the points gives the daily missions progress that a wrongly started new day
        // would wipe out.
        play.Send(new GetDailyMissionPointCmd { MissionType = DailyMissionType.UseBoostItemTimes });
        for (int duel = 1; duel <= 3; duel++) play.FightDuel(duel);

        for (int time = 1; time <= 3; time++)
        {
            // Remains the State from before the restarts below, for comparison with the new one.
            var before = play.State;
            long song = before.BoostItemEffectList.Single().EndTime;
            var missions = before.MissionComp.DailyMissionList.ToList();

            play.Time.DateError = TimeSpan.FromHours(hoursAhead);
            play.StartClient();
            Assert.Equal(Result.Ok, play.Send(new UseGeneralItemCmd { ItemId = RiceSong, ItemNum = 1 }).Rcode);
            // Puts a letter into the box at the wrong date; it must still be there, and open to
            // taking, after the correction.
            play.Cheat(CheatCodeType.AddJunkMails, 1, (int)ObjType.FreeGem, 0, 500);
            int letters = play.State.OpDataComp.MailListEx.Count();
            // Fought at the wrong date. The trophies are read after it, so its result, win or
            // loss, must outlast the correction.
            if (time == 1) play.FightDuel(seed: 9);
            int trophies = play.State.BaseComp.Trophy;

            // A date that was behind may be corrected while the player is online.
            play.Time.DateError = default;
            // With -9 hours, rounds 1 and 3 restart the client, and round 2 only synchronises.
            // Dates that were ahead are corrected by a restart each time.
            if (hoursAhead < 0 && time == 2) play.Send(new GetSyncDataCmd());
            else play.StartClient();
            var me = play.State;
            Assert.Equal(before.MissionComp.CurrentSevenDaysMissionDay, me.MissionComp.CurrentSevenDaysMissionDay);
            Assert.True(me.OpDataComp.IsActived(me.OpDataComp.OpGachaList[NewcomersBanner]!));
            // The song used at the wrong date may prolong the effect, but the correction must not
            // cut it below its earlier end.
            Assert.True(me.BoostItemEffectList.Single().EndTime >= song);
            Assert.True(me.OpDataComp.MailListEx.Count() >= letters);
            Assert.All(me.OpDataComp.MailListEx, letter => Assert.Equal(Result.Ok, me.OpDataComp.CheckTake(letter.Id)));
            Assert.Equal(trophies, me.BaseComp.Trophy);
            // Going from a date behind to the right one looks like a long absence, up to a year
            // here. No attacks may be made up for it.
            if (hoursAhead < 0) Assert.Empty(Defences(play));
            // Progress may have grown, as each round uses another song, but no mission may vanish
            // or start again.
            Assert.All(missions, mission => Assert.Contains(me.MissionComp.DailyMissionList, now => now.MissionType == mission.MissionType
                && now.OperateType == mission.OperateType && now.ArrivedNum >= mission.ArrivedNum));
        }

        // Three of the day's five duels were fought before.
        for (int duel = 4; duel <= 5; duel++) play.FightDuel(duel);
        Assert.Contains(play.State.OpDataComp.MailListEx, letter => letter.Subject == "Cake for five duels");
        play.Time.Advance(TimeSpan.FromDays(7));
        play.StartClient();
        Assert.Contains(play.State.OpDataComp.MailListEx, letter => letter.Subject == "Your week in the arena");
    }

    /// <summary>The player begins and does things at a date that is a year ahead. Then the date is corrected, with or without a restart.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public async Task A_garden_lives_on_after_a_session_at_a_date_a_year_ahead(bool restarts)
    {
        await using var play = await Play.Start(dev: true);
        play.Time.DateError = TimeSpan.FromDays(DaysAhead);
        play.StartClient();
        // The account is reset while the date is already wrong, so that even its first day lies a
        // year ahead. The next start loads the new player.
        play.SendUnchecked(new ResetAccountCmd());
        play.StartClient();
        play.Cheat(CheatCodeType.AddItem, (int)AddObjType.GeneralItem, RiceSong, 1);
        // This and the following steps leave times a year ahead: harvest, free draw, building,
        // song, quest and duel. Taken literally, they would block the player for a year.
        Assert.Equal(Result.Ok, play.Send(harvest).Rcode);
        Assert.Equal(Result.Ok, play.Send(freeDraw).Rcode);
        Assert.Equal(Result.Ok, play.Send(castle).Rcode);
        Assert.Equal(Result.Ok, play.Send(new UseGeneralItemCmd { ItemId = RiceSong, ItemNum = 1 }).Rcode);
        Assert.True(play.WinQuest(201));
        play.FightDuel(seed: 1);

        play.Time.DateError = default;
        if (restarts) await play.RestartServer();
        else Assert.Equal(Result.ClientDisconnected, play.SendUnchecked(new GetSyncDataCmd()).Rcode);
        play.StartClient();
        Assert.Contains($"{DaysAhead} days 00:00 ahead", await play.Log.Next("last logged in with a clock"));
        // Read after the correction, so the growth checked below comes from the one day that
        // follows.
        var (stamina, letters) = (play.State.QuestComp.QuestStamina, play.State.OpDataComp.MailListEx.Count());

        play.Time.Advance(TimeSpan.FromDays(1));
        play.StartClient();
        var me = play.State;
        // Zero would mean that the last harvest still counts as lying in the future.
        Assert.NotEqual(0, play.Send(harvest).CollectedNum);
        Assert.Equal(Result.Ok, play.Send(freeDraw).Rcode);
        Assert.Equal(2, me.CityComp.GetCurrentBaseLevel());
        Assert.True(me.QuestComp.QuestStamina > stamina);
        Assert.True(me.OpDataComp.MailListEx.Count() > letters);

        // Only three days of play show that the first date was wrong.
        for (int day = 1; day < 3; day++)
        {
            Assert.Equal(0, play.State.MissionComp.CurrentSevenDaysMissionDay);
            Assert.Empty(Defences(play));
            play.Time.Advance(TimeSpan.FromDays(1));
            play.StartClient();
        }
        play.StartClient();
        me = play.State;
        Assert.NotEmpty(Defences(play));
        // The mission day moves on by one step, not by the three days that have passed.
        Assert.Equal(1, me.MissionComp.CurrentSevenDaysMissionDay);
        // The song still runs, but for at most a day and not for the year by which its end was too
        // late.
        Assert.InRange(me.BoostItemEffectList.Single().EndTime - me.CurrentServerTime, 1, DateTimeEx.OneDayMilliseconds);
        Assert.All(me.OpDataComp.MailListEx, letter => Assert.InRange(letter.SendTime, 1, me.CurrentServerTime));
    }

    /// <summary>After an hour at a date that is ahead, the date is corrected. Further log-ins must not add the same time again.</summary>
    [Theory, InlineData(0.8), InlineData(59), InlineData(5 * 60), InlineData(DaysAhead * 24 * 60)]
    public async Task What_has_grown_or_was_waited_for_at_a_date_that_is_ahead_is_neither_lost_nor_counted_twice(double minutesAhead)
    {
        await using var play = await Play.Start(dev: true);
        play.Cheat(CheatCodeType.SetBuildingLevel, Players.CityComponent.BaseId, 8);
        play.Cheat(CheatCodeType.AddResource, (int)ResourceType.Iron, 1_000_000);
        play.Time.DateError = TimeSpan.FromMinutes(minutesAhead);
        play.StartClient();
        // Empties the rice stores, so that the rice counted later has grown at the wrong date.
        play.Send(harvest);
        play.WinQuest(201);
        Assert.Equal(Result.Ok, play.Send(castle).Rcode);
        play.Time.Advance(TimeSpan.FromHours(1));
        play.Send(new GetSyncDataCmd());
        // Taken after an hour of growth, just before the correction.
        var before = Waiting();

        play.Time.DateError = default;
        // The first pass shows that nothing is lost, the other two that repeated log-ins add
        // nothing.
        for (int time = 1; time <= 3; time++)
        {
            play.StartClient();
            Assert.Equal(before, Waiting());
        }

        (int Rice, int Stamina, long Left) Waiting()
        {
            var (me, city) = (play.State, play.State.CityComp);
            int rice = city.BuildingList.Select(city.GetResourceCollectionInfo).Where(ready => ready.Type == ResourceType.Rice)
                .Sum(ready => ready.CollectableNum);
            return (rice, me.QuestComp.QuestStamina, city.GetActionEndTime(city.GetRunningAction()!) - me.CurrentServerTime);
        }
    }

    [Fact]
    public async Task Letters_that_ran_out_at_a_wrong_date_are_back_when_it_is_right()
    {
        await using var play = await Play.Start();
        TakeMailsCmd take = new() { Mails = { 1, 2 } };
        play.Time.DateError = TimeSpan.FromDays(31);
        play.StartClient();
        // The refusal must leave the letters stored, since the same command has to take both of
        // them later.
        Assert.Equal(Result.MailIsExpired, play.Send(take).Rcode);
        play.Time.DateError = default;
        play.StartClient();
        Assert.Equal(take.Mails, play.Send(take).TakenMails);
    }

    [Fact]
    public async Task A_free_draw_that_the_game_offers_is_given_although_the_clock_was_set_back_a_little()
    {
        await using var play = await Play.Start();
        Assert.Equal(Result.Ok, play.Send(freeDraw).Rcode);
        // The client is not restarted, so the game's own time runs on while the server reads a
        // clock 50 ms behind.
        play.Time.DateError = TimeSpan.FromMilliseconds(-50);
        // Advances to the reset by the game's reckoning, which for the server is still 50 ms away.
        play.Time.Advance(TimeSpan.FromMilliseconds(play.State.BaseComp.NextEightHourlyResetTime - play.State.CurrentServerTime));
        // A command within that gap makes the server handle the moment at which the two disagree.
        // A second later both are past the reset, and the draw must be free.
        play.SendUnchecked(new GetPvpRanksDataCmd());
        play.Time.Advance(TimeSpan.FromSeconds(1));
        Assert.Equal(Result.Ok, play.Send(freeDraw).Rcode);
    }

    /// <summary>The machine's date is corrected shortly before an eight-hourly reset, so the game does not know yet that the day is over.</summary>
    [Fact]
    public async Task A_day_that_only_the_server_knows_to_be_over_ends_in_the_game_too()
    {
        await using var play = await Play.Start();
        play.Send(harvest);
        play.Time.DateError = TimeSpan.FromDays(1);
        play.Time.Advance(TimeSpan.FromMilliseconds(play.State.BaseComp.NextEightHourlyResetTime - play.State.CurrentServerTime));
        play.Send(new GetPvpRanksDataCmd());
        // The harvest had raised this count, so zero shows that the new day has reached the
        // player's State.
        Assert.Equal(0, play.State.MissionComp.GetDailyMissionNum(DailyMissionType.CollectRiceTimes));
    }

    [Fact]
    public async Task The_chat_keeps_its_lines_when_one_is_written_at_a_date_that_is_ahead()
    {
        await using var play = await Play.Start();
        play.Send(new SendChatMessageCmd { Message = "Hello" });
        // Ten days are more than the three for which lines are kept, so "Hello" would be dropped
        // if this date were believed. After the correction the second line would lie in the
        // future.
        play.Time.DateError = TimeSpan.FromDays(10);
        play.StartClient();
        play.Send(new SendChatMessageCmd { Message = "Is anybody here?" });
        play.Time.DateError = default;
        play.StartClient();
        Assert.Equal(["Hello", "Is anybody here?"], play.State.SocialComp.ChatDataList.Select(line => line.Message));
    }

    [Theory, InlineData(false), InlineData(true)]
    public async Task A_draw_whose_reply_was_lost_is_paid_once_although_the_date_jumps(bool serverDies)
    {
        await using var play = await Play.Start(dev: true);
        // One gem stands for any paid action, as doing it twice would show at once in the balance.
        var gift = new SendCheatCodeCmd { Type = CheatCodeType.AddGem, Param1 = 1 };
        int gems = play.State.BaseComp.Gems;
        play.SendAndLoseReply(gift);
        play.Time.DateError = TimeSpan.FromDays(1);
        if (serverDies) await play.KillServer();
        play.Connect();
        // The same command goes out again, as a client does when no reply came. It must be
        // answered with Ok, yet the balance may rise by 1 only, even if the server died in
        // between.
        Assert.Equal(Result.Ok, play.SendUnchecked(gift).Rcode);
        Assert.Equal(gems + 1, play.State.BaseComp.Gems);
    }
}
