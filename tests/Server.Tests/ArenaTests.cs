/*
 * Tests the arena from the player's side: which opponents are offered, how a duel is settled, and
 * what it does to trophies, leagues, log and ranking. A duel goes from asking for a target through
 * starting to reporting the end, where a claimed win needs a record that the server accepts.
 * Play.Duel and Play.FightDuel go that way for most tests, while others send the commands one by
 * one to break off or repeat a step. Grow and the cheats set up strength and trophies beforehand.
 */
using Game.Character;
using Game.InGame.Battle;
using Msg;
using BattleResult = Msg.BattleResult;

namespace Game.Server.Tests;

public class ArenaTests
{
    [Fact]
    public async Task An_opponent_stays_until_another_is_paid_for()
    {
        await using var play = await Play.Start();
        var me = play.State;
        var found = play.Send(new GetPvpTargetCmd());
        Assert.NotEqual("", found.TargetInfo.Name);
        Assert.Equal(found.TargetInfo, play.Send(new GetPvpTargetCmd()).TargetInfo);

        // Rice and price are read before the roll, so the cost is compared with what was asked at
        // that moment.
        var rice = me.BaseComp.Rice;
        var price = me.PvpComp.RollCost;
        Assert.NotEqual(found.TargetInfo.Zovid, play.Send(new GetPvpTargetCmd { RollNewTarget = true }).TargetInfo.Zovid);
        Assert.Equal(rice - price, me.BaseComp.Rice);
        // The paid roll has replaced the first opponent, who can no longer be attacked.
        Assert.Equal(Result.CantNotFindPvpTargetForYou, play.Send(new StartPvpBattleCmd { TargetZovid = found.TargetInfo.Zovid, DeckId = 1 }).Rcode);
    }

    [Theory, InlineData(1, 1, 0), InlineData(1, 12, 0), InlineData(2, 25, 1), InlineData(3, 40, 2), InlineData(5, 70, 5)]
    public async Task Opponents_are_about_as_strong_as_the_player_and_weaker_until_the_first_win(int stars, int level, int rank)
    {
        await using var play = await Play.Start(dev: true);
        var me = play.State;
        var deck = me.CharaComp.GetDeck(me.BaseComp.PvpDeckId)!;
        Grow(play, stars, level, rank);
        play.Cheat(CheatCodeType.AddResource, (long)ResourceType.Rice, 100_000);
        int own = me.CharaComp.GetTeam(deck).GetPower(me.Tables.Core);
        // A team of power 10,000 meets 6,500 to 10,000 before its first win and 7,500 to 12,500
        // after it. The upper bound is never below 8100, which leaves room for the weakest
        // opponents when the player is weaker still.
        Assert.All(MeetOpponents(), power => Assert.InRange(power, own * 0.65, Math.Max(own, 8100))); // the three weakest are there for everybody
        play.Duel(win: true);
        var opponents = MeetOpponents();
        Assert.All(opponents, power => Assert.InRange(power, own * 0.75, own * 1.25));
        Assert.Contains(opponents, power => power > own);

        // Twenty paid rolls, which is why the test adds rice first. The array is built at once, so
        // the rolls are made before the assertions and not during them.
        int[] MeetOpponents() =>
            [.. Enumerable.Range(0, 20).Select(_ => play.Send(new GetPvpTargetCmd { RollNewTarget = true }).TargetInfo.DefenseTeam.GetPower(me.Tables.Core))];
    }

    /// <summary>
    /// The ways to leave a started duel without a valid win.
    /// </summary>
    public enum WayOut { FalseRecord, StrongerTeam, NoRecord, BackToTheLobby, StartAgain }

