/*
 * Lists the arena and ranking screens to be drawn, each as a name, a kind of player and the steps
 * that lead to the screen. The Prepare methods change the player's state, while the Open methods
 * send requests and tap through the running game. Empty and full variants of a screen differ only
 * in these two parts.
 */
using Game.Arena;
using Game.Ranking;
using static Game.Gallery.ScreenSheet;

namespace Game.Gallery;

sealed class ArenaSheets : IScreenSheets
{
    /// <summary>
    /// The tags do not match each other: one sets a size, the other ends bold type. Screens with
    /// this name show how they treat markup that players type.
    /// </summary>
    const string MarkedUpName = "<size=99>Big</b>";

    public IEnumerable<ScreenSheet> Sheets =>
    [
        OfVeteran("quests-arena", game => game.OpenMenu<ArenaUI>()),
        Of("quests-arena-empty-team", PrepareOutsider, game => game.OpenMenu<ArenaUI>()),
        OfVeteran("quests-arena-log", game => OpenLog(game, duels: 10)),
        OfNewPlayer("quests-arena-log-empty", game => OpenLog(game, duels: 0)),
        Of("quests-ranking", PrepareChampion, game => OpenRanking(game)),
        OfNewPlayer("quests-ranking-empty", game => game.OpenMenu<RankingSubMenu>(menu => menu.Set(RankingCaetory.Guild, RankData.Empty))),
        Of("quests-ranking-card", PrepareChampion, game => OpenRanking(game, "MyRank")),
        OfVeteran("quests-ranking-rewards", game => OpenRanking(game, "ButtonReward")),
        OfVeteran("quests-ranking-overview", game => game.OpenMenu<RankingTopMenu>()),
        OfVeteran("quests-ranking-result", game => game.OpenDialog<DialogRankingResult>(dialog =>
            dialog.Set(new() { Name = "Hana", Icon = 11001, Trophy = 1240, PvpRanking = 128 }, game.Player.Tables.Core.RankingRewards[4].Rewards))),
    ];

    static void PrepareChampion(PlayerState player)
    {
        // This comes first, because it sets a name and trophies of its own, which the next lines
        // replace.
        Veteran.Prepare(player);
        player.BaseComp.Name = MarkedUpName;
        player.BaseComp.Trophy = 2400;
    }

    /// <summary>A player without a team, and without rice to search for another opponent.</summary>
    static void PrepareOutsider(PlayerState player)
    {
        player.BaseComp.Name = MarkedUpName;
        player.BaseComp.Rice = 0;
        // Stores a deck under the arena's deck id with no heroes set.
        player.CharaComp.DeckList.Put(new() { Id = player.BaseComp.PvpDeckId });
    }

    /// <summary>Opens the log of the arena. A duel that the player leaves counts as lost, and gets an entry.</summary>
    static void OpenLog(PlayedGame game, int duels)
    {
        // Each round first asks for an opponent and then starts a battle against it, without ever
        // playing it. With 0 duels, the log stays as it is.
        for (int i = 0; i < duels; i++)
            game.Send(new StartPvpBattleCmd { TargetZovid = game.Send(new GetPvpTargetCmd()).TargetInfo.Zovid, DeckId = game.Player.BaseComp.PvpDeckId });
        // The menu opens only after the duels have been sent, so that they precede the log's
        // display.
        game.OpenMenu<ArenaUI>();
        game.TapAndWait("ButtonLog");
    }

    static void OpenRanking(PlayedGame game, params string[] buttons)
    {
        game.OpenMenu<RankingSubMenu>(menu => menu.Set(RankingCaetory.Player));
        // Taps the buttons in the given order. Without any, the ranking itself stays in view.
        game.TapAndWait(buttons);
    }
}
