/*
 * Logs a second player in with the first game's own secrets, and checks that the first game shows
 * OpenElsewhere, goes to the title and can enter the city again.
 */
using Game.Net.Transport;

namespace Client.Tests;

public class SecondGameTests
{
    [Fact]
    public async Task A_game_whose_garden_is_opened_in_another_says_so_and_goes_to_the_title()
    {
        using var game = PlayedGame.AtHome();
        var access = await game.Manager().ServerSettings.Find();
        using var second = new Player(game.Player.Tables, game.Host.RealTime, game.Host.Log);
        var login = second.Connect(access.Address, new(access.Secrets.FrameKey), game.Run(() => PlayerManager.Instance.LoginInfo.CreateCmd(access.Secrets)));
        game.WaitForPush(() =>
        {
            // Nothing else here drives the second player while it logs in, so each pass of the
            // wait has to.
            second.Update();
            return login.IsDone && game.Shows("OpenElsewhere");
        });

        game.Step(30);
        Assert.False(game.Manager().IsConnected);
        game.Answer("OpenElsewhere", "ButtonOk");
        game.WaitForTitle();
        game.Step(10);
        second.Update();
        // The first game stays out until EnterCity; the second player keeps its connection
        // meanwhile.
        Assert.Equal((ConnectionState.Connected, false), (second.Connection, game.Manager().IsConnected));
        game.EnterCity();
        game.WaitForScene(SceneType.CityScene);
        game.AssertFree();
    }
}
