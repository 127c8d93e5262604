namespace Game.Bots;

/// <summary>Small steps that bots, benchmarks and tests take in any game.</summary>
public static class Playing
{
    /// <summary>Seconds in which whatever a tap opens or closes comes to rest.</summary>
    public const double Rest = .5;

    public static void TapAndWait(this HeadlessGame game, params string[] names)
    {
        foreach (string name in names)
        {
            game.Tap(name);
            game.Step(Rest);
        }
    }

    /// <summary>Opens a menu over the top scene, and lets it come to rest.</summary>
    public static T OpenMenu<T>(this HeadlessGame game, Action<T>? setUp = null) where T : MenuUIBase, new() =>
        game.Settle(() => SceneController.Top.MenuUIManager.CreateMenuUi(setUp));

    /// <summary>Opens a dialog over the top scene, and lets it come to rest.</summary>
    public static T OpenDialog<T>(this HeadlessGame game, Action<T>? setUp = null) where T : DialogBehaviour, new() =>
        game.Settle(() => SceneController.Top.GetDialogManager().CreateDialog(setUp));

    static T Settle<T>(this HeadlessGame game, Func<T> open)
    {
        var screen = game.Run(open);
        game.Step(Rest);
        return screen;
    }

    /// <summary>Clears the scene of dialogs and menus, also of the menu that follows the news at a log-in.</summary>
    public static void CloseEverything(this HeadlessGame game)
    {
        game.Run(() => SceneController.Top.GetDialogManager().CloseAllDialog());
        game.Step(Rest);
        game.Run(() => SceneController.Top.MenuUIManager.CloseAllUi());
        game.Step(Rest);
    }

    public static bool Shows<T>(this HeadlessGame game) where T : Component => game.Host.Root.FindRunning<T>() is not null;

    /// <summary>All nodes of the game, seen or not.</summary>
    public static int CountNodes(this HeadlessGame game) => CountNodes(game.Host.Root);

    public static int CountNodes(Node node) => 1 + node.Children.Sum(CountNodes);
}
