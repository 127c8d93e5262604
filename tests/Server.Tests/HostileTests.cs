/*
 * Sends malformed, excessive, incomplete or unauthorised traffic to a running server over raw
 * sockets, next to the regular client of a Play. Tests that expect a cut-off end in AssertCutOff
 * or AssertEndsAlone: the first waits for the reason in the log, and the second checks that the
 * socket has ended and that the regular client is still answered. The remaining tests expect a
 * refusal or a harmless result instead. Session timeouts run on the play's ConnectionTime, which
 * AssertCutOff can move forward without real waiting.
 */
using System.Net.Sockets;
using Game.Protocol;
using Google.Protobuf;
using Msg;

namespace Game.Server.Tests;

/// <summary>
/// Connections that no real game would make. Only that connection is ended, with a line in the log; the other player is not affected.
/// </summary>
public class HostileTests
{
    /// <summary>
    /// The raw connections use a player of their own, because a second log-in of the same player
    /// would close the first connection.
    /// </summary>
    const long Other = 8;
    const string UnknownType = "00 00 00 00 00 00 07 00 00 00 00 00";

    [Theory]
    [InlineData("47 45 54 20 2F 20 48 54 54 50 2F 31 2E 31 0D 0A", 1, "msg is too large")] // something else entirely
    [InlineData("00 00 00 01 00 10 4D 04 00 00 00 00", 1, "announces 1048577 bytes")] // only the header of a message that is too long
    [InlineData("02 00 00 09 00 00 4D 04 00 00 00 00 01 02", 1, "Deserialize msg failed")]
    [InlineData("00 00 00 00 00 00 EA 03 00 00 00 00", 1, "no request")] // a reply, which only servers send
    [InlineData(UnknownType, 100, "unknown types")]
    public async Task A_client_that_sends_garbage_is_disconnected(string bytes, int times, string reason)
    {
        await using var play = await Play.Start();
        using var connection = new RawConnection(play.Access);
        // Logging in first makes sure that the bytes are judged as those of a known player and do
        // not fall under the stricter rules before a log-in.
        connection.LogIn(Other);
        connection.Socket.Send(Repeat(Convert.FromHexString(bytes.Replace(" ", "")), times));
        await AssertCutOff(play, connection, reason);
    }

    [Fact]
    public async Task A_flooding_client_is_disconnected_even_if_it_reads_every_reply()
    {
        await using var play = await Play.Start();
        using var connection = new RawConnection(play.Access);
        connection.LogIn(Other);
        // The requests are valid, and only their number is wrong: a hundred leave at once, before
        // a single reply has been read.
        connection.Socket.Send(Repeat(connection.Pack(new GetSyncDataCmd()), 100));
        await AssertCutOff(play, connection, "without waiting");
    }

    [Fact]
    public async Task A_client_that_reads_no_replies_is_disconnected()
    {
        await using var play = await Play.Start();
        // The small buffer fills up quickly, so unread replies soon pile up on the server's side.
        using var connection = new RawConnection(play.Access, receiveBuffer: 1024);
        connection.LogIn(Other);
        var neighbours = play.Send(new GetPvpRanksDataCmd()).Ranks.Select(card => card.Zovid);
        // Asking for all ranked neighbours at once makes each reply much longer than its request.
        byte[] question = connection.Pack(new GetOtherPlayerInfoCmd { TargetZovidList = { neighbours } });
        // After some requests, the client sends a line to the chat. When another player receives it, the server has answered them all.
        byte[] round = [.. Repeat(question, 16), .. connection.Pack(new SendChatMessageCmd { Message = "More" })];
        using var witness = new RawConnection(play.Access);
        witness.LogIn(Other + 1);
        var logged = play.Log.Next("was disconnected by the server");
        // This overload of Send reports an error through its last argument instead of throwing, so
        // a connection the server has just closed does not break the loop. Waiting for the witness
        // after each round keeps at most 17 messages unanswered, far from the hundred of the
        // flooding test, so the client is cut off for not reading and not for flooding.
        do connection.Socket.Send(round, SocketFlags.None, out _);
        while (await Task.WhenAny(logged, Task.Run(witness.Receive)) != logged);
        Assert.Contains("no longer reads messages", await logged);
        AssertEndsAlone(play, connection);
    }

    [Theory, InlineData(false), InlineData(true)]
    public async Task A_client_that_stops_within_a_message_is_disconnected(bool disconnects)
    {
        await using var play = await Play.Start();
        using var connection = new RawConnection(play.Access);
        connection.LogIn(Other);
        // The last byte is held back, so the server has the start of a message and must wait for
        // its end.
        connection.Socket.Send(connection.Pack(new ChangeNameCmd { Name = "Half" }).AsSpan(..^1));
        // Only the sending direction is closed; the end of the connection can still be received
        // and checked.
        if (disconnects) connection.Socket.Shutdown(SocketShutdown.Send);
        // A client that has shut down is noticed at once, whereas a silent one is noticed only
        // when its time runs out, so time must pass just in that case.
        await AssertCutOff(play, connection, disconnects ? "in the middle" : "in time", letsTimePass: !disconnects);
    }

