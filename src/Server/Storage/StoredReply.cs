using System.Security.Cryptography;
using System.Text;
using Game.Players;
using Google.Protobuf;
using Msg;

namespace Game.Server;

/// <summary>
/// The digest of a player's last request, and the reply. A game that has lost the reply sends the request again, and must not pay twice. This is kept
/// for a minute after the reply, or after it was loaded from the disk, even if the machine's date is changed meanwhile.
/// </summary>
sealed record StoredReply(TimeProvider Time, byte[] Request, byte[] Reply)
{
    static readonly TimeSpan Lifetime = TimeSpan.FromMinutes(1);

    readonly long since = Time.GetTimestamp();

    public StoredReply(TimeProvider time, ICmd cmd, IReply reply) : this(time, Digest(cmd), reply.ToByteArray()) { }

    static byte[] Digest(ICmd cmd) => SHA256.HashData([.. Encoding.UTF8.GetBytes(cmd.Descriptor.Name), 0, .. cmd.ToByteArray()]);

    /// <summary>Returns the same reply as before, with the current values of everything in its change set; null if this is a new request.</summary>
    public IReply? Repeat(ICmd cmd, PlayerState player)
    {
        if (Time.GetElapsedTime(since) >= Lifetime || !Request.SequenceEqual(Digest(cmd))) return null;
        var reply = cmd.CreateReply(Result.Ok);
        reply.MergeFrom(Reply);
        if (reply is IChangeReply { ResultSet: { } changes }) player.Renew(changes);
        return reply;
    }
}
