/*
 * Plays one fixed chapter as soon as the content is loaded, and again whenever the button is
 * pressed.
 */
using Game.Story;

namespace Game.Debug;

/// <summary>Plays a short chapter, to test the story player.</summary>
public sealed class StoryController : ToolScene
{
    const string Chapter = "Story/Scenario/StoryTest.chapter";

    GelButton btnAgain = null!;

    public override SceneType CurrScene => SceneType.Story;
    protected override string Title => "Story test";
    protected override Requirement Needs => Requirement.Content;

    protected override void Build()
    {
        base.Build();
        AddHill();
        AddNote(Chapter);
        btnAgain = AddMainButton("ButtonPlay", "Play again");
    }

    protected override void OnReady()
    {
        btnAgain.OnClickExt(Play, UiSound.Select);
        Play();
    }

    /// <summary>
    /// A preview, like those of ScenarioPreviewUI. With no onComplete nothing has to be restored
    /// afterwards, as the panel is not hidden here.
    /// </summary>
    static void Play() => ScenarioManager.Instance.PlayScenario([Chapter], onComplete: null, isPreview: true);
}
