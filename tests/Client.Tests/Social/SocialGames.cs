namespace Client.Tests;

static class SocialGames
{
    /// <summary>Logs in anew, and so by the way that was last set.</summary>
    public static void LogInAnew(this PlayedGame game)
    {
        var login = game.Run(() => PlayerManager.Instance.Login());
        game.WaitFor(() => login.IsDone, "The log-in");
        game.Step();
    }

    /// <summary>From now on the server refuses every request of a kind.</summary>
    public static void Refuse<TCmd>(this PlayedGame game, Relay relay, Result result)
    {
        game.Reroute(relay.Before);
        game.LogInAnew();
        relay.Answer = cmd => cmd is TCmd ? cmd.CreateReply(result) : null;
    }

    public static string TextOf(this PlayedGame game, string name) => game.Find(name).Get<Label>()!.Text;
}
