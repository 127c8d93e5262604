namespace Game.Bots;

/// <summary>Small actions that bots, benchmarks and tests use in any game.</summary>
public static class Playing
{
    /// <summary>The seconds after which everything that a tap opens or closes is at rest.</summary>
    public const double Rest = .5;

    public static void TapAndWait(this HeadlessGame game, params string[] names)
    {
        foreach (string name in names)
        {
            game.Tap(name);
            game.Step(Rest);
        }
    }

    /// <summary>Opens a menu above the current scene, and waits until it is at rest.</summary>
    public static T OpenMenu<T>(this HeadlessGame game, Action<T>? setUp = null) where T : MenuUIBase, new() =>
        game.Settle(() => SceneController.Top.MenuUIManager.CreateMenuUi(setUp));

    /// <summary>Opens a dialog above the current scene, and waits until it is at rest.</summary>
    public static T OpenDialog<T>(this HeadlessGame game, Action<T>? setUp = null) where T : DialogBehaviour, new() =>
        game.Settle(() => SceneController.Top.GetDialogManager().CreateDialog(setUp));

    static T Settle<T>(this HeadlessGame game, Func<T> open)
    {
        var screen = game.Run(open);
        game.Step(Rest);
        return screen;
    }

    /// <summary>Closes all dialogs and menus of the scene, including the menu that follows the news after a log-in.</summary>
    public static void CloseEverything(this HeadlessGame game)
    {
        game.Run(() => SceneController.Top.GetDialogManager().CloseAllDialog());
        game.Step(Rest);
        game.Run(() => SceneController.Top.MenuUIManager.CloseAllUi());
        game.Step(Rest);
    }

    public static bool Shows<T>(this HeadlessGame game) where T : Component => game.Host.Root.FindRunning<T>() is not null;

    /// <summary>Returns the number of all nodes in the game, visible or not.</summary>
    public static int CountNodes(this HeadlessGame game) => CountNodes(game.Host.Root);

    public static int CountNodes(Node node) => 1 + node.Children.Sum(CountNodes);
}
