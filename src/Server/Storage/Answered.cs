using System.Security.Cryptography;
using System.Text;
using Game.Players;
using Google.Protobuf;
using Msg;

namespace Game.Server;

/// <summary>
/// A player's last request, as its digest, and the reply: who has lost that on the way will ask again, and must not pay twice. It is remembered
/// for a minute after it was answered, or after it was read from the disk, whatever the machine's date is set to meanwhile.
/// </summary>
sealed record Answered(TimeProvider Time, byte[] Request, byte[] Reply)
{
    static readonly TimeSpan Lifetime = TimeSpan.FromMinutes(1);

    readonly long since = Time.GetTimestamp();

    public Answered(TimeProvider time, ICmd cmd, IReply reply) : this(time, Digest(cmd), reply.ToByteArray()) { }

    static byte[] Digest(ICmd cmd) => SHA256.HashData([.. Encoding.UTF8.GetBytes(cmd.Descriptor.Name), 0, .. cmd.ToByteArray()]);

    /// <summary>The same reply as before, with the present values of everything that it names; null if this request is a new one.</summary>
    public IReply? Repeat(ICmd cmd, PlayerState player)
    {
        if (Time.GetElapsedTime(since) >= Lifetime || !Request.SequenceEqual(Digest(cmd))) return null;
        var reply = cmd.CreateReply(Result.Ok);
        reply.MergeFrom(Reply);
        if (reply is IChangeReply { ResultSet: { } changes }) player.Renew(changes);
        return reply;
    }
}
