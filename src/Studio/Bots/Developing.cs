using Game.Debug;

namespace Game.Bots;

/// <summary>Operates the developer tools.</summary>
public static class Developing
{
    /// <summary>Opens a scene from the console, and waits until it is loaded.</summary>
    public static void OpenTool(this PlayedGame game, SceneType scene)
    {
        game.Press("F1");
        game.Tap($"Open{scene}");
        game.WaitFor(() => TransitionManager.Instance is { IsLoadingScene: false } now && now.CurrScene == scene, $"The scene {scene}");
        game.WaitFor(() => game.Host.Scenes.Active!.Find<ToolScene>()!.IsReady, $"The content of {scene}");
        game.Step(Playing.Rest);
    }

    /// <summary>Replaces the text of a field.</summary>
    public static void Write(this HeadlessGame game, string field, string text)
    {
        game.TapAndWait(field);
        game.Press("A", command: true);
        game.Press("Backspace");
        game.Type(text);
    }
}
