using Game.Protocol;
using Tavix.Language;

namespace Client.Tests;

/// <summary>What the tests of all features do with a game: disturb its connection to the server, and look at what it shows.</summary>
static class PlayedGameExtensions
{
    public static PlayerManager Manager(this PlayedGame game) => game.Run(() => PlayerManager.Instance);

    /// <summary>Changes the address at which the game finds its server, from the next connection on.</summary>
    public static void Reroute(this PlayedGame game, Func<ServerAccess, ServerAccess> way)
    {
        var find = game.Manager().ServerSettings.Find;
        game.Manager().ServerSettings.Find = async () => way(await find());
    }

    /// <summary>Logs in again, at the address that was set last. Afterwards the game knows only what the server has saved.</summary>
    public static void LogInAgain(this PlayedGame game)
    {
        var login = game.Run(() => PlayerManager.Instance.Login());
        game.WaitFor(() => login.IsDone, "The log-in");
        game.Step();
    }

    /// <summary>
    /// Waits for something that the server sends without a request. Frames do not wait for that, since no request is open, so they are as short as
    /// possible.
    /// </summary>
    public static void WaitForPush(this PlayedGame game, Func<bool> condition) => Assert.True(SpinWait.SpinUntil(() =>
    {
        game.Step(1e-6);
        return condition();
    }, TimeSpan.FromMinutes(1)), "The news did not come.");

    /// <summary>Puts a relay between the game and its server, and logs in through it.</summary>
    public static Relay Intercept(this PlayedGame game)
    {
        var relay = new Relay();
        game.Reroute(relay.Before);
        game.LogInAgain();
        return relay;
    }

    /// <summary>From now on all requests of a kind are refused.</summary>
    public static Relay Refuse<TCmd>(this PlayedGame game, Result code)
    {
        var relay = game.Intercept();
        relay.Refuse<TCmd>(code);
        return relay;
    }

    /// <summary>Whether a text is on the screen, whatever has replaced its {0}.</summary>
    public static bool Shows(this PlayedGame game, string textId)
    {
        string text = game.Run(() => StringLocalization.Localize(textId)).Split("{0}", StringSplitOptions.RemoveEmptyEntries)[0];
        return Shown.All<Label>(game.Host.Root).Any(label => label.IsRunning && label.Text.Contains(text));
    }

    /// <summary>Waits for a box that says a text, and presses one of its buttons.</summary>
    public static void Answer(this PlayedGame game, string textId, string button)
    {
        var box = game.WaitFor<DialogYesNoOk>();
        game.Step(DialogManager.FadeTime + .1);
        Assert.True(game.Shows(textId), $"The box does not say {textId}.");
        game.Tap(button);
        game.WaitFor(() => box.IsDestroyed, "The end of the box");
    }

    /// <summary>The events tracked so far whose names begin with a text, each with its parameters.</summary>
    public static string[] Tracked(this PlayedGame game, string beginning)
    {
        var lines = File.ReadLines(Path.Combine(game.Host.DataFolder!, "logs", "events.log")).Select(line => line.Split(" analytics "));
        return [.. lines.Where(parts => parts is [_, var tracked] && tracked.StartsWith(beginning)).Select(parts => parts[1])];
    }

    /// <summary>Asserts that nothing blocks the player, and that one call is enough to turn the input off.</summary>
    public static void AssertFree(this PlayedGame game) => game.Run(() =>
    {
        var input = InputManager.Instance;
        Assert.Null(SceneController.Top.GetDialogManager().GetDialog<DialogLoading>());
        Assert.True(input.Enabled);
        input.EnableInput(false);
        Assert.False(input.Enabled);
        input.EnableInput(true);
    });

    /// <summary>All texts on a node and below it.</summary>
    public static string[] TextsIn(this PlayedGame game, string name) => game.Run(() => Shown.Texts(game.Find(name)));

    public static string TextOf(this PlayedGame game, string name) => game.Find(name).Get<Label>()!.Text;
}