    [Theory, InlineData(WayOut.FalseRecord), InlineData(WayOut.StrongerTeam), InlineData(WayOut.NoRecord)]
    [InlineData(WayOut.BackToTheLobby), InlineData(WayOut.StartAgain)]
    public async Task A_duel_that_is_not_won_is_lost(WayOut way)
    {
        await using var play = await Play.Start(dev: true);
        play.Cheat(CheatCodeType.SetTrophy, 100);
        var target = play.Send(new GetPvpTargetCmd());
        var start = new StartPvpBattleCmd { TargetZovid = target.TargetInfo.Zovid, DeckId = 1 };
        var end = new EndPvpBattleCmd { TargetZovid = start.TargetZovid };
        play.Send(start);
        switch (way)
        {
            // Claims a win but sends no record to prove it.
            case WayOut.FalseRecord: Assert.Equal(BattleResult.Cheating, play.Send(new EndPvpBattleCmd(end) { IsWin = true }).BattleResult); break;
            case WayOut.StrongerTeam:
                // The team grows after the start, so the record shows a real win by heroes
                // stronger than those that began the duel, and it is refused.
                Grow(play, stars: 5, level: 60, rank: 3);
                string record = Fights.Win(play.State, BattleStart.OfDuel(0, Fights.GetTeam(play.State), target.TargetInfo.DefenseTeam))!.Record;
                Assert.Equal(BattleResult.Cheating, play.Send(new EndPvpBattleCmd(end) { IsWin = true, ReplayData = record }).BattleResult);
                break;
            case WayOut.NoRecord: Assert.Equal(BattleResult.Lose, play.Send(end).BattleResult); break;
            // Asking for an opponent settles the open duel as lost, without any report of its end.
            case WayOut.BackToTheLobby: play.Send(new GetPvpTargetCmd()); break;
            // The same start is accepted again, and the duel left open counts as lost. The log
            // holds only that one, since the new duel is still running.
            case WayOut.StartAgain: Assert.Equal(Result.Ok, play.Send(start).Rcode); break;
        }
        // LoseTrophy is negative, so it is added. Each way out costs exactly the loss announced
        // with the target, once.
        Assert.Equal(100 + target.LoseTrophy, play.State.BaseComp.Trophy);
        Assert.Equal(PvpLogType.RaidAndLose, Assert.Single(play.State.PvpComp.PvpLogList).LogType);
        Assert.Equal(0, play.State.MissionComp.GetDailyMissionNum(DailyMissionType.PvpTimes));
    }

    [Fact]
    public async Task Trophies_never_fall_below_zero()
    {
        await using var play = await Play.Start(dev: true);
        play.Cheat(CheatCodeType.SetTrophy, 3);
        // The reply names a loss of at least 4, more than the 3 trophies there are, so the balance
        // must stop at 0.
        Assert.InRange(play.Duel(win: false).LoseTrophy, -99, -4);
        Assert.Equal(0, play.State.BaseComp.Trophy);
    }

    [Fact]
    public async Task A_league_has_its_gift_only_the_first_time()
    {
        await using var play = await Play.Start(dev: true);
        var me = play.State;
        var leagues = play.State.Tables.Core.PvpLeague;
        // Each pass starts one trophy below the threshold, so any win crosses it. The second
        // crossing must leave the same two letters as the first.
        for (int time = 0; time < 2; time++)
        {
            play.Cheat(CheatCodeType.SetTrophy, leagues[1].RequiredTrophy - 1);
            play.Duel(win: true);
            var letters = me.OpDataComp.MailListEx.Where(letter => letter.Subject.Contains("League")).ToArray();
            Assert.Equal(["Welcome to the Bronze League!", "Welcome to the Silver League!"], letters.Select(letter => letter.Subject));
            Assert.Equal(leagues[2].Rewards, letters[1].GetAttachments());
        }
    }

    /// <summary>
    /// The cases fit 25 less one for each full 20 trophies of lead, kept between 1 and 25: a lead
    /// of 219 takes off 10 and leaves 15.
    /// </summary>
    [Theory, InlineData(-100, 25), InlineData(19, 25), InlineData(20, 24), InlineData(219, 15), InlineData(2000, 1)]
    public async Task A_win_is_worth_less_the_more_the_player_leads(int lead, int worth)
    {
        await using var play = await Play.Start(dev: true);
        Grow(play, stars: 3, level: 40, rank: 2);
        // The target is asked for first, because the player's trophies are set relative to it.
        play.Cheat(CheatCodeType.SetTrophy, play.Send(new GetPvpTargetCmd()).TargetInfo.Trophy + lead);
        int before = play.State.BaseComp.Trophy;
        Assert.Equal(worth, play.Duel(win: true).WinTrophy);
        Assert.Equal(before + worth, play.State.BaseComp.Trophy);
    }

