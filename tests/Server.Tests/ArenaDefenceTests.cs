/*
 * Tests what reaches a player from outside in the arena: visits by neighbours, duels started by
 * another player, and the letters for a day or a week of duels. The player under test is a full
 * client in Play, whose state the tests read, while the rival is a bare connection to the same
 * server. Time moves only when a test advances it, mostly through StayAway, and visits and weekly
 * letters are looked for after the return. Defences and Letters pick the results out of the state.
 */
using Game.InGame.Battle;
using Game.Master;
using Game.Master.Core;
using Msg;

namespace Game.Server.Tests;

/// <summary>What happens in the arena without the player's doing: visits, attacks of other players, letters.</summary>
public class ArenaDefenceTests
{
    const long Rival = 8;
    const string DayLetter = "Cake for five duels", WeekLetter = "Your week in the arena";

    static readonly PlayerInitializationAttribute Start = Play.Tables.Core.PlayerInitialization.Attribute;
    /// <summary>
    /// The team that the tables give a new player, written as a deck so that it can be sent in a
    /// command.
    /// </summary>
    static readonly DeckData FirstTeam =
        new() { Id = 1, Chara1 = Start.Chara1, Chara2 = Start.Chara2, Chara3 = Start.Chara3, Chara4 = Start.Chara4, Chara5 = Start.Chara5 };

    static PvpLog[] Defences(Play play) =>
        [.. play.State.PvpComp.PvpLogList.Where(line => line.LogType is PvpLogType.DefenseAndWin or PvpLogType.DefenseAndLose)];

    static MailDataEx[] Letters(Play play, string subject) => [.. play.State.OpDataComp.MailListEx.Where(letter => letter.Subject == subject)];

    /// <summary>Whether the player is among the opponents that another player can draw.</summary>
    static bool Meets(RawConnection rival) =>
        Enumerable.Range(0, 100).Any(_ => rival.Ask(new GetPvpTargetCmd { RollNewTarget = true }).TargetInfo.Zovid == Play.Zovid);

    /// <summary>Until the first win, a player meets only neighbours.</summary>
    static void WinFirstDuel(Play play, RawConnection rival)
    {
        // The deck is set before the duel that names it, and the target comes from the server,
        // since a duel must name the opponent currently on offer.
        rival.Ask(new SetDeckCmd { UpdateDeckList = { FirstTeam } });
        var target = rival.Ask(new GetPvpTargetCmd()).TargetInfo;
        rival.Ask(new StartPvpBattleCmd { TargetZovid = target.Zovid, DeckId = FirstTeam.Id });
        // The rival has no state here, so the fight is computed with this player's heroes, which
        // are the same beginner's team. The server replays nothing but what matches, so the
        // assertion on the result also confirms that the two teams agree.
        var start = BattleStart.OfDuel(0, play.State.CharaComp.GetTeam(FirstTeam), target.DefenseTeam);
        var end = rival.Ask(new EndPvpBattleCmd { TargetZovid = target.Zovid, IsWin = true, ReplayData = Fights.Win(play.State, start)!.Record });
        Assert.Equal(Msg.BattleResult.Win, end.BattleResult);
    }

    /// <summary>
    /// The client is gone before the time moves, so the hours count as absence. With 0 hours this
    /// is just a new connection.
    /// </summary>
    static void StayAway(Play play, double hours)
    {
        play.Player.Disconnect();
        play.Time.Advance(TimeSpan.FromHours(hours));
        play.StartClient();
    }

    /// <summary>
    /// Each full eight hours bring one visit, at most five: 31 / 8 gives 3, while 100 / 8 gives 12
    /// and is cut to 5. Without a duel of the player's own there are none.
    /// </summary>
    [Theory, InlineData(false, 100, 0), InlineData(true, 7.99, 0), InlineData(true, 8, 1), InlineData(true, 31, 3), InlineData(true, 100, 5)]
    public async Task A_neighbour_calls_for_every_eight_hours_away(bool hasDuelled, double hours, int visits)
    {
        await using var play = await Play.Start();
        if (hasDuelled) play.Duel(win: true);
        int trophies = play.State.BaseComp.Trophy;
        // The counters are cloned so that changes to the live profile cannot reach the copy.
        var counters = play.State.Profile.Clone();
        StayAway(play, hours);
        // A second return with no time in between must add nothing, or the count of visits below
        // would be wrong.
        StayAway(play, 0);
        var lines = Defences(play);
        Assert.Equal(visits, lines.Length);
        Assert.All(lines, line => Assert.Equal(line.LogType == PvpLogType.DefenseAndWin ? 5 : -5, line.TrophyChange));
        Assert.Equal(trophies + lines.Sum(line => line.TrophyChange), play.State.BaseComp.Trophy);
        var now = play.State.Profile;
        // Visits move trophies but leave the player's own counts of duels and wins alone.
        Assert.Equal((counters.PvpPlayCount, counters.PvpWinCount), (now.PvpPlayCount, now.PvpWinCount));
        Assert.True(now.MaxTrophy >= play.State.BaseComp.Trophy);
    }

