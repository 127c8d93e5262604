using Game.Players;
using Google.Protobuf;

namespace Game.Server;

/// <summary>
/// Records that belong to no player, by a name for their kind and a key. What a request puts or removes is saved together with everything else
/// that it changed, or not at all, and can be loaded from then on.
/// </summary>
sealed class SharedData(Database database)
{
    /// <summary>What the request at hand has changed.</summary>
    public List<PlayerRow> Changes { get; } = [];

    /// <summary>In the order of their keys.</summary>
    public List<(long Key, T Record)> Load<T>(string kind, MessageParser<T> parser) where T : IMessage<T> =>
        [.. database.LoadShared(kind).Select(row => (row.Key, parser.ParseFrom(row.Data)))];

    public void Put(string kind, long key, IMessage record) => Changes.Add(new(kind, key, record.ToByteArray()));
    public void Remove(string kind, long key) => Changes.Add(new(kind, key, null));
}
