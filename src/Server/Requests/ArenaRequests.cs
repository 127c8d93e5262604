/*
 * Takes a duel from the draw of an opponent to its settlement. GetTarget draws or keeps an
 * opponent in me.Hidden.PvpTarget, Start turns that into the open duel in me.Hidden.PvpBattle, and
 * End has the record judged and settles the result. Settle clears both fields, and GetTarget and
 * Start also call it to count a duel left open as lost. The stakes are fixed at the draw and
 * travel with the target until then.
 */
using Game.InGame.Battle;
using Game.Players;
using Msg;
using BattleResult = Msg.BattleResult;

namespace Game.Server;

/// <summary>
/// Duels against the neighbours. An opponent stays until he was fought or another was paid for. A duel that has begun and is not won is lost,
/// so nobody keeps his trophies by walking away or by sending a false record.
/// </summary>
sealed class ArenaRequests(Neighbours neighbours, Society society, BattleJudge judge, Random luck) : IFeature
{
    /// <summary>From so many who come closest in strength one is drawn.</summary>
    const int Candidates = 4;

    public static void Register(Requests requests, World world)
    {
        var arena = new ArenaRequests(world.Neighbours, world.Society, new BattleJudge(world.Log), world.Random);
        requests.On<GetPvpTargetCmd, GetPvpTargetReply>(arena.GetTarget);
        requests.On<StartPvpBattleCmd, StartPvpBattleReply>(Start);
        requests.On<EndPvpBattleCmd, EndPvpBattleReply>(arena.End);
        requests.On<GetPvpRanksDataCmd, GetPvpRanksDataReply>((_, me) => world.Society.GetRanks(me));
        requests.On<GetOtherPlayerInfoCmd, GetOtherPlayerInfoReply>((GetOtherPlayerInfoCmd cmd, Member _) => world.Society.GetOthers(cmd));
    }

    public GetPvpTargetReply GetTarget(GetPvpTargetCmd cmd, Member me)
    {
        // Settling also clears PvpTarget, so after an abandoned duel a new opponent is drawn below
        // even if no roll was paid for.
        if (me.Hidden.PvpBattle != null) Settle(me, isWin: false);
        if (cmd.RollNewTarget) me.State.Pay(ObjType.Rice, me.State.PvpComp.RollCost);
        // One who was drawn before the content changed may be gone.
        bool isKept = !cmd.RollNewTarget && me.Hidden.PvpTarget is { } held && neighbours.Find(held.TargetZovid) != null;
        if (!isKept) me.Hidden.PvpTarget = Draw(me);

        var target = me.Hidden.PvpTarget;
        var card = society.GetCard(target.TargetZovid)!;
        card.DefenseTeam = target.Team; // the one by which the duel will be judged
        return new() { TargetInfo = card, WinTrophy = target.WinTrophy, LoseTrophy = target.LoseTrophy };
    }

    PvpTargetData Draw(Member me)
    {
        var player = me.State;
        var tables = player.Tables.Core;
        // A player without a duel deck counts as strength 0 and is matched from the weakest end.
        int strength = player.CharaComp.GetDeck(player.BaseComp.PvpDeckId) is { } deck ? player.CharaComp.GetTeam(deck).GetPower(tables) : 0;
        // The last opponent is filtered out before Take, so he does not use up one of the four
        // places.
        var candidates = neighbours.GetClosestTo(strength).Where(card => card.Zovid != me.Hidden.LastPvpTarget).Take(Candidates).ToArray();
        var chosen = candidates[luck.Next(candidates.Length)];
        me.Hidden.LastPvpTarget = chosen.Zovid;

        int league = tables.PvpLeague.GetLeague(player.BaseComp.Trophy);
        var trophies = tables.Pvp5MatchesRewards.Attribute;
        // The loss is stored as a negative number, so Settle can add either stake to the trophies:
        // a loss of 8 is kept as -8.
        return new()
        {
            TargetZovid = chosen.Zovid,
            Team = chosen.DefenseTeam,
            UpdateTime = player.CurrentServerTime,
            WinTrophy = trophies.GetGain(league),
            LoseTrophy = -trophies.GetLoss(league),
        };
    }

    public static StartPvpBattleReply Start(StartPvpBattleCmd cmd, Member me)
    {
        var player = me.State;
        // The pattern also holds the target in a local variable, which is needed because Settle
        // below sets PvpTarget to null.
        if (me.Hidden.PvpTarget is not { } target || target.TargetZovid != cmd.TargetZovid) throw new Refusal(Result.CantNotFindPvpTargetForYou);
        if (me.Hidden.PvpBattle != null) Settle(me, isWin: false);
        var team = player.CharaComp.GetTeam(player.CharaComp.GetDeck(cmd.DeckId)!).Clone();
        // Puts back the target that settling an older duel may have cleared.
        me.Hidden.PvpTarget = target;
        me.Hidden.PvpBattle = new() { StartTime = player.CurrentServerTime, MyTeam = team, PvpTargetData = target };
        return new();
    }

