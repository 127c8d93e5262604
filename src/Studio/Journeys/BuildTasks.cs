using Game.City;

namespace Game.Journeys;

/// <summary>Gives orders to the builders: short ones during a visit, and a long one when the player leaves.</summary>
static class BuildTasks
{
    /// <summary>The buildings that are worth upgrading without a mission, the most useful first.</summary>
    static readonly BuildingType[] Useful =
    [
        BuildingType.Mine, BuildingType.CardExp, BuildingType.RiceField, BuildingType.Base, BuildingType.Academy, BuildingType.Forge, BuildingType.Storage,
        BuildingType.Factory,
    ];

    public static void Build(this JourneyPlayer me)
    {
        var city = me.State.CityComp;
        bool goesOn = true;
        while (goesOn)
        {
            var busy = city.BuildingList.FirstOrDefault(thing => city.GetBuildingActionState(thing) == EventState.Running);
            goesOn = busy == null ? Begin(me) : SpeedUp(me, busy);
        }
    }

    /// <summary>Returns the request for a building. A new one is placed on the free site nearest to the centre.</summary>
    public static UpgradeBuildingCmd GetOrder(PlayerState player, BuildingData site)
    {
        if (site.Level > 0) return new() { BuildingId = site.Id };
        var kind = player.Tables.Core.BuildingType[site.MasterId];
        var wall = player.Tables.Core.WallSetting[player.BaseComp.WallLevel];
        var (x, y) = CellArea.Centred(wall.SizeX, wall.SizeY).Cells().OrderBy(cell => Math.Abs(cell.X) + Math.Abs(cell.Y))
            .FirstOrDefault(cell => player.CityComp.IsFree(cell.X, cell.Y, kind.Width, kind.Height));
        return new() { Category = BuildingCategoryType.Building, MasterId = kind.Id, X = x, Y = y };
    }

    static bool Begin(JourneyPlayer me)
    {
        var player = me.State;
        var city = player.CityComp;
        var wished = InTurn(player.GetNeededBuildings());
        var others = InTurn(Useful.SelectMany(type => player.GetSites(type)))
            .Where(site => player.GetNextLevel(site) is { } next && player.CanSpare(next.Costs));
        var obstacles = city.BuildingList.Where(thing => thing.Category == BuildingCategoryType.Obstacle).ToList();
        return wished.Concat(others).Any(site => Fits(player.GetNextLevel(site)!.Time) && me.Try(GetOrder(player, site)))
            || obstacles.Any(thing => Fits(CityUtil.GetRemoveTime(player, thing.MasterId)) && me.Try(new RemoveBuildingCmd { BuildingId = thing.Id }));

        bool Fits(int seconds) => me.TimeLeft <= TimeSpan.Zero || seconds <= me.TimeLeft.TotalSeconds;
    }

    /// <summary>Sorts the castle first, then the others by level.</summary>
    static IEnumerable<BuildingData> InTurn(IEnumerable<BuildingData> sites) => sites.OrderBy(site => site.Id == CityComponent.BaseId ? -1 : site.Level);

    /// <summary>Uses items to finish the work, if they are enough for that and little of them is wasted.</summary>
    static bool SpeedUp(JourneyPlayer me, BuildingData building)
    {
        var player = me.State;
        long left = (player.CityComp.GetActionEndTime(building) - player.CurrentServerTime) / 1000;
        var items = player.GetOwned(GeneralItemType.SpeedUp).Where(item => item.IsSpeedUp(SpeedUpItemEffectType.BuildingAction)).ToList();
        if (items.Sum(item => item.EffectParam1 * player.GetNum(ObjType.GeneralItem, item.Id)) < left) return false;
        if (items.Where(item => item.EffectParam1 <= 2 * left).MaxBy(item => item.EffectParam1) is not { } best) return false;
        var way = SkipActionWaitType.ByItemSpeedUp;
        return me.Try(new SkipBuildingActionWaitCmd { BuildingId = building.Id, SkipType = way, TargetId = best.Id, TargetNum = 1 });
    }
}
