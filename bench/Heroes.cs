using Game.Bots;
using Game.Players;
using Game.Server;
using Msg;
using Tavix.Engine;
using Tavix.Scene;

namespace Bench;

/// <summary>The roster, the pickers and the growth screen of a player with all heroes, 500 pieces and ten teams.</summary>
static class Heroes
{
    const int Pieces = 500, Rounds = 10;

    public static void Run()
    {
        using var game = PlayedGame.AtHome(Prepare);
        using var visits = new Visits(game);
        game.Ask(new ExtendDeckCmd { Num = game.Player.SystemConst.MaxExtraDeckNum });
        // The first round also compiles the code.
        foreach (string round in new[] { "first time", "again" })
        {
            Console.WriteLine(round);
            visits.Visit("roster", () => game.Tap("Character"), () => visits.Scroll(800));
            visits.Visit("teams", () => game.Tap("ButtonTeams"), visits.Frame);
            foreach (var (picker, place) in new[] { ("heroes", "Slot1/Chara/Hero"), ("equipment", "Slot1/Equip/Gear") })
            {
                visits.Visit(picker, () => game.Tap(place), () => visits.Scroll(400));
                game.TapAndWait("Sheet/CloseButton");
                game.Step(1);
            }
            game.TapAndWait("Bar/CloseButton");
            visits.Visit("growth", () => game.Tap("CharaThumbList/Hero"), visits.Frame);
            if (round == "again") Page(game, visits);
            visits.Visit("large view", () => game.Tap("ButtonLook"), visits.Frame);
            game.Tap("ButtonLookClose");
            game.Step(1);
            game.TapAndWait("Ui/CloseButton", "Bar/CloseButton");
        }
    }

    static void Page(PlayedGame game, Visits visits)
    {
        for (int round = 1; round <= Rounds; round++)
        {
            foreach (var _ in game.Player.CharaComp.CharaList)
            {
                game.TapAndWait("ButtonNext");
                visits.Frame();
            }
            int figures = game.Run(() => Shown.All<FigureView>(SceneController.Top.MenuUIManager.Node).Count());
            long managed = GC.GetTotalMemory(forceFullCollection: true);
            Console.WriteLine($"  round {round,2} through all heroes: {figures} figure, {managed >> 20} MB managed, {Environment.WorkingSet >> 20} MB in all");
        }
    }

    static void Prepare(PlayerState player)
    {
        Veteran.Prepare(player);
        foreach (int id in player.Tables.Core.CharacterTable.Records.Keys) player.Give(ObjType.Chara, 1, id);
        player.GivePieces(Pieces - player.CharaComp.EquipmentList.Count());
    }
}
