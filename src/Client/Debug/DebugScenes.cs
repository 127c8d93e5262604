/*
 * Keeps one table of the developers' scenes, from which Register adds each to the game's scenes
 * under the name of its SceneType. An entry holds a function instead of a controller, so a scene's
 * controller is added only when Build is called with a node.
 */
namespace Game.Debug;

/// <summary>The scenes that exist only for developers, in the order in which the console lists them.</summary>
public static class DebugScenes
{
    public sealed record Entry(SceneType Scene, string Text, Action<Node> Build);

    public static IReadOnlyList<Entry> All { get; } =
    [
        Of<DebugLoginSceneController>(SceneType.DebugLoginScene, "Log-in"),
        Of<HomeController>(SceneType.Home, "Hub"),
        Of<MenuTestSceneController>(SceneType.MenuTest, "Menu test"),
        Of<CharacterViewerController>(SceneType.CharacterViewer, "Characters"),
        Of<VfxViewerController>(SceneType.VfxViewer, "Effects"),
        Of<SoundPlayerController>(SceneType.SoundPlayer, "Sounds"),
        Of<ScenarioViwerController>(SceneType.ScenarioViwer, "Stories"),
        Of<StoryController>(SceneType.Story, "Story test"),
        Of<TextTestController>(SceneType.UiTextTest, "Text test"),
        Of<AccountController>(SceneType.Account, "Account"),
        Of<ChatController>(SceneType.Chat, "Chat"),
        Of<MailBoxController>(SceneType.MailBox, "Mail box"),
        Of<LeaderBoardController>(SceneType.LeaderBoard, "Leaderboard"),
    ];

    public static void Register(Scenes scenes)
    {
        foreach (var entry in All) scenes.Add(entry.Scene.Name, entry.Build);
    }

    /// <summary>
    /// Fixes the controller's type in the lambda, so that entries for different controllers fit in
    /// one list. The constraint admits only a ToolScene with a parameterless constructor.
    /// </summary>
    static Entry Of<T>(SceneType scene, string text) where T : ToolScene, new() => new(scene, text, node => node.Add<T>());
}
