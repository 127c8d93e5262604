/*
 * Turns the lists of buildings and recipes in CityKnobs into lines for the content files. AddTo
 * first checks the lists against the number of castle levels, then adds the buildings, their
 * levels, the castle's limits, the stores and the recipes, each with the names of the knobs it
 * depends on. Prices and capacities are calculated from a few factors and then pass through Round,
 * so that they look set by hand.
 */
using Msg;
using static Game.Balance.CityKnobs;

namespace Game.Balance;

/// <summary>What buildings cost, hold and make, and the recipes of workshop and forge.</summary>
static class BuildingTables
{
    /// <summary>
    /// The castle's list of building times defines how many levels there are. Single throws unless
    /// exactly one building has the type Base.
    /// </summary>
    public static int CastleLevels => Buildings.Single(building => building.Type == BuildingType.Base).Times.Length;

    public static void AddTo(MadeFiles files)
    {
        // DescribeCastle reads Allowed at each castle level, so a shorter list would fail there
        // with a bare index error, and the surplus of a longer one would be dropped silently.
        foreach (var building in Buildings)
            if (building.Allowed.Length != CastleLevels)
                throw new InvalidDataException($"{building.Type}: Allowed has {building.Allowed.Length} numbers for {CastleLevels} levels of the castle.");
        files.Add(Buildings.Select(building => new BuildingTypeLine
        {
            Id = (int)building.Type,
            Name = $"Building_{(int)building.Type}_name",
            Info = $"Building_{(int)building.Type}_info",
            InfoAfter = $"Building_{(int)building.Type}_more",
            Priority = building.Place,
            SizeX = building.Size,
            SizeY = building.Size,
        }), nameof(Buildings));
        files.Add(Buildings.SelectMany(DescribeLevels), nameof(Buildings), nameof(PricePower), nameof(FoundingPrice));
        files.Add(new BuildingUpgradeConstants { BaseManaCapacity = ManaCapacity }, nameof(ManaCapacity));
        files.Add(Enumerable.Range(1, CastleLevels).Select(DescribeCastle), nameof(Buildings));
        // Only buildings that store a resource get these lines; the others would have nothing to
        // put into StorageMaterial.
        files.Add(Buildings.Where(building => building.Stores != default).SelectMany(DescribeStores),
            nameof(Buildings), nameof(HoursHeld), nameof(HoursHeldGrowth), nameof(StoreHolds), nameof(StoreGrowth));
        files.Add(WorkshopRecipes.Select(Describe), nameof(WorkshopRecipes));
        files.Add(ForgeRecipes.Select(Describe), nameof(ForgeRecipes));
    }

    /// <summary>Rounds a number as a person would set it: to two digits followed by zeros, and below 100 to multiples of five.</summary>
    public static int Round(double n)
    {
        // The lower bound of 1 keeps small amounts from becoming zero: 0.3 gives 1, and 7.4 gives
        // 7.
        if (n < 10) return Math.Max(1, (int)Math.Round(n));
        int step = 5;
        // The step grows tenfold until fewer than three digits remain before the point. For 1234
        // it goes from 1 to 10 to 100, and 12.34 rounds to 12, which gives 1200. For 87 it stays
        // 5, and 17.4 rounds to 17, which gives 85.
        if (n >= 100)
            for (step = 1; n / step >= 100; step *= 10) ;
        return (int)Math.Round(n / step) * step;
    }

    /// <summary>What a level costs: the factor is that of a building, or of a research at the academy's level.</summary>
    public static int GetPrice(double factor, int level) => Round(factor * (level == 1 ? FoundingPrice : Math.Pow(level, PricePower)));

    /// <summary>
    /// Level 3 of a building with type 7 gets 703. The ids stay unique as long as no building has
    /// more than 99 levels.
    /// </summary>
    static int GetId(Building building, int level) => (int)building.Type * 100 + level;

