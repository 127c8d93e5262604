using System.Net;
using System.Net.Http.Headers;

namespace Game.Server.Tests;

public class ContentHostTests
{
    [Fact]
    public async Task Players_download_content_whole_or_from_where_a_download_broke()
    {
        await using var play = await Play.Start();
        using var http = new HttpClient { BaseAddress = new(play.Access.WebAddress) };

        var stop = TestContext.Current.CancellationToken;
        byte[] all = await http.GetByteArrayAsync("texts/system.tsv", stop);
        using var rest = new HttpRequestMessage(HttpMethod.Get, "texts/system.tsv") { Headers = { Range = new RangeHeaderValue(100, null) } };
        using var answer = await http.SendAsync(rest, stop);

        Assert.Equal(HttpStatusCode.PartialContent, answer.StatusCode);
        Assert.Equal(all[100..], await answer.Content.ReadAsByteArrayAsync(stop));
        Assert.Equal(HttpStatusCode.NotFound, (await http.GetAsync("../secrets.json", stop)).StatusCode);
    }
}
