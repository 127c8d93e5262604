using Game.Players;

namespace Game.Master;

/// The quests that the quest menu shows as one place.
public interface IAreaRecord
{
    int Id { get; }
    /// Text ids.
    string Name { get; }
    string Title { get; }
    string AreaInfo { get; }
    /// The music of its battles, as a clip's path.
    string Bgm { get; }
    /// The number of its pictures.
    int ImageId { get; }

    List<IQuestRecord> AllQuests();

    bool IsOpen(PlayerState player);
    bool IsClear(PlayerState player);
    /// What a locked area says; empty where it says nothing.
    string LockTextId { get; }
}

public static class AreaRecords
{
    public static ClearStatus GetStatus(this IAreaRecord area, PlayerState player)
    {
        var quests = area.AllQuests();
        return quests.All(quest => quest.GetStatus(player) == ClearStatus.Complete) ? ClearStatus.Complete
            : quests.All(quest => quest.IsClear(player)) ? ClearStatus.Clear : ClearStatus.None;
    }
}
