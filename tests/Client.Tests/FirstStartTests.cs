using Game;
using Game.City;
using Game.Net;
using Tavix.Scene;

namespace Client.Tests;

public class FirstStartTests
{
    [Fact]
    public void A_new_player_comes_from_the_title_into_the_garden()
    {
        using var game = PlayedGame.AtTitle();
        game.EnterCity();
        Assert.Equal(SceneType.CityScene, game.Run(() => TransitionManager.Instance.TopScene));
        Assert.NotEqual(0, game.Player.Clock.Now);
        Assert.NotEmpty(game.Player.City.BuildingList);
    }
}
