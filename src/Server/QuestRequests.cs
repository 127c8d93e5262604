/*
 * Runs a quest battle as one Start, any number of Continue calls and one End, tied together by the
 * snapshot in me.Hidden.QuestBattle. Start pays the stamina and stores the team and the drop it
 * has already rolled. End takes the snapshot away, lets BattleJudge replay the record, and only
 * then charges items, counts the play and hands out the stored drop. QuickPass needs no snapshot,
 * because it pays, rolls and gives within one call.
 */
using Game.InGame.Battle;
using Game.Players;
using Microsoft.Extensions.Logging;
using Msg;
using BattleResult = Msg.BattleResult;

namespace Game.Server;

/// <summary>Quest battles. What a battle can bring is rolled when it starts; what it has come to is found by playing its record again.</summary>
sealed class QuestRequests(Random luck, ILogger log)
{
    public StartQuestBattleReply Start(StartQuestBattleCmd cmd, Member me)
    {
        var player = me.State;
        var quest = player.Tables.Quest.GetQuestRecord(cmd.QuestType, cmd.QuestId)!;
        player.Quest.ChangeQuestStamina(-quest.Stamina);
        var drop = Drops.Roll(quest, player, luck);
        // The copy keeps the team as it stood at the start, so End judges the battle by it even if
        // the player changes the deck meanwhile.
        var team = player.Chara.GetTeam(player.Chara.GetDeck(cmd.DeckId)!).Clone();
        // This replaces a battle that is still open, and the drop of that one is lost.
        me.Hidden.QuestBattle = new() { QuestType = cmd.QuestType, QuestId = cmd.QuestId, StartTime = player.Clock.Now, Drop = drop, Team = team };
        me.Hidden.PaidContinues = 0;
        return new() { Drop = drop };
    }

    public ContinueQuestBattleReply Continue(ContinueQuestBattleCmd cmd, Member me)
    {
        // Called only for its check: without a matching open battle it throws before any gem is
        // paid.
        GetBattle(me, cmd.QuestType, cmd.QuestId);
        me.State.Pay(ObjType.FreeGem, me.State.SystemConst.ContinueGem);
        me.Hidden.PaidContinues++;
        return new();
    }

    public EndQuestBattleReply End(EndQuestBattleCmd cmd, Member me)
    {
        var battle = GetBattle(me, cmd.QuestType, cmd.QuestId);
        // Cleared before the outcome is known, so a second End for the same battle is refused and
        // its drop cannot be given twice.
        me.Hidden.QuestBattle = null;
        // Who retires sends no record; he earns nothing, so his word on what he used will do.
        if (cmd is { ReplayData: "", IsWin: false })
        {
            UseItems(me.State, battle.Team, [cmd.UseItem1Num, cmd.UseItem2Num, cmd.UseItem3Num, cmd.UseItem4Num]);
            return new() { BattleResult = BattleResult.Lose };
        }
        var quest = me.State.Tables.Quest.GetQuestRecord(cmd.QuestType, cmd.QuestId)!;
        var start = new BattleStart(0, quest.CombatType, quest.Id, battle.Team.GetBattleHeroes(), battle.Team.GetBattleItems(), []);
        // Without a report nothing is charged or counted, and the drop is gone with the snapshot.
        if (BattleJudge.Review(me.State, start, cmd.ReplayData, cmd.IsWin, me.Hidden.PaidContinues, log) is not { } report) return new() { BattleResult = BattleResult.Cheating };
        UseItems(me.State, battle.Team, report.UsedItems);
        BattleJudge.Count(me.State, report, cmd.MaxErasedBlocksInOneTurn);
        CountPlay(me.State, cmd.QuestType, 1);
        if (!cmd.IsWin) return new() { BattleResult = BattleResult.Lose };

        me.State.Give(battle.Drop.Objs);
        if (quest is Master.Core.NormalAreaQuestRecord story)
        {
            me.State.Quest.AddS1QuestAchievement(story.AreaId, story.StageId, new(report.Stars[0], report.Stars[1], report.Stars[2]));
            // Replaying an older quest must not set progress back: with 12 reached, a win in 5
            // leaves 12.
            me.State.Base.S1QuestId = Math.Max(me.State.Base.S1QuestId, story.Id);
        }
        else CountClears(me.State, cmd.QuestType, cmd.QuestId, 1);
        return new() { BattleResult = BattleResult.Win };
    }

    public QuickPassQuestBattleReply QuickPass(QuickPassQuestBattleCmd cmd, PlayerState player)
    {
        var quest = player.Tables.Quest.GetQuestRecord(cmd.QuestType, cmd.QuestId)!;
        player.Pay(ObjType.GeneralItem, cmd.UsingItemNum, cmd.UsingItemId);
        player.Quest.ChangeQuestStamina(-quest.Stamina * cmd.UsingItemNum);
        var drop = Drops.Roll(quest, player, luck, cmd.UsingItemNum);
        player.Give(drop.Objs);
        CountPlay(player, cmd.QuestType, cmd.UsingItemNum);
        if (cmd.QuestType != QuestType.S1Quest) CountClears(player, cmd.QuestType, cmd.QuestId, cmd.UsingItemNum);
        return new() { Drop = drop };
    }

    static QuestBattleSnap GetBattle(Member me, QuestType type, int id) =>
        me.Hidden.QuestBattle is { } battle && (battle.QuestType, battle.QuestId) == (type, id) ? battle : throw new Refusal(Result.InvalidRequest);

    static void UseItems(PlayerState player, TeamData team, IEnumerable<int> uses)
    {
        // Zip pairs counts with the team's slots by position and stops at the shorter list.
        foreach (var (item, reported) in team.Items.Zip(uses))
        {
            if (item == null) continue;
            // The reported number is bounded by what the team carried and what the player still
            // owns: 5 reported, 3 carried and 2 owned gives 2, and a negative report gives 0.
            int used = Math.Clamp(reported, 0, Math.Min(item.Num, player.Item.GetItemNum(item.Type, item.Id)));
            if (used == 0) continue;
            player.Pay(item.Type, used, item.Id);
            player.Profile.UsedBattleItemNum += used;
            player.Mission.CountDailyMission(DailyMissionType.UseQuestBattleItemTimes, used);
        }
    }

    static void CountPlay(PlayerState player, QuestType type, int num)
    {
        if (type == QuestType.S1Quest) player.Profile.S1QuestPlayCount += num;
        else player.Profile.DailyDungeonPlayCount += num;
        player.Mission.CountDailyMission(type == QuestType.S1Quest ? DailyMissionType.PveNormalTimes : DailyMissionType.PveDungeonTimes, num);
    }

    /// <summary>
    /// Writes the new total, not the increase: 4 earlier clears and a num of 3 give 7. A missing
    /// record counts as 0.
    /// </summary>
    static void CountClears(PlayerState player, QuestType type, int id, int num) => player.Quest.DungeonRecordList.Put(
        new() { QuestType = type, QuestId = id, ClearCount = (player.Quest.GetDailyDungeonRecord(id)?.ClearCount ?? 0) + num });
}
