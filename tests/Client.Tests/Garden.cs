namespace Client.Tests;

/// <summary>Where most tests of the garden begin.</summary>
static class Garden
{
    /// <summary>A new player who has read the news, and seen the hero of the seven days.</summary>
    public static PlayedGame Enter(bool isDeveloper = false)
    {
        var game = PlayedGame.InCity(isDeveloper);
        game.WaitFor<DialogWebView>();
        game.Step(Playing.Rest);
        game.TapAndWait("ButtonOk");
        game.WaitFor<Game.Mission.MissionLoginPopup>();
        game.TapAndWait("ButtonOk");
        return game;
    }
}
