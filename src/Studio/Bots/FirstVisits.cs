using Game.Story;

namespace Game.Bots;

/// <summary>
/// Controls the guides of screens and the stories of quests, which are shown only once. Automated games begin with all of them marked as seen.
/// </summary>
public static class FirstVisits
{
    public static void MarkSeen() => PlayerManager.Instance.Remember(data =>
    {
        var tables = Player.Tables.Core;
        var quests = tables.NormalAreaQuest.Records.Values.Concat<IQuestRecord>(tables.DailyDungeonStage.Records.Values);
        data.TutorialTrigger.UnionWith(tables.TutorialTrigger.Records.Values.Select(page => page.Trigger));
        data.PlayedStories.UnionWith(from quest in quests from type in Enum.GetValues<QuestScenarioType>() select ScenarioManager.GetMark(quest, type));
    });

    /// <summary>Makes the explanations of first visits appear as for a new player.</summary>
    public static void ForgetFirstVisits(this HeadlessGame game) => game.Run(() => PlayerManager.Instance.Remember(data =>
    {
        data.ClearTutorialTrigger();
        data.PlayedStories.Clear();
    }));
}
