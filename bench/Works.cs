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
            Visit("tree", () => game.Tap("Tab3"), Scroll);
            game.TapAndWait("BackButton");
            game.OpenRing(BuildingType.Forge);
            Visit("recipes", () => game.Tap(TargetNames.ButtonExpansion1), Scroll);
            game.TapAndWait("BackButton");
            game.OpenRing(BuildingType.Forge);
            Visit("equipment", () => game.Tap("ButtonExpansion2"), Scroll);
            game.TapAndWait("ButtonSort");
            Visit("sorting", () => game.Tap("Mode1"), visits.Frame);
            game.TapAndWait("ButtonClose", "BackButton");
        }

        // A window has drawn what lies below before the player taps.
        void Visit(string page, Action open, Action frame)
        {
            for (int i = 0; i < 10; i++) visits.Frame();
            visits.Visit(page, open, frame);
        }

        void Scroll() => visits.Scroll(800);
    }
}
