/*
 * Checks how a ContentMirror copies a catalog and its bundles from a server into a local folder.
 * Offer writes three bundles into the offered folder, Host serves them in place of a network and
 * notes the requests it answers, and the mirrors of a test share one copy folder, as two runs or
 * two games would. Tests usually call Update for the catalog first and then Get, which downloads
 * what is missing for some keys.
 */
using System.Net;

namespace Tavix.Engine.Tests;

public sealed class DownloadTests : IDisposable
{
    /// <summary>A host of static files whose connection breaks as often as a test wants.</summary>
    sealed class Host(string folder) : HttpMessageHandler
    {
        public List<(string File, long From)> Requests { get; } = [];
        public bool IsDown { get; set; }
        public bool KnowsRanges { get; set; } = true;
        /// <summary>How many bytes arrive before the connection is cut.</summary>
        public int Cut { get; set; } = int.MaxValue;

        protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel)
        {
            if (IsDown) throw new HttpRequestException("Nobody answers.");
            string file = request.RequestUri!.Segments[^1];
            // Without ranges the host ignores the start that was asked for and sends the file from
            // its first byte.
            int from = KnowsRanges ? (int)(request.Headers.Range?.Ranges.First().From ?? 0) : 0;
            lock (Requests) Requests.Add((file, from));
            byte[] bytes = await File.ReadAllBytesAsync(Path.Combine(folder, file), cancel);
            // A cut shows as a shorter body, and only bundles are cut, so the catalog arrives
            // whole. The sum is made as a long because from + Cut can overflow an int when Cut is
            // int.MaxValue.
            return new(from > 0 ? HttpStatusCode.PartialContent : HttpStatusCode.OK)
            {
                Content = new ByteArrayContent(
                    file.EndsWith(".bundle") ? bytes[from..Math.Min(bytes.Length, (int)Math.Min(int.MaxValue, (long)from + Cut))] : bytes),
            };
        }
    }

    const int Size = 100_000;

    readonly string offered = Directory.CreateTempSubdirectory("offered").FullName, copy = Directory.CreateTempSubdirectory("copy").FullName;
    readonly Host host;

    public DownloadTests()
    {
        host = new(offered);
        Offer(1);
    }

    public void Dispose()
    {
        Directory.Delete(offered, true);
        Directory.Delete(copy, true);
    }

    /// <summary>
    /// The same seed gives the same bytes, so a test can work out again what it expects.
    /// </summary>
    static byte[] Data(int seed)
    {
        byte[] data = new byte[Size];
        new Random(seed).NextBytes(data);
        return data;
    }

    /// <summary>
    /// A carries Title, B both labels and C none. Only A depends on the seed, so another offer
    /// changes one bundle of the three.
    /// </summary>
    void Offer(int seed) => AssetFolder.Write(offered, "BASE_URL/",
        [(["Title"], [AssetFormat.Pack("A", Data(seed))]), (["Master", "Title"], [AssetFormat.Pack("B", Data(2))]), ([], [AssetFormat.Pack("C", Data(3))])]);

    ContentMirror Mirror() => new(new HttpClient(host), copy, location => location.Replace("BASE_URL", "http://host/folder"));

    static Task Get(ContentMirror mirror, params string[] keys) => mirror.Download(mirror.Missing(keys));

    [Fact]
    public async Task What_carries_a_label_is_downloaded_once()
    {
        var mirror = Mirror();
        await mirror.Update();
        // Keys can be labels or addresses: Master stands for one bundle, Title for two, and C is
        // an address.
        Assert.Equal([Size, 2 * Size, Size], new[] { "Master", "Title", "C" }.Select(key => mirror.BytesLeft(mirror.Missing([key]))));
        await Get(mirror, "Master");
        await Get(mirror, "Title");
        Assert.Equal(2, host.Requests.Count(a => a.File.EndsWith(".bundle")));

        using var game = Played.Game(g => g.Assets.Add(Mirror())); // a later run knows which files are there
        host.IsDown = true;
        Assert.Equal(Data(1), game.Load<byte[]>("A"));
        host.IsDown = false;
        Assert.Equal(Data(3), game.Load<byte[]>("C")); // downloaded when it is requested
    }

    /// <summary>
    /// With ranges, 100,000 bytes in pieces of 30,000 take requests from 0, 30,000, 60,000 and
    /// 90,000. Without them each try begins at 0 and is cut at the same place, so the download
    /// fails until the connection holds.
    /// </summary>
    [Theory]
    [InlineData(true), InlineData(false)]
    public async Task A_download_goes_on_where_the_connection_broke(bool knowsRanges)
    {
        var mirror = Mirror();
        await mirror.Update();
        host.Cut = 30_000;
        host.KnowsRanges = knowsRanges;
        if (!knowsRanges)
        {
            await Assert.ThrowsAnyAsync<IOException>(() => Get(mirror, "C"));
            host.Cut = int.MaxValue;
        }
        await Get(mirror, "C");
        Assert.Equal(knowsRanges ? [0, 30_000, 60_000, 90_000] : [0], host.Requests.Where(a => a.File.EndsWith(".bundle")).Select(a => a.From).Distinct());
        Assert.Equal(0, mirror.BytesLeft(mirror.Missing(["C"])));
    }

    [Fact]
    public async Task A_damaged_copy_is_downloaded_again_and_a_damaged_download_is_refused()
    {
        var mirror = Mirror();
        await mirror.Update();
        await Get(mirror, "C");
        string file = Directory.GetFiles(copy, "*.bundle").Single(), source = Path.Combine(offered, Path.GetFileName(file));
        // The damaged copy has the right length, so only its contents can betray it.
        File.WriteAllBytes(file, Data(9));
        using (var game = Played.Game(g => g.Assets.Add(mirror))) Assert.Equal(Data(3), game.Load<byte[]>("C"));

        File.Delete(file);
        File.WriteAllBytes(source, Data(9));
        await Assert.ThrowsAnyAsync<IOException>(() => Get(mirror, "C"));
        Assert.False(File.Exists(file));
    }

    [Fact]
    public async Task A_newer_catalog_replaces_what_is_not_named_any_more()
    {
        var mirror = Mirror();
        await mirror.Update();
        await Get(mirror, "Title");
        Offer(7);
        await mirror.Update();
        Assert.Single(Directory.GetFiles(copy, "*.bundle"));
        // The old bundle of A is gone and that of B is still there, so only the new A is left to
        // download.
        Assert.Equal(Size, mirror.BytesLeft(mirror.Missing(["Title"])));

        host.IsDown = true;
        await Assert.ThrowsAsync<HttpRequestException>(mirror.Update);
        await Assert.ThrowsAnyAsync<IOException>(() => Get(mirror, "Title"));
    }

    [Fact]
    public async Task A_running_game_follows_an_update_that_another_has_brought_into_their_folder()
    {
        var running = Mirror();
        await running.Update();
        Offer(7);
        await Mirror().Update();
        // The folder already holds the new catalog, but this mirror last read the old one and has
        // to switch.
        await running.Update();
        await Get(running, "Title");
        using var game = Played.Game(g => g.Assets.Add(running));
        Assert.Equal(Data(7), game.Load<byte[]>("A"));
    }

    [Fact]
    public async Task Two_games_download_into_one_folder_at_the_same_time()
    {
        ContentMirror[] mirrors = [Mirror(), Mirror()];
        // File.Create shares the file with nobody, so the updates cannot open it for themselves
        // and must succeed all the same.
        using (File.Create(Path.Combine(copy, Catalog.FileName + ".new"))) // as while the other game writes it
            foreach (var mirror in mirrors) await mirror.Update();
        await Task.WhenAll(mirrors.Select(mirror => Get(mirror, "Title")));
        // The pattern ends in a star so that leftovers whose names go on after .bundle are counted
        // too.
        Assert.Equal(2, Directory.GetFiles(copy, "*.bundle*").Length);
    }
}