    [Fact]
    public async Task A_client_that_does_not_log_in_gets_little_time_little_room_and_few_tries()
    {
        await using var play = await Play.Start();
        using var silent = new RawConnection(play.Access);
        await AssertCutOff(play, silent, "in time", letsTimePass: true);

        using var talker = new RawConnection(play.Access);
        // The announced message would be allowed after a log-in, as the megabyte test shows, but
        // not before one.
        talker.Socket.Send([.. Convert.FromHexString("000008000008E90300000000"), .. new byte[5000]]);
        await AssertCutOff(play, talker, "too long to be a log-in");

        using var guesser = new RawConnection(play.Access);
        guesser.Socket.Send(Repeat(guesser.Pack(new LoginCmd { Zovid = Other, DeviceId = 1, AccessToken = "guessed" }), 9));
        await AssertCutOff(play, guesser, "before the log-in");
    }

    [Fact]
    public async Task An_earlier_connection_of_a_player_can_do_nothing_any_more()
    {
        await using var play = await Play.Start();
        using RawConnection first = new(play.Access), second = new(play.Access);
        first.LogIn(Other);
        Assert.Equal(Result.Ok, second.LogIn(Other).Rcode);
        // The first connection receives this reply without having asked, as a notice that the
        // player has logged in elsewhere.
        Assert.Equal(ReplyTexts.OpenElsewhere, Assert.IsType<LoginReply>(first.Receive()).Rtext);
        // Receiving zero bytes means that the server has closed the connection in an orderly way.
        Assert.Equal(0, first.Socket.Receive(new byte[1]));
        Assert.Equal("Second", second.Ask(new ChangeNameCmd { Name = "Second" }).Name);
    }

    [Fact]
    public async Task Log_ins_without_the_token_or_as_a_simulated_player_fail_and_no_secret_is_logged()
    {
        await using var play = await Play.Start();
        using var stranger = new RawConnection(play.Access);
        Assert.Equal(Result.InvalidRequest, stranger.Ask(new GetPvpRanksDataCmd()).Rcode);
        Assert.Equal(Result.InvalidRequest, stranger.Ask(new ResetAccountCmd()).Rcode);
        Assert.Equal(Result.TokenExpired, stranger.Ask(new LoginCmd { Zovid = 123_456_789, DeviceId = 987_654_321, AccessToken = "guessed" }).Rcode);
        // The log line names only the last two digits of the player's number. The pattern would
        // find the rest of it, the device number or the token.
        Assert.DoesNotMatch("123456|987654|guessed", await play.Log.Next("may not log in as player ***89"));
        // The token is right here, but the device number is missing, and that alone is enough for
        // a refusal.
        Assert.Equal(Result.InvalidRequest, stranger.Ask(new LoginCmd { Zovid = Other, AccessToken = play.Access.Secrets.AccessToken }).Rcode);
        Assert.Equal(Result.InvalidRequest, stranger.LogIn(play.Send(new GetPvpTargetCmd()).TargetInfo.Zovid).Rcode);
    }

    [Fact]
    public async Task Unknown_fields_of_a_deck_are_not_saved()
    {
        await using var play = await Play.Start();
        var deck = play.State.CharaComp.GetDeck(2)!.Clone();
        var loaded = deck.Clone();
        loaded.MergeFrom(Convert.FromHexString("F20603414243")); // field 110, which decks do not have
        // Shows that the parsed deck really carries the extra field and that comparison notices
        // it. Otherwise the last check could pass without proving anything.
        Assert.NotEqual(deck, loaded);
        // The request is accepted and the field is dropped, not refused.
        Assert.Equal(Result.Ok, play.Send(new SetDeckCmd { UpdateDeckList = { loaded } }).Rcode);
        Assert.Equal(deck, play.State.CharaComp.GetDeck(2));
    }

    [Fact]
    public async Task A_megabyte_gets_through_and_is_too_long_for_a_name()
    {
        await using var play = await Play.Start();
        // Ten bytes are left for what the message needs besides the text. The seed is fixed, so
        // each run sends the same name.
        var noise = new Random(1).GetItems("abcdefghijklmnopqrstuvwxyz0123456789".ToCharArray(), Framing.MaxMsgSize - 10);
        // A refusal is still a reply, so the message was read in full; one over the limit would
        // have ended the connection.
        Assert.Equal(Result.InvalidRequest, play.Send(new ChangeNameCmd { Name = new(noise) }).Rcode);
    }

    static byte[] Repeat(byte[] bytes, int times) => [.. Enumerable.Repeat(bytes, times).SelectMany(same => same)];

    static async Task AssertCutOff(Play play, RawConnection connection, string reason, bool letsTimePass = false)
    {
        // When time has to pass, the loop below moves the clock on by the session's whole patience
        // every ten milliseconds. It repeats this until the line appears, as a single step could
        // come before the server has begun to wait.
        var logged = play.Log.Next("was disconnected by the server");
        while (letsTimePass && await Task.WhenAny(logged, Task.Delay(10)) != logged) play.ConnectionTime.Advance(Session.Patience);
        Assert.Contains(reason, await logged);
        AssertEndsAlone(play, connection);
    }

    static void AssertEndsAlone(Play play, RawConnection connection)
    {
        SocketError end;
        var rest = new byte[1 << 16];
        // Replies that were sent before the cut-off may still be unread, so they are skipped until
        // the connection ends or fails. A reset is as good as an orderly end here; only a timeout
        // means that the connection is still open.
        while (connection.Socket.Receive(rest, SocketFlags.None, out end) > 0) { }
        Assert.NotEqual(SocketError.TimedOut, end);
        Assert.Equal(Result.Ok, play.Send(new GetSyncDataCmd()).Rcode);
    }
}
