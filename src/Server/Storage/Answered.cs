using System.Security.Cryptography;
using System.Text;
using Game.Players;
using Google.Protobuf;
using Msg;

namespace Game.Server;

/// <summary>A player's last request, as its digest, and the reply: who has lost that on the way will ask again, and must not pay twice.</summary>
sealed record Answered(long Time, byte[] Request, byte[] Reply)
{
    const long Lifetime = 60_000;

    public Answered(long time, ICmd cmd, IReply reply) : this(time, Digest(cmd), reply.ToByteArray()) { }

    static byte[] Digest(ICmd cmd) => SHA256.HashData([.. Encoding.UTF8.GetBytes(cmd.Descriptor.Name), 0, .. cmd.ToByteArray()]);

    /// <summary>The same reply as before, with the present values of everything that it names; null if this request is a new one.</summary>
    public IReply? Repeat(ICmd cmd, PlayerState player)
    {
        if (player.CurrentServerTime - Time >= Lifetime || !Request.SequenceEqual(Digest(cmd))) return null;
        var reply = cmd.CreateReply(Result.Ok);
        reply.MergeFrom(Reply);
        if (reply is IChangeReply { ResultSet: { } changes }) player.Renew(changes);
        return reply;
    }
}
