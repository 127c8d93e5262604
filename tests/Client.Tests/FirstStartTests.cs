/*
 * Follows a new player from the title into the garden, and checks that a cheat code is carried out
 * for a developer but answered with FunctionNotSupported for anyone else.
 */
using Game.Bots;
using Game.Debug;
using Game.Net;
using Msg;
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
        // A clock at 0 or an empty list of buildings would mean that the garden had opened without
        // the player's data.
        Assert.NotEqual(0, game.Player.Clock.Now);
        Assert.NotEmpty(game.Player.City.BuildingList);
    }

    [Theory, InlineData(true, Result.Ok), InlineData(false, Result.FunctionNotSupported)]
    public void Only_a_developer_may_cheat(bool isDeveloper, Result expected)
    {
        using var game = PlayedGame.InCity(isDeveloper);
        var request = game.Run(() => new SendCheatCodeCmd { Type = CheatCodeType.AddGem, Param1 = 5 }.Request());
        game.WaitFor(() => request.IsDone, "The answer");
        Assert.Equal((isDeveloper, expected), (game.Run(() => Configs.Instance.IsDeveloper), request.Result));
    }
}
