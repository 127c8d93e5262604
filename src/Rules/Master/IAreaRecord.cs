using Game.Players;

namespace Game.Master;

/// <summary>A group of quests that the quest menu shows as one place.</summary>
public interface IAreaRecord
{
    int Id { get; }
    /// <summary>Text ids.</summary>
    string Name { get; }
    string Title { get; }
    string AreaInfo { get; }
    /// <summary>The music of its battles, as a clip's path.</summary>
    string Bgm { get; }
    /// <summary>The number of its pictures.</summary>
    int ImageId { get; }

    List<IQuestRecord> AllQuests();

    bool IsOpen(PlayerState player);
    bool IsClear(PlayerState player);
    /// <summary>The text shown for a locked area; empty for none.</summary>
    string LockTextId { get; }
}

public static class AreaRecords
{
    public static AreaState GetState(this IAreaRecord area, PlayerState player)
    {
        var quests = area.AllQuests();
        return quests.All(quest => quest.GetState(player) == QuestState.Complete) ? AreaState.Complete
            : quests.All(quest => quest.IsClear(player)) ? AreaState.Clear : AreaState.None;
    }
}