    [Theory, InlineData(false), InlineData(true)]
    public async Task Only_a_grown_team_climbs_to_the_top(bool isGrown)
    {
        await using var play = await Play.Start(dev: true);
        if (isGrown) Grow(play, stars: 5, level: 999, rank: 9);
        // The duel number is the seed, so the series of 300 can be repeated.
        for (int duel = 0; duel < 300; duel++) play.FightDuel(seed: duel);
        if (isGrown) Assert.Equal(1, play.Send(new GetPvpRanksDataCmd()).MyRanking);
        else Assert.InRange(play.State.BaseComp.Trophy, 1, 799);
    }

    static void Grow(Play play, int stars, int level, int rank)
    {
        // Changes the heroes of the deck chosen for the arena through cheats, so the callers start
        // the server with dev: true.
        foreach (int hero in play.State.CharaComp.GetDeck(play.State.BaseComp.PvpDeckId)!.Charas) play.Cheat(CheatCodeType.SetChara, hero, stars, level, rank);
    }

    [Fact]
    public async Task A_duel_moves_trophies_and_stands_in_the_log()
    {
        await using var play = await Play.Start();
        var me = play.State;
        var won = play.Duel(win: true);
        var trophies = me.BaseComp.Trophy;
        // A new player has no trophies, so the first win is both the total and the highest so far.
        Assert.Equal((won.WinTrophy, won.WinTrophy), (trophies, me.Profile.MaxTrophy));
        var lost = play.Duel(win: false);
        Assert.Equal(trophies + lost.LoseTrophy, me.BaseComp.Trophy);
        // The log has the newest duel first.
        Assert.Equal([lost.TargetInfo.Zovid, won.TargetInfo.Zovid], me.PvpComp.PvpLogList.Select(line => line.TargetZovid));
        // The duel given up without a record counts only in BaseComp.PvpPlayCount, which is why
        // that is 2 and the profile's count is 1. The loss also ends the run of wins.
        Assert.Equal((1, 1, 2, 0), (me.Profile.PvpPlayCount, me.Profile.PvpWinCount, me.BaseComp.PvpPlayCount, me.Profile.CurrentPvpWinCountInARow));
        // The clone keeps the saved state as it was, so that the repeated report can be compared
        // with it.
        var settled = me.Save().Clone();
        Assert.Equal(BattleResult.Lose, play.Send(new EndPvpBattleCmd { TargetZovid = lost.TargetInfo.Zovid }).BattleResult);
        Assert.Equal(settled, me.Save()); // a repeated report changes nothing
    }

    [Fact]
    public async Task Every_player_has_a_card_and_a_separate_rank()
    {
        await using var play = await Play.Start();
        play.Duel(win: true);
        // Player 8 exists only through this log in and is gone again before the server is killed,
        // so the card must come from what was stored.
        using (var other = new RawConnection(play.Access)) other.LogIn(8);
        await play.KillServer();
        play.Connect();
        Assert.True(Assert.Single(play.Send(new GetOtherPlayerInfoCmd { TargetZovidList = { 8 } }).TargetPlayerInfoList).DefenseTeam.Chara1.Level > 0);
        var ranking = play.Send(new GetPvpRanksDataCmd());
        // Ranks run from 1 without gaps, so players with equal trophies still have different
        // ranks. The next check compares trophies only, because the order within a tie is open.
        Assert.Equal(Enumerable.Range(1, ranking.Ranks.Count), ranking.Ranks.Select(card => card.PvpRanking));
        Assert.Equal(ranking.Ranks.OrderByDescending(card => card.Trophy).Select(card => card.Trophy), ranking.Ranks.Select(card => card.Trophy));
        // Ranks count from 1 and the list from 0.
        var own = ranking.Ranks[ranking.MyRanking - 1];
        Assert.Equal(play.State.BaseComp.Trophy, own.Trophy);

        long best = ranking.Ranks[0].Zovid;
        // The cards come in the order asked for: an id named twice is answered twice, and one that
        // belongs to nobody is left out.
        var cards = play.Send(new GetOtherPlayerInfoCmd { TargetZovidList = { best, own.Zovid, best, -1 } }).TargetPlayerInfoList;
        Assert.Equal([1, ranking.MyRanking, 1], cards.Select(card => card.PvpRanking));
        Assert.All(cards, card => Assert.True(card.DefenseTeam.GetPower(play.State.Tables.Core) > 0 && card.Profile != null));
    }
}
