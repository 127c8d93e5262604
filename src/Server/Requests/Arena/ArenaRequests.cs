using Game.Character;
using Game.InGame.Battle;
using Game.Players;
using Msg;
using BattleResult = Msg.BattleResult;

namespace Game.Server;

/// <summary>
/// Duels against neighbours and other players. An opponent stays until the duel is over or the player has paid for another opponent. A duel that has
/// begun and is not won is lost, so that players cannot save their trophies by leaving or by sending a false record.
/// </summary>
sealed class ArenaRequests(World world, BattleJudge judge) : IFeature
{
    /// <summary>The opponent is drawn from this many players who come closest in strength.</summary>
    const int Candidates = 4;
    /// <summary>The lead in trophies over the opponent that reduces the gain of a win by one.</summary>
    const int LeadPerTrophy = 20;

    public static void Register(Requests requests, World world)
    {
        var arena = new ArenaRequests(world, new BattleJudge(world.Log));
        requests.On<GetPvpTargetCmd, GetPvpTargetReply>(arena.GetTarget);
        requests.On<StartPvpBattleCmd, StartPvpBattleReply>(arena.Start);
        requests.On<EndPvpBattleCmd, EndPvpBattleReply>(arena.End);
        requests.On<GetPvpRanksDataCmd, GetPvpRanksDataReply>((_, me) => world.Directory.GetRanks(me));
        requests.On<GetOtherPlayerInfoCmd, GetOtherPlayerInfoReply>((GetOtherPlayerInfoCmd cmd, Member _) => world.Directory.GetOthers(cmd));
    }

    GetPvpTargetReply GetTarget(GetPvpTargetCmd cmd, Member me)
    {
        if (me.Hidden.PvpBattle != null) Settle(me, isWin: false);
        if (cmd.RollNewTarget) me.State.Pay(ObjType.Rice, me.State.PvpComp.RollCost);
        // An opponent who was drawn before an update of the content may no longer exist.
        bool isKept = !cmd.RollNewTarget && me.Hidden.PvpTarget is { } held && world.Directory.Contains(held.TargetZovid);
        if (!isKept) me.Hidden.PvpTarget = Draw(me);

        var target = me.Hidden.PvpTarget;
        var card = world.Directory.GetCard(target.TargetZovid)!;
        card.DefenseTeam = target.Team; // the team with which the server will replay the duel
        SetStakes(target, me.State, card.Trophy);
        return new() { TargetInfo = card, WinTrophy = target.WinTrophy, LoseTrophy = target.LoseTrophy };
    }

    PvpTargetData Draw(Member me)
    {
        var player = me.State;
        int power = player.CharaComp.GetTeam(player.BaseComp.PvpDeckId).GetPower(player.Tables.Core);
        // The first duel should be won, so until then there are only neighbours, and only weaker ones.
        var opponents = player.Profile.PvpWinCount > 0 ? world.Directory.GetOpponents(power) : world.Neighbours.GetWeakerThan(power);
        long[] candidates = [.. opponents.Where(id => id != me.Id && id != me.Hidden.LastPvpTarget).Take(Candidates)];
        long chosen = me.Hidden.LastPvpTarget = candidates[world.Random.Next(candidates.Length)];
        return new() { TargetZovid = chosen, Team = world.Directory.GetCard(chosen)!.DefenseTeam.Clone(), UpdateTime = player.CurrentServerTime };
    }

    /// <summary>A win against a player who is far behind brings very little, so that only a strong team climbs to the top.</summary>
    static void SetStakes(PvpTargetData target, PlayerState player, int opponentTrophy)
    {
        var tables = player.Tables.Core;
        int league = tables.PvpLeague.GetLeague(player.BaseComp.Trophy), lead = Math.Max(0, player.BaseComp.Trophy - opponentTrophy);
        var trophies = tables.Pvp5MatchesRewards.Attribute;
        target.WinTrophy = Math.Max(1, trophies.GetGain(league) - lead / LeadPerTrophy);
        target.LoseTrophy = -trophies.GetLoss(league);
    }

