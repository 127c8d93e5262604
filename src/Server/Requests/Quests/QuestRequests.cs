/*
 * Takes a quest battle from payment to reward. Start takes the stamina, rolls the drop and keeps
 * it with the team in the member's hidden data; Continue counts the continues paid for; End closes
 * the battle, has the judge replay the record, and gives the stored drop only for a confirmed win.
 * These three share Hidden.QuestBattle and Hidden.PaidContinues, so Continue and End must name the
 * quest that Start opened last. QuickPass needs no battle: it pays, rolls, gives and counts within
 * one request.
 */
using Game.InGame.Battle;
using Game.Master;
using Game.Master.Core;
using Game.Players;
using Msg;
using BattleResult = Msg.BattleResult;

namespace Game.Server;

/// <summary>Quest battles. What a battle can bring is rolled when it starts; its outcome is found by replaying its record.</summary>
sealed class QuestRequests(BattleJudge judge, Random random) : IFeature
{
    public static void Register(Requests requests, World world)
    {
        var quests = new QuestRequests(new BattleJudge(world.Log), world.Random);
        requests.On<StartQuestBattleCmd, StartQuestBattleReply>(quests.Start);
        requests.On<ContinueQuestBattleCmd, ContinueQuestBattleReply>(Continue);
        requests.On<EndQuestBattleCmd, EndQuestBattleReply>(quests.End);
        requests.On<QuickPassQuestBattleCmd, QuickPassQuestBattleReply>(quests.QuickPass);
    }

    /// <summary>Starts a battle. One that is still open is given up.</summary>
    public StartQuestBattleReply Start(StartQuestBattleCmd cmd, Member me)
    {
        var player = me.State;
        var quest = player.Tables.Quest.GetQuestRecord(cmd.QuestType, cmd.QuestId)!;
        player.QuestComp.ChangeQuestStamina(-quest.Stamina);
        var drop = Drops.Roll(quest, player, random);
        // End replays the record with this copy and limits the used items by it, so the battle is
        // judged by the team with which it began.
        var team = player.CharaComp.GetTeam(player.CharaComp.GetDeck(cmd.DeckId)!).Clone();
        me.Hidden.QuestBattle = new() { QuestType = cmd.QuestType, QuestId = cmd.QuestId, StartTime = player.CurrentServerTime, Drop = drop, Team = team };
        // The count belongs to one battle. Without this reset, continues paid for in an earlier
        // battle would cover unpaid ones in this battle.
        me.Hidden.PaidContinues = 0;
        return new() { Drop = drop };
    }

    public static ContinueQuestBattleReply Continue(ContinueQuestBattleCmd cmd, Member me)
    {
        if (FindOpenBattle(me, cmd.QuestType, cmd.QuestId) == null) throw new Refusal(Result.InvalidRequest);
        me.State.Pay(ObjType.FreeGem, me.State.SystemConst.ContinueGem);
        // End passes this number to the judge, which rejects a record with more continues than
        // were paid for.
        me.Hidden.PaidContinues++;
        return new();
    }

    public EndQuestBattleReply End(EndQuestBattleCmd cmd, Member me)
    {
        var player = me.State;
        bool isRetreat = BattleJudge.IsRetreat(cmd.ReplayData, cmd.IsWin);
        // A game that has lost the reply cannot see whether its report was received, so the same request may arrive again much later.
        if (FindOpenBattle(me, cmd.QuestType, cmd.QuestId) is not { } battle) return new() { BattleResult = judge.GetClosed(me, cmd.ReplayData, cmd.IsWin) };
        // The battle is closed before its record is judged, so each start gets one verdict: a
        // repeated request finds no open battle and is answered by GetClosed, which gives nothing.
        me.Hidden.QuestBattle = null;
        if (isRetreat)
        {
            // The reported uses of items are accepted unchecked, because they can only cost the player something.
            UseItems(player, battle.Team, [cmd.UseItem1Num, cmd.UseItem2Num, cmd.UseItem3Num, cmd.UseItem4Num]);
            return new() { BattleResult = BattleResult.Lose };
        }

        var quest = player.Tables.Quest.GetQuestRecord(cmd.QuestType, cmd.QuestId) ?? throw new Refusal(Result.MasterDataError);
        var start = BattleStart.OfQuest(seed: 0, quest, battle.Team);
        var report = judge.Verify(me, start, cmd.ReplayData, cmd.IsWin, me.Hidden.PaidContinues);
        if (report == null) return new() { BattleResult = BattleResult.Cheating };

        CountBattle(player, quest, battle.Team, report);
        // Verify returns a report only if the replay agrees with the reported outcome, so the flag
        // can decide here.
        if (!cmd.IsWin) return new() { BattleResult = BattleResult.Lose };
        player.GiveBeyondLimit(battle.Drop.Objs);
        RecordWin(player, quest, report.Stars);
        return new() { BattleResult = BattleResult.Win };
    }

