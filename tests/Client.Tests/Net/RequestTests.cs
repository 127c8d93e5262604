/*
 * Plays the game against a real server through a relay that can lose, cut, damage or delay
 * messages, or answer in the server's place. A test first tells the relay what to do, then asks
 * for a gift and plays frames until the request ends, answering the questions that come up on the
 * way. AskForGift only starts a request, and time moves on when PlayUntil or the game's own
 * waiting methods step the game. Most tests end in AssertGifts, which compares the gems before and
 * after a fresh log-in. While the relay holds a reply back, WaitsForThreads must be off, or the
 * clock would not reach the time-out.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using Game;
using Game.Net.Transport;
using Game.Protocol;
using Game.Server;
using Microsoft.Data.Sqlite;

namespace Client.Tests;

/// <summary>
/// A screen's requests to a real server, over a connection that fails. Each request asks for a gem, so the gems show how often the server has carried
/// it out.
/// </summary>
public sealed class RequestTests : IDisposable
{
    const string Retry = "ButtonYes", Quit = "ButtonNo";

    /// <summary>
    /// A developer's game writes the content of messages to the log until a test turns
    /// TraceMsgContent off.
    /// </summary>
    readonly PlayedGame game = PlayedGame.AtHome(isDeveloper: true);
    readonly Relay relay = new();
    readonly int gemsBefore;

    public RequestTests()
    {
        // The relay must be in place before the log-in, so that the connection made there runs
        // through it. The gems are read last, as the base from which Gifts counts.
        game.Reroute(relay.Before);
        LogInAgain();
        gemsBefore = game.Player.BaseComp.FreeGem;
    }

    public void Dispose()
    {
        game.Dispose();
        relay.Dispose();
    }

    Player Player => game.Run(() => PlayerManager.Instance.Player);
    /// <summary>
    /// Counts from the game's own state. A gift adds one gem, so a request done twice shows as one
    /// gift too many, and a lost one as one too few.
    /// </summary>
    int Gifts => game.Player.BaseComp.FreeGem - gemsBefore;
    string ServerFolder => Path.Combine(game.Host.DataFolder!, "server");

    /// <summary>
    /// Returns at once with the request still under way; the caller has to play frames until it is
    /// done.
    /// </summary>
    WebApiRequest<SendCheatCodeReply> AskForGift() => game.Run(() => new SendCheatCodeCmd { Type = CheatCodeType.AddGem, Param1 = 1 }.RequestResult());

    void LogInAgain()
    {
        game.LogInAgain();
        // Leaves out the log-in itself, so that tests can count what is sent from here on.
        relay.Received.Clear();
    }

    void AssertEnds<TReply>(WebApiRequest<TReply> request, Result result = Result.Ok) where TReply : class, IReply, new()
    {
        PlayUntil(() => request.IsDone);
        // IsLogout is true for requests that ended because the game went back to the title, so a
        // normal end needs both values.
        Assert.Equal((result, false), (request.Result, request.IsLogout));
    }

    /// <summary>Asserts that both sides have counted this many gifts, and that the player can go on.</summary>
    void AssertGifts(int count)
    {
        Assert.Equal(count, Gifts);
        game.AssertFree();
        // Harm set by a test would otherwise strike this log-in too. The log-in brings the state
        // that the server has saved: the count above was the game's, the one below is the
        // server's.
        relay.Harm = _ => Fault.None;
        LogInAgain();
        Assert.Equal(count, Gifts);
    }

    /// <summary>The clock stands still while the server works, and runs while the relay keeps a reply back.</summary>
    void PlayUntil(Func<bool> condition)
    {
        // The condition is checked before the first step, so one that already holds costs no
        // frame. The limit of two minutes is measured on the game's clock.
        for (var end = game.Host.RealTime.Now + TimeSpan.FromMinutes(2); !game.Run(condition); game.Step())
        {
            Assert.True(game.Host.RealTime.Now < end, "The game hangs.");
            if (!IsHeld()) continue;
            // Nobody else will release the held reply, so the clock runs freely until the game
            // gives up the connection. The release comes after that, which makes the reply truly
            // late, and then the loop goes on to the repeated attempt.
            game.WaitsForThreads = false;
            game.WaitFor(() => Player.Connection == ConnectionState.Disconnected, "The time-out", timeout: 16);
            game.WaitsForThreads = true;
            relay.Release();
        }
    }

    bool IsHeld()
    {
        // Blocks until the awaited reply is in or the relay holds one back; without this wait the
        // answer would depend on how fast the other threads are. If no reply is awaited, it looks
        // at the relay at once.
        if (Player.ReplyArrived is { } news) Task.WaitAny(news, relay.Holding);
        return relay.Holding.IsCompleted;
    }

    [Theory]
    [InlineData(Fault.RequestLost), InlineData(Fault.ReplyLost), InlineData(Fault.ReplyCutOff), InlineData(Fault.ReplyDamaged), InlineData(Fault.ReplyLate)]
    public void One_fault_of_the_line_is_mended_without_a_word_even_between_equal_requests(Fault fault)
    {
        int losses = 0;
        game.Run(() => GameEvent.OnEvent += (what, _, _) => losses += what == GameEventData.LostConnectionWithGameServer ? 1 : 0);
        // The first gift passes and the second meets the fault, so four commands go out for three
        // gifts: 1, 2, 2 again, 3. The server must see that the repeat is the same request and
        // that the third, though equal in content, is a new one.
        relay.HarmNext<SendCheatCodeCmd>(Fault.None, fault);
        for (int gift = 0; gift < 3; gift++) AssertEnds(AskForGift());
        Assert.Equal(1, losses);
        Assert.False(game.Shows("ClientDisconnected"));
        AssertGifts(3);
    }

    [Theory, InlineData(1), InlineData(2), InlineData(3)]
    public void Whatever_befalls_requests_syncs_and_log_ins_each_request_is_done_once(int seed)
    {
        const int Count = 25;
        var faultRandom = new Random(seed);
        Fault[] faults = [Fault.RequestLost, Fault.ReplyLost, Fault.ReplyCutOff, Fault.ReplyDamaged];
        // One message in four is harmed, whatever its type, so log-ins and syncs suffer too. These
        // draws have their own generator, because their number depends on the retries and would
        // shift the choice of restarts below.
        relay.Harm = _ => faultRandom.Next(4) == 0 ? faults[faultRandom.Next(faults.Length)] : Fault.None;
        var random = new Random(seed);
        for (int gift = 1; gift <= Count; gift++)
        {
            var request = AskForGift();
            // In about one round of six the server restarts, up to four frames after the request
            // was made.
            if (random.Next(6) == 0)
            {
                for (int frames = random.Next(5); frames > 0; frames--) game.Step();
                // Called for its wait alone: the server stops after the pending reply has been
                // settled, not at a moment that the threads decide.
                IsHeld();
                game.StopServer();
                game.StartServer();
            }
            // A request may fail several times over, and each time the question returns with the
            // latest result as its text. The loop ends when the request is done, and then the
            // count must be exact, not just at the end of all rounds.
            while (true)
            {
                PlayUntil(() => request.IsDone || game.Shows<DialogYesNoOk>());
                if (request.IsDone) break;
                game.Answer(request.Result.ToString(), Retry);
            }
            Assert.Equal((Result.Ok, gift), (request.Result, Gifts));
        }
        AssertGifts(Count);
    }

    [Fact]
    public void A_slow_reply_is_waited_for_with_a_sign_and_a_tap_meanwhile_waits_for_the_sync()
    {
        relay.HarmNext<GetSyncDataCmd>(Fault.ReplyLate);
        // The game sends a sync by itself every half minute, so 31 seconds are enough to meet one.
        game.WaitFor(IsHeld, "The sync", timeout: 31);
        game.WaitsForThreads = false;
        var request = AskForGift();
        // One second less than the 15 after which the game stops waiting for a reply. The gift has
        // to queue behind the sync, with input off and the loading sign on show.
        game.Step(14);
        Assert.False(request.IsDone || game.Run(() => InputManager.Instance.Enabled));
        Assert.NotNull(game.Host.Root.FindRunning<LoadingSign>());
        relay.Release();
        game.WaitsForThreads = true;
        AssertEnds(request);
        // The reply came in time, so the old connection must have served the gift without a new
        // log-in.
        Assert.DoesNotContain(relay.Received, cmd => cmd is LoginCmd);
        AssertGifts(1);
    }

    [Fact]
    public void A_sync_without_a_reply_keeps_the_connection_and_its_late_reply_ends_no_newer_one()
    {
        relay.HarmNext<GetSyncDataCmd>(Fault.ReplyLate, Fault.ReplyLate);
        int syncs = 0;
        game.Run(() => Player.Received += (message, _) => syncs += message is GetSyncDataReply ? 1 : 0);
        game.WaitFor(IsHeld, "The sync", timeout: 31);
        game.WaitsForThreads = false;
        // After 15 seconds the game gives up the sync but not the connection: it is still
        // connected and awaits no reply.
        game.Step(15);
        Assert.Equal((ConnectionState.Connected, null), (Player.Connection, Player.ReplyArrived));
        game.WaitFor(() => Player.ReplyArrived != null, "The next sync", timeout: 16);

        // This is the reply to the first sync, while the second is still awaited. It is received
        // and counted, yet ReplyArrived must stay set, because it belongs to the newer sync.
        relay.Release();
        game.WaitForPush(() => syncs == 1);
        Assert.NotNull(Player.ReplyArrived);
        // The relay takes hold of the second reply on another thread, so releasing again straight
        // away could come too early.
        SpinWait.SpinUntil(() => relay.Holding.IsCompleted);
        relay.Release();
        game.WaitForPush(() => syncs == 2);
        Assert.Null(Player.ReplyArrived);
        game.WaitsForThreads = true;
        AssertEnds(AskForGift());
        Assert.DoesNotContain(relay.Received, cmd => cmd is LoginCmd);
        AssertGifts(1);
    }

    [Fact]
    public void After_a_log_in_the_next_sync_is_due_in_half_a_minute()
    {
        // The 20 seconds tell a restarted timer from one that runs on: the old one would fire 10
        // seconds after the log-in, well within the 29 that must stay quiet.
        game.Step(20);
        LogInAgain();
        game.Step(29);
        Assert.Empty(relay.Received);
        game.Step(2);
        Assert.IsType<GetSyncDataCmd>(Assert.Single(relay.Received));
    }

    /// <summary>Each part of a log-in has 15 seconds, and the log tells which of them has failed.</summary>
    [Theory, InlineData("ConnectFailed"), InlineData("ConnectTimeout"), InlineData("Timeout"), InlineData("ErrorOccured")]
    public void A_failed_log_in_leaves_its_reason_in_the_log(string reason)
    {
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start(backlog: 1);
        var address = (IPEndPoint)listener.LocalEndpoint;
        // These connections are never accepted, so that there is no room for the game's.
        using var first = new TcpClient();
        using var second = new TcpClient();
        // A stopped listener refuses the connection, one that accepts and hangs up at once breaks
        // it, and a full queue leaves it unanswered. "Timeout" needs nothing here, because its
        // connection is accepted further down and then left in silence.
        switch (reason)
        {
            case "ConnectFailed": listener.Stop(); break;
            case "ErrorOccured": _ = listener.AcceptSocketAsync().ContinueWith(accepted => accepted.Result.Dispose()); break;
            case "ConnectTimeout":
                first.Connect(address);
                second.Connect(address);
                break;
        }
        game.Reroute(access => access with { Host = $"{IPAddress.Loopback}", Port = address.Port });
        var login = game.Run(() => PlayerManager.Instance.Login());
        // The time is taken from the moment the game starts to connect. A refusal may be over
        // before that state is seen, hence the second condition.
        game.WaitFor(() => Player.Connection == ConnectionState.Connecting || login.IsDone, "The connection");
        var start = game.Host.RealTime.Now;
        // Only a time-out may let the clock run without waiting for the sockets: on a busy machine, the other cases would time out too.
        game.WaitsForThreads = !reason.Contains("Timeout");
        // Both calls block until the game has connected and sent its first byte. Only then does
        // the clock run on, so the time-out falls on the log-in's reply and not on the connecting.
        using var accepted = reason == "Timeout" ? listener.AcceptSocket() : null;
        accepted?.Receive(new byte[1]);
        game.WaitFor(() => login.IsDone, "The end of the log-in", timeout: 60);
        string id = Masked.Id(game.Run(() => game.Manager().LoginInfo.ZovId));
        Assert.Contains(
            $"player connect failed, zovId={id}, reason=connect to server failed, host=127.0.0.1, port={address.Port}, reason={reason}", game.Warnings);
        // Checks both directions: the two time-outs take at least 15 seconds, and the other two
        // failures are reported sooner.
        Assert.Equal(reason.Contains("Timeout"), game.Host.RealTime.Now - start >= TimeSpan.FromSeconds(15));
    }

    [Fact]
    public void A_host_without_an_address_is_named_in_the_log()
    {
        // Names under "invalid" are reserved and do not resolve, so the attempt ends at the
        // look-up, before any connection.
        game.Manager().ServerSettings.Find = new NamedServer("nowhere.invalid", 1, "").Reach;
        game.LogInAgain();
        Assert.Contains(game.Warnings, line => line.EndsWith("reason=parse server address failed, host=nowhere.invalid"));
    }

    [Fact]
    public void The_log_names_every_message_but_its_content_only_for_developers_and_never_that_of_the_log_in()
    {
        var lines = new ConcurrentQueue<string>();
        game.Host.Log.OnAddLog += line => lines.Enqueue(line.Text);
        LogInAgain();
        AssertEnds(AskForGift());
        Player.TraceMsgContent = false;
        AssertEnds(AskForGift());
        string[] sent = [.. lines.Where(line => line.StartsWith("sendMsg"))], received = [.. lines.Where(line => line.StartsWith("receiveMsg"))];
        // The collection checks number and order as well. The log-in is short although content is
        // being traced, the first gift is long, and the second is short because tracing was turned
        // off in between.
        Assert.Collection(sent, IsShort("LoginCmd"), IsLong("SendCheatCodeCmd"), IsShort("SendCheatCodeCmd"));
        Assert.Collection(received.Where(line => !line.Contains("GetSyncDataReply")),
            IsShort("LoginReply"), IsLong("SendCheatCodeReply"), IsShort("SendCheatCodeReply"));

        // A short line ends after the size, as in "sendMsg: msg=LoginCmd, size=12". A long one
        // goes on below it with a row of dashes, the name and the content.
        Action<string> IsShort(string name) => line => Assert.Matches($@"^\w+: msg={name}, size=\d+$", line);
        Action<string> IsLong(string name) => line => Assert.Matches($@"^\w+: msg={name}, size=\d+(, )?\n-+ {name} msg", line);
    }

    [Fact]
    public void A_connection_lost_between_requests_shows_a_short_message_and_the_next_request_reconnects()
    {
        relay.HarmNext<GetSyncDataCmd>(Fault.ReplyLost);
        game.WaitFor(() => game.Shows("ClientDisconnected"), "The message", timeout: 31);
        // The message must not block the player: no question is open and input is free, though the
        // connection is gone.
        game.AssertFree();
        AssertEnds(AskForGift());
        AssertGifts(1);
    }

    [Fact]
    public void Without_a_server_the_retry_question_returns_even_if_requests_wait_or_input_is_blocked()
    {
        game.StopServer();
        var hold = game.Run(() => InputManager.Hold(SceneController.Top));
        var first = AskForGift();
        var second = AskForGift();
        game.Answer("ConnectFailed", Retry);
        // Half a second without the question proves that it was closed, so the one awaited next is
        // new and not the old one left standing.
        game.Step(.5);
        Assert.Null(game.Host.Root.FindRunning<DialogYesNoOk>());
        game.WaitFor<DialogYesNoOk>();

        game.StartServer();
        game.Answer("ConnectFailed", Retry);
        // One answer serves both waiting requests. The input stays off afterwards, because the
        // test's own hold must outlive the question.
        AssertEnds(first);
        AssertEnds(second);
        Assert.False(game.Run(() => InputManager.Instance.Enabled));
        hold.Dispose();
        AssertGifts(2);
    }

    [Fact]
    public void No_click_slips_through_between_the_attempts_and_the_questions_of_a_request()
    {
        // A single loss is mended silently, so it takes two in a row to bring up the question.
        relay.HarmNext<SendCheatCodeCmd>(Fault.RequestLost, Fault.RequestLost);
        var request = AskForGift();
        game.WaitFor<DialogYesNoOk>();
        game.Step(.5);
        game.Tap(Retry);
        int freeFrames = 0;
        for (; !request.IsDone; game.Step())
            if (game.Host.Touches.Enabled) freeFrames++;
        Assert.InRange(freeFrames, 0, 1); // a click takes two frames
        AssertGifts(1);
    }

    [Fact]
    public void A_line_that_the_game_closes_itself_is_no_cause_for_a_warning()
    {
        LogInAgain();
        Assert.Empty(game.Warnings);
    }

    [Fact]
    public void The_question_can_be_answered_while_the_game_is_halted_and_another_control_is_forced()
    {
        game.StopServer();
        var forced = game.Host.Root.Find("ButtonMenu");
        // Forces the player's presses onto one control, and F2 then halts the game's time. The
        // question must accept its answer in spite of both, and the last assertion checks that it
        // has lifted neither.
        game.Run(() => ButtonExtension.Target = forced);
        game.Press("F2");
        var request = AskForGift();
        game.WaitFor<DialogYesNoOk>();
        game.StartServer();
        game.Answer("ConnectFailed", Retry);
        AssertEnds(request);
        Assert.Equal((0, forced), (game.Host.TimeScale, game.Run(() => ButtonExtension.Target)));
    }

    [Theory, InlineData(Result.ServerTooBusy, Quit), InlineData(Result.TokenExpired, "ButtonOk")]
    public void Giving_up_or_an_expired_log_in_leads_to_the_title_and_ends_all_requests(Result refusal, string button)
    {
        // A reply made here goes back in the server's place, and null lets a command through to
        // the server.
        relay.Answer = cmd => cmd is SendCheatCodeCmd ? cmd.CreateReply(refusal) : null;
        game.Run(() => PlayerManager.Instance.Remember(local => local.MailRead.Add(7)));
        WebApiRequest<SendCheatCodeReply>[] requests = [AskForGift(), AskForGift()];
        game.Answer(refusal.ToString(), button);
        game.EnterCity();
        // Both requests end as logged out, but only the first was ever sent: the second was still
        // waiting for its turn and must not follow after the return to the title.
        Assert.All(requests, request => Assert.True(request is { IsDone: true, IsLogout: true }));
        Assert.Single(relay.Received, cmd => cmd is SendCheatCodeCmd);
        Assert.Equal([7], game.Manager().LocalData.MailRead);
    }

    [Theory, InlineData(Fault.RequestLost), InlineData(Fault.ReplyLost)]
    public void A_request_that_the_server_has_forgotten_is_repeated_only_if_it_was_not_done(Fault fault)
    {
        relay.HarmNext<SendCheatCodeCmd>(fault, fault);
        var request = AskForGift();
        game.WaitFor<DialogYesNoOk>();
        // Long enough for the server to forget the request, so that it can no longer tell a repeat
        // from a new one.
        game.Step(70);
        game.Answer("ClientDisconnected", Retry);
        // A lost request was not done, so the retry may carry it out. If only the reply was lost,
        // the gift has already been given, and a repeat would give a second; the game is sent to
        // the title instead. Either way the count is one.
        if (fault == Fault.RequestLost) AssertEnds(request);
        else
        {
            game.Answer("TokenExpired", "ButtonOk");
            game.WaitForTitle();
        }
        AssertGifts(1);
    }

    sealed class Overlay : SceneController;

    [Fact]
    public void The_question_stands_over_a_scene_that_covers_the_one_that_asked_and_outlasts_it()
    {
        game.StopServer();
        var city = game.Run(() => SceneController.Top.GetDialogManager());
        game.Host.Scenes.Add(SceneType.Story.Name, scene => scene.Add<Overlay>());
        game.Run(() => TransitionManager.Instance.LoadAdditive(SceneType.Story));
        // Asks on behalf of the city while the other scene lies on top. The question must belong
        // to the upper one to be reachable, and must still be there when that scene is unloaded
        // below.
        var request = game.Run(() => new SendCheatCodeCmd { Type = CheatCodeType.AddGem, Param1 = 1 }.Request(city));
        Assert.NotSame(city, game.WaitFor<DialogYesNoOk>().Manager);

        game.Run(() => TransitionManager.Instance.UnloadAdditive());
        game.StartServer();
        game.Answer("ConnectFailed", Retry);
        AssertEnds(request);
        AssertGifts(1);
    }

    [Fact]
    public void A_refusal_by_the_rules_goes_to_the_screen_and_a_request_that_cannot_travel_fails_at_once()
    {
        // RequestResult hands the refusal to the caller without a dialog, so the player stays
        // free. Request, used further down, shows the refusal itself and must not call onOk.
        relay.Refuse<SendCheatCodeCmd>(Result.GemsNotEnough);
        AssertEnds(AskForGift(), Result.GemsNotEnough);
        game.AssertFree();
        Assert.StartsWith(" *** GemsNotEnough *** SendCheatCodeCmd: ", Assert.Single(game.Warnings));
        game.Run(() => new SendCheatCodeCmd().Request(onOk: _ => Assert.Fail("It was refused.")));
        game.Answer("GemsNotEnough", "ButtonOk");

        // 2 << 20 makes 2,097,152 letters, too long for a message. The request fails by itself and
        // leaves the connection standing.
        var huge = Player.Send(new ChangeNameCmd { Name = new('a', 2 << 20) });
        game.Step(.1);
        Assert.Equal((Result.InternalError, ConnectionState.Connected), (huge.Reply?.Rcode, Player.Connection));
    }

    [Fact]
    public void A_server_whose_disk_is_full_does_nothing_and_says_so_until_there_is_room()
    {
        // Makes each insertion into the table fail with the words of a full disk, while the server
        // is running. The first retry meets the same trigger, and the second comes after its
        // removal.
        Execute("CREATE TRIGGER no_room BEFORE INSERT ON pieces BEGIN SELECT RAISE(ABORT, 'database or disk is full'); END");
        var request = AskForGift();
        game.Answer("SaveFailed", Retry);
        game.WaitFor<DialogYesNoOk>();
        Assert.Equal(0, Gifts);
        Execute("DROP TRIGGER no_room");
        game.Answer("SaveFailed", Retry);
        AssertEnds(request);
        AssertGifts(1);

        void Execute(string statement)
        {
            // Without pooling, disposing of the connection really closes the file, so that no
            // handle to the server's database lingers.
            using var database = new SqliteConnection($"Data Source={Path.Combine(ServerFolder, "players.db")};Pooling=false");
            database.Open();
            using var command = new SqliteCommand(statement, database);
            command.ExecuteNonQuery();
        }
    }

    [Fact]
    public void Newer_tables_are_loaded_before_the_request_from_wherever_the_server_is_now()
    {
        var master = game.Run(() => ServiceLocator<MasterManager>.Instance!);
        var before = master.Tables.Core;
        // The restart cuts the connection, so the game has to find the server anew before it can
        // load the tables. A different Core object afterwards proves that they were loaded and not
        // just marked as current.
        game.StopServer();
        game.StartServer();
        master.ShouldUpdate = true;
        AssertEnds(AskForGift());
        Assert.False(master.ShouldUpdate);
        Assert.NotSame(before, master.Tables.Core);
    }

    [Fact]
    public void A_finished_building_changes_only_when_the_server_has_agreed_and_is_reported_again_after_a_pause()
    {
        relay.Refuse<OnBuildingActionEndCmd>(Result.ServerTooBusy);
        AssertEnds(game.Run(() => new UpgradeBuildingCmd { BuildingId = 1 }.Request()));
        // One single frame that lasts as long as the whole work. The 7 seconds after it hold the
        // refused report, the pause and the second report; a start time other than zero means that
        // the building is still at work.
        game.Host.Step(TimeSpan.FromMilliseconds(game.Player.CityComp.GetBuildingActionDuration(game.Player.CityComp.GetBuilding(1)!)));
        game.Step(7);
        Assert.Equal(2, relay.Received.Count(cmd => cmd is OnBuildingActionEndCmd));
        Assert.NotEqual(0, game.Player.CityComp.GetBuilding(1)!.ActionStartTime);

        // Without an answer from the relay, the next report reaches the server, which agrees.
        relay.Answer = _ => null;
        game.WaitFor(() => game.Player.CityComp.GetBuilding(1)!.ActionStartTime == 0, "The end of the work");
    }

    [Fact]
    public void A_new_day_is_reported_once_and_before_anything_else_that_is_asked_on_it()
    {
        long midnight = game.Player.BaseComp.NextDailyResetTime;
        // Jumps to one second before midnight and then plays 0.99 of it, so that the day turns
        // about 10 milliseconds later, just as the gift is asked for. The report of the new day
        // must still go out first.
        game.Host.Step(TimeSpan.FromMilliseconds(midnight - game.Player.CurrentServerTime - 1000));
        game.Step(.99);
        relay.Received.Clear();
        AssertEnds(AskForGift());
        // Gives a second report the time to show itself, if there were one.
        game.Step(10);
        Assert.Equal([typeof(OnTimeResetTriggeredCmd), typeof(SendCheatCodeCmd)], relay.Received.Select(cmd => cmd.GetType()));
        Assert.Equal(midnight + TimeSpan.FromDays(1).TotalMilliseconds, game.Player.BaseComp.NextDailyResetTime);
    }

    [Fact]
    public void A_new_day_begins_in_the_game_at_once_and_is_reported_again_after_a_pause_if_the_server_did_not_take_it()
    {
        // The relay has already recorded a command when it asks for the answer, so the count is 1
        // during the first report. That one is refused, and later ones reach the server.
        relay.Answer = cmd => cmd is OnTimeResetTriggeredCmd && Reported() == 1 ? cmd.CreateReply(Result.ServerTooBusy) : null;
        game.Run(() => game.Player.MissionComp.CountDailyMission(DailyMissionType.PvpTimes, 1));
        game.Host.Step(TimeSpan.FromMilliseconds(game.Player.BaseComp.NextDailyResetTime - game.Player.CurrentServerTime + 1));
        game.Step(2);
        // The mission's count is back at zero although the server has refused the report.
        Assert.Equal((1, 0), (Reported(), game.Player.MissionComp.GetDailyMissionNum(DailyMissionType.PvpTimes)));
        game.Step(20);
        Assert.Equal(2, Reported());

        int Reported() => relay.Received.Count(cmd => cmd is OnTimeResetTriggeredCmd);
    }

    [Fact]
    public void A_new_day_is_reported_once_a_second_while_the_server_is_behind()
    {
        long midnight = game.Player.BaseComp.NextDailyResetTime;
        // The reply succeeds but names the same midnight again, so for the game the new day
        // remains due. One report a second gives 5 or 6 within 5.5 seconds, depending on where the
        // first one falls.
        relay.Answer = cmd => cmd is OnTimeResetTriggeredCmd ? new OnTimeResetTriggeredReply { Data = new() { NextDailyResetTime = midnight } } : null;
        game.Host.Step(TimeSpan.FromMilliseconds(midnight - game.Player.CurrentServerTime + 1));
        game.Step(5.5);
        Assert.InRange(relay.Received.Count(cmd => cmd is OnTimeResetTriggeredCmd), 5, 6);
    }

    /// <summary>A machine's clock whose date can be changed.</summary>
    sealed class WallClock(TimeProvider real) : TimeProvider
    {
        public TimeSpan Shift { get; set; }
        /// <summary>
        /// Only the date moves. The timestamps stay those of the real clock, so measured spans of
        /// time are not disturbed by the shift.
        /// </summary>
        public override DateTimeOffset GetUtcNow() => real.GetUtcNow() + Shift;
        public override long GetTimestamp() => real.GetTimestamp();
        public override long TimestampFrequency => real.TimestampFrequency;
    }

    [Fact]
    public async Task When_the_date_is_set_back_the_game_goes_on_and_gives_nothing_twice()
    {
        var clock = new WallClock(game.Host.RealTime);
        // The game's server must let go of the folder before another one with the changeable clock
        // works on the same players.
        game.StopServer();
        await using var server = new OwnServer(ServerFolder, PackedContent.Host, () => game.Player.Tables, clock, dev: true);
        var access = await server.Reach();
        // This replaces the route set in the constructor, so the relay has to be put in between
        // again.
        game.Manager().ServerSettings.Find = () => Task.FromResult(relay.Before(access));
        Assert.NotEqual(0, Harvest());

        var known = new ServerClock(clock);
        known.Set(1000);
        clock.Shift = TimeSpan.FromDays(-3);
        // No frame is played since Set, so exactly 1000 is expected: the clock goes by elapsed
        // time and not by the date.
        Assert.Equal(1000, known.Now);
        relay.Received.Clear();
        game.Step(65);
        Assert.False(game.Manager().IsConnected); // a new log-in corrects the player's times
        // The first harvest emptied the stores, and the earlier date must not fill them again. The
        // request also brings about the one new log-in that is checked next.
        Assert.Equal(0, Harvest());
        Assert.Single(relay.Received.OfType<LoginCmd>());
        relay.HarmNext<SendCheatCodeCmd>(Fault.ReplyLost);
        AssertEnds(AskForGift());
        AssertGifts(1);

        int Harvest()
        {
            var request = game.Run(() => new CollectResourceCmd { Resource = ResourceType.Rice }.Request());
            PlayUntil(() => request.IsDone);
            return request.ResponseData!.CollectedNum;
        }
    }

    [Fact]
    public void Items_that_use_themselves_are_used_in_order_up_to_the_first_that_cannot_be()
    {
        // The items are put into the game's state alone, so the relay and not the server agrees to
        // their use.
        relay.Answer = cmd => cmd is UseGeneralItemCmd ? cmd.CreateReply(Result.Ok) : null;
        var items = game.Player.Tables.Core.General.Records.Values;
        int drink = items.First(item => item.IsRecover(RecoverItemEffectType.QUest_Over)).Id;
        int other = items.First(item => item.Type != (int)GeneralItemType.RecoverStamina).Id;
        foreach (int id in new[] { drink, other }) game.Player.ItemComp.ObjList.Put(new() { Type = ObjType.GeneralItem, Id = id, Num = 2 });
        (int Id, int Num)[] wanted = [(other, 1), (drink, 2), (drink, 99), (drink, 1)];
        var use = game.Run(() => RoutineRunner.StartProcess(
            Player.UseGeneralItemsOnlyAuto(wanted.Select(item => new ObjData { Type = ObjType.GeneralItem, Id = item.Id, Num = item.Num }))));
        PlayUntil(() => use.IsDone);
        Assert.Equal([new UseGeneralItemCmd { ItemId = drink, ItemNum = 2 }], relay.Received.OfType<UseGeneralItemCmd>());
    }
}
