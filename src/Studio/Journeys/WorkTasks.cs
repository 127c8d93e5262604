/*
 * Keeps the academy, the factory and the forge at work for a JourneyPlayer. Research and Craft ask
 * FindIdle for a free building and line up possible works, the needed ones before the cheap ones.
 * BeginFirst then sends the first order that the player can give, so the order of the candidates
 * decides what gets done. TakeProducts is the other half, which collects what the buildings have
 * made.
 */
namespace Game.Journeys;

/// <summary>Uses academy, workshop and forge: first for missions, then for everything that can be afforded.</summary>
static class WorkTasks
{
    /// <summary>
    /// How many pieces are ordered when no mission needs the craft. No smaller number is tried, so
    /// a recipe is passed over if two cannot be ordered.
    /// </summary>
    const int Batch = 2;

    /// <summary>Collects products. The result of a research needs no collecting.</summary>
    public static void TakeProducts(this JourneyPlayer me)
    {
        var city = me.State.CityComp;
        // A task carries the id of its building, so task.Id serves as BuildingId. ToList takes a
        // copy first, because a list must not change while a loop runs over it.
        foreach (var task in city.BuildingTaskList.Where(task => task.TaskType != BuildingTaskType.AcademyResearch).ToList())
            me.Try(new TakeBuildingTaskResultCmd { BuildingId = task.Id });
    }

    public static void Research(this JourneyPlayer me)
    {
        var player = me.State;
        if (FindIdle(me, BuildingType.Academy) is not { } academy) return;
        var others = player.Tables.Core.BuildingAcademySetting.Records.Values.OrderBy(research => research.Rank)
            .Where(research => player.CityComp.IsUnlocked(academy, research.Id) && IsCheap(player, research.Recipe));
        // Needed researches skip the test of IsCheap and only have to pass me.Can; the others
        // follow from the lowest rank up.
        BeginFirst(me, academy, player.GetNeededResearches().Concat(others).Select(research => (research.Id, 1)));
    }

    public static void Craft(this JourneyPlayer me)
    {
        var player = me.State;
        // Beyond the needed crafts, the factory works only while a mission counts crafted items.
        // The forge has no such condition.
        Craft(me, BuildingType.Factory, player.IsRequired(DailyMissionType.MakeItemNum) || player.IsRequired(SevenDaysMissionType.CraftedBattleItemNum));
        Craft(me, BuildingType.Forge, hasUse: true);
    }

    static void Craft(JourneyPlayer me, BuildingType type, bool hasUse)
    {
        var player = me.State;
        if (FindIdle(me, type) is not { } place) return;
        // Offers each needed craft in falling numbers, so the largest possible order wins: with 3
        // missing, it tries 3, 2 and 1. A Num of 0 adds no order, and a negative one would make
        // Enumerable.Range throw.
        var wished = player.GetNeededCrafts().Where(craft => craft.Place == type)
            .SelectMany(craft => Enumerable.Range(1, craft.Num).Reverse().Select(num => (craft.RecipeId, num)));
        var kept = player.GetNeededMaterials().Select(material => material.Id).ToHashSet();
        // Recipe ids are tried from the building's level down to 1, so level 3 gives 3, 2, 1. A
        // recipe that uses any material in kept is left out, so that optional crafts do not eat up
        // what the needed ones wait for.
        var others =
            from id in Enumerable.Range(1, place.Level).Reverse()
            let recipe = player.CityComp.GetRecipe(CityComponent.GetTaskType(place), id)!
            where hasUse && IsCheap(player, recipe) && !recipe.Costs.Any(cost => kept.Contains(cost.Id))
            select (id, Batch);
        BeginFirst(me, place, wished.Concat(others));
    }

    /// <summary>Returns the materials for the required crafts and stars.</summary>
    public static IEnumerable<ObjData> GetNeededMaterials(this PlayerState player)
    {
        // Costs are per piece, so a cost of 5 for a craft that lacks 3 becomes 15. The copy keeps
        // the recipe's own cost unchanged. A material may appear several times, as nothing is
        // summed up.
        var forCrafts =
            from craft in player.GetNeededCrafts()
            let type = craft.Place == BuildingType.Forge ? BuildingTaskType.CraftEquipment : BuildingTaskType.CraftBattleItem
            from cost in player.CityComp.GetRecipe(type, craft.RecipeId)!.Costs
            where cost.Type == ObjType.Material
            select new ObjData(cost) { Num = cost.Num * craft.Num };
        return forCrafts.Concat(player.GetNeededStars().SelectMany(price => price.RequiredItems));
    }

    /// <summary>
    /// One of the two tests is enough. CanSpare compares with each saving alone and not with their
    /// sum: with 500 in stock and savings of 100 and 300, a price of 200 passes and 201 does not.
    /// </summary>
    static bool IsCheap(PlayerState player, Recipe recipe) => player.IsCheapEnough(recipe.Costs) || player.CanSpare(recipe.Costs);

    static void BeginFirst(JourneyPlayer me, BuildingData place, IEnumerable<(int Id, int Num)> works)
    {
        // The orders are made lazily, so the search stops at the first that me.Can accepts. If
        // there is none, nothing is sent.
        var orders = works.Select(work => new SetBuildingTaskCmd { BuildingId = place.Id, TargetId = work.Id, AddingNum = work.Num });
        if (orders.FirstOrDefault(me.Can) is { } order) me.Send(order);
    }

    /// <summary>
    /// Returns an idle building of a type. A building cannot be upgraded while it
    /// works, so one that may get the long order stays idle until the player leaves.
    /// </summary>
    static BuildingData? FindIdle(JourneyPlayer me, BuildingType type)
    {
        var player = me.State;
        // Only the highest building of the type is considered. Level 0 means that it is not built
        // yet.
        if (player.GetSites(type).FirstOrDefault() is not { Level: > 0 } place || player.CityComp.GetBuildingTask(place.Id) != null) return null;
        // A needed academy at level 4 under a base of level 5 is held back while time is left. At
        // level 5 it cannot grow before the base does, so it may work.
        bool shallGrow = player.GetNeededBuildings().Contains(place) && place.Level < player.CityComp.GetCurrentBaseLevel();
        return shallGrow && me.TimeLeft > TimeSpan.Zero ? null : place;
    }
}
