using Game.Players;
using Google.Protobuf;
using Microsoft.Extensions.Logging;

namespace Game.Server;

/// <summary>
/// Records that belong to no player, by a name for their kind and a key. What a request puts or removes is saved together with everything else
/// that it changed, or not at all, and can be loaded from then on.
/// </summary>
sealed class SharedData(Database database, ILogger log)
{
    readonly HashSet<(string Kind, long Key)> damaged = [];

    /// <summary>What the request at hand has changed.</summary>
    public List<PlayerRow> Changes { get; } = [];

    /// <summary>In the order of their keys. A damaged record reads as an empty one, so that it keeps nobody out.</summary>
    public List<(long Key, T Record)> Load<T>(string kind, MessageParser<T> parser) where T : IMessage<T> =>
        [.. database.LoadShared(kind).Select(row => (row.Key, Parse(kind, row.Key, row.Data, parser)))];

    T Parse<T>(string kind, long key, byte[] data, MessageParser<T> parser) where T : IMessage<T>
    {
        try { return parser.ParseFrom(data); }
        catch (InvalidProtocolBufferException e)
        {
            if (damaged.Add((kind, key))) log.LogError("The shared record {Kind} {Key} cannot be read: {Cause}", kind, key, e.Message);
            return parser.ParseFrom(ByteString.Empty);
        }
    }

    public void Put(string kind, long key, IMessage record) => Changes.Add(new(kind, key, record.ToByteArray()));
    public void Remove(string kind, long key) => Changes.Add(new(kind, key, null));
}