    [Fact]
    public async Task Players_who_are_online_are_not_attacked()
    {
        await using var play = await Play.Start();
        play.Duel(win: true);
        // The sync in each hour keeps the player present. With the 7 hours that follow, 27 have
        // passed since the duel but only 7 since the last request, so no visit is due.
        for (int hour = 0; hour < 20; hour++)
        {
            play.Time.Advance(TimeSpan.FromHours(1));
            play.Send(new GetSyncDataCmd());
        }
        StayAway(play, 7);
        Assert.Empty(Defences(play));
    }

    [Fact]
    public async Task A_sync_that_brings_a_visit_also_brings_its_trophies()
    {
        await using var play = await Play.Start(dev: true);
        using var rival = new RawConnection(play.Access);
        rival.LogIn(Rival);
        rival.Ask(new SendCheatCodeCmd { Type = CheatCodeType.AddResource, Param1 = (long)ResourceType.Rice, Param2 = 1_000_000 });
        WinFirstDuel(play, rival);
        int trophies = rival.Ask(new GetSyncDataCmd()).SyncData.Trophy.Value;
        // The rival stays connected but sends nothing for nine hours, which is enough for one
        // visit.
        play.Time.Advance(TimeSpan.FromHours(9));
        var sync = rival.Ask(new GetSyncDataCmd()).SyncData;
        // The log line and the new total must come in the same reply. Otherwise the client would
        // show a visit whose trophies are missing.
        Assert.Equal(trophies + Assert.Single(sync.PvpLogList).TrophyChange, sync.Trophy.Value);
    }

    [Fact]
    public async Task Players_are_no_opponents_or_defenders_before_the_end_of_the_tutorial()
    {
        await using var play = await Play.Start(dev: true, playsTutorial: true);
        using var rival = new RawConnection(play.Access);
        rival.LogIn(Rival);
        rival.Ask(new SendCheatCodeCmd { Type = CheatCodeType.AddResource, Param1 = (long)ResourceType.Rice, Param2 = 1_000_000 });
        WinFirstDuel(play, rival);
        play.SendUnchecked(new SetDeckCmd { UpdateDeckList = { FirstTeam } });
        // This duel would open the player to visits if the tutorial were over, so the zeros below
        // are due to the tutorial alone.
        play.Duel(win: false);
        StayAway(play, 20);
        Assert.Equal((false, 0), (Meets(rival), Defences(play).Length));

        play.SendUnchecked(new FinishTutorialCmd());
        StayAway(play, 20);
        // The 20 hours after the tutorial bring 20 / 8 = 2 visits. The 20 hours before it are not
        // made up for.
        Assert.Equal((true, 2), (Meets(rival), Defences(play).Length));
    }

    [Fact]
    public async Task Two_players_see_each_others_duels_and_a_defeat_costs_the_defender_no_league()
    {
        await using var play = await Play.Start(dev: true);
        using var rival = new RawConnection(play.Access);
        int deck = rival.LogIn(Rival).LoginData.PlayerData.PvpDeckId, floor = play.State.Tables.Core.PvpLeague[1].RequiredTrophy;
        // Each roll in Meets costs rice and there may be a hundred of them, so the rival needs a
        // large stock.
        rival.Ask(new SendCheatCodeCmd { Type = CheatCodeType.AddResource, Param1 = (long)ResourceType.Rice, Param2 = 1_000_000 });
        WinFirstDuel(play, rival);
        // This player has not fought a duel yet and so cannot be drawn. The lost duel below
        // changes that.
        Assert.False(Meets(rival));

        play.Duel(win: false);
        // From floor - 3 the first defence is won and adds 5, giving floor + 2. The next is lost
        // and takes only 2, down to the floor, and the last takes 0. The log has the newest line
        // first, hence 0, -2, 5 at the end.
        play.Cheat(CheatCodeType.SetTrophy, floor - 3);
        foreach (var (duel, rivalWins) in new[] { false, true, true }.Index())
        {
            // Meets does more than check: it stops at the first roll that brings this player, who
            // is then the rival's current opponent and can be attacked.
            Assert.True(Meets(rival));
            rival.Ask(new StartPvpBattleCmd { TargetZovid = Play.Zovid, DeckId = deck });
            var heroes = play.State.CharaComp.GetTeam(deck).GetBattleHeroes(); // both have the team of a beginner
            string record = rivalWins ? Fights.Win(play.State, new(Seed: duel * 1000, CombatType.PvP, 0, heroes, [], heroes))!.Record : "";
            var end = rival.Ask(new EndPvpBattleCmd { TargetZovid = Play.Zovid, IsWin = rivalWins, ReplayData = record });
            Assert.Equal(Play.Zovid, end.ResultSet.PvpLog.TargetZovid);
            if (!rivalWins) continue;
            play.Send(new GetPvpRanksDataCmd()); // its reply contains nothing about the player, whose game has received the changes as pushes
            Assert.Equal((floor, Rival), (play.State.BaseComp.Trophy, Defences(play)[0].TargetZovid));
        }
        Assert.Equal([0, -2, 5], Defences(play).Select(line => line.TrophyChange));
    }

