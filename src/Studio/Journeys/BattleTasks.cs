/*
 * Plays quests and duels for a journey's player. A fight is announced to the server, played to its
 * end in a local BattleCore by BattleBot, and reported with its record and outcome. Play does the
 * middle part for both kinds and charges the player's time for it; a report answered with Cheating
 * ends in an exception.
 */
using Game.InGame.Battle;
using BattleResult = Msg.BattleResult;

namespace Game.Journeys;

/// <summary>Plays battles with the moves of the automatic mode. Each is fought once, on a random board, and no continue is paid for.</summary>
static class BattleTasks
{
    static readonly TimeSpan Screens = TimeSpan.FromSeconds(20), Move = TimeSpan.FromSeconds(5);

    /// <summary>Plays a quest, and returns whether it was won.</summary>
    public static bool FightQuest(this JourneyPlayer me, IQuestRecord quest, int tutorialId = 0)
    {
        var player = me.State;
        var (type, id) = (quest.QuestType, quest.Id);
        bool owesItem = player.IsRequired(DailyMissionType.UseQuestBattleItemTimes) || player.IsRequired(SevenDaysMissionType.UsedBattleItemNum);
        me.Send(new StartQuestBattleCmd { QuestType = type, QuestId = id, DeckId = TeamTasks.DeckId });
        // An item that a mission asks for is always allowed; otherwise chance decides, in about
        // half of the quests.
        var (record, isWin) = Play(me, BattleStart.OfQuest(me.Random.Next(), quest, player.GetTeam()), owesItem || me.Random.Next(2) == 0);
        var end = new EndQuestBattleCmd { QuestType = type, QuestId = id, ReplayData = record, IsWin = isWin, TutorialId = tutorialId };
        ThrowIfCheating(me.Send(end).BattleResult);
        return isWin;
    }

    /// <summary>Plays a duel, but only as often as missions require it.</summary>
    public static bool Duel(this JourneyPlayer me)
    {
        // Returns before anything is sent when no mission asks for a duel. True means that a duel
        // was played, not that it was won.
        if (!me.State.IsRequired(DailyMissionType.PvpTimes) && !me.State.IsRequired(SevenDaysMissionType.PlayedPvpCount)) return false;
        var opponent = me.Send(new GetPvpTargetCmd()).TargetInfo;
        me.Send(new StartPvpBattleCmd { TargetZovid = opponent.Zovid, DeckId = TeamTasks.DeckId });
        var (record, isWin) = Play(me, BattleStart.OfDuel(me.Random.Next(), me.State.GetTeam(), opponent.DefenseTeam), usesItems: false);
        ThrowIfCheating(me.Send(new EndPvpBattleCmd { TargetZovid = opponent.Zovid, ReplayData = record, IsWin = isWin }).BattleResult);
        return true;
    }

    /// <param name="usesItems">Whether to use an item: some stars require it, and others forbid it.</param>
    static (string Record, bool IsWin) Play(JourneyPlayer me, BattleStart start, bool usesItems)
    {
        var battle = new BattleCore(me.State.Tables.Core, start);
        int moves = BattleBot.Play(battle, maxMoves: 3);
        // The item waits until up to three moves are played, and is left out if they have already
        // decided the battle.
        if (usesItems && battle.GameSet == GameSets.Undecided) UseItem(battle);
        moves += BattleBot.Play(battle);
        // Twelve moves cost 20 + 12 * 5 = 80 seconds.
        me.Spend(Screens + moves * Move);
        return (battle.Record, battle.GameSet == GameSets.Won);
    }

    static void UseItem(BattleCore battle)
    {
        var weakest = battle.Combat.Heroes.OfType<BattleHero>().Where(hero => !hero.IsKilled).MinBy(hero => hero.CalcCurrHp)!;
        // Without an item in any slot, the battle just goes on.
        if (battle.Combat.ItemInfos.FirstOrDefault(item => item != null) is not { } first) return;
        bool isForHero = first.TargetType == TargetType.MySingle;
        // An item for a single ally goes to the living hero with the least health; any other is
        // used on the enemy side, with -1 in place of a hero's index.
        battle.TapItem(first.Index, useOnEnemy: !isForHero, isForHero ? weakest.Index : -1);
    }

    static void ThrowIfCheating(BattleResult result)
    {
        if (result == BattleResult.Cheating) throw new InvalidOperationException("The server rejected a battle that was played by the rules.");
    }
}
