using Game.Story;

namespace Game.Bots;

/// <summary>What a bot does with a story.</summary>
public static class Reading
{
    /// <summary>Until a line has run in, and waits for a tap.</summary>
    public static Speech WaitForLine(this HeadlessGame game)
    {
        game.WaitFor(() => game.Host.Root.FindRunning<StoryStage>() is { IsSpeaking: true, Window.HasMore: true }, "A line of the story");
        return game.Host.Root.FindRunning<StoryStage>()!.Window;
    }

    /// <summary>Turns all pages of a guide, and closes it.</summary>
    public static void ReadGuide(this HeadlessGame game)
    {
        var guide = game.WaitFor<DialogImageTutorial>();
        game.Step(Playing.Rest);
        while (guide.Node.FindActive("ButtonOk") is null) game.TapAndWait("ButtonNext");
        game.TapAndWait("ButtonOk");
    }
}
