using Msg;

namespace Game.Server;

static class Trophies
{
    /// <summary>
    /// Changes a player's trophies after an attack or a defence, with a line in the log and the gift of a new league. No other code does that.
    /// </summary>
    public static void MoveTrophies(this Member member, int change, PvpLogType outcome, long opponent, long time)
    {
        var player = member.State;
        player.BaseComp.Trophy += change;
        player.PvpComp.UpdatePvpLog(new() { Id = ++member.Hidden.PvpLogNum, LogTime = time, LogType = outcome, TargetZovid = opponent, TrophyChange = change });
        if (change <= 0) return;
        player.Profile.MaxTrophy = Math.Max(player.Profile.MaxTrophy, player.BaseComp.Trophy);
        ArenaLetters.WelcomeToLeague(member);
    }
}