    /// <summary>Takes the items that were used, and counts the battle for missions, whether it was won or lost.</summary>
    static void CountBattle(PlayerState player, IQuestRecord quest, TeamData team, BattleReport report)
    {
        int usedItems = UseItems(player, team, report.UsedItems);
        player.Profile.UsedBattleItemNum += usedItems;
        player.MissionComp.CountDailyMission(DailyMissionType.UseQuestBattleItemTimes, usedItems);
        player.Profile.CountBattle(report.MaxErased, report.MaxCombo);
        // A battle that was broken off still costs its items, but does not count as a play.
        if (BattleJudge.IsFinished(report)) CountPlays(player, quest, 1);
    }

    /// <summary>
    /// A story quest records its stars and the player's progress; other quests add to their number
    /// of clears.
    /// </summary>
    static void RecordWin(PlayerState player, IQuestRecord quest, bool[] stars)
    {
        if (quest is NormalAreaQuestRecord story)
        {
            player.QuestComp.AddS1QuestAchievement(story.AreaId, story.StageId, new(stars[0], stars[1], stars[2]));
            // Progress never goes back: if S1QuestId is 12, winning quest 5 again leaves it at 12.
            player.BaseComp.S1QuestId = Math.Max(player.BaseComp.S1QuestId, story.Id);
        }
        else CountDungeonClears(player, quest, 1);
    }

    public QuickPassQuestBattleReply QuickPass(QuickPassQuestBattleCmd cmd, PlayerState player)
    {
        var quest = player.Tables.Quest.GetQuestRecord(cmd.QuestType, cmd.QuestId)!;
        // Each pass costs one item and the full stamina of the quest: 3 passes of a quest with
        // stamina 6 take 3 items and 18 stamina.
        int passes = cmd.UsingItemNum;
        player.Pay(ObjType.GeneralItem, passes, cmd.UsingItemId);
        player.QuestComp.ChangeQuestStamina(-quest.Stamina * passes);
        // The fixed gains are multiplied by the passes, while the random drops are rolled anew for
        // each pass.
        var drop = Drops.Roll(quest, player, random, passes);
        player.GiveBeyondLimit(drop.Objs);
        CountPlays(player, quest, passes);
        // A passed story quest counts as played, but changes neither stars nor progress.
        if (quest.QuestType != QuestType.S1Quest) CountDungeonClears(player, quest, passes);
        return new() { Drop = drop };
    }

    /// <summary>
    /// Returns null if no battle is open, or if the open one is of another quest; type and id must
    /// both match.
    /// </summary>
    static QuestBattleSnap? FindOpenBattle(Member me, QuestType type, int id) =>
        me.Hidden.QuestBattle is { } battle && battle.QuestType == type && battle.QuestId == id ? battle : null;

    /// <summary>Takes the team's used items from the player, and returns how many there were.</summary>
    static int UseItems(PlayerState player, TeamData team, int[] uses)
    {
        int total = 0;
        // Counts belong to the team's item slots by position; an empty slot is skipped together
        // with its count.
        foreach (var (item, reported) in team.Items.Zip(uses))
        {
            if (item == null) continue;
            // Limits the report to what the team carried and the player still owns. With 5
            // reported, 3 carried and 2 owned, 2 are taken; a negative report takes none.
            int used = Math.Clamp(reported, 0, Math.Min(item.Num, player.ItemComp.GetItemNum(item.Type, item.Id)));
            player.Pay(item.Type, used, item.Id);
            total += used;
        }
        return total;
    }

    static void CountPlays(PlayerState player, IQuestRecord quest, int num)
    {
        bool isStory = quest.QuestType == QuestType.S1Quest;
        if (isStory) player.Profile.S1QuestPlayCount += num;
        else player.Profile.DailyDungeonPlayCount += num;
        player.MissionComp.CountDailyMission(isStory ? DailyMissionType.PveNormalTimes : DailyMissionType.PveDungeonTimes, num);
    }

    static void CountDungeonClears(PlayerState player, IQuestRecord quest, int num)
    {
        // A quest without a record starts from 0. The new record holds the total, so 2 earlier
        // clears and 3 passes are stored as 5.
        int before = player.QuestComp.GetDailyDungeonRecord(quest.Id)?.ClearCount ?? 0;
        player.QuestComp.DungeonRecordList.Put(new() { QuestType = quest.QuestType, QuestId = quest.Id, ClearCount = before + num });
    }
}
