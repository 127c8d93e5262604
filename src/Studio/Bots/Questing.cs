/*
 * Prepares quest progress on the server and opens quest pages on the client without tapping
 * through the menu. OpenStages and OpenPreparation both go through OpenPage, which opens the quest
 * menu, changes its page and lets it come to rest.
 */
using Game.Quest;

namespace Game.Bots;

/// <summary>Opens the pages of the quest menu directly.</summary>
public static class Questing
{
    /// <summary>Prepares a <see cref="Veteran"/> with all stars of the first two chapters, and some of the later ones.</summary>
    public static void PrepareStars(PlayerState player)
    {
        // All sets the lowest 30 bits; Some sets 25 of them.
        const long All = (1L << 30) - 1, Some = 0b111_101_111_011_111_001_111_110_111_111;
        Veteran.Prepare(player);
        // Areas 2 and 3 get All, areas 4 and 5 get Some.
        for (int area = 2; area <= 5; area++) player.QuestComp.QuestAchievementList.Put(new() { QuestAreaKey = area, Value = area <= 3 ? All : Some });
    }

    public static IQuestRecord Quest(this PlayedGame game, int id, QuestType type = QuestType.S1Quest) => game.Player.Tables.Quest.GetQuestRecord(type, id)!;

    public static StageSelection OpenStages(this PlayedGame game, IAreaRecord area) => game.OpenPage<StageSelection>(area);

    public static Preparation OpenPreparation(this PlayedGame game, int questId, QuestType type = QuestType.S1Quest)
    {
        var quest = game.Quest(questId, type);
        game.OpenStages(quest.GetAreaRecord()!);
        return game.OpenPage<Preparation>(quest);
    }

    static T OpenPage<T>(this PlayedGame game, object param) where T : PageTransition.IPage
    {
        var pages = game.OpenMenu<QuestUI>().Node.Find<PageTransition>()!;
        game.Run(() => pages.Change<T>(param));
        game.Step(Playing.Rest);
        // The cast throws if another page is showing after the rest.
        return (T)pages.CurrentPage!;
    }
}
