/*
 * Checks that the title has its pictures and figures while the boot still runs, covers windows of
 * several shapes, and opens the garden at a tap.
 */
using Game.Boot;
using Game.City;

namespace Client.Tests;

public class TitleTests
{
    [Fact]
    public void The_title_is_whole_before_anything_is_downloaded_and_fills_every_window()
    {
        using var game = PlayedGame.AtTitle();
        var title = game.WaitFor<TitleSceneController>();
        game.WaitFor(() => title.Node.FindRunning<BootBehaviour>() != null, "The boot");
        // Takes in the scenery's children and grandchildren, no deeper.
        var parts = title.Node.Find("Scenery")!.Children.SelectMany(node => node.Children.Prepend(node)).ToArray();
        Assert.All(parts.Select(node => node.Get<Picture>()).OfType<Picture>(), picture => Assert.NotNull(picture.Sprite));
        Assert.All(parts.Select(node => node.Get<FigureView>()).OfType<FigureView>(), hero => Assert.NotNull(hero.Figure));

        game.WaitForTitle();
        foreach (var (width, height) in new[] { (540, 960), (1720, 720), (400, 960) })
        {
            using var picture = game.Picture(width, height);
            // One pure black pixel, as a spot that nothing covers would leave, fails the test.
            Assert.DoesNotContain(SKColors.Black, picture.Pixels);
        }
        // The negative x lies left of the canvas, where a tap must count too.
        game.Tap(new Vector2(-500, 900));
        game.WaitFor<CitySceneController>();
    }
}
