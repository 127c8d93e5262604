/*
 * Checks that an OffscreenRender draws its own tree into its picture, and that no more than Max of
 * them exist at a time.
 */
using SkiaSharp;
using Tavix.Controls;
using Tavix.Engine;

namespace Framework.Tests;

public sealed class OffscreenRenderTests
{
    [Fact]
    public void A_picture_shows_its_own_tree_and_only_so_many_do_at_once()
    {
        using var game = new HeadlessGame(new FontStack(), _ => { });
        OffscreenRender Make() => game.Run(() => new OffscreenRender(game.Host.Root.Add("Screen").FromTop(0, 0, 40, 20).Add<Picture>()));
        var renders = Enumerable.Range(0, OffscreenRender.Max).Select(_ => Make()).ToList();
        Assert.Throws<InvalidOperationException>(Make);
        // Disposing one gives its place back, without which the next Make would throw like the one
        // before.
        game.Run(renders[0].Dispose);

        var render = Make();
        game.Run(() => render.Root.Add("Left").FromTop(0, 0, 20, 20).Add<Fill>().Color = SKColors.Red);
        game.Step(.1);
        using var pixels = SKBitmap.FromImage(render.RenderTexture!.Image);
        // Only the left 20 of 40 units are filled, so the right half must stay transparent.
        Assert.Equal((SKColors.Red, 0), (pixels.GetPixel(10, 10), pixels.GetPixel(30, 10).Alpha));
    }
}
