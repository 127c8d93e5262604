/*
 * Busy and Full write straight into a player's server state: Busy builds a small garden with work
 * in progress, Full fills the largest wall. Both place objects through Put, which skips occupied
 * cells and starts at level 1, then call Grow, which raises the buildings and backdates their last
 * collection. Changes to a single building's times must therefore follow Grow. The extensions of
 * PlayedGame act on the running client instead, to locate cells on the canvas or open an object's
 * ring menu.
 */
using Game.City;
using Game.Server;
using Game.Utility;

namespace Game.Bots;

/// <summary>Prepares gardens on the server as they are after weeks of play, and operates them.</summary>
public static class Gardens
{
    const int Level = 7, LargestWall = 7, Bush = 1;

    static readonly (BuildingType Type, int X, int Y)[] Buildings =
    [
        (BuildingType.Mine, 4, -8), (BuildingType.CardExp, -7, 4), (BuildingType.Factory, -12, -2), (BuildingType.Storage, -6, -9),
        (BuildingType.Forge, 9, 4), (BuildingType.Academy, 3, 9),
    ];

    /// <summary>
    /// Creates a small garden in which much is going on: stores are filling, the storehouse is being upgraded, and three buildings are working.
    /// </summary>
    public static void Busy(PlayerState player)
    {
        var city = player.CityComp;
        (player.BaseComp.FreeGem, player.BaseComp.Rice, player.BaseComp.Iron) = (1280, 48_250, 3690);
        var sites = Buildings.Select(site => new CellArea(site.X, site.Y, 3, 3)).ToList();
        // Clears every obstacle except bushes, and whatever stands on a site, because Put would
        // silently skip a building whose cells are taken.
        var cleared = city.BuildingList.Where(thing =>
            thing is { Category: BuildingCategoryType.Obstacle, MasterId: not Bush } || sites.Exists(site => site.Contains(CellArea.Of(thing))));
        // The query is lazy and reads the same list that Put changes, so it is copied first.
        foreach (var thing in cleared.ToList()) city.BuildingList.Put(new() { Id = thing.Id });
        foreach (var (type, x, y) in Buildings) Put(player, BuildingCategoryType.Building, (int)type, x, y);
        Grow(player, hours: 5);

        var storehouse = player.Find(BuildingType.Storage);
        // Two fifths of the upgrade have passed: one that takes 10 hours began 4 hours ago.
        storehouse.ActionStartTime = player.CurrentServerTime - city.GetBuildingActionDuration(storehouse) * 2 / 5;
        // Grow has set this to 5 hours ago, so the field has now been filling for 29 hours.
        player.Find(BuildingType.RiceField).LastCollectTime -= DateTimeEx.OneDayMilliseconds;
        foreach (var building in city.BuildingList.Where(building => CityComponent.GetTaskType(building) != BuildingTaskType.Unknown))
        {
            var type = CityComponent.GetTaskType(building);
            // Research aims at the record that takes longest, other tasks at the number 7.
            int target = type == BuildingTaskType.AcademyResearch ? player.Tables.Core.BuildingAcademySetting.Records.Values.MaxBy(r => r.Time)!.Id : Level;
            city.BuildingTaskList.Put(new() { Id = building.Id, TaskType = type, TargetId = target, TargetNum = 1, StartTime = player.CurrentServerTime });
        }
        var items = player.Tables.Core.General.Records.Values;
        foreach (var item in items.Where(item => item.Type == (int)GeneralItemType.SpeedUp && item.Id % 2 == 1)) player.Give(ObjType.GeneralItem, 3, item.Id);
        foreach (var item in items.Where(item => item.Type == (int)GeneralItemType.Boost).DistinctBy(item => item.EffectType))
        {
            // The effect's number doubles as its hours, so the boosts end at different times:
            // effect 2 ends two hours from now.
            long end = player.CurrentServerTime + item.EffectType * DateTimeEx.OneHourMilliseconds;
            var kind = (BoostItemEffectType)item.EffectType;
            player.BoostItemEffectList.Put(new() { EffectType = kind, SourceItemId = item.Id, BoostValue1 = 50, EndTime = end });
        }
    }

