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
        using var meter = new Meter(game);
        // The first round also compiles the code.
        foreach (string round in new[] { "first time", "again" })
        {
            Meter.PrintHead(round);
            meter.Visit("areas", () => game.Tap("ButtonQuest"), scrollAt: 800);
            meter.Visit("stages", () => game.Tap(new Vector2(400, 600)), scrollAt: 800);
            meter.Visit("preparation", () => game.Tap(new Vector2(400, 600)));
            game.TapAndWait("CloseButton");
            meter.Visit("lobby", () => game.Run(() => SceneController.Top.MenuUIManager.CreateMenuUi<ArenaUI>()));
            meter.Visit("ranking", () => game.Tap("ButtonRank"), scrollAt: 800);
            game.TapAndWait("CloseButton", "BackButton");
        }
    }
}