    [Fact]
    public async Task An_attack_by_another_player_does_not_delay_the_neighbours()
    {
        await using var play = await Play.Start(dev: true);
        using var rival = new RawConnection(play.Access);
        int deck = rival.LogIn(Rival).LoginData.PlayerData.PvpDeckId;
        rival.Ask(new SendCheatCodeCmd { Type = CheatCodeType.AddResource, Param1 = (long)ResourceType.Rice, Param2 = 1_000_000 });
        WinFirstDuel(play, rival);
        play.Duel(win: false);
        play.Player.Disconnect();
        play.Time.Advance(TimeSpan.FromHours(7));
        Assert.True(Meets(rival));
        // The attack comes after 7 hours of absence. One more hour completes the eight, so the log
        // must hold the rival's line and a neighbour's. If the attack restarted the count, there
        // would be only one.
        rival.Ask(new StartPvpBattleCmd { TargetZovid = Play.Zovid, DeckId = deck });
        rival.Ask(new EndPvpBattleCmd { TargetZovid = Play.Zovid });
        StayAway(play, 1);
        Assert.Equal(2, Defences(play).Length);
    }

    [Fact]
    public async Task The_fifth_duel_that_is_fought_to_its_end_brings_the_letter_of_the_day()
    {
        await using var play = await Play.Start(dev: true);
        play.Cheat(CheatCodeType.SetTrophy, 1000);
        // Count passes the numbers 0 to 3 as seeds and counts the duels won.
        int wins = Enumerable.Range(0, 4).Count(play.FightDuel);
        // This duel is given up without a record, so it is not the fifth that was fought to its
        // end and no letter may come.
        play.Duel(win: false);
        Assert.Empty(Letters(play, DayLetter));

        if (play.FightDuel(seed: 4)) wins++;
        // Five more duels on the same day must not bring a second letter. Their wins are not
        // counted, because the prize depends on the first five.
        for (int seed = 5; seed < 10; seed++) play.FightDuel(seed);
        // The row is one above the number of wins, so five duels without a win use row 1.
        var prize = play.State.Tables.Core.Pvp5MatchesRewards[wins + 1];
        var mana = Assert.Single(Assert.Single(Letters(play, DayLetter)).GetAttachments());
        Assert.Equal(ObjType.Mana, mana.Type);
        Assert.InRange(mana.Num, prize.ElixirMin * prize.TrophiesGain4, prize.ElixirMax * prize.TrophiesGain4);
    }

    [Fact]
    public async Task The_cheat_earns_the_prize_of_one_week()
    {
        await using var play = await Play.Start(dev: true);
        play.Cheat(CheatCodeType.SetTrophy, 1000);
        play.Cheat(CheatCodeType.SetPvpRankRewardEnabled);
        // Two weeks pass but only one letter is expected: the cheat counts for the first week and
        // not for the second.
        StayAway(play, 7 * 24);
        StayAway(play, 7 * 24);
        Assert.Equal(play.State.Tables.Core.RankingRewards[4].Rewards, Assert.Single(Letters(play, WeekLetter)).GetAttachments());
        Assert.Equal(1000, play.State.BaseComp.Trophy);
    }

    [Fact]
    public async Task No_letter_or_visit_is_lost_or_doubled_in_a_month_of_absences_and_kills()
    {
        await using var play = await Play.Start();
        var random = new Random(2);
        // Ids are collected in sets after each round. A line seen twice counts once, and one that
        // later drops out of the log or mailbox stays counted.
        HashSet<int> visits = [], dayLetters = [], weekLetters = [];
        HashSet<long> days = [], weeks = [];
        int visitsDue = 0;
        for (int hours = 0, round = 0; hours < 31 * 24; round++)
        {
            // The third week passes without a duel.
            if (hours / (7 * 24) != 2)
            {
                // Five duels a round earn the letter of the day. Day and week are remembered by
                // the time they end, read before the clock moves, so two rounds in one day count
                // once.
                for (int duel = 0; duel < 5; duel++) play.FightDuel(random.Next());
                days.Add(play.State.BaseComp.NextDailyResetTime);
                weeks.Add(play.State.BaseComp.NextWeeklyResetTime);
            }
            int away = random.Next(3, 60);
            hours += away;
            // Visits stay due in the week without duels too, since one duel at the start is enough
            // for them.
            visitsDue += Math.Min(5, away / 8);
            // The rounds take turns: a kill before the absence, a kill after the return, and no
            // kill.
            if (round % 3 == 0) await play.KillServer();
            StayAway(play, away);
            if (round % 3 == 1)
            {
                await play.KillServer();
                play.StartClient();
            }
            visits.UnionWith(Defences(play).Select(line => line.Id));
            dayLetters.UnionWith(Letters(play, DayLetter).Select(letter => letter.Id));
            weekLetters.UnionWith(Letters(play, WeekLetter).Select(letter => letter.Id));
        }
        // The week still running has no letter yet, whereas the letter of a day comes with its
        // fifth duel.
        int weeksOver = weeks.Count(end => end <= play.State.CurrentServerTime);
        Assert.Equal((visitsDue, days.Count, weeksOver), (visits.Count, dayLetters.Count, weekLetters.Count));
    }
}
