using Game.Master;
using Game.Master.Core;
using Msg;

namespace Game.Players;

/// Won, or won with all that can be won there.
public enum ClearState { None, Clear, Complete }

/// How a player stands with quests and areas. Nothing is remembered: the answers follow his progress.
public static class QuestProgress
{
    extension(IQuestRecord quest)
    {
        /// The stars; null for quests without.
        public QuestAchievementResult? GetAchievement(PlayerState player) =>
            quest is NormalAreaQuestRecord story ? player.Quest.GetS1QuestAchievementResult(story.AreaId, story.StageId) : null;

        public bool IsClear(PlayerState player) => quest.QuestType switch
        {
            QuestType.S1Quest => player.Base.S1QuestId >= quest.Id,
            QuestType.DailyDungeon => player.Quest.GetDailyDungeonRecord(quest.Id) is { ClearCount: > 0 },
            _ => true,
        };

        /// Quests open one after the other. A daily dungeon is open only while it runs, for whoever has won it too.
        public bool IsOpen(PlayerState player)
        {
            if (quest.QuestType == QuestType.DailyDungeon && quest.GetAreaRecord()?.IsOpen(player) != true) return false;
            return quest.IsClear(player) || (quest.PrevQuest() is { } previous ? previous.IsClear(player) : quest.GetAreaRecord()?.IsOpen(player) == true);
        }

        public ClearState GetState(PlayerState player) => !quest.IsClear(player) ? ClearState.None
            : quest.GetAchievement(player) is null or { Achieved1: true, Achieved2: true, Achieved3: true } ? ClearState.Complete : ClearState.Clear;
    }

    extension(IAreaRecord area)
    {
        public bool IsClear(PlayerState player) => area.AllQuests().All(quest => quest.IsClear(player));

        public bool IsOpen(PlayerState player) => area switch
        {
            NormalAreaRecord story => IsStoryAreaOpen(story, player),
            DailyDungeonAreaRecord => player.Quest.GetDailyDungeonInfo(area.Id) is { } schedule && player.Quest.GetState(schedule) == DungeonState.Running,
            _ => false,
        };

        /// The state that all of its quests have reached.
        public ClearState GetState(PlayerState player) => area.AllQuests().Select(quest => quest.GetState(player)).Append(ClearState.Complete).Min();
    }

    /// The tutorial is played in an area of its own, and nowhere else.
    static bool IsStoryAreaOpen(NormalAreaRecord area, PlayerState player)
    {
        bool isTutorialArea = area.Id == player.Tables.Core.NormalArea.Attribute.TutorialAreaId;
        return player.Base.IsTutorialFinished ? !isTutorialArea && area.PrevArea()?.IsClear(player) != false : isTutorialArea;
    }
}
