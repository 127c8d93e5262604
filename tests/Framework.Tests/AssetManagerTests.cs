/*
 * Tests how the AssetManager, Picture and list cells get content from a host, and what happens
 * when it is late, broken or missing. The constructor packs three assets into a temporary folder,
 * and the nested Host answers HTTP requests from it, so no network is needed. A test calls Connect
 * before it loads anything and then steps the game to let the requests finish. Dispose ends the
 * game before it deletes the folder.
 */
using System.Numerics;
using Game.Asset;
using SkiaSharp;
using Tavix.Asset;
using Tavix.Engine;

namespace Framework.Tests;

public sealed class AssetManagerTests : IDisposable
{
    /// <summary>Serves the files of a folder, as long as it is switched on.</summary>
    sealed class Host(string folder) : HttpMessageHandler
    {
        public bool IsOn { get; set; } = true;
        /// <summary>Thrown for each request while it is off.</summary>
        public Exception Fault { get; set; } = new HttpRequestException("Nobody answers.");

        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel) =>
            IsOn ? Task.FromResult(new HttpResponseMessage { Content = new ByteArrayContent(File.ReadAllBytes(folder + request.RequestUri!.AbsolutePath)) })
                : throw Fault;
    }

    readonly string folder = Directory.CreateTempSubdirectory("content").FullName;
    readonly Host host;
    readonly HeadlessGame game;
    readonly List<string> heard = [];

    public AssetManagerTests()
    {
        // The image is the same for each asset; only the size given here tells One from Two in the
        // checks.
        static Sprite Sprite(float size)
        {
            using var surface = SKSurface.Create(new SKImageInfo(4, 4));
            return new(surface.Snapshot(), new(size), default);
        }
        // Broken is listed in the catalog as a sprite, but its three bytes are no picture, so it
        // fails only when it is loaded. "None" in the tests is not listed at all.
        PackedAsset[] pictures =
        [
            AssetFormat.Pack("One", Sprite(1)), AssetFormat.Pack("Two", Sprite(2)), new("Broken", AssetFormat.Of(typeof(Sprite)), [1, 2, 3]),
        ];
        AssetFolder.Write(Path.Combine(folder, ContentHost.Folder), "BASE_URL/", [(["Title"], pictures)]);
        host = new(folder);
        game = new(new FontStack(), g =>
        {
            g.Http = new HttpClient(host);
            g.Scenes.Persistent.Add<AssetManager>();
        }, folder);
    }

    AssetManager Assets => game.Run(() => AssetManager.Instance);

    void Connect() => game.Run(() => RemoteContent.Init("http://host/"));

    [Theory]
    [InlineData("One Two", 1), InlineData("None Two", 2), InlineData("Broken Two", 2), InlineData("Broken", 0), InlineData("None", 0)]
    public void The_first_picture_that_can_be_loaded_is_the_one_answer(string addresses, float size)
    {
        Connect();
        game.Step(.1);
        var answers = new List<float>();
        // A null sprite is noted as 0, which is the expected size where nothing can be loaded.
        Assets.Load<Sprite>(addresses.Split(' '), sprite => answers.Add(sprite?.Size.X ?? 0));
        game.Step(.2);
        // One entry means one answer: failed addresses are passed over in silence, and a total
        // failure is still reported once.
        Assert.Equal([size], answers);
        // Missing and broken assets log errors here as expected, so they are taken without a
        // check.
        game.TakeErrors();
    }

    [Fact]
    public void A_picture_shows_the_address_that_was_set_last()
    {
        Connect();
        game.Step(.1);
        var picture = game.Host.Root.Add("Picture").Add<Picture>();
        picture.Show("One");
        // Asked before One has arrived, so One must not show up later; None fails and Two is
        // taken.
        picture.Show("None", "Two");
        // Nothing has been downloaded before the step, so the picture is still empty.
        Assert.Null(picture.Sprite);
        game.Step(.2);
        Assert.Equal(new Vector2(2), picture.Sprite!.Size);
        picture.Show("One"); // it was downloaded in the meantime
        Assert.Equal(new Vector2(1), picture.Sprite!.Size);
        picture.Show("None");
        // An address that leads nowhere also removes the picture shown before, without waiting for
        // a step.
        Assert.Null(picture.Sprite);
    }

    sealed class PictureCell : ListCell
    {
        public Picture Picture { get; private set; } = null!;

        protected override void Build() => Picture = Node.Add<Picture>();
    }

    [Fact]
    public void A_picture_that_comes_late_does_not_land_in_a_row_that_shows_something_else_by_then()
    {
        Connect();
        game.Step(.1);
        var list = game.Host.Root.Add("List").FromTop(0, 0, 100, 100).Add<ListView>();
        // A row is as high as the list, and only row 0 asks for a picture, so any picture in
        // another row would be a stray one.
        list.Show<PictureCell>(10, 100, (cell, row) =>
        {
            if (row == 0) cell.Picture.Show("One");
        });
        var first = (PictureCell)list.Find(0)!;
        list.JumpTo(5);
        game.Step(.2);
        // Proves that row 5 reuses the cell that asked for One. With a fresh cell the next check
        // would pass without testing anything.
        Assert.Same(first, list.Find(5));
        Assert.Null(first.Picture.Sprite);
    }

    /// <summary>
    /// Runs one download and leaves its callbacks in heard, in order. "loaded 1" also tells that
    /// the last reported progress was complete.
    /// </summary>
    void Download()
    {
        heard.Clear();
        float progress = 0;
        game.Run(() => Assets.StartRoutine(
            Assets.DownloadAsset([BundleType.Title], Agree, share => progress = share, heard.Add, () => heard.Add($"loaded {progress}"))));
        game.Step(.2);

        void Agree(long size, Action proceed)
        {
            // A "?" would show that the player was asked about a download of no size.
            heard.Add(size > 0 ? "size" : "?");
            proceed();
        }
    }

    [Fact]
    public void A_download_asks_first_reports_its_end_and_is_not_repeated()
    {
        host.IsOn = false;
        Connect();
        Download();
        Assert.Equal(["ConnectFailed"], heard);
        // HttpClient reports a timeout as a cancelled task, and this must count as a failed
        // connection too.
        host.Fault = new TaskCanceledException("The host is too slow.");
        Download();
        Assert.Equal(["ConnectFailed"], heard);

        host.IsOn = true;
        Download();
        Assert.Equal(["size", "loaded 1"], heard);
        host.IsOn = false; // everything is downloaded, so the game no longer needs the host
        Download();
        Assert.Equal(["loaded 1"], heard);
    }

    public void Dispose()
    {
        game.Dispose();
        Directory.Delete(folder, true);
    }
}