    public EndPvpBattleReply End(EndPvpBattleCmd cmd, Member me)
    {
        if (me.Hidden.PvpBattle is not { } battle || battle.PvpTargetData.TargetZovid != cmd.TargetZovid) throw new Refusal(Result.InvalidRequest);
        // A retreat is a defeat without a replay, so it skips the battle counters that Judge
        // raises.
        var result = BattleJudge.IsRetreat(cmd.ReplayData, cmd.IsWin) ? BattleResult.Lose : Judge(cmd, me, battle);
        bool isWin = result == BattleResult.Win;
        Settle(me, isWin);
        // Must follow Settle, because the league is read from the trophies after the win. For any
        // other result the check is not even run.
        return new() { BattleResult = result, ContainsReward = isWin && WelcomeToLeague(me) };
    }

    BattleResult Judge(EndPvpBattleCmd cmd, Member me, PvpBattleSnap battle)
    {
        var opponents = battle.PvpTargetData.Team.GetBattleHeroes();
        var start = new BattleStart(Seed: 0, CombatType.PvP, QuestId: 0, battle.MyTeam.GetBattleHeroes(), Items: [], opponents);
        var report = judge.Review(me, start, cmd.ReplayData, cmd.IsWin, paidContinues: 0);
        // Cheating is not a win, so End settles the duel as lost; no battle counters are raised.
        if (report == null) return BattleResult.Cheating;

        me.State.Profile.CountBattle(report.MaxErased, report.MaxCombo);
        // Only duels fought to their end count here and for the daily mission, while
        // BaseComp.PvpPlayCount in Settle rises for abandoned ones too.
        if (BattleJudge.IsFinished(report))
        {
            me.State.Profile.PvpPlayCount++;
            me.State.MissionComp.CountDailyMission(DailyMissionType.PvpTimes, 1);
        }
        return cmd.IsWin ? BattleResult.Win : BattleResult.Lose;
    }

    /// <summary>Ends the open duel: moves the trophies and writes its line.</summary>
    static void Settle(Member me, bool isWin)
    {
        var player = me.State;
        var target = me.Hidden.PvpBattle.PvpTargetData;
        me.Hidden.PvpBattle = null;
        me.Hidden.PvpTarget = null;

        // A defeat cannot push the trophies below zero: with 3 trophies and a stake of -8 the
        // change is -3, and the log line shows that -3.
        int change = isWin ? target.WinTrophy : Math.Max(target.LoseTrophy, -player.BaseComp.Trophy);
        player.BaseComp.Trophy += change;
        player.BaseComp.LastPvpTime = player.CurrentServerTime;
        player.BaseComp.PvpPlayCount++;
        // Comes after the trophies have moved, because CountWin compares the new total with
        // MaxTrophy.
        if (isWin) CountWin(player, target.Team);
        else player.Profile.CurrentPvpWinCountInARow = 0;
        player.PvpComp.Add(new()
        {
            Id = ++me.Hidden.PvpLogNum,
            LogTime = player.CurrentServerTime,
            LogType = isWin ? PvpLogType.RaidAndWin : PvpLogType.RaidAndLose,
            TargetZovid = target.TargetZovid,
            TrophyChange = change,
        });
    }

    static void CountWin(PlayerState player, TeamData beaten)
    {
        var counters = player.Profile;
        counters.PvpWinCount++;
        counters.CurrentPvpWinCountInARow++;
        counters.MaxPvpWinCountInARow = Math.Max(counters.MaxPvpWinCountInARow, counters.CurrentPvpWinCountInARow);
        counters.MaxDefeatedPvpTeamPower = Math.Max(counters.MaxDefeatedPvpTeamPower, beaten.GetPower(player.Tables.Core));
        counters.MaxTrophy = Math.Max(counters.MaxTrophy, player.BaseComp.Trophy);
    }

    /// <summary>Every league has a gift for the first win that ends in it or above it. False when there is none to give.</summary>
    static bool WelcomeToLeague(Member me)
    {
        var leagues = me.State.Tables.Core.PvpLeague;
        int reached = leagues.GetLeague(me.State.BaseComp.Trophy);
        // ReachedLeague only rises, so falling back and climbing again brings no second gift. If
        // it is 2 and league 4 is reached, the loop gives the gifts of 3 and 4.
        if (reached <= me.Hidden.ReachedLeague) return false;
        while (me.Hidden.ReachedLeague < reached) me.State.Give(leagues[++me.Hidden.ReachedLeague].Rewards);
        return true;
    }
}
