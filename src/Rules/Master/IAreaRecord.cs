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
}
