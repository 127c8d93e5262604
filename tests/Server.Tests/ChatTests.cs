/*
 * Tests the chat between one full game client and bare connections that log in as other players.
 * Commands go out through Play or a RawConnection, and the tests compare what the other side
 * receives and what the player's State keeps. Time moves only where a test advances it, so sending
 * times and expiry can be checked to the millisecond.
 */
using Msg;

namespace Game.Server.Tests;

public class ChatTests
{
    static Result Say(Play play, string message) => play.Send(new SendChatMessageCmd { Message = message }).Rcode;
    static string[] Lines(Play play) => [.. play.State.SocialComp.ChatDataList.Select(line => line.Message)];

    [Fact]
    public async Task A_line_reaches_those_in_its_channel_as_the_server_has_signed_and_filtered_it()
    {
        await using var play = await Play.Start();
        using RawConnection near = new(play.Access), far = new(play.Access);
        // Player 8 stays in the channel given at log-in, which is also that of player 7, the
        // sender.
        Assert.Equal(ChatChannelType.FreeTalk, near.LogIn(8).ChatChannel);
        far.LogIn(9);
        far.Ask(new SetChatChannelCmd { ChatChannel = ChatChannelType.English });

        // A name with a filtered word is refused as a whole, whereas a message is delivered with
        // the word masked.
        Assert.Equal(Result.InvalidRequest, play.Send(new ChangeNameCmd { Name = "Arsehole" }).Rcode);
        play.Send(new ChangeNameCmd { Name = "Mio" });
        Say(play, "you arsehole");
        var line = Assert.IsType<BoardcastNewChatTask>(near.Receive()).Chat;
        Assert.Equal((7, "Mio", play.State.BaseComp.Icon, "you ***"), (line.Zovid, line.Name, line.Icon, line.Message));
        Assert.Equal(play.Time.GetUtcNow().ToUnixTimeMilliseconds(), line.SendingTime);
        Assert.Equal([line], play.State.SocialComp.ChatDataList);
        Assert.Equal(1, play.State.Profile.SendGlobalMessageCount);

        // The first message to the player of the other channel is the history that this player requests.
        far.Socket.Send(far.Pack(new SetChatChannelCmd { ChatChannel = ChatChannelType.FreeTalk }));
        // Had the line also been broadcast to the English channel, that task would arrive first
        // and fail the type check.
        Assert.Equal([line], Assert.IsType<UpdateChannelChatMessagesTask>(far.Receive()).ChatList);
    }

    [Fact]
    public async Task A_channel_keeps_its_latest_hundred_lines_for_three_days_across_restarts()
    {
        await using var play = await Play.Start();
        play.Send(new SetChatChannelCmd { ChatChannel = ChatChannelType.English });
        for (int i = 1; i <= 104; i++) Say(play, $"{i}");
        play.Time.Advance(TimeSpan.FromDays(1));
        play.SendAndLoseReply(new SendChatMessageCmd { Message = "105" });
        await play.KillServer();
        play.Connect();
        Say(play, "105"); // the line whose reply was lost is sent again
        // 105 lines less the oldest five leave 6 to 105. Had the repeated line been stored twice,
        // the list would begin at 7.
        Assert.Equal(Enumerable.Range(6, 100).Select(i => $"{i}"), Lines(play));

        play.Time.Advance(TimeSpan.FromDays(2) + TimeSpan.FromMilliseconds(1));
        play.StartClient();
        Assert.Equal(["105"], Lines(play));
    }

    [Fact]
    public async Task A_stalled_client_delays_no_other()
    {
        await using var play = await Play.Start();
        // After the log-in nothing reads from this connection, so its small buffer soon fills up
        // while the server goes on broadcasting to it.
        using var stalled = new RawConnection(play.Access, receiveBuffer: 256);
        stalled.LogIn(8);
        var random = new Random(1);
        for (int i = 0; i < 1000; i++)
            Assert.Equal(Result.Ok, play.SendUnchecked(new SendChatMessageCmd { Message = random.GetString("庭師米鉄花水風火土空", 100) }).Rcode);
    }
}
