using System.Buffers;
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using Game.Protocol;
using Google.Protobuf;

namespace Client.Tests;

public enum Fault { None, RequestLost, ReplyLost, ReplyCutOff, ReplyDamaged, ReplyLate }

/// <summary>Forwards the messages between a game and its real server, and lets the test decide what happens to each request.</summary>
sealed class Relay : IDisposable
{
    const int HeaderSize = 12;

    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    volatile ServerAccess? server;
    volatile TaskCompletionSource holding = new();
    readonly ConcurrentQueue<System.Action> keptBack = [];

    public Relay()
    {
        listener.Start();
        _ = Accept();
    }

    /// <summary>Every request that has arrived.</summary>
    public ConcurrentQueue<ICmd> Received { get; } = [];

    public Func<ICmd, Fault> Harm { get; set; } = _ => Fault.None;

    /// <summary>A reply in place of the server's, which then does not receive the request.</summary>
    public Func<ICmd, IReply?> Answer { get; set; } = _ => null;

    /// <summary>Called on the relay's thread, with each request that the server has answered, and its reply.</summary>
    public Action<ICmd, IReply>? Replied { get; set; }

    /// <summary>Completes when a reply is kept back, and is renewed when all of them are released.</summary>
    public Task Holding => holding.Task;

    /// <summary>Sends the oldest reply that is kept back, even if the game no longer waits for it.</summary>
    public void Release()
    {
        keptBack.TryDequeue(out var send);
        if (keptBack.IsEmpty) holding = new();
        send!();
    }

    /// <summary>Refuses all requests of a kind in the server's place, and lets the others pass.</summary>
    public void Refuse<TCmd>(Result code) => Answer = cmd => cmd is TCmd ? cmd.CreateReply(code) : null;

    /// <summary>Applies these faults to the next requests of a kind, one to each.</summary>
    public void HarmNext<TCmd>(params Fault[] faults)
    {
        var left = new ConcurrentQueue<Fault>(faults);
        Harm = cmd => cmd is TCmd && left.TryDequeue(out var fault) ? fault : Fault.None;
    }

    /// <summary>Returns the address of this relay, which forwards to the given server.</summary>
    public ServerAccess Before(ServerAccess real)
    {
        server = real;
        return real with { Port = ((IPEndPoint)listener.LocalEndpoint).Port };
    }

    async Task Accept()
    {
        while (true) _ = Carry(await listener.AcceptTcpClientAsync());
    }

    /// <summary>Forwards between a game and the server, and closes both connections when it ends in any way.</summary>
    async Task Carry(TcpClient client)
    {
        using var down = client.GetStream();
        using var toServer = new TcpClient { NoDelay = true };
        client.NoDelay = true;
        await toServer.ConnectAsync(server!.Address);
        var up = toServer.GetStream();
        var framing = new Framing(server.Secrets.FrameKey);
        while (true)
        {
            var cmd = (ICmd)await Read(down, framing);
            Received.Enqueue(cmd);
            var fault = Harm(cmd);
            if (fault == Fault.RequestLost) return;
            byte[] reply = framing.Pack(Answer(cmd) ?? await Ask(cmd));
            switch (fault)
            {
                case Fault.ReplyLost:
                    return;
                case Fault.ReplyCutOff:
                    await down.WriteAsync(reply.AsMemory(..^1));
                    return;
                case Fault.ReplyDamaged:
                    reply.AsSpan(3, 3).Fill(0xFF); // a length that no message has
                    await down.WriteAsync(reply);
                    break;
                case Fault.ReplyLate:
                    keptBack.Enqueue(() => _ = Task.Run(() => down.Write(reply)));
                    holding.TrySetResult();
                    break;
                default:
                    await down.WriteAsync(reply);
                    break;
            }
        }

        async Task<IMessage> Ask(ICmd cmd)
        {
            await up.WriteAsync(framing.Pack(cmd));
            while (true)
            {
                var message = await Read(up, framing);
                if (message.Descriptor == cmd.CreateReply(Result.Ok).Descriptor)
                {
                    Replied?.Invoke(cmd, (IReply)message);
                    return message;
                }
                await down.WriteAsync(framing.Pack(message));
            }
        }
    }

    static async Task<IMessage> Read(Stream connection, Framing framing)
    {
        byte[] frame = new byte[HeaderSize];
        await connection.ReadExactlyAsync(frame);
        Array.Resize(ref frame, HeaderSize + (BitConverter.ToInt32(frame) & 0xFFFFFF));
        await connection.ReadExactlyAsync(frame.AsMemory(HeaderSize));
        var bytes = new ReadOnlySequence<byte>(frame);
        framing.TryUnpack(ref bytes, out _, out var message);
        return message!;
    }

    public void Dispose() => listener.Dispose();
}
