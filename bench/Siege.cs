using System.Net.Sockets;
using System.Security.Cryptography;
using Game.Protocol;
using Game.Server;
using Game.Server.Tests;
using Msg;

namespace Bench;

/// <summary>Opens one hostile connection after another, each with a valid log-in.</summary>
static class Siege
{
    const int Attacker = 1_000_000;
    static readonly TimeSpan Pause = TimeSpan.FromMilliseconds(10);

    /// <returns>The number of connections.</returns>
    public static int Run(ServerAccess server, CancellationToken end)
    {
        byte[][] attacks = GetAttacks(new(server.Secrets.FrameKey));
        int made = 0;
        while (!end.IsCancellationRequested)
        {
            using var connection = new RawConnection(server, receiveBuffer: 1024);
            connection.LogIn(Attacker);
            connection.Socket.Send(attacks[made++ % attacks.Length], SocketFlags.None, out _);
            Thread.Sleep(Pause);
        }
        return made;
    }

    static byte[][] GetAttacks(Framing framing)
    {
        byte[] garbage = RandomNumberGenerator.GetBytes(64 << 10);
        byte[] oversized = Convert.FromHexString("0000000100104D0400000000");
        byte[] cut = framing.Pack(new ChangeNameCmd { Name = RandomNumberGenerator.GetHexString(1_000_000) })[..^1];
        byte[] flood = [.. Enumerable.Repeat(framing.Pack(new GetPvpRanksDataCmd()), 1000).SelectMany(frame => frame)];
        return [garbage, oversized, cut, flood];
    }
}
