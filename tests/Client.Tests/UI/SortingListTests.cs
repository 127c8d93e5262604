/*
 * Opens a sample list and checks that its numbers follow the chosen order and mode, and that the
 * panel and the menu close again.
 */
using Game.Samples;
using Game.UI;

namespace Client.Tests;

public class SortingListTests
{
    [Fact]
    public void A_list_is_sorted_by_what_the_player_chooses()
    {
        using var game = new SampleGame();
        var menu = game.OpenMenu<SampleList>();
        Assert.Equal([3, 1, 2, 5, 4, 7, 6, 9, 8], menu.Numbers);

        game.TapAndWait("ButtonSort", "ButtonOrder");
        // Odd numbers come before even ones, rising within both groups.
        Assert.Equal([1, 3, 5, 7, 9, 2, 4, 6, 8], menu.Numbers);
        game.TapAndWait("Mode7");
        Assert.Equal([1, 2, 3, 4, 5, 6, 7, 8, 9], menu.Numbers);
        game.TapAndWait("ButtonSort");
        Assert.False(menu.Node.Find<SortingPanel>()!.IsOpen);
        game.Tap("CloseButton");
        game.WaitFor(() => menu.IsDestroyed, "The end of the slide");
    }
}
