using Game.Character;
using Game.InGame.Battle;
using Game.Utility;
using Msg;

namespace Game.Server;

/// <summary>Duels in which a player is attacked: by another player, or by a neighbour while the player is away.</summary>
sealed class ArenaDefence(Neighbours neighbours, Random random) : IFeature
{
    /// <summary>The trophies that a defence wins or loses.</summary>
    const int Stake = 5;
    /// <summary>A visitor is drawn from this many neighbours, those whose teams are closest to this share of the player's power.</summary>
    const int Candidates = 4, VisitorPowerPercent = 80;
    const long VisitInterval = DateTimeEx.EightHourMilliseconds;

    public static void Register(Requests requests, World world)
    {
        var defence = new ArenaDefence(world.Neighbours, world.Random);
        requests.OnCatchUp((me, _) => defence.ReceiveVisitors(me));
        requests.AfterEach(me =>
        {
            if (world.IsOnline(me.Id)) defence.ReceiveVisitors(me); // the request may have changed a player who is away
        });
    }

    /// <summary>Changes the defender's trophies and adds a line to the log. A defeat never takes a player out of the current league.</summary>
    public static void Settle(Member defender, long attacker, bool hasHeld, long time)
    {
        var player = defender.State;
        int trophy = player.BaseComp.Trophy;
        int change = hasHeld ? Stake : -Math.Min(Stake, trophy - player.Tables.Core.PvpLeague.GetFloor(trophy));
        defender.MoveTrophies(change, hasHeld ? PvpLogType.DefenseAndWin : PvpLogType.DefenseAndLose, attacker, time);
    }

    /// <summary>
    /// Plays the visits since the player was last online. There are none before the player's first duel, nor while the machine's date is behind.
    /// </summary>
    void ReceiveVisitors(Member me)
    {
        var player = me.State;
        long now = player.CurrentServerTime, left = me.Hidden.LastSeenTime;
        me.NotePresence();
        if (!player.BaseComp.CanBeChallenged) return;
        long visits = Math.Min((now - left) / VisitInterval, player.SystemConst.PvpMaxBeRaidedCountWhenOffline);
        for (int visit = 1; visit <= visits; visit++) Visit(me, time: left + visit * VisitInterval);
    }

    void Visit(Member me, long time)
    {
        var player = me.State;
        var tables = player.Tables.Core;
        int power = player.CharaComp.GetTeam(player.BaseComp.PvpDeckId).GetPower(tables) * VisitorPowerPercent / 100;
        var visitor = neighbours.GetClosestTo(power).ElementAt(random.Next(Candidates));
        var defenders = player.CharaComp.GetTeam(player.BaseComp.DefenseDeckId);
        Settle(me, visitor.Zovid, hasHeld: defenders.Charas.Any(hero => hero != null) && Holds(), time);

        // A visitor who does not win within the bot's number of moves has lost.
        bool Holds()
        {
            var start = BattleStart.OfDuel(random.Next(), visitor.DefenseTeam, defenders);
            var battle = new BattleCore(tables, start);
            BattleBot.Play(battle);
            return battle.GameSet != GameSets.Won;
        }
    }
}