    static IEnumerable<BuildingUpgradeLine> DescribeLevels(Building building)
    {
        // A building without building times still needs a line for its only level; time and price
        // keep their defaults.
        if (building.Times is []) return [new() { Id = GetId(building, 1), Type = (int)building.Type, Level = 1 }];
        return building.Times.Select((seconds, i) =>
        {
            int level = i + 1;
            bool isFree = building.Type == BuildingType.Base && level == 1; // the castle stands from the start
            return new BuildingUpgradeLine
            {
                Id = GetId(building, level),
                Type = (int)building.Type,
                Level = level,
                Time = seconds,
                Material = isFree ? 0 : (int)building.Price.Resource,
                MaterialNum = isFree ? 0 : GetPrice(building.Price.Factor, level),
            };
        });
    }

    static BuildingMaxSettingLine DescribeCastle(int level)
    {
        return new()
        {
            Id = level,
            RiceField = Allow(BuildingType.RiceField),
            Mine = Allow(BuildingType.Mine),
            Storage = Allow(BuildingType.Storage),
            GachaBuilding = Allow(BuildingType.Gacha),
            Arena = Allow(BuildingType.Arena),
            Forge = Allow(BuildingType.Forge),
            Factory = Allow(BuildingType.Factory),
            Academy = Allow(BuildingType.Academy),
            CardExp = Allow(BuildingType.CardExp),
            Notice = Allow(BuildingType.Notice),
            Pve = Allow(BuildingType.Pve),
        };

        // Level counts from 1 and the list from 0. A type that is missing from Buildings, or is
        // there twice, makes Single throw.
        int Allow(BuildingType type) => Buildings.Single(building => building.Type == type).Allowed[level - 1];
    }

    static IEnumerable<BuildingResourceLine> DescribeStores(Building building) => Enumerable.Range(1, building.Times.Length).Select(level =>
    {
        int yield = building.Yields.ElementAtOrDefault(level - 1); // 0 for storehouses
        // A producer holds the yield of a number of hours that grows evenly: at level 3 it is
        // HoursHeld plus twice HoursHeldGrowth. With no yield the capacity starts at StoreHolds
        // and is multiplied by StoreGrowth for each further level.
        double holds = yield > 0 ? yield * (HoursHeld + HoursHeldGrowth * (level - 1)) : StoreHolds * Math.Pow(StoreGrowth, level - 1);
        return new BuildingResourceLine
        {
            Id = GetId(building, level),
            Type = (int)building.Type,
            Level = level,
            StorageMaterial = (int)building.Stores,
            StorageTotal = Round(holds),
            ProductionPerHourTotal = yield,
        };
    });

    /// <summary>
    /// The position in the list, from 0, decides both the recipe's id and the item it makes, so
    /// moving a recipe changes what the ids mean.
    /// </summary>
    static BuildingFactorySettingLine Describe(WorkshopRecipe recipe, int index) => new()
    {
        Id = index + 1,
        Item = index + 1,
        Time = recipe.Seconds,
        Resource1 = (int)ResourceType.Mana,
        Resource1Num = recipe.Mana,
        MaterialN = [.. recipe.Materials.Select(material => material.Material)],
        MaterialNNum = [.. recipe.Materials.Select(material => material.Amount)],
    };

    /// <summary>
    /// Id and text keys follow from the position: the first recipe has id 1 and Recipe_gear_1_name.
    /// Inserting one in the middle shifts the texts of those after it. Mana is named as second
    /// resource only if the recipe costs some.
    /// </summary>
    static BuildingForgeSettingLine Describe(ForgeRecipe recipe, int index) => new()
    {
        Id = index + 1,
        Name = $"Recipe_gear_{index + 1}_name",
        Icon = recipe.Icon,
        Description = $"Recipe_gear_{index + 1}_info",
        Time = recipe.Seconds,
        Resource1 = (int)ResourceType.Iron,
        Resource1Num = recipe.Iron,
        Resource2 = recipe.Mana > 0 ? (int)ResourceType.Mana : 0,
        Resource2Num = recipe.Mana,
        MaterialN = [.. recipe.Materials.Select(material => material.Material)],
        MaterialNNum = [.. recipe.Materials.Select(material => material.Amount)],
    };
}
