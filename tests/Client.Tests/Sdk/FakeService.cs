/*
 * Stands in for the network by being the message handler of the game's own HTTP client. A test
 * sets Reply, starts a call through Await and then inspects Requests, where SendAsync records what
 * was sent. Configure supplies settings that point at the fake address and share the Dispatcher,
 * which runs inside the game. Disposing of the handler also ends the game.
 */
using System.Collections.Concurrent;
using System.Net;
using Game.Sdk;
using Game.Sdk.Http;

namespace Client.Tests;

/// <summary>A bare game whose HTTP requests all get the reply that the test has set.</summary>
sealed class FakeService : HttpMessageHandler
{
    public sealed record ReceivedRequest(string Url, Dictionary<string, string> Headers, string? Body);

    public FakeService()
    {
        // The client must not dispose of this handler, since disposal runs the other way, from the
        // handler to the game.
        Game = new(new FontStack(), host => host.Http = new(this, disposeHandler: false));
        Dispatcher = Game.Run(() => Game.Host.Root.Add<NMBTaskDispatcher>());
    }

    public HeadlessGame Game { get; }
    public NMBTaskDispatcher Dispatcher { get; }
    public (int Status, string Body) Reply { get; set; } = (200, """{"error":{"code":0}}""");
    public ConcurrentQueue<ReceivedRequest> Requests { get; } = [];

    public NMBConfiguration Configure(string secret = "secret") => new(
        new(new() { [DomainsConfiguration.AccountKey] = "http://service" }),
        new() { FrameKey = [], AccessToken = "", AppSecret = secret, GatewayUser = "user", GatewayKey = "key" }, "device", Dispatcher);

    /// <summary>Starts something and plays until it has called back, which it must do only once.</summary>
    public T Await<T>(Action<Action<T>> begin)
    {
        List<T> answers = [];
        Game.Run(() => begin(answers.Add));
        Game.WaitFor(() => answers.Count > 0, "The answer");
        // One more second of play gives a wrong second callback time to arrive, and Assert.Single
        // then fails on it.
        Game.Step(1);
        return Assert.Single(answers);
    }

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel)
    {
        string? body = request.Content == null ? null : await request.Content.ReadAsStringAsync(cancel);
        // NonValidated yields the headers as they were set, without parsing. Content headers are
        // not among them.
        var headers = request.Headers.NonValidated.ToDictionary(header => header.Key, header => $"{header.Value}");
        Requests.Enqueue(new(request.RequestUri!.AbsoluteUri, headers, body));
        return new((HttpStatusCode)Reply.Status) { Content = new StringContent(Reply.Body) };
    }

    protected override void Dispose(bool disposing)
    {
        Game.Dispose();
        base.Dispose(disposing);
    }
}