    StartPvpBattleReply Start(StartPvpBattleCmd cmd, Member me)
    {
        var player = me.State;
        if (me.Hidden.PvpTarget is not { } target || target.TargetZovid != cmd.TargetZovid) throw new Refusal(Result.CantNotFindPvpTargetForYou);
        if (me.Hidden.PvpBattle != null) Settle(me, isWin: false);
        var team = player.CharaComp.GetTeam(player.CharaComp.GetDeck(cmd.DeckId)!).Clone();
        me.Hidden.PvpTarget = target; // settling an open duel has cleared it
        me.Hidden.PvpBattle = new() { StartTime = player.CurrentServerTime, MyTeam = team, PvpTargetData = target };
        return new();
    }

    EndPvpBattleReply End(EndPvpBattleCmd cmd, Member me)
    {
        if (me.Hidden.PvpBattle is not { } battle || battle.PvpTargetData.TargetZovid != cmd.TargetZovid)
            return new() { BattleResult = judge.GetClosed(me, cmd.ReplayData, cmd.IsWin) };
        int letters = me.State.OpDataComp.MailListEx.LastId;
        var (result, isFinished) = BattleJudge.IsRetreat(cmd.ReplayData, cmd.IsWin) ? (BattleResult.Lose, false) : Judge(cmd, me, battle);
        bool isWin = result == BattleResult.Win;
        Settle(me, isWin);
        if (isFinished) CountFinished(me, isWin);
        return new() { BattleResult = result, ContainsReward = me.State.OpDataComp.MailListEx.LastId != letters };
    }

    (BattleResult Result, bool IsFinished) Judge(EndPvpBattleCmd cmd, Member me, PvpBattleSnap battle)
    {
        var start = BattleStart.OfDuel(seed: 0, battle.MyTeam, battle.PvpTargetData.Team);
        var report = judge.Verify(me, start, cmd.ReplayData, cmd.IsWin, paidContinues: 0);
        if (report == null) return (BattleResult.Cheating, false);

        me.State.Profile.CountBattle(report.MaxErased, report.MaxCombo);
        return (cmd.IsWin ? BattleResult.Win : BattleResult.Lose, BattleJudge.IsFinished(report));
    }

    void CountFinished(Member me, bool isWin)
    {
        me.State.Profile.PvpPlayCount++;
        me.State.MissionComp.CountDailyMission(DailyMissionType.PvpTimes, 1);
        ArenaLetters.CountDuel(me, isWin, world.Random);
    }

    /// <summary>Settles the open duel, also for the opponent if that is a real player.</summary>
    void Settle(Member me, bool isWin)
    {
        var player = me.State;
        var target = me.Hidden.PvpBattle.PvpTargetData;
        long now = player.CurrentServerTime;
        me.Hidden.PvpBattle = null;
        me.Hidden.PvpTarget = null;
        me.Hidden.HasDuelledThisWeek = true;
        player.BaseComp.LastPvpTime = now;
        player.BaseComp.PvpPlayCount++;
        if (isWin) CountWin(player, target.Team);
        else player.Profile.CurrentPvpWinCountInARow = 0;

        int change = isWin ? target.WinTrophy : Math.Max(target.LoseTrophy, -player.BaseComp.Trophy);
        me.MoveTrophies(change, isWin ? PvpLogType.RaidAndWin : PvpLogType.RaidAndLose, target.TargetZovid, now);
        if (world.Change(target.TargetZovid) is { } defender) ArenaDefence.Settle(defender, me.Id, hasHeld: !isWin, now);
    }

    static void CountWin(PlayerState player, TeamData beaten)
    {
        var counters = player.Profile;
        counters.PvpWinCount++;
        counters.CurrentPvpWinCountInARow++;
        counters.MaxPvpWinCountInARow = Math.Max(counters.MaxPvpWinCountInARow, counters.CurrentPvpWinCountInARow);
        counters.MaxDefeatedPvpTeamPower = Math.Max(counters.MaxDefeatedPvpTeamPower, beaten.GetPower(player.Tables.Core));
    }
}
