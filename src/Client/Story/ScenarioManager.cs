using Game.Sdk;

namespace Game.Story;

public enum QuestScenarioType { Before, After }

/// <summary>
/// Starts stories and reports their end. Each call has its own callback. If there is nothing to play, the callback runs before the call returns.
/// </summary>
public sealed class ScenarioManager : Singleton<ScenarioManager>, IStoryTeller
{
    /// <summary>The tutorial's speech over the game, if there is one.</summary>
    public TutorialSpeech? TutorialSpeech { get => field.Alive; private set; }

    /// <summary>Plays a chapter on the whole screen.</summary>
    /// <param name="chapterName">The address in the table of stories, such as "Story/opening.chapter".</param>
    public void PlayScenario(string chapterName, Action? onComplete = null)
    {
        Track(chapterName);
        PlayScenario([chapterName], onComplete);
    }

    /// <summary>Plays chapters one after the other. It first waits until no other story or scene lies over the main one.</summary>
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

    /// <summary>Plays a chapter over the game, which stays visible.</summary>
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

    /// <summary>Ends the current story as if it had been played to its end.</summary>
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

    /// <summary>Plays a chapter, unless it is marked as played. A chapter that the player leaves early is not played again.</summary>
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

    /// <summary>Plays a story of the table once, if the condition is true.</summary>
    public void PlayGeneric(int id, string key, bool condition, Action? onComplete)
    {
        if (condition && Player.Tables.Core.Scenario.Find(id) is { } story) PlayOneTime(story.Scenix, key, onComplete);
        else onComplete?.Invoke();
    }

    public void PlayOpening(Action onComplete) =>
        PlayGeneric(Player.SystemConst.OpScenario, "OpeningScenario", Player.BaseComp is { IsTutorialFinished: false, TutorialId: 0 }, onComplete);

    public void PlayAfterTutorial(Action onComplete) =>
        PlayGeneric(Player.SystemConst.AfterTutorialScenario, TutorialParameter.EndingStory, Player.BaseComp.IsTutorialFinished, onComplete);

    /// <summary>Plays the story before or after a quest. It is not played for quests that come before the player's current one.</summary>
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

    /// <summary>
    /// Lets the closing stories of quests that are not won play again. Earlier versions reported a win only after the story, and lost both if the game ended
    /// in between.
    /// </summary>
    public static void ForgetLostEndings() =>
        Forget(Player.Tables.Core.NormalAreaQuest.Records.Values.Where(quest => !quest.IsClear(Player)), QuestScenarioType.After);

    /// <summary>Lets stories play again, because the player has not read them to the end.</summary>
    public static void Forget(IEnumerable<IQuestRecord> quests, QuestScenarioType type) =>
        PlayerManager.Instance.Remember(data => data.PlayedStories.ExceptWith(quests.Select(quest => GetMark(quest, type))));

    /// <summary>Returns the mark with which the player's local data records that a quest's story was played.</summary>
    public static string GetMark(IQuestRecord record, QuestScenarioType type) => $"Quest-{record.QuestType}-{record.Id}-{type}";
}
