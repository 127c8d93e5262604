using System.Numerics;
using Game.Arena;
using Game.Bots;
using Tavix.Scene;

namespace Bench;

/// <summary>How soon the pages of quests, arena and ranking answer a tap, and what their frames cost at rest and while a list scrolls.</summary>
static class Quests
{
    public static void Run()
    {
        using var game = PlayedGame.AtHome(Questing.PrepareStars);
        using var visits = new Visits(game);
        visits.Frame(); // a player has seen the garden before he opens a page over it
        // The first round also compiles the code.
        foreach (string round in new[] { "first time", "again" })
        {
            Console.WriteLine(round);
            visits.Visit("areas", () => game.Tap("ButtonQuest"), Scroll);
            visits.Visit("stages", () => game.Tap(new Vector2(400, 600)), Scroll);
            visits.Visit("preparation", () => game.Tap(new Vector2(400, 600)), visits.Frame);
            game.TapAndWait("CloseButton");
            visits.Visit("lobby", () => game.Run(() => SceneController.Top.MenuUIManager.CreateMenuUi<ArenaUI>()), visits.Frame);
            visits.Visit("ranking", () => game.Tap("ButtonRank"), Scroll);
            game.TapAndWait("CloseButton", "BackButton");
        }

        void Scroll() => visits.Scroll(800);
    }
}
