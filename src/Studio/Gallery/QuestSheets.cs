/*
 * Describes the quest screens as sheets: areas, stages, star conditions and the preparation of a
 * team. Starred and Tapped build the entries from a shared player state, and Tapped also opens the
 * quest menu and presses buttons in order.
 */
using Game.Quest;
using Game.Samples;
using static Game.Gallery.ScreenSheet;

namespace Game.Gallery;

sealed class QuestSheets : IScreenSheets
{
    /// <summary>
    /// For the empty team, Put stores a deck that has nothing but the id of the quest deck, so the
    /// preparation finds no heroes in it.
    /// </summary>
    public IEnumerable<ScreenSheet> Sheets =>
    [
        Tapped("quests-start", "BackButton"),
        Tapped("quests-areas"),
        Tapped("quests-areas-daily", "Tab2"),
        Tapped("quests-areas-limited", "Tab3"),
        Tapped("quests-areas-event", "Tab4"),
        Tapped("quests-area-info", "ButtonInfo"),
        Starred("quests-stages", game =>
        {
            game.OpenStages(new SampleArea(game.Quest(401).GetAreaRecord()!));
            // Index 1 is the second stage. It gets a name of its own because TapAndWait finds its
            // target by name; the area must have at least two stages.
            game.Run(() => game.Find("List").Get<ListView>()!.Find(1)!.Node.Name = "Second");
            game.TapAndWait("Second");
        }),
        Starred("quests-stars", game => game.OpenDialog<DialogStageClearCondition>(dialog => dialog.Setup(game.Quest(407)))),
        Starred("quests-stars-dungeon", game => game.OpenDialog<DialogStageClearCondition>(dialog => dialog.Setup(game.Quest(1301, QuestType.DailyDungeon)))),
        Starred("quests-prepare", game => game.OpenPreparation(305)),
        Starred("quests-prepare-many-enemies", game => game.OpenPreparation(706)),
        Of("quests-prepare-empty-team", player => player.CharaComp.DeckList.Put(new() { Id = player.BaseComp.QuestDeckId }),
            game => game.OpenPreparation(1301, QuestType.DailyDungeon)),
        Starred("quests-skip", game =>
        {
            game.OpenPreparation(305);
            // Skip comes first, and two presses of ButtonPlus then raise the count.
            game.TapAndWait("Skip", "ButtonPlus", "ButtonPlus");
        }),
    ];

    static ScreenSheet Starred(string name, Action<PlayedGame> open) => Of(name, Questing.PrepareStars, open);

    /// <summary>
    /// Without buttons the menu stays on the tab it opens with, as in quests-areas.
    /// </summary>
    static ScreenSheet Tapped(string name, params string[] buttons) => Starred(name, game =>
    {
        game.OpenMenu<QuestUI>();
        game.TapAndWait(buttons);
    });
}
