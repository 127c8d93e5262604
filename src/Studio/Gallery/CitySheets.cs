/*
 * Brings the city screen into named states for the gallery. Each entry joins a kind of player with
 * an action that taps, opens menus or sends requests until the wanted state is on screen. OfBusy
 * uses the city that Gardens.Busy prepares, OfNewPlayer a fresh one, and Of takes a preparation of
 * its own. Reading Sheets runs none of these actions; they run when a sheet is shown.
 */
using Game.City;
using static Game.Gallery.ScreenSheet;

namespace Game.Gallery;

sealed class CitySheets : IScreenSheets
{
    /// <summary>
    /// Values for Top: Ring for the sheets that end with OpenRing, Header for those that place a
    /// building.
    /// </summary>
    const string Ring = "Menu", Header = "Header";

    /// <summary>
    /// The preparation of a player is separate from the action on the game. The sheet of the last
    /// level, for example, raises the base to level 10 in the player's data, and then opens the
    /// ring on it.
    /// </summary>
    public IEnumerable<ScreenSheet> Sheets =>
    [
        OfBusy("city", _ => { }),
        OfNewPlayer("city-new", _ => { }),
        // The side menu covers a part of the missions and the chat.
        OfNewPlayer("city-menu", game => game.Tap("ButtonMenu")) with { Top = "Slot" },
        OfBusy("city-build", game => game.Tap(TargetNames.Builed)),
        OfBusy("city-build-busy", game => game.TapAndWait(TargetNames.Builed, "Card1")),
        OfNewPlayer("city-build-decorations", game => game.OpenMenu<CityBuildingSelectMenu>(ShowDecorations)),
        OfNewPlayer("city-place", game => game.TapAndWait(TargetNames.Builed, "Card2")) with { Top = Header },
        OfNewPlayer("city-place-blocked", DropOnCastle) with { Top = Header },
        OfBusy("city-building", game => game.OpenRing(BuildingType.Forge)) with { Top = Ring },
        Of("city-building-last-level", player => player.Find(BuildingType.Base).Level = 10, game => game.OpenRing(BuildingType.Base)) with { Top = Ring },
        OfBusy("city-objects-field", game => game.OpenRing(BuildingType.RiceField)) with { Top = Ring },
        OfBusy("city-objects-decoration", game => game.OpenRing(Largest(game, BuildingCategoryType.Decoration))) with { Top = Ring },
        OfNewPlayer("city-objects-obstacle", game => game.OpenRing(Largest(game, BuildingCategoryType.Obstacle))) with { Top = Ring },
        OfBusy("city-effects", PlayEffects),
        OfBusy("city-gains", Gain),
        OfNewPlayer("city-wall", Expand) with { Top = "ResourcePanel", ExpectedFaults = ["^(cut|outside)"] }, // the panels are folded
        OfBusy("city-info", game => Press(game, BuildingType.Mine, "ButtonInfo")),
        OfNewPlayer("city-info-decoration", game => game.OpenDialog<DialogCityInfo>(dialog => dialog.Set(game.Player.Tables.Core.DecorationType[5]))),
        OfBusy("city-upgrade", game => Press(game, BuildingType.RiceField, TargetNames.ButtonUpgrade)),
        OfNewPlayer("city-upgrade-castle", game => Press(game, BuildingType.Base, TargetNames.ButtonUpgrade)),
        OfBusy("city-speedup", game => Press(game, BuildingType.Storage, "ButtonSkip")),
        OfBusy("city-speedup-task", game => Press(game, BuildingType.Factory, "ButtonSkip")),
        OfNewPlayer("city-confirm", game => game.OpenDialog<DialogCityConfirm>(dialog => dialog.Set(36, Words.Upgrade, false, () => { }))),
        OfNewPlayer("city-confirm-gear", game => game.OpenDialog<DialogCityConfirm>(dialog => dialog.Set([4, 1, 2, 4], () => { }))),
        OfBusy("city-shortage", game => game.OpenDialog<DialogCityNotEnough>(dialog => dialog.Set(game.Player.Tables.Core.BuildingForgeSetting[5].Recipe, 3))),
    ];

    static ScreenSheet OfBusy(string name, Action<PlayedGame> open) => Of(name, Gardens.Busy, open);

    /// <summary>
    /// The callbacks do nothing because only the look of the menu matters. The category makes it
    /// open on the decorations.
    /// </summary>
    static void ShowDecorations(CityBuildingSelectMenu menu) => menu.Set(_ => { }, () => { }, BuildingCategoryType.Decoration, 0);

    /// <summary>
    /// The player must own at least one thing of the category, because MaxBy finds nothing in an
    /// empty list and the result is used as if it were there.
    /// </summary>
    static BuildingData Largest(PlayedGame game, BuildingCategoryType category) =>
        game.Player.CityComp.BuildingList.Where(thing => thing.Category == category).MaxBy(thing => thing.Width)!;

    static void Press(PlayedGame game, BuildingType type, string button)
    {
        // The ring has to be open before the tap, because the button belongs to it.
        game.OpenRing(type);
        game.Tap(button);
    }

    static void DropOnCastle(PlayedGame game)
    {
        game.TapAndWait(TargetNames.Builed, "Card2");
        // Moves the building chosen by the tap from the middle of the screen onto an occupied
        // area, which gives the blocked state.
        game.Drag(new(540, 700), game.PointOf(new(-4, -4, 3, 3)));
    }

    /// <summary>Sends both requests shortly before the picture is taken.</summary>
    static void PlayEffects(PlayedGame game)
    {
        // Needs a player whose storage has work in progress, such as the one from Gardens.Busy;
        // there must be a wait to skip.
        game.Send(new SkipBuildingActionWaitCmd { BuildingId = game.Player.Find(BuildingType.Storage).Id, SkipType = SkipActionWaitType.ByGemQuickSkip });
        // Collecting follows at once, so that the effects of both actions are visible together.
        game.Run(() => CityController.Instance.CollectResource(BuildingType.Mine));
    }

    /// <summary>Gives the player some of everything that has a counter. The amounts appear below the counters a little later.</summary>
    static void Gain(PlayedGame game)
    {
        game.Cheat(CheatCodeType.AddGem, 5);
        // Three resources get 1200 each, in addition to the 5 gems above, so that several counters
        // change at the same time.
        foreach (var type in new[] { ResourceType.Rice, ResourceType.Iron, ResourceType.Mana }) game.Cheat(CheatCodeType.AddResource, (int)type, 1200);
        game.Step(Playing.Rest);
    }

    static void Expand(PlayedGame game)
    {
        // The wall level is raised first, since the expansion of the fog is meant to show the new
        // level.
        game.Cheat(CheatCodeType.SetWallLevel, 2);
        game.Run(() => WallManager.Instance.FogExpand());
        // Stops .9 seconds after the expansion began. A different time would show another moment
        // of it.
        game.Step(.9);
    }
}
