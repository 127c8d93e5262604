using Game.Story;

namespace Game.Bots;

/// <summary>Reads stories and guides.</summary>
public static class Reading
{
    /// <summary>Waits until a line is shown completely, and a tap would continue.</summary>
    public static Speech WaitForLine(this HeadlessGame game)
    {
        game.WaitFor(() => game.Host.Root.FindRunning<StoryStage>() is { IsSpeaking: true, Window.HasMore: true }, "A line of the story");
        return game.Host.Root.FindRunning<StoryStage>()!.Window;
    }

    /// <summary>Turns all pages of a guide and closes it.</summary>
    public static void ReadGuide(this HeadlessGame game)
    {
        var guide = game.WaitFor<DialogImageTutorial>();
        game.Step(Playing.Rest);
        while (guide.Node.FindActive("ButtonOk") is null) game.TapAndWait("ButtonNext");
        game.TapAndWait("ButtonOk");
    }
}
