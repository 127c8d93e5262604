/*
 * Describes sheets of the story screens. Three of them start a chapter for a new player and tap on
 * through a given number of lines with Read; the fourth lets a bot play the tutorial until it has
 * a target.
 */
using Game.Story;
using static Game.Gallery.ScreenSheet;

namespace Game.Gallery;

sealed class StorySheets : IScreenSheets
{
    /// <summary>The background receives taps, and lies behind everything else in a story.</summary>
    static readonly string[] Background = ["covered.*/Background by"];

    public IEnumerable<ScreenSheet> Sheets =>
    [
        OfNewPlayer("story-line", game => Read(game, "after-tutorial", lines: 0)) with { ExpectedFaults = Background },
        OfNewPlayer("story-choice", game => Read(game, "quest-510", lines: 5)) with { ExpectedFaults = Background },
        OfNewPlayer("story-guest", game => Read(game, "quest-710", lines: 1)) with { ExpectedFaults = Background },
        OfTutorial("story-tutorial", step: 8, game =>
        {
            var bot = new TutorialBot(game);
            bot.PlayUntil(() => bot.Target is not null);
        }) with { Top = nameof(TutorialSpeech) },
    ];

    static void Read(PlayedGame game, string chapter, int lines)
    {
        game.Run(() => ScenarioManager.Instance.PlayScenario($"Story/{chapter}.chapter"));
        // This wait stands outside the loop so that a sheet with lines: 0 also gets its first line
        // on screen.
        game.WaitForLine();
        for (int i = 0; i < lines; i++)
        {
            game.WaitForLine();
            game.Tap("Window");
        }
    }
}
