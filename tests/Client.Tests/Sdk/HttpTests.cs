/*
 * Checks the HTTP layer from single requests up to signed service calls, with a FakeService as the
 * other end. Calls go through service.Await, which fails on a second callback, and the tests then
 * compare service.Requests with the expected address, headers and body. Signatures are computed
 * again here from the plain text, so a change in order or escaping shows up. The last test drives
 * the dispatcher directly, frame by frame.
 */
using System.Security.Cryptography;
using System.Text;
using Game.Sdk;
using Game.Sdk.Http;

namespace Client.Tests;

public sealed class HttpTests : IDisposable
{
    readonly FakeService service = new();

    public void Dispose() => service.Dispose();

    sealed class AnyClient(NMBConfiguration configuration, string version) : SimpleServiceClient(configuration, "http://service/api/", version)
    {
        public void Get(Dictionary<string, string> query, Action<int> done) => Get("a/b", query, [], Listen(done));
        public void Post(Dictionary<string, string> form, Action<int> done) => Post("a/b", form, Listen(done));

        /// <summary>
        /// Folds the listener's three callbacks into one number, 0 for success and otherwise the
        /// code, so Await also notices when two different callbacks fire for one request.
        /// </summary>
        static NMBServiceClientResponseListener Listen(Action<int> done) => new(_ => done(0), done, (code, _) => done(code));
    }

    /// <summary>
    /// The last number counts requests that reached the service. Unusable addresses and methods
    /// fail before sending, so it is 0. A 503 is sent twice if retries are on, yet reported once,
    /// while a 204 counts as an answer and is not repeated.
    /// </summary>
    [Theory]
    [InlineData("", "GET", 200, false, HTTPException.NoUrl, 0)]
    [InlineData("no address", "GET", 200, false, HTTPException.NotOpened, 0)]
    [InlineData("http://service", "DELETE", 200, false, HTTPException.UnknownMethod, 0)]
    [InlineData("http://service", "GET", 503, false, HTTPException.NotAnswered, 1)]
    [InlineData("http://service", "GET", 503, true, HTTPException.NotAnswered, 2)]
    [InlineData("http://service", "GET", 204, true, 204, 1)]
    public void A_request_is_answered_once_and_sent_again_only_if_it_asks_for_that(string url, string method, int status, bool retries, int outcome, int sent)
    {
        service.Reply = (status, "");
        var request = new HTTPRequest(url, method) { Config = new(ShouldRetry: retries) };
        var client = new HTTPClient(service.Dispatcher);
        Assert.Equal(outcome, service.Await<int>(done => client.Execute(request, response => done(response.Code), failure => done(failure.Error))));
        Assert.Equal(sent, service.Requests.Count);
    }

    [Theory, InlineData("2.0", "a/b"), InlineData("1.0", "a%2Fb")]
    public void The_query_is_signed_among_the_headers(string version, string resource)
    {
        Assert.Equal(0, service.Await<int>(done =>
            new AnyClient(service.Configure(), version).Get(new() { ["abc"] = "é /", ["ab"] = "1", ["S"] = "2" }, done)));
        var (url, headers, _) = Assert.Single(service.Requests);
        Assert.Equal("http://service/api/a/b?abc=%C3%A9%20%2F&ab=1&S=2", url);
        // The address keeps the order of insertion, but the signed text does not: S, added last,
        // moves ahead of the X- headers, and abc still precedes ab. The secret follows the last
        // value without a separator. The nonce differs between requests, so it is read back from
        // the sent headers.
        string signed = $"Resource={resource}&S=2&X-NonceStr={headers["X-NonceStr"]}&X-Package=com.tavix.garden&X-UDID=device&abc=%C3%A9%20%2F&ab=1secret";
        Assert.Equal(Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(signed))), headers["X-Sign"]);
    }

    [Fact]
    public void A_form_is_signed_by_its_digest_and_not_logged()
    {
        List<string> lines = [];
        service.Game.Host.Log.OnAddLog = line => lines.Add(line.Text);
        service.Reply = (200, """{"error":{"code":7},"uid":"424242"}""");
        Assert.Equal(7, service.Await<int>(done => new AnyClient(service.Configure(), "2.0").Post(new() { ["name"] = "a&b" }, done)));
        var (_, headers, body) = Assert.Single(service.Requests);
        Assert.Equal(("name=a%26b", "SHA-256=" + Convert.ToBase64String(SHA256.HashData("name=a%26b"u8))), (body, headers["Digest"]));
        Assert.Contains("headers=\"X-Package X-UDID Digest request-line\"", headers["Authorization"]);
        // This line proves that the exchange was logged at all; without it the next check would
        // also pass on an empty log.
        Assert.Contains(lines, line => line.Contains("Response Code:200"));
        Assert.DoesNotContain(lines, line => line.Contains("424242") || line.Contains("device") || line.Contains(headers["X-Sign"]));
    }

    [Fact]
    public void The_dispatcher_runs_one_task_a_frame_and_timers_when_they_are_due()
    {
        string ran = "";
        // The later timer is added first, so "soonlate" shows that timers run by due time. Of the
        // two runnables, one frame runs just the first, which gives "1".
        service.Dispatcher.AddTimerTask(() => ran += "late", 1);
        service.Dispatcher.AddTimerTask(() => ran += "soon", .2f);
        service.Dispatcher.AddRunnable(() => ran += "1");
        service.Dispatcher.AddRunnable(() => ran += "2");
        service.Game.Step();
        Assert.Equal("1", ran);
        service.Game.Step(1.1);
        Assert.Equal("12soonlate", ran);
    }
}
