/*
 * Kills a real server process at random moments and checks that what it had confirmed survives and
 * that repeated requests take effect once. Serve starts the process on a folder that outlives it,
 * and Find waits until it can be reached. In the first test, TakeNames renames players until the
 * kill breaks their connections, and Check compares names and gems after the next start. In the
 * second, each StubbornPlayer lives through the same run over and over with Live, repeating
 * unanswered requests, and each result must equal that of an undisturbed run.
 */
using System.Diagnostics;
using System.Net.Sockets;
using Game.Players;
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
        // The folder is shared by all servers of the test, so each one continues from what the
        // killed one before it had written.
        string folder = Directory.CreateTempSubdirectory().FullName;
        int[] names = new int[Players];
        var random = new Random();
        // One more server is started than there are kills to check, because a kill is judged only
        // by the Check at the next start.
        for (int i = 0; i <= kills; i++)
        {
            using var server = Serve(folder);
            try
            {
                var access = await Find(folder, server);
                var connections = Enumerable.Range(0, Players).Select(_ => new RawConnection(access)).ToArray();
                // The found name replaces the remembered one, because the server may have kept a
                // name whose reply never arrived.
                for (int player = 0; player < Players; player++) names[player] = Check(connections[player], player, names[player]);
                // The server is killed after some number of replies, however busy this machine is.
                int left = random.Next(1, 200);
                var enough = new TaskCompletionSource();
                var playing = connections.Select((connection, player) => Task.Run(() => TakeNames(connection, ref names[player], () =>
                {
                    // Many tasks count down together, but only one of them reaches exactly zero.
                    // Later replies go below it, so SetResult is not called twice, which would
                    // throw.
                    if (Interlocked.Decrement(ref left) == 0) enough.SetResult();
                }))).ToArray();
                await enough.Task;
                server.Kill();
                // The broken connections end the tasks. Only then are the names final and ready
                // for the next Check.
                await Task.WhenAll(playing);
            }
            finally { server.Kill(); }
            // The old process must be gone before another one uses the same folder.
            await server.WaitForExitAsync();
        }
        // Each of the kills + 1 rounds waits for at least one confirmed name, so a smaller sum
        // would mean that names were lost.
        Assert.True(names.Sum() > kills);
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Players reset their accounts again and again. Each run must end like the first, which no kill disturbed.</summary>
    [Fact]
    public async Task Draws_purchases_crafting_letters_and_claims_are_done_exactly_once()
    {
        string folder = Directory.CreateTempSubdirectory().FullName;
        var players = Enumerable.Range(1, Players).Select(id => new StubbornPlayer(id)).ToArray();
        using var ending = new CancellationTokenSource();
        Task[] living = [];
        for (int i = 0; i <= kills; i++)
        {
            using var server = Serve(folder);
            try
            {
                var access = await Find(folder, server);
                foreach (var player in players) player.Server = access;
                // This returns only after one whole run has been played, so the first kill cannot
                // come before there is an undisturbed result to compare with.
                if (i == 0) living = BeginLives(players, ending.Token);
                // The kill waits for 1 to 99 further answers from all players together, so it
                // falls at a different step each time. A life that has failed ends the wait early,
                // and its error comes out when the lives are awaited in the last round.
                int enough = players.Sum(player => player.Answers) + Random.Shared.Next(1, 100);
                while (players.Sum(player => player.Answers) < enough && !living.Any(life => life.IsCompleted)) await Task.Delay(1);
                // The last server is not killed before the players have finished their current
                // runs, because they could not end without it.
                if (i < kills) continue;
                ending.Cancel();
                await Task.WhenAll(living);
            }
            finally
            {
                // The address is withdrawn before the kill, so the players wait for the next
                // server and do not keep trying the dead one.
                foreach (var player in players) player.Server = null;
                server.Kill();
                await server.WaitForExitAsync();
            }
        }
        Directory.Delete(folder, recursive: true);
    }

    static Task[] BeginLives(StubbornPlayer[] players, CancellationToken ending)
    {
        string undisturbed = Live(players[0]);
        // Live blocks its thread with socket calls and pauses, so each player gets a long-running
        // task and does not hold up the thread pool.
        return [.. players.Select(player => Task.Factory.StartNew(() =>
        {
            while (!ending.IsCancellationRequested) Assert.Equal(undisturbed, Live(player));
        }, TaskCreationOptions.LongRunning))];
    }

    /// <summary>Plays one run, and returns what the player has in the end, except for random results.</summary>
    static string Live(StubbornPlayer player)
    {
        const int MoonBanner = 2, Apple = 11, Recipe = 1, FirstResearch = 10001, Log = 16, Stone = 17, Herb = 18;
        // The reset gives each run the same start, without which the results could not be
        // compared.
        player.Do(new ResetAccountCmd());
        Cheat(CheatCodeType.AddGem, Gems);
        Cheat(CheatCodeType.SetBuildingLevel, CityComponent.BaseId, 8);
        Cheat(CheatCodeType.SetResearch, FirstResearch);
        foreach (int material in new[] { Log, Stone, Herb }) Cheat(CheatCodeType.AddItem, (int)AddObjType.Material, material, 100);

        player.Do(new RequestGachaCmd { MasterId = MoonBanner, CostType = GachaCostType.Gem });
        player.Do(new ShopPurchaseItemCmd { Type = ShopPurchaseItemType.Resource, Id = Apple, Num = 2 });
        // The quick skip finishes the building at once, so the run never waits for time to pass.
        // The same holds for the crafting task below.
        var build = new UpgradeBuildingCmd { Category = BuildingCategoryType.Building, MasterId = (int)BuildingType.Factory, UsingQuickSkip = true };
        (build.X, build.Y) = Play.FindPlace(player.LogInAndGetState(), BuildingType.Factory);
        // The workshop's id is given by the server, so it is read from the reply and not assumed.
        int workshop = player.Do(build).ResultSet.Buildings[0].Id;
        player.Do(new SetBuildingTaskCmd { BuildingId = workshop, TargetId = Recipe, AddingNum = 3, UsingQuickSkip = true });
        player.Do(new TakeBuildingTaskResultCmd { BuildingId = workshop });
        // The inner cheat runs first and creates the letter; its reply holds the id that is then
        // claimed.
        player.Do(new TakeMailsCmd { Mails = { Cheat(CheatCodeType.AddJunkMails, 1, (int)ObjType.Iron, 0, 77).ResultSet.Mails[0].Id } });
        var mission = Play.Tables.Core.DailyMission[1];
        Cheat(CheatCodeType.SetDailyMissionFinishedWithOneMissionId, mission.Id);
        player.Do(new GetDailyMissionPointCmd { MissionType = (DailyMissionType)mission.Type });
        player.Do(new GetDailyMissionBonusCmd { Id = Play.Tables.Core.DailyMissionBouns.Records.Keys.First() });

        // A new log-in is used for the result, so it shows what the server holds and not what the
        // replies claimed.
        var end = player.LogInAndGetState();
        // Spent gems, resources, counters and items would all reveal a step that was done twice or
        // not at all. The drawn heroes are left out because they are random.
        return $"{end.BaseComp.Gems} {end.BaseComp.ToResourcesData()} {end.Profile} {string.Join(' ', end.ItemComp.ObjList)}";

        SendCheatCodeReply Cheat(CheatCodeType type, int first, int second = 0, int third = 0, int fourth = 0) =>
            player.Do(new SendCheatCodeCmd { Type = type, Param1 = first, Param2 = second, Param3 = third, Param4 = fourth });
    }

    /// <summary>Sends a request again, on a new connection, until it is answered, as the game does.</summary>
    sealed class StubbornPlayer(int id)
    {
        /// <summary>
        /// Set by the test and read by the player's own thread, so it must be volatile; null means
        /// that no server can be reached now.
        /// </summary>
        public volatile ServerAccess? Server;
        /// <summary>
        /// Only the thread that plays this player's run raises the count, so the plain increment
        /// loses nothing; the test just reads it.
        /// </summary>
        public volatile int Answers;
        RawConnection? connection;
        LoginReply? login;

        public TReply Do<TReply>(ICmd<TReply> cmd) where TReply : class, IReply, new()
        {
            // If the connection breaks, the server may or may not have carried out the request.
            // The same one is sent again, and the final comparison shows whether it took effect
            // twice.
            var reply = Retry(() => connection!.Ask(cmd));
            Assert.True(reply.Rcode == Result.Ok, $"{cmd.Descriptor.Name} {cmd} was answered with {reply.Rcode}.");
            Answers++;
            return reply;
        }

        public PlayerState LogInAndGetState()
        {
            // Closing the connection forces Retry to log in again, which renews the login reply
            // that is read below.
            Disconnect();
            var player = new PlayerState(Play.Tables, new(null));
            player.Load(Retry(() => login!).LoginData);
            return player;
        }

        T Retry<T>(Func<T> ask)
        {
#pragma warning disable RS0030 // The server is another process, which does not report when it can be reached again.
            for (; ; Thread.Sleep(10))
#pragma warning restore RS0030
                try
                {
                    // Server is copied into a local first, as the test may set it to null at any
                    // moment. The connection is stored before the log-in, so a failure in between
                    // is still cleaned up by Disconnect.
                    if (connection == null && Server is { } server) login = (connection = new(server)).LogIn(id);
                    if (connection != null) return ask();
                }
                catch (SocketException) { Disconnect(); }
        }

        void Disconnect()
        {
            connection?.Dispose();
            // Null is the sign for Retry to connect again.
            connection = null;
        }
    }

    static Process Serve(string folder)
    {
        // A killed server cannot clean up after itself, and Find must not pick up the access data
        // of a process that is gone.
        File.Delete(Path.Combine(folder, "server.json"));
        // The test assembly itself is run as the server, in a process of its own that can be
        // killed without ending the tests.
        return Process.Start("dotnet", [typeof(KillTests).Assembly.Location, "serve", folder]);
    }

    static async Task<ServerAccess> Find(string folder, Process server)
    {
        while (true)
        {
            if (GameServer.Find(folder) is { } access) return access;
            // A process that has ended would never become reachable, so the test fails here and
            // does not wait forever.
            Assert.False(server.HasExited, "The server does not start.");
            await Task.Delay(20);
        }
    }

    /// <summary>The last name that was confirmed must be there, or the next one, whose reply was lost.</summary>
    static int Check(RawConnection connection, int player, int answered)
    {
        // Players are counted from 0 in the arrays, but their ids start at 1.
        var found = connection.LogIn(player + 1).LoginData.PlayerData;
        int name = found.Name == "" ? 0 : int.Parse(found.Name), price = Play.Tables.Core.SystemConst.Attribute.RenameRequiredGem;
        // With 5 as the last confirmed name, 5 or 6 may be found. Name 6 means five paid changes,
        // so the gems must be lower by exactly five prices. Without a name yet, the gems are added
        // only if an earlier start has not done so already.
        Assert.InRange(name, answered, answered + 1);
        // The first name is free.
        if (name > 0) Assert.Equal(Play.Tables.Core.PlayerInitialization.Attribute.Gem + Gems - (name - 1) * price, found.FreeGem);
        else if (found.FreeGem < Gems) Assert.Equal(Result.Ok, connection.Ask(new SendCheatCodeCmd { Type = CheatCodeType.AddGem, Param1 = Gems }).Rcode);
        return name;
    }

    static void TakeNames(RawConnection connection, ref int name, System.Action answered)
    {
        try
        {
            // Each name is requested only after the last one was confirmed, so at most one is open
            // when the kill comes. That is why Check allows a difference of one.
            while (connection.Ask(new ChangeNameCmd { Name = $"{name + 1}" }).Rcode == Result.Ok)
            {
                // The number goes up only after a confirmed reply; a request that breaks off
                // leaves it at the last name the server has promised to keep.
                name++;
                answered();
            }
        }
        catch (SocketException) { connection.Dispose(); }
    }
}
