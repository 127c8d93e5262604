/*
 * A duel runs through three requests that share the member's hidden state. GetTarget draws an
 * opponent into PvpTarget, Start notes him in PvpBattle with a copy of the player's team, and End
 * clears both and lets BattleJudge replay the record with the teams noted there. Only a record
 * that passes changes trophies, counters, the duel log and the league gifts. The client names its
 * opponent in Start and End, but just to be compared with the one noted.
 */
using Game.InGame.Battle;
using Game.Players;
using Microsoft.Extensions.Logging;
using Msg;
using BattleResult = Msg.BattleResult;

namespace Game.Server;

/// <summary>Duels against the neighbours. An opponent stays until he was fought or another was paid for.</summary>
sealed class ArenaRequests(Neighbours neighbours, Society society, Random luck, ILogger log)
{
    /// <summary>From so many who come closest in strength one is drawn.</summary>
    const int Matches = 5;

    public GetPvpTargetReply GetTarget(GetPvpTargetCmd cmd, Member me)
    {
        // Only a roll that the player asks for costs rice; a missing opponent is otherwise drawn
        // for free.
        if (cmd.RollNewTarget) me.State.Pay(ObjType.Rice, me.State.Pvp.RollCost);
        if (cmd.RollNewTarget || me.Hidden.PvpTarget == null) me.Hidden.PvpTarget = Draw(me);
        var target = me.Hidden.PvpTarget;
        // The ranking is written into a copy, so that the neighbour's own card stays as it is.
        // First relies on the opponent being in the ranking.
        var card = neighbours.Find(target.TargetZovid)!.Clone();
        card.PvpRanking = society.GetRanking().First(other => other.Zovid == card.Zovid).PvpRanking;
        return new() { TargetInfo = card, WinTrophy = target.WinTrophy, LoseTrophy = target.LoseTrophy };
    }

    PvpTargetData Draw(Member me)
    {
        var player = me.State;
        // Without a duel deck the strength is 0, and the weakest neighbours come closest.
        int strength = player.Chara.GetDeck(player.Base.PvpDeckId) is { } deck ? player.Chara.GetTeam(deck).GetPower(player.Tables.Core) : 0;
        // The last opponent is left out, so nobody is drawn twice in a row; this needs at least
        // one other neighbour. For strength 100, powers 90, 130 and 300 lie 10, 30 and 200 away.
        var others = neighbours.Cards.Where(card => card.Zovid != me.Hidden.LastPvpTarget).OrderBy(card => Math.Abs(card.DefenseTeam.GetPower(player.Tables.Core) - strength)).Take(Matches).ToArray();
        var chosen = others[luck.Next(others.Length)];
        me.Hidden.LastPvpTarget = chosen.Zovid;
        int league = player.Tables.Core.PvpLeague.GetLeague(player.Base.Trophy);
        var trophies = player.Tables.Core.Pvp5MatchesRewards.Attribute;
        // Stakes and team are set at the draw, by the player's league at that time. The loss is
        // stored negated, so that End can add either number.
        return new() { TargetZovid = chosen.Zovid, UpdateTime = player.Clock.Now, WinTrophy = trophies.GetGain(league), LoseTrophy = -trophies.GetLoss(league), Team = chosen.DefenseTeam };
    }

    public static StartPvpBattleReply Start(StartPvpBattleCmd cmd, Member me)
    {
        if (me.Hidden.PvpTarget is not { } target || target.TargetZovid != cmd.TargetZovid) throw new Refusal(Result.CantNotFindPvpTargetForYou);
        var player = me.State;
        // The team is cloned so that the replay uses the heroes as they were at the start, even if
        // they grow stronger before End.
        me.Hidden.PvpBattle = new() { StartTime = player.Clock.Now, MyTeam = player.Chara.GetTeam(player.Chara.GetDeck(cmd.DeckId)!).Clone(), PvpTargetData = target };
        return new();
    }

    public EndPvpBattleReply End(EndPvpBattleCmd cmd, Member me)
    {
        if (me.Hidden.PvpBattle is not { } battle || battle.PvpTargetData.TargetZovid != cmd.TargetZovid) throw new Refusal(Result.InvalidRequest);
        (me.Hidden.PvpBattle, me.Hidden.PvpTarget) = (null, null);
        // Both notes are cleared by now, so a duel can be reported only once, and a record that
        // fails the review uses up the opponent too.
        var (player, target) = (me.State, battle.PvpTargetData);
        var start = new BattleStart(0, CombatType.PvP, 0, battle.MyTeam.GetBattleHeroes(), [], target.Team.GetBattleHeroes());
        // No continues are paid for in a duel, so a record with any fails. This return comes
        // before anything is counted.
        if (BattleJudge.Review(player, start, cmd.ReplayData, cmd.IsWin, paidContinues: 0, log) is not { } report) return new() { BattleResult = BattleResult.Cheating };

        BattleJudge.Count(player, report, cmd.MaxErasedBlocksInOneTurn);
        Count(player, cmd.IsWin, target.Team.GetPower(player.Tables.Core));
        int before = player.Base.Trophy;
        // Trophies stop at 0: with 10 left, a loss of 25 leaves 0, and the log below notes a
        // change of -10.
        player.Base.Trophy = Math.Max(0, before + (cmd.IsWin ? target.WinTrophy : target.LoseTrophy));
        player.Profile.MaxTrophy = Math.Max(player.Profile.MaxTrophy, player.Base.Trophy);
        player.Pvp.Add(new()
        {
            Id = ++me.Hidden.PvpLogNum,
            LogTime = player.Clock.Now,
            LogType = cmd.IsWin ? PvpLogType.RaidAndWin : PvpLogType.RaidAndLose,
            TargetZovid = target.TargetZovid,
            TrophyChange = player.Base.Trophy - before,
        });
        // Welcome reads the new trophies, so it must come after they are set.
        return new() { BattleResult = cmd.IsWin ? BattleResult.Win : BattleResult.Lose, ContainsReward = Welcome(me) };
    }

    static void Count(PlayerState player, bool isWin, int power)
    {
        var counters = player.Profile;
        (player.Base.LastPvpTime, player.Base.PvpPlayCount, counters.PvpPlayCount) = (player.Clock.Now, player.Base.PvpPlayCount + 1, counters.PvpPlayCount + 1);
        player.Mission.CountDailyMission(DailyMissionType.PvpTimes, 1);
        // A loss ends the streak and still counts as played, but the records below are for wins
        // only.
        counters.CurrentPvpWinCountInARow = isWin ? counters.CurrentPvpWinCountInARow + 1 : 0;
        if (!isWin) return;
        counters.PvpWinCount++;
        counters.MaxPvpWinCountInARow = Math.Max(counters.MaxPvpWinCountInARow, counters.CurrentPvpWinCountInARow);
        counters.MaxDefeatedPvpTeamPower = Math.Max(counters.MaxDefeatedPvpTeamPower, power);
    }

    /// <summary>Every league that is reached for the first time has a gift.</summary>
    static bool Welcome(Member me)
    {
        var leagues = me.State.Tables.Core.PvpLeague;
        int league = leagues.GetLeague(me.State.Base.Trophy), before = me.Hidden.ReachedLeague;
        if (league <= before) return false;
        // Leagues that were jumped over count too: from 2 to 4 brings the gifts of 3 and 4.
        // ReachedLeague does not fall with the trophies, so climbing back brings nothing.
        foreach (var reached in leagues.Records.Values.Where(reached => reached.League > before && reached.League <= league)) me.State.Give(reached.Rewards);
        me.Hidden.ReachedLeague = league;
        return true;
    }
}
