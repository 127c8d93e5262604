/*
 * Tests how a device gets a player id over HTTP, and which device can then log in to the game with
 * that id. AskForAccount sends a signed guest request through Ask, checks the signed reply and
 * returns the id, while AssertRefused expects an error in the body. The number in a request is the
 * device id that the game's log in sends later. The tests alternate between the two ways in,
 * because the order of requests and log ins decides who is accepted.
 */
using System.Net;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Msg;
using Web = Tavix.Engine.Web;

namespace Game.Server.Tests;

public class AccountTests
{
    [Fact]
    public async Task A_device_receives_its_players_id_and_no_other_device_can_log_in_with_it()
    {
        await using var play = await Play.Start();
        // No number is sent here, so the player is not yet tied to one. The first log in below,
        // with device 1, ties it.
        int player = await AskForAccount(play, "a device");
        Assert.NotEqual(player, await AskForAccount(play, "another device"));
        Assert.Equal(player, await AskForAccount(play, "a device"));

        Assert.Equal(Result.Ok, play.LogIn(player, device: 1).Rcode);
        Assert.Equal(Result.TokenExpired, play.LogIn(player, device: 2).Rcode);
        Assert.Equal(Result.Ok, play.LogIn(player, device: 1).Rcode);
        // Asking again without a number returns the same player but does not free it for another
        // device, as the next line checks.
        await AskForAccount(play, "a device");
        Assert.Equal(Result.TokenExpired, play.LogIn(player, device: 2).Rcode);

        // A device that has lost its number proves its identity and sends the new one. No other device can log in before it.
        await AskForAccount(play, "a device", number: 3);
        Assert.Equal(Result.TokenExpired, play.LogIn(player, device: 2).Rcode);
        Assert.Equal(Result.Ok, play.LogIn(player, device: 3).Rcode);
    }

    [Fact]
    public async Task A_new_device_name_finds_its_player_only_after_a_log_in_with_both_ids()
    {
        await using var play = await Play.Start();
        int player = await AskForAccount(play, "a device", number: 1);
        // The number alone does not lead to the player: a new device name with the same number
        // gets a player of its own.
        Assert.NotEqual(player, await AskForAccount(play, "a thief", number: 1));
        // Number and player id are both right here, but nobody has logged in with them yet, so the
        // new name is refused.
        await AssertRefused(Ask(play, "a guesser", number: 1, player: player));

        Assert.Equal(Result.Ok, play.LogIn(player, device: 1).Rcode);
        await AssertRefused(Ask(play, "a guesser", number: 2, player: player));
        // After the log in, the right pair links the new name to the player. From then on the name
        // is enough, without either id.
        Assert.Equal(player, await AskForAccount(play, "its new name", number: 1, player));
        Assert.Equal(player, await AskForAccount(play, "its new name"));
    }

    [Theory]
    [InlineData(false, Result.TokenExpired)]
    [InlineData(true, Result.Ok)]
    public async Task A_number_that_was_never_given_makes_a_player_only_for_developers(bool dev, Result expected)
    {
        await using var play = await Play.Start(dev);
        // The setting is changed before the restart, so that the new server runs with it. No
        // account request has ever handed out the id 12345.
        play.AcceptsUnknownIds = false;
        await play.RestartServer();
        Assert.Equal(expected, play.LogIn(12345, device: 1).Rcode);
    }

    [Fact]
    public async Task An_unsigned_request_receives_no_player_id()
    {
        await using var play = await Play.Start();
        // The two signatures fail differently: a wrong gateway key gives status 401, while a wrong
        // app secret gives a reply with an error in its body.
        Assert.Equal(HttpStatusCode.Unauthorized, (await Ask(play, "a device", gatewayKey: "guessed")).StatusCode);
        await AssertRefused(Ask(play, "a device", appSecret: "guessed"));
    }

    /// <summary>
    /// Judges a refusal by the body: the error code is not 0 and there is no data. The HTTP status
    /// is not looked at.
    /// </summary>
    static async Task AssertRefused(Task<HttpResponseMessage> asked)
    {
        using var refused = JsonDocument.Parse(await (await asked).Content.ReadAsStringAsync(TestContext.Current.CancellationToken));
        Assert.NotEqual(0, refused.RootElement.GetProperty("error").GetProperty("code").GetInt32());
        Assert.False(refused.RootElement.TryGetProperty("data", out _));
    }

    /// <summary>
    /// Besides the status and the error code, this checks the reply's own signature, the digest of
    /// uid, time and app secret run together. The id travels as text and is parsed at the end.
    /// </summary>
    static async Task<int> AskForAccount(Play play, string device, int number = 0, int player = 0)
    {
        using var answer = await Ask(play, device, number: number, player: player);
        Assert.Equal(HttpStatusCode.OK, answer.StatusCode);
        using var reply = JsonDocument.Parse(await answer.Content.ReadAsStringAsync(TestContext.Current.CancellationToken));
        Assert.Equal(0, reply.RootElement.GetProperty("error").GetProperty("code").GetInt32());
        var data = reply.RootElement.GetProperty("data");
        string uid = data.GetProperty("uid").GetString()!;
        Assert.Equal(Digest($"{uid}{data.GetProperty("time").GetInt64()}{play.Access.Secrets.AppSecret}"), data.GetProperty("sign").GetString());
        return int.Parse(uid);
    }

    /// <summary>
    /// Sends the guest request with two signatures: an HMAC-SHA1 in Base64 under the gateway key
    /// and an MD5 digest of a text that ends with the app secret. A key or secret left null means
    /// the server's real one, so a test can spoil one signature and keep the other valid.
    /// </summary>
    static async Task<HttpResponseMessage> Ask(Play play, string device, string? gatewayKey = null, string? appSecret = null, int number = 0, int player = 0)
    {
        var secrets = play.Access.Secrets;
        using var http = Web.Open();
        using var request = new HttpRequestMessage(HttpMethod.Get, play.Access.WebAddress + "/client/login/guest");
        // The lines must stand in the order that the Authorization header names: package, device,
        // request line. Another order would give another signature.
        string signed = $"X-Package: garden\nX-UDID: {device}\nGET /client/login/guest HTTP/1.1";
        string signature = Convert.ToBase64String(HMACSHA1.HashData(Encoding.UTF8.GetBytes(gatewayKey ?? secrets.GatewayKey), Encoding.UTF8.GetBytes(signed)));
        // The headers are added without validation, so that their values go out exactly as written
        // here.
        foreach (var (name, value) in new Dictionary<string, string>
        {
            ["X-UDID"] = device,
            ["X-Device-Id"] = $"{number}",
            ["X-Player-Id"] = $"{player}",
            ["X-NonceStr"] = "1900000000",
            ["Authorization"] = $"""
                hmac username="{secrets.GatewayUser}", algorithm="hmac-sha1", headers="X-Package X-UDID request-line", signature="{signature}"
                """,
            ["X-Package"] = "garden",
            ["X-Sign"] = Digest($"Resource=login/guest&X-NonceStr=1900000000&X-Package=garden&X-UDID={device}{appSecret ?? secrets.AppSecret}"),
        }) request.Headers.TryAddWithoutValidation(name, value);
        return await http.SendAsync(request, TestContext.Current.CancellationToken);
    }

    static string Digest(string text) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(text)));
}
