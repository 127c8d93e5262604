using System.Diagnostics;
using Game;
using Game.InGame.Battle;
using Game.Master;
using Game.Players;
using Game.Protocol;
using Game.Server;
using Game.Server.Tests;
using Microsoft.Extensions.Logging.Abstractions;
using Msg;

namespace Bench;

/// <summary>
/// Measures how long a hundred players wait for the server when each sends a request every second, with and without hostile connections.
/// </summary>
static class ServerLoad
{
    const int Players = 100, Seconds = 24, FirstQuest = 201;
    static readonly TimeSpan Pace = TimeSpan.FromSeconds(1), Gathering = TimeSpan.FromSeconds(3);

    public static async Task Run()
    {
        string folder = Directory.CreateTempSubdirectory().FullName;
        var tables = new MasterSet(PackedContent.Download.ReadFile);
        var setup = new ServerSetup(folder, PackedContent.Host, tables, TimeProvider.System)
        {
            SkipsTutorial = true, AcceptsUnknownIds = true, Log = NullLoggerProvider.Instance,
        };
        await using (var server = await GameServer.Start(setup))
        {
            var round = GetRound(WinFirstQuest(server.Access, tables));
            await Measure("in peace", server.Access, round, firstPlayer: 1);
            for (int siege = 1; siege <= 2; siege++)
            {
                using var end = new CancellationTokenSource();
                var attacks = Task.Factory.StartNew(() => Siege.Run(server.Access, end.Token), TaskCreationOptions.LongRunning);
                await Measure("under siege", server.Access, round, firstPlayer: 1 + siege * Players);
                await end.CancelAsync();
                Console.WriteLine($"  after {await attacks:N0} hostile connections the heap holds {GC.GetTotalMemory(true) / 1e6:F1} MB");
            }
        }
        Directory.Delete(folder, recursive: true);
    }

    static ICmd[] GetRound(string victory) =>
    [
        new CollectResourceCmd { Resource = ResourceType.Rice },
        new StartQuestBattleCmd { QuestId = FirstQuest, DeckId = 1 },
        new EndQuestBattleCmd { QuestId = FirstQuest, IsWin = true, ReplayData = victory },
        new GetSyncDataCmd(),
        new GetPvpTargetCmd(),
        new UpgradeBuildingCmd { BuildingId = CityComponent.BaseId },
        new GetPvpRanksDataCmd(),
        new SetDeckCmd { QuestDeckId = 2 },
    ];

    /// <summary>Creates the record of a won first quest. All new players have the same team, so they can all send this one.</summary>
    static string WinFirstQuest(ServerAccess server, MasterSet tables)
    {
        using var connection = new RawConnection(server);
        var player = new PlayerState(tables, new(TimeProvider.System));
        player.Apply(connection.LogIn(int.MaxValue));
        var team = player.CharaComp.GetTeam(player.CharaComp.GetDeck(1)!);
        var kind = tables.Quest.GetQuestRecord(QuestType.S1Quest, FirstQuest)!.CombatType;
        var battle = new BattleCore(tables.Core, new BattleStart(1, kind, FirstQuest, team.GetBattleHeroes(), team.GetBattleItems(), []));
        BattleBot.Play(battle);
        return battle.Record;
    }

    static async Task Measure(string name, ServerAccess server, ICmd[] round, int firstPlayer)
    {
        var players = Enumerable.Range(firstPlayer, Players)
            .Select(player => Task.Factory.StartNew(() => Play(server, round, player), TaskCreationOptions.LongRunning));
        var answers = (await Task.WhenAll(players)).SelectMany(ofOne => ofOne).OrderBy(answer => answer.Wait).ToList();
        int victories = answers.Count(answer => answer.IsVictory);
        Console.WriteLine($"{name}: {answers.Count} answers to {Players} players, {victories} of them replayed victories");
        Console.WriteLine($"  half within {Within(50):F1} ms, 99 % within {Within(99):F1} ms, all within {Within(100):F1} ms");

        double Within(int percent) => answers[(answers.Count - 1) * percent / 100].Wait.TotalMilliseconds;
    }

    static List<(TimeSpan Wait, bool IsVictory)> Play(ServerAccess server, ICmd[] round, int player)
    {
        using var connection = new RawConnection(server);
        connection.LogIn(player);
        Thread.Sleep(Gathering + Random.Shared.NextDouble() * Pace);
        List<(TimeSpan, bool)> answers = [];
        for (int second = 0; second < Seconds; second++)
        {
            long asked = Stopwatch.GetTimestamp();
            var reply = connection.Ask(round[(player + second) % round.Length]);
            var wait = Stopwatch.GetElapsedTime(asked);
            answers.Add((wait, reply is EndQuestBattleReply { Rcode: Result.Ok, BattleResult: Msg.BattleResult.Win }));
            if (wait < Pace) Thread.Sleep(Pace - wait);
        }
        return answers;
    }
}
