/*
 * Shows the developer tools, each in a game with isDeveloper set. Tool goes straight to a tool's
 * scene, while Tapped opens the console with a key; both then tap the given buttons in order. The
 * bar needs neither, because it is pictured without any action.
 */
namespace Game.Gallery;

sealed class DebugSheets : IScreenSheets
{
    public IEnumerable<ScreenSheet> Sheets =>
    [
        Tapped("debug-console") with { Top = "Console" },
        Tapped("debug-set-up", "ButtonSetUp"),
        // The item counter must fit between the player's controls, even with a long name.
        ScreenSheet.Of("debug-bar", null, _ => { }, isDeveloper: true) with { Top = "ResourcePanel", ExpectedFaults = ["^small", "^shrunk.*ItemCheat"] },
        Tool("debug-log-in", SceneType.DebugLoginScene),
        Tool("debug-hub", SceneType.Home),
        Tool("debug-menu-test", SceneType.MenuTest, "ButtonShowMenu", "Next"),
        Tool("debug-text-test", SceneType.UiTextTest),
        Tool("debug-characters", SceneType.CharacterViewer),
        Tool("debug-effects", SceneType.VfxViewer, "Effect", "FxBlastPieceIdleBlue11", "ButtonPlay"),
        Tool("debug-sounds", SceneType.SoundPlayer, "PlayBgm"),
        Tool("debug-stories", SceneType.ScenarioViwer),
    ];

    /// <summary>
    /// The buttons may be left out, in which case the scene is shown as it opens.
    /// </summary>
    static ScreenSheet Tool(string name, SceneType scene, params string[] buttons) => ScreenSheet.Of(name, null, game =>
    {
        game.OpenTool(scene);
        game.TapAndWait(buttons);
    }, isDeveloper: true);

    static ScreenSheet Tapped(string name, params string[] buttons) => ScreenSheet.Of(name, null, game =>
    {
        game.Press("F1");
        // The console gets time to settle after the key, before its buttons are tapped.
        game.Step(Playing.Rest);
        game.TapAndWait(buttons);
    }, isDeveloper: true) with
    {
        ExpectedFaults = ["^small"], // developers work with a mouse
    };
}
