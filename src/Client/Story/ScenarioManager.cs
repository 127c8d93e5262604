namespace Game.Story;

public enum QuestScenarioType { Before, After }

/// <summary>Starts stories and says when they have ended. A story that is not to be played completes within the call.</summary>
public sealed class ScenarioManager : Singleton<ScenarioManager>
{
    static PlayerState Player => PlayerManager.Instance.State;

    /// <summary>Plays a chapter over the whole screen.</summary>
    /// <param name="chapterName">Its address, as the table of stories has it: "Story/opening.chapter".</param>
    public void PlayScenario(string chapterName, Action? onComplete = null) => onComplete?.Invoke();

    /// <summary>Plays a chapter unless the player has its mark. One that he leaves in the middle does not play again.</summary>
    public void PlayOneTime(string storyId, string localKey, Action? onComplete = null)
    {
        if (PlayerManager.Instance.LocalData.PlayedStories.Contains(localKey))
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

    /// <summary>Under which a quest's story is noted as played.</summary>
    public static string GetMark(IQuestRecord record, QuestScenarioType type) => $"Quest-{record.QuestType}-{record.Id}-{type}";
}
