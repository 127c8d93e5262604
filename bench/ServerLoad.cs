using System.Diagnostics;
using Game;
using Game.Server;
using Game.Server.Tests;
using Msg;

namespace Bench;

/// <summary>What a hundred players feel who all ask for something every second.</summary>
static class ServerLoad
{
    const int Players = 100, Seconds = 30;

    static readonly ICmd[] questions =
    [
        new CollectResourceCmd { Resource = ResourceType.Rice }, new StartQuestBattleCmd { QuestId = 201, DeckId = 1 }, new GetSyncDataCmd(),
        new GetPvpTargetCmd(), new UpgradeBuildingCmd { BuildingId = 1 }, new GetPvpRanksDataCmd(), new SetDeckCmd { QuestDeckId = 2 }, new EndQuestBattleCmd { QuestId = 201 },
    ];

    public static async Task Run()
    {
        string folder = Directory.CreateTempSubdirectory().FullName;
        await using (var server = await GameServer.Start(folder, PackedContent.Host, new(PackedContent.Download.ReadFile), TimeProvider.System))
        {
            double[] waits = [.. (await Task.WhenAll(Enumerable.Range(0, Players).Select(player => Task.Factory.StartNew(() => Play(server, player), TaskCreationOptions.LongRunning)))).SelectMany(w => w).Order()];
            Console.WriteLine($"{waits.Length} answers to {Players} players: half within {waits[waits.Length / 2]:F1} ms, 99 % within {waits[waits.Length * 99 / 100]:F1} ms, all within {waits[^1]:F1} ms");
        }
        Directory.Delete(folder, recursive: true);
    }

    static List<double> Play(GameServer server, int player)
    {
        using var line = new RawLine(server.Access);
        line.LogIn(player + 1);
        var waits = new List<double>();
        Thread.Sleep(TimeSpan.FromSeconds(3 + Random.Shared.NextDouble())); // by then all are there
        for (int i = 0; i < Seconds; i++)
        {
            long asked = Stopwatch.GetTimestamp();
            line.Ask(questions[(player + i) % questions.Length]);
            var wait = Stopwatch.GetElapsedTime(asked);
            waits.Add(wait.TotalMilliseconds);
            if (wait < TimeSpan.FromSeconds(1)) Thread.Sleep(TimeSpan.FromSeconds(1) - wait);
        }
        return waits;
    }
}
