/*
 * Opens result menus in a wide window and looks for changes of colour along pixel rows near the
 * left edge.
 */
using Game.Battle.Results;

namespace Client.Tests;

/// <summary>Screens in windows that show much more than the canvas.</summary>
public sealed class WindowShapeTests : IDisposable
{
    readonly PlayedGame game = Garden.Enter();

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_horizon_of_a_result_is_no_flat_line_at_the_sides_of_a_wide_window()
    {
        const int Width = 1680, Height = 720, Side = 200;
        AssertUneven<BattleResultLose>("wide-lose");
        AssertUneven<BattleResultDummy>("wide-duel");

        void AssertUneven<T>(string name) where T : ResultMenu, new()
        {
            game.Run(() => SceneController.Top.MenuUIManager.CreateMenuUi<T>());
            game.Step(1);
            game.Picture(name, Width, Height);
            using var picture = game.Picture(Width, Height);
            // Below the rays, which are uneven by themselves.
            var rows = Enumerable.Range(Height * 66 / 100, Height / 25);
            // With a height of 720 the rows are 475 to 502. One row is enough in which some pixel
            // from 1 to 200 differs from pixel 0 by more than 30 in blue.
            Assert.Contains(rows, y => Enumerable.Range(1, Side).Any(x => Math.Abs(picture.GetPixel(x, y).Blue - picture.GetPixel(0, y).Blue) > 30));
        }
    }
}
