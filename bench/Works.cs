using Game.Bots;
using Game.Parameter;
using BuildingType = Msg.BuildingType;

namespace Bench;

/// <summary>The tree of researches while one runs, the recipes, and the equipment of a player with 500 pieces.</summary>
static class Works
{
    const int Pieces = 500;

    public static void Run()
    {
        using var game = PlayedGame.AtHome(player =>
        {
            Working.Prepare(player);
            player.GivePieces(Pieces - player.CharaComp.EquipmentList.Count());
            player.Begin(BuildingType.Academy, 32801, 1, 0);
        });
        using var visits = new Visits(game);
        // The first round also compiles the code.
        foreach (string round in new[] { "first time", "again" })
        {
            Console.WriteLine(round);
            game.Enter(BuildingType.Academy);
            visits.Visit("tree", () => game.Tap("Tab3"), Scroll);
            game.TapAndWait("BackButton");
            game.OpenRing(BuildingType.Forge);
            visits.Visit("recipes", () => game.Tap(TargetNames.ButtonExpansion1), Scroll);
            game.TapAndWait("BackButton");
            game.OpenRing(BuildingType.Forge);
            visits.Visit("equipment", () => game.Tap("ButtonExpansion2"), Scroll);
            game.TapAndWait("ButtonSort");
            visits.Visit("sorting", () => game.Tap("Mode1"), visits.Frame);
            game.TapAndWait("ButtonClose", "BackButton");
        }

        void Scroll() => visits.Scroll(800);
    }
}
