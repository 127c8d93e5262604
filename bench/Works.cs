using Game.Bots;
using Game.Parameter;
using BuildingType = Msg.BuildingType;

namespace Bench;

/// <summary>The tree of researches while one runs, the recipes, and the equipment of a player with 500 pieces.</summary>
static class Works
{
    public static void Run()
    {
        using var game = PlayedGame.AtHome(Round.Prepare);
        using var meter = new Meter(game);
        // The first round also compiles the code.
        foreach (string round in new[] { "first time", "again" })
        {
            Meter.PrintHead(round);
            game.Enter(BuildingType.Academy);
            meter.Visit("tree", () => game.Tap("Tab3"), scrollAt: 800);
            game.TapAndWait("BackButton");
            game.OpenRing(BuildingType.Forge);
            meter.Visit("recipes", () => game.Tap(TargetNames.ButtonExpansion1), scrollAt: 800);
            game.TapAndWait("BackButton");
            game.OpenRing(BuildingType.Forge);
            meter.Visit("equipment", () => game.Tap("ButtonExpansion2"), scrollAt: 800);
            game.TapAndWait("ButtonSort");
            meter.Visit("sorting", () => game.Tap("Mode1"));
            game.TapAndWait("ButtonClose", "BackButton");
        }
    }
}
