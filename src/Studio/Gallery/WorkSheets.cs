/*
 * Describes sheets of the academy, the forge, the workshop and the equipment screens. An entry
 * gives a name, the steps that open the screen, and often a change to the player's state that
 * brings about the case to be shown. The local Of puts the common preparation before that change.
 * The helpers at the end either walk through screens or alter the player's equipment.
 */
using Game.City;
using static Msg.BuildingType;

namespace Game.Gallery;

/// <summary>Academy, forge and workshop.</summary>
sealed class WorkSheets : IScreenSheets
{
    public IEnumerable<ScreenSheet> Sheets =>
    [
        Of("city-academy", game => game.Enter(Academy), player => player.Learn(row => row.Id is > 10004 and <= 10006)),
        Of("city-academy-running", game => game.Enter(Academy, "Tab2"), player => player.Begin(Academy, 20005, 1, .4)),
        Of("city-academy-done", game => game.Enter(Academy), player => player.Learn(_ => true)),
        Of("city-academy-tree", game => game.Enter(Academy, "Tab3"), player =>
        {
            player.Find(Academy).Level = 1;
            player.Begin(Academy, 30501, 1, .4);
        }),
        Of("city-academy-tree-handicraft", game => game.Enter(Academy, "Tab3", "SubTabs/Tab2"), player => player.Learn(row => row.Id is > 40100 and < 40504)),
        Of("city-research", game => game.Enter(Academy, "Tab3", "Research30501")),
        Of("city-research-locked", game => game.FollowLink("[menu:academy:30401]", "Research30401"), player => player.BaseComp.Mana = 0),
        Of("city-research-report", game => game.Enter(Academy, "Tab3", "ButtonReport", "Bonus30201/Head"), player => player.Learn(row => row.Id <= 31803)),
        Of("city-forge", game => game.Enter(Forge)),
        Of("city-forge-running", game => game.Enter(Forge), player => player.Begin(Forge, 4, 5, 2.5)),
        ScreenSheet.Of("city-forge-locked", player =>
        {
            // This sheet calls ScreenSheet.Of itself, and so starts from Veteran.Prepare instead
            // of the Working.Prepare that the local Of would add.
            Veteran.Prepare(player);
            player.Find(Forge).Level = 2;
        }, game => game.Enter(Forge)),
        Of("city-workshop", game => game.Enter(Factory), player => player.Begin(Factory, 1, 3, .5)),
        Of("city-craft", game => game.Enter(Forge, "Recipe4/ButtonCraft", "ButtonPlus", "ButtonPlus")),
        Of("city-craft-short", game => game.FollowLink("[menu:factory:10]", "Recipe10/ButtonCraft"), player =>
        {
            // With everything learned, level 10 and no mana, the mana is what the recipe falls
            // short of.
            player.Learn(_ => true);
            (player.Find(Factory).Level, player.BaseComp.Mana) = (10, 0);
        }),
        Of("city-craft-yield", game => game.Enter(Forge, "Recipe4/ButtonInfo")),
        Of("city-craft-result", game => Collect(game, Forge), player => player.Begin(Forge, 4, 2, 2)),
        Of("city-craft-result-many", game => Collect(game, Forge), player => player.Begin(Forge, 4, 60, 60)),
        Of("city-craft-result-item", game => Collect(game, Factory), player => player.Begin(Factory, 4, 3, 3)),
        Of("city-equipment", game => game.EnterEquipment("ButtonSort", "Mode1", "ButtonClose"), Wear),
        Of("city-equipment-empty", game => game.EnterEquipment(), player => KeepPieces(player, 0)),
        Of("city-equipment-upgrade", game => Upgrade(game, 4, 6, 7), Wear),
        Of("city-equipment-upgrade-empty", game => Upgrade(game), player =>
        {
            KeepPieces(player, 1);
            // Gives the one piece that is left the total experience of its highest level. With no
            // other piece, there is no material either.
            player.CharaComp.EquipmentList.First().Exp = player.Tables.Core.EquipmentLevelUpSetting.GetTotalExp(1, player.CharaComp.GetMaxLevel(1));
        }),
        Of("city-equipment-info", ShowInfo, Wear),
    ];

    /// <summary>
    /// Delegates run in the order they are added, so prepare can override what Working.Prepare has
    /// set. A null prepare adds nothing.
    /// </summary>
    static ScreenSheet Of(string name, Action<PlayedGame> open, Action<PlayerState>? prepare = null) => ScreenSheet.Of(name, Working.Prepare + prepare, open);

    /// <summary>Collects the result, and waits until the confetti has fallen.</summary>
    static void Collect(PlayedGame game, BuildingType type)
    {
        // The path is fixed to recipe 4, so the sheet must have begun that one in the given
        // building. The callers pass equal last numbers, such as 2 and 2, while the running forge
        // has 5 and 2.5.
        game.Enter(type, "Recipe4/ButtonCraft");
        game.Step(1);
    }

    static void Upgrade(PlayedGame game, params int[] materials)
    {
        game.EnterEquipment();
        // Tile 0 is tapped first and the materials after it: 4, 6 and 7 give the taps 0, 4, 6, 7,
        // and no materials leave just tile 0.
        game.TapTiles([0, .. materials]);
    }

    static void ShowInfo(PlayedGame game)
    {
        game.EnterEquipment();
        game.OpenDialog<DialogCityEquipInfo>(dialog => dialog.Set(game.Player.CharaComp.EquipmentList.MaxBy(piece => piece.MasterId)!.Id));
    }

    /// <summary>Adds pieces of many levels, some of them locked.</summary>
    static void Wear(PlayerState player)
    {
        // Changes the pieces the player already has. The experience is spread by Id and stays
        // below 500: Id 13 gives 481, and Id 14 gives 518 - 500 = 18.
        foreach (var piece in player.CharaComp.EquipmentList) (piece.Exp, piece.Protected) = (piece.Id * 37 % 500, piece.MasterId >= 24 ? 1 : 0);
    }

    static void KeepPieces(PlayerState player, int num)
    {
        // ToList takes a copy first, because Put changes the list that is being walked through.
        foreach (var piece in player.CharaComp.EquipmentList.Skip(num).ToList()) player.CharaComp.EquipmentList.Put(new() { Id = piece.Id });
    }
}
