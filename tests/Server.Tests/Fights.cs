using Game.InGame.Battle;
using Game.Players;
using Msg;

namespace Game.Server.Tests;

/// <summary>Battles as the player's game fights them.</summary>
static class Fights
{
    /// <summary>Returns a battle that is won after a number of defeats, each followed by a continue; null if the team is too weak.</summary>
    public static BattleReport? Win(PlayerState player, BattleStart start, int defeats = 0)
    {
        // A win is paid only once, so each of a player's battles has a seed of its own.
        int first = 100 * (player.Profile.S1QuestPlayCount + player.Profile.DailyDungeonPlayCount + player.Profile.PvpWinCount) + 1 + start.Seed;
        for (int seed = first; seed < first + 99; seed++)
        {
            var battle = new BattleCore(player.Tables.Core, start with { Seed = seed });
            BattleBot.Play(battle);
            for (int i = 0; i < defeats && battle.GameSet == GameSets.Lost; i++)
            {
                battle.ContinueGame();
                BattleBot.Play(battle);
            }
            if (battle.GameSet == GameSets.Won && battle.Conditions.ContinueCount == defeats) return BattleReplay.Run(player.Tables, start, battle.Record);
        }
        return null;
    }

    public static BattleStart Quest(PlayerState player, QuestType type, int id) =>
        BattleStart.OfQuest(0, player.Tables.Quest.GetQuestRecord(type, id)!, GetTeam(player));

    /// <summary>Starts a quest and wins it. Returns false if it is not open, or if the team is too weak.</summary>
    public static bool WinQuest(this Play play, int id, QuestType type = QuestType.S1Quest)
    {
        if (play.Send(new StartQuestBattleCmd { QuestType = type, QuestId = id, DeckId = 1 }).Rcode != Result.Ok) return false;
        if (Win(play.State, Quest(play.State, type, id)) is not { Record: var record }) return false;
        Assert.Equal(Msg.BattleResult.Win, play.Send(new EndQuestBattleCmd { QuestType = type, QuestId = id, ReplayData = record, IsWin = true }).BattleResult);
        return true;
    }

    /// <summary>Fights the opponent that the server has chosen. To lose, the player gives up at once.</summary>
    public static GetPvpTargetReply Duel(this Play play, bool win)
    {
        var target = play.Send(new GetPvpTargetCmd());
        Assert.Equal(Result.Ok, play.Send(new StartPvpBattleCmd { TargetZovid = target.TargetInfo.Zovid, DeckId = 1 }).Rcode);
        var start = BattleStart.OfDuel(0, GetTeam(play.State), target.TargetInfo.DefenseTeam);
        string record = win ? Win(play.State, start)!.Record : new BattleCore(play.State.Tables.Core, start).Record;
        var end = play.Send(new EndPvpBattleCmd { TargetZovid = target.TargetInfo.Zovid, ReplayData = record, IsWin = win });
        Assert.Equal(win ? Msg.BattleResult.Win : Msg.BattleResult.Lose, end.BattleResult);
        return target;
    }

    /// <summary>Lets the bot fight a duel to its end, and returns whether the player has won.</summary>
    public static bool FightDuel(this Play play, int seed)
    {
        var opponent = play.SendUnchecked(new GetPvpTargetCmd()).TargetInfo;
        play.SendUnchecked(new StartPvpBattleCmd { TargetZovid = opponent.Zovid, DeckId = 1 });
        var start = BattleStart.OfDuel(seed, GetTeam(play.State), opponent.DefenseTeam);
        var battle = new BattleCore(play.State.Tables.Core, start);
        BattleBot.Play(battle);
        bool isWin = battle.GameSet == GameSets.Won;
        var end = play.SendUnchecked(new EndPvpBattleCmd { TargetZovid = opponent.Zovid, ReplayData = battle.Record, IsWin = isWin });
        Assert.Equal(isWin ? Msg.BattleResult.Win : Msg.BattleResult.Lose, end.BattleResult);
        return isWin;
    }

    public static TeamData GetTeam(PlayerState player) => player.CharaComp.GetTeam(player.CharaComp.GetDeck(1)!);
}
