using System.Net.Sockets;
using Game.Protocol;
using Msg;

namespace Game.Server.Tests;

/// <summary>Connections that no honest game would make. Each ends alone; the player beside them notices nothing.</summary>
public class HostileTests
{
    [Fact]
    public async Task Who_asks_without_end_and_reads_nothing_is_cut_off()
    {
        await using var play = await Play.Start();
        using var glutton = new RawLine(play.Access);
        glutton.LogIn(8);
        byte[] question = glutton.Pack(new GetPvpRanksDataCmd());
        glutton.Socket.SendTimeout = Timeout.Infinite;
        Assert.Throws<SocketException>(new System.Action(() =>
        {
            while (true) glutton.Socket.Send(question);
        }));
        Assert.Equal(Result.Ok, play.Ask(new GetSyncDataCmd()).Rcode);
    }

    [Fact]
    public async Task An_earlier_connection_of_a_player_can_do_nothing_any_more()
    {
        await using var play = await Play.Start();
        using RawLine first = new(play.Access), second = new(play.Access);
        first.LogIn(8);
        Assert.Equal(Result.Ok, second.LogIn(8).Rcode);
        Assert.Throws<SocketException>(() => first.Ask(new ChangeNameCmd { Name = "First" }));
        Assert.Equal("Second", second.Ask(new ChangeNameCmd { Name = "Second" }).Name);
    }

    [Fact]
    public async Task Who_leaves_in_the_middle_of_a_message_leaves_nothing_behind()
    {
        await using var play = await Play.Start();
        byte[] message = new Framing(play.Access.Secrets.FrameKey).Pack(new LoginCmd { Zovid = 8, DeviceId = 1, AccessToken = play.Access.Secrets.AccessToken });
        for (int length = 1; length < message.Length; length += 7)
        {
            using var hasty = new RawLine(play.Access);
            hasty.Socket.Send(message.AsSpan(0, length));
        }
        Assert.Equal(Result.Ok, play.Ask(new GetSyncDataCmd()).Rcode);
    }

    [Fact]
    public async Task Nobody_gets_an_answer_before_he_has_logged_in_with_the_right_token()
    {
        await using var play = await Play.Start();
        using var stranger = new RawLine(play.Access);
        Assert.Equal(Result.InvalidRequest, stranger.Ask(new GetPvpRanksDataCmd()).Rcode);
        Assert.Equal(Result.InvalidRequest, stranger.Ask(new ResetAccountCmd()).Rcode);
        Assert.Equal(Result.TokenExpired, stranger.Ask(new LoginCmd { Zovid = 8, DeviceId = 1, AccessToken = "guessed" }).Rcode);
        Assert.Equal(Result.InvalidRequest, stranger.Ask(new LoginCmd { Zovid = 8, AccessToken = play.Access.Secrets.AccessToken }).Rcode);
    }
}
