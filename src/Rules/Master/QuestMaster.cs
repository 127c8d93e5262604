using Game.Master.Core;
using Game.Players;
using Msg;

namespace Game.Master;

/// <summary>Finds quests of every family, and the one with which a player continues.</summary>
public sealed class QuestMaster(CoreTables tables)
{
    /// <summary>The quest of the tutorial, with which the story begins.</summary>
    public const int FirstQuestId = 101;

    public IQuestRecord? GetQuestRecord(QuestType type, int questId) => type switch
    {
        QuestType.S1Quest => tables.NormalAreaQuest.Find(questId),
        QuestType.DailyDungeon => tables.DailyDungeonStage.Find(questId),
        QuestType.EventDungeon => tables.EventDungeonQuest.Find(questId),
        _ => null,
    };

    /// <summary>The story quest after the last one that the player has won; at the end of the story, the last one again.</summary>
    public IQuestRecord GetLastQuest(PlayerState player)
    {
        int reached = Math.Max(FirstQuestId, player.BaseComp.S1QuestId);
        // The quest that the player won last may have been removed from the tables since.
        var won = tables.NormalAreaQuest.Find(reached) ?? tables.NormalAreaQuest[tables.NormalAreaQuest.Records.Keys.Where(id => id < reached).Max()];
        return won.NextQuest() ?? (tables.NormalArea.Find(won.AreaId)?.NextArea() is { } next ? GetFirstQuest(next.Id) : won);
    }

    public IQuestRecord GetFirstQuest(int areaId) => tables.NormalAreaQuest.GetFirstQuest(areaId);
}
