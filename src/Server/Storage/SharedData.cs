using Game.Players;
using Google.Protobuf;
using Microsoft.Extensions.Logging;

namespace Game.Server;

/// <summary>
/// Records that belong to no player, identified by a kind and a key. What a request puts or removes is saved in one transaction with all its other
/// changes, and can be loaded only after that.
/// </summary>
sealed class SharedData(Database database, ILogger log)
{
    readonly HashSet<(string Kind, long Key)> damaged = [];

    /// <summary>The changes of the current request.</summary>
    public List<PlayerRow> Changes { get; } = [];

    /// <summary>In the order of their keys. A damaged record is returned as an empty one, so that it does not prevent log-ins.</summary>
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
