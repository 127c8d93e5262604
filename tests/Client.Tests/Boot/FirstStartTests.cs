/*
 * Covers the way from the title into the garden, the right to cheat, and settings that cannot be
 * written. Each test starts its own game, at the title or already in the city, and disposes it at
 * the end. Results are read from the screen, from the answer to a command or from the logged
 * errors.
 */
using Game.Mission;
using Game.Quest;
using Game.Settings;

namespace Client.Tests;

public class FirstStartTests
{
    [Fact]
    public void A_new_player_comes_from_the_title_past_the_news_of_the_day_into_the_garden()
    {
        using var game = PlayedGame.AtTitle();
        game.EnterCity();
        game.WaitFor<DialogWebView>();
        game.TapAndWait("ButtonOk");
        game.WaitFor<MissionLoginPopup>();
        game.TapAndWait("ButtonOk");
        game.AssertFree();
        game.TapAndWait("ButtonQuest");
        Assert.True(game.Shows<QuestUI>());

        game.Run(() => TransitionManager.Instance.ChangeScene(SceneType.TitleScene));
        game.WaitForScene(SceneType.TitleScene);
        game.EnterCity();
        game.WaitForScene(SceneType.CityScene);
        // Gives the dialogs time to appear; without it their absence would prove little.
        game.Step(Playing.Rest);
        Assert.False(game.Shows<DialogWebView>() || game.Shows<MissionLoginPopup>());
    }

    [Theory, InlineData(true, Result.Ok), InlineData(false, Result.FunctionNotSupported)]
    public void Only_a_developer_may_cheat(bool isDeveloper, Result expected)
    {
        using var game = PlayedGame.InCity(isDeveloper);
        var request = game.Run(() => new SendCheatCodeCmd { Type = CheatCodeType.AddGem, Param1 = 5 }.Request());
        game.WaitFor(() => request.IsDone, "The answer");
        Assert.Equal((isDeveloper, expected), (game.Run(() => Configs.Instance.IsDeveloper), request.Result));
    }

    [Fact]
    public async Task Settings_that_cannot_be_saved_are_logged_once()
    {
        using var game = PlayedGame.InCity();
        var settings = game.Host.Settings;
        // Writes what is pending first, so that the blocked saves below have only the new value to
        // write.
        await settings.Save();
        // A directory under the draft's name makes the write fail.
        var obstacle = Directory.CreateDirectory(Path.Combine(game.Host.DataFolder!, "settings.json.new"));
        settings.Set("step", 1);
        await settings.Save();
        await settings.Save();
        obstacle.Delete();
        Assert.Contains("not saved", game.TakeErrors()[0]);

        game.Step(.5);
        var message = game.WaitFor<Message>();
        Assert.Contains("not saved", message.Text);
        // Two saves met the obstacle, yet only one message may hang under the common parent.
        Assert.Single(message.Node.Parent!.Children, child => child.Get<Message>() is not null);
    }
}
