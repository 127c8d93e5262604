/*
 * Walks a bot through the hero screens twice, handing the meter the tap that opens each one. The
 * screens are closed again between visits, since each tap relies on the screen that the previous
 * steps left open. In the second walk the growth screen is also paged through repeatedly to watch
 * memory.
 */
using Game.Bots;
using Msg;
using Tavix.Engine;
using Tavix.Scene;

namespace Bench;

/// <summary>The roster, the pickers and the growth screen of a player with all heroes, 500 pieces and ten teams.</summary>
static class Heroes
{
    const int Rounds = 10;

    public static void Run()
    {
        using var game = PlayedGame.AtHome(Round.Prepare);
        using var meter = new Meter(game);
        // Asks for the extra teams up front, so that the teams screen has them to show.
        game.Ask(new ExtendDeckCmd { Num = game.Player.SystemConst.MaxExtraDeckNum });
        // The first round also compiles the code.
        foreach (string round in new[] { "first time", "again" })
        {
            Meter.PrintHead(round);
            meter.Visit("roster", () => game.Tap("Character"), scrollAt: 800);
            meter.Visit("teams", () => game.Tap("ButtonTeams"));
            foreach (var (picker, place) in new[] { ("heroes", "Slot1/Chara/Hero"), ("equipment", "Slot1/Equip/Gear") })
            {
                meter.Visit(picker, () => game.Tap(place), scrollAt: 400);
                game.TapAndWait("Sheet/CloseButton");
                game.Step(1);
            }
            game.TapAndWait("Bar/CloseButton");
            meter.Visit("growth", () => game.Tap("CharaThumbList/Hero"));
            if (round == "again") Page(game);
            meter.Visit("large view", () => game.Tap("ButtonLook"));
            game.Tap("ButtonLookClose");
            game.Step(1);
            game.TapAndWait("Ui/CloseButton", "Bar/CloseButton");
        }
    }

    /// <summary>
    /// Taps to the next hero once per hero, ten times over. The full collection leaves garbage out
    /// of the managed figure, so a rise from round to round means that objects are still held.
    /// </summary>
    static void Page(PlayedGame game)
    {
        for (int round = 1; round <= Rounds; round++)
        {
            foreach (var _ in game.Player.CharaComp.CharaList) game.TapAndWait("ButtonNext");
            int figures = game.Run(() => Shown.All<FigureView>(SceneController.Top.MenuUIManager.Node).Count());
            long managed = GC.GetTotalMemory(forceFullCollection: true);
            Console.WriteLine($"  round {round,2} through all heroes: {figures} figure, {managed >> 20} MB managed, {Environment.WorkingSet >> 20} MB in all");
        }
    }
}
