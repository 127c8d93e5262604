/*
 * Runs the start of the game up to the title against a real server and disturbs it on the way. Web
 * stands in the path of the web requests and relay in that of the game's commands; both outlive a
 * single game, as does the temporary folder with the account, the settings and the server's data.
 * Begin starts a game on that folder, and Restart ends it, lets the test alter files and begins
 * again. A typical test causes a fault, waits for the dialog that reports it, removes the cause
 * and answers, which makes the game try again.
 */
using System.Collections.Concurrent;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Game;
using Game.Boot;
using Game.Option;
using Game.Protocol;
using Game.Sdk;
using Game.Server;
using Microsoft.AspNetCore.Connections;

namespace Client.Tests;

/// <summary>From the start to the tap, with a real server: at the first start and at later ones, and with everything that can go wrong.</summary>
public sealed class BootTests : IDisposable
{
    /// <summary>
    /// AccountService is compared with the end of a request's path.
    /// </summary>
    const string Ok = "ButtonOk", AccountService = "login/guest";

    readonly string folder = Directory.CreateTempSubdirectory().FullName;
    readonly Web web = new();
    readonly Relay relay = new();
    PlayedGame game;

    /// <summary>Forwards requests to the server's web services, and changes the responses as the test decides.</summary>
    sealed class Web() : DelegatingHandler(new SocketsHttpHandler { UseProxy = false })
    {
        // Requests are noted on other threads than the one on which the test reads them.
        public ConcurrentQueue<string> RequestedPaths { get; } = [];
        // Receives the path and the body of a response and returns the body to deliver; null
        // leaves responses alone. If it throws, the request fails for the game, although the
        // server has already answered it.
        public Func<string, byte[], byte[]>? Change { get; set; }

        protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel)
        {
            string path = request.RequestUri!.AbsolutePath;
            // Noted before sending, so requests that fail are in the list as well.
            RequestedPaths.Enqueue(path);
            var response = await base.SendAsync(request, cancel);
            if (Change is { } change) response.Content = new ByteArrayContent(change(path, await response.Content.ReadAsByteArrayAsync(cancel)));
            return response;
        }
    }

    public BootTests() => game = Begin();

    /// <summary>
    /// The game uses the other three, so it ends first; the folder can go only when nothing works
    /// in it any more.
    /// </summary>
    public void Dispose()
    {
        game.Dispose();
        relay.Dispose();
        web.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    int? PlayerId => game.Run(() => NMBApplication.Instance.ZovId);

    PlayedGame Begin()
    {
        var begun = PlayedGame.AtTitle(folder);
        // The handler is kept for the next start, so disposing the client must not dispose it.
        begun.Host.Http = new(web, disposeHandler: false);
        begun.Reroute(relay.Before);
        // The list then covers the latest start only, which lets tests tell what a later start
        // requests.
        web.RequestedPaths.Clear();
        return begun;
    }

    void Restart(System.Action? meanwhile = null)
    {
        // The files are altered between two games, when neither is working with them.
        game.Dispose();
        meanwhile?.Invoke();
        game = Begin();
    }

    static IEnumerable<BundleInfo> Bundles(string label) => PackedContent.Download.Catalog.Bundles.Where(bundle => bundle.Labels.Contains(label));

    [Fact]
    public void A_later_start_restores_the_player_and_only_checks_for_new_content()
    {
        game.WaitForTitle();
        int player = PlayerId!.Value;
        Assert.Equal(player, relay.Received.OfType<LoginCmd>().Single().Zovid);
        game.Run(() => PlayerManager.Instance.Remember(local => local.TutorialTrigger.Add(3)));
        string settings = Path.Combine(folder, "settings.json");
        // Saving happens in the background, so the file is polled while the game is still running.
        Assert.True(SpinWait.SpinUntil(() => ReadIfFree(settings).Contains("[3]"), TimeSpan.FromMinutes(1)),
            "What is remembered outlasts a crash.");

        // A failed log-in must not delete what this device has saved.
        Restart();
        // The log-in reaches the server and only its reply is lost, so the game sees a failed
        // connection.
        relay.HarmNext<LoginCmd>(Fault.ReplyLost);
        game.Answer("ConnectFailed", Ok);
        game.WaitForTitle();
        Assert.Equal(player, PlayerId);
        Assert.Equal([3], game.Manager().LocalData.TutorialTrigger);
        // A later start may ask for the catalog's hash and nothing else: no new account, no
        // catalog, no bundle.
        Assert.All(web.RequestedPaths, path => Assert.EndsWith(Catalog.HashFileName, path));
        // The player's number must not be readable as plain digits in the account files or in the
        // logs.
        string[] readable = [.. Directory.GetFiles(Path.Combine(folder, "account")), .. Directory.GetFiles(Path.Combine(folder, "logs"))];
        Assert.All(readable, file => Assert.DoesNotContain($"{player}", File.ReadAllText(file)));
    }

    /// <summary>Returns an empty text while the file is missing or just being replaced.</summary>
    static string ReadIfFree(string file)
    {
        try { return File.ReadAllText(file); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return ""; }
    }

    [Fact]
    public void The_chosen_language_counts_from_the_first_text_on_and_at_the_log_in()
    {
        game.Run(() => OptionUtility.OptionLanguage = AppLanguageType.ZhHant);
        Restart();
        Assert.Contains("花園", game.WaitFor<TitleSceneController>().Node.Find("Download/Caption")!.Get<Label>()!.Text);
        game.WaitForTitle();
        // The first game was ended before its log-in, so the single command comes from the start
        // with the new language.
        Assert.Equal(AppLanguageType.ZhHant, relay.Received.OfType<LoginCmd>().Single().AppLanguage);
    }

    [Theory, InlineData("account/nimbel.account.userid"), InlineData("account/device-id"), InlineData("settings.json"), InlineData("content")]
    public void No_single_damaged_file_on_this_device_loses_the_account(string damaged)
    {
        game.WaitForTitle();
        int? player = PlayerId;
        string path = Path.Combine(folder, damaged);
        Restart(() =>
        {
            // The settings are deleted; in any other case the content is overwritten, for a folder
            // that of each file directly in it.
            if (damaged == "settings.json") File.Delete(path);
            else foreach (string file in Directory.Exists(path) ? Directory.GetFiles(path) : [path]) File.WriteAllText(file, "AAAAAAAAAAAAAAAAAAAAAA==");
        });
        game.EnterCity();
        Assert.Equal(player, PlayerId);
    }

    [Fact]
    public void Damage_after_damage_leads_to_the_same_player()
    {
        // The steps build on each other: each start has to repair what was damaged before the next
        // damage is done, so their order matters.
        string name = Path.Combine(folder, "account", "device-id"), copy = name + ".copy", settings = Path.Combine(folder, "settings.json");
        game.WaitForTitle();
        int? player = PlayerId;

        // A changed digit still looks like a name.
        Restart(() => File.WriteAllText(name, (File.ReadAllText(name)[0] == '0' ? '1' : '0') + File.ReadAllText(name)[1..]));
        game.WaitForTitle();
        // The name was altered in its first character only, "0ab" to "1ab" and "7ab" to "0ab". It
        // is set aside under this file name, and the player is found all the same.
        Assert.True(File.Exists(name + ".damaged"));
        Restart(() => File.Delete(settings));
        game.WaitForTitle();
        Assert.Equal(player, PlayerId);

        // When both are lost, the log-in proves to whom the new name belongs.
        Restart(() =>
        {
            File.Delete(name);
            File.WriteAllText(copy, "");
        });
        game.WaitForTitle();
        game.WaitFor(() => File.Exists(copy), "The new name's copy");
        // An unfinished JSON text makes the server's secrets unreadable, and the device must still
        // reach its player.
        Restart(() => File.WriteAllText(Path.Combine(folder, "server", "secrets.json"), "{"));
        game.WaitForTitle();
        Assert.Equal(player, PlayerId);
    }

    [Fact]
    public void A_garden_whose_log_in_is_lost_is_not_replaced_without_a_question()
    {
        RestartAsking();
        game.WaitForTitle();
        int? player = PlayerId;
        string account = Path.Combine(folder, "account"), backup = account + ".backup";
        game.Dispose();
        Directory.Move(account, backup);

        game = Begin();
        RestartAsking();
        game.WaitFor<DialogYesNoOk>();
        game.Step(1);
        // The question names the folder that is missing, so the player can tell what to put back.
        Assert.Contains(Shown.Texts(game.Host.Root), text => text.Contains(account));
        game.Tap("ButtonNo");
        game.WaitFor(() => game.Host.HasQuit, "The end of the game");
        Restart(() =>
        {
            // The start without the account has left a new folder here, and Directory.Move fails
            // if its target exists.
            Directory.Delete(account, recursive: true);
            Directory.Move(backup, account);
        });
        RestartAsking();
        game.WaitForTitle();
        Assert.Equal(player, PlayerId);

        // This time the account is gone for good: after a yes the log-in leads to a new player,
        // and the start after that needs no answer.
        Restart(() => Directory.Delete(account, recursive: true));
        RestartAsking();
        game.Answer("GardenLocked", "ButtonYes");
        game.WaitForTitle();
        Assert.NotEqual(player, PlayerId);
        Restart();
        RestartAsking();
        game.WaitForTitle();

        // Asking is a setting of the running server, so this follows each new start of the game.
        void RestartAsking()
        {
            game.StopServer();
            game.StartServer(confirmsNewGardens: true);
        }
    }

    [Fact]
    public void Each_failed_step_is_shown_and_retried_even_if_the_server_has_moved()
    {
        game.StopServer();
        game.WaitFor<DialogYesNoOk>();
        game.StartServer();
        // The steps stand in the order in which the start takes them. Each round replaces Change,
        // so the previous step now succeeds and the next one fails: first the account, then the
        // hash, then a bundle. Between rounds the server is started anew, and the retry has to
        // find it again.
        foreach (string step in new[] { AccountService, Catalog.HashFileName, Bundles("Master").First().FileName })
        {
            web.Change = (path, body) => path.EndsWith(step) ? throw new HttpRequestException("The connection is cut.") : body;
            game.Answer("ConnectFailed", Ok);
            game.WaitFor<DialogYesNoOk>();
            Assert.Contains(web.RequestedPaths, path => path.EndsWith(step));
            game.StopServer();
            game.StartServer();
        }
        web.Change = null;
        relay.Answer = cmd => cmd.CreateReply(Result.ServiceTemporarilyUnavailable);
        game.Answer("ConnectFailed", Ok);
        game.WaitFor<DialogYesNoOk>();
        // A null answer lets commands through to the server again.
        relay.Answer = _ => null;
        game.Answer("ServiceTemporarilyUnavailable", Ok);
        game.WaitForTitle();
        game.AssertFree();
    }

    [Fact]
    public void A_player_is_notified_when_the_garden_was_restored_from_the_copy()
    {
        game.WaitForTitle();
        int? player = PlayerId;
        // By the time the database is emptied, a copy that holds this player must exist, or there
        // would be nothing to restore.
        Restart();
        game.WaitForTitle();
        Restart(() => File.WriteAllText(Path.Combine(folder, "server", "players.db"), ""));
        game.Answer("SaveRestored", Ok);
        game.WaitForTitle();
        Assert.Equal(player, PlayerId);
    }

    [Fact]
    public void A_saved_garden_that_cannot_be_opened_is_named_and_left_as_it_is_until_it_is_mended()
    {
        game.WaitForTitle();
        int? player = PlayerId;
        // Two copies are in play: players.db.copy is the test's own, for mending the file later,
        // while ChangeExtension gives players.copy.db, which is deleted so that the server cannot
        // restore from it.
        string file = Path.Combine(folder, "server", "players.db"), copy = file + ".copy";
        Restart(() =>
        {
            File.Move(file, copy);
            File.Delete(Path.ChangeExtension(file, ".copy.db"));
            File.WriteAllText(file, "This is no database.");
        });
        // The first answer tries again with the file still damaged, which must bring the dialog
        // back and leave the file untouched.
        game.Answer("SaveUnreadable", Ok);
        game.WaitFor<DialogYesNoOk>();
        Assert.Contains(game.Warnings, warning => warning.Contains(file));
        Assert.Equal("This is no database.", File.ReadAllText(file));

        File.Move(copy, file, overwrite: true);
        game.Answer("SaveUnreadable", Ok);
        game.WaitForTitle();
        Assert.Equal(player, PlayerId);
    }

    [Fact]
    public void Damaged_content_is_refused_and_the_game_restarts()
    {
        string bundle = Bundles("Title").First().FileName;
        // Reversing the bytes keeps the length, so only a check of the content can notice the
        // damage.
        web.Change = (path, body) => path.EndsWith(bundle) ? [.. body.Reverse()] : body;
        game.WaitFor<DialogYesNoOk>();
        web.Change = null;
        game.Answer("InternalError", Ok);
        game.WaitFor<BootSceneController>();
        game.EnterCity();
    }

    [Fact]
    public void A_large_download_is_announced_and_one_for_which_the_disk_has_no_room_is_not_begun()
    {
        var large = Bundles("Title").First();
        // One bundle claims 2^56 bytes. Catalog and hash are replaced together, since a catalog
        // that does not match its hash would be refused before its sizes count.
        var bundles = PackedContent.Download.Catalog.Bundles.Select(bundle => bundle.Hash == large.Hash ? bundle with { Size = 1L << 56 } : bundle);
        byte[] catalog = Encoding.UTF8.GetBytes(new Catalog([.. bundles]).Write());
        byte[] hash = Encoding.UTF8.GetBytes(Convert.ToHexStringLower(SHA256.HashData(catalog)));
        web.Change = (path, body) => path.EndsWith(Catalog.FileName) ? catalog : path.EndsWith(Catalog.HashFileName) ? hash : body;
        game.Answer("Title_download_size", Ok);
        game.WaitFor<DialogYesNoOk>();
        Assert.DoesNotContain(web.RequestedPaths, path => path.EndsWith(large.FileName));
        // Removed before the answer, so that the next attempt reads the real catalog.
        web.Change = null;
        game.Answer("DiskFull", Ok);
        game.EnterCity();
    }

    [Fact]
    public void No_account_is_made_for_a_device_whose_name_cannot_be_kept()
    {
        string obstacle = Path.Combine(folder, "account");
        // A file occupies the place of the account folder, so the folder cannot be created.
        File.WriteAllText(obstacle, "");
        game.WaitFor<DialogYesNoOk>();
        Assert.DoesNotContain(web.RequestedPaths, path => path.EndsWith(AccountService));
        File.Delete(obstacle);
        game.Answer("InternalError", Ok);
        game.WaitForTitle();
    }

    [Fact]
    public void A_data_folder_that_cannot_be_written_is_named()
    {
        var settings = game.Manager().ServerSettings;
        var find = settings.Find;
        // The error arrives through the task, as it would from an asynchronous search, and not
        // from the call itself.
        settings.Find = () => Task.FromException<ServerAccess>(new UnauthorizedAccessException());
        var box = game.WaitFor<DialogYesNoOk>();
        Assert.Contains(Shown.Texts(box.Node), text => text.Contains(folder));
        settings.Find = find;
        game.Tap(Ok);
        game.WaitForTitle();
    }

    [Fact]
    public async Task A_named_server_is_played_on_with_its_secrets_and_with_no_others()
    {
        await using var server = await StartNamedServer();
        string secrets = Path.Combine(folder, "copy.json");
        File.WriteAllText(secrets, JsonSerializer.Serialize(server.Access.Secrets with { GatewayKey = "guessed" }));
        // Reach is called anew at each attempt and reads the secrets then, so correcting the file
        // is enough for the retry to succeed.
        game.Manager().ServerSettings.Find = NamedServer.Parse($"localhost:{server.Access.Port}", secrets)!.Reach;
        game.WaitFor<DialogYesNoOk>();
        File.WriteAllText(secrets, JsonSerializer.Serialize(server.Access.Secrets));
        game.Answer("ConnectFailed", Ok);
        game.WaitForTitle();
        // The game has not started a server of its own, which would have created this folder.
        Assert.False(Directory.Exists(Path.Combine(folder, "server")));
    }

    /// <summary>The server needs two adjacent free ports, which can only be found by trying.</summary>
    async Task<GameServer> StartNamedServer()
    {
        var tables = new MasterSet(PackedContent.Download.ReadFile);
        // Ports are tried in pairs, 20000 with 20001, then 20002 with 20003. Only an address in
        // use leads to the next pair; any other error ends the test.
        for (int port = 20_000; ; port += 2)
        {
            try { return await GameServer.Start(Path.Combine(folder, "other"), PackedContent.Host, tables, game.Host.RealTime, port); }
            catch (IOException e) when (e.InnerException is AddressInUseException) { }
            catch (SocketException e) when (e.SocketErrorCode == SocketError.AddressAlreadyInUse) { } // another run has begun to listen in the same moment
        }
    }

    /// <summary>
    /// Port 65535 is refused because the server also needs the next one, and 65536 does not exist.
    /// A host must be present and must not contain a path.
    /// </summary>
    [Theory]
    [InlineData("localhost:7500", true), InlineData("10.0.0.1:1", true), InlineData("localhost", false), InlineData(":7500", false)]
    [InlineData("a/b:7500", false), InlineData("localhost:0", false), InlineData("localhost:65535", false)]
    public void Another_server_is_named_by_host_and_port(string address, bool isServer) => Assert.Equal(isServer, NamedServer.Parse(address, "") != null);
}
