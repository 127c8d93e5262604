using System.Diagnostics;
using System.Net.Sockets;
using Game.Protocol;
using Msg;

namespace Game.Server.Tests;

public class KillTests
{
    const int Players = 4, Gems = 1_000_000;

    /// <summary>More of them by hand: KILLS=50 dotnet test --project tests/Server.Tests</summary>
    static readonly int kills = int.TryParse(Environment.GetEnvironmentVariable("KILLS"), out int number) ? number : 3;

    /// <summary>Players take new names as fast as they can. Each name is the next number and costs gems, so both must always agree.</summary>
    [Fact]
    public async Task A_killed_server_has_kept_every_answer_and_done_nothing_by_halves()
    {
        string folder = Directory.CreateTempSubdirectory().FullName;
        int[] names = new int[Players];
        var luck = new Random();
        for (int i = 0; i <= kills; i++)
        {
            File.Delete(Path.Combine(folder, "server.json"));
            using var server = Process.Start("dotnet", [typeof(KillTests).Assembly.Location, "serve", folder]);
            try
            {
                var access = await Find(folder, server);
                var lines = Enumerable.Range(0, Players).Select(_ => new RawLine(access)).ToArray();
                for (int player = 0; player < Players; player++) names[player] = Check(lines[player], player, names[player]);
                // It dies after some number of answers, however busy this machine is.
                int left = luck.Next(1, 200);
                var enough = new TaskCompletionSource();
                var playing = lines.Select((line, player) => Task.Run(() => TakeNames(line, ref names[player], () =>
                {
                    if (Interlocked.Decrement(ref left) == 0) enough.SetResult();
                }))).ToArray();
                await enough.Task;
                server.Kill();
                await Task.WhenAll(playing);
            }
            finally { server.Kill(); }
            await server.WaitForExitAsync();
        }
        Assert.True(names.Sum() > kills);
        Directory.Delete(folder, recursive: true);
    }

    static async Task<ServerAccess> Find(string folder, Process server)
    {
        while (true)
        {
            if (GameServer.Find(folder) is { } access) return access;
            Assert.False(server.HasExited, "The server does not start.");
            await Task.Delay(20);
        }
    }

    /// <summary>The last name that was answered must be there, or the next, whose answer was lost.</summary>
    static int Check(RawLine line, int player, int answered)
    {
        var found = line.LogIn(player + 1).LoginData.PlayerData;
        int name = found.Name == "" ? 0 : int.Parse(found.Name), price = Play.Tables.Core.SystemConst.Attribute.RenameRequiredGem;
        Assert.InRange(name, answered, answered + 1);
        // The first name is free.
        if (name > 0) Assert.Equal(Play.Tables.Core.PlayerInitialization.Attribute.Gem + Gems - (name - 1) * price, found.FreeGem);
        else if (found.FreeGem < Gems) Assert.Equal(Result.Ok, line.Ask(new SendCheatCodeCmd { Type = CheatCodeType.AddGem, Param1 = Gems }).Rcode);
        return name;
    }

    static void TakeNames(RawLine line, ref int name, System.Action answered)
    {
        try
        {
            while (line.Ask(new ChangeNameCmd { Name = $"{name + 1}" }).Rcode == Result.Ok)
            {
                name++;
                answered();
            }
        }
        catch (SocketException) { line.Dispose(); }
    }
}
