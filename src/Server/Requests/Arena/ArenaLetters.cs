using Game.Master.Core;
using Game.Players;
using Game.Utility;
using Msg;

namespace Game.Server;

/// <summary>What the arena sends by mail: a gift for each new league, one for the day's duels, and one at the end of the week.</summary>
sealed class ArenaLetters : IFeature
{
    public static void Register(Requests requests, World world) => requests.OnCatchUp(EndWeek);

    /// <summary>A wrong date can bring a weekly reset before the week of the last duel is over.</summary>
    static void EndWeek(Member me, PeriodicResets due)
    {
        var player = me.State;
        var at = player.SystemConst;
        bool isOver = DateTimeEx.GetNextWeeklyResetTime(player.BaseComp.LastPvpTime, at.ResetDayOfWeek, at.ResetTime) <= player.CurrentServerTime;
        if (!due.HasFlag(PeriodicResets.Weekly) || !me.Hidden.HasDuelledThisWeek || !isOver) return;
        me.Hidden.HasDuelledThisWeek = false;
        int league = GetLeague(player);
        if (player.Tables.Core.RankingRewards.Records.Values.FirstOrDefault(prize => prize.League == league) is not { } prize) return;
        me.SendLetter("Letter_week_title", "Letter_week_text", prize.Rewards, GetLeagueName(player, league));
    }

    /// <summary>Counts a duel that was fought to its end. The fifth of a day brings mana, and more of it the more of them were won.</summary>
    public static void CountDuel(Member me, bool isWin, Random random)
    {
        var player = me.State;
        if (isWin) me.Hidden.DuelWinsToday++;
        if (++me.Hidden.DuelsToday != player.SystemConst.PvpDailyRewardableCount) return;
        var prize = player.Tables.Core.Pvp5MatchesRewards[me.Hidden.DuelWinsToday + 1];
        int mana = (int)(random.Next(prize.ElixirMin, prize.ElixirMax + 1) * prize.GetFactor(GetLeague(player)));
        me.SendLetter(prize.TitleId, prize.InfoId, [new() { Type = ObjType.Mana, Num = mana }]);
    }

    /// <summary>Sends the gifts of all leagues that the player has reached for the first time.</summary>
    public static void WelcomeToLeague(Member me)
    {
        var player = me.State;
        int reached = GetLeague(player);
        while (me.Hidden.ReachedLeague < reached)
        {
            int league = ++me.Hidden.ReachedLeague;
            me.SendLetter("Letter_league_title", "Letter_league_text", player.Tables.Core.PvpLeague[league].Rewards, GetLeagueName(player, league));
        }
    }

    static int GetLeague(PlayerState player) => player.Tables.Core.PvpLeague.GetLeague(player.BaseComp.Trophy);

    static string GetLeagueName(PlayerState player, int league) => ServerTexts.Find(PvpLeague.GetNameOf(league), player.BaseComp.AppLanguage);
}
