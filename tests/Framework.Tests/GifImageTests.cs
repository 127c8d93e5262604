/*
 * Tests how GifImage loads, plays, pauses and replaces pictures that come from packed content,
 * from files or from a web address. Add puts one on a new node, and Shown reads the sprite of the
 * Picture on the same node, which is what a player would see. The tests step the headless game to
 * let loading and playing go on, then compare NowState and the shown sprite.
 */
using System.Net;
using System.Net.Sockets;
using Game;
using SkiaSharp;
using Tavix.Asset;
using Tavix.Engine;
using static Tavix.Asset.GifImage;

namespace Framework.Tests;

public sealed class GifImageTests : IDisposable
{
    const string Sticker = "Stamp/sticker_1";

    readonly HeadlessGame game = new(new FontStack(), host => host.Assets.Add(PackedContent.Download));

    public void Dispose() => game.Dispose();

    GifImage Add() => game.Host.Root.Add("Sticker").Add<GifImage>();

    static Sprite? Shown(GifImage image) => image.Node.Get<Picture>()!.Sprite;

    [Fact]
    public void A_sticker_plays_for_ever_and_outlives_others_that_show_it()
    {
        GifImage first = Add(), second = Add();
        first.SetGifFromAddress(Sticker, true);
        Assert.Equal(State.Loading, first.NowState);
        game.Step(.1);
        second.SetGifFromAddress(Sticker, true); // the sticker is already loaded
        Assert.Equal((State.Playing, 256), (second.NowState, second.Width));

        // Both images show the same loaded sticker, so removing the first must not release the
        // frames the second still plays.
        first.Node.Destroy();
        var seen = new HashSet<Sprite?>();
        for (int i = 0; i < 120; i++)
        {
            seen.Add(Shown(second));
            game.Step();
        }
        // The set keeps each different sprite once, so 120 steps give ten entries. A moment
        // without a picture would add null as another one.
        Assert.Equal((10, State.Playing), (seen.Count, second.NowState));

        second.Pause();
        var still = Shown(second);
        game.Step(1);
        Assert.Same(still, Shown(second));
        second.Resume();
        game.Step(.2);
        Assert.NotSame(still, Shown(second));
    }

    [Fact]
    public void The_sticker_that_was_asked_for_last_is_shown()
    {
        var wanted = game.Load<GifImageData>(Sticker); // so that the other one arrives after it
        var image = Add();
        image.SetGifFromAddress("Stamp/sticker_2", false);
        image.SetGifFromAddress(Sticker, true);
        game.Step(.1);
        Assert.Equal(State.Playing, image.NowState);
        // The animation may have moved on during the step, so any frame of the wanted sticker will
        // do.
        Assert.Contains(wanted.Frames, frame => frame.Picture == Shown(image));
    }

    [Fact]
    public void It_loads_by_itself_and_turns_until_the_picture_is_there()
    {
        // The file lies in the program's folder, because the image is given only its name and
        // looks for it there.
        string file = Path.Combine(AppContext.BaseDirectory, "loaded-on-start.png");
        using (var pixels = new SKBitmap(8, 4)) File.WriteAllBytes(file, pixels.Encode(SKEncodedImageFormat.Png, 100).ToArray());
        var image = Add();
        (image.LoadOnStartUrl, image.RotateOnLoading) = (Path.GetFileName(file), true);
        for (int i = 0; i < 10; i++)
        {
            game.Step();
            // The node must be turned exactly while the state is Loading, and stand straight again
            // once the picture is there.
            Assert.Equal(image.NowState == State.Loading, image.Node.Turn > 0);
        }
        // The file's bitmap is 8 pixels wide, so this proves that it was the one loaded.
        Assert.Equal(8, image.Width);
    }

    [Theory]
    [InlineData("../../../secret.gif", "program's folder"), InlineData("/secret.gif", "program's folder"), InlineData("none.gif", "none.gif")]
    public void A_file_that_is_not_there_or_not_ours_shows_nothing(string file, string fault)
    {
        var image = Add();
        image.SetGifFromUrl(file, true);
        // A fault may show at once or only after a step, so the game is stepped only if the image
        // is still loading.
        if (image.NowState == State.Loading) game.Step();
        Assert.Equal((State.None, null), (image.NowState, Shown(image)));
        // Exactly one error is allowed, and it must name the cause: a place outside the program's
        // folder, or the missing file.
        Assert.Contains(fault, Assert.Single(game.TakeErrors()));
    }

    [Fact]
    public void A_download_that_times_out_is_logged_with_its_cause()
    {
        // The system accepts connections for a listening socket, but nothing here ever replies, so
        // the request runs into its timeout. Port 0 lets the system pick a free port, which is
        // known only after Start.
        using var silent = new TcpListener(IPAddress.Loopback, 0);
        silent.Start();
        game.Host.Http = new() { Timeout = TimeSpan.FromSeconds(.05) };
        var image = Add();
        image.SetGifFromUrl($"http://{silent.LocalEndpoint}/late.gif", true);
        game.Step();
        Assert.Equal(State.None, image.NowState);
        Assert.Contains("does not answer", Assert.Single(game.TakeErrors()));
    }
}
