/*
 * Tests the web address from which players download game content. One test resumes a download with
 * a range request, the other asks for a file outside the content folder in several spellings. Both
 * use a plain HTTP client against the server that Play starts.
 */
using System.Net;
using System.Net.Http.Headers;
using Web = Tavix.Engine.Web;

namespace Game.Server.Tests;

public class ContentHostTests
{
    [Fact]
    public async Task Players_download_content_whole_or_from_where_a_download_broke()
    {
        await using var play = await Play.Start();
        using var http = Web.Open();
        http.BaseAddress = new(play.Access.WebAddress);

        var stop = TestContext.Current.CancellationToken;
        byte[] all = await http.GetByteArrayAsync("texts/system.tsv", stop);
        // An open end asks for everything from byte 100 on, as after a download that broke there.
        using var rest = new HttpRequestMessage(HttpMethod.Get, "texts/system.tsv") { Headers = { Range = new RangeHeaderValue(100, null) } };
        using var answer = await http.SendAsync(rest, stop);

        Assert.Equal(HttpStatusCode.PartialContent, answer.StatusCode);
        Assert.Equal(all[100..], await answer.Content.ReadAsByteArrayAsync(stop));

        // Offsets end at Length - 1, so this is the request of a client that already has the whole
        // file.
        using var beyond = new HttpRequestMessage(HttpMethod.Get, "texts/system.tsv") { Headers = { Range = new RangeHeaderValue(all.Length, null) } };
        Assert.Equal(HttpStatusCode.RequestedRangeNotSatisfiable, (await http.SendAsync(beyond, stop)).StatusCode);
    }

    [Theory, InlineData("/../Server.dll"), InlineData("/%2e%2e/Server.dll"), InlineData("/texts/..%2f..%2fServer.dll")]
    public async Task Nothing_beside_the_content_is_handed_out(string path)
    {
        await using var play = await Play.Start();
        using var http = Web.Open();
        // By default Uri resolves the dots before sending, and the server would never see the path
        // as written.
        var asWritten = new Uri(play.Access.WebAddress + path, new UriCreationOptions { DangerousDisablePathAndQueryCanonicalization = true });
        Assert.Equal(HttpStatusCode.NotFound, (await http.GetAsync(asWritten, TestContext.Current.CancellationToken)).StatusCode);
    }
}