    /// <summary>Creates a garden with the largest wall, and with every building and decoration that a player can have.</summary>
    public static void Full(PlayerState player)
    {
        var tables = player.Tables.Core;
        CityLayout.MoveWall(player, LargestWall);
        var cells = CellArea.Centred(tables.WallSetting[LargestWall].SizeX, tables.WallSetting[LargestWall].SizeY).Cells().ToArray();
        // The fixed seed gives the same layout on each run.
        new Random(1).Shuffle(cells);
        // One enumerator serves all kinds, so each cell is tried once at most, even if a large
        // object was refused there.
        using var free = cells.AsEnumerable().GetEnumerator();
        // Buildings the player already owns count towards the maximum. The loop checks the count
        // and not the attempts, so a refused cell just leads to the next one.
        foreach (var kind in tables.BuildingType.Records.Values.Where(kind => kind.Priority >= 0))
            while (player.CityComp.GetBuildingNumByMasterId(kind.Id) < tables.BuildingMaxSetting.GetMaxNum(kind.Id, tables.BuildingMaxSetting.MaxBaseLevel))
                PutAnywhere(BuildingCategoryType.Building, kind.Id);
        // The widest decorations go first, while larger gaps remain.
        foreach (var kind in tables.DecorationType.Records.Values.OrderByDescending(kind => kind.SizeX))
            while (!player.CityComp.IsLimitDecoration(kind.Id)) PutAnywhere(BuildingCategoryType.Decoration, kind.Id);
        Grow(player, hours: 2);

        void PutAnywhere(BuildingCategoryType category, int kind)
        {
            if (!free.MoveNext()) throw new InvalidOperationException("The largest garden has no room for all buildings and decorations.");
            Put(player, category, kind, free.Current.X, free.Current.Y);
        }
    }

    /// <summary>Returns the player's building of a type with the highest level.</summary>
    public static BuildingData Find(this PlayerState player, BuildingType type) => CityUtil.GetBuildingDataFromFirstType(player, type, levelDescending: true)!;

    /// <summary>Returns the place of a cell area's centre on the canvas.</summary>
    public static Vector2 PointOf(this PlayedGame game, CellArea cells) => game.Run(() => CityController.Instance.Camera.Node.ToCanvas(cells.Middle));

    /// <summary>Moves the view to an object and opens its ring menu, as a link does.</summary>
    public static void OpenRing(this PlayedGame game, BuildingData thing)
    {
        var city = game.WaitFor<CityController>();
        // The ring is opened in the callback of the camera move, not directly after the call.
        game.Run(() => city.FocusWorldPos(CellArea.Of(thing).Middle, 0, () => city.OpenCityBuildingEdit(new(thing.X, thing.Y))));
        game.Step(Playing.Rest);
        game.Touch(TouchPhase.Moved, Vector2.Zero); // the ring ignores a pointer that rests
    }

    public static void OpenRing(this PlayedGame game, BuildingType type) => game.OpenRing(game.Player.Find(type));

    /// <summary>Places an object, unless the cells are occupied.</summary>
    static void Put(PlayerState player, BuildingCategoryType category, int kind, int x, int y)
    {
        var size = player.Tables.City.GetInfo(category, kind)!;
        // Occupied cells leave the list unchanged and nothing is reported; Full relies on this and
        // counts again.
        if (player.CityComp.IsFree(x, y, size.Width, size.Height))
            player.CityComp.BuildingList.Put(new() { Id = CityLayout.GetNewId(player), Category = category, MasterId = kind, X = x, Y = y, Level = 1 });
    }

    static void Grow(PlayerState player, int hours)
    {
        foreach (var building in player.CityComp.BuildingList.Where(building => building.Category == BuildingCategoryType.Building))
        {
            // A building without an upgrade record for level 7 keeps its level. The base goes one
            // higher, to 8.
            if (player.Tables.City.GetUpgradeInfo(building.MasterId, Level) != null) building.Level = building.Id == CityComponent.BaseId ? Level + 1 : Level;
            building.LastCollectTime = player.CurrentServerTime - hours * DateTimeEx.OneHourMilliseconds;
        }
        // The maximum is stored with the player, so it is computed again once the levels are
        // final.
        player.BaseComp.ManaMaxNum = player.CityComp.GetManaCapacity();
    }
}
