using Game.Sdk;

namespace Game.Story;

public enum QuestScenarioType { Before, After }

/// <summary>
/// Starts stories and says when they have ended. Each run has a completion of its own; a story that is not to be played completes within the call.
/// </summary>
public sealed class ScenarioManager : Singleton<ScenarioManager>, IStoryTeller
{
    /// <summary>The speech that lies over the game, if there is one.</summary>
    public TutorialSpeech? TutorialSpeech { get => field.Alive; private set; }

    /// <summary>Plays a chapter over the whole screen.</summary>
    /// <param name="chapterName">Its address, as the table of stories has it: "Story/opening.chapter".</param>
    public void PlayScenario(string chapterName, Action? onComplete = null)
    {
        Track(chapterName);
        PlayScenario([chapterName], onComplete);
    }

    /// <summary>Plays chapters one after the other, as soon as no other story or scene lies over the main one.</summary>
    /// <param name="isPreview">See <see cref="ScenarioParameter.IsPreview"/>.</param>
    public void PlayScenario(IReadOnlyList<string> chapterNameList, Action? onComplete, bool isPreview = false)
    {
        var transition = TransitionManager.Instance;
        RoutineRunner.StartProcess(Load());

        IEnumerator<Wait> Load()
        {
            if (transition.AdditiveScene != SceneType.None) yield return Wait.Until(() => transition.AdditiveScene == SceneType.None);
            Request(chapterNameList, () => transition.UnloadAdditive(onComplete), isPreview);
            transition.LoadAdditive(SceneType.ScenarioPlayer);
        }
    }

    /// <summary>Plays a chapter over the game, which stays in view.</summary>
    public void PlayTutorialSpeech(string chapterName, Action? onComplete)
    {
        Track(chapterName);
        PlayTutorialSpeech([chapterName], onComplete);
    }

    public void PlayTutorialSpeech(IReadOnlyList<string> chapterNameList, Action? onComplete, bool isPreview = false)
    {
        var outer = TutorialSpeech;
        var speech = TutorialSpeech = Template.Of<TutorialSpeech>().Make(GameHost.Current.Scenes.Persistent).Get<TutorialSpeech>()!;
        Request(chapterNameList, () =>
        {
            speech.Node.Destroy();
            TutorialSpeech ??= outer;
            onComplete?.Invoke();
        }, isPreview);
        speech.Play();
    }

    /// <summary>Ends what is playing as if it had come to its end.</summary>
    public void StopScenario()
    {
        var game = GameHost.Current;
        ScenixAssetFileEngineStarter?[] runs =
        [
            game.Root.Find(SceneType.ScenarioPlayer.Name)?.Find<ScenixAssetFileEngineStarter>(),
            .. game.Scenes.Persistent.Children.Select(speech => speech.Get<ScenixAssetFileEngineStarter>()),
        ];
        foreach (var run in runs) run?.Stop();
    }

    static void Request(IReadOnlyList<string> chapterNameList, Action onComplete, bool isPreview)
    {
        var request = ParameterManager.Instance.ScenarioParam;
        request.Reset();
        request.ChapterNameList.AddRange(chapterNameList);
        request.OnComplete = onComplete;
        request.IsPreview = isPreview;
    }

    static void Track(string chapterName) => NMBApplication.Instance.Track("Story", new() { ["chapter"] = StoryNames.OfChapter(chapterName) });

    /// <summary>Plays a chapter unless the player has its mark. One that he leaves in the middle does not play again.</summary>
    public void PlayOneTime(string storyId, string localKey, Action? onComplete = null)
    {
        if (LocalData.PlayedStories.Contains(localKey))
        {
            onComplete?.Invoke();
            return;
        }
        PlayerManager.Instance.Remember(data => data.PlayedStories.Add(localKey));
        PlayScenario(storyId, onComplete);
    }

    /// <summary>Plays a story of the table once, if the condition holds.</summary>
    public void PlayGeneric(int id, string key, bool condition, Action? onComplete)
    {
        if (condition && Player.Tables.Core.Scenario.Find(id) is { } story) PlayOneTime(story.Scenix, key, onComplete);
        else onComplete?.Invoke();
    }

    public void PlayOpening(Action onComplete) =>
        PlayGeneric(Player.SystemConst.OpScenario, "OpeningScenario", Player.BaseComp is { IsTutorialFinished: false, TutorialId: 0 }, onComplete);

    public void PlayAfterTutorial(Action onComplete) =>
        PlayGeneric(Player.SystemConst.AfterTutorialScenario, "AfterTutorialScenario", Player.BaseComp.IsTutorialFinished, onComplete);

    /// <summary>The story before or after a quest. Those of quests that the player has left behind are not played.</summary>
    public void PlayQuestScenario(IQuestRecord record, QuestScenarioType type, Action? onComplete)
    {
        var (before, after) = record switch
        {
            NormalAreaQuestRecord quest when quest.Id >= Player.BaseComp.S1QuestId => (quest.StoryBeforeId, quest.BossStoryOut),
            DailyDungeonStageRecord stage => (stage.StoryOpening, stage.StoryEnding),
            _ => (0, 0),
        };
        int id = type == QuestScenarioType.Before ? before : after;
        PlayGeneric(id, GetMark(record, type), id > 0, onComplete);
    }

    /// <summary>The mark by which a player's own data notes that a quest's story was played.</summary>
    public static string GetMark(IQuestRecord record, QuestScenarioType type) => $"Quest-{record.QuestType}-{record.Id}-{type}";
}
