/*
 * Speaks the server's framed protocol over a plain TCP socket, so that a test decides itself which
 * bytes go out and when. Ask packs a command, sends it and calls Receive until the matching reply
 * comes. Receive collects bytes in a buffer that is kept between calls, because one read may bring
 * half a frame or several.
 */
using System.Buffers;
using System.Net.Sockets;
using Game.Protocol;
using Google.Protobuf;
using Msg;

namespace Game.Server.Tests;

/// <summary>A bare connection to a server, which can send anything, unlike a real game.</summary>
sealed class RawConnection : IDisposable
{
    readonly Framing framing;
    readonly string token;
    byte[] received = new byte[1 << 16];
    /// <summary>
    /// The first length bytes of received have arrived but are not unpacked yet.
    /// </summary>
    int length;

    public RawConnection(ServerAccess access, int? receiveBuffer = null)
    {
        framing = new(access.Secrets.FrameKey);
        token = access.Secrets.AccessToken;
        // The timeouts turn a server that never answers into a failed test instead of an endless
        // wait.
        Socket = new(SocketType.Stream, ProtocolType.Tcp) { ReceiveTimeout = 120_000, SendTimeout = 120_000, NoDelay = true };
        if (receiveBuffer is { } size) Socket.ReceiveBufferSize = size;
        Socket.Connect(access.Address);
    }

    public Socket Socket { get; }

    public byte[] Pack(IMessage message) => framing.Pack(message);

    public LoginReply LogIn(long player) => Ask(new LoginCmd { Zovid = player, DeviceId = 1, AccessToken = token });

    public TReply Ask<TReply>(ICmd<TReply> cmd) where TReply : class, IReply, new() => (TReply)Ask((ICmd)cmd);

    public IReply Ask(ICmd cmd)
    {
        Socket.Send(Pack(cmd));
        // This reply is created just to learn its message type. Other messages that arrive before
        // it, such as pushes, are dropped.
        var expected = cmd.CreateReply(Result.Ok).Descriptor;
        while (true)
            if (Receive() is IReply reply && reply.Descriptor == expected) return reply;
    }

    public IMessage Receive()
    {
        while (true)
        {
            var frames = new ReadOnlySequence<byte>(received, 0, length);
            if (framing.TryUnpack(ref frames, out _, out var message))
            {
                // What follows the unpacked frame moves to the front of the buffer and is the
                // start of the next call.
                frames.CopyTo(received);
                length = (int)frames.Length;
                return message!;
            }
            // A full buffer without a whole frame means that the frame is larger, so the space
            // doubles, from 64 KiB to 128 KiB at first.
            if (length == received.Length) Array.Resize(ref received, 2 * length);
            int read = Socket.Receive(received, length, received.Length - length, SocketFlags.None);
            // A read of 0 bytes means that the server has closed the connection. Without the
            // exception this loop would never end.
            length += read > 0 ? read : throw new SocketException((int)SocketError.ConnectionReset);
        }
    }

    public void Dispose() => Socket.Dispose();
}
