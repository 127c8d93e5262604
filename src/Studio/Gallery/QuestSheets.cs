using Game.Arena;
using Game.Quest;
using Game.Ranking;
using static Game.Gallery.ScreenSheet;

namespace Game.Gallery;

sealed class QuestSheets : IScreenSheets
{
    public IEnumerable<ScreenSheet> Sheets =>
    [
        OfVeteran("quests-areas", game => game.OpenMenu<QuestUI>()),
        OfVeteran("quests-arena", game => game.OpenMenu<ArenaUI>()),
        OfVeteran("quests-ranking", game => game.OpenMenu<RankingSubMenu>(menu => menu.Set(RankingCaetory.Player))),
    ];
}
