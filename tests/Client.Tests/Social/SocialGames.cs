namespace Client.Tests;

static class SocialGames
{
    /// <summary>From now on the server refuses every request of a kind.</summary>
    public static void Refuse<TCmd>(this PlayedGame game, Relay relay, Result result)
    {
        game.Reroute(relay.Before);
        game.LogInAnew();
        relay.Answer = cmd => cmd is TCmd ? cmd.CreateReply(result) : null;
    }

    public static string TextOf(this PlayedGame game, string name) => game.Find(name).Get<Label>()!.Text;
}
