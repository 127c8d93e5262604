namespace Game.Bots;

/// <summary>Small steps that bots, benchmarks and tests take in any game.</summary>
public static class Playing
{
    /// <summary>Seconds in which whatever a tap opens or closes comes to rest.</summary>
    public const double Rest = .5;

    public static void TapAndWait(this HeadlessGame game, string name)
    {
        game.Tap(name);
        game.Step(Rest);
    }

    public static bool Shows<T>(this HeadlessGame game) where T : Component => game.Host.Root.FindRunning<T>() is not null;

    /// <summary>All nodes of the game, seen or not.</summary>
    public static int CountNodes(this HeadlessGame game) => Count(game.Host.Root);

    static int Count(Node node) => 1 + node.Children.Sum(Count);
}
